/*
 * Fills one bundle's card and sells it. Initialize resets the card, then shows the price, the
 * thanks and the content of the gift box. Thanks and box lines share one counter, itemCount, so it
 * must go back to zero first, and the thanks must come before the box. AddLine makes rows until
 * maxItemsPerCard is reached and then shows the button for more, which opens the same bundle in a
 * larger view. Purchase runs apart from all this and needs only the bundle that Initialize kept.
 */
using System.Collections;
using System.Globalization;

/// <summary>A bundle: the box that everybody gets, what is always in it, and what it costs.</summary>
public class GiftShopListItemController : Component
{
    /// <summary>
    /// The longest wait for a purchase, handed to WaitWithTimeout in DoPurchase.
    /// </summary>
    private const float PurchasePatience = 20;

    /// <summary>The thanks take the place of so many lines.</summary>
    private const int LinesForThanks = 2;

    public Label? priceUIText;
    public Label? title;

    [OptionalReference]
    public Label? valueText;

    [OptionalReference]
    public GameObject? valueGroup;

    /// <summary>While gifts are doubled.</summary>
    public GameObject? doubler;
    public Label? coinsPerThankText;
    public GameObject? myGiftGroup;

    /// <summary>Shows what found no room.</summary>
    [OptionalReference]
    public BetterButton? moreBtn;
    public Animator? giftbox;
    public Image? giftboxImage;
    public Transform? clubContent;
    public GameObject? contentTemplate;
    /// <summary>
    /// Counts lines, not rows: the thanks use up LinesForThanks of them without being a row under
    /// clubContent.
    /// </summary>
    public int maxItemsPerCard = 4;

    private GiftShopBundleCfg bundle = null!;
    /// <summary>
    /// Lines taken so far. It stops at maxItemsPerCard, because AddLine raises it only for a row
    /// that it really makes.
    /// </summary>
    private int itemCount;

    private static GiftBoxDBCfg? Boxes => GiftBoxDBCfg.Inst;

    public void Initialize(GiftShopBundleCfg bundleCfg)
    {
        (bundle, itemCount) = (bundleCfg, 0);
        title!.Text = Text.Inst.TranslateIfContains(bundle.title);
        // A card can be filled again, so the sign from the last bundle goes first; AddLine brings
        // it back if this one has too much.
        moreBtn.OrNull()?.GameObject.SetActive(false);
        doubler!.SetActive(GiftShopDBCfg.Inst?.GetGiftShop(false)?.GiftShopSaleType == GiftShopSaleType.CDG);
        ShowPrice();
        ShowThanks();
        foreach (var old in clubContent!.Children.ToList())
            Destroy(old.GameObject);
        if (Boxes?.GetGiftBoxById(GiftShopDBCfg.Inst!.GetItemCfgByItemId(bundle.itemForMembers)?.giftboxId) is { } box)
            ShowBox(box);
    }

    /// <summary>
    /// The shop plays "hide" through this on each card while it closes.
    /// </summary>
    public void PlayGiftbox(string state) => AnimatorHelper.PlayAnimation(giftbox, state);

    /// <summary>Wired to the box and to the sign for more.</summary>
    public void OnClickMore()
    {
        // Blocked until the view has loaded, so that impatient taps don't ask for it several
        // times.
        moreBtn.OrNull()?.Interactable = false;
        GiftShopBundleViewUIController.LoadAndCall(view =>
        {
            moreBtn.OrNull()?.Interactable = true;
            // Loading takes time, and by its end either the view or this card may be gone.
            if (!view.Exists() || !this.Exists())
                return;
            view.row!.Initialize(bundle);
            view.Show();
        });
    }

    /// <summary>Wired to the price.</summary>
    public void Purchase()
    {
        UIAnalyticHelper.SendLegacyUIEvent("club_shop", "click_buy", bundle.bundleId, "", "");
        // DoPurchase is static and gets the bundle as an argument, so nothing it does while
        // waiting reads this card.
        UpdateMgr.Inst.StartSequence(DoPurchase(bundle));
    }

    private static IEnumerator DoPurchase(GiftShopBundleCfg bundle)
    {
        // Two things stop a purchase with a warning only: the shop's buttons must not respond now,
        // or the bundle's product group is unknown.
        if (!GiftShopPurchase.ShouldCoinBundleButtonRespond())
            HOKU.Warn("Cannot respond Giftshop buy action, purchase in progress", HOKU.Topic.NONE);
        else if (GiftShopProductGroupDB.Inst?.GetProductGroupByGroupId(bundle.productGroupId) is { } product)
        {
            // The bundle is noted for the product before the purchase starts, as the purchase call
            // itself carries only the product's id.
            SpecialOfferSyncNamespace.Inst.AddShopItemDataToSync(product.productId, "", bundle.bundleId, true);
            yield return LorvaneIAPManager.MakePurchase(product.productId, "giftshop").WaitWithTimeout(PurchasePatience, true, true);
        }
        else
            HOKU.Warn($"Cannot respond Giftshop buy action, productGroup is null for id: {bundle.productGroupId}", HOKU.Topic.NONE);
    }

    /// <summary>
    /// A weight of -1 marks a card that is in the box for certain. A null card compares as false,
    /// so unknown ids drop out here and ShowBox may use card without a check.
    /// </summary>
    private static bool IsGuaranteed(GiftboxCardCfg? card) => card?.weight == -1;

    private void ShowPrice()
    {
        if (GiftShopProductGroupDB.Inst?.GetProductGroupByGroupId(bundle.productGroupId) is not { } product)
        {
            HOKU.Warn("GiftShopListItemController.ConfigureItem: null productGroup", HOKU.Topic.GIFTSHOP);
            return;
        }
        // Until the updated price is there, the default price stands in with a dollar sign, and
        // the update is asked for.
        if (!product.UpdatedPriceText())
        {
            priceUIText!.Text = $"${product.defaultPrice.ToString(CultureInfo.CurrentCulture)}";
            product.UpdatePrice();
        }
        UpdateMgr.Inst.StartSequence(GameObject, DoShowPrice(product));
    }

    private IEnumerator DoShowPrice(GiftShopProductGroup product)
    {
        // Ends at once if the price was already updated; otherwise it looks again after each
        // pause.
        while (!product.UpdatedPriceText())
            yield return 0.5f;
        var price = product.GetPriceText()!;
        // A bare whole number gets separators, so "1200" becomes "1,200" where commas group
        // digits. Text such as "$4.99" doesn't parse and is shown as it came.
        priceUIText!.Text = int.TryParse(price, out var amount) ? $"{amount:n0}" : price;
    }

    private void ShowThanks()
    {
        myGiftGroup!.SetActive(bundle.coinsPerThank > 0);
        if (bundle.coinsPerThank < 1)
            return;
        InlinePicText.DrawLocalizedText(coinsPerThankText, string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains(GiftShopText.GIFTSHOP_THANK_COINS), bundle.coinsPerThank));
        // With a maximum of 4, this leaves two lines for the box.
        itemCount += LinesForThanks;
    }

    private void ShowBox(GiftBoxCfg box)
    {
        giftboxImage!.Sprite = GiftBoxRewardData.Inst.OrNull()?.GetGiftboxImage(box.giftboxType);
        valueGroup.OrNull()?.SetActive(bundle.isShowValue);
        valueText.OrNull()?.Text = $"{box.minValue * 25:n0}";
        // The line for the box's own amount comes first, so it is the last to be pushed out by the
        // limit.
        if (box.amountMin > 0)
            AddLine(line => line.Initialize(box));
        // Guaranteed cards are flattened to their items, unknown items fall away, and equal ones
        // are counted. Cards holding X, Y and X give two lines: X with 2 and Y with 1.
        foreach (var (item, times) in box.cardIds.Select(static id => Boxes!.GetCardById(id)).Where(IsGuaranteed)
            .SelectMany(static card => card!.itemIds.Select(static id => Boxes!.GetItemById(id)).OfType<GiftboxItemCfg>()).CountBy(static item => item))
            AddLine(line => line.Initialize(item, times));
    }

    private void AddLine(Action<GiftShopBundleListItemController> fill)
    {
        // With a maximum of 4 and the thanks shown, the third line ends up here: no row is made,
        // fill isn't called, and the sign for more appears.
        if (itemCount >= maxItemsPerCard)
        {
            moreBtn.OrNull()?.GameObject.SetActive(true);
            return;
        }
        itemCount++;
        fill(Instantiate(contentTemplate!, clubContent, false).GetComponent<GiftShopBundleListItemController>()!);
    }
}
