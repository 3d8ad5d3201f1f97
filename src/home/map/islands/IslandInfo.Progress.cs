/*
 * Works out a player's standing on an island from the saved status of single levels. Whether the
 * island is enabled decides whether it can be unlocked, and the current level and completion build
 * on that in turn. Map tracks are judged by walking the island's range of levels, other tracks by
 * their track data. Where an island has sectors, their configuration caps how far the current
 * level and the end can go.
 */
using System.Globalization;

/// <summary>How far the player is on the island. Nothing is remembered: each answer comes from the saved progress.</summary>
public partial class IslandInfo
{
    /// <summary>The last level, less those of sectors that are still closed.</summary>
    public int EndLevelNum => Sectors is { } sectors ? endLevelNum - sectors.LockedLevels : endLevelNum;

    /// <summary>An island that the player has begun stays open, whatever the configuration says later.</summary>
    public bool IsEnabled => !IsOnMap || IsListed || StatusOf(startLevelNum) is { timesStarted: >= 1 };

    public bool IsUnlocked
    {
        get
        {
            if (!IsEnabled)
                return false;
            if (!IsOnMap)
                return LorvaneGlobals.Inst.OrNull()?.playfieldDataDB?.GetTrack(trackID)?.IsUnlocked() ?? false;
            // Level numbers run on across islands, so an island starting at 21 opens once 20 is
            // completed. While it is coming soon, 21 must be completed as well.
            return startLevelNum == 1 || IsDone(startLevelNum - 1) && (!comingSoon || IsDone(startLevelNum));
        }
    }

    public bool IsInProgress => IsUnlocked && (!IsOnMap || FirstOpenLevel != null);

    /// <summary>The first level that is not completed, or else the last one; −1 on a locked island.</summary>
    public int CurrentLevelNum
    {
        get
        {
            if (!IsUnlocked)
                return -1;
            if (!IsOnMap)
                return CurrentLevelOfSideTrack();
            // The search also covers closed sectors, hence the cap. On levels 1 to 60 with four
            // sectors of 15 and two open, winning 30 finds 31, which is cut to 30. That equals
            // EndLevelNum, so IsCompleted holds.
            return FirstOpenLevel is { } level ? Math.Min(level, Sectors?.LastAvailableLevelNum() ?? int.MaxValue) : endLevelNum;
        }
    }

    /// <summary>
    /// Having started the first level also counts as having seen the animation.
    /// </summary>
    public bool IsUnlockedAnimationShowed =>
        IsEnabled && (!IsOnMap || startLevelNum == 1 || StatusOf(startLevelNum) is { timesStarted: >= 1 });

    /// <summary>
    /// The island before it has to be unlocked, not completed. Without a loaded map the answer is
    /// false.
    /// </summary>
    public bool CanBePurchased => !IsUnlocked && trackID == PlayfieldDataDB.MAIN_TRACK_ID && islandID != 1
        && IslandManager.Inst.OrNull()?.GetIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID, islandID - 1) is { IsUnlocked: true };

    public int GoldStarCount => PlayerModelLevelTrack.ShouldCountStarsInTrack(trackID)
        ? PlayerModelLevelTrack.CalculateStarCount(PlayerData.GetPlayerData().GetProgressByTrackId(trackID), startLevelNum, endLevelNum)
        : 0;

    public int RedStarCount => LeaderboardV2Manager.GetCurrentEvent() != null
        && LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData() is { } player
            ? Levels.Sum(level => player.GetRedStarLevel(trackID, level)?.starCount ?? 0)
            : 0;

    private bool IsOnMap => PlayfieldDataDB.IsMapTrack(trackID);

    private bool IsListed => LorvaneGlobals.Inst.OrNull()?.islandCfg?.GetEnabledIslandIDs(trackID).Contains(islandID) ?? false;

    private IslandSectorCfg? Sectors => IslandSectorCfgDB.Inst?.GetCfg(trackID, islandID);

    private IEnumerable<int> Levels => Enumerable.Range(startLevelNum, endLevelNum - startLevelNum + 1);

    /// <summary>
    /// Null means that every level in the range is completed, closed sectors included.
    /// </summary>
    private int? FirstOpenLevel
    {
        get
        {
            for (var level = startLevelNum; level <= endLevelNum; level++)
                if (!IsDone(level))
                    return level;
            return null;
        }
    }

    /// <summary>Doesn't ask whether the level belongs to the island.</summary>
    public bool IsLevelInProgress(int levelNum) => IsUnlocked && IsOnMap && !IsDone(levelNum);

    public bool IsCompleted() => CurrentLevelNum == EndLevelNum && IsDone(EndLevelNum);

    public bool IsLevelCompleted(int levelNum) => IsDone(levelNum);

    public bool IsLevelUnlocked(int levelNum)
    {
        if (!IsLevelInIsland(levelNum))
            return false;
        if (levelNum == 1)
            return true;
        var isReached = IsDone(Math.Max(1, levelNum - 1));
        // The sector limit applies only while a map with a sector controller exists; otherwise
        // winning the level before is enough.
        return IslandController.CurrentController is { } map && map.Exists() && map.islandSectorCtrl.Exists() && Sectors is { } sectors
            ? isReached && levelNum <= sectors.LastAvailableLevelNum()
            : isReached;
    }

    public bool IsLevelInIsland(int levelNum) => levelNum >= startLevelNum && levelNum <= endLevelNum;

    public bool IsLevelUnlockAnimationPlayed(int levelNum) =>
        trackID == PlayfieldDataDB.MAIN_TRACK_ID && levelNum == 1 || StatusOf(levelNum) is { unlockedAnimationPlayed: true };

    /// <summary>An island with closed sectors never is.</summary>
    public bool IsLastIslandOnTrack() => IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(trackID, EndLevelNum + 1, true) == null;

    /// <summary>
    /// A level without a saved status counts as not completed, since null fails the pattern.
    /// </summary>
    private bool IsDone(int level) => StatusOf(level) is { completed: true };

    private LevelStatusData? StatusOf(int level) => PlayfieldDataDB.StatusOf(trackID, level);

    /// <summary>
    /// Takes the first uncompleted entry in stored order. No entries give 1, an id that is no
    /// number gives 0, and a track with everything completed logs an error and gives −1, as a
    /// locked island does.
    /// </summary>
    private int CurrentLevelOfSideTrack()
    {
        var levels = Lorvane.savedData?.GetLevelDataForTrack(trackID) ?? [];
        if (levels.Length == 0)
            return 1;
        if (Array.Find(levels, static level => !level.completed) is { } open)
            return int.TryParse(open.levelID, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
        HOKU.Error("unknown error happens here!", HOKU.Topic.MAP);
        return -1;
    }
}
