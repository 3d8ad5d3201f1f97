/*
 * Puts the wheel panel on the screen and passes clicks, purchases and animation events on to a
 * controller, which calls back to set texts, slices and buttons. Enabling the panel registers it
 * in the service container and publishes an event, so that other code can find it and hand it a
 * paid spin; disabling takes it out again and publishes another.
 * SpinTheWheelImageDownloadingService fetches the two background pictures and gives them back
 * through callbacks.
 */
using Vexo.Api;

/// <summary>The wheel that is open. It stands in the service locator as long as it shows.</summary>
public interface ISpinTheWheelAnnouncementPanelView : IAnnouncementPanelView
{
    string InfoBubbleLocalizationId { get; }

    void InitWheelSlices(IReadOnlyList<IRewardItem> rewardItems, bool[] sliceHighlightSettings);

    void InitPurchaseButtonText(string specialOfferGroupId);

    void SetInfoBubbleText(string text);

    void SetContentText(string text);

    void SetGuaranteedAmountText(string text);

    void SetDefaultBonusAmountText();

    void SetBonusAmountText(string text);

    void SetButtonsClickable(bool isClickable);

    void OnHitChosenSlice();

    /// <summary>False leaves the purchase to whoever pays out all others.</summary>
    bool ConfirmPurchase(PurchaseHandle purchase);

    /// <summary>For what was paid out while no wheel was open.</summary>
    void ShowSpinWhenReady(string rewardId, int rewardIndex, List<RewardItem> rewardItems, long coinAmountBeforePurchase, string transactionId);

    void PurchaseFailedOrTimedOut(PurchaseHandle purchase);

    void TryDownloadWheelBackgroundImage();
}

/// <summary>Sells a spin: some coins are sure, and the wheel adds more.</summary>
public class SpinTheWheelAnnouncementPanelView : AnnouncementPanel, ISpinTheWheelAnnouncementPanelView, IAnnouncementButtonView, IAnnouncementPanelViewHider
{
    /// <summary>
    /// Published once the panel is in the container, and the one below once it has been taken out,
    /// so a subscriber that looks there gets the current answer.
    /// </summary>
    public static readonly string SpinTheWheelPanelEnabled = "SpinTheWheelPanelEnabled";
    public static readonly string SpinTheWheelPanelDisabled = "SpinTheWheelPanelDisabled";

    public UrlToUIImage? wheelUrlToUIImg;
    public Image? wheelbackgroundImg;
    public Image? wheelbackBlurImg;

    /// <summary>For addresses without a picture.</summary>
    public Sprite? wheelBackgroundDefault;
    public Sprite? wheelBackgroundBlurDefault;
    public SpinTheWheelView? wheelView;
    public BetterButton? PurchaseButton;
    public BetterButton? ExitButton;
    public BetterButton? InfoButton;
    public Label? PurchaseButtonText;
    public SpinTheWheelRotatorView? WheelRotatorView;
    public string InitialAnimationState = "";
    public Label? InfoBubbleText;
    public string InfoBubbleLocalizationId = "";
    public Label? ContentText;
    public Label? GuaranteedAmountText;
    public Label? BonusAmountText;

    /// <summary>Before the wheel turns.</summary>
    public string DefaultBonusAmountString = "";
    public string OnHitChosenSliceCharStateName = "";

    private SpinTheWheelAnnouncementPanelController? controller;
    private AnnouncementButtonPriceTextHelper? price;

    public override IAnnouncementPanelController PanelController => Controller;

    /// <summary>
    /// A field can't implement an interface's property, so this hands out the one set on the panel.
    /// </summary>
    string ISpinTheWheelAnnouncementPanelView.InfoBubbleLocalizationId => InfoBubbleLocalizationId;

    /// <summary>
    /// Built at first use rather than with the panel, because the services must be registered and
    /// WheelRotatorView set by then. Later calls get the same controller, and with it the state of
    /// the spin.
    /// </summary>
    private SpinTheWheelAnnouncementPanelController Controller => controller ??= new SpinTheWheelAnnouncementPanelController(this, requiredImagesToShow,
        Get<IGenericDialogManager>(), Root, new AnnouncementPanelAnalytics(), Get<ISpinTheWheelFeatureConfig>(), Get<ISpinTheWheelRewardManager>(),
        Get<ISpinTheWheelPurchaseHandler>(), WheelRotatorView!, Get<IRewardCfgDB>(), Get<IShopV3Manager>(), Get<ITextWrapper>(), Get<IHardwareEventUtils>());

    private static IServiceContainer Container => Get<IServiceContainer>();

    public override void SetToInitialState()
    {
        // Comes before the base call, so that the base method finds the wheel's own state name.
        initialStateName = InitialAnimationState;
        base.SetToInitialState();
    }

    public void Hide() => Controller.Exit();

    /// <summary>Called by the animation when the panel stands.</summary>
    public void OnEnterIdleState() => Controller.OnEnterIdleState();

    public void OnClickPurchase() => Controller.OnClickPurchase();

    public bool ConfirmPurchase(PurchaseHandle purchase) => Controller.ConfirmPurchase(purchase);

    public void ShowSpinWhenReady(string rewardId, int rewardIndex, List<RewardItem> rewardItems, long coinAmountBeforePurchase, string transactionId) =>
        Controller.ShowSpinWhenReady(rewardId, rewardIndex, rewardItems, coinAmountBeforePurchase, transactionId);

    public void PurchaseFailedOrTimedOut(PurchaseHandle purchase) => Controller.PurchaseFailedOrTimedOut(purchase);

    public void InitWheelSlices(IReadOnlyList<IRewardItem> rewardItems, bool[] sliceHighlightSettings) =>
        WheelRotatorView!.InitWheelSlices(rewardItems, sliceHighlightSettings);

    /// <summary>
    /// The price helper is made at the first call and kept for later ones.
    /// </summary>
    public void InitPurchaseButtonText(string specialOfferGroupId) =>
        (price ??= new AnnouncementButtonPriceTextHelper(this, this, Get<ITextWrapper>(), Get<IUpdateMgrService>())).SetPriceTextOnButtonView(specialOfferGroupId);

    /// <summary>
    /// Null clears the text, and a panel without this label is left alone, unlike the labels below,
    /// which must be set.
    /// </summary>
    public void SetButtonText(string? text) => PurchaseButtonText.OrNull()?.Text = text ?? "";

    public void SetInfoBubbleText(string text) => InfoBubbleText!.Text = text;

    public void SetContentText(string text) => ContentText!.Text = text;

    public void SetGuaranteedAmountText(string text) => GuaranteedAmountText!.Text = text;

    public void SetDefaultBonusAmountText() => SetBonusAmountText(DefaultBonusAmountString);

    public void SetBonusAmountText(string text) => BonusAmountText!.Text = text;

    /// <summary>
    /// Exit and info are locked along with the purchase, so the player can't leave by these buttons
    /// while the wheel turns.
    /// </summary>
    public void SetButtonsClickable(bool isClickable) => PurchaseButton!.Interactable = ExitButton!.Interactable = InfoButton!.Interactable = isClickable;

    public void OnHitChosenSlice() => Character.OrNull()?.PlayCharacterAnimation(OnHitChosenSliceCharStateName);

    public void TryDownloadWheelBackgroundImage()
    {
        // The pattern also turns away an address that is null; the pictures then stay as the panel
        // has them.
        if (Controller.WheelConfig is not { backgroundImgUrl.Length: > 0 } wheel)
            return;
        var pictures = new SpinTheWheelImageDownloadingService(wheelUrlToUIImg!);
        // The callbacks may run after the panel is gone, which Dress and OrNull allow for. A null
        // sprite gives way to the default picture.
        pictures.Download(wheel.backgroundImgUrl, wheel.blurImgUrl, sprite =>
        {
            Dress(wheelbackgroundImg, sprite ?? wheelBackgroundDefault);
            wheelView.OrNull()?.SetWheelRotationZ(0);
        }, sprite => Dress(wheelbackBlurImg, sprite ?? wheelBackgroundBlurDefault));
    }

    /// <summary>Its timer stays where the template has it.</summary>
    protected override void SetTimerPosition()
    {
    }

    /// <summary>The wheel has its own.</summary>
    protected override string GetBgImgUrl() => "";

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Controller.OnViewEnabled();
        // Registered after the controller has taken up the rotator's events, so a spin handed over
        // from here on is followed to its end.
        Container.AddService<ISpinTheWheelAnnouncementPanelView>(this);
        Get<IEventService>().Publish(SpinTheWheelPanelEnabled, EventArgs.Empty);
        // Without a character the comparison is null == false, which is false, so nothing is made;
        // one that is ready isn't made twice.
        if (Character.OrNull()?.IsCharacterInitialized() == false)
            Character!.InstantiateCharacter();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Runs before the check below, since this panel must reset itself even when another wheel
        // holds the service.
        Controller.OnViewDisabled();
        // Another wheel may have taken its place.
        if (Locator.Inst.GetService<ISpinTheWheelAnnouncementPanelView>() != (ISpinTheWheelAnnouncementPanelView)this)
            return;
        Container.RemoveService<ISpinTheWheelAnnouncementPanelView>();
        Get<IEventService>().Publish(SpinTheWheelPanelDisabled, EventArgs.Empty);
    }

    private static T Get<T>() where T : class => Locator.Inst.GetRequiredService<T>();

    private static void Dress(Image? image, Sprite? sprite)
    {
        // The material is cleared too, so the one the image had before doesn't apply to the new
        // picture.
        if (image.Exists())
            (image.Sprite, image.Material) = (sprite, null);
    }
}

/// <summary>Fetches a wheel's background.</summary>
public sealed class SpinTheWheelImageDownloadingService(UrlToUIImage urlToUiImg)
{
    /// <summary>Who asks hears of each picture that arrives, and nothing of one that doesn't.</summary>
    public void Download(string backgroundUrl, string blurUrl, Action<Sprite?> onBackground, Action<Sprite?> onBlur)
    {
        // Without an address for the background, the blurred picture isn't fetched either.
        if (string.IsNullOrEmpty(backgroundUrl))
            return;
        // The two requests are separate, so either picture may come first. OrNull turns a sprite
        // that no longer exists into a plain null, which the caller can test with ??.
        urlToUiImg.GetSprite(backgroundUrl, sprite => onBackground(sprite.OrNull()), null, this);
        urlToUiImg.GetSprite(blurUrl, sprite => onBlur(sprite.OrNull()), null, this);
    }
}
