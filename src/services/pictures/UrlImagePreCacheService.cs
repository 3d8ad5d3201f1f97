/*
 * Works off a queue of picture downloads with a fixed number of places. PreCacheImage adds a
 * routine, StartNext fills the free places, and Run gives its place back at the end and calls
 * StartNext again, so the queue empties without further requests.
 */
using System.Collections;

/// <summary>Fetches pictures into files for those who want many of them some time, two at once.</summary>
public interface IUrlImagePreCacheService
{
    void PreCacheImage(string url, string path, Action? onSuccess, Action? onFailure, int cacheExpiration, string cacheReason);
}

public sealed class UrlImagePreCacheService(IUpdateMgrService updateMgrService) : IUrlImagePreCacheService
{
    private const int MostAtOnce = 2;
    private const int LongQueue = 20;
    private const int FarTooLong = 30;

    private readonly Queue<IEnumerator> waiting = [];
    private int running;
    private bool warningFired;
    private bool errorFired;

    public void PreCacheImage(string url, string path, Action? onSuccess, Action? onFailure, int cacheExpiration, string cacheReason)
    {
        waiting.Enqueue(UrlToUIImage.DoPreCacheImage(url, path, onSuccess, onFailure, cacheExpiration, cacheReason));
        StartNext();
        // Comes after StartNext, so that only those still waiting count. If no download ends
        // meanwhile, the 22nd request is the first to find 20 waiting.
        Watch();
    }

    /// <summary>Each is said once, until the queue is short again.</summary>
    private void Watch()
    {
        var message = $"UrlImagePreCacheService:QueueWatcher - Queue size is greater than:{waiting.Count}";
        if (waiting.Count >= FarTooLong && !errorFired)
            HOKU.Error(message, HOKU.Topic.NONE);
        else if (waiting.Count is >= LongQueue and < FarTooLong && !warningFired)
            HOKU.Warn(message);
        // This must be set before errorFired, which reads it. Lengths of 30, 29 and 30 at
        // successive requests log one error, because the flag holds until fewer than 20 wait; 30,
        // 19 and 30 log two.
        warningFired = waiting.Count >= LongQueue;
        errorFired = waiting.Count >= FarTooLong || errorFired && warningFired;
    }

    private void StartNext()
    {
        while (running < MostAtOnce && waiting.TryDequeue(out var next))
        {
            // Counted before the start, because a routine may end within StartSequence and lower
            // the number again.
            running++;
            updateMgrService.StartSequence(Run(next));
        }
    }

    private IEnumerator Run(IEnumerator download)
    {
        // Set up before the download is yielded, so that a failed download gives its place back
        // too. At shutdown nothing new is started.
        yield return new RunAfterCurrentCoroutine(failure =>
        {
            running--;
            if (failure is not UpdateManagerShutdownException)
                StartNext();
        });
        yield return download;
    }
}
