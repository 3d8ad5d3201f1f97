/// <summary>The islands whose levels open in blocks.</summary>
[NotBuilt]
public partial class IslandSectorCfgDB : DataAsset
{
    public IslandSectorCfg[] islandSectorCfgs = [];

    /// <summary>
    /// Null while there is no LorvaneGlobals, so callers must check.
    /// </summary>
    public static IslandSectorCfgDB? Inst => LorvaneGlobals.Inst?.islandSectorCfgDB;

    /// <summary>
    /// The first entry that matches both ids wins, and null means that the island has none.
    /// </summary>
    public IslandSectorCfg? GetCfg(int trackId, int islandId) =>
        Array.Find(islandSectorCfgs, cfg => cfg.trackId == trackId && cfg.islandId == islandId);

    public int GetNumLockedLevelsByTrack(int trackId) => 0;
}
