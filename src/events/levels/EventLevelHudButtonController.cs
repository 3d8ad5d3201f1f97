public interface IEventLevelHudButtonController
{
    void RegisterView(IEventLevelHudButtonView view);
}

/// <summary>Where the event hub is off, a button of its own leads to the levels of a hunt.</summary>
public sealed class EventLevelHudButtonController(IHUDButtonEventManager hudEventManager, IEventLevelConfig _config, IGoalSyncNamespace _goals,
    IEventHubFeatureConfig _eventHubFeatureConfig, IPlayerMarkerController _playerMarkerController, IMapNodeIndicatorsController _indicators)
    : HudButtonController<IEventLevelHudButtonView>(hudEventManager), IEventLevelHudButtonController
{
    private CoroutineHandle? islandPanRoutine;

    protected override string HudButtonKey => "EventLevels";

    protected override HUDButtonEvent HudButtonShowEvent => HUDButtonEvent.EventLevelAllowedToShow;

    protected override HUDButtonEvent HudButtonHideEvent => HUDButtonEvent.EventLevelMustHide;

    protected override void ViewRegistered()
    {
        _goals.OnSpecialEventGoalActivated += OnSpecialEventGoalActivated;
        _view.EventTimerExpired += EventEnded;
        _view.ViewClicked += ButtonClicked;
    }

    protected override void ViewDestroyed()
    {
        _goals.OnSpecialEventGoalActivated -= OnSpecialEventGoalActivated;
        _view.EventTimerExpired -= EventEnded;
        _view.ViewClicked -= ButtonClicked;
    }

    protected override bool ShouldBeActive() => _config.IsFeatureEnabled() && !_eventHubFeatureConfig.IsEnabled() && !ClubMainScreenController.IsShowing
        && _goals.GetScavengerHuntSpecialEventGoal()?.GetProgress() < 1 && !QuestDisplaySnapshot.IsScavengerHuntExpired();

    private void OnSpecialEventGoalActivated(string goalId) => ShowOrHideBasedUponCurrentState();

    private void EventEnded() => _view.HideView();

    private void ButtonClicked()
    {
        if (_goals.GetScavengerHuntSpecialEventGoal()?.GetEventLevelLocationForScavengerHunt() is not { } target
            || IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(target.TrackId, target.LevelId, true) is not { } island)
            return;
        if (IslandController.Inst.OrNull() is { } map && (map.trackID, map.islandID) == (island.trackID, island.islandID))
            JumpMokuToLevelOnCurrentIsland(map, target);
        else
            WorldTransitionController.SailTo(island.trackID, island.islandID, target.LevelId);
    }

    private void JumpMokuToLevelOnCurrentIsland(IslandController map, EventLevelLocation target)
    {
        if (map.islandPanel.OrNull()?.GetLevelNode(target.LevelId) is not { } node)
            return;
        if (_playerMarkerController.CurrentLevelNode == (IMokuLevelNodeBase)node)
        {
            JumpMokuInPlace(map, node);
            return;
        }
        islandPanRoutine?.Stop();
        if (_playerMarkerController.MoveMarker(node, needToWaitAfterMoving: true, alwaysDropFromSky: false, alwaysShowAnimation: false,
            useOverrideSortingOrder: false, resetTypeToDefault: true) != null)
            islandPanRoutine = map.PanToNode(node);
    }

    private void JumpMokuInPlace(IslandController map, MokuLevelNode node)
    {
        if (_playerMarkerController.JumpInPlace(doNodeReact: false, waitAfterJump: true, resetTypeToDefault: true) == null)
            return;
        map.PanToNode(node);
        foreach (var sign in _indicators.GetIndicatorsForType(FeatureIndicatorType.ScavengerHuntLevel).Where(sign => sign.GetLevelNum() == node.LevelNum))
            sign.PlayAnim("eventIcon_reaction");
    }
}
