using static GameStateMachine;

public sealed partial class DozodUVezCardController
{
    private void CollectRewards()
    {
        AdBannerController.Inst?.DestroyBannerAd("banner", LorvaneGlobals.Inst?.adsCfg?.bannerUINameWhackCollect ?? "");
        BlockHub(true);
        // Also a card that goes away in between lets go of the hub.
        _view!.ViewDestroyed += Release;
        progression.ProcessRewardClaims(OnRewardsClaimed);
    }

    private void Release() => BlockHub(false);

    private void OnRewardsClaimed()
    {
        _view!.ViewDestroyed -= Release;
        Release();
        progression.PlayCardIdleAnim();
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
            mainScreen.ToggleInputBlockerOnMainView(isBlocked);
        else if (GameState == State.EventHubProgressScreen)
            progressScreen.ToggleInputBlockerOnMainView(isBlocked);
    }

    private void NavigateToLatestUnlockedLevelOnPlay()
    {
        var next = lorvaneApp.GetFirstUnbeatenTrackAndLevel();
        if (endOfWorldManager.CanAccessEndOfWorld())
        {
            mainScreen.ExitScreen("end_of_world");
            endOfWorldManager.ShowMainView(EndOfWorldMainViewShowState.IslandView_StartTargetLevel, null, EndOfWorldShowViewSource.EventCenter);
        }
        else if (zuvsTreasure.IsZuvOnNode(next))
        {
            ZuvsTreasure.Inst?.NavigateToZuvTreasureIsland(false, true);
            mainScreen.ExitScreen("zuv");
        }
        else
        {
            lorvaneApp.SetLevelToBeLoaded(next.trackId, next.level, true, false, Lorvane.INVALID_OVERRIDE_LEVEL_INDEX, false, "");
        }
        eventHubMessenger.SendAboutToChangeHubVisibilityMessage(false);
        var eventId = syncService.GetCurrentStreakEvent();
        analytics.SendUiCardGoButtonClickedAnalytic(GameState, eventId);
        QuestAnalytics.SendGoToEvent(eventId, "", syncService.GetGuidForAnalytics(false), syncService.GetCurrentStreakCount, syncService.GetFinalStreakTarget);
    }
}
