using System.Collections;

/// <summary>Fetches pictures into files for those who want many of them some time, two at once.</summary>
[GameService]
public interface IUrlImagePreCacheService
{
    void PreCacheImage(string url, string path, Action? onSuccess, Action? onFailure, int cacheExpiration, string cacheReason);
}

public sealed class UrlImagePreCacheService(IUpdateMgrService updateMgrService) : IUrlImagePreCacheService
{
    private const int MostAtOnce = 2;
    private const int LongQueue = 20;

    private readonly Queue<IEnumerator> waiting = [];
    private int running;
    private bool warningFired;

    public void PreCacheImage(string url, string path, Action? onSuccess, Action? onFailure, int cacheExpiration, string cacheReason)
    {
        waiting.Enqueue(UrlToUIImage.DoPreCacheImage(url, path, onSuccess, onFailure, cacheExpiration, cacheReason));
        StartNext();
        if (waiting.Count >= LongQueue && !warningFired)
            HOKU.Warn($"UrlImagePreCacheService:QueueWatcher - Queue size is greater than:{waiting.Count}");
        warningFired = waiting.Count >= LongQueue;
    }

    private void StartNext()
    {
        while (running < MostAtOnce && waiting.TryDequeue(out var next))
        {
            running++;
            updateMgrService.StartSequence(Run(next));
        }
    }

    private IEnumerator Run(IEnumerator download)
    {
        yield return new RunAfterCurrentCoroutine(failure =>
        {
            running--;
            if (failure is not UpdateManagerShutdownException)
                StartNext();
        });
        yield return download;
    }
}
