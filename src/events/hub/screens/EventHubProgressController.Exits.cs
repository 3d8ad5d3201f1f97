// The ways on from the events' progress: the map, the next level, an event's level.
public sealed partial class EventHubProgressController
{
    private bool hasLeft;
    private bool exitViaExitClicked;
    private bool exitViaEventCard;
    private bool exitViaFindTributeCard;
    private bool exitViaIslandCard;

    /// <summary>The level that an event's card leads to; without one the results' own way goes on.</summary>
    private TrackAndLevel? flowBreakTrackAndLevel;
    private string flowBreakContext = "";

    public void ExitAndFlowToTrackAndLevel(TrackAndLevel trackAndLevel, string context)
    {
        (flowBreakTrackAndLevel, flowBreakContext, exitViaEventCard) = (trackAndLevel, context, true);
        _view?.TriggerExit();
    }

    /// <summary>Escape and the screen's own patience may end it in the same moment, and only one way leads on.</summary>
    protected override void OnExitClicked()
    {
        if (hasLeft)
            return;
        hasLeft = true;
        base.OnExitClicked();
        StopListening();
        exitViaExitClicked = !exitViaEventCard && !exitViaFindTributeCard && !exitViaIslandCard;
        ExitFlowLogic();
    }

    protected override void ViewDestroyed()
    {
        StopListening();
        base.ViewDestroyed();
    }

    private void IslandCardGoButtonClicked()
    {
        exitViaIslandCard = true;
        _view?.TriggerExit();
    }

    private void FindTributeCardGoButtonClicked()
    {
        exitViaFindTributeCard = true;
        _view?.TriggerExit();
    }

    private void StopListening()
    {
        _messenger.IslandClicked -= IslandCardGoButtonClicked;
        _messenger.FindTributeClicked -= FindTributeCardGoButtonClicked;
        _messenger.AboutToChangeHubVisibility -= OnHubVisibilityAboutToChange;
    }

    private void ResetExit()
    {
        hasLeft = exitViaExitClicked = exitViaEventCard = exitViaFindTributeCard = exitViaIslandCard = false;
        flowBreakTrackAndLevel = null;
    }

    private void ExitFlowLogic()
    {
        var flow = new LorvaneResultsFlowManager(hardwareEventUtils);
        if (LeftForMap || exitViaExitClicked && ShouldClearRideFromClickingExit())
            _progressionRide.ClearRide();
        if (flowBreakTrackAndLevel is { } level)
        {
            flowBreakTrackAndLevel = null;
            _updateMgrService.StartCoroutine(flow.DoGoToTrackAndLevel(level, flowBreakContext, progressScreenParams.nextIslandWasJustUnlocked));
        }
        else if (progressScreenParams.nextIslandWasJustUnlocked && Services.Of<IWheelV2ConfigWrapper>().IsFeatureFlagEnabled())
        {
            Services.Of<IWheelV2MainViewSpawner>().ShowWheelV2MainView(() => GoOn(flow));
        }
        else
        {
            GoOn(flow);
        }
    }

    private bool LeftForMap => exitViaFindTributeCard || exitViaIslandCard;

    /// <summary>Next stays on the event; a lost level is tried again for it, unless it was a hunt.</summary>
    private bool ShouldClearRideFromClickingExit() => !progressScreenParams.nextGame
        && (!progressScreenParams.retryGame || goalSyncNamespace.GetScavengerHuntSpecialEventGoal() != null);

    private void GoOn(LorvaneResultsFlowManager flow) => _updateMgrService.StartCoroutine(progressScreenParams.findTribute
        ? flow.DoGoToTribute(progressScreenParams.nextIslandWasJustUnlocked)
        : flow.ShowMapPostResults(progressScreenParams.retryGame, progressScreenParams.nextGame, progressScreenParams.nextIslandWasJustUnlocked,
            progressScreenParams.lastPlayedLevel, false, null, false,
            TransitionParams()));

    /// <summary>Also on another island, Next and Try again lead into their level.</summary>
    private WorldTransitionParams TransitionParams()
    {
        if (!exitViaExitClicked)
            return new WorldTransitionParams();
        var options = WorldTransitionParams.CreateParamsForExitingLevelViaExitButton();
        options.enterLevel = progressScreenParams.nextGame || progressScreenParams.retryGame;
        return options;
    }
}
