using System.Collections;
using GenericScrollableBackground;

/// <summary>Leads from the map behind the last island into its levels.</summary>
public sealed class EndOfWorldMainController(IEndOfWorldManager endOfWorldManager, IEndOfWorldUiDependencyManager dependencies, MapSurroundings surroundings)
    : ScrollingMapController<EndOfWorldMainView>(surroundings, dependencies)
{
    protected override GameStateMachine.State MapState => GameStateMachine.State.EndOfWorldMain;

    protected override string GameModeKey => GameModeKeys.EndOfWorld;

    protected override bool ResetsMarkerType => true;

    public CoroutineHandle? LevelNodeClicked(IStripNode node, bool forceJumpAnimation)
    {
        if (!endOfWorldManager.IsCurrentSeasonEnded())
            return EnterLevel(node, forceJumpAnimation);
        _view!.ShowSeasonEndCard();
        return EnteringLevel;
    }

    public void SetLevelIndexFromLevelNode()
    {
        if (CurrentMarkerNode is { } node)
            Game.App.SetEndOfWorldLevelIndex(node.LevelIndex);
    }

    /// <summary>From the briefcase, which lies open over the map.</summary>
    public void LoadExpertLevel()
    {
        if (NewBonusCaseController.Inst is not { } cases || !cases.Exists())
            return;
        cases.OnCloseButtonClicked();
        LorvanePreGame.LoadAndCall(static preGame => preGame.OrNull()?.Show(), false, false);
    }

    /// <summary>Back asks whether to leave the game, as on the islands.</summary>
    protected override void OnExitClicked() => IslandBackButtonController.Inst.OrNull()?.ShowExitGamePopup();

    protected override TrackAndLevel GetTrackAndLevel(int levelIndex) => endOfWorldManager.GetTrackAndLevel(levelIndex);

    protected override void StartRide() => endOfWorldManager.StartRide();

    protected override IEnumerator DoEnter(TrackAndLevel level, IStripNode node)
    {
        if (!endOfWorldManager.IsZuvsTreasureOnNode((IEndOfWorldLevelNode)node))
        {
            yield return base.DoEnter(level, node);
            yield break;
        }
        yield return endOfWorldManager.EnterZuvsTreasureGame();
        Game.App.SetLevelToBeLoaded(level.trackId, level.level, false, false, node.LevelIndex, false, "");
    }
}
