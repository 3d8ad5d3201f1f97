/// <summary>What was on offer when the player bought, so that he gets just that whenever the store delivers.</summary>
public sealed class SpecialOfferSyncNamespace : SyncDataPlayerNamespace
{
    private static SpecialOfferSyncNamespace? inst;

    /// <summary>
    /// Keyed by product id and shared by announcement offers and three-item offers. A product
    /// therefore has one record at a time, and isOfferOfTypeAnnouncement tells which kind it is.
    /// </summary>
    public SyncDictData announcementOffers = new();
    public SyncDictData shopItems = new();

    public static SpecialOfferSyncNamespace Inst => Loaded(ref inst);

    /// <summary>
    /// The filling is passed as a delegate, so Write can skip it altogether for a product that is
    /// still owed.
    /// </summary>
    public void AddAnnouncementOfferDataToSync(string productId, string? rewardId, string? anncId, string? bundleName, int alohaPoints,
        string? specialOfferGroupId, string? campaignId, string? campaignInstanceId, bool shouldFlush, bool isOfTypeMultipleOffers, int rewardIndex,
        bool isOffertypeBogo) => Write<SpecialOfferSyncData>(announcementOffers, productId, shouldFlush, offer => SetAnnouncementOfferData(offer, rewardId,
        anncId, bundleName, alohaPoints, specialOfferGroupId, campaignId, campaignInstanceId, isOfTypeMultipleOffers, rewardIndex, isOffertypeBogo));

    /// <summary>
    /// This only fills the record it is given; storing and flushing are left to Write. Coins and
    /// wilds aren't set here, since an announcement offer pays through its reward id.
    /// </summary>
    public void SetAnnouncementOfferData(SpecialOfferSyncData offer, string? rewardId, string? anncId, string? bundleName, int alohaPoints,
        string? specialOfferGroupId, string? campaignId, string? campaignInstanceId, bool isOfTypeMultipleOffers, int rewardIndex, bool isOffertypeBogo)
    {
        offer.rewardId.Data = rewardId;
        offer.rewardIndex.Data = rewardIndex;
        offer.announcementId.Data = anncId;
        offer.bundleName.Data = bundleName;
        offer.alohaPoints.Data = alohaPoints;
        offer.specialOfferGroupId.Data = specialOfferGroupId;
        offer.campaignId.Data = campaignId;
        offer.campaignInstanceId.Data = campaignInstanceId;
        offer.isOfTypeMultipleOffers.Data = isOfTypeMultipleOffers;
        offer.isBogoOfferType.Data = isOffertypeBogo;
        // The multiplier is kept as a whole percent: 0.5 becomes 50, and WithMore divides by 100
        // to get 0.5 back. Rounding comes before the cast, which would otherwise cut off a
        // fraction left by float arithmetic. An unknown announcement gives 0, which makes WithMore
        // look it up again at delivery.
        offer.morePercent.Data = isOffertypeBogo ? (int)MathF.Round((AnnouncementCfgCollection.Inst.GetAnnouncementCfgById(anncId)?.rewardMultiplier ?? 0) * 100) : 0;
        var campaigns = Services.Of<IDipsCampaignDataService>();
        // The campaign's position is asked for now, while the offer is recorded. An empty string
        // means that no free step follows; any other value is claimed as a bonus at delivery.
        offer.freeRewardId.Data = campaigns.IsOnFinalWaterfallPurchase(campaignId ?? "") ? campaigns.GetWaterfallBonusReward(campaignId!) : "";
        offer.isOfferOfTypeAnnouncement.Data = true;
    }

    public void AddThreeItemOfferDataToSync(string productId, string? campaingId, string? specialOfferGroupId, int alohaPoints, int coins, int wilds,
        string? campaignInstanceId, bool shouldFlush) => Write<SpecialOfferSyncData>(announcementOffers, productId, shouldFlush, offer =>
        SetThreeItemsOfferData(offer, campaingId, specialOfferGroupId, alohaPoints, coins, wilds, campaignInstanceId));

    /// <summary>
    /// The amounts themselves are stored, not a reward id, so delivery needs no reward table for
    /// them. Reward id and announcement id stay as the reset in Write left them.
    /// </summary>
    public void SetThreeItemsOfferData(SpecialOfferSyncData offer, string? campaingId, string? specialOfferGroupId, int alohaPoints, int coins, int wilds,
        string? campaignInstanceId)
    {
        offer.campaignId.Data = campaingId;
        offer.specialOfferGroupId.Data = specialOfferGroupId;
        offer.alohaPoints.Data = alohaPoints;
        offer.coins.Data = coins;
        offer.wilds.Data = wilds;
        offer.campaignInstanceId.Data = campaignInstanceId;
        // False sends the delivery to the branch that pays coins and wilds; true sends it to the
        // announcement's rewards.
        offer.isOfferOfTypeAnnouncement.Data = false;
    }

    /// <summary>
    /// Null means that nothing was recorded for the product, or that its id is null or empty.
    /// </summary>
    public SpecialOfferSyncData? GetOfferRewardDataByProductId(string? productId) => Find<SpecialOfferSyncData>(announcementOffers, productId);

    public void AddShopItemDataToSync(string productId, string rewardId, string shopItemId, bool shouldFlush) =>
        Write<ShopItemSyncData>(shopItems, productId, shouldFlush, item => (item.RewardId, item.ShopItemId) = (rewardId, shopItemId));

    /// <summary>
    /// A missing product id is logged as an error but doesn't throw; Find then returns null, just
    /// as for an unknown product.
    /// </summary>
    public ShopItemSyncData? GetShopItemDataByProductId(string? productId)
    {
        if (string.IsNullOrEmpty(productId))
            HOKU.Error("SpecialOfferSyncNamespace.GetShopItemDataByProductId: null or empty product id!", HOKU.Topic.SYNC_DATA);
        return Find<ShopItemSyncData>(shopItems, productId);
    }

    /// <summary>
    /// A stored value of another type also comes back as null, so Write replaces it with a fresh
    /// record.
    /// </summary>
    private static T? Find<T>(SyncDictData records, string? productId) where T : SyncBaseData =>
        !string.IsNullOrEmpty(productId) && records.TryGetValue(productId, out var found) ? found as T : null;

    /// <summary>Storing a record again tells the document that it has changed. What is paid and not yet delivered keeps its own.</summary>
    private void Write<T>(SyncDictData records, string productId, bool shouldFlush, Action<T> fill) where T : SyncBaseData, IBoughtOffer, new()
    {
        // Leaving before Find matters, because the record found there is the stored object itself
        // and resetting it would already lose what the player paid for.
        if (PurchaseHandleRegistry.IsOwed(productId))
            return;
        var record = Find<T>(records, productId) ?? new T();
        // The reset must come before the filling, because each kind of offer sets only some of the
        // fields. Without it, 500 coins from a three-item offer would still stand in the record
        // when an announcement sells the same product.
        record.ResetExisitingData();
        fill(record);
        records[productId] = record;
        // A caller that passes false has to see to the flush itself.
        if (shouldFlush)
            Flush(null);
    }
}

/// <summary>
/// Write needs this to clear a record of either kind without knowing its fields.
/// </summary>
public interface IBoughtOffer
{
    void ResetExisitingData();
}

/// <summary>An offer of an announcement or of the three-offers pop-up.</summary>
public class SpecialOfferSyncData : SyncClassBaseData, IBoughtOffer
{
    public SyncPrimitiveData<string> rewardId = new();
    public SyncPrimitiveData<int> rewardIndex = new();
    public SyncPrimitiveData<string> announcementId = new();
    public SyncPrimitiveData<string> campaignId = new();
    public SyncPrimitiveData<string> campaignInstanceId = new();
    public SyncPrimitiveData<string> bundleName = new();
    public SyncPrimitiveData<string> specialOfferGroupId = new();
    public SyncPrimitiveData<int> alohaPoints = new();
    public SyncPrimitiveData<bool> isOfferOfTypeAnnouncement = new();
    public SyncPrimitiveData<bool> isOfTypeMultipleOffers = new();
    public SyncPrimitiveData<bool> isBogoOfferType = new();

    /// <summary>How much more of the same it brings. Its announcement may have left the calendar when the store delivers.</summary>
    public SyncPrimitiveData<int> morePercent = new();

    /// <summary>The free step behind the last one of a ladder, noted for the same reason.</summary>
    public SyncPrimitiveData<string> freeRewardId = new();
    /// <summary>
    /// Coins and wilds are filled only for three-item offers and are 0 for announcements.
    /// </summary>
    public SyncPrimitiveData<int> coins = new();
    public SyncPrimitiveData<int> wilds = new();

    public string? RewardId => rewardId.Data;

    public string? AnnouncementId => announcementId.Data;

    public string? BundleName => bundleName.Data;

    public string? SpecialOfferGroupId => specialOfferGroupId.Data;

    public string? CampaignId => campaignId.Data;

    public string? CampaignInstanceId => campaignInstanceId.Data;

    public int RewardIndex => rewardIndex.Data;

    public int AlohaPoints => alohaPoints.Data;

    public int Coins => coins.Data;

    public int Wilds => wilds.Data;

    public bool IsAnnouncementOffer => isOfferOfTypeAnnouncement.Data;

    public bool IsOfTypeMultipleOffers => isOfTypeMultipleOffers.Data;

    public bool IsOfferOfTypeBogo => isBogoOfferType.Data;

    public void ResetExisitingData()
    {
        // The arrays hold the same wrapper objects as the fields, so clearing them in the loop
        // clears the record itself.
        foreach (var text in new[] { rewardId, freeRewardId, announcementId, bundleName, specialOfferGroupId, campaignId, campaignInstanceId })
            text.Data = null;
        foreach (var number in new[] { rewardIndex, alohaPoints, coins, wilds, morePercent })
            number.Data = 0;
        isOfferOfTypeAnnouncement.Data = isOfTypeMultipleOffers.Data = false;
    }
}

public class ShopItemSyncData : SyncClassBaseData, IBoughtOffer
{
    public SyncPrimitiveData<string> shopItemId = new();
    public SyncPrimitiveData<string> rewardId = new();

    public string ShopItemId { get => shopItemId.Data ?? ""; set => shopItemId.Data = value; }

    public string RewardId { get => rewardId.Data ?? ""; set => rewardId.Data = value; }

    /// <summary>
    /// Goes through the properties, so the fields become empty strings and not null. GetRewards
    /// takes an empty reward id as a record that was not filled.
    /// </summary>
    public void ResetExisitingData() => (ShopItemId, RewardId) = ("", "");

    /// <summary>
    /// The reward id is the one recorded at the sale, but its contents are read from RewardCfgDB at
    /// the time of the call. Nothing is claimed here. Without a reward id the error is logged and
    /// the list is empty.
    /// </summary>
    public List<IRewardItem> GetRewards()
    {
        if (RewardId.Length > 0)
            return RewardCfgDB.Inst.GetIRewards(RewardId);
        HOKU.Error("GetRewards() => empty reward_id for item {info1}", HOKU.Topic.SHOP_V3, ShopItemId);
        return [];
    }
}
