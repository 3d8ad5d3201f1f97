public interface IAnimalSanctuaryHudButtonController
{
    void RegisterView(IAnimalSanctuaryHudButtonView view);

    void ShowSanctuaryMainView();

    bool IsFtueAvailable();

    bool TryShowHudFTUE();
}

public interface IAnimalSanctuaryHudButtonView : IHudButtonView
{
    void Show();

    void Hide();

    void SetBadge(bool isActive);

    IBadgeNotificationController? GetNotificationBadgeController();
}

/// <summary>Brings the sanctuary up to date whenever its button comes, so that the badge tells the truth.</summary>
public sealed class AnimalSanctuaryHudButtonController(IAnimalSanctuaryManager sanctuaryManager, IAnimalSanctuaryMainEntranceFlow mainEntranceFlow,
    IAnimalSanctuaryHudButtonNotificationController notificationController, IAnimalSanctuaryHudFtueSpawner ftueSpawner, IHUDButtonEventManager hudEventMgr)
    : HudButtonController<IAnimalSanctuaryHudButtonView>(hudEventMgr), IAnimalSanctuaryHudButtonController
{
    private bool _canUpdateNotifications;

    protected override HUDButtonEvent HudButtonShowEvent => HUDButtonEvent.AnimalSanctuaryAllowedToShow;

    protected override HUDButtonEvent HudButtonHideEvent => HUDButtonEvent.AnimalSanctuaryMustHide;

    protected override string HudButtonKey => "AnimalSanctuary";

    public void ShowSanctuaryMainView() => mainEntranceFlow.EnterAnimalSanctuaryMain("HUD");

    public bool IsFtueAvailable() => ftueSpawner.IsFtueAvailable();

    public bool TryShowHudFTUE() => ftueSpawner.TryToShowHudFtue();

    protected override void ViewRegistered()
    {
        _hudEventManager.OnEvent += OnHudButtonEvent;
        sanctuaryManager.OnDataChanged += OnDataChanged;
    }

    protected override void ViewDestroyed()
    {
        _hudEventManager.OnEvent -= OnHudButtonEvent;
        sanctuaryManager.OnDataChanged -= OnDataChanged;
    }

    protected override bool ShouldBeActive() => sanctuaryManager.FeatureEnabled;

    protected override void ButtonAboutToShow()
    {
        notificationController.Init(_view);
        notificationController.UpdateNotificationCounts();
    }

    private void OnHudButtonEvent(HUDButtonEvent hudEvent)
    {
        if (hudEvent == HudButtonShowEvent || hudEvent == HudButtonHideEvent)
            UpdateVisibility(hudEvent == HudButtonShowEvent);
    }

    private void UpdateVisibility(bool isAllowed)
    {
        _canUpdateNotifications = isAllowed && ShouldBeActive();
        if (!_canUpdateNotifications)
        {
            _view.Hide();
            return;
        }
        _view.Show();
        sanctuaryManager.LoadAnimalSanctuary("AnimalSanctuaryHudButtonController.UpdateVisibility()", null);
    }

    private void OnDataChanged()
    {
        if (_canUpdateNotifications)
            notificationController.UpdateNotificationCounts();
    }
}

/// <summary>The way into the sanctuary.</summary>
public class AnimalSanctuaryHudButtonView : HudButtonView, IAnimalSanctuaryHudButtonView
{
    [OptionalReference]
    public GameObject? badge;

    private AnimalSanctuaryHudButtonController? _controller;

    public static AnimalSanctuaryHudButtonView? Inst { get; protected set; }

    /// <summary>Wired to the button.</summary>
    public void OnClicked() => _controller?.ShowSanctuaryMainView();

    public bool IsFtueAvailable() => IsShowing() && (_controller?.IsFtueAvailable() ?? false);

    public bool TryShowHudFTUE() => IsShowing() && (_controller?.TryShowHudFTUE() ?? false);

    public void SetBadge(bool isActive) => badge.OrNull()?.SetActive(isActive);

    public IBadgeNotificationController? GetNotificationBadgeController() =>
        GameObject.GetComponentInChildren<BadgeNotificationView>(true)?.InitAndCreateController();

    protected override void RegisterController()
    {
        var notificationController = Services.Make<AnimalSanctuaryHudButtonNotificationController>();
        _controller = Services.Make<AnimalSanctuaryHudButtonController>(notificationController);
        _controller.RegisterView(this);
        Inst = this;
    }
}
