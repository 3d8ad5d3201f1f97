using System.Collections;

namespace Brontal.Quorrel;

/// <summary>What a launch by a test run was told.</summary>
public interface IAutomationConfigProvider
{
    bool AppCrashDetected { get; }

    string? AppCrashReason { get; }

    /// <summary>Where the run's configuration is; only launches on a farm of devices have one.</summary>
    string? AutomationConfigUrl { get; }

    string? HarboryUrl { get; set; }

    /// <summary>Above 0, this launch continues an earlier one.</summary>
    int AutomationRunNumber { get; }

    bool CaptureDetailedMetrics { get; }

    bool ReportDeviceInfo { get; }

    bool FlushLogs { get; }

    string? RunId { get; }

    string? DeviceUdid { get; }

    bool IsOverdraw { get; }

    IEnumerator Init();

    IEnumerator GetAutomationConfig(Action<string?> handler);

    string? GetCustomTestSetting(string key);

    bool SupportsNativeUiAutomation { get; }
}

/// <summary>A launch that no test run made.</summary>
public sealed class EmptyAutomationConfigProvider : IAutomationConfigProvider
{
    public bool AppCrashDetected => false;

    public string? AppCrashReason => null;

    public string? AutomationConfigUrl => null;

    public string? HarboryUrl { get; set; } = GithubParametersReader.GetEnvironmentParameterFromGithub();

    public int AutomationRunNumber => 0;

    public bool CaptureDetailedMetrics => false;

    public bool ReportDeviceInfo => false;

    public bool FlushLogs => false;

    public string? RunId => null;

    public string? DeviceUdid => null;

    public bool IsOverdraw => false;

    public bool SupportsNativeUiAutomation => false;

    public IEnumerator Init()
    {
        yield break;
    }

    public IEnumerator GetAutomationConfig(Action<string?> handler)
    {
        yield return null;
        handler(null);
    }

    public string? GetCustomTestSetting(string key) => null;
}

public static class GithubParametersReader
{
    /// <summary>There is no such service yet, so the address leads nowhere.</summary>
    public static string GetEnvironmentParameterFromGithub() => "https://automation.invalid/";
}
