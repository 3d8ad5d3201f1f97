/// <summary>Which islands are open, and how the world maps scroll.</summary>
public partial class IslandCfg : DataAsset
{
    public bool useNewPlayerLevelMarker;

    /// <summary>By world type, whatever track an entry names.</summary>
    public EnabledIsland[] enabledIslands = [];

    /// <summary>By id of the world map.</summary>
    public WorldMapScrollRectInfo[] worldMapScrollRectInfo = [];

    /// <summary>
    /// The world type is the index, so the order of the entries matters. A type outside the table
    /// gives an empty list, and none of the track's islands then counts as listed.
    /// </summary>
    public int[] GetEnabledIslandIDs(int trackID) => enabledIslands.ElementAtOrDefault(Lorvane.TrackIDToWorldType(trackID))?.islandIDs ?? [];

    /// <summary>
    /// The id is used directly as an index, so it must lie within the table.
    /// </summary>
    public float GetWorldMapContentSize(int worldMapID) => worldMapScrollRectInfo[worldMapID].contentSizeX;

    public void SetWorldMapContentSize(int worldMapID, float contentSizeX) => worldMapScrollRectInfo[worldMapID].contentSizeX = contentSizeX;

    public float GetWorldMapInitialScrollPosX(int worldMapID) => worldMapScrollRectInfo[worldMapID].initialScrollPosX;

    /// <summary>
    /// An id outside the table is ignored here. Entries are objects of a class, so writing through
    /// the one that was found changes the table itself.
    /// </summary>
    public void SetWorldMapInitialScrollPosX(int worldMapID, float initialScrollPosX)
    {
        if (worldMapScrollRectInfo.ElementAtOrDefault(worldMapID) is { } map)
            map.initialScrollPosX = initialScrollPosX;
    }

    public class EnabledIsland
    {
        public int trackID;
        public int[] islandIDs = [];
    }

    public class WorldMapScrollRectInfo
    {
        public string worldMapName = "";
        public float contentSizeX = 9100;
        public float initialScrollPosX = 4087;
    }
}
