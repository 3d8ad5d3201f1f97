using static GameStateMachine;

/// <summary>A screen's place among the others: the HUD that it allows, and where a back action leads.</summary>
public class GameState : IGameState
{
    private readonly string name;
    private readonly string hudState;
    private readonly IHUDStateMachine? hudStateMachine;
    private Action? closeStateCallBack;

    public GameState(IHUDStateMachine? hudStateMachine, string name, string hudState)
    {
        (this.hudStateMachine, this.name, this.hudState) = (hudStateMachine, name, hudState);
        OriginState = State.None;
    }

    public virtual State OriginState { get; set; }

    public string Name() => name;

    public virtual void SetState(State fromState, Action? closeStateCallBack, bool isRollingBack)
    {
        RememberClose(closeStateCallBack);
        SetHUDState(isRollingBack);
    }

    public virtual void SetState(State fromState, object? inParams, Action? closeStateCallBack, bool isRollingBack) =>
        SetState(fromState, closeStateCallBack, isRollingBack);

    public virtual bool RollBackStateRestricted() => false;

    public virtual bool StateAcceptableForRollBack(State state) => true;

    public virtual void CloseState() => closeStateCallBack?.Invoke();

    public void SetHUDState(bool isRollingBack)
    {
        if (hudStateMachine is null)
            HOKU.Error("Unable to set HUD state, factory did not return a IHUDStateMachine", HOKU.Topic.HUD);
        else
            hudStateMachine.SetState(hudState, isRollingBack);
    }

    protected void RememberClose(Action? callBack) => closeStateCallBack = callBack;
}
