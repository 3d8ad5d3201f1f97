using System.Collections;
using System.Diagnostics;

/// <summary>
/// Reports memory and session length from time to time and on demand. All of it is off until a script of the live configuration sets the
/// switches, by their names.
/// </summary>
public sealed class InstrumentationService(ILorvaneApp app, IUpdateMgrService updateMgr, IMemoryService memory, IInstrumentationAnalytics analytics,
    IInstrumentationCrashlytics crashlytics, IInstrumentationServiceFPS frameRate, LorvaneSessionMonitor sessionMonitor) : IInstrumentationService
{
    public const string REASON_START = "startup";
    public const string REASON_LOW_MEMORY_EVENT = "low_memory_event";
    public const string REASON_POLLING = "polling";
    public const string REASON_ON_DEMAND = "on_demand";

    public static bool featureOn;
    public static bool sendMemoryAnaltyicsAll;
    public static bool sendMemoryUsageAnalyticDueToLowMemoryEvent;
    public static float delayInSecondsBetweenUpdates = 60;
    public static bool updateCrashlyticsKeys;
    public static bool recordAndroidBrowserVersions = true;

    private readonly Stopwatch stopwatch = new();
    private bool started;

    public void Start() => updateMgr.StartSequence(Run());

    public bool StartedAndFeatureOn() => started && featureOn;

    public void LowMemoryEvent() => updateMgr.StartSequence(UpdateMemory(REASON_LOW_MEMORY_EVENT));

    public void Update(string source) => UpdateOnDemand(source, "");

    public void UpdateLoadIsland(IslandInfo? islandInfo)
    {
        var text = "";
        Instrumentation.Guard("IslandInfoForInstrumentation", () => text = islandInfo?.IslandInfoForInstrumentation() ?? "");
        UpdateOnDemand("island_load", text);
    }

    public void ApplicationBreadCrumb(string message) => crashlytics.Log(message);

    private IEnumerator Run()
    {
        while (!app.IsAfterBarrier())
            yield return 0.5f;
        started = true;
        if (!featureOn)
            yield break;
        if (recordAndroidBrowserVersions)
        {
            var browsers = AndroidBrowsers.GetBrowserVersions();
            crashlytics.UpdateCrashlyticsAndroidBrowserData(browsers);
            analytics.SendAndroidBrowserAnalytic(browsers);
        }
        yield return UpdateMemory(REASON_START);
        updateMgr.StartSequence(Poll());
        frameRate.UpdateEveryNSeconds();
    }

    private IEnumerator Poll()
    {
        while (true)
        {
            yield return delayInSecondsBetweenUpdates;
            yield return UpdateMemory(REASON_POLLING);
            yield return UpdateSession();
        }
    }

    private void UpdateOnDemand(string source, string subSource) => Instrumentation.Guard("PerformUpdate", () =>
        frameRate.Update(REASON_ON_DEMAND, source, subSource, () => updateMgr.StartSequence(UpdateMemoryAndSession(source, subSource))));

    private IEnumerator UpdateMemoryAndSession(string source, string subSource)
    {
        yield return UpdateMemory(REASON_ON_DEMAND, source, subSource);
        yield return UpdateSession();
    }

    /// <summary>The memory is looked at only if somebody wants to know.</summary>
    private IEnumerator UpdateMemory(string reason, string source = "", string subSource = "")
    {
        yield return null;
        var sends = sendMemoryAnaltyicsAll || sendMemoryUsageAnalyticDueToLowMemoryEvent && reason == REASON_LOW_MEMORY_EVENT;
        if (!StartedAndFeatureOn() || !sends && !updateCrashlyticsKeys)
            yield break;
        stopwatch.Restart();
        var usage = memory.GetCurrentMemoryUsage();
        stopwatch.Stop();
        if (sends)
            Instrumentation.Guard("SendMemoryUsageAnalytic",
                () => analytics.SendMemoryAnalytic(reason, source, subSource, (int)stopwatch.ElapsedMilliseconds, usage));
        if (updateCrashlyticsKeys)
            crashlytics.UpdateCrashlyticsMemoryData(usage);
    }

    private IEnumerator UpdateSession()
    {
        yield return null;
        Instrumentation.Guard("UpdateSession", () => crashlytics.UpdateSessionLengthData(sessionMonitor.SessionLength()));
    }
}
