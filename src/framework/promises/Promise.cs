/*
 * Settles once, by Resolve or by Reject, and hands the value to callbacks. Those given before that
 * wait in one queue for each outcome; those given afterwards run at once, or are dropped if the
 * other outcome has come. ThenDo fills a third queue, which settling leaves alone and only
 * ResolveNext empties.
 */
namespace Promises;

public sealed class Promise : IPromise
{
    private readonly Queue<Action<object?>> deferredResolved = new();
    private readonly Queue<Action<object?>> deferredRejections = new();
    private Queue<Action<object?>> deferredResolvedNext = new();
    private bool resolved;
    private bool rejected;
    private object? resolvedValue;
    private object? rejectedValue;

    public IPromise ThenDo(Action<object?> onFulfillment)
    {
        deferredResolvedNext.Enqueue(onFulfillment);
        return this;
    }

    public void Then(Action onFulfillment) => Then(_ => onFulfillment());

    public void Then(Action<object?> onFulfillment)
    {
        if (resolved)
            onFulfillment(resolvedValue);
        else if (!rejected)
            deferredResolved.Enqueue(onFulfillment);
    }

    public void Then(IPromise onFulfillmentPromise)
    {
        // One that follows late is told that there is a value, but not which.
        if (resolved)
            onFulfillmentPromise.Resolve();
        else
            Then(onFulfillmentPromise.Resolve);
    }

    /// <summary>
    /// A rejection reaches the callback alone; the promise that follows is not settled by it.
    /// </summary>
    public void Then(IPromise onFulfillmentPromise, Action<object?> onRejection)
    {
        Then(onFulfillmentPromise);
        OnRejection(onRejection);
    }

    public void Then(Action<object?> onFulfillment, Action<object?> onRejection)
    {
        Then(onFulfillment);
        OnRejection(onRejection);
    }

    public void Resolve(object? resolveValue = null)
    {
        if (resolved || rejected)
            return;
        // Set before any callback runs: one that calls Then gets the value at once, ahead of those
        // still queued, and one that calls Resolve again changes nothing.
        resolved = true;
        resolvedValue = resolveValue;
        Settle(deferredResolved, resolvedValue);
    }

    public void ResolveNext(object? resolveValue = null)
    {
        // Too early a call is not remembered, but what has been gathered stays for a later one.
        if (!resolved)
            return;
        // Taken out first: who asks again while being told waits for the next time.
        var due = deferredResolvedNext;
        deferredResolvedNext = new Queue<Action<object?>>();
        Run(due, resolvedValue);
    }

    public void Reject(object? rejectValue = null)
    {
        if (resolved || rejected)
            return;
        rejected = true;
        rejectedValue = rejectValue;
        Settle(deferredRejections, rejectedValue);
    }

    private void OnRejection(Action<object?> onRejection)
    {
        if (rejected)
            onRejection(rejectedValue);
        else if (!resolved)
            deferredRejections.Enqueue(onRejection);
    }

    private void Settle(Queue<Action<object?>> callbacks, object? value)
    {
        Run(callbacks, value);
        // Only one outcome can come, so the callbacks for the other are let go here.
        deferredResolved.Clear();
        deferredRejections.Clear();
    }

    private static void Run(Queue<Action<object?>> callbacks, object? value)
    {
        while (callbacks.TryDequeue(out var callback))
            callback(value);
    }
}
