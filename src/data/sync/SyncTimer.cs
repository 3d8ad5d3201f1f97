public interface ISyncTimer
{
    [WhenAbsent(true)]
    bool IsExpired { get; }

    DateTime UTCTime { get; }

    TimeSpan TimeRemaining { get; }
}

/// <summary>A timer that runs on all of the player's devices.</summary>
[NotBuilt]
public partial class SyncTimer : SyncClassBaseData, ISyncTimer
{
    public SyncPrimitiveData<string> guid = new();
    public SyncPrimitiveData<long> ticks = new();

    public bool IsExpired => true;

    public DateTime UTCTime => new(ticks.Data, DateTimeKind.Utc);

    public DateTime LocalTime => UTCTime.ToLocalTime();

    public TimeSpan TimeRemaining => default;

    public void AddMinute(int min, bool allowAddToExistingTimer)
    {
    }

    public void AddDay(int day)
    {
    }

    public void Reset()
    {
    }
}

public class FreePlayTimer : SyncTimer;

public class GoldenMokuTimer : SyncTimer;

public class VuruCardTimer : SyncTimer;
