/// <summary>A quest between two days, Pacific time. It counts by what happened, not by who tells it.</summary>
public sealed partial class GoalSpecialEventData : GoalTimedData, IGoalSpecialEventData, IComparable<GoalSpecialEventData>
{
    private const int FramesBetweenLooks = 60;

    private static long nowCache;
    private static int nowCacheMaxFrame;

    public int startMonth;
    public int startDay;
    public int startYear;
    public int endMonth;
    public int endDay;
    public int endYear;

    /// <summary>Only for who joined the event.</summary>
    public bool requiresOptIn;

    /// <summary>Its progress is a score that others see.</summary>
    public bool isRanked;
    public string questChain = "";
    public ProgressType progressType;
    public QuestCategory questCategory;

    /// <summary>Counts only on the levels that the map marks for it.</summary>
    public bool isScavengerHunt;
    public string scavengerHuntTarget = "";
    public int scavengerHuntTargetMinPerLevel;
    public int scavengerHuntTargetMaxPerLevel;

    private long startDateCache;
    private long endDateCache;

    static GoalSpecialEventData() => FrameSystems.AddReset(static () => nowCacheMaxFrame = 0);

    /// <summary>What counts as progress of an event's quest.</summary>
    public enum ProgressType
    {
        WIN_GAMES = 0,
        PLAY_GAMES = 1,
        CLEAR_SUIT = 2,
        COLLECT_HEARTS = 3,
        COLLECT_CLUBS = 4,
        COLLECT_DIAMONDS = 5,
        COLLECT_SPADES = 6,
        COLLECT_RED_STAR = 7,
        COLLECT_COINS = 8,
        CLEAR_CARD = 9,
        CLEAR_ACE = 10,
        CLEAR_KING = 11,
        CLEAR_QUEEN = 12,
        CLEAR_JACK = 13,
        WATCH_ADS = 14,
        CATCH_ZUV = 15,
        WIN_STREAK_GAMES = 16,
        WIN_NEW_GAMES = 17,
        QUEST_CHAIN = 18,
        COLLECT_SCAVENGER = 19,
        WIN_STREAK_NEW_GAMES = 20,
        SURPLUS_STOCK_CARDS = 21,
        COLLECT_TRIBUTES = 22,
        COLLECT_NEW_GOLD_STARS = 23,
        REACH_ZUDIZAZ_MILESTONE = 24,
    }

    /// <summary>Which pictures the event has.</summary>
    public enum QuestCategory
    {
        none = 0,
        jumpingJacks = 1,
        diamondDash = 2,
        hooray4Hearts = 3,
        clearinClubs = 4,
        krazyKings = 5,
        grabAndGo = 6,
        winnerWInner = 7,
        greatRace = 8,
        freePlayEvent = 9,
        lorvaneTrifecta = 10,
        catchingQueens = 11,
        amazingAces = 12,
        zuvsPlayDay = 13,
        sweepingSpades = 14,
        coinCraze = 15,
        mokuDefault = 16,
        surplusStock = 17,
        tributes = 18,
    }

    QuestCategory IGoalSpecialEventData.QuestCategory => questCategory;

    public DateTime StartDate => new(startYear, startMonth, startDay);

    public DateTime EndDate => new(endYear, endMonth, endDay, 23, 59, 59);

    public override Type GetSyncDataType() => typeof(GoalSpecialEventSyncData);

    public string GetId() => id;

    public bool IsScavengerHunt() => isScavengerHunt;

    public bool HasScavengerHuntTarget() => !string.IsNullOrEmpty(scavengerHuntTarget);

    public string GetScavengerHuntTarget() => scavengerHuntTarget;

    public int GetMinScavengerHuntObjectsPerLevel() => scavengerHuntTargetMinPerLevel;

    public int GetMaxScavengerHuntObjectsPerLevel() => scavengerHuntTargetMaxPerLevel;

    public bool IsScavengerHuntOnlyForNewLevels() => Services.Of<IEventHubFeatureConfig>().GetIntroEventConfig()?.IsIntroEventGoal(id) == true;

    /// <summary>Who has won every level is shown an event that goes on.</summary>
    public ProgressType GetProgressType() => progressType switch
    {
        ProgressType.WIN_NEW_GAMES when !CanWinNewLevels => ProgressType.WIN_GAMES,
        ProgressType.WIN_STREAK_NEW_GAMES when !CanWinNewLevels => ProgressType.WIN_STREAK_GAMES,
        _ => progressType,
    };

    public bool IsPastStart()
    {
        LookAtClock();
        return nowCache >= startDateCache;
    }

    public bool IsInTimeWindow() => IsPastStart() && endDateCache >= nowCache;

    public bool CanBeActivated(bool isOptedIn) => (!requiresOptIn || isOptedIn) && IsInTimeWindow() && BaseActivationCriteriaMet();

    public float GetProgress() => RecordOf<GoalSpecialEventSyncData>() is { } record ? (float)record.Current / record.Target : 0;

    public bool IsComplete() => GetProgress() >= 1;

    public bool CanMakeFutureProgress() => RecordOf<GoalSpecialEventSyncData>() is { } record
        ? !record.IsComplete() && record.GetRemainingTimeFromEndTime() > TimeSpan.Zero
        : !IsPastStart() || IsInTimeWindow() && BaseActivationCriteriaMet();

    public int CompareTo(GoalSpecialEventData? other)
    {
        if (other == null)
            return 1;
        int[] differences =
        [
            startYear - other.startYear, startMonth - other.startMonth, startDay - other.startDay,
            endYear - other.endYear, endMonth - other.endMonth, endDay - other.endDay,
        ];
        return Array.Find(differences, static one => one != 0) is var first and not 0 ? first : string.CompareOrdinal(GetTitleText(), other.GetTitleText());
    }

    private static bool CanWinNewLevels => Lorvane.Inst.OrNull()?.CanWinNewLevels() != false;

    private void LookAtClock()
    {
        if (Clock.Frame >= nowCacheMaxFrame)
            (nowCache, nowCacheMaxFrame) = (CurrentTime.Now().Ticks, Clock.Frame + FramesBetweenLooks);
        if (endDateCache == 0)
            (startDateCache, endDateCache) = (TimeUtils.ConvertToUniversalTime(StartDate).Ticks, TimeUtils.ConvertToUniversalTime(EndDate).Ticks);
    }
}
