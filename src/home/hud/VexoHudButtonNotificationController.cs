/// <summary>The badge of the menu button.</summary>
public interface IVexoHudButtonNotificationController
{
    void Init(IVexoHudButtonView view);

    void RequestUnreadMessageCount();

    void UpdateNotificationCounts();
}

/// <summary>
/// The base class supplies the interface's two counting methods; only Init is added here.
/// </summary>
public class VexoHudButtonNotificationController(IBadgeNotificationTracker badgeTracker, ILorvaneHelpshift helpshift)
    : SupportBadgeController(badgeTracker, helpshift), IVexoHudButtonNotificationController
{
    public void Init(IVexoHudButtonView view)
    {
        // The view may return null when it has no notification view, so Track receives a nullable
        // controller.
        Track(view.GetVexoButtonBadgeNotificationController());
        RequestUnreadMessageCount();
    }
}
