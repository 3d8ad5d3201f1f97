/*
 * Gives static access to the settings of this launch by asking ActiveProvider anew each time.
 * Nothing is cached here, so replacing the provider changes the answers at once. An empty provider
 * is there from the start, so callers needn't wait for a real one. Only the device farm check and
 * the support for native automation are decided here.
 */
using System.Collections;

namespace Brontal.Quorrel;

/// <summary>What this launch was told, for everybody.</summary>
public static class AutomationConfigProvider
{
    /// <summary>
    /// Must not be null, and should be set early: QuorrelRunMetricSet works out its time offset
    /// once from AutomationRunNumber and doesn't notice a later provider.
    /// </summary>
    public static IAutomationConfigProvider ActiveProvider { get; set; } = new EmptyAutomationConfigProvider();

    public static bool AppCrashDetected => ActiveProvider.AppCrashDetected;

    public static string? AppCrashReason => ActiveProvider.AppCrashReason;

    public static string? AutomationConfigUrl => ActiveProvider.AutomationConfigUrl;

    public static string? HarboryUrl
    {
        get => ActiveProvider.HarboryUrl;
        // Kept by the current provider, so it doesn't carry over to one set later.
        set => ActiveProvider.HarboryUrl = value;
    }

    public static int AutomationRunNumber => ActiveProvider.AutomationRunNumber;

    public static bool CaptureDetailedMetrics => ActiveProvider.CaptureDetailedMetrics;

    public static bool ReportDeviceInfo => ActiveProvider.ReportDeviceInfo;

    public static bool FlushLogs => ActiveProvider.FlushLogs;

    public static string? RunId => ActiveProvider.RunId;

    public static string? DeviceUdid => ActiveProvider.DeviceUdid;

    public static bool IsOverdraw => ActiveProvider.IsOverdraw;

    /// <summary>
    /// Inferred from the configuration address alone: null or empty means no, and any other text
    /// means yes.
    /// </summary>
    public static bool IsAwsDeviceFarmEnvironment => !string.IsNullOrEmpty(AutomationConfigUrl);

    public static bool SupportsNativeUiAutomation => false;

    /// <summary>
    /// The result arrives through the handler, which has to accept null; the caller steps through
    /// the enumerator.
    /// </summary>
    public static IEnumerator GetAutomationConfig(Action<string?> handler) => ActiveProvider.GetAutomationConfig(handler);

    public static string? GetCustomTestSetting(string key) => ActiveProvider.GetCustomTestSetting(key);
}
