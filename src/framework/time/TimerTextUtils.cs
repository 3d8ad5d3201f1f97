/// <summary>
/// Finds the end of whatever is counted down and writes the time that is left. What is missing gives an empty text; what is over gives the
/// text that the caller names for it.
/// </summary>
public sealed class TimerTextUtils(
    ITimeUtils timeUtils,
    ICurrentTimeService currentTimeService,
    IQuestDisplaySnapshotManager questSnapshotManager,
    IMultiplierEventConfig multiplierEventConfig,
    IZuvsTreasure zuvsTreasure,
    IStarRewardsSpecialEventConfig starBonusEventConfig,
    IDozodUVezEventSyncService dozoduvezSync,
    IEndOfWorldLeaderboardManager endOfWorldLeaderboardManager,
    IBingoSyncDataService bingoSyncService,
    IPowerStreakEventSyncService powerStreakSyncService) : ITimerTextUtils
{
    /// <summary>
    /// Means that there is no end to count down to, as distinct from an end that has passed.
    /// </summary>
    private const string INVALID_INPUT_RETVAL = "";
    private const string ZEROES_TEXT_KEY = "timer_out_of_time_zeroes";

    /// <summary>More whole seconds than these don't fit into a duration.</summary>
    private const long MAX_SECONDS_REMAINING = 922337203685;

    public string InvalidInputRetval => INVALID_INPUT_RETVAL;

    public string ExpiredTextKey => ITimerTextUtils.Expired;

    public string ZeroesTextKey => ZEROES_TEXT_KEY;

    /// <summary>
    /// Too large a number gives the empty text instead of an overflow in FromSeconds. Negative
    /// numbers are raised to zero first, so -5 gives outOfTimeString.
    /// </summary>
    public string GetTimerText(long secondsRemaining, string outOfTimeString = ITimerTextUtils.Expired) =>
        secondsRemaining > MAX_SECONDS_REMAINING
            ? INVALID_INPUT_RETVAL
            : GetTimerText(TimeSpan.FromSeconds(Math.Max(0, secondsRemaining)), outOfTimeString);

    /// <summary>
    /// The other overloads come down to this one unless they give the empty text. The comparison is
    /// strict: exactly zero is over, while half a second still goes to GetTimeString and reads
    /// "0:00". 90 seconds read "1:30". No expired key is passed on, because the end is handled
    /// here.
    /// </summary>
    public string GetTimerText(TimeSpan remainingTimeSpan, string outOfTimeString = ITimerTextUtils.Expired) =>
        remainingTimeSpan > TimeSpan.Zero ? timeUtils.GetTimeString(remainingTimeSpan) : outOfTimeString;

    /// <summary>
    /// The Pacific zone is only the default; a last word such as "UTC" in the text overrides it.
    /// </summary>
    public string GetTimerText(string? endDateStr, string outOfTimeString = ITimerTextUtils.Expired) =>
        GetTimerText(endDateStr, TimeUtils.DefaultTimeZone.Pacific, outOfTimeString);

    public string GetTimerTextForTimeZone(string? endDateStr, TimeUtils.DefaultTimeZone timezone) =>
        GetTimerText(endDateStr, timezone, ITimerTextUtils.Expired);

    /// <summary>
    /// Subtracting dates doesn't convert between zones, so the end must be in the same zone as
    /// currentTimeService.Now. A null end gives the empty text, not the expired one.
    /// </summary>
    public string GetTimerText(DateTime? endDateTime, string outOfTimeString = ITimerTextUtils.Expired) =>
        endDateTime is { } end ? GetTimerText(end - currentTimeService.Now, outOfTimeString) : INVALID_INPUT_RETVAL;

    /// <summary>
    /// A missing announcement passes on a null end, which leads to the empty text.
    /// </summary>
    public string GetTimerText(IAnnouncementCfg? announcementCfg, string outOfTimeString = ITimerTextUtils.Expired) =>
        GetTimerText(announcementCfg?.TimerEndDate, outOfTimeString);

    /// <summary>
    /// A missing campaign gives the empty text; one that has run out gives outOfTimeString.
    /// </summary>
    public string GetTimerText(IDIPSCampaignInstanceData? dipsCampaignInstanceData, string outOfTimeString = ITimerTextUtils.Expired) =>
        dipsCampaignInstanceData == null ? INVALID_INPUT_RETVAL : GetTimerText(dipsCampaignInstanceData.GetSecondsLeft(), outOfTimeString);

    /// <summary>
    /// Both a null snapshot and one without timed goal data reach the next overload as null.
    /// </summary>
    public string GetTimerText(IQuestDisplaySnapshot? questSnapshot) => GetTimerText(questSnapshot?.GetTimedGoalData());

    /// <summary>
    /// Takes no text for the end, so a goal whose time is up gives the Expired key.
    /// </summary>
    public string GetTimerText(IGoalTimedSyncData? timedGoalData) =>
        timedGoalData == null ? INVALID_INPUT_RETVAL : GetTimerText(timedGoalData.GetRemainingTimeFromEndTime());

    /// <summary>
    /// The order of the arms matters. A null entry and a null type both stop at the first arm. The
    /// named types come before the two guards, so a Bingo card asks its sync service first even if
    /// it has an opt-in config, and a card that has both an opt-in config and a quest snapshot is
    /// timed by the config. Where a source says that it has no end date, null is passed on and
    /// gives the empty text. Cards that are over give the Expired key.
    /// </summary>
    public string GetTimerText(ICardCreationEntry? cardCreationEntry) => cardCreationEntry?.CardType switch
    {
        null => INVALID_INPUT_RETVAL,
        EventHubCardType.MultiplierEvent => GetTimerText(multiplierEventConfig.GetEndDate()),
        EventHubCardType.LuckyZuv => GetTimerText(zuvsTreasure.DoesZuvDoubleRewardHaveEndDate() ? zuvsTreasure.GetZuvDoubleRewardEndDate() : null),
        EventHubCardType.EndOfWorldLeaderboard or EventHubCardType.EndOfWorldLeaderboardTeaser =>
            GetTimerText(endOfWorldLeaderboardManager.GetEndDate()),
        EventHubCardType.StarBonus => GetTimerText(starBonusEventConfig.HasEventEndDate() ? starBonusEventConfig.GetEventEndDate() : null),
        EventHubCardType.DozodUVez =>
            GetEventText(dozoduvezSync.GetCurrentEventEndTime, dozoduvezSync.GetDynamicExpirationDuration, cardCreationEntry),
        EventHubCardType.Bingo =>
            GetEventText(bingoSyncService.GetCurrentEventEndTime, bingoSyncService.GetDynamicExpirationDuration, cardCreationEntry),
        EventHubCardType.PowerStreak =>
            GetEventText(powerStreakSyncService.GetCurrentEventEndTime, powerStreakSyncService.GetDynamicExpirationDuration, cardCreationEntry),
        _ when cardCreationEntry.HasOptInConfig() => GetOptInText(cardCreationEntry),
        _ when cardCreationEntry.UsesQuestSnapshot() => GetQuestText(cardCreationEntry.GoalId),
        var type => Complain(type.Value),
    };

    /// <summary>
    /// Missing text has to be caught before parsing. A text that can't be read comes back as the
    /// earliest date, so it counts as long past and gives outOfTimeString; without this check an
    /// empty one would do the same.
    /// </summary>
    private string GetTimerText(string? endDateStr, TimeUtils.DefaultTimeZone timezone, string outOfTimeString) =>
        string.IsNullOrEmpty(endDateStr) ? INVALID_INPUT_RETVAL : GetTimerText(timeUtils.GetDateTimeFromString(endDateStr, timezone), outOfTimeString);

    /// <summary>An end that was counted from the player's own start is stored in UTC; one from the configuration is Pacific time.</summary>
    private string GetEventText(string endTime, int dynamicDuration, ICardCreationEntry entry) => string.IsNullOrEmpty(endTime)
        ? GetOptInText(entry)
        : GetTimerTextForTimeZone(endTime, dynamicDuration < 1 ? TimeUtils.DefaultTimeZone.Pacific : TimeUtils.DefaultTimeZone.UTC);

    /// <summary>
    /// Serves cards timed by their opt-in config and also event cards whose end time is still
    /// empty. Without a config there is nothing to count, hence the empty text.
    /// </summary>
    private string GetOptInText(ICardCreationEntry entry) =>
        entry.OptInConfig is { } config ? GetTimerText(config.GetRemainingTime()) : INVALID_INPUT_RETVAL;

    /// <summary>
    /// An empty goal id is answered here without asking the snapshot manager. A goal for which it
    /// returns null also ends in the empty text.
    /// </summary>
    private string GetQuestText(string goalId) =>
        string.IsNullOrEmpty(goalId) ? INVALID_INPUT_RETVAL : GetTimerText(questSnapshotManager.GetSnapshotForGoalId(goalId, true));

    /// <summary>
    /// Reached by a type that has no arm of its own when the card has neither an opt-in config nor
    /// a quest snapshot. It logs the type and returns the empty text, so the caller gets a result
    /// rather than an exception. A new card type needs an arm or one of those two sources to avoid
    /// this.
    /// </summary>
    private static string Complain(EventHubCardType type)
    {
        HOKU.Error_DEPRECATED($"GetTimerText(CardCreationEntry) could not get text for CardType = {type}");
        return INVALID_INPUT_RETVAL;
    }
}
