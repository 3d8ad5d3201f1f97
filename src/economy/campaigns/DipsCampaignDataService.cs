/// <summary>What offers and conditions ask about campaigns by their ids.</summary>
public interface IDipsCampaignDataService
{
    IDIPSCampaignInstanceData? TryGetDipsCampaignInstanceData(string campaignId);

    bool IsWaterfallOffer(string campaignId);

    bool IsDripOffer(string campaignId);

    bool IsEndlessOffer(string campaignId);

    bool IsBogoOfferWithoutDuration(string campaignId, IDIPSCampaignInstanceData? campaignInstance);

    bool Liveops_CanShowWaterfallOffer(string campaignId);

    bool IsOnFinalWaterfallPurchase(string campaignId);

    /// <summary>Nothing for what is no such offer.</summary>
    bool? IsWaterfallOfferFinished(string campaignId);

    string GetWaterfallBonusReward(string campaignId);

    int GetWaterfallLevel(string campaignId);

    IWaterfallDipsCampaignInstanceData? TryGetWaterfallInstanceData(string campaignId);

    bool HasPurchasedOffer(string campaignIdSubstring);

    bool HasPurchasedOfferWithinDays(string campaignIdSubstring, int nDays);
}

public sealed class DipsCampaignDataService(IAnnouncementCfgCollection announcements, IDIPSCampaignPlayerData playerData) : IDipsCampaignDataService
{
    public IDIPSCampaignInstanceData? TryGetDipsCampaignInstanceData(string campaignId) =>
        playerData.TryGetByCampaignId<DIPSCampaignInstanceData>(campaignId);

    public IWaterfallDipsCampaignInstanceData? TryGetWaterfallInstanceData(string campaignId) =>
        playerData.TryGetByCampaignId<WaterfallDipsCampaignInstanceData>(campaignId);

    public bool IsWaterfallOffer(string campaignId) => Waterfall(campaignId) != null;

    public bool IsDripOffer(string campaignId) => announcements.GetAnnouncementCfgById(campaignId)?.IsDripOffer() == true;

    public bool IsEndlessOffer(string campaignId) => announcements.GetAnnouncementCfgById(campaignId)?.IsEndlessOffer() == true;

    public bool IsBogoOfferWithoutDuration(string campaignId, IDIPSCampaignInstanceData? campaignInstance) =>
        announcements.GetAnnouncementCfgById(campaignId)?.IsBogoOfferWithoutDuration(campaignInstance) == true;

    public int GetWaterfallLevel(string campaignId) =>
        IsWaterfallOffer(campaignId) && TryGetWaterfallInstanceData(campaignId) is { } instance ? instance.WaterfallLevel : -1;

    public bool? IsWaterfallOfferFinished(string campaignId) =>
        Waterfall(campaignId) is { } offer ? GetWaterfallLevel(campaignId) is >= 0 and var level && level >= MostSteps(offer) : null;

    public bool Liveops_CanShowWaterfallOffer(string campaignId) => IsWaterfallOfferFinished(campaignId) == false;

    public bool IsOnFinalWaterfallPurchase(string campaignId) =>
        Waterfall(campaignId) is { } offer && GetWaterfallLevel(campaignId) is >= 0 and var level && MostSteps(offer) == level + 1;

    public string GetWaterfallBonusReward(string campaignId) =>
        Waterfall(campaignId)?.GetAnncButtonCfgs().Find(IsFree)?.rewardId ?? "";

    public bool HasPurchasedOffer(string campaignIdSubstring) =>
        playerData.GetAllCampaignData().Exists(record => record.CampaignId.Contains(campaignIdSubstring) && record.HasPurchased());

    public bool HasPurchasedOfferWithinDays(string campaignIdSubstring, int nDays) =>
        playerData.GetAllCampaignData().Exists(record => record.CampaignId.Contains(campaignIdSubstring) && record.HasPurchasedWithinDays(nDays));

    private IAnnouncementCfg? Waterfall(string campaignId) =>
        announcements.GetAnnouncementCfgById(campaignId) is { } announcement && announcement.IsWaterfallOffer() ? announcement : null;

    /// <summary>A free step comes with the last one that is bought.</summary>
    private static int MostSteps(IAnnouncementCfg offer) => offer.GetAnncButtonCfgs().OfType<AnncButtonCfg>().TakeWhile(static button => !IsFree(button)).Count();

    private static bool IsFree(AnncButtonCfg? button) => button?.specialOfferGroupId == AnnouncementPanel.FREE_OFFER_ID;
}
