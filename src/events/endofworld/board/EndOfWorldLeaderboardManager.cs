using static GoalSpecialEventData;
using static LorvaneActiveGameInfo;

public interface IEndOfWorldLeaderboardManager : IGenericLeaderboardManager
{
    IEndOfWorldLeaderboardConfig? GetEndOfWorldLeaderboardConfig();

    /// <summary>The player is close to the way behind the last island, where a board runs.</summary>
    bool CanCurrentSeasonBeTeased();

    /// <summary>The season is over, and the player's place has still to be paid.</summary>
    bool IsPrizeWaiting();

    /// <summary>Whether this brings points on the running board.</summary>
    bool DoesCount(ProgressType progress, LorvaneGameType game);
}

/// <summary>The board of a season behind the last island. Its event is the season.</summary>
public sealed class EndOfWorldLeaderboardManager(IEndOfWorldManager endOfWorldManager, IGenericLeaderboardDB leaderboardDb,
    IEndOfWorldConfigWrapper endOfWorldConfig, IUnrewardedGenericLeaderboardManager unrewardedLeaderboards, ICurrentTimeService currentTimeService)
    : GenericLeaderboardManager(unrewardedLeaderboards), IEndOfWorldLeaderboardManager
{
    public const string END_OF_WORLD_PLAYER_LEADERBOARD = "zudizazs_player";

    /// <summary>Shown where nobody knows what counts.</summary>
    public const ProgressType UnknownProgress = ProgressType.CATCH_ZUV;

    protected override string LeaderboardId => END_OF_WORLD_PLAYER_LEADERBOARD;

    public IEndOfWorldLeaderboardConfig? GetEndOfWorldLeaderboardConfig() => pendingLeaderboardModel is { } pending
        ? endOfWorldConfig.TryGetLeaderboardConfig(endOfWorldConfig.GetSeasonConfig(pending.eventId))
        : endOfWorldManager.GetCurrentSeason(false)?.LeaderboardConfig;

    public bool CanCurrentSeasonBeTeased() => IsFeatureEnabled() && endOfWorldManager.IsCloseToEndOfWorld() && DoesCurrentSeasonHaveEvent();

    public bool IsPrizeWaiting() => unrewardedLeaderboardManager.GetUnrewardedPlayerLeaderboard(LeaderboardId) is { } board
        && GetEndDateInternal(board.eventId) <= currentTimeService.NowUTC;

    public override GenericLeaderboardData? GetGenericLeaderboardData() => FindData(GetEndOfWorldLeaderboardConfig());

    public override GenericLeaderboardEvent? GetRunningBoard() =>
        IsFeatureEnabled() && HasEventInternal() && endOfWorldManager.GetCurrentSeason(false) is { LeaderboardConfig: { } config } season
        && season.IsActive(currentTimeService.NowUTC) && FindData(config) is { } data
            ? new GenericLeaderboardEvent(data.LeaderboardConfig.id, season.Id, config.Id, data.GoalConfig.progressType) : null;

    public bool DoesCount(ProgressType progress, LorvaneGameType game) =>
        FindData(endOfWorldManager.GetCurrentSeason(false)?.LeaderboardConfig)?.GoalConfig.IsReachedBy(progress, game) == true;

    protected override bool IsFeatureEnabled() => endOfWorldManager.IsLeaderboardEnabled(true);

    protected override string? GetThemeId() => GetEndOfWorldLeaderboardConfig()?.Id;

    protected override bool HasEventInternal() => endOfWorldManager.CanAccessEndOfWorld() && DoesCurrentSeasonHaveEvent();

    protected override string GetEventIdInternal()
    {
        if (endOfWorldManager.GetCurrentSeason(false) is { } season)
            return season.Id;
        HOKU.Error("GetEventId() cant find id", HOKU.Topic.LEADERBOARD_V2);
        return "unknown_eow_event_lb";
    }

    protected override DateTime? GetEndDateInternal(string eventId) => eventId == "" ? endOfWorldManager.GetCurrentSeason(false)?.EndTime
        : endOfWorldConfig.GetSeasonConfig(eventId)?.EndTime ?? DateTime.MinValue;

    private bool DoesCurrentSeasonHaveEvent() => endOfWorldManager.GetCurrentSeason(false) is { } season
        && !unrewardedLeaderboardManager.DidClaimEventThisSession(season.Id) && FindData(season.LeaderboardConfig) != null;

    private GenericLeaderboardData? FindData(IEndOfWorldLeaderboardConfig? config) =>
        config == null ? null : leaderboardDb.GetLeaderboardData(config.GenericLeaderboardId, config.GenericLeaderboardGoalId);
}

public interface IEndOfWorldLeaderboardTeaserCheck
{
    bool CanShowTeaser();
}

/// <summary>Tells of the board who is nearly there, and nobody who is on it.</summary>
public sealed class EndOfWorldLeaderboardTeaserCheck(IEndOfWorldLeaderboardManager leaderboardManager) : IEndOfWorldLeaderboardTeaserCheck
{
    public bool CanShowTeaser() => !leaderboardManager.HasEvent() && leaderboardManager.CanCurrentSeasonBeTeased();
}
