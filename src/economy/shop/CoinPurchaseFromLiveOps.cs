using System.Globalization;

/// <summary>Lets scripts sell an announcement for coins.</summary>
public static class CoinPurchaseFromLiveOps
{
    private const string ANALYTICS_EVENT = "LiveopsCoinPurchase";
    private const string Source = "coin_purchase_liveops";

    /// <param name="param">The price, a vertical bar, and the announcement.</param>
    public static void TryToMakeCoinPurchase(string param)
    {
        if (param.Split('|') is not [var price, var announcementId])
        {
            Report("parse_fail_length", param, 0);
            return;
        }
        // A price below 0 would pay the player.
        if (!int.TryParse(price, CultureInfo.InvariantCulture, out var cost) || cost < 0)
        {
            Report("parse_fail_number", param, 0);
            return;
        }
        Report("purchase_attempt", announcementId, cost);
        if (PlayerData.GetPlayerData().GetCoins() < cost)
        {
            Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert("coin_purchase_fail_title", "coin_purchase_fail_body");
            Report("purchase_fail", announcementId, cost);
            return;
        }
        PlayerData.GetPlayerData().ChangeCoins(new LiveOpsCoinPurchaseTokenAdjustment(-cost, Source, announcementId), flush: true, withAnim: true,
            withSFX: true, isPurchased: true, noFlushLocalSave: false);
        Report("purchase_success", announcementId, cost);
        AnnouncementController.Inst.OrNull()?.TriggerDipsAnnouncement(announcementId);
    }

    private static void Report(string what, string detail, int number) => UIAnalyticHelper.SendLegacyUIEvent(ANALYTICS_EVENT, what, detail, value_int: number);
}
