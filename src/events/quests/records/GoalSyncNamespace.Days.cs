/// <summary>A new day brings new quests, and easier ones; the player's own midnight counts.</summary>
public sealed partial class GoalSyncNamespace
{
    public void ResetSlotDailyCompletionAnalyticTracker()
    {
        var now = CurrentTime.Now().ToLocalTime();
        var days = (int)GetElapsedTime(now).TotalDays;
        if (days < 0)
            TempAnalyticHelper.SendTempAnalytic("no_quest_fix");
        else if (days < DaysBetweenResets)
            return;
        GetAllSlots().ForEach(static slot => slot.DoDailyReset());
        SetLastReset(now);
        dailySlotGoalsCompleted.ChangeTo(0);
    }

    public TimeSpan GetElapsedTime(DateTime now) => now - LastReset(GoalDataDB.Inst?.RESET_HOURS_PAST_MIDNIGHT ?? 0);

    public TimeSpan GetTimeUntilNextDefaultSlotReset()
    {
        var left = TimeSpan.FromDays(DaysBetweenResets) - GetElapsedTime(CurrentTime.Now().ToLocalTime());
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }

    public TimeSpan TimeSinceLastActivation() => CurrentTime.Now().ToLocalTime() - LastReset(0);

    public void ResetQuestTimer(int numDays) => SetLastReset(LastReset(0).AddDays(-numDays));

    private static int DaysBetweenResets => GoalDataDB.Inst?.DAYS_FOR_DAILY_QUEST_RESET ?? 1;

    private DateTime LastReset(int hour)
    {
        if (lastActivateYear.Data == 0)
            return DateTime.MinValue;
        try
        {
            return new DateTime(lastActivateYear.Data, lastActivateMonth.Data, lastActivateDay.Data, hour, 0, 0);
        }
        catch (ArgumentOutOfRangeException exception)
        {
            HOKU.Error("GetElapsedTime() with an illegal date", HOKU.Topic.GOAL, exception);
            return DateTime.MinValue;
        }
    }

    private void SetLastReset(DateTime day) => (lastActivateYear.Data, lastActivateMonth.Data, lastActivateDay.Data) = (day.Year, day.Month, day.Day);
}
