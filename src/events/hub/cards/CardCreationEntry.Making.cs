public partial class CardCreationEntry
{
    /// <summary>
    /// Shared base for cards that stand on no opt-in or quest configuration. MsRemaining stays 0,
    /// so at equal priority, zone and progress such a card sorts ahead of one that still has time
    /// left.
    /// </summary>
    public static CardCreationEntry CreateEntryForNonEvent(int priority, string id, EventHubCardType hubCardType) =>
        new() { Priority = priority, GoalId = id, CardType = hubCardType, IsOptedIn = true };

    /// <summary>
    /// The ride id serves as the goal id, which lets the sorter recognise this card and move it to
    /// the front while the player is on that ride.
    /// </summary>
    public static CardCreationEntry CreateEntryForMultiplierEvent(IMultiplierEventConfig config, int priority) =>
        CreateEntryForNonEvent(priority, config.ProgressionRideId, EventHubCardType.MultiplierEvent);

    public static CardCreationEntry CreateEntryForLuckyZuv(int priority) => CreateEntryForNonEvent(priority, "lucky_zuv", EventHubCardType.LuckyZuv);

    /// <summary>
    /// The scores feed Progress: 3 of 4 gives 0.75, which puts the card before one of the same
    /// priority and zone at 0.5.
    /// </summary>
    public static CardCreationEntry CreateEntryForStarBonus(int priority, int currentScore, int targetScore, EventCardVersion cardVersion)
    {
        var entry = CreateEntryForNonEvent(priority, "star_bonus", EventHubCardType.StarBonus);
        (entry.CurrentScore, entry.TargetScore, entry.EventCardVersion) = (currentScore, targetScore, cardVersion);
        return entry;
    }

    public static CardCreationEntry CreateEntryForCardBackSelector(int priority) =>
        CreateEntryForNonEvent(priority, "card_back_selector", EventHubCardType.CardBackSelector);

    /// <summary>
    /// The scores are left at 0 and KeepsOwnScore is set, because the entry does not carry the
    /// player's standing.
    /// </summary>
    public static CardCreationEntry CreateEntryForInProgressEndOfWorldLeaderboardEvent(int priority)
    {
        var entry = CreateEntryForNonEvent(priority, "eow_lb", EventHubCardType.EndOfWorldLeaderboard);
        entry.KeepsOwnScore = true;
        return entry;
    }

    public static CardCreationEntry CreateEntryForEndOfWorldLeaderboardTeaser(int priority) =>
        CreateEntryForNonEvent(priority, "eow_lb_teaser", EventHubCardType.EndOfWorldLeaderboardTeaser);

    /// <summary>The player may join, or has joined an event that has no quest.</summary>
    public static CardCreationEntry CreateEntryForOptInEvent(IOptInConfig optInConfig, EventHubCardType hubCardType, string? layoutKey = null) => new()
    {
        Priority = optInConfig.Priority, GoalId = optInConfig.Id, CardType = hubCardType, OptInConfig = optInConfig, LayoutKey = layoutKey,
        MsRemaining = optInConfig.GetRemainingTime().TotalMilliseconds,
    };

    /// <summary>
    /// Identity and scores come from the quest, the priority from the configuration. All of them
    /// are copied once, so the entry does not follow later changes of the quest.
    /// </summary>
    public static CardCreationEntry CreateEntryForInProgressEvent(IQuestDisplaySnapshot questSnapshot, IEventQuestHubConfig progressConfig,
        EventHubCardType hubCardType) => new()
    {
        Priority = progressConfig.Priority, GoalId = questSnapshot.goalId, CardType = hubCardType, IsOptedIn = true, ProgressConfig = progressConfig,
        CurrentScore = questSnapshot.current, TargetScore = questSnapshot.target, MsRemaining = TimeLeft(questSnapshot),
    };

    /// <summary>
    /// Starts from the ordinary quest entry and then clears both scores. Progress is therefore 0
    /// whatever the quest has counted, and KeepsOwnScore tells readers not to take the zeros for
    /// the real standing.
    /// </summary>
    public static CardCreationEntry CreateEntryForInProgressRankedEvent(IQuestDisplaySnapshot questSnapshot, IEventQuestHubConfig progressConfig)
    {
        var entry = CreateEntryForInProgressEvent(questSnapshot, progressConfig, EventHubCardType.RankedEvent_Progress);
        (entry.CurrentScore, entry.TargetScore, entry.KeepsOwnScore) = (0, 0, true);
        return entry;
    }

    public static CardCreationEntry CreateEntryForInProgressSequentialEvent(IQuestDisplaySnapshot questSnapshot,
        ISequentialEventHubConfig sequentialEventConfig, IEventQuestHubConfig progressConfig, string? layoutKey)
    {
        // The priority of the whole sequence replaces that of the single step, so the card keeps
        // its place when the next step begins.
        var entry = CreateEntryForInProgressEvent(questSnapshot, progressConfig, EventHubCardType.SequentialEvent_Progress);
        (entry.Priority, entry.LayoutKey) = (sequentialEventConfig.Priority, layoutKey);
        // Counts steps instead of the points within a step. With an index of 2 in a sequence of 5
        // the card shows 2 of 5, and 3 of 5 once that step is complete.
        entry.CurrentScore = sequentialEventConfig.GetGoalIndex(questSnapshot.goalId) + (questSnapshot.isComplete ? 1 : 0);
        entry.TargetScore = sequentialEventConfig.GetNumGoals();
        return entry;
    }

    /// <summary>
    /// A quest without timed data gives 0, which the sorter treats as the shortest time left.
    /// </summary>
    private static double TimeLeft(IQuestDisplaySnapshot questSnapshot) =>
        questSnapshot.GetTimedGoalData()?.GetRemainingTimeFromEndTime().TotalMilliseconds ?? 0;
}
