namespace LorvaneEvents;

/// <summary>Numbers the events. Each reading counts one.</summary>
public interface IEventNumProvider
{
    int NextDeviceEventNum { get; }

    int NextAccountEventNum { get; }
}

/// <summary>An event that only repeats the older form's, to be compared with it, has the same numbers and counts none.</summary>
public sealed class EventNumProvider : IEventNumProvider
{
    public int NextDeviceEventNum => LorvaneAnalyticsV2.GetDeviceEventNum(IsCounted);

    public int NextAccountEventNum
    {
        get
        {
            var isCounted = IsCounted;
            return LorvaneAnalyticsV2.GetAccountEventNum(isCounted) - (isCounted ? 0 : 1);
        }
    }

    private static bool IsCounted => AnalyticsMigrationExperiment.Inst?.ShouldIncrementEventNum() ?? true;
}
