/// <summary>Counts the unread answers of the customer support.</summary>
public abstract class SupportBadgeController(IBadgeNotificationTracker badgeTracker, ILorvaneHelpshift helpshift)
{
    private const string HELPSHIFT_UNREAD_MESSAGE_KEY = "helpshift_unread";

    /// <summary>The answer counts from the next show on.</summary>
    public void RequestUnreadMessageCount() => helpshift.RequestUnreadMessageCount();

    public void UpdateNotificationCounts() => badgeTracker.SetNotificationCount(HELPSHIFT_UNREAD_MESSAGE_KEY, helpshift.UnreadMessageCount);

    protected static void Track(IBadgeNotificationController? badge)
    {
        if (badge == null)
            HOKU.Error("Notification badgeNotificationController == null", HOKU.Topic.HELPSHIFT);
        else if (!badge.IsNotificationTypeTracked(HELPSHIFT_UNREAD_MESSAGE_KEY))
            badge.TrackNotificationType(HELPSHIFT_UNREAD_MESSAGE_KEY);
    }
}
