/// <summary>Reports what the player does with an endless offer, with the state that it was in before.</summary>
public interface IEndlessOfferAnalytics
{
    void SendCollectEvent(string endlessOfferId, IEndlessOfferManager manager);

    void SendHideEvent(string endlessOfferId, IEndlessOfferManager manager);

    void SendShowEvent(string endlessOfferId, IEndlessOfferManager manager);
}

/// <inheritdoc/>
public sealed class EndlessOfferAnalytics(ILorvaneAnalyticsV2Service analytics) : IEndlessOfferAnalytics
{
    /// <summary>
    /// Collecting, hiding and showing share this event name; the first text value tells them apart
    /// and the second carries the offer id.
    /// </summary>
    private const string EventName = "endless_offer";

    public void SendCollectEvent(string endlessOfferId, IEndlessOfferManager manager) => Send("collect", endlessOfferId, manager);

    public void SendHideEvent(string endlessOfferId, IEndlessOfferManager manager) => Send("hide", endlessOfferId, manager);

    public void SendShowEvent(string endlessOfferId, IEndlessOfferManager manager) => Send("show", endlessOfferId, manager);

    /// <summary>
    /// Reads the golden nodes bought, the campaign instance and the number of nodes bought from the
    /// manager during the call. A collect must therefore be sent before the manager counts the
    /// purchase, or the event carries the state after it.
    /// </summary>
    private void Send(string type, string endlessOfferId, IEndlessOfferManager manager) => analytics.SendUIEvent(new UIEventBuilder().action(EventName)
        .value_varchar2(type).value_varchar3(endlessOfferId).value_varchar4(manager.GetCurrentEndlessOfferGoldenNodeIndexesPurchased())
        .value_varchar5(manager.GetCurrentEndlessOfferCampaignInstId()).value_int(manager.GetCurrentEndlessOfferNodesPurchasedCount()).value_int2(0).Build());
}
