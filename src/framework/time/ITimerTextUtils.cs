/// <summary>The text of a countdown, for whatever a feature knows its end by.</summary>
public interface ITimerTextUtils
{
    /// <summary>
    /// A text key, not a finished text. The overloads return it untranslated once the time is up.
    /// </summary>
    public const string Expired = "event_center_card_expired_timer";

    string InvalidInputRetval { get; }

    string ExpiredTextKey { get; }

    /// <summary>
    /// Zero and negative seconds both count as over and give outOfTimeString.
    /// </summary>
    string GetTimerText(long secondsRemaining, string outOfTimeString = Expired);

    string GetTimerText(TimeSpan remainingTimeSpan, string outOfTimeString = Expired);

    string GetTimerText(string? endDateStr, string outOfTimeString = Expired);

    /// <summary>
    /// The zone counts only where the text names none; an end that has passed gives Expired.
    /// </summary>
    string GetTimerTextForTimeZone(string? endDateStr, TimeUtils.DefaultTimeZone timezone);

    string GetTimerText(DateTime? endDateTime, string outOfTimeString = Expired);

    string GetTimerText(IAnnouncementCfg? announcementCfg, string outOfTimeString = Expired);

    string GetTimerText(IDIPSCampaignInstanceData? dipsCampaignInstanceData, string outOfTimeString = Expired);

    /// <summary>
    /// A snapshot without timed goal data gives the same empty text as a missing snapshot.
    /// </summary>
    string GetTimerText(IQuestDisplaySnapshot? questSnapshot);

    string GetTimerText(IGoalTimedSyncData? timedGoalData);

    string GetTimerText(ICardCreationEntry? cardCreationEntry);
}
