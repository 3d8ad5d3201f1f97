/*
 * Stores with the player's synced data when the inbox video was last watched and last dismissed,
 * and how many dismissals have piled up. The times are kept as text and turned into DateTime by
 * the getters. A dismissal changes both the count and its time, whereas ResetDismissClicks clears
 * only the count and leaves the time standing.
 */
using System.Globalization;

/// <summary>When the player last watched the inbox's video, and how often he waved it away.</summary>
public class InboxSyncData : SyncDataPlayerNamespace
{
    private static InboxSyncData? inst;

    public SyncPrimitiveData<string> dailyvideoLastWatchedTime = new("");
    public SyncPrimitiveData<string> dailyvideoLastDismissedTime = new("");
    public SyncIntData dismissClicks = new();

    public static InboxSyncData Inst => Loaded(ref inst);

    public void MarkDailyVideoWatched() => dailyvideoLastWatchedTime.Data = Now();

    public void MarkDailyVideoDismissed()
    {
        // Applied as a change of one, not as a new total.
        dismissClicks.ApplyDelta(1);
        dailyvideoLastDismissedTime.Data = Now();
    }

    /// <summary>Long ago if there was none.</summary>
    public DateTime GetDailyVideoLastWatchedTime() => dailyvideoLastWatchedTime.Corrected(CurrentTime.Now().ToLocalTime());

    public DateTime GetDailyVideoLastDismissedTime() => Read(dailyvideoLastDismissedTime);

    public void ResetDismissClicks() => dismissClicks.ChangeTo(0);

    private static string Now() => CurrentTime.Now().ToLocalTime().ToString(CultureInfo.CurrentCulture);

    private static DateTime Read(SyncPrimitiveData<string> time) => TimeUtils.GetDateTimeFromString(time.Data, TimeUtils.DefaultTimeZone.UTC);
}
