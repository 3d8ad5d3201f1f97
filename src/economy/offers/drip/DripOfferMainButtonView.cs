public interface IDripOfferMainButtonView
{
    void Init(IDripOfferAnnouncementPanelView announcementPanelView, IDripOffer dripOffer);

    void UpdateVisuals();

    void SetInteractable(bool isInteractable);
}

public interface IDripOfferMainButtonView_ForController : IAnnouncementButtonView
{
    void SetInteractable(bool isInteractable);

    void SetVisibility(bool isVis);
}

/// <summary>The button that buys the offer, takes the day's prize, and in the end says goodbye.</summary>
public class DripOfferMainButtonView : Component, IDripOfferMainButtonView, IDripOfferMainButtonView_ForController
{
    public BetterButton? betterButton;
    public Label? buttonText;

    private DripOfferMainButtonController? controller;

    private DripOfferMainButtonController Controller => controller ??= new DripOfferMainButtonController(this, Get<IDripOfferManager>(),
        new RewardClaimCenterWrapper(), Get<IShopV3Manager>(), Get<ITextWrapper>(), Get<IUpdateMgrService>());

    public void Init(IDripOfferAnnouncementPanelView announcementPanelView, IDripOffer dripOffer) => Controller.Init(announcementPanelView, dripOffer);

    public void UpdateVisuals() => Controller.UpdateVisuals();

    /// <summary>Called each second by the template.</summary>
    public void OnHeartBeat() => Controller.OnHeartBeat();

    public void OnClicked() => Controller.OnClicked();

    /// <summary>A price may arrive when the panel has gone.</summary>
    public void SetButtonText(string? text)
    {
        if (this.Exists())
            buttonText!.Text = text ?? "";
    }

    public void SetInteractable(bool isInteractable) => betterButton!.Interactable = isInteractable;

    public void SetVisibility(bool isVis) => GameObject.SetActive(isVis);

    private static T Get<T>() where T : class => Locator.Inst.GetRequiredService<T>();
}

public interface IDripOfferMainButtonController
{
    void Init(IDripOfferAnnouncementPanelView announcementPanelView, IDripOffer dripOffer);

    void UpdateVisuals();

    void OnHeartBeat();

    void OnClicked();
}

public sealed class DripOfferMainButtonController(IDripOfferMainButtonView_ForController view, IDripOfferManager dripOfferManager,
    IRewardClaimCenter rewardClaimCenter, IShopV3Manager shopManager, ITextWrapper textWrapper, IUpdateMgrService updateMgrService)
    : IDripOfferMainButtonController
{
    private readonly ClickLock clickLock = new();
    private IDripOfferAnnouncementPanelView? announcementPanelView;
    private AnnouncementButtonPriceTextHelper? price;
    private IDripOffer? dripOffer;

    private string Id => dripOffer!.Config.Id;

    public void Init(IDripOfferAnnouncementPanelView announcementPanelView, IDripOffer dripOffer)
    {
        (this.announcementPanelView, this.dripOffer) = (announcementPanelView, dripOffer);
        price = new AnnouncementButtonPriceTextHelper(view, announcementPanelView, textWrapper, updateMgrService);
        view.SetVisibility(true);
    }

    public void OnHeartBeat()
    {
        if (dripOffer != null)
            UpdateVisuals();
    }

    public void UpdateVisuals()
    {
        view.SetInteractable(false);
        announcementPanelView!.SetExitButtonVisibility(shopManager.TryGetMainShop() == null);
        if (dripOfferManager.IsNoDripOfferActive())
        {
            price!.SetPriceTextOnButtonView(dripOffer!.Config.specialOfferGroupId);
            view.SetInteractable(!clickLock.IsLocked);
        }
        else if (!dripOfferManager.IsThisDripOfferActive(dripOffer!))
        {
            announcementPanelView.Hide();
            HOKU.Error("Trying to update visuals for DripOfferMainButton when a different dripOffer is active! thisDripOffer = [info1], currentDripOffer = [info2]",
                HOKU.Topic.DRIP_OFFER, Id, dripOfferManager.TryGetCurrentDripOffer()?.Config.Id);
        }
        else if (dripOfferManager.IsAfterCollectDateTime())
        {
            announcementPanelView.SetExitButtonVisibility(false);
            SetText(dripOfferManager.IsReadyToDismiss(dripOffer!) ? DripOfferConfigDBSO.DISMISS_TEXT : DripOfferConfigDBSO.COLLECT_TEXT);
            view.SetInteractable(dripOfferManager.IsDoneShowingMissedDays(dripOffer!) && !clickLock.IsLocked);
        }
        else
            SetText(DripOfferConfigDBSO.AFTER_PURCHASE_RETURN_TEXT);
    }

    public void OnClicked()
    {
        if (!clickLock.TryLock())
            return;
        announcementPanelView!.DisableSecondaryButtons();
        if (dripOfferManager.IsNoDripOfferActive())
        {
            Buy();
            return;
        }
        var (isThis, isDue) = (dripOfferManager.IsThisDripOfferActive(dripOffer!), dripOfferManager.IsAfterCollectDateTime());
        if (!isThis || !isDue)
        {
            announcementPanelView.Hide();
            HOKU.Error("DripOfferMainButtonController: OnClicked called when the button should not be able to be clicked, dripOffer = [info1], "
                + "IsNoDripOfferActive = [info2], IsThisDripOfferActive = [info3], IsAfterCollectDateTime = [info4]", HOKU.Topic.DRIP_OFFER, Id, "False", $"{isThis}",
                $"{isDue}");
        }
        else if (dripOfferManager.IsReadyToDismiss(dripOffer!))
            Dismiss();
        else
            Collect();
        clickLock.Unlock();
        UpdateVisuals();
    }

    private void SetText(string key) => view.SetButtonText(textWrapper.TranslateIfContains(key, []));

    private void Buy()
    {
        var purchase = AnnouncementButtonAction.Inst!.Purchase(announcementPanelView!, announcementPanelView!.GetDipsInstance, dripOffer!.Config.specialOfferGroupId,
            dripOffer.TryGetMilestoneConfig(0)!.RewardId, "", 0, false, DripOfferConfigDBSO.DRIP_SOURCE_ID, -1);
        if (purchase == null)
            OnPurchaseEnded();
        else
            purchase.onStopped += OnPurchaseEnded;
    }

    /// <summary>Whatever came of it; a store that wasn't ready says nothing else.</summary>
    private void OnPurchaseEnded()
    {
        clickLock.Unlock();
        if (announcementPanelView!.IsVisible && dripOfferManager.IsNoDripOfferActive())
            announcementPanelView.EnableSecondaryButtons();
    }

    private void Dismiss()
    {
        view.SetVisibility(false);
        announcementPanelView!.Dismiss();
        dripOfferManager.SendDismissEvent(dripOffer!);
        dripOfferManager.ResetActiveDripSyncData();
    }

    private void Collect()
    {
        var rewardId = dripOffer!.TryGetMilestoneConfig(dripOfferManager.GetCollectedPrizesCount())!.RewardId;
        dripOfferManager.IncrementCollectedPrizesCount(dripOffer);
        announcementPanelView!.OnPrizeRewardCelebrationShowStarted();
        rewardClaimCenter.ClaimAndShowRewardSequence(rewardId, DripOfferConfigDBSO.DRIP_SOURCE_ID, Id,
            hideFinishedCallback: announcementPanelView.OnPrizeRewardCelebrationHideFinished,
            hideStartedCallback: announcementPanelView.OnPrizeRewardCelebrationHideStarted);
        dripOfferManager.SendCollectEvent(dripOffer);
        dripOfferManager.SetPushNotifications(dripOffer);
        announcementPanelView.DisableShopNavigation();
    }
}
