/// <summary>Messages from outside, shown only once the player allows them.</summary>
[GameService]
public interface ILorvaneNotificationService
{
    bool TryInitialize(bool forceOptIn);

    bool TryTriggerOptInDialog(string source, bool ignoreGlobalCooldown);
}
