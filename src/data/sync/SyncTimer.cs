public interface ISyncTimer
{
    [WhenAbsent(true)]
    bool IsExpired { get; }

    DateTime UTCTime { get; }

    TimeSpan TimeRemaining { get; }
}

/// <summary>A moment at which something runs out, the same on all of the player's devices.</summary>
public class SyncTimer : SyncClassBaseData, ISyncTimer
{
    /// <summary>Names one run of the timer; an extension belongs to the same run.</summary>
    public SyncPrimitiveData<string> guid = new();
    public SyncPrimitiveData<long> ticks = new();

    public virtual TimeSpan TimeRemaining => UTCTime - CurrentTime.Now();

    public virtual bool IsExpired => ticks.Data < CurrentTime.Now().Ticks;

    public bool TimerExpired => IsExpired;

    public virtual DateTime LocalTime => UTCTime.ToLocalTime();

    public virtual DateTime UTCTime => new(ticks.Data, DateTimeKind.Utc);

    public void AddMinute(int min, bool allowAddToExistingTimer)
    {
        if (allowAddToExistingTimer && !IsExpired)
            ticks.Data = UTCTime.AddMinutes(min).Ticks;
        else
            Begin(TimeSpan.FromMinutes(min));
    }

    public void AddDay(int day) => Begin(TimeSpan.FromDays(day));

    public void Reset()
    {
        guid.Data = null;
        ticks.Data = 0;
    }

    private void Begin(TimeSpan duration)
    {
        guid.Data = Guid.NewGuid().ToString();
        ticks.Data = (CurrentTime.Now() + duration).Ticks;
    }
}

public class FreePlayTimer : SyncTimer;

public class GoldenMokuTimer : SyncTimer;

public class VuruCardTimer : SyncTimer;
