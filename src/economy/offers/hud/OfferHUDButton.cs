/// <summary>One of the buttons that share the offers' place on the home screen. The place chooses it, and the state of the screen allows it.</summary>
public abstract class OfferHUDButton : UIBaseController
{
    private bool hudButtonIsAllowedToBeShown = true;

    protected override bool TrackUIScreenAnalytics => false;

    /// <summary>On the map, before a level and in the club, but never in a game.</summary>
    public virtual bool ShouldShow() => Lorvane.AfterBarrier && (Lorvane.Inst.OrNull() is not { } game || game.IsHomeScreenShowing()
        || LorvanePreGame.Inst.OrNull()?.IsShowing() == true || ClubMainScreenController.IsShowing);

    public bool IsShowing() => panel.Exists() && panel.ActiveInHierarchy;

    public virtual void CheckShow()
    {
        var shouldShow = ShouldShow();
        // One that is on its way turns round.
        if (shouldShow && (!IsShowing() || IsGoingExit) && hudButtonIsAllowedToBeShown)
            Show();
        else if (!shouldShow && (IsShowing() || IsGoingIdle))
            Hide();
    }

    /// <summary>Whoever has the place comes back with the first screen that allows it. The others look when they get the place.</summary>
    public void HudButtonAllowedToBeShown(bool allowed)
    {
        hudButtonIsAllowedToBeShown = allowed;
        if (!allowed)
            Hide();
        else if (GameObject.ActiveInHierarchy)
            CheckShow();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        CheckShow();
    }
}
