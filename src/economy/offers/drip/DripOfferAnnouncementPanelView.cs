public interface IDripOfferAnnouncementPanelView : IOfferPanelView
{
    void Dismiss();

    void UpdateVisuals();

    void DisableSecondaryButtons();

    void DisableShopNavigation();

    void EnableSecondaryButtons();

    void EnableShopNavigation();
}

public interface IDripOfferAnnouncementPanelView_ForController : IDripOfferAnnouncementPanelView
{
    void InitPrePurchaseView(IAnnouncementCfg cfg, IDripOffer dripOffer);

    void InitPostPurchaseView(IDripOffer dripOffer);

    void InitMainButtonView(IDripOffer dripOffer);

    void PostPurchaseViewOnPrizeRewardCelebrationHideStarted();

    void PostPurchaseViewOnPrizeRewardCelebrationHideFinished();

    void PostPurchaseViewOnPrizeRewardCelebrationShowStarted();

    void PrePurchaseViewOnPrizeRewardCelebrationShowStarted();

    void SetSecondaryButtonsInteractable(bool isInteractable);

    void SetPrePurchaseViewVisibility(bool isVis);

    void SetPostPurchaseViewVisibility(bool isVis);

    void UpdateMainButtonVisuals();

    void UpdatePostPurchaseViewVisuals();
}

/// <summary>The offer that is paid once and brings something every day, before and after the purchase.</summary>
public class DripOfferAnnouncementPanelView : AnnouncementPanel, IDripOfferAnnouncementPanelView_ForController
{
    [OptionalReference]
    public Image? backgroundImage;

    [OptionalReference]
    public Image? titleImage;
    public DripOfferPrePurchaseView? prePurchaseView;
    public DripOfferPostPurchaseView? postPurchaseView;
    public BetterButton? exitButton;
    public BetterButton? infoButton;
    public DripOfferMainButtonView? mainButtonView;

    private DripOfferAnnouncementPanelController? controller;

    public override IAnnouncementPanelController PanelController => Controller;

    public bool IsVisible => this.Exists() && GameObject.ActiveInHierarchy;

    private DripOfferAnnouncementPanelController Controller => controller ??= MakeController();

    public void Dismiss() => Controller.Dismiss();

    public void Hide() => Controller.Hide();

    public void UpdateVisuals() => Controller.UpdateVisuals();

    public void DisableSecondaryButtons() => Controller.DisableSecondaryButtons();

    public void DisableShopNavigation() => Controller.DisableShopNavigation();

    public void EnableSecondaryButtons() => Controller.EnableSecondaryButtons();

    public void EnableShopNavigation() => Controller.EnableShopNavigation();

    public void OnClickInfoButton() => Controller.OnClickInfoButton();

    public void OnPrizeRewardCelebrationHideStarted() => Controller.OnPrizeRewardCelebrationHideStarted();

    public void OnPrizeRewardCelebrationHideFinished()
    {
        Controller.OnPrizeRewardCelebrationHideFinished();
        UpdateVisuals();
    }

    public void OnPrizeRewardCelebrationShowStarted() => Controller.OnPrizeRewardCelebrationShowStarted();

    public void PurchaseFailedOrTimedOut(PurchaseHandle? purchase) => Controller.PurchaseFailedOrTimedOut(purchase);

    public void SetExitButtonVisibility(bool isVis) => exitButton!.GameObject.SetActive(isVis);

    public void InitPrePurchaseView(IAnnouncementCfg cfg, IDripOffer dripOffer) => prePurchaseView!.Init(cfg, dripOffer);

    public void InitPostPurchaseView(IDripOffer dripOffer) => postPurchaseView!.Init(this, dripOffer);

    public void InitMainButtonView(IDripOffer dripOffer) => mainButtonView!.Init(this, dripOffer);

    public void PostPurchaseViewOnPrizeRewardCelebrationHideStarted() => postPurchaseView!.OnPrizeRewardCelebrationHideStarted();

    public void PostPurchaseViewOnPrizeRewardCelebrationHideFinished() => postPurchaseView!.OnPrizeRewardCelebrationHideFinished();

    public void PostPurchaseViewOnPrizeRewardCelebrationShowStarted() => postPurchaseView!.OnPrizeRewardCelebrationShowStarted();

    public void PrePurchaseViewOnPrizeRewardCelebrationShowStarted() => prePurchaseView!.OnPrizeRewardCelebrationShowStarted();

    public void SetSecondaryButtonsInteractable(bool isInteractable) => exitButton!.Interactable = infoButton!.Interactable = isInteractable;

    public void SetPrePurchaseViewVisibility(bool isVis) => prePurchaseView!.SetVisibility(isVis);

    public void SetPostPurchaseViewVisibility(bool isVis) => postPurchaseView!.SetVisibility(isVis);

    public void UpdateMainButtonVisuals() => mainButtonView!.UpdateVisuals();

    public void UpdatePostPurchaseViewVisuals() => postPurchaseView!.UpdateVisuals();

    private DripOfferAnnouncementPanelController MakeController()
    {
        SetImagesRequiredToShowAnnouncement();
        return new DripOfferAnnouncementPanelController(this, requiredImagesToShow, Get<IGenericDialogManager>(), Root,
            new AnnouncementPanelAnalytics(), Get<IDripOfferManager>(), Get<IHardwareEventUtils>(), Get<IShopV3Manager>());
    }

    private static T Get<T>() where T : class => Locator.Inst.GetRequiredService<T>();
}

public interface IDripOfferAnnouncementPanelController
{
    void DisableSecondaryButtons();

    void DisableShopNavigation();

    void Dismiss();

    void EnableSecondaryButtons();

    void EnableShopNavigation();

    void Hide();

    void OnClickInfoButton();

    void OnPrizeRewardCelebrationHideStarted();

    void OnPrizeRewardCelebrationHideFinished();

    void OnPrizeRewardCelebrationShowStarted();

    void UpdateVisuals();

    void PurchaseFailedOrTimedOut(PurchaseHandle? purchase);
}

public sealed class DripOfferAnnouncementPanelController(IDripOfferAnnouncementPanelView_ForController view, List<IUrlToImgState>? requiredImagesToShow,
    IGenericDialogManager genericDialog, IAnnouncementRoot? announcementRoot, IAnnouncementPanelAnalytics analytics, IDripOfferManager dripOfferManager,
    IHardwareEventUtils hardwareEventUtils, IShopV3Manager shopManager)
    : AnnouncementPanelController(view, requiredImagesToShow, genericDialog, announcementRoot, analytics), IDripOfferAnnouncementPanelController
{
    private readonly BackButtonGuard backButton = new(hardwareEventUtils, "DripOfferView");
    private IDripOffer? dripOffer;
    private bool shopFinishedShowing;
    private bool isOpen;
    private bool isCelebrating;

    public override bool HasValidConfig(IAnnouncementCfg cfg)
    {
        if (dripOfferManager.TryGetDripOffer(cfg.Id) is not { } offer)
        {
            HOKU.Error("Tried to show drip offer announcement but dripOffer == null! cfg.Id = [info1]", HOKU.Topic.DRIP_OFFER, cfg.Id);
            return false;
        }
        if (dripOfferManager.TryGetCurrentDripOffer() is not { } current || current.Config.Id == offer.Config.Id)
            return true;
        HOKU.Error("Tried to show drip offer announcement but different dripOffer is active! cfg.Id = [info1], activeDripOffer.Config.Id = [info2]",
            HOKU.Topic.DRIP_OFFER, cfg.Id, current.Config.Id);
        return false;
    }

    public override void Init(IAnnouncementCfg cfg)
    {
        base.Init(cfg);
        (isOpen, isCelebrating, shopFinishedShowing) = (true, false, false);
        if (shopManager.TryGetMainShop() != null)
            shopManager.RegisterForMainShopViewShowFinished(() => shopFinishedShowing = true);
        dripOfferManager.RegisterAnnouncementPanelView(view);
        backButton.Listen(LeaveUnlessCelebrating);
        view.AnnouncementFinishedHiding -= Leave;
        view.AnnouncementFinishedHiding += Leave;
        dripOffer = dripOfferManager.TryGetDripOffer(cfg.Id)!;
        view.InitPrePurchaseView(cfg, dripOffer);
        view.InitPostPurchaseView(dripOffer);
        view.InitMainButtonView(dripOffer);
        EnableSecondaryButtons();
        dripOfferManager.SendShowEvent(dripOffer);
    }

    public override void AfterAnnouncementInited(IAnnouncementCfg cfg)
    {
        base.AfterAnnouncementInited(cfg);
        UpdateVisuals();
    }

    public override void ViewDestroyed()
    {
        base.ViewDestroyed();
        Leave();
    }

    public void UpdateVisuals()
    {
        if (dripOffer == null)
            return;
        var isBought = dripOfferManager.IsThisDripOfferActive(dripOffer);
        view.SetPrePurchaseViewVisibility(!isBought);
        view.SetPostPurchaseViewVisibility(isBought);
        view.UpdatePostPurchaseViewVisuals();
        view.UpdateMainButtonVisuals();
    }

    public void Hide()
    {
        Exit();
        if (dripOffer != null)
            dripOfferManager.SendHideEvent(dripOffer);
    }

    public void Dismiss()
    {
        Hide();
        shopManager.HideMainShop();
    }

    public void OnClickInfoButton() => dripOfferManager.SendMoreInfoEvent(dripOffer!);

    public void DisableSecondaryButtons()
    {
        view.SetSecondaryButtonsInteractable(false);
        if (isOpen && !isCelebrating)
            backButton.Pause();
    }

    public void EnableSecondaryButtons()
    {
        view.SetSecondaryButtonsInteractable(true);
        backButton.Resume();
    }

    public void DisableShopNavigation()
    {
        if (shopFinishedShowing)
            shopManager.DisableMainShopNavigation();
    }

    public void EnableShopNavigation()
    {
        if (shopFinishedShowing)
            shopManager.EnableMainShopNavigation();
    }

    /// <summary>A prize that lies over the offer can be left by the back button.</summary>
    public void OnPrizeRewardCelebrationShowStarted()
    {
        isCelebrating = true;
        backButton.Resume();
        view.PostPurchaseViewOnPrizeRewardCelebrationShowStarted();
        view.PrePurchaseViewOnPrizeRewardCelebrationShowStarted();
    }

    public void OnPrizeRewardCelebrationHideStarted() => view.PostPurchaseViewOnPrizeRewardCelebrationHideStarted();

    public void OnPrizeRewardCelebrationHideFinished()
    {
        isCelebrating = false;
        view.PostPurchaseViewOnPrizeRewardCelebrationHideFinished();
    }

    public void PurchaseFailedOrTimedOut(PurchaseHandle? purchase) => EnableSecondaryButtons();

    private void LeaveUnlessCelebrating()
    {
        if (!isCelebrating)
            Hide();
    }

    private void Leave()
    {
        isOpen = false;
        dripOfferManager.UnregisterAnnouncementPanelView();
        view.AnnouncementFinishedHiding -= Leave;
        backButton.Release();
    }
}
