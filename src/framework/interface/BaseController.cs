namespace Jorn.V1_1;

/// <summary>Something that shows and hides, and tells the game which screen it is on.</summary>
[NotBuilt]
public abstract partial class BaseController : ValidatedMonoBehaviourWithAssetRefs
{
    public abstract CoroutineHandle? WaitShow();

    public virtual void Show() => WaitShow();

    public abstract CoroutineHandle? WaitHide();

    public virtual void Hide() => WaitHide();

    protected abstract void OnInterruptShow();

    protected abstract void OnInterruptHide();

    protected GameStateMachine.State GetGameState() => Locator.Inst.GetRequiredService<IGameStateMachine>().GetState();

    protected void SetGameState(GameStateMachine.State state) => Locator.Inst.GetRequiredService<IGameStateMachine>().SetState(state, null, null, false);

    protected void RollbackGameState() => Locator.Inst.GetRequiredService<IGameStateMachine>().RollbackState();

    [Serializable]
    public class ShowConfig
    {
        /// <summary>While it moves, its own buttons refuse clicks.</summary>
        public bool disableInterationWhenTransitioning = true;
        public string? showContext;
    }
}
