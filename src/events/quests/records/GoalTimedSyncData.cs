/*
 * Keeps the clock of a quest with a time limit: when it started, when it ends and whether it runs.
 * Initialize copies the limits from the quest's data and leaves the clock stopped; ActivateTimer
 * starts it, and does nothing while it runs. From then on the time left is worked out from the
 * stored end at each question. IsActive uses the clock to switch the stored active flag on or off.
 */
using System.Globalization;

public interface IGoalTimedSyncData : IGoalSyncBaseData
{
    TimeSpan GetRemainingTime();

    TimeSpan GetRemainingTimeFromEndTime();

    bool IsRewarded { get; }

    bool IsActive();
}

/// <summary>The record of a quest that runs out. Its time begins when the player first sees it.</summary>
public abstract class GoalTimedSyncData : GoalSyncBaseData, IGoalTimedSyncData
{
    /// <summary>So long after its end an unfinished quest still waits for the player to see that it is over.</summary>
    public static int MAX_EXPIRED_DAYS = -10;

    public SyncPrimitiveData<bool> timerActivated = new();
    public SyncPrimitiveData<string> startTime = new();
    public SyncPrimitiveData<string> endTime = new();
    public SyncPrimitiveData<int> timeLimitHours = new();
    public SyncPrimitiveData<int> timeLimitMinutes = new();
    /// <summary>
    /// The same end as endTime, but with the full ticks; the text keeps whole seconds only.
    /// </summary>
    public SyncPrimitiveData<long> endTimeTicks = new();
    public SyncPrimitiveData<long> coolDownEndTicks = new();

    public virtual bool IsRewarded => isRewarded.Data;

    public override void Initialize(GoalBaseData goalData, GoalSlotSyncData slotData)
    {
        base.Initialize(goalData, slotData);
        if (goalData is not GoalTimedData timed)
        {
            const string Message = "goalData MUST be a GoalTimedData object to use GoalTimedSyncData";
            HOKU.Error(Message, HOKU.Topic.GOAL);
            throw new ArgumentException(Message, nameof(goalData));
        }
        timeLimitHours.Data = timed.timeLimitHours;
        timeLimitMinutes.Data = timed.timeLimitMinutes;
        timerActivated.Data = false;
        // Less than 1 minute is stored as 0, which IsCooldownActive reads as no cooldown. With 30
        // it ends half an hour after Initialize, whenever the quest itself ends.
        coolDownEndTicks.Data = timed.coolDownInMinutes < 1 ? 0 : CurrentTime.Now().AddMinutes(timed.coolDownInMinutes).Ticks;
    }

    public override void Deactivate()
    {
        // The clock has to stop too, since IsActive switches an unfinished quest on again while
        // its timer runs.
        timerActivated.Data = false;
        base.Deactivate();
    }

    public override bool IsActive()
    {
        // Asking may change the record. The second check must follow the first: a quest long past
        // its end still has a running timer, so it is switched on here and off again just below.
        if (!isActive.Data && IsTimerActive() && !IsComplete())
            isActive.Data = true;
        if (isActive.Data && !IsComplete() && IsPastMaxExpiration())
            isActive.Data = false;
        return base.IsActive();
    }

    public virtual TimeSpan GetRemainingTimeFromEndTime() => RemainingTime();

    /// <summary>
    /// A stopped clock gives zero, so zero alone does not mean expired; IsExpired asks for the
    /// timer as well.
    /// </summary>
    public virtual TimeSpan GetRemainingTime() => IsTimerActive() ? RemainingTime() : TimeSpan.Zero;

    public bool IsTimerActive() => timerActivated.Data;

    public void ActivateTimer()
    {
        if (IsTimerActive())
            return;
        var now = CurrentTime.Now();
        RunUntil(now.AddHours(timeLimitHours.Data).AddMinutes(timeLimitMinutes.Data), now);
    }

    public bool IsExpired() => IsTimerActive() && GetRemainingTime() <= TimeSpan.Zero;

    public bool IsCooldownActive() => coolDownEndTicks.Data != 0 && coolDownEndTicks.Data > CurrentTime.Now().Ticks;

    /// <summary>
    /// The time left turns negative after the end. Ended 9 days ago gives -9, which is still above
    /// -10; ended 10 and a half days ago gives -10.5 and is past. A stopped clock gives 0 and is
    /// not.
    /// </summary>
    public bool IsPastMaxExpiration() => GetRemainingTime().TotalDays <= MAX_EXPIRED_DAYS;

    protected void RunUntil(DateTime end, DateTime now)
    {
        startTime.Data = TextOf(now);
        endTime.Data = TextOf(end);
        endTimeTicks.Data = end.Ticks;
        timerActivated.Data = true;
    }

    /// <summary>A quest without an end has long been over.</summary>
    protected TimeSpan TimeUntilEnd(TimeUtils.DefaultTimeZone zone)
    {
        if (string.IsNullOrEmpty(endTime.Data))
            HOKU.Error($"{(this is GoalSpecialEventSyncData ? nameof(GoalSpecialEventSyncData) : nameof(GoalTimedSyncData))} has a null or empty endTime string",
                HOKU.Topic.GOAL, Id, SlotId);
        return TimeUtils.GetDateTimeFromString(endTime.Data, zone) - CurrentTime.Now();
    }

    private static string TextOf(DateTime time) => time.ToString(CultureInfo.InvariantCulture);

    private TimeSpan RemainingTime() => TimeUntilEnd(TimeUtils.DefaultTimeZone.UTC);
}
