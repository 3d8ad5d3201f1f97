using static PlayfieldDataDB;
using static ZuvsTreasureConfig;

/// <summary>Finds the treasure its place: some levels ahead of the player, and now and then a level nearer or farther.</summary>
public partial class ZuvsTreasurePlayerData
{
    public void RecalculateZuvLocations(int minTrackId)
    {
        RecalculateZuvEndOfWorldLocation();
        RecalculateZuvMapTrackLocation(minTrackId, -1);
        Flush();
    }

    /// <param name="curZuvDistance">How many levels ahead; drawn anew when the island doesn't allow it.</param>
    public void RecalculateZuvMapTrackLocation(int minTrackId, int curZuvDistance)
    {
        if (Config is not { } config || IslandManager.Inst.OrNull()?.GetFirstUnbeatenIslandInfo(minTrackId) is not { trackID: not ONBOARDING_TRACK_ID } island)
            return;
        var level = Services.Of<ILorvaneApp>().GetUnlockedLevel(island.trackID);
        var isNewPlayer = LorvaneOnboardingConfig.IsNewOnboardingPath();
        if (isNewPlayer && island.trackID == MAIN_TRACK_ID && level < LorvaneOnboardingConfig.Inst?.startLevelToShowIslandZuvForNewOnboardingFlow)
            return;
        var row = config.GetZuvTreasureSpawnConfig($"{island.trackID}", $"{island.islandID}", false);
        var ahead = GetNextZuvDistance(row, curZuvDistance) + (isNewPlayer && TimesCompleted == 0 ? row.NewOnboardingOffsetForFirstZuvSpawn : 0);
        if (level + ahead > island.endLevelNum && island.IsLastIslandOnTrack())
            PlaceBeyondTrack(island, level, ahead, row.LevelsAheadLoBound);
        else
            PlaceOn(island.trackID, level + ahead);
    }

    public static int GetNextZuvDistance(ZuvTreasureSpawnConfig row, int curZuvDistance) =>
        curZuvDistance >= row.LevelsAheadLoBound && curZuvDistance <= row.LevelsAheadHiBound
            ? curZuvDistance
            : Chance.Range(row.LevelsAheadLoBound, row.LevelsAheadHiBound + 1);

    /// <summary>The caller writes it.</summary>
    public void RecalculateZuvEndOfWorldLocation()
    {
        var endOfWorld = Services.Of<IEndOfWorldManager>();
        if (Config is not { } config || !Services.Of<IPlayerInfoUtil>().IsEndOfMainWorldProgressReached() || !endOfWorld.IsSeasonAvailable())
            return;
        var ahead = GetNextZuvDistance(config.GetZuvTreasureSpawnConfig(Nowhere, Nowhere, true), -1);
        currentZuvsTreasureEndOfWorldLevelIndex.Data = $"{ahead + endOfWorld.GetProgressingLevelIndex()}";
        lastMoveTimeString.Data = NowAsText;
        MarkActive();
        AssignZuvANewSessionId(true);
    }

    public void ResetZuvEndOfWorldLevelIndex()
    {
        currentZuvsTreasureEndOfWorldLevelIndex.Data = Nowhere;
        SendZuvAnalytic("zuv_reset_endOfWorld");
        RecalculateZuvEndOfWorldLocation();
        Flush();
    }

    /// <summary>The player didn't come in time. The treasure stays on its island, and off the island's first level.</summary>
    public void RecalculateMapTrackZuvNotReachedBasedUponTime()
    {
        SendZuvAnalytic("zuv_time_up");
        if (Config is not { } config || SpawnConfig is not { } row || !TryRead(currentZuvsTreasureLevelNum.Data, out var level)
            || IslandManager.Inst.OrNull()?.TryGetIslandInfo(NumberOr(currentZuvsTreasureTrackID, -1), NumberOr(currentZuvsTreasureIslandID, -1)) is not { } island
            || level >= island.endLevelNum - row.LevelDeadZoneBeforeEnd)
            return;
        level += config.GetZuvsRelocationDistance(level - Services.Of<ILorvaneApp>().GetUnlockedLevel(island.trackID), false);
        Move(currentZuvsTreasureLevelNum, Math.Max(level, island.startLevelNum + 1), "zuv_move");
    }

    public void RecalculateEndOfWorldZuvNotReachedBasedUponTime()
    {
        SendZuvAnalytic("zuv_time_up_endOfWorld");
        if (Config is not { } config || !TryRead(currentZuvsTreasureEndOfWorldLevelIndex.Data, out var index))
            return;
        index += config.GetZuvsRelocationDistance(index - Services.Of<IEndOfWorldManager>().GetProgressingLevelIndex(), true);
        Move(currentZuvsTreasureEndOfWorldLevelIndex, index, "zuv_move_endOfWorld");
    }

    private static void MarkActive() => ZuvsTreasure.Inst?.activeOnMap = true;

    private void Move(SyncPrimitiveData<string> place, int level, string news)
    {
        place.Data = $"{level}";
        lastMoveTimeString.Data = NowAsText;
        MarkActive();
        Flush();
        SendZuvAnalytic(news);
    }

    /// <summary>At the end of the last world it comes nearer, as far as it may; elsewhere it waits in the next world.</summary>
    private void PlaceBeyondTrack(IslandInfo island, int level, int ahead, int least)
    {
        if (island.trackID == GetFinalNormalMapTrackId())
        {
            ahead = island.endLevelNum - level;
            if (ahead >= least)
                PlaceOn(island.trackID, level + ahead);
            return;
        }
        var track = GetNextMapTrackId(island.trackID);
        var target = level + ahead - island.endLevelNum;
        if (IslandManager.Inst!.GetIslandInfoThroughLevelNum(track, target, true) is { } next && next.CurrentLevelNum >= target)
            RecalculateZuvMapTrackLocation(track, ahead);
        else
            PlaceOn(track, target);
    }

    /// <summary>Never on an island's first level, and never where it stood before.</summary>
    private void PlaceOn(int track, int level)
    {
        if (IslandManager.Inst!.GetIslandInfoThroughLevelNum(track, level, true) is not { } island)
        {
            HOKU.Error("No island info in RecalculateZuvLocation()", HOKU.Topic.ZUVS_TREASURE);
            return;
        }
        if (level == island.startLevelNum)
            level++;
        if (level == NumberOr(currentZuvsTreasureLevelNum, 0))
            level += level < island.endLevelNum ? 1 : -1;
        currentZuvsTreasureTrackID.Data = $"{track}";
        currentZuvsTreasureIslandID.Data = $"{island.islandID}";
        currentZuvsTreasureLevelNum.Data = $"{level}";
        MarkActive();
        AssignZuvANewSessionId(false);
        Flush();
        SendZuvAnalytic("zuv_activate");
    }
}
