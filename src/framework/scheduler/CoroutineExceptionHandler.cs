/// <summary>Yielded by a routine to have its exceptions handed over instead of logged; it goes on at once.</summary>
public sealed class CoroutineExceptionHandler(Action<Exception> onCompletedAction) : UpdateMgrYieldInstruction
{
    public override bool ProcessFromMainThread(CoroutineHandle coro)
    {
        coro.Catch(onCompletedAction);
        return false;
    }

    public override bool ProcessFromBackgroundThread(CoroutineHandle coro) => ProcessFromMainThread(coro);
}
