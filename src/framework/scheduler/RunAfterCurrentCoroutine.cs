/// <summary>
/// Yielded by a routine, usually first, to have an action run when it ends, fails or is stopped. The action gets the exception that
/// ended it, if any. The routine goes on at once.
/// </summary>
public sealed class RunAfterCurrentCoroutine(Action<Exception?> onCompletedAction) : UpdateMgrYieldInstruction
{
    private CoroutineHandle? coro;

    public override bool ProcessFromMainThread(CoroutineHandle coro)
    {
        this.coro = coro;
        coro.onStoppedWithExceptionInfo += onCompletedAction;
        return false;
    }

    public override bool ProcessFromBackgroundThread(CoroutineHandle coro) => ProcessFromMainThread(coro);

    /// <summary>The action is no longer wanted at the end.</summary>
    public RunAfterCurrentCoroutine Cancel()
    {
        if (coro != null)
            coro.onStoppedWithExceptionInfo -= onCompletedAction;
        return this;
    }

    /// <summary>Runs the action now.</summary>
    public RunAfterCurrentCoroutine Execute()
    {
        onCompletedAction(null);
        return this;
    }
}
