public interface IInstrumentationAnalytics
{
    void SendMemoryAnalytic(string reason, string source, string subsource, int elapsedTime, MemoryUsage mu);

    /// <summary>The event's "average" carries the rate of the median frame, its "median" the mean rate.</summary>
    void SendFPSAnalytic(string reason, string source, string subSource, float medianFPS, float recentFPS);

    void SendAndroidBrowserAnalytic(IReadOnlyDictionary<string, string>? browserNamesVersions);
}

public sealed class InstrumentationAnalytics : IInstrumentationAnalytics
{
    private const int MaxBrowsers = 4;

    private static LorvaneEvents.EventDefinitions.InstrumentationEventSet Events => LorvaneAnalyticsV3.LocatorInst.Events.Instrumentation;

    public void SendMemoryAnalytic(string reason, string source, string subsource, int elapsedTime, MemoryUsage mu) =>
        Events.MemoryAnalytic.Send(reason, source, subsource, elapsedTime, $"{mu.PlatformRealMemoryInMB}", $"{mu.MonoHeapSizeInMB}",
            $"{mu.EngineHeapSizeInMB}", $"{mu.EngineReservedInMB}", $"{mu.EngineReservedAllocatedInMB}", $"{mu.EngineReservedUnusedInMB}");

    public void SendFPSAnalytic(string reason, string source, string subSource, float medianFPS, float recentFPS) =>
        Events.FPSAnalytic.Send(reason, source, subSource, ToWhole(medianFPS), ToWhole(recentFPS));

    public void SendAndroidBrowserAnalytic(IReadOnlyDictionary<string, string>? browserNamesVersions)
    {
        if (browserNamesVersions == null)
            HOKU.Error("SendAndroidBrowserAnalytic received null data", HOKU.Topic.INSTRUMENTATION);
        if (browserNamesVersions is not { Count: > 0 })
            return;
        foreach (var (name, version) in browserNamesVersions.Skip(MaxBrowsers))
            HOKU.Error("SendAndroidBrowserAnalytic has more than 4 browsers, skipping the rest", HOKU.Topic.INSTRUMENTATION, $"{name}:{version}");
        var sent = browserNamesVersions.Take(MaxBrowsers).SelectMany(static browser => new[] { browser.Key, browser.Value }).ToList();
        while (sent.Count < 2 * MaxBrowsers)
            sent.Add("");
        Events.AndroidBrowserAnalytic.Send(sent[0], sent[1], sent[2], sent[3], sent[4], sent[5], sent[6], sent[7]);
    }

    /// <summary>The rate of a frame that took no time is told as the smallest number.</summary>
    private static int ToWhole(float rate) => float.IsFinite(rate) ? (int)rate : int.MinValue;
}
