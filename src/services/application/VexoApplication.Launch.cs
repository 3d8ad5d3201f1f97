/// <summary>What the application says of its own start.</summary>
public partial class VexoApplication
{
    public static string UserFolder => Path.Combine(Application.DataFolder, "user");

    /// <summary>Once per process; whoever starts the game again without leaving it hasn't launched it.</summary>
    public void ReportLaunch(Version appVersion)
    {
        SendAnalyticsEvent(new LaunchAnalytic(appVersion));
        try
        {
            var state = VexoInstallCheck.PerformVexoInstallCheck(UserFolder, appVersion, out var priorVersion);
            if (state == VexoInstallState.Install)
                SendAnalyticsEvent(new InstallAnalytic(appVersion, null, null, null));
            else if (state == VexoInstallState.Upgrade)
                SendAnalyticsEvent(new UpgradeAnalytic(appVersion, priorVersion!));
        }
        catch (Exception exception)
        {
            LogError("Install Check Error", exception);
        }
    }
}
