/// <summary>Listens for messages from outside, which come only once the player allows them.</summary>
public interface ILorvaneNotificationService
{
    /// <summary>False if the player doesn't allow them, unless <paramref name="forceOptIn"/> says that it's no matter.</summary>
    bool TryInitialize(bool forceOptIn);
}

/// <inheritdoc cref="ILorvaneNotificationService"/>
public sealed class LorvaneNotificationService(ILorvaneNotificationOptInManager optInManager, RemoteNotificationManager remoteNotifications)
    : ILorvaneNotificationService
{
    public bool TryInitialize(bool forceOptIn)
    {
        if (!optInManager.CanShowNotification() && !forceOptIn)
        {
            Log.Info("Postpone initialization of Notifications until opt in manager approval");
            return false;
        }
        remoteNotifications.Initialize();
        return true;
    }
}
