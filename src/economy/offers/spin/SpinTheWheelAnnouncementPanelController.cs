/*
 * Leads the wheel panel from offer to payout. HasValidConfig loads the config and the rewards and
 * must run before Init, which fills the view from them. A paid spin arrives through
 * ConfirmPurchase or, if it was paid out elsewhere, through ShowSpinWhenReady; both fill
 * claimedRewards and lead to Spin. The rotator's events then show the passing slices and, at the
 * end, the rewards, and ResetForNextSpin clears the state. Buttons and shop navigation are locked
 * during the entrance, the purchase and the spin.
 */
using System.Globalization;

public interface ISpinTheWheelAnnouncementPanelController
{
    int ChosenRewardIndex { get; }

    string? ChosenRewardId { get; }

    List<IRewardItem>? ChosenRewardItems { get; }

    SpinTheWheelConfig WheelConfig { get; }

    string AnnouncementCfgId { get; }

    string DipsCampaignId { get; }

    string DipsCampaignInstanceId { get; }

    void OnViewEnabled();

    void OnViewDisabled();

    void OnEnterIdleState();

    void OnClickPurchase();

    bool ConfirmPurchase(PurchaseHandle purchase);

    void ShowSpinWhenReady(string rewardId, int rewardIndex, List<RewardItem> rewardItems, long coinAmountBeforePurchase, string transactionId);

    void PurchaseFailedOrTimedOut(PurchaseHandle purchase);
}

/// <summary>The slice is drawn before the player pays, and paid out before the wheel turns: the spin only shows it.</summary>
public sealed class SpinTheWheelAnnouncementPanelController(ISpinTheWheelAnnouncementPanelView view, List<IUrlToImgState>? requiredImagesToShow,
    IGenericDialogManager genericDialog, IAnnouncementRoot? announcementRoot, IAnnouncementPanelAnalytics analytics, ISpinTheWheelFeatureConfig featureConfig,
    ISpinTheWheelRewardManager rewardManager, ISpinTheWheelPurchaseHandler purchaseHandler, ISpinTheWheelRotatorView wheelRotatorView, IRewardCfgDB rewardDB,
    IShopV3Manager shopV3Manager, ITextWrapper textWrapper, IHardwareEventUtils hardwareEventUtils)
    : AnnouncementPanelController(view, requiredImagesToShow, genericDialog, announcementRoot, analytics), ISpinTheWheelAnnouncementPanelController
{
    private const string REWARD_SOURCE = SpinTheWheelPurchaseHandler.REWARD_SOURCE;
    private const string ANALYTICS_EVENT_NAME = "wheel_spin";

    private readonly BackButtonGuard backButton = new(hardwareEventUtils, "SpinTheWheel");
    private long coinAmountBeforePurchase;
    private string transactionId = "";
    /// <summary>
    /// Filled when a purchase is paid out and emptied by ResetForNextSpin; in between, a purchase
    /// that stops doesn't unlock the buttons.
    /// </summary>
    private List<RewardItem> claimedRewards = [];
    private bool isListening;
    /// <summary>
    /// True from the end of the panel's entrance until it is disabled; a spin from
    /// ShowSpinWhenReady that comes earlier waits for it.
    /// </summary>
    private bool isIdle;

    /// <summary>What the wheel turns to; by then the next one is drawn already.</summary>
    private ISpinTheWheelChosenReward? spun;

    public int ChosenRewardIndex => rewardManager.ChosenReward?.Index ?? -1;

    public string? ChosenRewardId => rewardManager.ChosenReward?.Id;

    public List<IRewardItem>? ChosenRewardItems => rewardManager.ChosenReward?.RewardItems;

    public SpinTheWheelConfig WheelConfig { get; private set; } = new();

    public string AnnouncementCfgId => view.cfg?.Id ?? "";

    public string DipsCampaignId => view.GetDipsInstance?.CampaignId ?? "";

    public string DipsCampaignInstanceId => view.GetDipsInstance?.CampaignInstanceId ?? "";

    public override bool HasValidConfig(IAnnouncementCfg cfg)
    {
        // Works on a copy, so that changes to this panel's config don't reach the one that
        // featureConfig returned.
        WheelConfig = featureConfig.GetConfigFromConfigId(cfg.WheelConfigId).DeepCopy();
        rewardManager.Init(WheelConfig, rewardDB, wheelRotatorView.WheelSlicesCount);
        return rewardManager.AreAllRewardsValid;
    }

    public override void Init(IAnnouncementCfg cfg)
    {
        base.Init(cfg);
        view.TryDownloadWheelBackgroundImage();
        view.InitWheelSlices(rewardManager.SliceRewardItems, WheelConfig.sliceHighlightSettings);
        // The sure amount is the first item of the drawn reward, so a reward with at least one
        // item must be drawn by now. Write uses the separators of the current culture: 12500
        // becomes 12,500 in American English.
        var guaranteed = Write(ChosenRewardItems![0]);
        view.SetContentText(textWrapper.TranslateIfContains(WheelConfig.contentStringKey, [guaranteed]));
        view.SetGuaranteedAmountText(guaranteed);
        view.SetDefaultBonusAmountText();
        view.InitPurchaseButtonText(WheelConfig.specialOfferGroupId);
        view.SetInfoBubbleText(textWrapper.TranslateIfContains(view.InfoBubbleLocalizationId, [rewardManager.OddsText]));
    }

    public void OnViewEnabled()
    {
        // The subscriptions are made once, because enabling the panel again would otherwise have
        // each event handled twice.
        if (!isListening)
        {
            wheelRotatorView.OnEnteredSlice += ShowBonus;
            wheelRotatorView.OnStoppedOnChosenSlice += view.OnHitChosenSlice;
            wheelRotatorView.OnFinished += ShowRewards;
        }
        isListening = true;
        DisableAppNavigation();
    }

    public void OnViewDisabled()
    {
        isIdle = false;
        ResetForNextSpin();
    }

    public void OnEnterIdleState()
    {
        isIdle = true;
        // Rewards are here already if ShowSpinWhenReady came during the entrance; then the wheel
        // turns without a tap.
        if (claimedRewards.Count > 0)
            Spin();
        else
            EnableAppNavigation();
    }

    /// <summary>Whatever ends the purchase gives the buttons back, unless the wheel turns for it.</summary>
    public void OnClickPurchase()
    {
        DisableAppNavigation();
        // Sends the drawn reward's id and index along with the purchase. A null result means that
        // none began, and the buttons come back at once.
        var purchase = AnnouncementButtonAction.Inst.OrNull()?.Purchase(view, view.GetDipsInstance, WheelConfig.specialOfferGroupId, ChosenRewardId ?? "",
            WheelConfig.bundleName, 0, false, SpinTheWheelFeatureConfig.ORIGIN, ChosenRewardIndex);
        if (purchase != null)
            purchase.onStopped += UnlockUnlessSpinning;
        else
            EnableAppNavigation();
    }

    public void PurchaseFailedOrTimedOut(PurchaseHandle purchase) => UnlockUnlessSpinning();

    public bool ConfirmPurchase(PurchaseHandle purchase)
    {
        (coinAmountBeforePurchase, transactionId) = (PlayerData.GetPlayerData().GetCoins(), purchase.TransactionId);
        // The coins were read just above, before the handler can add to them, because the rewards
        // popup is given the balance from before. If nothing is paid out, whether the result is
        // null or empty, the panel closes and false is returned.
        claimedRewards = purchaseHandler.ConfirmPurchase(purchase, ChosenRewardId, ChosenRewardIndex, ChosenRewardItems, WheelConfig, AnnouncementCfgId,
            DipsCampaignId, DipsCampaignInstanceId, purchase.customPurchaseInfo?.origin) ?? [];
        if (claimedRewards.Count > 0)
            Spin();
        else
            Exit();
        return claimedRewards.Count > 0;
    }

    public void ShowSpinWhenReady(string rewardId, int rewardIndex, List<RewardItem> rewardItems, long coinAmountBeforePurchase, string transactionId)
    {
        // The paid reward takes the place of the one drawn for this panel, so that the wheel stops
        // on what the player got.
        rewardManager.ChooseNewReward(rewardIndex, rewardId, [.. rewardItems]);
        (this.coinAmountBeforePurchase, this.transactionId, claimedRewards) = (coinAmountBeforePurchase, transactionId, rewardItems);
        if (isIdle)
            Spin();
    }

    private static string Write(IRewardItem item) => string.Format(CultureInfo.CurrentCulture, "{0:n0}", item.GetAmount());

    private void DisableAppNavigation()
    {
        backButton.Pause();
        view.SetButtonsClickable(false);
        shopV3Manager.DisableMainShopNavigation();
    }

    private void EnableAppNavigation()
    {
        backButton.Resume();
        view.SetButtonsClickable(true);
        shopV3Manager.EnableMainShopNavigation();
    }

    private void UnlockUnlessSpinning()
    {
        // A stop before the panel is idle changes nothing here, since OnEnterIdleState unlocks it
        // later.
        if (isIdle && claimedRewards.Count == 0)
            EnableAppNavigation();
    }

    private void Spin()
    {
        // More than one path can ask for the same spin; spun is set from the first call until the
        // reset and turns a second one away.
        if (spun != null)
            return;
        DisableAppNavigation();
        // Taken before the draw below replaces the manager's choice, and before the start event,
        // which reads its id and index.
        spun = rewardManager.ChosenReward!;
        Tell("start");
        wheelRotatorView.Spin(spun.Index);
        rewardManager.ChooseNewReward(-1, null, null);
    }

    private void ShowBonus(int slice) => view.SetBonusAmountText(Write(rewardManager.SliceRewardItems[slice]));

    private void ShowRewards()
    {
        if (spun == null)
            return;
        Tell("stop");
        // Exit can disable the view, and OnViewDisabled then empties claimedRewards; this keeps
        // the list for the popup. The stop event goes out earlier for the same reason, as it reads
        // spun.
        var rewards = claimedRewards;
        Exit();
        ThreeOffersPopupPurchase.Inst.OrNull()?.ShowRewardsUI(rewards, REWARD_SOURCE, coinAmountBeforePurchase, transactionId, ResetForNextSpin, null, null, "");
    }

    private void ResetForNextSpin()
    {
        (claimedRewards, spun) = ([], null);
        // The rewards popup gets this method as a callback, and the view may be gone when it is
        // called.
        if (!view.Exists())
            return;
        view.SetDefaultBonusAmountText();
        EnableAppNavigation();
    }

    private void Tell(string what) =>
        UIAnalyticHelper.SendLegacyUIEvent(ANALYTICS_EVENT_NAME, what, transactionId, WheelConfig.id, spun?.Id, spun?.Index ?? -1);
}
