/// <summary>Reports how long the player was offline, once the network is back. It lives as long as the detector that it watches.</summary>
public sealed class LorvaneNetworkStatusDetector
{
    private readonly INetworkStatusDetector networkStatusDetector;
    private double lastStartedGoingOfflineTime;
    private bool wentFullyOffline;
    private NetworkMode oldMode;

    public LorvaneNetworkStatusDetector(INetworkStatusDetector networkStatusDetector)
    {
        this.networkStatusDetector = networkStatusDetector;
        networkStatusDetector.CurrentStatusChanged += OnStatusChanged;
    }

    private void OnStatusChanged(object? sender, NetworkStatus status)
    {
        var mode = networkStatusDetector.CurrentMode;
        if (status == NetworkStatus.Uncertain)
            (lastStartedGoingOfflineTime, oldMode, wentFullyOffline) = (Clock.RealTime, mode, false);
        else if (status == NetworkStatus.Offline)
            wentFullyOffline = true;
        else if (wentFullyOffline || mode != oldMode)
            LogCameBackOnlineEventToAnalytics(Clock.RealTime - lastStartedGoingOfflineTime, wentFullyOffline, oldMode, mode);
    }

    /// <summary>The milliseconds are what the rounded seconds miss, so they may be negative.</summary>
    private static void LogCameBackOnlineEventToAnalytics(double offlineTime, bool wentFullyOffline, NetworkMode oldMode, NetworkMode newMode)
    {
        var seconds = (int)Math.Round(offlineTime);
        var milliseconds = (int)Math.Round((offlineTime - seconds) * 1000);
        UIAnalyticHelper.SendLegacyUIEvent("back_online", $"{oldMode}", $"{newMode}", wentFullyOffline ? "full" : "brief", "", seconds, milliseconds);
    }
}
