[NotBuilt]
public partial class DripOfferSyncNamespace : SyncDataPlayerNamespace
{
    private static DripOfferSyncNamespace? inst;

    public static DripOfferSyncNamespace Inst => Loaded(ref inst);
}

[NotBuilt]
public partial class BouncyChestSyncDataService : SyncDataPlayerNamespace
{
    private static BouncyChestSyncDataService? inst;

    public static BouncyChestSyncDataService Inst => Loaded(ref inst);
}
