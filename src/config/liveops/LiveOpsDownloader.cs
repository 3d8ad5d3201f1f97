using System.Collections;
using System.Diagnostics;
using System.Globalization;

namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>Asks the backend for the live configuration. What it tells is always of the last attempt.</summary>
public interface ILiveOpsDownloader
{
    /// <summary>One attempt, or the one that is running. The backend answers only with something newer than the given version; 0 asks for all.</summary>
    CoroutineHandle StartDownloadData(float timeout, long serverVersion);

    /// <summary>Until one attempt comes through; each may take longer than the one before.</summary>
    IEnumerator StartDownloadDataWithInfiniteRetries(float firstTimeout);

    bool HasError { get; }

    CompressedString? DownloadedJson { get; }

    bool HasUpdate { get; }

    string? DownloadedSignature { get; }
}

public interface ILiveOpsDownloaderFactory
{
    ILiveOpsDownloader Create(ILiveOpsProfiler profiler, ILiveOpsConfiguration config, ILiveOpsAnalytics analytics);
}

public sealed class LiveOpsDownloaderIntegrated(ILiveOpsProfiler profiler, ILiveOpsConfiguration config, ILiveOpsAnalytics analytics,
    IIntegratedNetwork network, IUpdateMgrService updateMgrService) : ILiveOpsDownloader
{
    private const string RESPONSE_NO_UPDATE = "no update";
    private const long SERVER_VERSION_LATEST = 0;

    /// <summary>From then on a backend that refuses at once is left in peace for a while.</summary>
    private const int ErrorsBeforePause = 5;

    private CoroutineHandle? downloadCoro;
    private bool isTimedOut;

    public Exception? CaughtException { get; private set; }

    public bool HasError => CaughtException != null;

    public CompressedString? DownloadedJson { get; private set; }

    public string? DownloadedSignature { get; private set; }

    public bool HasUpdate => DownloadedJson?.Equals(RESPONSE_NO_UPDATE) != true;

    public CoroutineHandle StartDownloadData(float timeout, long serverVersion)
    {
        if (downloadCoro is not { IsDone: false })
            downloadCoro = updateMgrService.StartSequence(DoDownloadData(timeout, serverVersion), SequenceType.RealTime);
        return downloadCoro;
    }

    public IEnumerator StartDownloadDataWithInfiniteRetries(float firstTimeout)
    {
        for (var errors = 1; ; errors++)
        {
            var timeout = firstTimeout * errors;
            yield return StartDownloadData(timeout, SERVER_VERSION_LATEST);
            if (CaughtException == null)
                yield break;
            if (errors < ErrorsBeforePause || isTimedOut)
                continue;
            Log.Exception(CaughtException);
            yield return timeout;
        }
    }

    private IEnumerator DoDownloadData(float timeout, long serverVersion)
    {
        (CaughtException, DownloadedJson, DownloadedSignature, isTimedOut) = (null, null, null, false);
        yield return new CoroutineExceptionHandler(exception => CaughtException = exception);
        var watch = Stopwatch.StartNew();
        var request = CreateWWWRequest(serverVersion, timeout);
        while (!request.IsCompleted)
            yield return null;
        var time = watch.ElapsedMilliseconds;
        if (request.Exception?.InnerException is { } failure)
        {
            isTimedOut = failure is TimeoutException;
            if (isTimedOut)
                analytics.SendLiveopsDownloadedEvent("timed_out", time, null);
            throw new IOException(isTimedOut ? "liveops timed out" : $"live ops data error: {failure.Message}", failure);
        }
        var answer = request.Result;
        DownloadedJson = answer.HasUpdate ? answer.Json : RESPONSE_NO_UPDATE;
        DownloadedSignature = answer.HasUpdate ? answer.Signature : null;
        analytics.SendLiveopsDownloadedEvent(answer.HasUpdate ? "downloaded" : "no_update", time, null);
    }

    private Task<lorvane.liveops.compressed.LiveOpsResponse> CreateWWWRequest(long serverVersion, float timeout)
    {
        using var sample = profiler.Watch("DownloadData make URL");
        var environment = config.GetEnvironmentParams();
        return network.Api<lorvane.liveops.compressed>()
            .Get(config.CurrentAppVersion.ToString(), environment["platform"], environment["environment"],
                serverVersion.ToString(CultureInfo.InvariantCulture), DateTime.Now)
            .Exec(new RetryPolicy([timeout]));
    }

    public sealed class Factory(IIntegratedNetwork network, IUpdateMgrService updateMgrService) : ILiveOpsDownloaderFactory
    {
        public ILiveOpsDownloader Create(ILiveOpsProfiler profiler, ILiveOpsConfiguration config, ILiveOpsAnalytics analytics) =>
            new LiveOpsDownloaderIntegrated(profiler, config, analytics, network, updateMgrService);
    }
}
