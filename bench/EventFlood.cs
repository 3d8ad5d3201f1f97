using System.Diagnostics;
using Engine;
using Halcyra.Networking;
using Server;

namespace Bench;

/// <summary>Reports more events than a player brings about in days: what one costs the main thread, what remains in memory, what gets lost.</summary>
internal static class EventFlood
{
    private const int Events = 10_000;
    private const int AtOnce = Events / 4;
    private const int AFrame = 20;
    private const string Mark = "bench";

    private static readonly List<TimeSpan> Times = new(Events);

    public static string Measure()
    {
        Log.Sink = static _ => { };
        var folder = Application.DataFolder = Directory.CreateTempSubdirectory("lorvane-bench").FullName;
        try
        {
            using var backend = new Backend(new BackendOptions { DataFolder = Path.Combine(folder, "backend") });
            using var host = new Host(new HeadlessWindow());
            SessionSync.StartGame(backend, host);
            // What the first events compile and load is no matter of the flood.
            Report(host, backend, -AtOnce);
            var before = GC.GetTotalMemory(true);
            Times.Clear();
            var arrived = 0;
            for (var first = 0; first < Events; first += AtOnce)
                arrived += Report(host, backend, first);
            var growth = GC.GetTotalMemory(true) - before;
            Times.Sort();
            return $"{Events:n0} events: {Times[Events / 2].TotalMicroseconds:0.0} µs each on the main thread, {Events - arrived} lost, "
                + $"{growth / 1024:n0} KB more in memory";
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    /// <summary>Returns how many of them the backend has heard.</summary>
    private static int Report(Host host, Backend backend, int first)
    {
        for (var number = first; number < first + AtOnce; number++)
        {
            var start = Stopwatch.GetTimestamp();
            UIAnalyticHelper.SendLegacyUIEvent(Mark, "event", value_int: number);
            Times.Add(Stopwatch.GetElapsedTime(start));
            if (number % AFrame == 0)
                host.Step();
        }
        var arrived = 0;
        for (var patience = 100; patience > 0 && arrived < AtOnce; patience--)
        {
            LorvaneAnalyticsV2.ImmediatelySendPendingAnalyticEvents();
            for (var frame = 0; frame < 30; frame++)
                SessionSync.Step(host);
            arrived = backend.Transact(store => AnalyticEvents.Find(store, action: Mark)).Select(static one => (int)one["value_int"]!)
                .Distinct().Count(number => number >= first && number < first + AtOnce);
        }
        return arrived;
    }
}
