public class HUDStateMachine(Dictionary<string, IHUDState> hudStates, IHUDLogger hudLogger) : IHUDStateMachine
{
    private Dictionary<string, IHUDState> hudStates = hudStates;
    private string? currentState;
    private string? priorState;

    private IHUDState? Current => currentState is null ? null : hudStates.GetValueOrDefault(currentState);

    public string? CurrentState() => currentState;

    public void SetState(string state, bool isRollingBack)
    {
        if (string.IsNullOrEmpty(state) || !hudStates.TryGetValue(state, out var entered))
        {
            hudLogger.Error("HUD State Not Defined for state name {0}", [state]);
            return;
        }
        (priorState, currentState) = (currentState, state);
        if (isRollingBack || !entered.WaitForManualRefreshToShowHud())
            entered.SetState();
        else
            entered.HideAllButtons();
    }

    public void RollBackState()
    {
        if (priorState is null)
            return;
        currentState = priorState;
        SetState(priorState, false);
    }

    public void RefreshCurrentState() => Current?.SetState();

    public void HideAllButtons() => Current?.HideAllButtons();

    /// <summary>The current state's new rules hold from the next change or refresh on.</summary>
    public void BustCacheWithNewStates(Dictionary<string, IHUDState> hudStates) => this.hudStates = hudStates;

    public bool IsButtonAllowedToShow(string buttonName) => Current?.HudStateAllowsButtonToShow(buttonName) ?? false;
}

public class HUDLogger : IHUDLogger
{
    public void Error(string msg, object[] formatter) => HOKU.Error(string.Format(msg, formatter), HOKU.Topic.HUD);
}
