/// <summary>Celebrates several rewards at once. Until it is built a dialog lists them.</summary>
[NotBuilt]
public abstract partial class BaseRewardCollectionCelebrationView
{
    public virtual void ShowUI(List<RewardItem> rewards, long prevCoinBalance, string transactionId, string offerSource,
        List<RewardItem>? bonusRewards, string bonusRewardText, Action? onDidFinishShowCallback, Action? onDidStartHideCallback,
        Action? onDidFinishHideCallback, bool showCoinsUI)
    {
        // Bonus rewards follow the others in a single list, and null counts as none: two rewards
        // and one bonus give three entries. The coin balance, the ids, the bonus text and
        // showCoinsUI have no effect here.
        new RewardClaimCenterWrapper().ShowClaimResultsInGenericDialog([.. rewards, .. bonusRewards ?? []]);
        // The callbacks keep the order of a real show, but all three run as soon as the dialog
        // call returns, so they don't tell when the player closes it.
        onDidFinishShowCallback?.Invoke();
        onDidStartHideCallback?.Invoke();
        onDidFinishHideCallback?.Invoke();
    }
}

[NotBuilt]
public partial class MultiRewardCollectionCelebrationView : BaseRewardCollectionCelebrationView
{
    /// <summary>
    /// Nothing is loaded, so action runs with a new view before this returns, and the two flags
    /// have no effect.
    /// </summary>
    public static void LoadAndCall(Action<MultiRewardCollectionCelebrationView?> action, bool callOnFailure, bool activityIndicator) => action(new());
}

[NotBuilt]
public partial class PurchaseCelebrationView : BaseRewardCollectionCelebrationView
{
    public static void LoadAndCall(Action<PurchaseCelebrationView?> action, bool callOnFailure, bool activityIndicator) => action(new());
}

[GameService]
public interface ICelebrationFeatureConfigWrapper
{
    bool IsPurchaseCelebrationActive();
}

/// <summary>Tells how far the celebration of a purchase is.</summary>
[GameService]
public interface IPurchaseCelebrationEventService
{
    event Action? PurchaseCelebrationShowFinished;

    event Action? PurchaseCelebrationHideFinished;
}
