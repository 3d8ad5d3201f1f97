/// <inheritdoc cref="IClubGiftShopAnalytics"/>
public class ClubGiftShopAnalytics(ILorvaneAnalyticsV2Service _analytics) : IClubGiftShopAnalytics
{
    /// <summary>
    /// Shared by the four events; the second value tells them apart.
    /// </summary>
    private const string ACTION = "club_shop";

    public void SendThankRequestEvent(string itemId, string targetUserId, string transactionId, bool isWebClubGift) =>
        Send(nameof(SendThankRequestEvent), "thank_request", itemId, targetUserId, transactionId, isWebClubGift);

    /// <summary>
    /// Here the player reported is the purchaser, in the same field that holds the target user for
    /// requests and received thanks.
    /// </summary>
    public void SendThankSendEvent(string itemId, string purchaser, string transactionId, bool isWebClubGift) =>
        Send(nameof(SendThankSendEvent), "thank_send", itemId, purchaser, transactionId, isWebClubGift);

    /// <summary>
    /// The only event with a number: the coins received.
    /// </summary>
    public void SendThankReceiveEvent(int coinAmount, string itemId, string targetUserId, string transactionId, bool isWebClubGift) =>
        Send(nameof(SendThankReceiveEvent), "thank_receive", itemId, targetUserId, transactionId, isWebClubGift, coinAmount);

    public void SendThankDismissEvent(string itemId, string purchaser, string transactionId, bool isWebClubGift) =>
        Send(nameof(SendThankDismissEvent), "thank_dismiss", itemId, purchaser, transactionId, isWebClubGift);

    /// <summary>
    /// Builds and sends each of the events. The operation appears only in the error log, so a
    /// failure can be traced to its public method. Coins left null mean that no number is set at
    /// all, whereas 0 would be sent as 0.
    /// </summary>
    private void Send(string operation, string what, string itemId, string player, string transactionId, bool isWebClubGift, int? coins = null)
    {
        // A failure while building or sending is logged and goes no further, so reporting can't
        // interrupt the thanks themselves.
        try
        {
            var report = new UIEventBuilder().action(ACTION).value_varchar2(what).value_varchar3(itemId).value_varchar4(player)
                .value_varchar5(transactionId).attr36(isWebClubGift ? "web_club_gift" : "");
            _analytics.SendUIEvent((coins is { } amount ? report.value_int(amount) : report).Build());
        }
        catch (Exception exception)
        {
            HOKU.Error($"ClubGiftShopAnalytics.{operation} exception", HOKU.Topic.INBOX, exception);
        }
    }
}
