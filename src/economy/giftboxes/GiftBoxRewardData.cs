/// <summary>Opens gift boxes: draws what is in one, gives it to the player, and answers what there is to show.</summary>
public partial class GiftBoxRewardData : Component, IGiftBoxRewardData
{
    private const string EndOfWorldMilestone = "eow_milestone";
    private const int CoinStep = 100;
    private const int LeastCoins = 1500;

    /// <summary>The most cards that one opening deals.</summary>
    public int maxcards = 999;

    public static GiftBoxRewardData? Inst { get; protected set; }

    /// <summary>Opens one. All that is reported of it carries the guid; without one it gets a new one.</summary>
    public List<RewardShowCfg> ApplyRewards(string giftboxId, string source, string? guid = null, bool decrementInventory = false,
        string transactionId = "")
    {
        guid = string.IsNullOrEmpty(guid) ? Guid.NewGuid().ToString() : guid;
        if (source == EndOfWorldMilestone)
            SendEndOfWorldMilestoneClaimedAnalytic(giftboxId, guid);
        if (decrementInventory)
            StoreInventory.Inst.ApplyGiftBoxDelta(giftboxId, -1, "open_chest", true, source, "", guid, transactionId);
        var itemIds = GetGiftboxItemIds(giftboxId) ?? [];
        UpsellConfig.Current?.CurrentItemIds = itemIds;
        PCChestSyncData.ReportOpened(GiftBoxDBCfg.Inst?.GetGiftBoxById(giftboxId)?.giftboxType ?? GiftBoxType.none);
        return ApplyRewards(giftboxId, itemIds, source, guid, transactionId);
    }

    public List<RewardShowCfg> ApplyRewards(string giftboxId, List<string> itemIds, string source, string guid, string transactionId)
    {
        var opening = new Opening(giftboxId, source, guid, "");
        var entries = GetRewardShowCfgListFromRewardIds(itemIds);
        foreach (var entry in entries)
        {
            Give(entry, opening, isAgain: false);
            SendGiftboxAnalytic(giftboxId, entry.item!, entry.amnt, source, guid, "", "");
        }
        Save(opening, transactionId);
        return entries;
    }

    /// <summary>Gives the same things once more.</summary>
    public List<RewardShowCfg> ApplyPreviousRewards(string giftboxId, List<RewardShowCfg> rewardCfgList, string source, string guid)
    {
        var opening = new Opening(giftboxId, source, guid, null);
        foreach (var entry in rewardCfgList.Where(static entry => entry.item != null))
        {
            Give(entry, opening, isAgain: true);
            Report(entry.item!, entry.amnt, opening, isAgain: true);
        }
        Save(opening, "");
        return rewardCfgList;
    }

    /// <summary>What one opening gives: first what is in every such box, then what chance adds, the rarest last. Null for an unknown box.</summary>
    public List<string>? GetGiftboxItemIds(string giftboxId)
    {
        if (LorvaneGlobals.Inst?.giftBoxDBCfg is not { } boxes || boxes.GetGiftBoxById(giftboxId) is not { } box)
            return null;
        List<GiftboxCardCfg> always = [], drawn = [];
        foreach (var cardId in box.cardIds)
            if (boxes.GetCardById(cardId) is not { } card)
                HOKU.Warn("Cannot find card id: " + cardId);
            else if (card.weight < 0)
                always.Add(card);
        for (var left = Chance.Range(box.amountMin, box.amountMax + 1); left > 0; left--)
            if (RewardClaimCenter.PickCardByWeight(box.cardIds) is { } card)
                drawn.Add(card);
        return [.. always.Concat(drawn.OrderByDescending(static card => card.weight)).SelectMany(static card => card.itemIds).Select(ItemId).OfType<string>()];
    }

    /// <summary>With amounts drawn anew. Nothing is given.</summary>
    public List<RewardShowCfg> GetRewardShowCfgListFromRewardIds(List<string> itemIds) =>
        [.. itemIds.Select(static id => GiftBoxDBCfg.Inst?.GetItemById(id)).OfType<GiftboxItemCfg>()
            .Select(static item => new RewardShowCfg(new GiftboxItemCfg(item), (int)AmountOf(item)))];

    /// <summary>How many boxes the player holds.</summary>
    public int GetGiftBoxCount() => StoreInventory.Inst.giftboxes.Keys.Where(IsValidGiftboxId).Sum(StoreInventory.Inst.GetGiftboxCount);

    public bool IsValidGiftboxId(string? giftboxId) => InboxGiftMgr.IsValidGiftboxId(giftboxId);

    public bool IsValidClubMVPBonusGiftboxId(string giftboxId) => InboxGiftMgr.IsValidClubMVPBonusGiftboxId(giftboxId);

    public void SendEndOfWorldMilestoneClaimedAnalytic(string giftboxId, string guid) =>
        Services.Of<IEndOfWorldAnalytics>().SendMilestoneClaimedAnalytic(giftboxId, guid);

    protected override void OnCreated()
    {
        if (!Inst.Exists())
        {
            Inst = this;
            return;
        }
        Log.Error("Multiple instance of GiftBoxRewardData ...");
        Destroy(GameObject);
    }

    private static string? ItemId(string id)
    {
        if (GiftBoxDBCfg.Inst?.GetItemById(id) is { } item)
            return item.itemId;
        HOKU.Warn("Cannot find item id: " + id);
        return null;
    }

    /// <summary>Whole numbers, and whole hundreds of coins.</summary>
    private static long AmountOf(GiftboxItemCfg item)
    {
        var amount = (long)Chance.Range((float)item.amountMin, item.amountMax);
        if (item.rewardType != ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType.Coins)
            return amount;
        amount -= amount % CoinStep;
        if (amount != 0)
            return amount;
        HOKU.Warn("Coin amount is 0. Apply default value for " + item.itemId);
        return LeastCoins;
    }

    /// <summary>What the gifts of one opening have in common, and what they change once at its end.</summary>
    private sealed record Opening(string Box, string Source, string Guid, string? Attr40)
    {
        public long Coins { get; set; }

        public bool HasStartedTimer { get; set; }
    }
}
