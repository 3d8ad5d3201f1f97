public interface IEventHubHudButtonView : IHudButtonView
{
    event Action? ViewClicked;

    void LoadAndShowHub();

    void SetClickable(bool clickable);

    void ToggleButtonVisibility(bool isVisible);

    IBadgeNotificationController GetNotificationBadgeController();

    void SetEventInfoViews(List<CardCreationEntry> entries);
}

/// <summary>The way into the hub. It shows what runs there, one after the other.</summary>
public class EventHubHudButtonView : HudButtonView, IEventHubHudButtonView
{
    public BadgeNotificationView? BadgeView;
    public BetterButton? HudButton;
    public EventHubHudButtonEventInfoGroupView? EventInfoGroupView;

    public event Action? ViewClicked;

    public static void LoadAndShowHubFromUnlockFtue() => OpenHub();

    public static void LoadAndShowHubFromLiveOps() => OpenHub();

    public void LoadAndShowHub()
    {
        EventInfoGroupView.OrNull()?.StopUpdating();
        OpenHub();
    }

    /// <summary>Wired to the button.</summary>
    public void OnClicked() => ViewClicked?.Invoke();

    public void SetClickable(bool clickable) => HudButton.OrNull()?.Interactable = clickable;

    public void ToggleButtonVisibility(bool isVisible) => HudButton.OrNull()?.GameObject.SetActive(isVisible);

    public IBadgeNotificationController GetNotificationBadgeController() => BadgeView!.InitAndCreateController();

    public void SetEventInfoViews(List<CardCreationEntry> entries) => EventInfoGroupView.OrNull()?.SetEventInfoViews(entries);

    public override void ShowView()
    {
        base.ShowView();
        SetClickable(true);
    }

    public override void HideView()
    {
        base.HideView();
        SetClickable(false);
    }

    protected override void RegisterController() => Locator.Inst.GetRequiredService<IEventHubHudButtonController>().RegisterView(this);

    private static void OpenHub() => Locator.Inst.GetRequiredService<IEventHubMainViewSpawner>().SpawnMainView(null);
}
