/// <summary>The levels of an island in blocks, of which the first ones are open.</summary>
public partial class IslandSectorCfg : DataAsset
{
    public int trackId = 5;
    public int islandId = 1;
    public int lastEnabledSectorId = 1;

    /// <summary>The next block opens as soon as the last level of the one before it is won, and not only with a later version.</summary>
    public bool opensWithProgress;
    public int totalSectorCount = 4;
    public int sectorLevelCount = 15;
    public IslandSector[] islandSectors = [];

    /// <summary>The last block that is open now.</summary>
    public int OpenSectorId => !opensWithProgress ? lastEnabledSectorId
        : Math.Min(totalSectorCount, lastEnabledSectorId + islandSectors.Count(sector => PlayfieldDataDB.IsCompleted(trackId, sector.lastAvailableLevelId)));

    public int LockedLevels => sectorLevelCount * (totalSectorCount - OpenSectorId);

    public bool _DEBUG_ENBABLED_SECTOR_OVERRIDE_
    {
        get => Preferences.GetBool(nameof(_DEBUG_ENBABLED_SECTOR_OVERRIDE_) + Current?.islandId);
        set => Preferences.SetBool(nameof(_DEBUG_ENBABLED_SECTOR_OVERRIDE_) + Current?.islandId, value);
    }

    public int _DEBUG_LAST_ENABLED_SECTOR_ID_
    {
        get => Current is { } current ? Preferences.GetInt(nameof(_DEBUG_LAST_ENABLED_SECTOR_ID_) + current.islandId) : 1;
        set => Preferences.SetInt(nameof(_DEBUG_LAST_ENABLED_SECTOR_ID_) + Current?.islandId, value);
    }

    private IslandSectorCfg? Current => IslandSectorCfgDB.Inst?.GetCfg(trackId, islandId);

    /// <summary>The greatest number where the last open sector is not listed.</summary>
    public int LastAvailableLevelNum() => LastLevelOf(OpenSectorId);

    /// <summary>As far as one comes without a later version.</summary>
    public int LastReleasedLevelNum() => LastLevelOf(opensWithProgress ? totalSectorCount : OpenSectorId);

    private int LastLevelOf(int sectorId) => Array.Find(islandSectors, sector => sector.sectorId == sectorId)?.lastAvailableLevelId ?? int.MaxValue;

    public class IslandSector
    {
        public int sectorId = 2;
        public int lastAvailableLevelId = 30;
    }
}
