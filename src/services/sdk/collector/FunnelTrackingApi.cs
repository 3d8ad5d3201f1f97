/*
 * Keeps the running funnel in one field, which is null while there is none. Getters then answer
 * null or 0, and setters pass through Change, which logs a warning and drops the value.
 * StartFunnel must therefore come before any screen is set.
 */
namespace Brontal.Analytics;

/// <summary>The way through some screens that the player is on, such as a purchase, and how far he has come. There is one at a time.</summary>
public sealed class FunnelTrackingApi
{
    private Funnel? current;

    public string? FunnelName => current?.FlowName;

    public int FunnelOrder => current?.FlowOrder ?? 0;

    public string? ScreenId
    {
        get => current?.ScreenId;
        set => Change(funnel => funnel.ScreenId = value);
    }

    public string? ScreenName
    {
        get => current?.ScreenName;
        set => Change(funnel => funnel.ScreenName = value);
    }

    public string? ScreenCategory
    {
        get => current?.ScreenCategory;
        set => Change(funnel => funnel.ScreenCategory = value);
    }

    public string? ScreenSubcategory
    {
        get => current?.ScreenSubcategory;
        set => Change(funnel => funnel.ScreenSubcategory = value);
    }

    public string? PreviousScreenCategory
    {
        get => current?.PreviousScreenCategory;
        set => Change(funnel => funnel.PreviousScreenCategory = value);
    }

    /// <summary>
    /// A running funnel is replaced, so the order begins again at 0 and the screens at null. An
    /// empty name leaves the running one as it is.
    /// </summary>
    public void StartFunnel(string flowName)
    {
        if (string.IsNullOrEmpty(flowName))
            ZBLogger.LogWarning("[FUNNEL TRACKING] Attempt to start a funnel with empty name. Not starting it.");
        else
            current = new Funnel(flowName);
    }

    public void StopFunnel() => current = null;

    /// <summary>
    /// Steps of another flow are ignored. The first matching step makes the order 1.
    /// </summary>
    internal void CountStep(string? flowName)
    {
        // Without the first test, a null name would equal the null FunnelName of no funnel, and
        // the increment would throw.
        if (!string.IsNullOrEmpty(flowName) && flowName == FunnelName)
            current!.FlowOrder++;
    }

    private void Change(Action<Funnel> change)
    {
        if (current == null)
            ZBLogger.LogWarning("[FUNNEL TRACKING] Beware, attempt to modify a funnel that has not been started.");
        else
            change(current);
    }

    /// <summary>With the screen on which the player is now.</summary>
    private sealed class Funnel(string flowName)
    {
        public readonly string FlowName = flowName;
        public int FlowOrder;
        public string? ScreenId;
        public string? ScreenName;
        public string? ScreenCategory;
        public string? ScreenSubcategory;
        public string? PreviousScreenCategory;
    }
}
