/// <summary>Through this everybody else reaches the endless offer. The player stays with one for as long as it is configured.</summary>
public interface IEndlessOfferManager : IEndlessOfferSyncNamespace, IOfferPanelHost<IEndlessOfferAnnouncementPanelView>
{
    void SendCollectEvent(string endlessOfferId);

    void SendHideEvent(string endlessOfferId);

    void SendShowEvent(string endlessOfferId);

    bool IsFeatureEnabled();

    /// <summary>
    /// True for an id that has an endless offer config. Ids of other announcements may be asked
    /// about too, so a miss is not reported.
    /// </summary>
    bool IsEndlessOfferAnnouncement(string? announcementId);

    IEndlessOffer? TryGetCurrentEndlessOffer();

    /// <summary>
    /// Pass false for reportConfigNotFound where a miss is an ordinary answer.
    /// </summary>
    IEndlessOffer? TryGetEndlessOffer(string? endlessOfferId, bool reportConfigNotFound = true);

    /// <summary>
    /// Goes by the id given and does not ask whether that offer is the player's current one. A miss
    /// is not reported.
    /// </summary>
    IEndlessOffer? TryGetEndlessOfferForPurchaseRecovery(string? announcementId);

    /// <summary>In whole seconds; 0 without an offer.</summary>
    int EndlessOfferRemainingTime();

    /// <summary>
    /// Call it once for each node bought, as each call that passes the checks moves the player on
    /// by one node.
    /// </summary>
    void OnPurchaseSuccess(string endlessOfferId);
}

/// <summary>
/// Adds nothing to IOfferPanelView, but gives the panel host a type of its own for the endless
/// offer's panel.
/// </summary>
public interface IEndlessOfferAnnouncementPanelView : IOfferPanelView;

/// <inheritdoc/>
public sealed class EndlessOfferManager(IDIPSCfg dipsCfg, IEndlessOfferAnalytics analytics, IEndlessOfferConfigDB configDB,
    IEndlessOfferSyncNamespace syncData) : OfferPanelHost<IEndlessOfferAnnouncementPanelView>, IEndlessOfferManager
{
    /// <summary>
    /// The manager needs analytics in its constructor, so it hands itself over with each call
    /// instead; asking for each other in both constructors would go round in a circle.
    /// </summary>
    public void SendCollectEvent(string endlessOfferId) => analytics.SendCollectEvent(endlessOfferId, this);

    public void SendHideEvent(string endlessOfferId) => analytics.SendHideEvent(endlessOfferId, this);

    public void SendShowEvent(string endlessOfferId) => analytics.SendShowEvent(endlessOfferId, this);

    public bool IsFeatureEnabled() => configDB.IsFeatureEnabled();

    public bool IsEndlessOfferAnnouncement(string? announcementId) => TryGetEndlessOffer(announcementId, false) != null;

    /// <summary>That the last one is over is no fault to report.</summary>
    public IEndlessOffer? TryGetCurrentEndlessOffer() => TryGetEndlessOffer(GetCurrentEndlessOfferId(), false);

    public IEndlessOffer? TryGetEndlessOffer(string? endlessOfferId, bool reportConfigNotFound = true) =>
        configDB.TryGetEndlessOffer(endlessOfferId, reportConfigNotFound);

    public IEndlessOffer? TryGetEndlessOfferForPurchaseRecovery(string? announcementId) => TryGetEndlessOffer(announcementId, false);

    /// <summary>
    /// This and the progress members below pass straight on to syncData. The manager keeps no copy,
    /// so there is only one state to change.
    /// </summary>
    public void InitializeNewEndlessOfferData(IEndlessOffer endlessOffer, string? endlessOfferCampaignId) =>
        syncData.InitializeNewEndlessOfferData(endlessOffer, endlessOfferCampaignId);

    public string GetCurrentEndlessOfferId() => syncData.GetCurrentEndlessOfferId();

    public string GetCurrentEndlessOfferCampaignInstId() => syncData.GetCurrentEndlessOfferCampaignInstId();

    public int GetCurrentEndlessOfferNodesPurchasedCount() => syncData.GetCurrentEndlessOfferNodesPurchasedCount();

    public int GetCurrentEndlessOfferNodesUnlockedCount() => syncData.GetCurrentEndlessOfferNodesUnlockedCount();

    public int GetCurrentEndlessOfferNextGoldenNodeIndex() => syncData.GetCurrentEndlessOfferNextGoldenNodeIndex();

    public int GetCurrentEndlessOfferNextGoldenNodeSequenceIndex() => syncData.GetCurrentEndlessOfferNextGoldenNodeSequenceIndex();

    public string GetCurrentEndlessOfferGoldenNodeIndexesPurchased() => syncData.GetCurrentEndlessOfferGoldenNodeIndexesPurchased();

    public void IncrementCurrentEndlessOfferNodesPurchasedCount(IEndlessOffer endlessOffer) =>
        syncData.IncrementCurrentEndlessOfferNodesPurchasedCount(endlessOffer);

    public void IncrementCurrentEndlessOfferNodesUnlockedCount() => syncData.IncrementCurrentEndlessOfferNodesUnlockedCount();

    public void ResetEndlessOfferSyncData() => syncData.ResetEndlessOfferSyncData();

    /// <summary>Whose campaign is over has none.</summary>
    public int EndlessOfferRemainingTime() =>
        GetCurrentEndlessOfferId() is { Length: > 0 } id ? dipsCfg.GetCampaignByID(id)?.GetDurationInSeconds() ?? 0 : 0;

    public void OnPurchaseSuccess(string endlessOfferId)
    {
        // Each failed check is logged and ends the matter, with no event sent and no progress
        // made. The lookup comes last because it needs a usable id.
        if (!IsFeatureEnabled())
            HOKU.Error("EndlessOfferManager => OnPurchaseSuccess => !IsFeatureEnabled", HOKU.Topic.ENDLESS_OFFER);
        else if (string.IsNullOrWhiteSpace(endlessOfferId))
            HOKU.Error("EndlessOfferManager => OnPurchaseSuccess => endlessOfferId is missing", HOKU.Topic.ENDLESS_OFFER);
        else if (TryGetEndlessOffer(endlessOfferId) is not { } endlessOffer)
            HOKU.Error("EndlessOfferManager => OnPurchaseSuccess => endlessOffer is null", HOKU.Topic.ENDLESS_OFFER);
        else
        {
            // Sent before the count goes up, so whatever analytics reads from the manager is the
            // progress before this purchase: for the third node, 2 bought and not 3.
            SendCollectEvent(endlessOfferId);
            // Moves on the synced current offer; the config passed in serves to place the next
            // golden node when this one was golden.
            IncrementCurrentEndlessOfferNodesPurchasedCount(endlessOffer);
            // Comes after the increment, so what it sets off finds the new count.
            OnPrizeRewardCelebrationShowStarted();
            // The shared button may not exist at this moment, and is then left out.
            ThreeOffersPopupButtonController.Inst.OrNull()?.SetOfferTypeFromCurrentActiveOffers();
        }
    }

    /// <summary>
    /// Does nothing when no current campaign is found.
    /// </summary>
    protected override void ShowAgain() => TryGetCurrentCampaign()?.TriggerPopup(DIPSTriggerType.NONE, false, false, true);

    private DIPSCampaign? TryGetCurrentCampaign()
    {
        var id = GetCurrentEndlessOfferId();
        // No current offer is an ordinary state and gives null without a report. Comparing with ""
        // is enough, as the sync namespace turns null and blank ids into it.
        if (id == "")
            return null;
        var campaign = dipsCfg.GetCampaignByID(id);
        // An id without a campaign is reported, yet still returned as null, so callers must handle
        // null in both cases.
        if (campaign == null)
            HOKU.Error("EndlessOfferManager => TryGetCurrentCampaign => currentCampaign is null! currentEndlessOfferId = [info1]", HOKU.Topic.ENDLESS_OFFER, id);
        return campaign;
    }
}
