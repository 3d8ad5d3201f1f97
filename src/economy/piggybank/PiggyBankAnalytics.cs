using System.Globalization;

/// <summary>Each step in the life of a bank.</summary>
public class PiggyBankAnalytics
{
    private const string EVENT_NAME = "piggy_bank";
    private const string NoEnd = "no_expire";
    private const string Group = "no_group";

    private static string End => PiggyBankSyncNamespace.Inst.GetCurrentExpirationTime is { Length: > 0 } end ? end : NoEnd;

    public void SendPurchaseConsumeFailedEvent(string productId) => UIAnalyticHelper.SendLegacyUIEvent(EVENT_NAME, "purchase_consume_failed", productId);

    public void SendActivatedEvent(string id) => UIAnalyticHelper.SendLegacyUIEvent(EVENT_NAME, "activated", id);

    public void SendPurchaseStartedEvent(string purchaseId, PiggyBankPlayerData status) => Send("purchase_start", status, purchaseId);

    public void SendPurchaseConfirmedEvent(IPurchaseHandle purchase, PiggyBankPlayerData status)
    {
        var product = purchase as PurchaseHandle;
        Send("purchase_confirmed", status, purchase.TransactionId, product?.shortProductId ?? "", product?.PriceInCents ?? 0);
    }

    public void SendHudClickedEvent(PiggyBankPlayerData data, IPiggyBankFeatureConfig config) => Send("hud_clicked", data);

    public void SendFirstSeenEvent(PiggyBankPlayerData data, IPiggyBankFeatureConfig config, string animState) => Send("first_seen", data, animState);

    public void SendFillThresholdHitEvent(PiggyBankPlayerData data, IPiggyBankFeatureConfig config) => Send("fill_threshold_hit", data);

    public void SendFillThresholdMissedEvent(PiggyBankPlayerData data, IPiggyBankFeatureConfig config) => Send("fill_threshold_missed", data);

    public void SendStatusChangeEvent(string status, int currentValue, string expireTime, string id, string groupId) =>
        UIAnalyticHelper.SendLegacyUIEvent(EVENT_NAME, "status_change", id, GetSecondsRemaining(), expireTime, 0, currentValue, status, "", groupId);

    public string GetSecondsRemaining() =>
        PiggyBankSyncNamespace.Inst.TotalSecondsLeftForBankExpiration is >= 1 and var left ? left.ToString(CultureInfo.InvariantCulture) : NoEnd;

    private void Send(string step, PiggyBankPlayerData data, string detail = "", string product = "", int price = 0) => UIAnalyticHelper.SendLegacyUIEvent(
        EVENT_NAME, step, PiggyBankFeatureConfig.Inst!.GetConfigId(), GetSecondsRemaining(), End, price, data.CurrentValue, detail, product, Group);
}
