/*
 * Keeps one pending start event in memory: a deferring call fills it from the game's services, and
 * a later fire call sends it and empties it. Source and benefit are held beside the event data, so
 * OverrideSource can still change the source in between. The flag hasDeferredAnalytic alone
 * decides whether a fire call sends something. A second deferral before the firing replaces the
 * first.
 */
using static LorvaneActiveGameInfo;

/// <summary>Gathers at the payment what is known of a game, and reports it once its cards are dealt.</summary>
public sealed class GameStartAnalytics(ILorvaneAnalyticsV2Service analytics, IGameModeManager gameModes) : IGameStartAnalytics
{
    private string source = "";
    private string benefitGuid = "";
    private bool hasDeferredAnalytic;
    private DeferredGameStartAnalyticData? deferredGameStartData;

    /// <summary>
    /// Only ClubRace goes through the mode manager; another type reports its own name, so a friend
    /// challenge gives "FriendChallenge", the text the deferral compares with before it adds the
    /// challenge ids.
    /// </summary>
    private string GameMode => Services.Of<ILorvaneApp>().ActiveGameType is var type && type == LorvaneGameType.ClubRace
        ? gameModes.GetGameSubTypeFromGameMode().ToString()
        : type.ToString();

    public void DeferredGameStartAnalytic(string source, string benefitGuid, string rsbActive, string betupMultiplierAnalytics)
    {
        (this.source, this.benefitGuid, hasDeferredAnalytic) = (source, benefitGuid, true);
        var app = Services.Of<ILorvaneApp>();
        var level = app.GetCurrentTrackAndLevel();
        // The local and the field name one object, so what AddChallenge or the BetupV2 variant
        // sets later also reaches the event.
        var data = deferredGameStartData = new DeferredGameStartAnalyticData();
        data.RsbActive.Set(rsbActive);
        data.BetupMultiplierAnalytics.Set("");
        data.GoldStars.Set((app.GetCurrentLSD()?.starCount ?? 0).ToString());
        data.RedStars.Set((LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData()?.GetRedStarLevel()?.starCount ?? 0).ToString());
        data.GameMode.Set(GameMode);
        data.TributeState.Set(ClubPerkTributeManager.Inst.LevelContainTributes(level.trackId, level.level) ? "yes_tributes" : "no_tributes");
        data.EventState.Set(EventStateOf(level));
        if (GameMode == nameof(LorvaneGameType.FriendChallenge))
            AddChallenge(data);
    }

    public void DeferredGameStartAnalyticBetupV2Hack(string source, string benefitGuid, string rsbActive, string betupMultiplierForAnalytics,
        string betupV2GamesLeftAnalytics)
    {
        // Has to run first: it makes a new data object, so a games-left text set before it would
        // be lost.
        DeferredGameStartAnalytic(source, benefitGuid, rsbActive, betupMultiplierForAnalytics);
        deferredGameStartData!.BetupV2GamesLeftAnalytics.Set(betupV2GamesLeftAnalytics);
    }

    public void FireDeferredGameStartAnalytic()
    {
        if (!hasDeferredAnalytic)
            return;
        // ClearEventData may have dropped the data while the flag still stands; then empty data
        // goes out with the source and benefit.
        analytics.SendLevelEvent(new LevelStartEventParams(source, benefitGuid, deferredGameStartData ?? new DeferredGameStartAnalyticData()));
        hasDeferredAnalytic = false;
        ClearEventData();
    }

    public IGameStartAnalytics OverrideSource(string source)
    {
        this.source = source;
        return this;
    }

    public void ClearEventData() => deferredGameStartData = null;

    private static string EventStateOf(TrackAndLevel level)
    {
        // The level event wins: when a level is eligible for both events, the answer is
        // "yes_scavenger" and the multiplier is not asked.
        if (Services.Of<IEventLevelConfig>().IsFeatureEnabled() && Services.Of<IEventLevelService>().IsLevelEligibleForEventProgress(level))
            return "yes_scavenger";
        var multiplier = Services.Of<IMultiplierEventConfig>();
        if (!multiplier.IsEventActive() || !multiplier.IsLevelEligibleForBonus(level, Services.Of<IEndOfWorldManager>().IsOnProgressingLevel()))
            return "no_scavenger";
        return multiplier.GetEventType() switch
        {
            MultiplierEventType.COINS => "multiplier_event_coins",
            MultiplierEventType.CLUB_POINTS => "multiplier_event_club_points",
            _ => "no_scavenger",
        };
    }

    private static void AddChallenge(DeferredGameStartAnalyticData data)
    {
        // A missing task or challenge throws in here, as the ! checks nothing at run time. The
        // error is logged and the event keeps the values set so far.
        try
        {
            var task = Services.Of<IFriendChallengeCurrentChallenge>().CurrentTask!;
            var challenge = task.GetParentChallenge()!;
            data.ChallengeId.Set(challenge.GetChallengeId());
            data.StreakInstanceId.Set(challenge.GetCurrentStreakModel()?.GetStreakInstanceId());
            data.TaskInstanceId.Set(task.GetTaskInstanceId());
        }
        catch (Exception e)
        {
            HOKU.Error("Failed to create attributes for FriendChalleng games", HOKU.Topic.ANALYTICS, e);
        }
    }
}
