/// <summary>When the player last emptied the chest of free coins.</summary>
public class FreeCoinTimerSyncData : SyncDataPlayerNamespace
{
    private static FreeCoinTimerSyncData? inst;

    /// <summary>In ticks; 0 before the first time.</summary>
    public SyncPrimitiveData<long> lastCollectTime = new();

    /// <summary>Those of this program that the server hasn't answered.</summary>
    public FreeCoinTaking[] takings = [];

    public static FreeCoinTimerSyncData Inst => Loaded(ref inst);

    public override void ClearData()
    {
        takings = [];
        base.ClearData();
    }
}

/// <summary>What somebody takes from the chest.</summary>
public sealed class FreeCoinTaking : IStorable
{
    public string number = "";

    /// <summary>When the chest was emptied before, and now, in ticks.</summary>
    public long since, taken;

    public long coins;

    /// <summary>With what benefits add; 0 until it is paid.</summary>
    public long paid;

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
