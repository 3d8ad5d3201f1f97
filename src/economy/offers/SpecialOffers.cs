[NotBuilt]
public partial class SpecialOfferSyncNamespace : SyncDataPlayerNamespace
{
    private static SpecialOfferSyncNamespace? inst;

    public static SpecialOfferSyncNamespace Inst => Loaded(ref inst);
}

[NotBuilt]
public partial class FirstTimePurchaseSyncNamespace : SyncDataPlayerNamespace
{
    private static FirstTimePurchaseSyncNamespace? inst;

    public static FirstTimePurchaseSyncNamespace Inst => Loaded(ref inst);
}
