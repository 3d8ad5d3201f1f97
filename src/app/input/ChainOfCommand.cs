/// <summary>Offers a touch to subscribers, the greater priority first. Each may pass it on with true or end the round with false.</summary>
public sealed class ChainOfCommand
{
    private readonly List<Subscriber> subscribers = [];

    // Changes during a round take effect after it.
    private readonly List<Callback> removeQueue = [];
    private readonly List<Subscriber> addQueue = [];

    public delegate bool Callback(TouchRef touch);

    public bool IsExecuting { get; private set; }

    public void Subscribe(Callback callback) => Subscribe(callback, SubscriptionPriority.Normal, "");

    /// <summary>Who subscribes again with another priority moves there. The text is for debugging only.</summary>
    public void Subscribe(Callback callback, int priority, string debug)
    {
        var subscriber = new Subscriber(callback, priority, debug);
        if (IsExecuting)
        {
            addQueue.Add(subscriber);
            return;
        }
        if (subscribers.Exists(one => one.Callback == callback && one.Priority == priority))
            return;
        Unsubscribe(callback);
        var place = subscribers.FindIndex(one => one.Priority < priority);
        subscribers.Insert(place < 0 ? subscribers.Count : place, subscriber);
    }

    public void Unsubscribe(Callback callback)
    {
        if (IsExecuting)
            removeQueue.Add(callback);
        else if (subscribers.FindIndex(one => one.Callback == callback) is >= 0 and var found)
            subscribers.RemoveAt(found);
    }

    public void UnsubscribeAll()
    {
        subscribers.Clear();
        removeQueue.Clear();
        addQueue.Clear();
    }

    public void ExecuteCommand(TouchRef touch)
    {
        if (IsExecuting)
            return;
        IsExecuting = true;
        try
        {
            for (var i = 0; i < subscribers.Count; i++)
                if (!removeQueue.Contains(subscribers[i].Callback) && !subscribers[i].Callback(touch))
                    break;
        }
        finally
        {
            IsExecuting = false;
            ApplyChanges();
        }
    }

    private void ApplyChanges()
    {
        removeQueue.ForEach(Unsubscribe);
        addQueue.ForEach(one => Subscribe(one.Callback, one.Priority, one.Debug));
        removeQueue.Clear();
        addQueue.Clear();
    }

    private sealed record Subscriber(Callback Callback, int Priority, string Debug);
}

public static class SubscriptionPriority
{
    public const int Highest = 20000;
    public const int High = 10000;
    public const int Normal = 0;
    public const int Low = -10000;
    public const int Lowest = -20000;
}
