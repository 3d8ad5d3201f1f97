/// <summary>Takers of touches by priority; the first that answers true keeps the touch.</summary>
[NotBuilt]
public partial class ChainOfCommand
{
    public delegate bool Callback(TouchRef touch);

    public bool IsExecuting => false;

    public void Subscribe(Callback callback) => Subscribe(callback, SubscriptionPriority.Normal, "");

    public void Subscribe(Callback callback, int priority, string debug)
    {
    }

    public void Unsubscribe(Callback callback)
    {
    }

    public void UnsubscribeAll()
    {
    }

    public void ExecuteCommand(TouchRef touch)
    {
    }
}

public static class SubscriptionPriority
{
    public const int Highest = 20000;
    public const int High = 10000;
    public const int Normal = 0;
    public const int Low = -10000;
    public const int Lowest = -20000;
}
