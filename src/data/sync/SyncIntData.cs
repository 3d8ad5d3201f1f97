/// <summary>A counter that devices change by steps, so that no change is lost.</summary>
public partial class SyncIntData : SyncPrimitiveBaseData
{
    public int lastServerValue;
    public int clientPending;
    public int serverPending;
    public int min;
    public int max = int.MaxValue;

    public int Data => lastServerValue + clientPending + serverPending;

    public virtual bool ApplyDelta(int delta)
    {
        clientPending += (int)(Math.Clamp((long)Data + delta, min, max) - Data);
        Changed();
        return true;
    }
}
