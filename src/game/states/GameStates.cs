using static GameStateMachine;

/// <summary>Closing the pre-game screen leads to where the first level was chosen, however many were played since.</summary>
public class GameStateGameEntry(IHUDStateMachine? hudStateMachine, string name, string hudState) : GameState(hudStateMachine, name, hudState)
{
    public override void SetState(State fromState, object? inParams, Action? closeStateCallBack, bool isRollingBack)
    {
        base.SetState(fromState, inParams, closeStateCallBack, isRollingBack);
        if (fromState is not (State.GameResult or State.GameResultLeaderboardEventRunning or State.GameEntry or State.TreasureShrine))
            OriginState = fromState;
    }
}

/// <summary>The friend centre lies over another screen and leaves that one's HUD alone.</summary>
public class GameStateFriendCenter : GameState
{
    public GameStateFriendCenter(IHUDStateMachine? hudStateMachine, string name, string hudState) : base(hudStateMachine, name, hudState) =>
        OriginState = State.Island;

    public override void SetState(State fromState, object? inParams, Action? closeStateCallBack, bool isRollingBack) =>
        RememberClose(closeStateCallBack);

    public override bool RollBackStateRestricted() => true;

    public override bool StateAcceptableForRollBack(State state) => state is State.Club or State.EndOfWorldMain or State.Island;
}

/// <summary>Goes back to where it was last entered from, if that is a screen that it can lead back to.</summary>
public abstract class GameStateWithOrigins : GameState
{
    private readonly State[] origins;

    protected GameStateWithOrigins(IHUDStateMachine? hudStateMachine, string name, string hudState, State defaultOriginState, params State[] origins)
        : base(hudStateMachine, name, hudState)
    {
        this.origins = origins;
        OriginState = defaultOriginState;
    }

    public override void SetState(State fromState, object? inParams, Action? closeStateCallBack, bool isRollingBack)
    {
        base.SetState(fromState, inParams, closeStateCallBack, isRollingBack);
        if (origins.Contains(fromState))
            OriginState = fromState;
    }
}

public class GameStateEventHubMain(IHUDStateMachine? hudStateMachine, string name, string hudState)
    : GameStateWithOrigins(hudStateMachine, name, hudState, State.Island, State.Island, State.EndOfWorldMain, State.AnimalSanctuary);

/// <summary>A game of the jeep's leads back to its road, and from there to the animals again.</summary>
public class GameStateBetUpV2AnimalSanctuaryMain(IHUDStateMachine? hudStateMachine, string name, string hudState)
    : GameStateWithOrigins(hudStateMachine, name, hudState, State.Island, State.Island, State.EndOfWorldMain, State.AnimalSanctuary);

public class GameStateClubCompetitionLobby(IHUDStateMachine? hudStateMachine, string name, string hudState)
    : GameStateWithOrigins(hudStateMachine, name, hudState, State.Club, State.Island, State.Club);

public class GameStateClubCompetitionPlayfield(IHUDStateMachine? hudStateMachine, string name, string hudState)
    : GameStateWithOrigins(hudStateMachine, name, hudState, State.ClubCompetitionLobby, State.Island, State.Club);

/// <summary>Opens its own screen.</summary>
public class GameStateEventHubProgressScreen(IHUDStateMachine? hudStateMachine, string name, string hudState)
    : GameState(hudStateMachine, name, hudState)
{
    public override void SetState(State fromState, object? inParams, Action? closeStateCallBack, bool isRollingBack)
    {
        base.SetState(fromState, inParams, closeStateCallBack, isRollingBack);
        Locator.Inst.GetRequiredService<IEventHubProgressController>().LoadAndShow((GameStateEventHubProgressScreenParams?)inParams);
    }
}
