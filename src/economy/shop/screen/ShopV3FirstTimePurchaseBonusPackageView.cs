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
        _isEnabled = service.IsEnabledForShopProductId(product);
        if (_isEnabled)
            extraRewardText?.Text = $"+{service.CalculateExtraRewards(product):n0}";
        container?.SetActive(_isEnabled);
    }

    public bool IsEnabled() => _isEnabled;
}
