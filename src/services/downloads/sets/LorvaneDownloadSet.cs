using System.Collections;
using Halcyra.Utils.Events;

/// <summary>
/// The files that a game lacks. They come one after the other in the background; what somebody waits for goes first and beside the others, and
/// what nobody needs yet is held back. A listener's fault stops neither the next file nor the end.
/// </summary>
public sealed class LorvaneDownloadSet(IWebRequestFactory webRequestFactory)
{
    private const int maxConcurrentHighPriorityDownloads = 3;
    private const int maxConcurrentBackgroundDownloads = 1;
    private const float delayBetweenBackgroundDownloads = 0.1f;
    private const float LeastProgress = 0.01f;

    private readonly List<LorvaneDownloadItem> items = [];
    private readonly List<LorvaneDownloadItem> bumped = [];
    private readonly List<LorvaneDownloadItem> background = [];
    private readonly List<LorvaneDownloadItem> paused = [];
    private CoroutineHandle? downloadCoro;
    private int numCurrentlyDownloading;
    private bool dependenciesReady;
    private bool isPaused;
    private float lastUpdatePercent;

    public event Action<LorvaneDownloadSet>? Update;

    public event Action<LorvaneDownloadItem>? ItemComplete;

    public event Action<LorvaneDownloadSet>? DownloadComplete;

    public IReadOnlyList<LorvaneDownloadItem> DownloadItems => items;

    /// <summary>Nothing more comes of it. What still waited never ends, so that nobody takes the set for one that has failed.</summary>
    public bool IsCancelled { get; private set; }

    public bool IsComplete { get; private set; }

    public bool IsDoneOrPaused => numCurrentlyDownloading == 0 && bumped.Count + background.Count == 0;

    /// <summary>From 0 to 1, of all that isn't held back.</summary>
    public float PercentComplete
    {
        get
        {
            var wanted = items.Except(paused).ToArray();
            var sum = wanted.Sum(static item => Math.Max(0, item.Size));
            return sum == 0 ? 1 : (float)wanted.Where(static item => !item.IsFinal || item.IsComplete).Sum(static item => item.BytesRead) / sum;
        }
    }

    public void Add(LorvaneDownloadItem item) => items.Add(item);

    public void Start()
    {
        foreach (var item in items)
        {
            item.Progressed += _ => Tell();
            item.Ended += Finish;
        }
        background.AddRange(items);
        if (items.Count == 0)
            Complete();
        else
            UpdateMgr.Inst.StartSequence(ref downloadCoro, DoDownloadItems());
    }

    /// <summary>What begins with the name goes before all that isn't under way yet.</summary>
    public void BumpPriority(string assetName)
    {
        Move(background, bumped, assetName);
        Move(paused, bumped, assetName);
    }

    /// <summary>Somebody may wait for what has gone first; it stays.</summary>
    public void PauseAsset(string assetName) => Move(background, paused, assetName);

    public void UnpauseAsset(string assetName) => Move(paused, background, assetName);

    /// <summary>What hasn't begun waits, too.</summary>
    public void Pause(bool pause)
    {
        isPaused = pause;
        foreach (var item in items)
            item.Pause(pause);
    }

    public void Cancel()
    {
        IsCancelled = true;
        downloadCoro?.StopIncludingAllWaitHandles();
        foreach (var item in items.Where(static item => item.WhenStarted != default))
            item.Cancel();
    }

    private static void Move(List<LorvaneDownloadItem> from, List<LorvaneDownloadItem> to, string assetName)
    {
        var meant = from.FindAll(item => item.DoesAssetNameStartWith(assetName));
        from.RemoveAll(meant.Contains);
        to.AddRange(meant);
    }

    private IEnumerator DoDownloadItems()
    {
        while (bumped.Count + background.Count + paused.Count > 0)
        {
            if (TakeNext() is { } next)
            {
                numCurrentlyDownloading++;
                next.Start(webRequestFactory);
            }
            else
                yield return delayBetweenBackgroundDownloads;
        }
    }

    private LorvaneDownloadItem? TakeNext()
    {
        var queue = bumped.Count > 0 ? bumped : background;
        if (isPaused || queue.Count == 0 || numCurrentlyDownloading >= (queue == bumped ? maxConcurrentHighPriorityDownloads : maxConcurrentBackgroundDownloads))
            return null;
        var next = queue[0];
        if (queue == background && !AreDependenciesReady() && !next.DoesAssetNameStartWith(JornAssetBundleManager.manifestAssetBundleName))
            return null;
        queue.RemoveAt(0);
        return next;
    }

    /// <summary>One question late, so that what is not needed yet can be held back first.</summary>
    private bool AreDependenciesReady()
    {
        var wereReady = dependenciesReady;
        dependenciesReady = JornAssetBundleManager.AreDependenciesReady();
        return wereReady;
    }

    private void Finish(LorvaneDownloadItem item)
    {
        numCurrentlyDownloading--;
        EventHelpers.FireEvent(ItemComplete, item);
        if (items.TrueForAll(static one => one.IsFinal))
            Complete();
    }

    private void Tell()
    {
        if (PercentComplete is var percent && percent < lastUpdatePercent + LeastProgress)
            return;
        lastUpdatePercent = percent;
        EventHelpers.FireEvent(Update, this);
    }

    private void Complete()
    {
        if (IsComplete)
            return;
        IsComplete = true;
        Tell();
        EventHelpers.FireEvent(DownloadComplete, this);
    }
}
