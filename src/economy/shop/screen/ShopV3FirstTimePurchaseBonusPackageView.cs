public interface IShopV3FirstTimePurchaseBonusPackageView
{
    void InitializeIfApplicable(ShopItem product);

    bool IsEnabled();
}

/// <summary>Says how much more an item gives the first time that it is bought.</summary>
public class ShopV3FirstTimePurchaseBonusPackageView : Component, IShopV3FirstTimePurchaseBonusPackageView
{
    public GameObject? container;
    public Label? extraRewardText;

    private IFirstTimePurchaseBonusService? service;
    private bool _isEnabled;

    public void InitializeIfApplicable(ShopItem product)
    {
        service ??= Services.Of<IFirstTimePurchaseBonusService>();
        // A sale may give as much already.
        var extra = service.IsEnabledForShopProductId(product) ? service.CalculateExtraRewards(product) : 0;
        _isEnabled = extra > 0;
        extraRewardText?.Text = $"+{extra:n0}";
        container?.SetActive(_isEnabled);
    }

    public bool IsEnabled() => _isEnabled;
}
