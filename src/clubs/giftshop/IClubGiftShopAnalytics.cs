/// <summary>Reports of the thanks for clubs' gifts.</summary>
public interface IClubGiftShopAnalytics
{
    void SendThankRequestEvent(string itemId, string targetUserId, string transactionId, bool isWebClubGift);

    void SendThankSendEvent(string itemId, string purchaser, string transactionId, bool isWebClubGift);

    void SendThankReceiveEvent(int coinAmount, string itemId, string targetUserId, string transactionId, bool isWebClubGift);

    void SendThankDismissEvent(string itemId, string purchaser, string transactionId, bool isWebClubGift);
}
