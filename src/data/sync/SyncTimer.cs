public interface ISyncTimer
{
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

    /// <summary>When the run began, and by how much it was brought forward because the clock then said that this is still to come.</summary>
    public SyncPrimitiveData<long> begun = new();
    public SyncPrimitiveData<long> ahead = new();

    public virtual TimeSpan TimeRemaining => UTCTime - CurrentTime.Now();

    public virtual bool IsExpired => UTCTime < CurrentTime.Now();

    public bool TimerExpired => IsExpired;

    public virtual DateTime LocalTime => UTCTime.ToLocalTime();

    public virtual DateTime UTCTime => new(ticks.Data - ahead.Lead(begun.Data - CurrentTime.Now().Ticks), DateTimeKind.Utc);

    public void AddMinute(int min, bool allowAddToExistingTimer)
    {
        if (allowAddToExistingTimer && !IsExpired)
            ticks.Data += TimeSpan.FromMinutes(min).Ticks;
        else
            Begin(TimeSpan.FromMinutes(min));
    }

    public void AddDay(int day) => Begin(TimeSpan.FromDays(day));

    public void Reset()
    {
        guid.Data = null;
        ticks.Data = begun.Data = ahead.Data = 0;
    }

    private void Begin(TimeSpan duration)
    {
        guid.Data = Guid.NewGuid().ToString();
        (begun.Data, ahead.Data) = (CurrentTime.Now().Ticks, 0);
        ticks.Data = begun.Data + duration.Ticks;
    }
}

public class FreePlayTimer : SyncTimer;

public class GoldenMokuTimer : SyncTimer;

public class VuruCardTimer : SyncTimer;
