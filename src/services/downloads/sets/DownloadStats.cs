/// <summary>How one download went, or several.</summary>
/// <param name="Item">What was fetched, for the reports.</param>
public sealed record DownloadStats(string Item, int CompletedItems, int NonCompletedItems, long TotalBytes, float TotalSeconds)
{
    public float CompletionRate => Share(CompletedItems);

    public float ErrorRate => Share(NonCompletedItems);

    /// <summary>
    /// Downloads that are still under way are left out; cancelled ones count as not completed, and
    /// their bytes aren't added.
    /// </summary>
    public static DownloadStats Of(string item, IEnumerable<LorvaneDownloadItem> downloads)
    {
        var ended = downloads.Where(static download => download.IsFinal).ToArray();
        var complete = ended.Where(static download => download.IsComplete).ToArray();
        // The span from first start to last end, so overlaps count once: 0 to 4 s and 2 to 6 s
        // give 6 s. Max and Min would throw on an empty array.
        var seconds = complete.Length == 0 ? 0 : (complete.Max(static one => one.WhenEnded) - complete.Min(static one => one.WhenStarted)).TotalSeconds;
        return new DownloadStats(item, complete.Length, ended.Length - complete.Length, complete.Sum(static one => one.BytesRead), (float)seconds);
    }

    /// <summary>
    /// With 3 completed and 1 not, the shares are 0.75 and 0.25. Zero items give 0, which also
    /// avoids 0/0.
    /// </summary>
    private float Share(int items) => items == 0 ? 0 : (float)items / (CompletedItems + NonCompletedItems);
}
