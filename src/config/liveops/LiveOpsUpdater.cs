using System.Collections;
using System.Diagnostics;

namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>
/// Applies the sheets of the live configuration. A row that is in its time and passes its conditions writes into configuration objects; all that
/// a sheet wrote is remembered and put back before the sheet is applied anew.
/// </summary>
public sealed partial class LiveOpsUpdater(LiveOpsTime liveOpsTime, ILiveOpsProfiler profiler, ILiveOpsConfiguration config,
    IGameEnvironment gameEnvironment, ILiveOpsAnalytics analytics, ICurrentTimeService currentTimeService, LiveOpsObjectFinder objsByName)
{
    private const string SheetsKey = "_embedded";

    private readonly TypeParser typeParser = new();
    private Dictionary<string, int> processedEnvironmentRows = [];
    private FrameCache? _frameCache;

    /// <summary>When a row's window opens or closes next, as the last application found it.</summary>
    public DateTime earliestEventTime { get; private set; } = DateTime.MaxValue;

    /// <summary>By environment group, the rows that were applied later because the group had changed.</summary>
    public IReadOnlyDictionary<string, int> ProcessedEnvironmentRows() => processedEnvironmentRows;

    public void ForgetObjects() => objsByName.Clear();

    /// <summary>Rows follow the server's clock, so this waits for it.</summary>
    public IEnumerator DoUpdateLiveOps(Dictionary<string, object?>? liveops)
    {
        earliestEventTime = DateTime.MaxValue;
        if (liveops == null)
            yield break;
        while (!currentTimeService.IsReady)
            yield return null;
        yield return ApplySheets(liveops);
        yield return null;
        // The payload was large, and nothing of it is needed any more.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, false);
    }

    private IEnumerator ApplySheets(Dictionary<string, object?> liveops)
    {
        processedEnvironmentRows = [];
        var watch = Stopwatch.StartNew();
        analytics.SendSheetsStartAppliedEvent();
        using (profiler.Watch("ApplySheets"))
            foreach (var (name, sheet) in liveops.GetValueOrDefault(SheetsKey) as Dictionary<string, object?> ?? [])
                if (sheet is List<object?> rows)
                {
                    ApplySheet(name, rows);
                    if (Clock.IsFrameSpent)
                        yield return null;
                }
        analytics.SendSheetsEndAppliedEvent(watch.ElapsedMilliseconds);
    }

    private void ApplySheet(string sheetName, List<object?> sheetRows)
    {
        var watch = Stopwatch.StartNew();
        using (profiler.Watch(sheetName))
        {
            RestoreDataAndResetCallbacks(sheetName);
            for (var i = 0; i < sheetRows.Count; i++)
                try
                {
                    ApplyRowInItsTime(new LiveOpsRow(sheetRows[i]), sheetName);
                }
                catch (Exception exception)
                {
                    Log.Exception(new InvalidDataException($"sheet \"{sheetName}\", rowIndex {i}", exception));
                }
        }
        analytics.SendTimeEventForSingleSheet(sheetName, watch.ElapsedMilliseconds);
    }

    private void ApplyRowInItsTime(LiveOpsRow row, string sheetName)
    {
        var window = new LiveOpsWindow(row, liveOpsTime);
        var now = CurrentFrameCache.CurrentTimeNow;
        if (window.IsOpen(now))
            ApplyRow(row, sheetName);
        var next = window.NextChange(now);
        SetToNextInstallChangeIfEarlier(ref next, row);
        if (next < earliestEventTime)
            earliestEventTime = next;
    }

    /// <summary>
    /// False if the row's conditions keep it from applying; then it is watched and comes when they change. A check for a revert only asks.
    /// </summary>
    private bool ApplyRow(LiveOpsRow row, string sheetName, string? watchedEnvironmentName = null, Action? registeredChangeCallback = null,
        bool isCheckForRevert = false)
    {
        using (profiler.Watch("ApplyRow Setup"))
            if (ShouldSkip(row, out var environmentName))
            {
                SkipData(row, sheetName, environmentName, watchedEnvironmentName, registeredChangeCallback);
                return false;
            }
        if (!isCheckForRevert && WriteRow(row, sheetName) && !string.IsNullOrEmpty(watchedEnvironmentName))
            processedEnvironmentRows[watchedEnvironmentName] = processedEnvironmentRows.GetValueOrDefault(watchedEnvironmentName) + 1;
        return true;
    }
}
