public interface IBaseBingoSyncDataService
{
    string GetCurrentEventEndTime { get; }

    int GetDynamicExpirationDuration { get; }
}

[GameService]
public interface IBingoSyncDataService : IBaseBingoSyncDataService;

[GameService]
public interface IBingoV2SyncDataService : IBaseBingoSyncDataService;

[NotBuilt]
public partial class BingoSyncDataService : SyncDataPlayerNamespace, IBingoSyncDataService
{
    private static BingoSyncDataService? inst;

    public static BingoSyncDataService Inst => Loaded(ref inst);

    public string GetCurrentEventEndTime => "";

    public int GetDynamicExpirationDuration => 0;
}

[NotBuilt]
public partial class BingoV2SyncDataService : SyncDataPlayerNamespace, IBingoV2SyncDataService
{
    private static BingoV2SyncDataService? inst;

    public static BingoV2SyncDataService Inst => Loaded(ref inst);

    public string GetCurrentEventEndTime => "";

    public int GetDynamicExpirationDuration => 0;
}

[NotBuilt]
public partial class ChainedEventsSyncService : SyncDataPlayerNamespace
{
    private static ChainedEventsSyncService? inst;

    public static ChainedEventsSyncService Inst => Loaded(ref inst);
}
