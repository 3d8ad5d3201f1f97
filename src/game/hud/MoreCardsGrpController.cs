/// <summary>Sells more cards once the stock is empty.</summary>
public partial class MoreCardsGrpController : Component
{
    private const float Debounce = 0.5f;

    public MoreCardsCostUI moreCardsCostUI = null!;

    /// <summary>How many cards a purchase deals.</summary>
    public Label moreStockNumCardsText = null!;
    public BetterButton moreCardBtn = null!;
    public GameObject panel = null!;
    public Animator moreCardEventAnim = null!;

    /// <summary>How many purchases the player owns.</summary>
    public GameObject moreCardsCountUI = null!;
    public Label moreCardsCountText = null!;

    [OptionalReference]
    public GameObject? tutorialHighlightObj;

    /// <summary>
    /// Swallows a second click that follows too soon, so a double click does not buy twice.
    /// </summary>
    private readonly SimpleDebouncer _debounce = new(Debounce);

    public bool IsShowing => panel.ActiveSelf;

    public void OnClickMoreCardsButton()
    {
        // The tutorial takes the click in place of a purchase. The button is then disabled and
        // stays so until EnableClick is called.
        if (LorvaneFtueSequenceController.Inst is { } tutorials && tutorials.Exists() && tutorials.CheckAndTriggerLastCardMatchTutorial())
        {
            DisableClick();
            return;
        }
        // The debounce is checked first, so a swallowed click does not reach the use check.
        if (!_debounce.PerformDebounceCheck() || !Locator.Inst.GetRequiredService<IMoreCardsUseCheck>().CanUse())
            return;
        Feature.Use(null);
        DisableClick();
    }

    public void Show()
    {
        panel.SetActive(true);
        // Forgets the event offer of the last showing; UpdateForVuruCardsEvent has to run again to
        // put it back on the button.
        isEventShown = false;
        moreCardEventAnim.Play("5cards_idle");
        EnableClick();
        // Runs at each showing, so the helper cards are determined anew for the next purchase.
        SetupMoreCardsHelperCards();
    }

    /// <summary>
    /// Just disables the button. The panel stays active and IsShowing remains true;
    /// HideMoreCardsView is what takes the panel away.
    /// </summary>
    public void Hide() => moreCardBtn.Interactable = false;

    public void HideMoreCardsView()
    {
        panel.SetActive(false);
        Hide();
    }

    public void EnableClick() => moreCardBtn.Interactable = true;

    public void DisableClick()
    {
        moreCardBtn.Interactable = false;
        // The bubble invites the player to click, so it must not outlive a button that can't be
        // clicked.
        StopHelperCardsBubble();
    }

    public void SetUpPrice()
    {
        // Owned purchases are used up before coins are asked: with 3 owned the button is free and
        // shows a count of 3, with 0 it shows the coin price.
        if (Services.Of<IStoreInventory>().GetInventoryCountForRewardType(RewardType.MORE_CARDS) is >= 1 and var owned)
            SetUpPriceForItems(owned);
        else
            SetUpCoinPrice();
    }

    public void SetUpPriceForItems(int numMoreCardsItem)
    {
        moreCardsCostUI.SetFreePrice();
        moreCardsCountText.Text = numMoreCardsItem.ToString();
        moreCardsCountUI.SetActive(true);
        // Writes the normal number over whatever the label held, an event number included.
        ShowNumber(GetNormalMoreStockNumCards());
    }

    public void SetUpCoinPrice()
    {
        // Clears the owned count that an earlier call of SetUpPriceForItems may have left on show.
        moreCardsCountUI.SetActive(false);
        var price = Locator.Inst.GetRequiredService<IMoreCardsCost>().GetCoinCost();
        moreCardsCostUI.SetupPrice(price.displayBasePrice);
        // The perk price and its discount appear just when they differ from the base price, which
        // is set up first.
        if (price.perkPrice != price.basePrice)
            moreCardsCostUI.SetupPerkPrice(price.displayPerkPrice, Discount.Describe(price.perkDiscountPercent));
        ShowNumber(GetNormalMoreStockNumCards());
    }

    /// <summary>
    /// The level's adjustment is added to the global count: 5 with an adjustment of 2 gives 7.
    /// Without a game or playfield data the adjustment is 0.
    /// </summary>
    public int GetNormalMoreStockNumCards() =>
        MoreCardsFeature.numMoreCardsCountGlobal + (Lorvane.Inst.OrNull()?.GetCurrentPlayfieldData()?.moreStockCardsCountAdjustment ?? 0);

    public bool MoreCardUsageEnabled() => moreCardBtn.Interactable;

    public bool MoreCardUsageNotEnabled() => !MoreCardUsageEnabled();

    public void UpdateTutorialHighlightObjRectSize(float size_x, float size_y)
    {
        // Does nothing when the highlight is missing or its transform is not a RectTransform.
        if (tutorialHighlightObj.OrNull()?.Transform is RectTransform highlight)
            highlight.SizeDelta = new Vector2(size_x, size_y);
    }

    private static IMoreCardsFeature Feature => Locator.Inst.GetRequiredService<IMoreCardsFeature>();

    private void ShowNumber(int cards) => moreStockNumCardsText.Text = $"+{cards}";
}
