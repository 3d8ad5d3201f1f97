namespace Jorn.V1_1;

/// <summary>Something that shows and hides, and tells the game which screen it is on.</summary>
public abstract class BaseController : ThemedBehaviour
{
    private IGameStateMachine? gameStateMachine;

    public abstract CoroutineHandle? WaitShow();

    public virtual void Show() => WaitShow();

    public abstract CoroutineHandle? WaitHide();

    public virtual void Hide() => WaitHide();

    /// <summary>A show is cut short by a hide.</summary>
    protected abstract void OnInterruptShow();

    /// <summary>A hide is cut short by a show.</summary>
    protected abstract void OnInterruptHide();

    protected GameStateMachine.State GetGameState() => StateMachineTo("get")?.GetState() ?? GameStateMachine.State.Island;

    protected void SetGameState(GameStateMachine.State state) => StateMachineTo("set")?.SetState(state, null, null, false);

    protected void RollbackGameState() => StateMachineTo("rollback")?.RollbackState();

    private IGameStateMachine? StateMachineTo(string purpose)
    {
        gameStateMachine ??= Locator.Inst.GetService<IGameStateMachine>();
        if (gameStateMachine == null)
            HOKU.Error($"Unable to {purpose} Game State, factory did not return a IGameStateMachine", HOKU.Topic.HUD);
        return gameStateMachine;
    }

    [Serializable]
    public class ShowConfig
    {
        /// <summary>While it moves, its own buttons refuse clicks.</summary>
        public bool disableInterationWhenTransitioning = true;

        [OptionalReference]
        public string? showContext;
    }
}
