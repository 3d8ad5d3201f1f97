public static class OfferPosition
{
    public const string FirstOffer = "First_Offer";
    public const string MiddleOffer = "Middle_Offer";
    public const string LastOffer = "Last_Offer";
}

/// <summary>
/// The offers that run at the same time: first those that end at a date, then what ends soonest. Only so many with a time of their own have room.
/// </summary>
public sealed class ActiveOffersBucket(IDipsCampaignDataService dipsCampaignDataService, IDIPSCfg dIPSCfg, IDripOfferManager dripOfferManager)
{
    public List<DIPSCampaignInstanceData> CampaignsInBucket { get; } = [];

    public bool DoesOfferIgnoreMultipleOffersCap(string campaignId, IDIPSCampaignInstanceData? instance) =>
        IsTimerless(campaignId, instance) || dipsCampaignDataService.IsEndlessOffer(campaignId);

    public bool HasRoomForOffer(string campaignId, IDIPSCampaignInstanceData? instance)
    {
        if (DoesOfferIgnoreMultipleOffersCap(campaignId, instance))
            return true;
        if (dIPSCfg.GetCampaignByID(campaignId) is not { } campaign)
            return false;
        return Enum.GetValues<ShopMainStore.EStoreType>().Any(storeType => campaign.IsForStoreType(storeType)
            && CampaignsInBucket.Count(offer => offer.IsForStoreType(storeType) && !DoesOfferIgnoreMultipleOffersCap(offer.CampaignId, offer))
                < dIPSCfg.MultipleOffersCap);
    }

    public void AddOfferToBucket(DIPSCampaignInstanceData? instance)
    {
        if (instance == null || CampaignsInBucket.Contains(instance) || dipsCampaignDataService.IsEndlessOffer(instance.CampaignId)
            || !HasRoomForOffer(instance.CampaignId, instance))
            return;
        CampaignsInBucket.Add(instance);
        Sort();
    }

    public bool RemoveExpiredOffersThenResort()
    {
        if (CampaignsInBucket.RemoveAll(static offer => !offer.IsActive() || offer.IsUsedUp) == 0)
            return false;
        Sort();
        return true;
    }

    public string GetOfferPosition(DIPSCampaignInstanceData? instance)
    {
        if (instance?.GetCampaignData() == null)
            return "";
        var index = CampaignsInBucket.FindIndex(offer => offer.CampaignId == instance.CampaignId);
        return index < 0 ? ""
            : index == 0 ? OfferPosition.FirstOffer
            : index == CampaignsInBucket.Count - 1 ? OfferPosition.LastOffer
            : OfferPosition.MiddleOffer;
    }

    /// <summary>A bought offer that still owes something stands at the end.</summary>
    public List<DIPSCampaignInstanceData> GetMultipleOffersBucket_StillEligible_ForShop(ShopMainStore.EStoreType storeType, bool onlyOffersWithTimers)
    {
        var offers = new List<DIPSCampaignInstanceData>();
        try
        {
            offers.AddRange(CampaignsInBucket.Where(offer => offer.IsForStoreType(storeType) && !offer.IsUsedUp && IsStillEligible(offer)));
            if (onlyOffersWithTimers || !dripOfferManager.IsFeatureEnabled() || dripOfferManager.TryGetCurrentDripOffer() is not { } drip)
                return offers;
            if (dipsCampaignDataService.TryGetDipsCampaignInstanceData(drip.Config.Id) is not DIPSCampaignInstanceData instance)
                HOKU.Error("Unable to get IDIPSCampaignInstanceData for dripOffer = [info1]", HOKU.Topic.DRIP_OFFER, drip.Config.Id);
            else if (!offers.Contains(instance))
                offers.Add(instance);
        }
        catch (Exception exception)
        {
            HOKU.Error("GetMultipleOffersBucket_StillEligible_ForShop", HOKU.Topic.SHOP_V3, exception);
        }
        return offers;
    }

    public int DIPSOfferTypeAndTimeLeftComparer(IDIPSCampaignInstanceData a, IDIPSCampaignInstanceData b) =>
        (IsTimerless(a.CampaignId, a), IsTimerless(b.CampaignId, b)) switch
        {
            (true, true) => 0,
            (true, false) => -1,
            (false, true) => 1,
            _ => a.GetSecondsLeft().CompareTo(b.GetSecondsLeft()),
        };

    private bool IsTimerless(string campaignId, IDIPSCampaignInstanceData? instance) => dipsCampaignDataService.IsWaterfallOffer(campaignId)
        || dipsCampaignDataService.IsDripOffer(campaignId) || dipsCampaignDataService.IsBogoOfferWithoutDuration(campaignId, instance);

    /// <summary>An offer stands for its time, whatever its player does meanwhile. Only a ladder ends with its last step.</summary>
    private bool IsStillEligible(DIPSCampaignInstanceData offer)
    {
        try
        {
            return !dipsCampaignDataService.IsWaterfallOffer(offer.CampaignId) || offer.GetCampaignData()?.CustomEligibilityCodePasses() != false;
        }
        catch (Exception exception)
        {
            HOKU.Error("ShouldRecheckEligibility", HOKU.Topic.SHOP_V3, exception, offer.CampaignId);
            return true;
        }
    }

    private void Sort() => CampaignsInBucket.Sort(DIPSOfferTypeAndTimeLeftComparer);
}
