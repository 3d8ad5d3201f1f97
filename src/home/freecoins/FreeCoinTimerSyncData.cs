/// <summary>When the player last emptied the chest of free coins.</summary>
public class FreeCoinTimerSyncData : SyncDataPlayerNamespace
{
    private static FreeCoinTimerSyncData? inst;

    /// <summary>In ticks; 0 before the first time.</summary>
    public SyncPrimitiveData<long> lastCollectTime = new();

    public static FreeCoinTimerSyncData Inst => Loaded(ref inst);
}
