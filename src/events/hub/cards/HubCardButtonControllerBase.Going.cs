/*
 * Leads the player from a card to the place where its quest can go on. A click on the go button
 * starts the ride and then checks what stands in the way: a club to join or tributes to refresh
 * come before any level. If nothing does, the goal's latest level is passed on, and the current
 * game state decides how to get there, with the End of World taking precedence where it is open
 * and the goal allows it. The main screen and the progress screen leave in different ways, so a
 * new state needs its own branch.
 */
using State = GameStateMachine.State;

// From a card to the level where it goes on.
public abstract partial class HubCardButtonControllerBase<ViewType>
{
    /// <summary>
    /// Cards without a quest do nothing here, so a derived controller for such cards has to
    /// override this.
    /// </summary>
    protected virtual void OnGoButtonClicked()
    {
        if (snapshot == null)
            return;
        eventHubAnalytics.SendUiCardGoButtonClickedAnalytic(gameStateMachine.GetState(), snapshot.goalId);
        // The ride is started before leaving, since the next call may already exit the screen. A
        // quest without special event data goes on without a ride.
        if (snapshot.GetSpecialEventGoalData() is { } goal)
            progressionRide.StartRide(goal);
        DoGoFunctionalityForQuest(snapshot);
    }

    /// <summary>
    /// The quest is given up by its goal id, and only if it has slot data; the view is dismissed in
    /// either case.
    /// </summary>
    protected virtual void OnDismissClicked()
    {
        if (snapshot == null)
            return;
        view.Dismiss();
        snapshot.slotData?.Abandon(snapshot.goalId);
    }

    /// <summary>
    /// The obstacles are tested in order, and only the first is dealt with: a player who needs both
    /// a club and new tributes is sent to the club. Without goal data the error is logged and the
    /// player stays where he is.
    /// </summary>
    protected void DoGoFunctionalityForQuest(IQuestDisplaySnapshot quest)
    {
        if (quest.GetExclusiveGoalData() is not { } goal)
        {
            HOKU.Error(GoalDataDB.Inst != null ? $"EventHubGoButton: ExclusiveGoalData GoalId {quest.goalId} not found" : "EventHubGoButton: GoalDataDB.Inst null",
                HOKU.Topic.SOLITAIRE_GAME);
        }
        else if (goal.MustJoinClubToProgress(null))
        {
            view.ShowJoinClubUI();
            mainScreen.ExitScreen(HubExits.ToClub);
        }
        else if (goal.MustRefreshTributesToProgress(null))
        {
            view.ShowRefreshTributesDialog();
        }
        else
        {
            GoToNextEventLevel(goal.GetLatestTrackAndLevelAvailable(), quest.goalId, goal);
        }
    }

    /// <summary>
    /// With no goal given, only access to the End of World decides whether it is chosen over the
    /// level.
    /// </summary>
    protected void GoToLatestLevel() => GoToNextEventLevel(lorvaneApp.GetLatestAvailableTrackAndLevel(), "", null);

    /// <summary>
    /// Expects the level to be settled already; the track is not used when the End of World takes
    /// over.
    /// </summary>
    protected void GoToNextEventLevel(TrackAndLevel trackAndLevel, string progressFlowContext, IGoalDataExclusive? goal)
    {
        var state = gameStateMachine.GetState();
        if (ShouldDoEndOfWorldGoToLogic(goal))
            DoEndOfWorldGoToLogic();
        else if (state == State.EventHubProgressScreen)
            progressScreen.ExitAndFlowToTrackAndLevel(trackAndLevel, progressFlowContext);
        else if (state == State.EventHubMain)
            GoFromMainScreen(trackAndLevel);
        hubMessenger.SendAboutToChangeHubVisibilityMessage(false);
    }

    /// <summary>
    /// Only a clear false from the goal rules the End of World out. With a null goal the comparison
    /// is null against false, which counts as allowed.
    /// </summary>
    protected bool ShouldDoEndOfWorldGoToLogic(IGoalDataExclusive? goal) =>
        endOfWorldManager.CanAccessEndOfWorld() && goal?.CanGoalBeCompletedInEndOfWorld() != false;

    protected void DoEndOfWorldGoToLogic()
    {
        switch (gameStateMachine.GetState())
        {
            case State.EventHubProgressScreen:
                HOKU.Error("EndOfWorld does not support GoToNextEventLevel from curState", HOKU.Topic.SOLITAIRE_GAME, $"{State.EventHubProgressScreen}");
                break;
            case State.EventHubMain:
                mainScreen.ExitScreen(HubExits.ToEndOfWorld);
                endOfWorldManager.ShowMainViewEnteringNextLevel(EndOfWorldShowViewSource.EventCenter);
                break;
        }
    }

    /// <summary>Where the treasure hunter waits, he comes first.</summary>
    private void GoFromMainScreen(TrackAndLevel trackAndLevel)
    {
        // The hunter replaces the level: the player is taken to his island, and no level is set to
        // be loaded.
        if (zuvsTreasure.IsZuvOnNode(trackAndLevel))
        {
            zuvsTreasure.NavigateToZuvTreasureIsland(false, true);
            mainScreen.ExitScreen("zuv");
        }
        else
        {
            lorvaneApp.SetLevelToBeLoaded(trackAndLevel.trackId, trackAndLevel.level, true, false, -1, false, "");
        }
    }
}
