/// <summary>A screen that covers the whole game, as the manager of such screens sees it.</summary>
public interface IFullScreenObject
{
    string ScreenKey { get; }

    bool IsShowing();

    void Hide();

    void RemovedFromCurrentlyHiddenList();

    CoroutineHandle? Show(string? previousScreenKey, object? showCfgForScreenUnderneath);
}

public interface IFullScreenView : IUIBaseController
{
    void TriggerExit();

    void Hide();

    void SetGameStateFromController(GameStateMachine.State state);

    GameStateMachine.State PreviousGameState { get; }

    string ScreenKey { get; }

    event Action ViewDestroyed;

    event Action ExitClicked;
}

[NotBuilt]
public abstract partial class FullScreenView : UIBaseController, IFullScreenView, IFullScreenObject
{
    public event Action? ViewDestroyed;

    public event Action? ExitClicked;

    public GameStateMachine.State PreviousGameState { get; private set; }

    public virtual string ScreenKey => GetType().FullName!;

    protected abstract GameStateMachine.State GameState { get; }

    public virtual bool IsShowing() => false;

    public virtual void RemovedFromCurrentlyHiddenList()
    {
    }

    public CoroutineHandle? Show(string? previousScreenKey, object? showCfgForScreenUnderneath) => WaitShow();

    public void TriggerExit() => ExitClicked?.Invoke();

    public void SetGameStateFromController(GameStateMachine.State state) => SetGameState(state);

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        PreviousGameState = GetGameState();
        SetGameState(GameState);
    }

    protected override void OnDestroyed() => ViewDestroyed?.Invoke();
}
