using System.Collections;

/// <summary>The bank from near by, with what it costs to break it. Who taps a free one has it.</summary>
[CanUnloadPrefabInstance]
public class PiggyBankMainView : PiggyBankTimedView
{
    private const float PurchasePatience = 20;

    public Label? PurchaseButtonText;
    public PiggyBankRewardsView? PiggyBankRewards;
    public BetterButton? BuyButton;
    public Animator? PiggyAnimator;

    /// <summary>Shines on a bank that costs nothing.</summary>
    public GameObject? FtueGroup;

    private ClickLock buying = null!;

    public static PiggyBankMainView? Inst => Sole<PiggyBankMainView>.Inst;

    protected override string BackButtonContext => "PiggyBankMainView";

    protected override bool UseBackButtonContextButNotDefaultFlow => true;

    private static IPiggyBankFeatureConfig Config => Locator.Inst.GetRequiredService<IPiggyBankFeatureConfig>();

    public void BuyClicked()
    {
        if (Config.IsPiggyBankFree())
        {
            if (!buying.TryLock())
                return;
            Hide();
            new PiggyBankPurchaseHandler().ClaimFreePiggyBank();
        }
        else if (Bank.HasPendingPiggyBankPurchase())
            Services.Of<IGenericDialogManager>().Alert("purchase_in_progress_title", "purchase_in_progress_msg");
        else if (Config.GetPurchaseId() is { } product)
            buying.Run(GameObject, DoPurchase(product));
    }

    /// <summary>Wired to its button.</summary>
    public void MoreInfoClicked() => BottomHudFtueUIController.LoadAndCall(
        static guide => guide!.InitializeFtueAndShow(FtueType.FTUE_PIGGY_BANK, false, null), false, true);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<PiggyBankMainView>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        buying = new ClickLock(BuyButton);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        buying.Unlock();
        var price = Config.GetPriceText();
        PurchaseButtonText.OrNull()?.Text = price.Length == 0 ? ""
            : string.Format(Text.Inst.TranslateIfContains("piggy_bank_price_label"), Text.Inst.TranslateIfContains(price));
        PiggyBankRewards.OrNull()?.SetCoinReward(Bank.CurrentValue);
        PiggyBankRewards.OrNull()?.SetExtraReward(Config.GetExtraRewardId());
        UpdateTimer();
        FtueGroup.OrNull()?.SetActive(Config.IsPiggyBankFree());
        AnimatorHelper.PlayAnimation(PiggyAnimator, Config.GetAnimState());
    }

    /// <summary>Not before: whoever closes the explanation with Back may press it twice, and would have broken a free bank unseen.</summary>
    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        AddEventForBackButton(Config.IsPiggyBankFree() ? BuyClicked : Hide);
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        RemoveEventForBackButton();
    }

    protected override void OnStep()
    {
        if (panel is { ActiveSelf: true } && !buying.IsLocked)
            UpdateTimer();
    }

    /// <summary>What is bought arrives by the registered handler, whether or not the screen is still there.</summary>
    private IEnumerator DoPurchase(string product)
    {
        new PiggyBankPurchaseHandler().PurchaseStarted(product);
        yield return LorvaneIAPManager.MakePurchase(product).WaitWithTimeout(PurchasePatience, true, true);
        Hide();
    }
}
