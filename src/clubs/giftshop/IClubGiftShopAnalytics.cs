/// <summary>Reports of the thanks for clubs' gifts.</summary>
[GameService]
public interface IClubGiftShopAnalytics
{
    void SendThankSendEvent(string itemId, string purchaser, string transactionId, bool isWebClubGift);

    void SendThankDismissEvent(string itemId, string purchaser, string transactionId, bool isWebClubGift);
}
