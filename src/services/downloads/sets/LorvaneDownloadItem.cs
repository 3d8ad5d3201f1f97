/*
 * Drives one download from Start to a single Ended event. Start and each retry go through Try,
 * which makes a new client with this item as its listener. The client's news are posted to the
 * main thread and lead on to Retry or End. Success is believed only after the file's size has been
 * checked. There is no limit to the retries, and IsFinal makes late news harmless once the item
 * has ended.
 */
using Halcyra.Utils.Events;

/// <summary>
/// One file on its way. It tries again, ever more patiently, until the file is there in its full size or nobody wants it any more. Its news come on the
/// main thread.
/// </summary>
public sealed class LorvaneDownloadItem(string url, string targetPath, long expectedSize = 0, VexoAsset? asset = null) : IDownloadTrackerEvents
{
    /// <summary>
    /// The waits are 1, 1.5, 2 and so on; the 23rd retry is the first to reach the limit of 12. The
    /// counter is never set back.
    /// </summary>
    private const float initialDelayBetweenRetries = 1;
    private const float additionalDelayBetweenSubsequentRetries = 0.5f;
    private const float maxDelayBetweenRetries = 12;
    private const string Freshness = "?timestamp=";

    private IWebRequestFactory? factory;
    private IDownloadClient? client;
    /// <summary>
    /// Null until a file of the wrong size has arrived; from then on each attempt uses it.
    /// </summary>
    private string? freshAddress;
    private long announcedSize;
    private int retryCounter;
    private bool isPaused;

    public event Action<LorvaneDownloadItem>? Progressed;

    /// <summary>It is there, or was cancelled.</summary>
    public event Action<LorvaneDownloadItem>? Ended;

    public VexoAsset? Asset => asset;

    public string Url => url;

    public string TargetPath => targetPath;

    public bool IsFinal { get; private set; }

    public bool IsComplete { get; private set; }

    public long BytesRead { get; private set; }

    /// <summary>
    /// Once complete, the bytes read count as the size, so that the item makes up exactly its whole
    /// share in the set's percentage. Before that, the server's figure goes before the list's.
    /// </summary>
    public long Size => IsComplete ? BytesRead : announcedSize > 0 ? announcedSize : expectedSize;

    public DateTime WhenStarted { get; private set; }

    public DateTime WhenEnded { get; private set; }

    public bool DoesAssetNameStartWith(string match) => url[(url.LastIndexOf('/') + 1)..].StartsWith(match, StringComparison.OrdinalIgnoreCase);

    public void Start(IWebRequestFactory webRequestFactory)
    {
        (factory, WhenStarted) = (webRequestFactory, DateTime.UtcNow);
        Try();
    }

    /// <summary>
    /// The client may report the cancellation as well; End ignores the second call. An item that
    /// never started has no client, but still ends.
    /// </summary>
    public void Cancel()
    {
        client?.Cancel();
        End(false);
    }

    public void Pause(bool pause)
    {
        // Remembered for the client that a later attempt creates, which Try then pauses at once.
        isPaused = pause;
        client?.Pause(pause);
    }

    /// <summary>
    /// Posted like the other news, so that these fields change on the main thread and in the order
    /// of posting.
    /// </summary>
    void IDownloadEvents.OnStart(string url, long size) => MainThread.Post(() => announcedSize = size);

    void IDownloadTrackerEvents.OnActive(ulong totalBytesReceived, float percentComplete) => MainThread.Post(() =>
    {
        BytesRead = (long)totalBytesReceived;
        EventHelpers.FireEvent(Progressed, this);
    });

    void IDownloadTrackerEvents.OnPaused()
    {
    }

    void IDownloadEvents.OnCancel() => MainThread.Post(() => End(false));

    void IDownloadEvents.OnFailed(Exception? error) => MainThread.Post(() => Retry(error, false));

    void IDownloadEvents.OnComplete() => MainThread.Post(() =>
    {
        // A missing file counts as -1 and so fails against any expected size. Without an expected
        // size nothing is compared and the download counts as complete.
        var size = new FileInfo(targetPath) is { Exists: true } file ? file.Length : -1;
        if (expectedSize > 0 && size != expectedSize)
            Retry(new InvalidDataException($"FileSize Mismatch: {size} != {expectedSize} expected from {url}"), true);
        else
            End(true);
    });

    private void Try()
    {
        client = factory!.CreateDownloadClient(freshAddress ?? url, new BetterFileReceiver(targetPath), this);
        if (isPaused)
            client.Pause(true);
    }

    private void Retry(Exception? error, bool isOutdated)
    {
        // News posted before a cancellation can still arrive after it and must not revive the
        // item.
        if (IsFinal)
            return;
        HOKU.Warn($"Download failed; will retry. {url}", HOKU.Topic.STARTUP, error);
        // Somebody on the way may have kept an older file.
        if (isOutdated)
            freshAddress ??= url + Freshness + DateTime.Now.Ticks;
        UpdateMgr.Inst.DelayedCall(
            MathF.Min(initialDelayBetweenRetries + additionalDelayBetweenSubsequentRetries * retryCounter++, maxDelayBetweenRetries),
            () =>
            {
                // The item may have been cancelled during the wait.
                if (!IsFinal)
                    Try();
            });
    }

    /// <summary>
    /// LorvaneDownloadSet lowers its count of running downloads at each Ended, so the event must
    /// come once. The state is set first, because listeners read it.
    /// </summary>
    private void End(bool isComplete)
    {
        if (IsFinal)
            return;
        (IsFinal, IsComplete, WhenEnded) = (true, isComplete, DateTime.UtcNow);
        EventHelpers.FireEvent(Ended, this);
    }
}
