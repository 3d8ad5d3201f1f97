using System.Collections;

namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>
/// Fetches the live configuration at the start and whenever the program comes back, and applies it again each time a row's window opens or
/// closes. Without the backend, the last payload that it signed serves.
/// </summary>
public sealed class LiveOpsSystem : ILiveOpsSystem, IDisposable
{
    /// <summary>While a payload with a wrong signature is offered, it is asked for ever more seldom, but at least as often as this.</summary>
    private const float LongestPause = 600;

    /// <summary>A wait for days is cut up, since the clock may be set and the machine may sleep.</summary>
    private const double LongestWait = 60;

    /// <summary>The backend tells of this and the next week. Whoever leaves the program open asks for more in time.</summary>
    private static readonly TimeSpan LongestSilence = TimeSpan.FromHours(12);

    /// <summary>What features remember of their tables.</summary>
    private static readonly Action[] CachesOfFeatures =
    [
        static () => Locator.Inst.GetRequiredService<ISeasonalEventConfig>().ClearCache(),
        static () => Locator.Inst.GetRequiredService<IClubSeasonalEventDB>().ClearCache(),
        static () => Locator.Inst.GetRequiredService<IEndlessOfferConfigDB>().ClearCache(),
        static () => Locator.Inst.GetRequiredService<IDripOfferConfigDB>().ClearCache(),
        static () => Locator.Inst.GetRequiredService<IVidoruvurevDbWrapper>().ClearCache(),
    ];

    private readonly ILiveOpsProfiler _profiler;
    private readonly ILiveOpsConfiguration _config;
    private readonly ILiveOpsCache _liveOpsCache;
    private readonly LiveOpsUpdater _liveOpsUpdater;
    private readonly IApplicationEvents _applicationEvents;
    private readonly ILiveOpsAnalytics _analytics;
    private readonly ILiveOpsDownloaderFactory liveOpsDownloaderFactory;
    private readonly IUpdateMgrService updateMgrService;

    private CoroutineHandle? downloadCoro;
    private CoroutineHandle? reapplyLiveOpsAtTimeCoro;
    private CoroutineHandle? updateLiveOpsFromCache;
    private bool hasBeenDisposed;

    public LiveOpsSystem(ILiveOpsProfiler profiler, ILiveOpsConfiguration config, ILiveOpsCache cache, LiveOpsUpdater updater,
        IApplicationEvents applicationEvents, ILiveOpsAnalytics analytics, ILiveOpsDownloaderFactory liveOpsDownloaderFactory,
        IUpdateMgrService updateMgrService)
    {
        (_profiler, _config, _liveOpsCache, _liveOpsUpdater) = (profiler, config, cache, updater);
        (_applicationEvents, _analytics) = (applicationEvents, analytics);
        (this.liveOpsDownloaderFactory, this.updateMgrService) = (liveOpsDownloaderFactory, updateMgrService);
        applicationEvents.ApplicationResumed += HandleApplicationResumed;
        applicationEvents.ActiveSceneChanged += HandleActiveSceneChanged;
        SceneManager.SceneLoaded += HandleSceneLoaded;
        AssetList.Came += updater.ReachAsset;
        SceneManager.Copied += updater.ReachCopy;
    }

    public bool IsInitialized { get; private set; }

    public float FirstTimeout => 15;

    public Version CurrentVersion => _config.CurrentAppVersion;

    public IReadOnlyDictionary<string, int> ProcessedEnvironmentRows() => _liveOpsUpdater.ProcessedEnvironmentRows();

    public void RestoreAllDataAndResetAllCallbacks() => _liveOpsUpdater.RestoreAllDataAndResetAllCallbacks();

    public void StartDownloadData(bool force)
    {
        if (force || downloadCoro is not { IsDone: false })
            updateMgrService.StartSequence(ref downloadCoro, DoStartDownloadData(force), SequenceType.RealTime);
    }

    public void Dispose()
    {
        if (hasBeenDisposed)
            return;
        hasBeenDisposed = true;
        try
        {
            _liveOpsUpdater.RestoreAllDataAndResetAllCallbacks();
            _applicationEvents.ApplicationResumed -= HandleApplicationResumed;
            _applicationEvents.ActiveSceneChanged -= HandleActiveSceneChanged;
            SceneManager.SceneLoaded -= HandleSceneLoaded;
            AssetList.Came -= _liveOpsUpdater.ReachAsset;
            SceneManager.Copied -= _liveOpsUpdater.ReachCopy;
            downloadCoro?.StopIncludingAllWaitHandles();
            updateLiveOpsFromCache?.StopIncludingAllWaitHandles();
            reapplyLiveOpsAtTimeCoro?.StopIncludingAllWaitHandles();
        }
        catch (Exception exception)
        {
            HOKU.Error("LiveOpsSystem Dispose: LiveOpsSystem was not cleaned up", HOKU.Topic.LIVEOPS, exception);
        }
    }

    private void HandleApplicationResumed()
    {
        if (IsInitialized)
            StartDownloadData(false);
    }

    private void HandleActiveSceneChanged(Scene previous, Scene next) => _liveOpsUpdater.ForgetObjects();

    private void HandleSceneLoaded(Scene scene, LoadMode mode) => _liveOpsUpdater.ReachScene();

    private IEnumerator DoStartDownloadData(bool force)
    {
        IsInitialized &= !force;
        var downloader = liveOpsDownloaderFactory.Create(_profiler, _config, _analytics);
        yield return downloader.StartDownloadData(FirstTimeout, force ? 0 : _liveOpsCache.ServerVersion);
        for (var round = 0; ; round++)
        {
            var isProcessed = false;
            yield return ProcessDownloaderResults(downloader, result => isProcessed = result);
            if (isProcessed)
                yield break;
            // An answer that is no use would only come again at once. The first "no update" is asked about without delay.
            if (!downloader.HasError && (downloader.HasUpdate || round > 0))
                yield return MathF.Min(FirstTimeout * (round + 1), LongestPause);
            yield return downloader.StartDownloadDataWithInfiniteRetries(FirstTimeout);
        }
    }

    private IEnumerator ProcessDownloaderResults(ILiveOpsDownloader downloader, Action<bool> report)
    {
        var isUpToDate = false;
        var isNewPayloadCached = false;
        if (!downloader.HasError && downloader.DownloadedJson is { Length: > 0 } json)
        {
            if (downloader.HasUpdate)
                yield return _liveOpsCache.CacheNewLiveOpsData(json, downloader.DownloadedSignature, () => isNewPayloadCached = true);
            isUpToDate = isNewPayloadCached || !downloader.HasUpdate;
        }
        var isApplied = false;
        var shouldApply = isNewPayloadCached || !IsInitialized;
        // Families of offers that begin in weeks to come were unknown at the start.
        if (isNewPayloadCached && IsInitialized)
            Locator.Inst.GetService<IMultiArmBanditService>()?.ReLoadBandits(null);
        if (shouldApply)
            yield return DoUpdateLiveOpsFromCache(() => isApplied = IsInitialized = true);
        report(isUpToDate && (isApplied || !shouldApply));
    }

    private IEnumerator DoUpdateLiveOpsFromCache(Action? success)
    {
        yield return _liveOpsCache.LoadOldLiveopsFromCache();
        if (_liveOpsCache.LiveOpsData == null)
            yield break;
        _analytics.SendUpdateLiveOpsEvent(_liveOpsCache.ServerVersion);
        yield return _liveOpsUpdater.DoUpdateLiveOps(_liveOpsCache.LiveOpsData);
        _liveOpsCache.ReleaseLiveOpsData();

        reapplyLiveOpsAtTimeCoro?.StopIncludingAllWaitHandles();
        reapplyLiveOpsAtTimeCoro = null;
        var newsAt = CurrentTime.Now() + LongestSilence;
        var reapplyAt = _liveOpsUpdater.earliestEventTime < newsAt ? _liveOpsUpdater.earliestEventTime : newsAt;
        reapplyLiveOpsAtTimeCoro = updateMgrService.StartSequence(DoReapplyLiveOpsAtTime(reapplyAt), SequenceType.RealTime);
        NotifyFeaturesOfLiveOpsUpdate();
        success?.Invoke();
    }

    private IEnumerator DoReapplyLiveOpsAtTime(DateTime reApplyTime)
    {
        while (TimeUtils.SubtractTimes(reApplyTime, CurrentTime.Now()).TotalSeconds is > 0 and var seconds)
            yield return (float)Math.Min(seconds, LongestWait);
        Log.Info($"Re-apply liveops due to event time coming due: {reApplyTime} > {CurrentTime.Now()}");
        updateMgrService.StartSequence(ref updateLiveOpsFromCache, DoUpdateLiveOpsFromCache(() => StartDownloadData(false)), SequenceType.RealTime);
    }

    private static void NotifyFeaturesOfLiveOpsUpdate()
    {
        Log.Info("NotifyFeaturesOfLiveOpsUpdate");
        foreach (var clear in CachesOfFeatures)
            Guard.Run(clear);
    }
}
