public interface IDIPSCampaignPlayerData
{
    IDIPSCampaignInstanceData? TryGetIDIPSCampaignInstanceDataById(string campaignId);

    T? TryGetByCampaignId<T>(string campaignId) where T : class, IDIPSCampaignInstanceData;

    DIPSCampaignInstanceData? GetActiveCampaign(ShopMainStore.EStoreType storeType);

    List<DIPSCampaignInstanceData> GetAllCampaignDataForGroup(string groupId);

    List<DIPSCampaignInstanceData> GetAllCampaignData();

    string? GetActiveGroupCooldownCampaign(string groupId);

    bool HasCampaignGroupMaxedLifetimeImpression(string groupId);

    bool HasCampaignGroupMaxedDailyImpression(string groupId);
}

/// <summary>
/// What the campaigns remember of the player. Before his data has come from the server, nothing counts as running and no group as used up.
/// </summary>
public partial class DIPSCampaignPlayerData : SyncDataPlayerNamespace, IDIPSCampaignPlayerData
{
    private static DIPSCampaignPlayerData? inst;

    /// <summary>In seconds of <see cref="CurrentTime"/>; 0: never.</summary>
    public SyncPrimitiveData<long> lastCampaignActivationTime = new();
    public SyncDictData campaigns = new();

    public static DIPSCampaignPlayerData Inst => Loaded(ref inst);

    private IEnumerable<DIPSCampaignInstanceData> All => campaigns.Keys.Select(GetByCampaignId).OfType<DIPSCampaignInstanceData>();

    private IEnumerable<DIPSCampaignInstanceData> Synced => ZOZNetworkUtil.Inst.IsSynced ? All : [];

    public DIPSCampaignInstanceData CreateCampaign(string campaignId)
    {
        var record = AnnouncementCfgCollection.Inst.GetAnnouncementCfgById(campaignId)?.IsWaterfallOffer() == true
            ? new WaterfallDipsCampaignInstanceData()
            : new DIPSCampaignInstanceData();
        record.campaignId.Data = campaignId;
        campaigns.Add(campaignId, record);
        return record;
    }

    public DIPSCampaignInstanceData? GetByCampaignId(string campaignId) =>
        campaigns.TryGetValue(campaignId, out var record) ? record as DIPSCampaignInstanceData : null;

    public IDIPSCampaignInstanceData? TryGetIDIPSCampaignInstanceDataById(string campaignId) => TryGetByCampaignId<DIPSCampaignInstanceData>(campaignId);

    public T? TryGetByCampaignId<T>(string campaignId) where T : class, IDIPSCampaignInstanceData
    {
        try
        {
            return GetByCampaignId(campaignId) as T;
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception in TryGetByCampaignId", HOKU.Topic.DIPS, exception, campaignId, "T");
            return null;
        }
    }

    public List<DIPSCampaignInstanceData> GetAllCampaignData() => [.. All.Where(static record => record.GetCampaignData() != null)];

    public List<DIPSCampaignInstanceData> GetAllCampaignDataForGroup(string groupId) =>
        [.. All.Where(record => record.GetCampaignData()?.campaignGroup == groupId)];

    public DIPSCampaignInstanceData? GetActiveCampaign(ShopMainStore.EStoreType storeType) =>
        Synced.FirstOrDefault(record => record.IsActive() && record.IsForStoreType(storeType));

    public List<DIPSCampaignInstanceData> GetActiveCampaignsList() => [.. Synced.Where(static record => record.IsActive())];

    public string? GetActiveGroupCooldownCampaign(string groupId) =>
        Synced.FirstOrDefault(record => record.CheckAndGetCampaignGroupCooldown(groupId) > 0)?.CampaignId;

    public int GetCampaignGroupTotalActivationsSoFar(string groupId) => Synced.Sum(record => record.CheckAndGetCampaignActivationSoFar(groupId));

    public int GetCampaignGroupTotalActivationsToday(string groupId) => Synced.Sum(record => record.CheckAndGetCampaignActivationsToday(groupId));

    public bool HasCampaignGroupMaxedLifetimeImpression(string groupId) =>
        GetCampaignGroupTotalActivationsSoFar(groupId) >= DIPSGroupCampaignCfg.Inst.GetCampaignGroupLifetimeMaxImpressions(groupId);

    public bool HasCampaignGroupMaxedDailyImpression(string groupId) =>
        GetCampaignGroupTotalActivationsToday(groupId) >= DIPSGroupCampaignCfg.Inst.GetCampaignGroupDailyMaxImpressions(groupId);

    /// <summary>Of two offers that sell the same, the one that ends later.</summary>
    public DIPSOffer? GetOfferByProductId(string? productId) => All.Order()
        .Select(record => (record, item: record.GetCampaignData()?.GetPopupCfg(record.isActivationCapped.Data)?.GetOfferByProductId(productId)))
        .Where(static offer => offer.item != null)
        .Select(static offer => new DIPSOffer(offer.record, offer.item!)).FirstOrDefault();

    public sealed class DIPSOffer(DIPSCampaignInstanceData campaignInstance, IDIPSOfferItem offerItem)
    {
        public readonly DIPSCampaignInstanceData campaignInstance = campaignInstance;
        public readonly IDIPSOfferItem offerItem = offerItem;
    }
}

/// <summary>The player's campaigns for those who are given a service. It holds nothing, so the document may change below it.</summary>
public sealed class DIPSCampaignPlayerDataWrapper : IDIPSCampaignPlayerData
{
    private static DIPSCampaignPlayerData Data => DIPSCampaignPlayerData.Inst;

    public IDIPSCampaignInstanceData? TryGetIDIPSCampaignInstanceDataById(string campaignId) => Data.TryGetIDIPSCampaignInstanceDataById(campaignId);

    public T? TryGetByCampaignId<T>(string campaignId) where T : class, IDIPSCampaignInstanceData => Data.TryGetByCampaignId<T>(campaignId);

    public DIPSCampaignInstanceData? GetActiveCampaign(ShopMainStore.EStoreType storeType) => Data.GetActiveCampaign(storeType);

    public List<DIPSCampaignInstanceData> GetAllCampaignDataForGroup(string groupId) => Data.GetAllCampaignDataForGroup(groupId);

    public List<DIPSCampaignInstanceData> GetAllCampaignData() => Data.GetAllCampaignData();

    public string? GetActiveGroupCooldownCampaign(string groupId) => Data.GetActiveGroupCooldownCampaign(groupId);

    public bool HasCampaignGroupMaxedLifetimeImpression(string groupId) => Data.HasCampaignGroupMaxedLifetimeImpression(groupId);

    public bool HasCampaignGroupMaxedDailyImpression(string groupId) => Data.HasCampaignGroupMaxedDailyImpression(groupId);
}
