/// <summary>Tells what became of the offers to look at the maker's other games.</summary>
public static class XpromoAnalyticHelper
{
    /// <summary>
    /// Read only inside the lambdas given to Run, so the event set is looked up when a newer sender
    /// runs and not before.
    /// </summary>
    private static LorvaneEvents.EventDefinitions.XPromoEventSet Events => Trials.Events.XPromo;

    public static void SendAlreadyInstalledEvent(string targetApp) =>
        Run("already_installed", targetApp, () => Events.AlreadyInstalledXPromoEvent.Send(targetApp));

    public static void SendInstallDetectedEvent(string targetApp) =>
        Run("install_detected", targetApp, () => Events.InstallDetectedXPromoEvent.Send(targetApp));

    public static void SendUninstallDetectedEvent(string targetApp) =>
        Run("uninstall_detected", targetApp, () => Events.UninstallDetectedXPromoEvent.Send(targetApp));

    public static void SendGoClickedEvent(string targetApp) => Run("go_clicked", targetApp, () => Events.GoClickedXPromoEvent.Send(targetApp));

    public static void SendNoClickedEvent(string targetApp) => Run("no_clicked", targetApp, () => Events.NoClickedXPromoEvent.Send(targetApp));

    /// <summary>
    /// Hands Trials.Run both forms of the event under one experiment name. The older form carries
    /// the action as text, while the newer has an event of its own for each action and needs only
    /// the target. Nothing is sent here directly, so a new action needs both forms.
    /// </summary>
    private static void Run(string action, string targetApp, Action newer) => Trials.Run(AnalyticsMigrationExperimentNames.XPromoEvent,
        () => LorvaneAnalyticsV2.SendXpromoEvent(action, targetApp), newer);
}
