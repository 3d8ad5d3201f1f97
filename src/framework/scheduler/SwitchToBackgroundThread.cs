/// <summary>Yielded on the main thread to go on in a worker pool, by default the scheduler's own.</summary>
public sealed class SwitchToBackgroundThread(int priority = 0, string? poolOverride = null) : UpdateMgrYieldInstruction
{
    public override bool ProcessFromMainThread(CoroutineHandle coro) => coro.EnterBackgroundThread(priority, poolOverride);
}
