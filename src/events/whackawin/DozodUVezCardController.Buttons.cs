/*
 * Runs the card's collect button and reports the player's way on to a level. CollectRewards blocks
 * input on the hub and hands the claims to the progression controller, which calls
 * OnRewardsClaimed when it is done. From there the card is dismissed, shown as expired, or given
 * its go button back. Release lifts the block, and both that callback and the destruction of the
 * view lead to it.
 */
using static GameStateMachine;

public sealed partial class DozodUVezCardController
{
    private void CollectRewards()
    {
        AdBannerController.Inst.DestroyBannerAd("banner", LorvaneGlobals.Inst?.adsCfg?.bannerUINameWhackCollect ?? "");
        BlockHub(true);
        // Also a card that goes away in between lets go of the hub.
        _view!.ViewDestroyed += Release;
        // Comes last because, with no strip registered, the callback runs inside this very call
        // and must find the block and the handler in place.
        progression.ProcessRewardClaims(OnRewardsClaimed);
    }

    private void Release() => BlockHub(false);

    private void OnRewardsClaimed()
    {
        _view!.ViewDestroyed -= Release;
        Release();
        progression.PlayCardIdleAnim();
        // With no strip nothing was claimed, so the collect button stays as it is.
        if (syncService.HasUnclaimedRewards())
            return;
        if (syncService.HasReachedFinalStreakTarget())
        {
            syncService.ResetEventData();
            _view.Dismiss();
        }
        else if (syncService.HasCurrentEventExpired())
        {
            SetViewForEventExpiration();
        }
        else
        {
            currButtonState = StreakButtonState.NAVIGATE;
            ApplyButtons();
        }
    }

    private void BlockHub(bool isBlocked)
    {
        if (GameState == State.EventHubMain)
            hubScreen.ToggleInputBlockerOnMainView(isBlocked);
        else if (GameState == State.EventHubProgressScreen)
            progressScreen.ToggleInputBlockerOnMainView(isBlocked);
    }

    protected override void NavigateToLatestUnlockedLevelOnPlay()
    {
        base.NavigateToLatestUnlockedLevelOnPlay();
        QuestAnalytics.SendGoToEvent(syncService.GetCurrentStreakEvent(), "", syncService.GetGuidForAnalytics(false), syncService.GetCurrentStreakCount,
            syncService.GetFinalStreakTarget);
    }
}
