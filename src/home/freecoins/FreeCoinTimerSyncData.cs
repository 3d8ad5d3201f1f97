/// <summary>When the player last emptied the chest of free coins.</summary>
public class FreeCoinTimerSyncData : SyncDataPlayerNamespace
{
    private static FreeCoinTimerSyncData? inst;

    /// <summary>In ticks; 0 before the first time.</summary>
    public SyncPrimitiveData<long> lastCollectTime = new();

    /// <summary>Its number, whichever program it was.</summary>
    public SyncPrimitiveData<string> lastTaking = new();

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

    /// <summary>The last one before it, as far as this program knew. Clocks may differ, or be wrong.</summary>
    public string after = "";

    /// <summary>In ticks.</summary>
    public long taken;

    public long coins;
    public bool isPaid;

    public FreeCoinTaking AsPaid()
    {
        var paid = (FreeCoinTaking)Clone();
        paid.isPaid = true;
        return paid;
    }

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
