/*
 * Draws rewards at random from the drops and turns them into card rewards. Both creators take the
 * same path: reward ids are drawn, looked up as reward items, and converted into the treasure's
 * own rewards. They differ in when drawing stops. Rewards to be won are drawn against a value
 * budget, whose rest is added as coins, while missed rewards are drawn by number.
 */
using Reward = ZuvsTreasureCard.ZuvsTreasureCardReward;
using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

public interface IZuvsTreasureRandomRewardsCreator
{
    List<Reward> Create(List<IZuvsTreasureRewardDropConfig> drops, int totalValueTarget);
}

public interface IZuvsTreasureMissedRewardsCreator
{
    List<Reward> Create(int numMissedCards, List<IZuvsTreasureRewardDropConfig> drops);
}

public interface IRewardIdListFromDropConfigsGenerator
{
    List<string> GetListOfRandomIds(List<IZuvsTreasureRewardDropConfig> drops, int numItems);

    List<string> GetListOfRandomIdsWithinTotalValue(List<IZuvsTreasureRewardDropConfig> drops, int totalValue, out int remainingValue);
}

public interface IRewardIdsToRewardItemsConverter
{
    List<IRewardItem> Convert(List<string> rewardIds);
}

public interface IRewardItemsToZuvsTreasureRewardConverter
{
    /// <param name="remainingValue">Coins that come on top.</param>
    List<Reward> Convert(List<IRewardItem> items, int remainingValue);
}

public interface IRewardTypeToZuvsTreasureRewardTypeConverter
{
    Treasure Convert(RewardType rewardType);
}

/// <summary>What can be won. Value that no drop fits into any more is paid in coins.</summary>
public sealed class ZuvsTreasureRandomRewardsCreator(IRewardIdListFromDropConfigsGenerator dropConfigsToRewardIds,
    IRewardIdsToRewardItemsConverter rewardIdsToRewardItems, IRewardItemsToZuvsTreasureRewardConverter rewardItemsToZuvsTreasureRewards)
    : IZuvsTreasureRandomRewardsCreator
{
    public List<Reward> Create(List<IZuvsTreasureRewardDropConfig> drops, int totalValueTarget)
    {
        // The rest must be handed on to Convert, or the player would get less than the target
        // value.
        var ids = dropConfigsToRewardIds.GetListOfRandomIdsWithinTotalValue(drops, totalValueTarget, out var remaining);
        return rewardItemsToZuvsTreasureRewards.Convert(rewardIdsToRewardItems.Convert(ids), remaining);
    }
}

/// <summary>What lies on the cards that the player didn't reach.</summary>
public sealed class ZuvsTreasureMissedRewardsCreator(IRewardIdListFromDropConfigsGenerator dropConfigsToRewardIds,
    IRewardIdsToRewardItemsConverter rewardIdsToRewardItems, IRewardItemsToZuvsTreasureRewardConverter rewardItemsToZuvsTreasureRewards)
    : IZuvsTreasureMissedRewardsCreator
{
    private const int MissedCoins = 500;

    public List<Reward> Create(int numMissedCards, List<IZuvsTreasureRewardDropConfig> drops)
    {
        var items = rewardIdsToRewardItems.Convert(dropConfigsToRewardIds.GetListOfRandomIds(drops, numMissedCards));
        // Only coin items are changed; other goods keep the amount that their drop gives.
        foreach (var item in items)
            if (item.GetRewardType() == RewardType.COIN)
                item.ChangeAmount(MissedCoins);
        // There is no budget here, so no coins come on top.
        return rewardItemsToZuvsTreasureRewards.Convert(items, 0);
    }
}

public sealed class RewardIdListFromDropConfigsGenerator : IRewardIdListFromDropConfigsGenerator
{
    /// <summary>
    /// The drops must not be empty if any items are wanted, as the drawn element is used without a
    /// null check. The V2 generator makes sure of that by returning early.
    /// </summary>
    public List<string> GetListOfRandomIds(List<IZuvsTreasureRewardDropConfig> drops, int numItems)
    {
        var weighted = new WeightedList<IZuvsTreasureRewardDropConfig>(drops);
        // Enumerable.Range throws on a negative count, so anything below 0 is treated as none.
        return [.. Enumerable.Range(0, Math.Max(0, numItems)).Select(_ => weighted.GetRandomElement().RewardId)];
    }

    public List<string> GetListOfRandomIdsWithinTotalValue(List<IZuvsTreasureRewardDropConfig> drops, int totalValue, out int remainingValue)
    {
        var weighted = new WeightedList<IZuvsTreasureRewardDropConfig>(drops);
        var ids = new List<string>();
        // Stops at the first draw that doesn't fit, even if a cheaper drop still would. With a
        // budget of 1000 and drops of 400 and 700, drawing 400 leaves 600; if 700 comes next, the
        // loop ends and 600 is left over. A drop that costs exactly the rest is still taken.
        for (remainingValue = totalValue; remainingValue > 0 && weighted.GetRandomElement() is { } drop && drop.Value <= remainingValue; remainingValue -= drop.Value)
            ids.Add(drop.RewardId);
        return ids;
    }
}

public sealed class RewardIdsToRewardItemsConverter(IRewardCfgDB rewardsDB) : IRewardIdsToRewardItemsConverter
{
    /// <summary>
    /// One id can stand for several items, so the result may be longer than the list of ids.
    /// </summary>
    public List<IRewardItem> Convert(List<string> rewardIds) => [.. rewardIds.SelectMany(id => rewardsDB.GetIRewards(id))];
}

public sealed class RewardItemsToZuvsTreasureRewardConverter(IRewardTypeToZuvsTreasureRewardTypeConverter typeConverter)
    : IRewardItemsToZuvsTreasureRewardConverter
{
    public List<Reward> Convert(List<IRewardItem> items, int remainingValue)
    {
        // Coins and goods keep their amounts in separate fields with the other at 0, because the
        // path builder sums and splits them separately.
        var rewards = items.ConvertAll(item => typeConverter.Convert(item.GetRewardType()) is not Treasure.Coins and var kind
            ? new Reward(kind, 0, item.GetAmount())
            : new Reward(Treasure.Coins, item.GetAmount(), 0));
        // Added as a reward of its own, even next to other coins; the consolidator merges them
        // later. A rest of 0 adds no empty card.
        if (remainingValue > 0)
            rewards.Add(new Reward(Treasure.Coins, remainingValue, 0));
        return rewards;
    }
}

public sealed class RewardTypeToZuvsTreasureRewardTypeConverter(ICustomLogger logger) : IRewardTypeToZuvsTreasureRewardTypeConverter
{
    /// <summary>
    /// Covers the types that drops can turn into cards. Extend it together with the opposite table
    /// in ZuvsTreasureRewardTypeToRewardTypeConverter.
    /// </summary>
    private static readonly Dictionary<RewardType, Treasure> Types = new()
    {
        [RewardType.COIN] = Treasure.Coins,
        [RewardType.RSB] = Treasure.RedStarBooster,
        [RewardType.BOOSTER] = Treasure.LevelBooster,
        [RewardType.ENTRY_TICKET] = Treasure.Freeplay,
        [RewardType.WILD] = Treasure.Wild,
        [RewardType.MEDALLION] = Treasure.MEDALLION,
        [RewardType.GEM] = Treasure.GEM,
        [RewardType.VOLCANO_CARD] = Treasure.VolcanoCard,
        [RewardType.MORE_CARDS] = Treasure.MoreCardsItem,
        [RewardType.UNDO] = Treasure.UndoItem,
        [RewardType.BOOSTER_CARD] = Treasure.ClubPointBooster,
        [RewardType.REWARD_VIDEO] = Treasure.RewardVideo,
        [RewardType.TRIBUTE_DOUBLE] = Treasure.TributeDoubler,
    };

    public Treasure Convert(RewardType rewardType)
    {
        if (Types.TryGetValue(rewardType, out var type))
            return type;
        logger.ErrorLog($"RewardTypeToZuvsTreasureRewardTypeConverter.Convert unhandled reward type: {rewardType}");
        // The log is the only sign of a missing entry, since the caller goes on and books the
        // item's amount as coins.
        return Treasure.Coins;
    }
}
