[NotBuilt]
public partial class BouncyChestSyncDataService : SyncDataPlayerNamespace
{
    private static BouncyChestSyncDataService? inst;

    /// <summary>
    /// Passing inst by reference lets Loaded store the instance it returns.
    /// </summary>
    public static BouncyChestSyncDataService Inst => Loaded(ref inst);
}
