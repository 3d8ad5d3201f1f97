public interface INonGoalCardView : IHubOptInCardView
{
    void InitView(IEventHubBaseView baseView);

    void UpdateProgressMeter(int current, int target);

    event Action<IEventHubBaseView>? CardInited;
}

public class NonGoalCardView : HubOptInCardView, INonGoalCardView
{
    [OptionalReference]
    public ProgressMeterController? ProgressMeter;

    public event Action<IEventHubBaseView>? CardInited;

    public virtual void InitView(IEventHubBaseView baseView)
    {
        RegisterWithViewManager();
        CardInited?.Invoke(baseView);
    }

    public virtual void UpdateProgressMeter(int current, int target)
    {
        if (ProgressMeter.Exists())
            ProgressMeter.AnimateProgressBar(current, target, 0, true, true);
        else
            HOKU.Error("NonGoalCardView.UpdateProgressMeter() called with no progress meter set", HOKU.Topic.NONE);
    }

    /// <summary>Such events belong to no chain.</summary>
    public override void SetQuestChainBadgeVisibility(bool isVis)
    {
    }
}
