/// <summary>Tells how the last season of the player's club ended.</summary>
public class InboxClubSeasonalEventMessageManager(IClubSeasonalEventManager clubSeasonalEventManager, ClubsOperationManager clubsOperationManager,
    IClubSeasonalEventLeaderboardPlayerRankings leaderboardPlayerRankings, IClubsCachedDataCenter clubsCachedDataCenter)
{
    private const string Returned = "InboxClubSeasonalEventMessageManager::OnClubModelReturned - ";

    private string previouslyKnownEventId = "";
    private string clubId = "";
    private IClubSeasonalEventConfig? clubSeasonalEventConfig;
    private IClubSeasonalEventLeaderboardConfig? leaderboardConfig;

    public event Action<InboxClubSeasonalEventEndMessageModel[]>? OnClubSeasonalEventEndMessageUpdated;

    public InboxClubSeasonalEventEndMessageModel[] CachedClubSeasonalEventEndMessages { get; private set; } = [];

    /// <summary>
    /// The ended event is sought at once, but its message needs two answers, the club first and
    /// then the rankings. Until they come the cache keeps what it held. When no ended event is
    /// found, the cache is emptied without raising the event.
    /// </summary>
    public void CheckForEventEndMessages()
    {
        if (TryFindEndedEvent())
            clubsOperationManager.GetClubByUserId(PlayerData.GetPlayerData().userId ?? "", OnClubModelReturned);
        else
            CachedClubSeasonalEventEndMessages = [];
    }

    /// <summary>
    /// Leaves its findings in the fields, since the callbacks are handed only a club or a list of
    /// ranks. True means that both configs are set, because the leaderboard is looked up only from
    /// an event config that was found; OnRankingsReturned relies on this when it reads them without
    /// a null check.
    /// </summary>
    private bool TryFindEndedEvent()
    {
        if (!clubsCachedDataCenter.IsInClub())
            return false;
        previouslyKnownEventId = clubSeasonalEventManager.TryGetPreviousKnownEventId() ?? "";
        if (previouslyKnownEventId.Length == 0 || !clubSeasonalEventManager.ShouldShowEventEndView(previouslyKnownEventId))
            return false;
        clubSeasonalEventConfig = clubSeasonalEventManager.TryGetClubSeasonalEventConfig(previouslyKnownEventId);
        leaderboardConfig = clubSeasonalEventConfig == null ? null : clubSeasonalEventManager.TryGetLeaderboardConfig(clubSeasonalEventConfig);
        return leaderboardConfig != null;
    }

    /// <summary>
    /// An error or a missing club is only logged: the chain ends here, the cached messages stay and
    /// no event is raised.
    /// </summary>
    private void OnClubModelReturned(ClubModel? clubModel, ClubsOperationError? error)
    {
        if (error != null)
            HOKU.Error(Returned + "error alert message = info1", HOKU.Topic.CLUB_SEASONAL_EVENT, error.AlertMessage);
        else if (clubModel == null)
            HOKU.Error(Returned + "clubModel == null", HOKU.Topic.CLUB_SEASONAL_EVENT);
        else
        {
            clubId = clubModel.clubId;
            leaderboardPlayerRankings.GetRankings(clubId, previouslyKnownEventId, OnRankingsReturned);
        }
    }

    private void OnRankingsReturned(IClubSeasonalEventPlayerRank[]? playerRankings)
    {
        // Null and empty rankings both mean no message. The listeners are not called then, so only
        // the cache shows the change.
        if (playerRankings is not { Length: > 0 })
        {
            CachedClubSeasonalEventEndMessages = [];
            return;
        }
        var (stars, required) = (leaderboardConfig!.SeaStarCount, leaderboardConfig.SeaStarMinRequirement);
        // The first value says whether enough players are ranked: with 5 required, 4 rankings give
        // false and 5 give true.
        CachedClubSeasonalEventEndMessages =
        [
            new(playerRankings.Length >= required, stars, required, clubId, previouslyKnownEventId, clubSeasonalEventConfig!.ThemeId, [.. playerRankings]),
        ];
        OnClubSeasonalEventEndMessageUpdated?.Invoke(CachedClubSeasonalEventEndMessages);
    }
}
