/// <summary>Opens and closes the bubble of a quest, and leads to where the quest is done.</summary>
public sealed class EventHubQuestInfoBubbleController(
    IEventHubQuestInfoBubbleView view, IEventHubQuestListItemController? parentItem, IZuvsTreasure zuvsTreasure, IEventHubMainController eventHubMain,
    IEventHubMessenger eventHubMessenger, ILorvaneApp app, IEventHubAnalytics analytics, IEndOfWorldManager endOfWorldManager,
    ILorvaneOnboardingConfig? onboardingConfig, IGameStateMachine gameStateMachine, IEventHubQuestCfgDb questCfg, IClubPerksController clubPerks)
{
    private bool _isShowing;

    /// <summary>None for the star chest.</summary>
    public IQuestDisplaySnapshot? QuestSnapshot { get; set; }

    public Action? OnClickPlayQuest { get; set; }

    /// <summary>The lesson about quests opens the bubble for good: a press elsewhere doesn't close it.</summary>
    public void ViewInited(IEventHubFeatureConfig config)
    {
        if (config.ShouldShowQuestTutorialOnMainUI(QuestSnapshot))
            view.ShowBubble();
    }

    public void QuestListItemClicked()
    {
        if (parentItem?.HasPlayerCompletedClubQuestProgress() == true)
            return;
        view.ShowBubble();
        _isShowing = true;
    }

    public void ViewUpdated(bool anyKeyDown)
    {
        if (anyKeyDown && _isShowing && !view.HasButtonOnBubbleBeenClicked())
            HideBubble();
    }

    public void HideBubble()
    {
        view.HideBubble();
        _isShowing = false;
    }

    public void OnPlayQuestClicked()
    {
        HideBubble();
        if (QuestSnapshot == null)
        {
            analytics.SendQuestBubbleGoEvent("star_bonus");
            GoToNextLevel(null);
        }
        else if (QuestSnapshot.GetExclusiveGoalData() is { } goal)
        {
            GoFor(goal, QuestSnapshot.goalId);
        }
        OnClickPlayQuest?.Invoke();
    }

    private void GoFor(IGoalDataExclusive goal, string goalId)
    {
        analytics.SendQuestBubbleGoEvent(goalId);
        var kind = goal.GetSyncDataType();
        if (kind == typeof(GoalChangeNameSyncData) || kind == typeof(GoalChangePortraitSyncData) || onboardingConfig?.IsOnboardingBonusQuest(goalId) == true)
        {
            eventHubMain.ExitScreen("");
            view.GoToPlayerProfilePage();
        }
        else if (questCfg.GetClubQuestType(goalId) != ClubQuestType.Normal && !clubPerks.AreTributesAvailableForFindButton())
        {
            BuyTributeRefreshDialog.ShowBuyTributeRefreshButtonClick(isBought =>
            {
                if (isBought)
                    GoToNextLevel(goal);
            });
        }
        else if (kind == typeof(GoalJoinClubSyncData) && ClubsOperationManager.Inst.GetMyCachedClubIdWithoutNetworkCall() == null)
        {
            eventHubMain.ExitScreen(HubExits.ToClub);
            view.GoToClubScreen();
        }
        else
        {
            GoToNextLevel(goal);
        }
    }

    private void GoToNextLevel(IGoalDataExclusive? goal)
    {
        if (gameStateMachine.GetState() == GameStateMachine.State.Club)
        {
            view.LeaveClubHome(() => GoToNextLevel(goal));
            return;
        }
        if (!endOfWorldManager.CanAccessEndOfWorld() || goal?.CanGoalBeCompletedInEndOfWorld() == false)
        {
            GoToLevel(goal?.GetLatestTrackAndLevelAvailable() ?? app.GetLatestAvailableTrackAndLevel());
            return;
        }
        eventHubMain.ExitScreen(HubExits.ToEndOfWorld);
        endOfWorldManager.ShowMainViewEnteringNextLevel(EndOfWorldShowViewSource.EventCenter);
    }

    private void GoToLevel(TrackAndLevel level)
    {
        eventHubMessenger.SendAboutToChangeHubVisibilityMessage(false);
        if (zuvsTreasure.IsZuvOnNode(level))
        {
            var isFromSanctuary = gameStateMachine.GetStateOrigin() == GameStateMachine.State.AnimalSanctuary;
            eventHubMain.ExitScreen(isFromSanctuary ? nameof(EventHubQuestInfoBubbleController) : "");
            ZuvsTreasure.Inst?.NavigateToZuvTreasureIsland(false, true);
            return;
        }
        app.SetLevelToBeLoaded(level.trackId, level.level, true, false, Lorvane.INVALID_OVERRIDE_LEVEL_INDEX, false, "");
    }
}
