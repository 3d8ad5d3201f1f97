[NotBuilt]
public partial class IslandSectorCfg : DataAsset
{
    public int trackId = 5;
    public int islandId = 1;
    public int lastEnabledSectorId = 1;
    public int totalSectorCount = 4;
    /// <summary>
    /// With the default values, 4 sectors of 15 levels make 60, and sector 2 ends at level 30, as
    /// IslandSector has it.
    /// </summary>
    public int sectorLevelCount = 15;
    public IslandSector[] islandSectors = [];

    public int LastAvailableLevelNum() => 0;

    public class IslandSector
    {
        public int sectorId = 2;
        public int lastAvailableLevelId = 30;
    }
}
