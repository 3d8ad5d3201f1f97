/// <summary>The way for others to the club's season: how far it is, what it gives, and its screen.</summary>
public partial interface IClubSeasonalEventManager
{
    void InitSeason(IClubSeasonalEventSeason? season);

    bool IsRewardPending(IClubSeasonalEventSeason? season);

    IClubSeasonalEventSeason? TryGetCurrentSeason();

    void ClearInactiveSeason();

    /// <summary>Everything is found, or there is no season.</summary>
    bool IsCompleted();

    bool IsLeaderboardEnabled();

    bool IsCseShopEnabled();

    IClubSeasonalEventConfig? TryGetClubSeasonalEventConfig(string eventId);

    IClubSeasonalEventLeaderboardConfig? TryGetLeaderboardConfig(IClubSeasonalEventConfig config);

    /// <summary>Whether a member was among the best of the season before; in one that has ended, of that one.</summary>
    bool IsCurrentSeaStar(IClubMemberModel? member);

    bool IsCurrentSeaStar(IFriendCenterProfileModel profile);

    string? TryGetLastKnownEventId();

    bool IsLastKnownSeason(IClubSeasonalEventSeason? season);

    void ReportClubScoreSeen(int scoreSeen, bool flushToServer);

    int GetLastSeenClubScore();

    bool IsRewardAlreadyCollected(int nodeIndex);

    bool HasShownNarrativeSequence { get; set; }

    string? TryGetPreviousKnownEventId();

    bool ShouldShowEventEndView(string eventId);

    void ReportEventEndViewSeen(string eventId);

    int GetLastCompletedNodeIndex(IClubSeasonalEventSeason? season);

    int GetLastCollectedNodeIndex();

    void TakeScoreSnapshot();

    IClubSeasonalEventScoreSnapshot GetCurrentScoreSnapshot();

    bool IsReadyToReportRewardCollected(int nodeIndex);

    void ReportRewardCollected(int nodeIndex);

    void ReportDailyContributionsSeenStartTime();

    bool ShouldAnimateScoringVisualsForDailyContribution();

    int GetDailyContributionPoints();
}

/// <inheritdoc cref="IClubSeasonalEventManager"/>
public sealed partial class ClubSeasonalEventManager(IClubSeasonalEventDB eventDbWrapper, IClubSeasonalEventSyncNamespace syncNamespace,
    IResetClubSeasonalEventSyncData resetSyncData, IClubSeasonalEventScoreManager scoreManager, IClubSeasonalEventDailyContributors dailyContributors)
    : IClubSeasonalEventManager
{
    public const int INVALID_NODE_INDEX = -1;

    public bool HasShownNarrativeSequence
    {
        get => syncNamespace.HasShownNarrativeSequence;
        set => syncNamespace.HasShownNarrativeSequence = value;
    }

    public void InitSeason(IClubSeasonalEventSeason? season)
    {
        if (season != null && !IsLastKnownSeason(season))
            resetSyncData.UpdateLastKnownEventAndResetIfNewEvent(season);
    }

    public bool IsRewardPending(IClubSeasonalEventSeason? season) => IsLastKnownSeason(season) && !IsRewardAlreadyCollected(GetLastCompletedNodeIndex(season));

    public IClubSeasonalEventSeason? TryGetCurrentSeason() => eventDbWrapper.TryGetCurrentSeason(this);

    public void ClearInactiveSeason() => eventDbWrapper.ClearInactiveSeason(this);

    public bool IsCompleted() => TryGetCurrentSeason() is not { } season
        || GetCurrentScoreSnapshot() is var scores && season.IsCompleted(scores.PersonalScore, scores.CurrentClubScore);

    public bool IsLeaderboardEnabled() => TryGetCurrentSeason()?.LeaderboardConfig != null;

    public bool IsCseShopEnabled() => TryGetCurrentSeason()?.IsCseShopEnabled == true;

    public IClubSeasonalEventConfig? TryGetClubSeasonalEventConfig(string eventId) => eventDbWrapper.GetMainEventConfig(eventId, false);

    public IClubSeasonalEventLeaderboardConfig? TryGetLeaderboardConfig(IClubSeasonalEventConfig config) => eventDbWrapper.GetLeaderboardConfig(config);

    public bool IsCurrentSeaStar(IClubMemberModel? member) => member != null && EventOfStars() is { } id && member.IsSeaStar(id);

    public bool IsCurrentSeaStar(IFriendCenterProfileModel profile) => profile != null && EventOfStars() is { } id && profile.IsSeaStar(id);

    public string? TryGetLastKnownEventId() => syncNamespace.LastKnownEventId;

    public bool IsLastKnownSeason(IClubSeasonalEventSeason? season) => season != null && season.Id.IsId(syncNamespace.LastKnownEventId);

    public void ReportClubScoreSeen(int scoreSeen, bool flushToServer)
    {
        syncNamespace.ReportClubScoreSeen(scoreSeen);
        if (flushToServer)
            syncNamespace.Flush();
    }

    public int GetLastSeenClubScore() => syncNamespace.LastSeenClubProgress;

    public bool IsRewardAlreadyCollected(int nodeIndex) => syncNamespace.IsRewardAlreadyCollected(nodeIndex);

    public string? TryGetPreviousKnownEventId() => syncNamespace.TryGetPreviousKnownEventId(this);

    public bool ShouldShowEventEndView(string eventId) => syncNamespace.ShouldShowEventEndView(eventId);

    public void ReportEventEndViewSeen(string eventId) => syncNamespace.ReportEventEndViewSeen(eventId);

    public int GetLastCompletedNodeIndex(IClubSeasonalEventSeason? season) => GetCurrentScoreSnapshot() is var scores && season != null
        ? season.GetLastCompletedNodeIndex(scores.PersonalScore, scores.CurrentClubScore) : INVALID_NODE_INDEX;

    public int GetLastCollectedNodeIndex() => syncNamespace.LastNodeRewardCollected;

    public void TakeScoreSnapshot() => scoreManager.TakeSnapshotAndClearPointsEarnedLastGame();

    public IClubSeasonalEventScoreSnapshot GetCurrentScoreSnapshot() => scoreManager.GetSnapshot();

    public bool IsReadyToReportRewardCollected(int nodeIndex) => syncNamespace.IsReadyToReportRewardCollected(nodeIndex);

    public void ReportRewardCollected(int nodeIndex)
    {
        syncNamespace.ReportRewardCollected(nodeIndex);
        syncNamespace.Flush();
    }

    public void ReportDailyContributionsSeenStartTime()
    {
        var season = TryGetCurrentSeason();
        if (season == null || dailyContributors.GetStartTimeOfThisPeriod(season) is not { } start)
        {
            Complain($"unable to ReportDailyContributionsSeenStartTime, {(season == null ? nameof(season) : "dailyContributorStartTime")} == null");
            return;
        }
        syncNamespace.ReportDailyContributorsSeenStartTime(start.Ticks);
        syncNamespace.Flush();
    }

    /// <summary>Once a day, when more have played than it takes.</summary>
    public bool ShouldAnimateScoringVisualsForDailyContribution() => TryGetCurrentSeason() is { } season
        && dailyContributors.DailyContributorTuids.Count > season.DailyContributionBonusMembersRequired
        && dailyContributors.GetStartTimeOfThisPeriod(season) is { } start && start.Ticks != syncNamespace.LastDailyContributorsSeenStartTime;

    public int GetDailyContributionPoints() => TryGetCurrentSeason()?.DailyContributionBonusPoints ?? 0;

    private static void Complain(string fault) => HOKU.Error("Club Seasonal Event " + fault, HOKU.Topic.CLUB_SEASONAL_EVENT);

    private string? EventOfStars() => TryGetCurrentSeason() is { } season ? season.IsExpired() ? season.Id : season.PreviousId : null;
}
