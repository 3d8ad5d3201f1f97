/// <summary>What became of the starter pack. Nothing reads it any more; it is kept for players who had one.</summary>
public sealed class StarterPackInventory : SyncDataPlayerNamespace
{
    private static StarterPackInventory? inst;

    public SyncBoolData purchased = new();
    public SyncBoolData displayed = new();
    public SyncBoolData retriggerd = new();
    public SyncPrimitiveData<string> endTimeString = new();
    public SyncPrimitiveData<string> retriggerTimeString = new();
    public SyncPrimitiveData<string> purchaseTimeString = new();

    public static StarterPackInventory Inst => Loaded(ref inst);
}
