/// <summary>
/// Gives the base view its two concrete faces, free and golden, each with its own controller made
/// in SetUpController. Both tell the controller when they are shown: the free one from the show
/// event, the golden one also by itself on creation. The free face spins by its own button, while
/// the golden one is started from outside through StartWheelSpin.
/// </summary>
public interface IWheelV2FreeSpinReadyView : IWheelV2SpinReadyBaseView
{
    void OnSpinButtonClicked();
}

public class WheelV2FreeSpinReadyView : WheelV2SpinReadyBaseView, IWheelV2FreeSpinReadyView
{
    public BetterButton? spinButton;

    private WheelV2FreeSpinReadyController? _controller;

    public void OnSpinButtonClicked() => _controller?.OnSpinButtonClicked();

    public override void CloseView() => Hide();

    protected override void SetUpController()
    {
        _controller = Services.Make<WheelV2FreeSpinReadyController>(HardwareEventUtils);
        _controller.RegisterView(this);
        Controller = _controller;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        spinButton?.onClicked.Add(OnSpinButtonClicked);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        _controller?.OnViewShow();
    }
}

public interface IWheelV2PaidSpinReadyView : IWheelV2SpinReadyBaseView;

/// <summary>It wakes when the screen turns to the golden wheel, and reports it as shown then.</summary>
public class WheelV2PaidSpinReadyView : WheelV2SpinReadyBaseView, IWheelV2PaidSpinReadyView
{
    /// <summary>What the player would leave behind.</summary>
    public Image? jackpotImage;
    public Label? jackpotText;
    public BetterButton? closeButton;

    private WheelV2PaidSpinReadyController? _controller;

    public override void CloseView() => Hide();

    protected override void SetUpController()
    {
        _controller = Services.Make<WheelV2PaidSpinReadyController>(HardwareEventUtils);
        _controller.RegisterView(this);
        Controller = _controller;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Has to follow the base call, which makes the controller; before it the report would be
        // lost.
        OnDidStartShow();
        // Filled only at the click, from the sprites and amounts that the base call has cached.
        closeButton?.onClicked.Add(() => ShowBestPrize(jackpotImage, jackpotText));
    }

    protected override void OnDidStartShow() => _controller?.OnViewShow();
}
