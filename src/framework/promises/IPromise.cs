namespace Promises;

/// <summary>A value that comes once, or never. Callbacks run at once where it is there, and in their order when it comes.</summary>
public interface IPromise
{
    /// <summary>Waits for the next <see cref="ResolveNext"/>, whatever has happened before.</summary>
    IPromise ThenDo(Action<object?> onFulfillment);

    void Then(Action onFulfillment);

    void Then(Action<object?> onFulfillment);

    void Then(IPromise onFulfillmentPromise);

    void Then(IPromise onFulfillmentPromise, Action<object?> onRejection);

    void Then(Action<object?> onFulfillment, Action<object?> onRejection);

    /// <summary>Does nothing once the promise is resolved or rejected.</summary>
    void Resolve(object? resolveValue = null);

    /// <summary>Runs what <see cref="ThenDo"/> has gathered, with the value of the first resolution.</summary>
    void ResolveNext(object? resolveValue = null);

    void Reject(object? rejectValue = null);
}
