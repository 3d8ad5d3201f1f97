/// <summary>
/// Finds islands by track, by island id or by level number. IIslandManager is the service contract
/// with the basic lookups; IslandManager is a component reached through its static Inst, with the
/// same lookups and further questions about counts and last levels. A lookup of a single island may
/// answer null, so callers must test the result.
/// </summary>
[GameService]
public interface IIslandManager
{
    IIslandInfo? GetIIslandInfoThroughLevelNum(int trackID, int levelNum, bool returnLockedIsland);

    IslandInfo? GetLatestIslandInfo(int trackID);

    IIslandInfo? GetLatestIIslandInfo(int trackID);

    IslandInfo? TryGetIslandInfo(int trackID, int islandID);
}

/// <summary>All islands of all tracks, while the map is loaded.</summary>
[NotBuilt]
public partial class IslandManager : Component
{
    public IslandInfo[] islandInfos = [];

    [NotStored]
    public Dictionary<int, List<string>>? friendsByLevel;

    /// <summary>
    /// Can be null, and only this class or a subclass sets it.
    /// </summary>
    public static IslandManager? Inst { get; protected set; }

    public int LatestTrackID => 0;

    public IslandInfo? GetIslandInfo(int trackID, int islandID) => null;

    public IslandInfo? TryGetIslandInfo(int trackID, int islandID) => null;

    public IslandInfo? GetIslandInfoThroughLevelNum(int trackID, int levelNum, bool returnLockedIsland) => null;

    public IIslandInfo? GetIIslandInfoThroughLevelNum(int trackID, int levelNum, bool returnLockedIsland) => null;

    public IslandInfo? GetLatestIslandInfo(int trackID) => null;

    /// <summary>
    /// Both out values are 0 when the answer is null, so read them only after testing the island.
    /// </summary>
    public IslandInfo? GetLatestIslandInfo(PlayerModel playerModel, out int trackId, out int levelId)
    {
        trackId = 0;
        levelId = 0;
        return null;
    }

    public IIslandInfo? GetLatestIIslandInfo(int trackID) => null;

    public IslandInfo? GetFirstUnbeatenIslandInfo(int startingTrackID) => null;

    public IslandInfo? GetFurthestReleasedIslandInfo(int trackID) => null;

    /// <summary>
    /// Gives an empty array and not null, so callers can loop without a check.
    /// </summary>
    public IslandInfo[] GetUnlockedIslandByTrackIds(int[] trackIds) => [];

    public int LastAvailableLevelNum(int trackID) => 0;

    public bool WasLevelJustWonTheLastIslandLevel(int trackID, int levelJustWon) => false;

    public int GetIslandCountByTrack(int trackID) => 0;
}
