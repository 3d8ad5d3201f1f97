/// <summary>
/// Runs the buy button of the golden wheel, whose one click either buys a spin or starts one that
/// is due. IsSpinPaidFor decides which, from the stored slice and state, and InitializeButtons sets
/// the text and the decline button by the same test. The buttons are set again when the view is
/// enabled and when the store awards a purchase, because the stored state may have changed by then.
/// Once a purchase succeeds, the ready view starts the spin.
/// </summary>
public interface IWheelV2PurchaseView : IMonobehaviorView
{
    void Show();

    void Hide();

    void OnPurchaseButtonClicked();

    void InitializeButtons();

    /// <summary>While the store decides, the player can neither buy again nor leave.</summary>
    void SetBusy(bool isBusy);
}

/// <summary>Sells the next spin of the golden wheel, or starts one that is paid for.</summary>
public class WheelV2PurchaseView : MonobehaviorView, IWheelV2PurchaseView
{
    public BetterButton? purchaseButton;
    public Label? purchaseButtonText;
    public BetterButton? declineButton;
    public WheelV2PaidSpinReadyView? paidSpinReadyView;

    private IWheelV2PaidSpinReadyView? _paidSpinReadyView;
    private IWheelV2PurchaseController? _controller;
    private IWheelV2Analytics _analytics = null!;
    private IWheelV2SyncDataService _wheelV2SyncDataService = null!;

    /// <summary>
    /// Either sign is enough: a slice already drawn, or a purchase whose slice is not drawn yet.
    /// </summary>
    private bool IsSpinPaidFor => _wheelV2SyncDataService.HasWheelV2SpinRewardIndex()
        || _wheelV2SyncDataService.GetWheelV2ProgressionState() == WheelV2ProgressionState.PremiumRewardsAvailable;

    public void Initialize()
    {
        _paidSpinReadyView = paidSpinReadyView;
        _analytics = Locator.Inst.GetRequiredService<IWheelV2Analytics>();
        _wheelV2SyncDataService = Locator.Inst.GetRequiredService<IWheelV2SyncDataService>();
        InitializeButtons();
    }

    public void Show() => GameObject.SetActive(true);

    public void Hide() => GameObject.SetActive(false);

    public void InitializeButtons()
    {
        purchaseButtonText?.Text = IsSpinPaidFor ? Text.Inst.TranslateIfContains(WheelV2LevelNodeIcon.SPIN_KEY) : _controller?.GetProductDisplayPrice() ?? "";
        declineButton.OrNull()?.GameObject.SetActive(!IsSpinPaidFor);
    }

    public void OnPurchaseButtonClicked()
    {
        // After the last spin the state is Unavailable, so the button does nothing while the
        // screen leaves.
        if (_paidSpinReadyView!.IsSpinning || _wheelV2SyncDataService.GetWheelV2ProgressionState() == WheelV2ProgressionState.Unavailable)
            return;
        if (IsSpinPaidFor)
        {
            _paidSpinReadyView.StartWheelSpin();
            return;
        }
        _analytics.SendPurchaseClickAnalytic();
        // The spin is passed as the success action, so it starts only if the award comes within
        // the wait.
        _controller?.StartPurchaseFlow(_paidSpinReadyView.StartWheelSpin);
    }

    public void SetBusy(bool isBusy)
    {
        purchaseButton.OrNull()?.Interactable = !isBusy;
        paidSpinReadyView.OrNull()?.closeButton.OrNull()?.Interactable = !isBusy;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        purchaseButton?.onClicked.Add(OnPurchaseButtonClicked);
        Initialize();
        // The store may deliver late.
        IAPPurchaseStatusCallbackRegistration.RegisterPurchaseStatusHandler(TransactionStatus.Awarded, OnAwarded);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        IAPPurchaseStatusCallbackRegistration.UnregisterHandler(OnAwarded);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        InitializeButtons();
    }

    /// <summary>
    /// Does not look at which purchase it was; the stored state alone decides what the buttons
    /// show.
    /// </summary>
    private void OnAwarded(PurchaseHandle purchase) => InitializeButtons();

    protected override void RegisterController()
    {
        var controller = Services.Make<WheelV2PurchaseController>();
        controller.RegisterView(this);
        _controller = controller;
    }
}
