/// <summary>The islands whose levels open in blocks.</summary>
public partial class IslandSectorCfgDB : ValidatedScriptableObjectWithAssetRefs
{
    public IslandSectorCfg[] islandSectorCfgs = [];

    public static IslandSectorCfgDB? Inst => LorvaneGlobals.Inst.OrNull()?.islandSectorCfgDB;

    /// <summary>
    /// The first match wins. Null means the island has no sectors, and IslandInfo then counts its
    /// full range.
    /// </summary>
    public IslandSectorCfg? GetCfg(int trackId, int islandId) =>
        Array.Find(islandSectorCfgs, cfg => cfg.trackId == trackId && cfg.islandId == islandId);

    /// <summary>
    /// An island with one of four sectors open, 15 levels each, adds 45.
    /// </summary>
    public int GetNumLockedLevelsByTrack(int trackId) =>
        islandSectorCfgs.Where(cfg => cfg.trackId == trackId).Sum(static cfg => cfg.LockedLevels);
}
