/// <summary>Which buttons of the HUD the current screen allows.</summary>
public interface IHUDStateMachine
{
    void SetState(string state, bool isRollingBack);

    void RefreshCurrentState();

    void HideAllButtons();

    void BustCacheWithNewStates(Dictionary<string, IHUDState> hudStates);

    bool IsButtonAllowedToShow(string buttonName);

    string? CurrentState();
}

public interface IHUDState
{
    void SetState();

    void HideAllButtons();

    bool HudStateAllowsButtonToShow(string buttonName);

    bool WaitForManualRefreshToShowHud();
}

public interface IHUDButton
{
    void SetVisibilityState(bool visible);
}

public interface IHUDLogger
{
    void Error(string msg, object[] formatter);
}
