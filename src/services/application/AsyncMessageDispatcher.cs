using System.Collections;
using System.Collections.Concurrent;
using Vexo.Api;

/// <summary>What became of something that took its time: a value, or what went wrong.</summary>
public sealed class AsyncCallResult<T>
{
    private readonly T? result;

    public AsyncCallResult(T result) => this.result = result;

    public AsyncCallResult(Exception exception) => Exception = Validation.CheckNotNull(exception, nameof(exception));

    public Exception? Exception { get; }

    /// <exception cref="System.Exception">What went wrong.</exception>
    public T Result => Exception == null ? result! : throw Exception;

    public bool Succeeded => Exception == null;

    public bool WasCanceled => Exception is OperationCanceledException;

    public override string ToString() => Exception?.ToString() ?? result?.ToString() ?? "(null)";
}

/// <summary>Hands results over on the main thread, one a frame and in order. Any thread may bring them.</summary>
public sealed class AsyncMessageDispatcher
{
    private readonly ConcurrentQueue<Action> dispatchList = new();
    private volatile bool isStopped;

    public AsyncMessageDispatcher(ICoroutineService coroutineService) => coroutineService.StartCoroutine("Async Message Dispatcher", Deliver());

    public void Dispatch<T>(Action<AsyncCallResult<T>> resultHandler, AsyncCallResult<T> callResult)
    {
        if (isStopped)
            throw new InvalidOperationException($"{nameof(AsyncMessageDispatcher)} is not active and unable to dispatch");
        dispatchList.Enqueue(() => resultHandler(callResult));
    }

    /// <summary>What waits is still handed over.</summary>
    public void Stop() => isStopped = true;

    private IEnumerator Deliver()
    {
        while (!isStopped || !dispatchList.IsEmpty)
        {
            yield return null;
            if (!dispatchList.TryDequeue(out var message))
                continue;
            try
            {
                message();
            }
            catch (Exception exception)
            {
                Log.Warning($"Async Dispatch Exception: {exception}");
            }
        }
    }
}
