/// <summary>What a routine yields to talk to its own run. The answer true means that the run waits for now.</summary>
public abstract class UpdateMgrYieldInstruction : Wait
{
    public override bool KeepsWaiting => false;

    public virtual bool ProcessFromMainThread(CoroutineHandle coro) => false;

    public virtual bool ProcessFromBackgroundThread(CoroutineHandle coro) => false;
}
