/// <summary>The timers of the game's features.</summary>
public interface ITimerSyncData
{
    bool HasFreeplayTimedReward();

    /// <summary>
    /// Handed out as ISyncTimer, which can be read but has no method to start, extend or reset the
    /// timer.
    /// </summary>
    ISyncTimer GoldenMokuTimer { get; }

    ISyncTimer GetFreeplayTimer { get; }
}

public sealed class TimerSyncData : SyncDataPlayerNamespace, ITimerSyncData
{
    private static TimerSyncData? inst;

    public FreePlayTimer freePlayTimer = new();
    public SyncTimer tributeTimer = new();
    public SyncTimer holdCardTimer = new();
    public VuruCardTimer vuruCardTimer = new();
    public GoldenMokuTimer goldenMokuTimer = new();
    public SyncTimer redStarBoosterTimer = new();
    public SyncTimer loginStreakTimer = new();

    public static TimerSyncData Inst => Loaded(ref inst);

    public ISyncTimer GoldenMokuTimer => goldenMokuTimer;

    public ISyncTimer GetFreeplayTimer => freePlayTimer;

    public bool HasFreeplayTimedReward() => !freePlayTimer.IsExpired;

    /// <summary>A running timer is extended or left alone, never started anew.</summary>
    public void AddTime(int duration, SyncTimer timer, bool allowAddToExistingTimer)
    {
        // Without this test AddMinute would begin a new run over a running timer and drop the time
        // left. With a duration of 30 and 10 minutes left, the timer gets 40 if adding is allowed
        // and keeps 10 if not; an expired one starts with 30 either way.
        if (allowAddToExistingTimer || timer.IsExpired)
            timer.AddMinute(duration, allowAddToExistingTimer);
    }

    public void ActivateTimer(string? timerId, SyncTimer timer, bool allowAddToExistingTimer)
    {
        // Does nothing if the id is empty or unknown or the configuration isn't there.
        if (!string.IsNullOrEmpty(timerId) && TimerCfgDB.Inst.OrNull()?.GetTimerCfgById(timerId) is { } configured)
            AddTime(configured.duration, timer, allowAddToExistingTimer);
    }
}

/// <summary>How long each kind of timer item runs.</summary>
public class TimerCfgDB : ValidatedScriptableObject
{
    public TimerCfg[] timerCfgs = [];

    /// <summary>
    /// Null as long as there are no globals, so callers have to check.
    /// </summary>
    public static TimerCfgDB? Inst => LorvaneGlobals.Inst?.timerCfgDB;

    /// <summary>
    /// The first match wins if an id occurs twice; null if there is none.
    /// </summary>
    public TimerCfg? GetTimerCfgById(string id) => Array.Find(timerCfgs, one => one.id == id);

    [Serializable]
    public class TimerCfg
    {
        public string id = "";

        /// <summary>In minutes.</summary>
        public int duration;
        public string desc = "";
    }
}
