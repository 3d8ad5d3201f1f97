/// <summary>Reminders and messages from outside, which come only once the player allows them.</summary>
public interface ILorvaneNotificationService
{
    /// <summary>Starts to listen for messages from outside, if the player allows them or is not to be asked.</summary>
    bool TryInitialize(bool forceOptIn);

    bool CanShowNotification();

    /// <summary>Asks the player once per installation.</summary>
    void TryTriggerOptInDialog(string source, bool ignoreGlobalCooldown);
}

/// <summary>By this name, campaigns ask whether the player still has to be asked.</summary>
public interface ILorvaneNotificationOptInManager
{
    bool ShouldShowOptInDialog();
}
