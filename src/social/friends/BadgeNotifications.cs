[GameService]
public interface IBadgeNotificationController
{
    bool IsNotificationTypeTracked(string key);

    void TrackNotificationType(string key);
}

/// <summary>Counts what is new, by kind.</summary>
[GameService]
public interface IBadgeNotificationTracker
{
    void SetNotificationCount(string key, int count);
}

[NotBuilt]
public partial class BadgeNotificationView : Component
{
    public IBadgeNotificationController InitAndCreateController() => Neutral.Of<IBadgeNotificationController>();
}

[NotBuilt]
public partial class BadgeNotificationSyncNamespace : SyncDataPlayerNamespace
{
    private static BadgeNotificationSyncNamespace? inst;

    public static BadgeNotificationSyncNamespace Inst => Loaded(ref inst);
}
