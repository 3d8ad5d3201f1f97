/*
 * Supplies the settings of a launch on a phone, most of them from texts that the program was
 * started with. The abstract base pairs public properties with protected loaders: a property runs
 * its loader at the first reading and keeps the answer in a dictionary under its own name. The
 * concrete class fills in the loaders, partly from launch texts and partly with fixed answers. The
 * service address goes its own way, since it can also be set from outside. A launch text that
 * can't be read is logged and counts as absent.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Brontal.Quorrel;

/// <summary>Asks for each value once, when it is first needed.</summary>
public abstract class BaseAutomationConfigProvider : IAutomationConfigProvider
{
    private readonly Dictionary<string, object?> loaded = [];
    private string? harboryUrl;

    /// <summary>Reads a text that the phone launched the program with. A desktop launches without any.</summary>
    internal static Func<string, string?> LaunchText { get; set; } =
        static _ => throw new PlatformNotSupportedException("Only phones launch with texts");

    public virtual bool AppCrashDetected => Once(LoadAppCrashDetected);

    public virtual string? AppCrashReason => Once(LoadAppCrashReason);

    public virtual string? AutomationConfigUrl => Once(LoadAutomationConfigUrl);

    /// <summary>Ends with a slash. What is set before the first reading gives way to the loaded one.</summary>
    public virtual string? HarboryUrl
    {
        get
        {
            // TryAdd succeeds at the first reading only, so the entry is just a mark that loading
            // was tried; the value itself lives in the field. The mark is set before the loader
            // runs, so a loader that throws isn't asked again.
            if (loaded.TryAdd(nameof(HarboryUrl), null))
                harboryUrl = LoadHarboryUrl();
            // Also catches null or an empty text that the setter put in after loading.
            if (string.IsNullOrEmpty(harboryUrl))
                harboryUrl = GithubParametersReader.GetEnvironmentParameterFromGithub();
            return harboryUrl = harboryUrl.EndsWith('/') ? harboryUrl : harboryUrl + "/";
        }
        set => harboryUrl = value;
    }

    /// <summary>
    /// A text that is missing, is no number or exceeds the range of int gives 0, which counts as a
    /// fresh launch: "3" gives 3, "x" gives 0.
    /// </summary>
    public virtual int AutomationRunNumber => Once(() => int.TryParse(LoadAutomationRunNumberText(), out var number) ? number : 0);

    public virtual bool CaptureDetailedMetrics => Once(LoadCaptureDetailedMetrics);

    public virtual bool ReportDeviceInfo => Once(LoadReportDeviceInfo);

    public virtual bool FlushLogs => Once(LoadFlushLogs);

    public virtual string? RunId => Once(LoadRunId);

    public virtual string? DeviceUdid => Once(LoadDeviceUdid);

    public virtual bool IsOverdraw => Once(LoadIsOverdraw);

    public virtual bool SupportsNativeUiAutomation => Once(LoadSupportsNativeUiAutomation);

    public virtual IEnumerator Init()
    {
        yield break;
    }

    /// <summary>The handler hears only of a document that arrived.</summary>
    public virtual IEnumerator GetAutomationConfig(Action<string?> handler)
    {
        using var request = EngineWebRequest.Get(AutomationConfigUrl ?? "");
        // The caller has to keep stepping this routine until the download ends. Code that waits
        // for the result should watch for the end of the routine, because after a failure the
        // handler is never called.
        while (!request.IsDone)
            yield return null;
        if (request.Error != "")
            Log.Error($"Quorrel: Failed to download automation config from [{AutomationConfigUrl}]: {request.Error}");
        else
            handler(request.Text);
    }

    public virtual string? GetCustomTestSetting(string key) => null;

    protected abstract bool LoadAppCrashDetected();

    protected abstract string? LoadAppCrashReason();

    protected abstract string? LoadAutomationConfigUrl();

    protected abstract string? LoadHarboryUrl();

    protected abstract string? LoadAutomationRunNumberText();

    protected abstract bool LoadCaptureDetailedMetrics();

    protected abstract bool LoadReportDeviceInfo();

    protected abstract bool LoadFlushLogs();

    protected abstract string? LoadRunId();

    protected abstract string? LoadDeviceUdid();

    protected abstract bool LoadIsOverdraw();

    protected abstract bool LoadSupportsNativeUiAutomation();

    /// <summary>Blanks arrive with a backslash before them.</summary>
    protected static string? TryGetVariable(string name)
    {
        // A reader that throws, as the default one does, becomes null here, so a property gets its
        // absent value instead of an exception.
        try
        {
            return LaunchText(name)?.Replace("\\ ", " ");
        }
        catch (Exception error)
        {
            Log.Error($"Quorrel: Failed to load variable '{name}': {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// The compiler passes the calling property's name as the key, so two loads within one member
    /// would share an entry. A null answer is stored as well and not asked for again, while a
    /// loader that throws leaves no entry and runs again at the next reading.
    /// </summary>
    private T Once<T>(Func<T> load, [CallerMemberName] string name = "")
    {
        if (!loaded.TryGetValue(name, out var value))
            loaded[name] = value = load();
        return (T)value!;
    }
}

/// <summary>A launch on a phone. Who wants such runs makes it the active provider.</summary>
public class MobileAutomationConfigProvider : BaseAutomationConfigProvider
{
    /// <summary>
    /// Goes past the dictionary, so each call reads the launch text again.
    /// </summary>
    public override string? GetCustomTestSetting(string key) => TryGetVariable(key);

    protected override bool LoadAppCrashDetected() => false;

    protected override string? LoadAppCrashReason() => global::Quorrel.Scripts.AutomationRunner.UndefinedCrashReason;

    protected override string? LoadAutomationConfigUrl() => TryGetVariable("automationConfigUrl");

    protected override string? LoadHarboryUrl() => TryGetVariable("harboryUrl");

    protected override string? LoadAutomationRunNumberText() => TryGetVariable("automationRunNumber");

    protected override bool LoadCaptureDetailedMetrics() => false;

    protected override bool LoadReportDeviceInfo() => false;

    protected override bool LoadFlushLogs() => false;

    protected override string? LoadRunId() => TryGetVariable("runId");

    protected override string? LoadDeviceUdid() => TryGetVariable("deviceUdid");

    protected override bool LoadIsOverdraw() => false;

    protected override bool LoadSupportsNativeUiAutomation() => false;
}
