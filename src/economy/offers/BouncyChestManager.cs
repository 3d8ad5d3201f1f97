[NotBuilt]
public static partial class BouncyChestManager
{
    public static bool IsBouncyChestType(string? campaignId) => campaignId?.Contains("bouncy-chest") == true || campaignId?.Contains("bouncy_chest") == true;
}

[GameService]
public interface IBouncyChestManager
{
    bool IsBouncyChestCampaignActiveAndAvailable();

    void InitializeBouncyChestCampaign();

    int BouncyChestRemainingTime { get; }
}

[GameService]
public interface IBouncyChestAnalytics
{
    void SendPurchaseClickAnalytic(int priceInCents, string? localCurrencyCode, string fullProductId);

    void SendExpireAnalytic();
}

[GameService]
public interface IBouncyChestPurchaseController
{
    event Action? OnRewardPayoutStartedEvent;

    void CompleteBouncyChestRewardPurchase(PurchaseHandle purchase, SpecialOfferSyncData offerData, long oldCoinAmount, string transactionId);

    void PurchaseFailed(PurchaseHandle purchase);
}
