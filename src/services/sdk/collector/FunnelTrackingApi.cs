namespace Brontal.Analytics;

/// <summary>The way through some screens that the player is on, such as a purchase, and how far he has come. There is one at a time.</summary>
public sealed class FunnelTrackingApi
{
    public string? FunnelName { get; private set; }

    public int FunnelOrder { get; private set; }

    public void StartFunnel(string flowName)
    {
        if (string.IsNullOrEmpty(flowName))
            ZBLogger.LogWarning("[FUNNEL TRACKING] Attempt to start a funnel with empty name. Not starting it.");
        else
            (FunnelName, FunnelOrder) = (flowName, 0);
    }

    public void StopFunnel() => (FunnelName, FunnelOrder) = (null, 0);

    internal void CountStep(string? flowName)
    {
        if (!string.IsNullOrEmpty(flowName) && flowName == FunnelName)
            FunnelOrder++;
    }
}
