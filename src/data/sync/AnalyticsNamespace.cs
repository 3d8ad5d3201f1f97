/// <summary>
/// Hands out event numbers from a synchronised counter. GetNextEventNum returns the value from
/// before the increment, so 41 is returned while the counter moves to 42; without the increment it
/// only looks.
/// </summary>
public interface IAnalyticsNamespace
{
    int GetNextEventNum(bool increment);
}

/// <summary>Numbers the analytics events of the account.</summary>
public sealed class AnalyticsNamespace : SyncDataPlayerNamespace, IAnalyticsNamespace
{
    private const int UPDATE_INTERVAL_IN_MINS = 3;
    private const int SecondsInMinute = 60;

    private static AnalyticsNamespace? inst;

    public SyncIntData accountEventNum = new();

    private double? lastSent;

    public static AnalyticsNamespace Inst => Loaded(ref inst);

    public override void GetPriorityInfo(out float secondsBetweenFlushes) => secondsBetweenFlushes = CommonSecondsBetweenFlushesValues.Unimportant;

    /// <summary>The number reaches the server with other documents, every few minutes.</summary>
    public int GetNextEventNum(bool increment)
    {
        var number = accountEventNum.Data;
        if (!increment)
            return number;
        accountEventNum.ApplyDelta(1);
        // The first increment of an instance queues a flush, later ones only once 3 * 60 = 180
        // seconds have passed since the last queued one: after 1000, 1179 is too early and 1180 is
        // not.
        if (lastSent == null || Clock.RealTime - lastSent >= UPDATE_INTERVAL_IN_MINS * SecondsInMinute)
        {
            lastSent = Clock.RealTime;
            QueueFlush();
        }
        return number;
    }
}
