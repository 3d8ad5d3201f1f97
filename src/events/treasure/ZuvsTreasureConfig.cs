[GameService]
public interface IZuvsTreasureConfig
{
    bool CanClickZuvOnMap();

    bool IsFeatureEnabled();
}

[NotBuilt]
public partial class ZuvsTreasureConfig : DataAsset, IZuvsTreasureConfig
{
    public static ZuvsTreasureConfig Inst => LorvaneGlobals.Inst?.zuvsTreasureConfig ?? new();

    public bool CanClickZuvOnMap() => false;

    public bool IsFeatureEnabled() => false;
}

[NotBuilt]
public partial class ZuvsTreasurePlayerData : SyncDataPlayerNamespace
{
    private static ZuvsTreasurePlayerData? inst;
    public SyncIntData timesZuvsTreasureCompleted = new();
    public SyncPrimitiveData<string> zuvsTreasureSessionId = new();

    public static ZuvsTreasurePlayerData Inst => Loaded(ref inst);

    public bool IsMoveTimeUp() => false;

    public void RecalculateMapTrackZuvNotReachedBasedUponTime()
    {
    }
}
