/*
 * Holds, for each address, the callbacks of those who wait for it and a mark that a load is under
 * way. PortraitUrlToUIImage queues both its callbacks first and then looks at the mark; only a
 * request that finds none sets it and downloads. When the load ends, one of the two queues is run
 * and all that is held for the address is cleared.
 */
using Halcyra.Utils.Events;

/// <summary>Has one download serve all portraits that show the same address.</summary>
public interface IPortraitUrlToUIImageQueueManager
{
    void ProcessSuccessQueue(string url, Sprite sprite);

    void ProcessFailureQueue(string url, string errorMsg);

    bool IsLoadingInProgress(string url);

    void QueueSuccessCallback(string url, Action<Sprite>? callback);

    void QueueFailureCallback(string url, Action<string>? callback);

    void SetLoadingInProgress(string url);
}

public sealed class PortraitUrlToUIImageQueueManager : IPortraitUrlToUIImageQueueManager
{
    private readonly Dictionary<string, Queue<Action<Sprite>?>> successCallbackQueues = [];
    private readonly Dictionary<string, Queue<Action<string>?>> failureCallbackQueues = [];
    private readonly HashSet<string> loadInProgress = [];

    public void ProcessSuccessQueue(string url, Sprite sprite) => Process(successCallbackQueues, url, sprite, "success");

    public void ProcessFailureQueue(string url, string errorMsg) => Process(failureCallbackQueues, url, errorMsg, "failure");

    public bool IsLoadingInProgress(string url) => loadInProgress.Contains(url);

    public void QueueSuccessCallback(string url, Action<Sprite>? callback) => Enqueue(successCallbackQueues, url, callback);

    public void QueueFailureCallback(string url, Action<string>? callback) => Enqueue(failureCallbackQueues, url, callback);

    public void SetLoadingInProgress(string url) => loadInProgress.Add(url);

    private void Process<T>(Dictionary<string, Queue<Action<T>?>> queues, string url, T result, string name)
    {
        // This is the case when the end of a load is reported a second time, since the first
        // report has removed both queues.
        if (!queues.TryGetValue(url, out var queue))
        {
            HOKU.Error($"PortraitUrlToUIImageQueueManager does not have a {name} queue to process", HOKU.Topic.URL_TO_IMAGE);
            return;
        }
        // The queue and the mark are still in place while callbacks run. One that asks for the
        // same address again joins this queue and is served in the same loop, without another
        // download.
        while (queue.TryDequeue(out var callback))
            EventHelpers.FireEvent(callback, result);
        ResetLoadingProgress(url);
    }

    private static void Enqueue<T>(Dictionary<string, Queue<Action<T>?>> queues, string url, Action<T>? callback)
    {
        if (!queues.TryGetValue(url, out var queue))
            queues.Add(url, queue = new Queue<Action<T>?>());
        queue.Enqueue(callback);
    }

    private void ResetLoadingProgress(string url)
    {
        // Both queues go, whichever was run. After a success, the failure callbacks of the same
        // requests would otherwise wait on and run when a later load of the address fails.
        successCallbackQueues.Remove(url);
        failureCallbackQueues.Remove(url);
        loadInProgress.Remove(url);
    }
}
