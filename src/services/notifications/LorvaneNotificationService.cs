using Brontal;

/// <summary>Asks the device whether the game may remind its player. Desktops allow it, so nobody is asked there.</summary>
public sealed class LorvaneNotificationService(IPlayerPrefsService prefs, RemoteNotificationManager remoteNotifications) : ILorvaneNotificationService,
    ILorvaneNotificationOptInManager
{
    private const string Permission = "POST_NOTIFICATIONS";
    private const string HasAskedKey = "android_has_tried_hard_ask";

    /// <summary>What was told last: 1 for allowed, 0 for not, and -1 for nothing yet.</summary>
    private const string ToldKey = "platform_push_opt_in_key";

    public bool TryInitialize(bool forceOptIn)
    {
        if (!CanShowNotification() && !forceOptIn)
        {
            Log.Info("Postpone initialization of Notifications until opt in manager approval");
            return false;
        }
        remoteNotifications.Initialize();
        return true;
    }

    public bool CanShowNotification() => NativePermissions.IsPermitted(Permission);

    public bool ShouldShowOptInDialog() => !CanShowNotification() && !prefs.GetBool(HasAskedKey, false);

    public void TryTriggerOptInDialog(string source, bool ignoreGlobalCooldown)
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
