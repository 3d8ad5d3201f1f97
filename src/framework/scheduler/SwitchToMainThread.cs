/// <summary>Yielded on a worker thread to go on with the next tick on the main thread.</summary>
public sealed class SwitchToMainThread : UpdateMgrYieldInstruction
{
    public override bool ProcessFromBackgroundThread(CoroutineHandle coro) => coro.LeaveBackgroundThread();
}
