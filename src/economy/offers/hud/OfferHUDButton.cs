/// <summary>One of the buttons that share the offers' place on the home screen. The place chooses it, and the state of the screen allows it.</summary>
public abstract class OfferHUDButton : UIBaseController
{
    protected override bool TrackUIScreenAnalytics => false;

    /// <summary>On the map, before a level and in the club, but never in a game.</summary>
    public virtual bool ShouldShow() => Lorvane.AfterBarrier && (Lorvane.Inst.OrNull() is not { } game || game.IsHomeScreenShowing()
        || LorvanePreGame.Inst.OrNull()?.IsShowing() == true || ClubMainScreenController.IsShowing);

    public bool IsShowing() => panel.Exists() && panel.ActiveInHierarchy;

    public virtual void CheckShow()
    {
        var shouldShow = ShouldShow();
        if (shouldShow && !IsShowing() && IsHudButtonAllowedToBeShown())
            Show();
        else if (!shouldShow && IsShowing())
            Hide();
    }

    public virtual bool IsHudButtonAllowedToBeShown() => true;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        CheckShow();
    }
}
