/// <summary>
/// Who doesn't want to change his club hears nothing more of it until the next event of perks, and after some refusals for a month.
/// </summary>
public sealed class InboxClubRecommendationCoolDown(ICurrentTimeService time) : IInboxClubRecommendationCoolDown
{
    /// <summary>
    /// Stands as the prior event after a long pause has ended, while the current one becomes empty.
    /// </summary>
    private const string NoEvent = "NoPerkEventId";

    private static ClubRecommendationSyncData Data => ClubRecommendationSyncData.Inst;

    /// <summary>
    /// Without a configuration the limit is out of reach, so no long pause begins.
    /// </summary>
    private static int MostRefusals => ClubsCfg.Inst?.inboxRecommendNewClubDismissCountBeforeLongTermCoolDown ?? int.MaxValue;

    private static int Days => ClubsCfg.Inst?.inboxRecommendNewClubCoolDownInDays ?? 0;

    /// <summary>
    /// Whole days only: 47 hours count as 1.
    /// </summary>
    private int DaysSinceStart => (time.Now - new DateTime(Data.coolDownStartTicks.Corrected(time.Now.Ticks))).Days;

    public void ChangeToNewPerkEvent(string perkEventId)
    {
        // Without this check, a second call with the same id would copy the current event over the
        // prior one and lose it.
        if (!IsNewPerkCelebration(perkEventId))
            return;
        (Data.priorPerkEventId.Data, Data.currentPerkEventId.Data) = (Data.currentPerkEventId.Data, perkEventId);
        Data.Flush(null);
    }

    /// <summary>
    /// During a pause this clears the mark instead of setting it.
    /// </summary>
    public void SetRecommendationToPendingInviteOrDismiss() => SetPending(!InCoolDown());

    public void ClearRecommendationToPendingInviteOrDismiss() => SetPending(false);

    public bool IsRecommendationPendingInviteOrDismiss() => Data.inboxMsgPendingOptInOrDismiss.Data;

    /// <summary>
    /// With a pause of 30 days begun 12 days ago this gives 18. The pause until the next event
    /// gives 0, for it has no fixed length.
    /// </summary>
    public int CoolDownDaysRemaining() => InLongTermCoolDown() ? Days - DaysSinceStart : 0;

    public bool IsNewPerkCelebration(string perkEventId) => perkEventId != "" && perkEventId != (Data.currentPerkEventId.Data ?? "");

    /// <summary>
    /// The long pause is asked first, because when it has just run out that call empties the
    /// current event, and the second test then fails as well.
    /// </summary>
    public bool InCoolDown() => InLongTermCoolDown()
        || Data.currentPerkEventId.Data is { Length: > 0 } current && current == Data.lastDismissedPerkEventId.Data;

    public void DismissRecommendationMessage(bool flush)
    {
        Data.dismissCount.Data++;
        Data.recommendingAClubChange.Data = Data.inboxMsgPendingOptInOrDismiss.Data = false;
        Data.lastDismissedPerkEventId.Data = Data.currentPerkEventId.Data;
        // With a limit of 3, the third refusal starts the clock.
        if (Data.dismissCount.Data >= MostRefusals)
            Data.coolDownStartTicks.Data = time.Now.Ticks;
        if (flush)
            Data.Flush(null);
    }

    /// <summary>When the long pause is over, all begins anew.</summary>
    private bool InLongTermCoolDown()
    {
        // Not a mere question: once the days are over, the call resets the counters and saves
        // them, so that the next refusal counts as the first.
        if (Data.dismissCount.Data < MostRefusals)
            return false;
        if (DaysSinceStart < Days)
            return true;
        (Data.currentPerkEventId.Data, Data.priorPerkEventId.Data, Data.dismissCount.Data, Data.coolDownStartTicks.Data) = ("", NoEvent, 0, 0);
        Data.Flush(null);
        return false;
    }

    private static void SetPending(bool isPending)
    {
        Data.inboxMsgPendingOptInOrDismiss.Data = isPending;
        Data.Flush(null);
    }
}
