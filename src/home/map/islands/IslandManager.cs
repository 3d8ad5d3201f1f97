public interface IIslandManager
{
    IIslandInfo? GetIIslandInfoThroughLevelNum(int trackID, int levelNum, bool returnLockedIsland);

    IslandInfo? GetLatestIslandInfo(int trackID);

    IIslandInfo? GetLatestIIslandInfo(int trackID);

    IslandInfo? TryGetIslandInfo(int trackID, int islandID);
}

/// <summary>All islands of all tracks, while the map is loaded.</summary>
public partial class IslandManager : ValidatedMonoBehaviour
{
    /// <summary>
    /// All that are written, unless the scene names others. Their order counts: where several islands answer a question, the first or the last
    /// one of them is meant.
    /// </summary>
    public IslandInfo[] islandInfos = [];

    /// <summary>Which of the player's friends have come how far, on the islands and on the way behind them.</summary>
    [NotStored]
    public Dictionary<int, List<string>>? friendsByLevel;

    [NotStored]
    public Dictionary<int, List<string>>? friendsOnTrail;

    /// <summary>Friends have come further, or there are others.</summary>
    public static event Action? FriendsMoved;

    public static IslandManager? Inst { get; protected set; }

    public int LatestTrackID => PlayfieldDataDB.GetLatestUnlockedMapTrackId();

    public void PlaceFriends(Dictionary<int, List<string>> byLevel, Dictionary<int, List<string>> onTrail)
    {
        (friendsByLevel, friendsOnTrail) = (byLevel, onTrail);
        FriendsMoved?.Invoke();
    }

    public IslandInfo? GetIslandInfo(int trackID, int islandID) =>
        Array.Find(islandInfos, island => island.trackID == trackID && island.islandID == islandID);

    public IslandInfo? TryGetIslandInfo(int trackID, int islandID) => GetIslandInfo(trackID, islandID);

    /// <summary>
    /// The island that holds a level, in whatever state. Without locked islands the answer is the track's latest one, which may be another.
    /// </summary>
    public IslandInfo? GetIslandInfoThroughLevelNum(int trackID, int levelNum, bool returnLockedIsland)
    {
        var island = IslandsOf(trackID).FirstOrDefault(island => island.IsLevelInIsland(levelNum) && (returnLockedIsland || !island.comingSoon));
        return island == null || returnLockedIsland ? island : GetLatestIslandInfo(trackID);
    }

    public IIslandInfo? GetIIslandInfoThroughLevelNum(int trackID, int levelNum, bool returnLockedIsland) =>
        GetIslandInfoThroughLevelNum(trackID, levelNum, returnLockedIsland);

    /// <summary>Where the player plays now, or else the last island that is open.</summary>
    public IslandInfo? GetLatestIslandInfo(int trackID) =>
        IslandsOf(trackID).LastOrDefault(static island =>
            island.IsEnabled && island.IsInProgress && (!island.comingSoon || island.CurrentLevelNum > island.startLevelNum))
        ?? LastReleasedIsland(trackID);

    public IIslandInfo? GetLatestIIslandInfo(int trackID) => GetLatestIslandInfo(trackID);

    /// <summary>Where another player has got to.</summary>
    public IslandInfo? GetLatestIslandInfo(PlayerModel? playerModel, out int trackId, out int levelId)
    {
        if (playerModel != null && playerModel.CalculateHighestLevelReached(out trackId, out levelId))
            return GetIslandInfoThroughLevelNum(trackId, levelId, true);
        (trackId, levelId) = (-1, 0);
        return null;
    }

    public IslandInfo? GetFirstUnbeatenIslandInfo(int startingTrackID)
    {
        var (track, last) = (startingTrackID, PlayfieldDataDB.GetFinalNormalMapTrackId());
        var island = GetLatestIslandInfo(track);
        while (track < last && island != null && island.IsLastIslandOnTrack() && island.IsCompleted())
            island = GetLatestIslandInfo(track = PlayfieldDataDB.GetNextMapTrackId(track));
        return island;
    }

    /// <summary>
    /// Where the road goes on behind a world's last level. The worlds may be won in any order, so it may lead back, or to the middle of another one. Null when
    /// all levels are won.
    /// </summary>
    public IslandInfo? FindIslandAhead() =>
        GetFirstUnbeatenIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID) is { } island && !island.IsCompleted() ? island : null;

    public IslandInfo? GetFurthestReleasedIslandInfo(int trackID) =>
        IslandsOf(trackID).LastOrDefault(static island => island.IsEnabled && !island.comingSoon) ?? GetLatestIslandInfo(trackID);

    /// <summary>The island of the first of these tracks on which the player still has levels.</summary>
    public IslandInfo? GetUnlockedIslandByTrackIds(int[] trackIds)
    {
        foreach (var track in trackIds)
            if (GetLatestIslandInfo(track) is { } island && island.EndLevelNum >= (Lorvane.Inst.OrNull()?.GetUnlockedLevel(track) ?? 0))
                return island;
        return null;
    }

    public int LastAvailableLevelNum(int trackID) => LastReleasedIsland(trackID)?.endLevelNum ?? 0;

    public bool WasLevelJustWonTheLastIslandLevel(int trackID, int levelJustWon)
    {
        try
        {
            return GetIslandInfoThroughLevelNum(trackID, levelJustWon, true)?.endLevelNum == levelJustWon;
        }
        catch (Exception exception)
        {
            HOKU.Error($"Exception determining if an Island was unlocked:{exception.Message}", HOKU.Topic.NONE);
            return false;
        }
    }

    /// <summary>The way on leads to the next island, so that nobody finds himself on a finished one.</summary>
    public bool IsNextLevelOnNextIsland(int trackID, int levelWon) => PlayfieldDataDB.IsMapTrack(trackID)
        && Lorvane.Inst.OrNull()?.GetUnlockedLevel(trackID) == levelWon + 1 && levelWon < LastAvailableLevelNum(trackID)
        && WasLevelJustWonTheLastIslandLevel(trackID, levelWon);

    public int GetIslandCountByTrack(int trackID) => PlayfieldDataDB.IsMapTrack(trackID) ? IslandsOf(trackID).Count() : 0;

    protected override void OnCreated()
    {
        if (Inst.Exists())
            HOKU.Warn("There is already an instance of Island Manager!", HOKU.Topic.NONE);
        else
            Inst = this;
        if (islandInfos.Length == 0)
            islandInfos = IslandInfo.All;
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    private IEnumerable<IslandInfo> IslandsOf(int trackID) => islandInfos.Where(island => island.trackID == trackID);

    private IslandInfo? LastReleasedIsland(int trackID)
    {
        IslandInfo? last = null;
        foreach (var island in IslandsOf(trackID))
            if (last == null || island.IsEnabled && !island.comingSoon && island.endLevelNum > last.endLevelNum)
                last = island;
        return last;
    }
}

/// <summary>The islands for services, which outlive the scene: without a map they find none.</summary>
public sealed class IslandManagerWrapper : IIslandManager
{
    private static IslandManager? Islands => IslandManager.Inst.OrNull();

    public IIslandInfo? GetIIslandInfoThroughLevelNum(int trackID, int levelNum, bool returnLockedIsland) =>
        Islands?.GetIIslandInfoThroughLevelNum(trackID, levelNum, returnLockedIsland);

    public IslandInfo? GetLatestIslandInfo(int trackID) => Islands?.GetLatestIslandInfo(trackID);

    public IIslandInfo? GetLatestIIslandInfo(int trackID) => Islands?.GetLatestIIslandInfo(trackID);

    public IslandInfo? TryGetIslandInfo(int trackID, int islandID) => Islands?.TryGetIslandInfo(trackID, islandID);
}
