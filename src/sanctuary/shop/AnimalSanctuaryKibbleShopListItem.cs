/*
 * Shows one offer of the kibble shop and leads to its confirmation. Init stores the offer and the
 * services that ConfirmationPressed hands on, so it has to run before the button is used. It also
 * asks after an earlier purchase of the same offer that got no answer, so opening the shop is
 * enough to settle it.
 */
using System.Globalization;

public interface IAnimalSanctuaryKibbleShopListItem
{
    void Init(IAnimalSanctuaryShopItemConfig shopItemConfig, IAnimalSanctuaryManager manager, IAnimalSanctuaryUtils utils, IAnimalSanctuaryKibbleShopView view,
        string habitatType);
}

/// <summary>One size of food.</summary>
public class AnimalSanctuaryKibbleShopListItem : Component, IAnimalSanctuaryKibbleShopListItem
{
    public Label? kibbleAmount;
    public Label? pawsButtonText;
    public BetterButton? pawsButton;
    public Image? kibbleImage;

    /// <summary>
    /// Null until Init, as are the three fields below; nothing here checks for that.
    /// </summary>
    private IAnimalSanctuaryShopItemConfig _shopItemConfig = null!;
    private IAnimalSanctuaryManager _manager = null!;
    private IAnimalSanctuaryUtils _utils = null!;
    private IAnimalSanctuaryKibbleShopView _view = null!;
    private string _habitatType = "";

    public void Init(IAnimalSanctuaryShopItemConfig shopItemConfig, IAnimalSanctuaryManager manager, IAnimalSanctuaryUtils utils,
        IAnimalSanctuaryKibbleShopView view, string habitatType)
    {
        (_shopItemConfig, _manager, _utils, _view, _habitatType) = (shopItemConfig, manager, utils, view, habitatType);
        kibbleAmount.OrNull()?.Text = shopItemConfig.Amount.ToString(CultureInfo.InvariantCulture);
        pawsButtonText.OrNull()?.Text = shopItemConfig.PawsToPurchase.ToString(CultureInfo.InvariantCulture);
        // The picture is chosen by the amount of the offer and set before the next step, which
        // passes it on for a celebration.
        kibbleImage.OrNull()?.Sprite = Services.Of<IRewardVisualCfg>().GetConfigForAnimalSanctuaryKibble(shopItemConfig.Amount).Sprite;
        AnimalSanctuaryShopConfirmationView.HearOfLastPurchase(shopItemConfig, manager, kibbleImage.OrNull()?.Sprite);
    }

    /// <summary>Wired to its button.</summary>
    public void ConfirmationPressed()
    {
        // Hands on the sprite that the image shows right now, or null if there is no image, so the
        // confirmation shows the same picture as the list.
        _view.ShowConfirmationView(_shopItemConfig, _manager, _utils, kibbleImage.OrNull()?.Sprite, _habitatType);
        Services.Of<IAnimalSanctuaryAnalytics>().KibbleOfferClicked(_habitatType, _shopItemConfig.Id);
    }
}
