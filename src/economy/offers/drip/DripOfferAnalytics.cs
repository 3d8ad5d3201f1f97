/// <summary>Reports what the player does with a daily offer.</summary>
public interface IDripOfferAnalytics
{
    void SendShowEvent(IDripOffer dripOffer, IDripOfferManager dripOfferManager);

    void SendHideEvent(IDripOffer dripOffer, IDripOfferManager dripOfferManager);

    void SendCollectEvent(IDripOffer dripOffer, IDripOfferManager dripOfferManager);

    void SendDismissEvent(IDripOffer dripOffer, IDripOfferManager dripOfferManager);

    void SendMoreInfoEvent(IDripOffer dripOffer, IDripOfferManager dripOfferManager);
}

/// <inheritdoc/>
public sealed class DripOfferAnalytics(ILorvaneAnalyticsV2Service analytics) : IDripOfferAnalytics
{
    private const string EVENT_NAME = "drip_offer";
    private const string EVENT_COLLECT = "collect";

    public void SendShowEvent(IDripOffer dripOffer, IDripOfferManager dripOfferManager) => Send("show", dripOffer, dripOfferManager);

    public void SendHideEvent(IDripOffer dripOffer, IDripOfferManager dripOfferManager) => Send("hide", dripOffer, dripOfferManager);

    public void SendCollectEvent(IDripOffer dripOffer, IDripOfferManager dripOfferManager) => Send(EVENT_COLLECT, dripOffer, dripOfferManager);

    public void SendDismissEvent(IDripOffer dripOffer, IDripOfferManager dripOfferManager) => Send("dismiss", dripOffer, dripOfferManager);

    public void SendMoreInfoEvent(IDripOffer dripOffer, IDripOfferManager dripOfferManager) => Send("more_info", dripOffer, dripOfferManager);

    /// <summary>How far the player is, if the offer is his; with a prize, which one.</summary>
    private void Send(string type, IDripOffer dripOffer, IDripOfferManager manager)
    {
        var (collected, missed, rewardId, campaign) = (0, 0, "", "");
        if (manager.IsThisDripOfferActive(dripOffer))
        {
            (collected, missed, campaign) = (manager.GetCollectedPrizesCount(), manager.GetMissedDaysCount(dripOffer), manager.TryGetCurrentCampaignInstId());
            if (type == EVENT_COLLECT)
                rewardId = dripOffer.TryGetMilestoneConfig(collected - 1)?.RewardId ?? "";
        }
        analytics.SendUIEvent(new UIEventBuilder().action(EVENT_NAME).value_varchar2(type).value_varchar3(dripOffer.Config.Id).value_varchar4(rewardId)
            .value_varchar5(campaign).value_int(collected).value_int2(missed).Build());
    }
}
