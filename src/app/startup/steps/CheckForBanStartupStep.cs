/*
 * Lets a player who is not banned pass after one frame; for a banned one it sends an analytics
 * event, waits until a dialog can be shown, and raises an alert that leads to quitting.
 */
using System.Collections;

/// <summary>A banned player gets no further than an alert.</summary>
public sealed class CheckForBanStartupStep : StartupStep
{
    public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        if (!PlayerData.GetPlayerData().isBanned)
        {
            yield return null;
            yield break;
        }
        TempAnalyticHelper.SendTempAnalytic("banned");
        var dialogs = Locator.Inst.GetRequiredService<IGenericDialogManager>();
        while (!dialogs.IsViewAvailable)
            yield return null;
        dialogs.Alert("banned_title", "banned_message", "OK", QuitGame.Quit);
        // The step has no end from here on, even if the alert closes.
        while (true)
            yield return null;
    }
}
