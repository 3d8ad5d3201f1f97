using static LorvaneActiveGameInfo;

/// <summary>Where an event counts, and where it sends the player.</summary>
public sealed partial class GoalSpecialEventData
{
    /// <summary>Some things happen away from the table.</summary>
    public static bool IsProgressTypeEarnedFromLevel(ProgressType pType) => pType is not (ProgressType.WATCH_ADS or ProgressType.CATCH_ZUV
        or ProgressType.QUEST_CHAIN or ProgressType.REACH_ZUDIZAZ_MILESTONE);

    public static bool CanReportProgressOnCurrentLevel() => GoalReport.IsAvailable
        && Services.Of<IEventLevelService>().IsLevelEligibleForEventProgress(Lorvane.trackId, Lorvane.Inst.OrNull()?.GetCurrentLevelId() ?? 0);

    public bool IsTributeGoal() => progressType == ProgressType.COLLECT_TRIBUTES;

    public bool ShouldGoToZuv() => progressType == ProgressType.CATCH_ZUV && ZuvsTreasureConfig.Inst.CanClickZuvOnMap();

    public override bool CanGoalBeCompletedInEndOfWorld() => !IsTributeGoal() && base.CanGoalBeCompletedInEndOfWorld();

    public override bool MustJoinClubToProgress(IClubsCachedDataCenter? clubsCachedDataCenter) =>
        IsTributeGoal() && !(clubsCachedDataCenter ?? Services.Of<IClubsCachedDataCenter>()).IsInClub();

    public override bool MustRefreshTributesToProgress(IClubPerkTributeManager? tributeManager) =>
        IsTributeGoal() && (tributeManager ?? ClubPerkTributeManager.Inst).TributesInCoolDown();

    public override TrackAndLevel GetLatestTrackAndLevelAvailable()
    {
        if (isScavengerHunt)
            return Found(GetEventLevelLocationForScavengerHunt());
        if (ShouldGoToZuv() && ZuvsTreasure.Inst?.GetNextLevelToZuv() is { } treasure)
            return treasure;
        return IsTributeGoal() && ClubPerkTributeManager.Inst.NextTributeLocation is { } tribute
            ? new TrackAndLevel(tribute.trackId, tribute.levelNum)
            : base.GetLatestTrackAndLevelAvailable();
    }

    public override void GetLatestAvailableLevel(out int trackId, out int levelNum)
    {
        if (Services.Of<IEventLevelService>().GetRandomWeightedEventLevel(null) is { } level)
            (trackId, levelNum) = (level.TrackId, level.LevelId);
        else
            base.GetLatestAvailableLevel(out trackId, out levelNum);
    }

    /// <summary>A marked level, but not the one where the player stands already.</summary>
    public EventLevelLocation? GetEventLevelLocationForScavengerHunt()
    {
        var marker = Services.Of<IPlayerMarkerController>();
        return marker.CurrentLevelNode is { } node && node.Exists() && !marker.IsMarkerJumping() && IslandController.Inst.OrNull()?.IslandInfo is { } island
            ? Services.Of<IEventLevelService>().GetRandomWeightedEventLevel(new EventLevelLocation(island.trackID, node.LevelNum))
            : null;
    }

    public bool WillCurrentLevelMakeProgress(ISolitaireFeatureAvailability featureAvailability, ILorvaneApp app, IEndOfWorldManager endOfWorldManager,
        IEventLevelService eventLevelService, IClubPerkTributeManager tributeManager, LorvaneGameType gameType, bool requiresNewLevels,
        List<LorvaneGameType>? validGameTypes) => WillCurrentLevelMakeProgress(progressType, featureAvailability, app, endOfWorldManager,
        eventLevelService, tributeManager, gameType, requiresNewLevels, validGameTypes);

    public static bool WillCurrentLevelMakeProgress(ProgressType type, ISolitaireFeatureAvailability featureAvailability, ILorvaneApp app,
        IEndOfWorldManager endOfWorldManager, IEventLevelService eventLevelService, IClubPerkTributeManager tributeManager, LorvaneGameType gameType,
        bool requiresNewLevels, List<LorvaneGameType>? validGameTypes)
    {
        if (!featureAvailability.IsQuestProgressAvailable() || validGameTypes is { Count: > 0 } && !validGameTypes.Contains(gameType))
            return false;
        var isEndOfWorld = app.IsCurrentLevelFromEndOfWorld(false);
        if (requiresNewLevels && !IsNew())
            return false;
        var (track, level) = (Lorvane.trackId, app.GetCurrentLevelId());
        switch (type)
        {
            case <= ProgressType.CLEAR_JACK or ProgressType.WIN_STREAK_GAMES or ProgressType.SURPLUS_STOCK_CARDS:
                return true;
            case ProgressType.WATCH_ADS or ProgressType.CATCH_ZUV or ProgressType.QUEST_CHAIN or ProgressType.REACH_ZUDIZAZ_MILESTONE:
                return false;
            case ProgressType.WIN_NEW_GAMES or ProgressType.WIN_STREAK_NEW_GAMES:
                return IsNew();
            case ProgressType.COLLECT_SCAVENGER:
                return isEndOfWorld ? endOfWorldManager.IsOnProgressingLevel() : eventLevelService.IsLevelEligibleForEventProgress(track, level);
            case ProgressType.COLLECT_TRIBUTES:
                return !isEndOfWorld && tributeManager.LevelContainTributes(track, level);
            case ProgressType.COLLECT_NEW_GOLD_STARS:
                return (isEndOfWorld ? endOfWorldManager.GetLevelStatusData(app.EndOfWorldLevelIndex) : app.GetOrCreateILevelStatus(track, level)) is not LevelStatusData { starCount: 3 };
            default:
                HOKU.Error("WillCurrentLevelMakeProgress unhandled progress type", HOKU.Topic.LEADERBOARD_V2, type.ToString());
                return false;
        }

        bool IsNew() => isEndOfWorld
            ? endOfWorldManager.IsOnProgressingLevel()
            : !app.CanWinNewLevels() || app.GetOrCreateILevelStatus(Lorvane.trackId, app.GetCurrentLevelId())?.Completed != true;
    }

    private TrackAndLevel Found(EventLevelLocation? level) =>
        level == null ? base.GetLatestTrackAndLevelAvailable() : new TrackAndLevel(level.TrackId, level.LevelId);
}
