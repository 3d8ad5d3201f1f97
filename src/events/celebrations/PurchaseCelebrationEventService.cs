/// <summary>Tells others when a purchase has been celebrated.</summary>
public interface IPurchaseCelebrationEventService
{
    event Action PurchaseCelebrationShowFinished;

    event Action PurchaseCelebrationHideFinished;

    /// <summary>
    /// Called by PurchaseCelebrationView when its show has finished; listeners subscribe to the
    /// event instead.
    /// </summary>
    void OnPurchaseCelebrationShowFinished();

    void OnPurchaseCelebrationHideFinished();
}

public class PurchaseCelebrationEventService : IPurchaseCelebrationEventService
{
    public event Action? PurchaseCelebrationShowFinished;

    public event Action? PurchaseCelebrationHideFinished;

    /// <summary>
    /// Handlers run before this returns, and an exception in one stops those after it and reaches
    /// the caller. Without subscribers nothing happens.
    /// </summary>
    public void OnPurchaseCelebrationShowFinished() => PurchaseCelebrationShowFinished?.Invoke();

    public void OnPurchaseCelebrationHideFinished() => PurchaseCelebrationHideFinished?.Invoke();
}
