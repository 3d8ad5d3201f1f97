using GenericScrollableBackground;

/// <inheritdoc cref="IEndOfWorldManager"/>
public sealed partial class EndOfWorldManager(IEndOfWorldConfigWrapper config, IEndOfWorldSyncNamespace syncNamespace,
    IEndOfWorldLevelSelectorService levelSelector, IEndOfWorldSceneryObjectSelector scenerySelector, IEndOfWorldMainViewShowConfigBuilder showConfigBuilder,
    IPlayerInfoUtil playerInfoUtil, IProgressionRide progressionRide, ILorvaneApp app, IPlayerDataWrapper playerData,
    IEndOfWorldZuvsTreasureManager zuvsTreasureManager, IEndOfWorldMultiplierEventManager multiplierEventManager,
    ILeaderboardV2Manager leaderboardManager, ICurrentTimeService currentTimeService, IRewardCfgDB rewardDb, IGiftBoxDBCfg giftBoxDb,
    IGoalSyncNamespace goals, IMapNodeIndicatorsController mapNodeIndicators, IGameModeManager gameModeManager)
    : IEndOfWorldManager, IProgressionRideManager, IPredictableFeature
{
    public const int INVALID_LEVEL_INDEX = -1;

    /// <summary>Stands for this track where something is kept by track.</summary>
    public const int EOW_PSEUDO_TRACK_ID = 9001;

    /// <summary>Whoever names a season between two of them looks this far ahead or back.</summary>
    public const double HOURS_BETWEEN_SEASON = 1;

    public string ProgressionRideId => "end_of_world";

    /// <summary>For the conditions of campaigns.</summary>
    public static bool Liveops_CanAccessEndOfWorld() => Services.Of<IEndOfWorldManager>().CanAccessEndOfWorld();

    public void InitSeason(IEndOfWorldSeason? season)
    {
        if (season == null)
            return;
        if (!IsCurrentSeason(season.Id))
        {
            app.ResetEndOfWorldLevelIndex();
            syncNamespace.StartNewSeason(season.Id, season.StartTime);
            ResetZuvsTreasureLocation();
            leaderboardManager.ResetEndOfWorldRedStarsLevelData();
        }
        levelSelector.SetupRandomSequencer(season);
        scenerySelector.SetupRandomSequencer(season, config);
    }

    public bool CanAccessEndOfWorld() => IsEndOfMainWorldProgressReached() && IsSeasonAvailable();

    public bool IsCloseToEndOfWorld() => playerInfoUtil.IsCloseToEndOfWorld() && IsSeasonAvailable();

    public bool IsEndOfMainWorldProgressReached() => playerInfoUtil.IsEndOfMainWorldProgressReached();

    public bool HasEverAccessedEndOfWorld() => syncNamespace.AllTimeMaxCompletedLevelNum > 0;

    public int GetLevelsToEndOfWorld() => playerInfoUtil.GetLevelsToEndOfWorld();

    public bool IsEnabled(bool warnIfNotLoaded) => config.IsEnabled(warnIfNotLoaded);

    public bool IsSeasonAvailable() => config.IsSeasonAvailable(this);

    public bool IsZudizazStarsEnabled(bool warnIfNotLoaded) => config.IsZudizazStarsEnabled(warnIfNotLoaded);

    public bool IsLeaderboardEnabled(bool warnIfNotLoaded) => config.IsLeaderboardEnabled(warnIfNotLoaded);

    public bool SeasonWinnerOnServerEnabled(bool warnIfNotLoaded) => config.SeasonWinnerOnServerEnabled(warnIfNotLoaded);

    public IEndOfWorldSeason? GetCurrentSeason(bool loadGraphics) => config.GetCurrentSeason(this, loadGraphics);

    public bool IsCurrentSeasonEnded() => GetCurrentSeason(false)?.IsActive(currentTimeService.Now) != true;

    public void ClearInactiveSeason() => config.ClearInactiveSeason(this);

    public string? TryGetSeasonNameByTime(DateTime time) => config.TryGetSeasonNameByTime(time);

    public IEndOfWorldSeasonConfig? TryGetSeasonConfigByTime(DateTime time) => config.TryGetSeasonConfigByTime(time);

    public TrackAndLevel GetTrackAndLevel(int levelIndex) => levelSelector.GetTrackAndLevelFromRandomSequencer(levelIndex);

    public ISceneryObjectData? GetSceneryObject(int depth, int sceneryObjectIndex) =>
        scenerySelector.GetSceneryObjectFromRandomSequencer(depth, sceneryObjectIndex);

    public IEndOfWorldMilestoneRewardObjectData? TryGetMilestoneRewardObject(string rwPrefixedRewardId)
    {
        var reward = rewardDb.GetSingleReward(rwPrefixedRewardId);
        switch (reward?.GetRewardType())
        {
            case RewardType.WHEEL:
                return config.GetRewardObjectData(reward.GetSubType());
            case RewardType.CHEST:
                return GetMilestoneRewardObjectForChest(reward.GetSubType() ?? "");
            default:
                HOKU.Error("GetMilestoneRewardObject does not support RewardType", HOKU.Topic.END_OF_WORLD, $"{reward?.GetRewardType()}");
                return null;
        }
    }

    public IEndOfWorldMilestoneRewardObjectData? GetMilestoneRewardObjectForChest(string chestSubType) =>
        config.GetRewardObjectData($"{giftBoxDb.GetIGiftBoxById(chestSubType)?.GiftBoxType}");

    public bool IsCurrentSeason(string? seasonId) =>
        !string.IsNullOrEmpty(seasonId) && seasonId.Equals(syncNamespace.CurrentSeasonId, StringComparison.OrdinalIgnoreCase);

    public bool CanDownloadAssets() => IsEnabled(false) && (IsEndOfMainWorldProgressReached() || playerInfoUtil.IsCloseToEndOfWorld());

    public bool IsFeatureActiveOrWillBeSoon(IPredictableFeatureLeeway? leeway) => CanDownloadAssets();

    public bool ShouldShowIslandSelectorPanel() => IsEnabled(true);

    public void StartRide() => progressionRide.StartRide(this);

    public bool IsAllowedOnRide() => CanAccessEndOfWorld();

    public TrackAndLevel GetNextTrackAndLevel() =>
        GetTrackAndLevel(app.IsCurrentLevelFromEndOfWorld() ? app.EndOfWorldLevelIndex + 1 : GetProgressingLevelIndex());
}
