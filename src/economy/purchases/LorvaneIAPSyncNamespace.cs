/// <summary>The records of the player's purchases.</summary>
[NotBuilt]
public partial class LorvaneIAPSyncNamespace : SyncDataPlayerNamespace
{
    private static LorvaneIAPSyncNamespace? inst;

    public static LorvaneIAPSyncNamespace Inst => Loaded(ref inst);

    /// <summary>How many purchases are on record.</summary>
    public int GetTransactionCount() => 0;
}
