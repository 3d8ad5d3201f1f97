/// <summary>Keeps where the treasure waits, and finds it a new place when it is time.</summary>
public partial class ZuvsTreasure : Component
{
    public const int CAN_COLLECT_DISTANCE = 0;
    public const int INVALID_DISTANCE = -1;

    /// <summary>In levels.</summary>
    private const int Near = 2;

    public static bool WaitForMokuJumpToFinishOnNavigation = true;

    [NotStored]
    public int trackID;

    [NotStored]
    public int islandID;

    [NotStored]
    public int levelNum;

    [NotStored]
    public int endOfWorldLevelIndex = -1;

    /// <summary>It has been placed or shown since the program began, and not found since.</summary>
    [NotStored]
    public bool activeOnMap;

    private IHardwareEventUtils hardwareEventUtils = null!;
    private bool appJustStarted = true;

    public static ZuvsTreasure? Inst { get; protected set; }

    private static ZuvsTreasureConfig? Config => LorvaneGlobals.Inst?.zuvsTreasureConfig;

    private static IEndOfWorldManager EndOfWorld => Services.Of<IEndOfWorldManager>();

    private static IslandManager? Islands => IslandManager.Inst.OrNull();

    /// <summary>The player's document, as numbers.</summary>
    public void GetZuvsLatestLocations()
    {
        var player = ZuvsTreasurePlayerData.Inst;
        trackID = ZuvsTreasurePlayerData.NumberOr(player.currentZuvsTreasureTrackID, 0);
        islandID = ZuvsTreasurePlayerData.NumberOr(player.currentZuvsTreasureIslandID, 0);
        levelNum = ZuvsTreasurePlayerData.NumberOr(player.currentZuvsTreasureLevelNum, 0);
        endOfWorldLevelIndex = ZuvsTreasurePlayerData.NumberOr(player.currentZuvsTreasureEndOfWorldLevelIndex, -1);
    }

    public bool IsZuvTreasureLevelInitialized() => (endOfWorldLevelIndex >= 0 || !EndOfWorld.CanAccessEndOfWorld())
        && (endOfWorldLevelIndex >= 0 || trackID >= 0 && islandID >= 1 && levelNum >= 1);

    /// <summary>Where it may not move by itself, a place once found stays.</summary>
    public void UpdateZuvLocations()
    {
        GetZuvsLatestLocations();
        if (Config is not { } config)
            return;
        var player = ZuvsTreasurePlayerData.Inst;
        config.CoolingDown = !player.IsCooldownUp();
        var isNowhere = !IsZuvTreasureLevelInitialized();
        var mayCome = !activeOnMap && !config.CoolingDown && config.IsFeatureEnabled();
        var waits = player.SuppressNonCaughtMoves(config, ZuvsTreasurePlayerData.CurrentTrackId(), ZuvsTreasurePlayerData.CurrentLevelNum())
            && IsNotTrackSeven(appJustStarted);
        if (waits ? isNowhere && mayCome : isNowhere || mayCome)
            CalculateZuvLocations();
        appJustStarted = false;
    }

    public void CalculateZuvLocations()
    {
        ZuvsTreasurePlayerData.Inst.RecalculateZuvLocations(
            PlayfieldDataDB.IsMokuIslandsUnlocked() ? PlayfieldDataDB.MAIN_TRACK_ID : PlayfieldDataDB.ONBOARDING_TRACK_ID);
        GetZuvsLatestLocations();
    }

    public static bool IsNotTrackSeven(bool appJustStarted) =>
        (appJustStarted ? Lorvane.Inst.OrNull()?.LastPlayedTrack : Lorvane.trackId) != PlayfieldDataDB.ONBOARDING_TRACK_ID;

    /// <summary>Whoever comes near his first one should be told what it is, before he plays its level.</summary>
    public bool IsNewNearby => IsNearby && !ZuvsTreasurePlayerData.Inst.tutorialPopUpShown.Data && !LorvaneOnboardingConfig.IsNewOnboardingPath();

    public bool IsNearby => activeOnMap && IsZuvOnCurrentIsland() && levelNum - Near <= Services.Of<ILorvaneApp>().GetUnlockedLevel(trackID);

    /// <summary>Whether it waits on the island that is shown.</summary>
    public bool ZuvLevelNodeFromCurrentIsland(IIslandInfo islandInfo)
    {
        UpdateZuvLocations();
        return IsZuvOnIsland(islandInfo);
    }

    public bool IsZuvOnIsland(IIslandInfo islandInfo) => (trackID, islandID) == (islandInfo.GetTrackID(), islandInfo.GetIslandID());

    public MokuLevelNode? GetLevelNodeFromPlayerMarker() => Services.Of<IPlayerMarkerController>().CurrentLevelNode as MokuLevelNode;

    public IslandInfo? GetCurrentZuvIslandInfo() => Islands?.TryGetIslandInfo(trackID, islandID);

    public bool IsZuvOnCurrentIsland() =>
        GetLevelNodeFromPlayerMarker()?.IslandCtrl is { } island && (island.trackID, island.islandID) == (trackID, islandID);

    public bool IsZuvOnNode(TrackAndLevel trackAndLevel) => (trackAndLevel.trackId, trackAndLevel.level) == (trackID, levelNum);

    /// <summary>Behind sectors of the last island that are still closed.</summary>
    public bool IsZuvOnUnreleasedLevel() => trackID == PlayfieldDataDB.GetFinalNormalMapTrackId()
        && Islands?.GetIslandInfoThroughLevelNum(trackID, levelNum, true) is { } island && island.islandID == islandID && island.EndLevelNum < levelNum;

    public bool DoesZuvDoubleRewardHaveEndDate() => Config is { Zuv2xRewardsActive: true, Zuv2xEndDate.Length: > 0 };

    public DateTime GetZuvDoubleRewardEndDate()
    {
        if (DoesZuvDoubleRewardHaveEndDate())
            return TimeUtils.GetDateTimeFromString(Config!.Zuv2xEndDate);
        HOKU.Error("Zuv 2x has no end date but trying to get one", HOKU.Topic.ZUVS_TREASURE);
        return default;
    }

    /// <param name="analyticInfo">Takes what the answer rests on.</param>
    public bool IsZuvDoubleRewardEligible(Dictionary<string, string>? analyticInfo)
    {
        if (Config is not { } config)
            return false;
        var isLevelDone = Lorvane.savedData?.GetOrCreateLevelStatus(config.Zuv2xEnableTrack, Math.Max(config.Zuv2xEnableLevel - 1, 1)) is { completed: true };
        var isPlaced = IsZuvTreasureLevelInitialized();
        var isUnreleased = IsZuvOnUnreleasedLevel();
        var isEndOfWorldOpen = EndOfWorld.CanAccessEndOfWorld();
        if (analyticInfo != null)
        {
            analyticInfo["inst"] = "ok";
            analyticInfo["levelStatusCheck"] = $"{isLevelDone}";
            analyticInfo["isInited"] = $"{isPlaced}";
            analyticInfo["isOnUnreleasedLevel"] = $"{isUnreleased}";
            analyticInfo["isDouble"] = $"{config.Zuv2xRewardsActive}";
            analyticInfo["isEndOfWorldAvailable"] = $"{isEndOfWorldOpen}";
        }
        return isPlaced && config.Zuv2xRewardsActive && isLevelDone && (isEndOfWorldOpen || !isUnreleased)
            && LorvaneOnboardingConfig.Inst?.IsEligibleForZuvDoubleRewardEvent() == true;
    }

    /// <summary>What the player has to play next on the way to the treasure.</summary>
    public TrackAndLevel GetNextLevelToZuv() => NextStop() is var (island, level) ? new TrackAndLevel(island.trackID, level) : new TrackAndLevel(0, 1);

    public int GetDistanceToZuvLevel()
    {
        if (!IsZuvTreasureLevelInitialized())
            return INVALID_DISTANCE;
        UpdateZuvLocations();
        // The dog leaves with his treasure for a while.
        if (!IsZuvTreasureLevelInitialized())
            return INVALID_DISTANCE;
        var isAtEndOfWorld = EndOfWorld.CanAccessEndOfWorld();
        var distance = isAtEndOfWorld ? Math.Max(0, endOfWorldLevelIndex - EndOfWorld.GetProgressingLevelIndex()) : DistanceOnMap();
        if (distance == INVALID_DISTANCE)
            HOKU.Error("Unable to GetDistanceToZuvLevel with trackID, islandID, levelNum  = {info1} and endOfWorldLevelIndex, useEndOfWorldDistance = {info2}",
                HOKU.Topic.ZUVS_TREASURE, $"{trackID}, {islandID}, {levelNum}", $"{endOfWorldLevelIndex}, {isAtEndOfWorld}");
        return distance;
    }

    protected override void OnCreated()
    {
        if (Inst.Exists())
        {
            HOKU.Warn("There is already an instance of ZuvsTreasure!");
            Destroy(GameObject);
            return;
        }
        Inst = this;
        hardwareEventUtils = Services.Of<IHardwareEventUtils>();
    }

    private int DistanceOnMap()
    {
        if (GetCurrentZuvIslandInfo() is not { } island)
            return INVALID_DISTANCE;
        if (PlayfieldDataDB.IsTrackUnlocked(trackID))
            return Math.Max(0, levelNum - (island.CurrentLevelNum is > 0 and var current ? current : Islands!.GetLatestIslandInfo(trackID)?.CurrentLevelNum ?? 0));
        return Islands!.GetLatestIslandInfo(PlayfieldDataDB.GetPreviousMapTrackId(trackID)) is { } last
            ? last.EndLevelNum + levelNum - last.CurrentLevelNum
            : INVALID_DISTANCE;
    }

    private (IslandInfo Island, int Level)? NextStop()
    {
        if (GetCurrentZuvIslandInfo() is not { } island)
            return At(Islands?.GetFirstUnbeatenIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID));
        if (!PlayfieldDataDB.IsTrackUnlocked(trackID))
            return At(Islands!.GetLatestIslandInfo(PlayfieldDataDB.GetPreviousMapTrackId(trackID)));
        return island.CurrentLevelNum < 1 ? At(Islands!.GetLatestIslandInfo(trackID)) : (island, Math.Min(island.CurrentLevelNum, levelNum));

        static (IslandInfo, int)? At(IslandInfo? island) => island == null ? null : (island, island.CurrentLevelNum);
    }
}
