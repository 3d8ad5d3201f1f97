using static PowerUp;

/// <summary>Sells a booster for coins, or a thing of the club's gift shop for gems.</summary>
[CanUnloadPrefabInstance]
public partial class LorvaneUpsellBoosterUIController : UIBaseController
{
    private const string Source = "booster";

    public BetterButton? buyBtn;
    public Label? powerUpTitle;
    public Label? powerUpDescription;
    public Label? wasPriceText;
    public Image? poweUpImg;

    [OptionalReference]
    public Label? curPriceText;

    [OptionalReference]
    public Label? bonusPercText;

    [OptionalReference]
    public Animator? perkCoinAnim;

    [OptionalReference]
    public GameObject? newpriceGrp;

    [OptionalReference]
    public GameObject? perkIconObj;

    public Sprite? bombSpr;
    public Sprite? eyeSpr;
    public Sprite? hookSpr;
    public Sprite? streakSpr;
    public Sprite? timeSpr;
    public Sprite? trapSpr;
    public Sprite? waveSpr;
    public Sprite? defrostSpr;

    private PowerUpType currentPowerType;
    private PowerUp? currentPowerUp;
    private long wasPrice;

    /// <summary>Only with a discount.</summary>
    private long? curPrice;

    public static LorvaneUpsellBoosterUIController? Inst => Sole<LorvaneUpsellBoosterUIController>.Inst;

    protected override string BackButtonContext => "boosterUpsell";

    public static bool IsPowerUpDialogOpen() => Inst is { panel.ActiveSelf: true } dialog && dialog.Exists();

    public static void LoadAndCall(Action<LorvaneUpsellBoosterUIController?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<LorvaneUpsellBoosterUIController>.Use(action, callOnFailure, activityIndicator);

    public void DoSetupPowerDialog(PowerUpType pt, PowerUp powerUp)
    {
        LeaveGemStore();
        (currentPowerType, currentPowerUp, curPrice) = (pt, powerUp, null);
        var (offers, index) = (LorvaneUpsellPowerDialog.Inst!, GetPowerUpIndex(pt));
        powerUpTitle?.Text = Text.Inst.TranslateIfContains(offers.powerTitles[index]);
        powerUpDescription?.Text = Text.Inst.TranslateIfContains(offers.powerDescription[index]);
        wasPrice = offers.powerTokenPrices[index];
        wasPriceText?.Text = PriceHelper.AbbreviatePrice(wasPrice);
        newpriceGrp?.SetActive(false);
        if (TryGetPerk() is { } perk)
        {
            var reduced = Discount.Apply(perk, wasPrice);
            curPrice = reduced;
            curPriceText?.Text = PriceHelper.AbbreviatePrice(reduced);
            perkIconObj?.SetActive(perk.HasSourceType(BenefitSourceType.ClubPerk));
        }
        if (PictureOf(pt) is { } picture)
            poweUpImg?.Sprite = picture;
    }

    public void BuyPowerUp()
    {
        buyBtn?.Interactable = false;
        if (isGemStore)
            TryToBuyWithGems();
        else
            TryToBuy();
        buyBtn?.Interactable = true;
    }

    protected override void OnCreated()
    {
        Sole<LorvaneUpsellBoosterUIController>.Claim(this);
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        if (isGemStore || TryGetPerk() is not { } perk || !(curPrice < wasPrice))
            return;
        newpriceGrp?.SetActive(true);
        bonusPercText?.Text = Discount.Describe(perk);
        AnimatorHelper.PlayAnimation(perkCoinAnim, "PerkBonus_free_coins_show");
    }

    private static IBenefitEffect? TryGetPerk() =>
        BenefitManager.Inst.TryGetTotalBenefit(BenefitType.MULT_BOOSTER_COST, out var perk, false) ? perk : null;

    private void TryToBuy()
    {
        var (perk, price) = (TryGetPerk(), curPrice ?? wasPrice);
        if (!currentPowerUp.Exists() || currentPowerUp.powerUpActive || !Lorvane.Inst!.UserCanWager(price, Source))
            return;
        InGamePurchase.Pay(price, wasPrice, currentPowerType.ToString(), perk?.BenefitId, BenefitType.MULT_BOOSTER_COST, flush: true);
        currentPowerUp.SetPowerUpActive(currentPowerType, true);
        currentPowerUp.SetPowerUpPurchasedShow(currentPowerType);
        Services.Of<IJukeboxWrapper>().PlaySFX("SFX_wildCardPurchase");
        Hide();
    }

    private Sprite? PictureOf(PowerUpType booster) => booster switch
    {
        PowerUpType.MoreTime => timeSpr,
        PowerUpType.MagicEye => eyeSpr,
        PowerUpType.SunShine => streakSpr,
        PowerUpType.TouristMap => trapSpr,
        PowerUpType.Hook => hookSpr,
        PowerUpType.DynamiteDiffuser => bombSpr,
        PowerUpType.WaveBreaker => waveSpr,
        PowerUpType.ASongOfIceAndFire => defrostSpr,
        _ => null,
    };
}
