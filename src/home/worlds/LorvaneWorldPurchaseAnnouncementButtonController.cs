/// <summary>What the buttons of announcements call that sell a world.</summary>
public static class LorvaneWorldPurchaseAnnouncementButtonController
{
    public static void GoToWorldPurchaseDialog(int trackId) =>
        LorvaneWorldPurchaseDialog.LoadAndCall(dialog => dialog.OrNull()?.OpenUnlockNowPanel(trackId), false, true);
}
