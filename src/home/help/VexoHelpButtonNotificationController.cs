/// <summary>A screen with a button for the customer support.</summary>
public interface IVexoHelpButtonView
{
    IBadgeNotificationController? GetVexoHelpButtonBadgeNotificationController();
}

/// <summary>The badge of that button.</summary>
public interface IVexoHelpButtonNotificationController
{
    void Init(IVexoHelpButtonView view);

    void RequestUnreadMessageCount();

    void UpdateNotificationCounts();
}

public class VexoHelpButtonNotificationController(IBadgeNotificationTracker badgeTracker, ILorvaneHelpshift helpshift)
    : SupportBadgeController(badgeTracker, helpshift), IVexoHelpButtonNotificationController
{
    public void Init(IVexoHelpButtonView view) => Track(view.GetVexoHelpButtonBadgeNotificationController());
}
