/// <summary>The badge of the menu button.</summary>
[GameService]
public interface IVexoHudButtonNotificationController
{
    void Init(IVexoHudButtonView view);

    void RequestUnreadMessageCount();

    void UpdateNotificationCounts();
}

/// <summary>Counts the unread answers of the customer support.</summary>
public class VexoHudButtonNotificationController(IBadgeNotificationTracker badgeTracker, ILorvaneHelpshift helpshift)
    : IVexoHudButtonNotificationController
{
    private const string HELPSHIFT_UNREAD_MESSAGE_KEY = "helpshift_unread";

    private IVexoHudButtonView? vexoHudButtonView;

    public void Init(IVexoHudButtonView view)
    {
        vexoHudButtonView = view;
        if (vexoHudButtonView.GetVexoButtonBadgeNotificationController() is not { } badge)
            HOKU.Error("Notification badgeNotificationController == null", HOKU.Topic.HELPSHIFT);
        else if (!badge.IsNotificationTypeTracked(HELPSHIFT_UNREAD_MESSAGE_KEY))
            badge.TrackNotificationType(HELPSHIFT_UNREAD_MESSAGE_KEY);
        RequestUnreadMessageCount();
    }

    /// <summary>The answer counts from the next show on.</summary>
    public void RequestUnreadMessageCount() => helpshift.RequestUnreadMessageCount();

    public void UpdateNotificationCounts() => badgeTracker.SetNotificationCount(HELPSHIFT_UNREAD_MESSAGE_KEY, helpshift.UnreadMessageCount);
}
