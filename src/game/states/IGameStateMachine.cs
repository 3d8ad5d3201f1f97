using static GameStateMachine;

/// <summary>Which screen the game is on, and the ways between them.</summary>
public interface IGameStateMachine
{
    void SetState(State state, object? inParams, Action? closeStateCallBack, bool isRollingBack);

    void RollbackState();

    State GetState();

    /// <summary>Where a back action leads.</summary>
    State GetStateOrigin();

    State PriorState();

    /// <summary>From the screen before a level to its results.</summary>
    bool IsAtGame();

    void TransitionState_Back();

    void TransitionState(string toStateAsString);

    void TransitionState(State toState, Action? callBack, object? inParams);

    void TransitionState(State fromState, State toState, Action? callBack, object? inParams);

    void TransitionState(State fromState, State toState, Action? callBack);

    bool CurrentlyInStateTransition();

    bool CurrentlyNotInStateTransition();
}

/// <summary>One screen as the state machine sees it.</summary>
public interface IGameState
{
    State OriginState { get; set; }

    void SetState(State fromState, Action? closeStateCallBack, bool isRollingBack);

    void SetState(State fromState, object? inParams, Action? closeStateCallBack, bool isRollingBack);

    bool RollBackStateRestricted();

    bool StateAcceptableForRollBack(State state);

    void CloseState();
}
