using System.Collections;

/// <summary>Which buttons stand around the island is decided by the game's state.</summary>
public partial class IslandController
{
    private const float delayBeforeShowingHUDBetweenLevels = 3;

    private CoroutineHandle? doDelayShowingIslandGameState;
    private IGameStateMachine? gameStateMachine;

    public void SetGameState(GameStateMachine.State state)
    {
        // A level that was asked for has come first.
        if (IsBelowPreGame)
            return;
        gameStateMachine ??= Locator.Inst.GetService<IGameStateMachine>();
        if (gameStateMachine != null)
        {
            gameStateMachine.SetState(state, null, null, false);
            return;
        }
        HOKU.Error("Factory did not return IGameStateMachine", HOKU.Topic.HUD);
        HOKU.Error("Unable to SetGameState, gameStateMachine is null", HOKU.Topic.HUD);
    }

    /// <param name="needToShowBackButton">At once, instead of after a moment in which only the way to the next level shows.</param>
    public void SetGameState(ShowConfig cfg, bool needToShowBackButton)
    {
        var state = (cfg.trackId, cfg.islandId) switch
        {
            (PlayfieldDataDB.ONBOARDING_TRACK_ID, 1) => GameStateMachine.State.Island0a,
            (PlayfieldDataDB.ONBOARDING_TRACK_ID, _) => GameStateMachine.State.Island0b,
            _ => GameStateMachine.State.Island,
        };
        if (needToShowBackButton)
            SetGameState(state);
        else
            UpdateMgr.Inst.StartSequence(ref doDelayShowingIslandGameState, GameObject, DoDelayShowingIslandGameState(state));
    }

    public void Ensure_DoDelayShowingIslandGameState_IsNotRunning() => doDelayShowingIslandGameState?.Stop();

    private IEnumerator DoDelayShowingIslandGameState(GameStateMachine.State state)
    {
        yield return delayBeforeShowingHUDBetweenLevels;
        if (IsShowing())
            SetGameState(state);
    }
}
