using static LorvaneActiveGameInfo;

/// <summary>The event with levels of its own: what they bring, how many are left, and which prizes were reached.</summary>
public interface IBetUpV2Service : IBetUpBase
{
    string LastSeenEventId { get; }

    int TotalPointsEarned { get; }

    /// <summary>From here the next show counts up to the total.</summary>
    int PointsEarnedSinceLastSeen { get; set; }

    /// <summary>So many games are behind the player.</summary>
    int GetCurrentLevelIndex();

    int GetCuratedTrack(string eventId);

    /// <summary>The level of the next game.</summary>
    int GetCuratedLevel(string eventId);

    int GetGamesLeft(string eventId);

    /// <summary>What a game brings for a single entry.</summary>
    int GetBasePoints(bool wonGame);

    void ApplyGamePlayed();

    int ApplyPoints(bool wonGame);

    /// <summary>From the first to the last.</summary>
    List<BetupV2Reward> GetRewardsCfg(string eventId);

    List<BetupV2AnimalReward> GetAnimalRewardsCfg(string eventId);

    int GetMaxPoints(string eventId, bool forAnimalSanctuary);

    bool IsPendingReward();

    /// <summary>The highest prize reached waits to be collected, once. Those that a game has jumped over are passed.</summary>
    void CheckPendingReward(string eventId);

    BetupV2Prize? GetPendingReward(string eventId);

    /// <summary>The same, for the last time: whoever takes it pays it.</summary>
    BetupV2Prize? TakePendingReward(string eventId);

    /// <summary>Reached and never collected in an event that is over.</summary>
    BetupV2Prize? GetPrizeOfPastEvent();

    /// <summary>Makes room for the next event. A prize that was reached and never collected is paid.</summary>
    bool ResetLastEventIfExpired();

    /// <summary>The rest of the event stays noted until the next one: a clock that was ahead may have ended it.</summary>
    void NotePrizeOfPastEventPaid();
}

/// <inheritdoc/>
public sealed class BetUpV2Service(IBetUpV2CfgDBWrapper eventDB, IBetUpV2SyncNamespace syncData, IGameModeManager gameModeMgr, ILorvaneApp app)
    : BetUpServiceBase<BetUpV2Event>(gameModeMgr), IBetUpV2Service
{
    public override bool IsFeatureEnabled => eventDB.IsEnabled;

    public string LastSeenEventId => syncData.LastSeenEventId;

    public int TotalPointsEarned => syncData.TotalPointsEarned;

    public int PointsEarnedSinceLastSeen { get; set; }

    protected override IEnumerable<BetUpV2Event> Calendar => IsFeatureEnabled && eventDB.DataLoaded ? eventDB.GetAllEvents() : [];

    public override MultiplierTier[] GetMultiplierTiers(string multiplierTierId) => eventDB.GetMultiplierTiers(multiplierTierId);

    public override bool CanShowBetup() => IsGameTypeOfEvent && FindCurrent() != null;

    public override void OptInCurEvent() => syncData.SetOptInEvent(FindCurrent()?.id);

    public override void TriggerBetupDips()
    {
    }

    public int GetCurrentLevelIndex() => syncData.GamesPlayed;

    public int GetCuratedTrack(string eventId) => eventDB.GetCuratedTrack(eventId);

    public int GetCuratedLevel(string eventId) =>
        eventDB.GetCuratedLevels(eventId) is { Length: > 0 } levels ? levels.ElementAtOrDefault(syncData.GamesPlayed) is > 0 and var next ? next : levels[^1] : 0;

    public int GetGamesLeft(string eventId) => eventDB.GetMaxGamesAllowed(eventId) - syncData.GamesPlayed;

    public int GetBasePoints(bool wonGame) => (wonGame ? FindCurrent()?.pointsWinGame : FindCurrent()?.pointsLoseGame) ?? 0;

    public void ApplyGamePlayed() => syncData.ApplyGamePlayed(1);

    public int ApplyPoints(bool wonGame)
    {
        PointsEarnedSinceLastSeen = TotalPointsEarned;
        var points = GetBasePoints(wonGame) * GetCurMultiplier();
        syncData.ApplyPoints(points);
        return points;
    }

    public List<BetupV2Reward> GetRewardsCfg(string eventId) => eventDB.GetSortedRewardCfgs(eventId);

    public List<BetupV2AnimalReward> GetAnimalRewardsCfg(string eventId) => eventDB.GetSortedAnimalRewardCfgs(eventId);

    public int GetMaxPoints(string eventId, bool forAnimalSanctuary) => PrizesOf(eventId, forAnimalSanctuary).LastOrDefault()?.pointsRequired ?? int.MaxValue;

    public bool IsPendingReward() => syncData.IsPendingReward;

    public void CheckPendingReward(string eventId)
    {
        if (FindNewPrize(eventId) is { } best)
            syncData.SetPendingReward(best.pointsRequired);
    }

    public BetupV2Prize? GetPendingReward(string eventId) =>
        IsPendingReward() ? PrizesOf(eventId).FirstOrDefault(prize => prize.pointsRequired == syncData.LastReachedRewardTier) : null;

    public BetupV2Prize? TakePendingReward(string eventId)
    {
        var prize = GetPendingReward(eventId);
        if (prize != null)
            syncData.SetRewardCollected();
        return prize;
    }

    public BetupV2Prize? GetPrizeOfPastEvent() =>
        LastSeenEventId is { Length: > 0 } last && IsOver(last) ? FindNewPrize(last) ?? GetPendingReward(last) : null;

    public bool ResetLastEventIfExpired()
    {
        var last = LastSeenEventId;
        if (!IsOver(last))
            return false;
        if (GetPrizeOfPastEvent() is { } prize)
            new RewardClaimCenterWrapper().ClaimRewardWithoutShowSequence(prize.rewardId, "betupv2", last);
        PointsEarnedSinceLastSeen = 0;
        syncData.ResetData();
        return true;
    }

    public void NotePrizeOfPastEventPaid()
    {
        CheckPendingReward(LastSeenEventId);
        syncData.SetRewardCollected();
    }

    protected override bool IsOwnGameType(LorvaneGameType gameType) => gameType is LorvaneGameType.BetupV2 or LorvaneGameType.BetupV2_AnimalSanctuary;

    protected override bool HasReachedLevel(BetUpV2Event betUpEvent) => betUpEvent.minLevel <= app.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID);

    protected override bool IsLevelNear(BetUpV2Event betUpEvent, IPredictableFeatureLeeway? leeway) =>
        PredictableFeatureUtils.CheckLevel(betUpEvent.minLevel, leeway, PlayfieldDataDB.MAIN_TRACK_ID);

    /// <summary>An event that is no longer told of is over as soon as there is a new one.</summary>
    private bool IsOver(string eventId)
    {
        if (eventId == "")
            return true;
        if (eventDB.GetEvent(eventId) is { } known)
            return !known.IsActive();
        HOKU.Warn($"cannot find liveops config. [[{eventId}]]", HOKU.Topic.BETUP);
        return FindCurrent() != null;
    }

    /// <summary>The highest that the points reach, if it hasn't waited before.</summary>
    private BetupV2Prize? FindNewPrize(string eventId) =>
        PrizesOf(eventId).LastOrDefault(prize => prize.pointsRequired <= TotalPointsEarned) is { CanBeWon: true } best
            && syncData.LastReachedRewardTier < best.pointsRequired ? best : null;

    private IEnumerable<BetupV2Prize> PrizesOf(string eventId) => PrizesOf(eventId, GetTheme(eventDB.GetEvent(eventId)) == BetupTheme.AnimalSanctuary);

    private IEnumerable<BetupV2Prize> PrizesOf(string eventId, bool forAnimalSanctuary) =>
        forAnimalSanctuary ? eventDB.GetSortedAnimalRewardCfgs(eventId) : eventDB.GetSortedRewardCfgs(eventId);
}
