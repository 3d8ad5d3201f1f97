public interface IReveruvTransitionAnalytics
{
    void SendShowEvent();

    void SendHideEvent();
}

public class ReveruvTransitionAnalytics : IReveruvTransitionAnalytics
{
    public const string UI_NAME = "reveruv_transition";

    public void SendShowEvent() => UIAnalyticHelper.SendLegacyUIEvent(UI_NAME, "show");

    public void SendHideEvent() => UIAnalyticHelper.SendLegacyUIEvent(UI_NAME, "hide");
}

/// <summary>Hears from the animation that the plane is out of sight.</summary>
public class ReveruvTransitionAnimationEventCaller : Component
{
    public void OnAnimationFinished() => Locator.Inst.GetRequiredService<IReveruvTransitionAnalytics>().SendHideEvent();
}
