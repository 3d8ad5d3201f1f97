public interface IBadgeNotificationView
{
    void HideBadgeIcon();

    void ShowBadgeIconWithText(string text);

    bool HasViewBeenDestroyed();
}

/// <summary>The mark on a button or tab that tells that something waits inside. Its feature says what counts, through the controller.</summary>
public class BadgeNotificationView : Component, IBadgeNotificationView
{
    public GameObject? BadgeIcon;

    [OptionalReference]
    public Label? BadgeText;

    private BadgeNotificationController? _controller;

    public IBadgeNotificationController InitAndCreateController() =>
        _controller ??= new BadgeNotificationController(this, Locator.Inst.GetRequiredService<IBadgeNotificationTracker>());

    public void HideBadgeIcon() => BadgeIcon.OrNull()?.SetActive(false);

    public void ShowBadgeIconWithText(string text)
    {
        BadgeIcon.OrNull()?.SetActive(true);
        BadgeText.OrNull()?.Text = text;
    }

    public bool HasViewBeenDestroyed() => !this.Exists();

    protected override void OnDestroyed() => _controller?.OnDestroyed();
}
