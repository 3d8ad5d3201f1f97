[NotBuilt]
public static partial class BouncyChestManager
{
    public static bool IsBouncyChestType(string? campaignId) => campaignId?.Contains("bouncy-chest") == true || campaignId?.Contains("bouncy_chest") == true;
}

[GameService]
public interface IBouncyChestAnalytics
{
    void SendPurchaseClickAnalytic(int priceInCents, string? localCurrencyCode, string fullProductId);
}

[GameService]
public interface IBouncyChestPurchaseController
{
    void CompleteBouncyChestRewardPurchase(PurchaseHandle purchase, SpecialOfferSyncData offerData, long oldCoinAmount, string transactionId);

    void PurchaseFailed(PurchaseHandle purchase);
}
