/*
 * Shows the offer of a boost in a popup and hands the player's answer back through two callbacks.
 * Whoever opens it must call Initialize, which stores the callbacks, listens to the back button
 * and fills in the texts from the boost's config. The popup itself neither buys nor closes.
 */
using System.Globalization;

public interface IQuestBoostPurchaseUi
{
    void Initialize(Action onCancel, Action onPurchase);
}

/// <summary>Says what a boost does and costs, before the store is asked.</summary>
public sealed class QuestBoostPurchaseUi : ValidatedMonoBehaviour, IQuestBoostPurchaseUi
{
    private const string Context = "QuestBoostPurchaseUi";

    public BetterButton ExitButton = null!;
    public BetterButton PurchaseButton = null!;
    public Label Price = null!;
    public Label Description = null!;

    private BackButtonGuard? backButton;

    public Action? OnCancel { get; private set; }

    public Action? OnPurchase { get; private set; }

    public bool Initialized { get; private set; }

    public void Initialize(Action onCancel, Action onPurchase)
    {
        (OnCancel, OnPurchase, Initialized) = (onCancel, onPurchase, true);
        backButton = new BackButtonGuard(Services.Of<IHardwareEventUtils>(), Context);
        backButton.Listen(ClickedCancel);
        var config = Controllers.QuestBoost.Config;
        Description.Text = Describe(config.HoursToBuy, config.MinutesToBuy);
        if (IAPProducts.GetProduct(config.ProductId) is { } product)
            Price.Text = product.DisplayPrice;
        else
            HOKU.Error("Null product for Quest Booster.  From Iap Product: {info1}", HOKU.Topic.IAP, config.ProductId);
    }

    /// <summary>
    /// The back button ends up here too; before Initialize there is no callback and nothing
    /// happens.
    /// </summary>
    public void ClickedCancel() => OnCancel?.Invoke();

    public void ClickedPurchase() => OnPurchase?.Invoke();

    protected override void OnDestroyed() => backButton?.Release();

    internal static string Describe(int hours, int minutes)
    {
        // Picks the text by what isn't zero: 2 and 0 give "_hours" with "2", 0 and 30 give
        // "_minutes" with "30", and 1 and 30 give "_hours_minutes" with both. Two zeros fall to
        // the last case too.
        var (key, numbers) = (hours, minutes) switch
        {
            (not 0, 0) => ("_hours", new[] { hours }),
            (0, not 0) => ("_minutes", [minutes]),
            _ => ("_hours_minutes", [hours, minutes]),
        };
        return Text.Inst.TranslateIfContains("double_your_rewards_body" + key, Array.ConvertAll(numbers, static number => number.ToString(CultureInfo.InvariantCulture)));
    }
}
