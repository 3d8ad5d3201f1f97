using Brontal;

/// <summary>Asks the device whether the game may remind its player. Desktops allow it, so nobody is asked there.</summary>
public interface ILorvaneNotificationOptInManager
{
    /// <summary>It isn't allowed, and the player has never been asked on this device.</summary>
    bool ShouldShowOptInDialog();

    bool CanShowNotification();

    /// <summary>Asks the player once per installation.</summary>
    void TryTriggerOptInDialog(string source);
}

/// <inheritdoc cref="ILorvaneNotificationOptInManager"/>
public sealed class LorvaneNotificationOptInManager(IPlayerPrefsService prefs) : ILorvaneNotificationOptInManager
{
    private const string Permission = "POST_NOTIFICATIONS";
    private const string HasAskedKey = "android_has_tried_hard_ask";

    /// <summary>What was told last: 1 for allowed, 0 for not, and -1 for nothing yet.</summary>
    private const string ToldKey = "platform_push_opt_in_key";

    public bool ShouldShowOptInDialog() => !CanShowNotification() && !prefs.GetBool(HasAskedKey, false);

    public bool CanShowNotification() => NativePermissions.IsPermitted(Permission);

    public void TryTriggerOptInDialog(string source)
    {
        if (ShouldShowOptInDialog())
        {
            prefs.SetBool(HasAskedKey, true);
            NativePermissions.Request(Permission, isGranted => ReportAnswer(source, isGranted));
        }
        ReportPermission();
    }

    private void ReportAnswer(string source, bool isGranted)
    {
        UIAnalyticHelper.SendLegacyUIEvent("android_push_opt_in", "android_notification_permission", "show", source,
            $"{PlayerData.GetPlayerData().GetHighestLevelReachedOnTrack(0, true)}", attr36: isGranted ? "Granted" : "Denied");
        ReportPermission();
    }

    /// <summary>Players may change it in the device's settings at any time.</summary>
    private void ReportPermission()
    {
        var now = CanShowNotification() ? 1 : 0;
        if (prefs.GetInt(ToldKey, -1) == now)
            return;
        prefs.SetInt(ToldKey, now);
        UIAnalyticHelper.SendLegacyUIEvent("push_platform_permission", now == 1 ? "enabled" : "disabled");
    }
}
