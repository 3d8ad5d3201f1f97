/*
 * Builds the game state machine with one state object for each value of the State enum. The
 * objects are keyed by state.ToString(), the same text by which the machine looks them up. Create
 * picks the class, and every object shares the one HUD state machine, which may be null.
 */
using static GameStateMachine;

public static class GameStateMachineFactory
{
    public static IGameStateMachine CreateGameStateMachine(IHUDStateMachine? hudStateMachine, IPlayerDataWrapper playerDataWrapper,
        IEndOfWorldManager endOfWorldManager) =>
        new GameStateMachine(Enum.GetValues<State>().ToDictionary(static state => state.ToString(), state => Create(state, hudStateMachine)),
            playerDataWrapper, endOfWorldManager);

    /// <summary>Each state has the HUD of its own name.</summary>
    private static IGameState Create(State state, IHUDStateMachine? hud)
    {
        var name = state.ToString();
        // Only states with rules of their own need a row; a new enum member gets a plain
        // GameState.
        return state switch
        {
            State.GameEntry => new GameStateGameEntry(hud, name, name),
            State.FriendCenter => new GameStateFriendCenter(hud, name, name),
            State.EventHubMain => new GameStateEventHubMain(hud, name, name),
            State.EventHubProgressScreen => new GameStateEventHubProgressScreen(hud, name, name),
            State.ClubCompetitionLobby => new GameStateClubCompetitionLobby(hud, name, name),
            State.ClubCompetitionPlayfield => new GameStateClubCompetitionPlayfield(hud, name, name),
            State.BetUpV2AnimalSanctuaryMain => new GameStateBetUpV2AnimalSanctuaryMain(hud, name, name),
            _ => new GameState(hud, name, name),
        };
    }
}
