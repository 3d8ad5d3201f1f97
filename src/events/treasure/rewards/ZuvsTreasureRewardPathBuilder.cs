/*
 * Turns a list of won rewards into a path of cards.
 * ConsolidateAndConvertExcessRewardsForPathCreation merges rewards of the same type and then
 * trades surplus types for coins. CreateFunRewardPath takes such a list, splits rewards at random
 * until a random number of cards is reached, and shuffles them. Splitting moves amounts between
 * cards but keeps their totals.
 */
using Reward = ZuvsTreasureCard.ZuvsTreasureCardReward;
using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

public interface IZuvsTreasureRewardListConsolidator
{
    List<Reward> CombineDuplicateRewardsInList(List<Reward> rewards);
}

public interface IZuvsTreasureRewardListLengthValidator
{
    List<Reward> TurnExcessRewardTypesIntoCoins(int maxCards, List<Reward> rewards);
}

public interface IZuvsTreasureRewardPathBuilder
{
    List<Reward> ConsolidateAndConvertExcessRewardsForPathCreation(int numRewardCards, List<Reward> rewards);

    /// <summary>Spreads the rewards over more cards than they need, in any order.</summary>
    List<Reward> CreateFunRewardPath(int maxCards, List<Reward> rewards);
}

public sealed class ZuvsTreasureRewardListConsolidator : IZuvsTreasureRewardListConsolidator
{
    /// <summary>
    /// Builds new rewards and leaves the given ones as they are. Coins of 500 and 1000 become one
    /// reward of 1500, and the types keep the order in which they first appeared.
    /// </summary>
    public List<Reward> CombineDuplicateRewardsInList(List<Reward> rewards) => [.. rewards.GroupBy(static reward => reward.rewardType).Select(static kind =>
        new Reward(kind.Key, kind.Sum(static reward => reward.coinRewardAmount), kind.Sum(static reward => reward.nonCoinRewardAmount)))];
}

public sealed class ZuvsTreasureRewardListLengthValidator(ICustomLogger logger) : IZuvsTreasureRewardListLengthValidator
{
    private const string Name = "ZuvsTreasureRewardListLengthValidator.TurnExcessRewardTypesIntoCoins";
    private const int CoinsInstead = 1000;

    public List<Reward> TurnExcessRewardTypesIntoCoins(int maxCards, List<Reward> rewards)
    {
        // Two early ways out: a limit below 1 is logged and changes nothing, and a list with no
        // surplus types returns quietly. A surplus is logged too, but then goes on to the loop.
        if (!logger.Demand(maxCards >= 1, $"{Name} with max cards of 0!?!?") || logger.Demand(Excess() <= 0, $"{Name} has excess reward types: {Excess()}"))
            return rewards;
        // Swaps in the given list itself. A surplus with a limit of at least 1 means two or more
        // types, so FindIndex always finds one that isn't coins. The count is taken again each
        // round because the first swap may bring in coins as a new type and so not lower it.
        while (Excess() > 0)
            rewards[rewards.FindIndex(static reward => reward.rewardType != Treasure.Coins)] = new Reward(Treasure.Coins, CoinsInstead, 0);
        return rewards;

        int Excess() => rewards.DistinctBy(static reward => reward.rewardType).Count() - maxCards;
    }
}

public sealed class ZuvsTreasureRewardPathBuilder(IZuvsTreasureRewardListConsolidator zuvsTreasureRewardConsolidator,
    IZuvsTreasureRewardListLengthValidator zuvsTreasureRewardValidator) : IZuvsTreasureRewardPathBuilder
{
    private const int MIN_CURRENCY_REWARD = 500;

    public List<Reward> ConsolidateAndConvertExcessRewardsForPathCreation(int numRewardCards, List<Reward> rewards) =>
        zuvsTreasureRewardValidator.TurnExcessRewardTypesIntoCoins(numRewardCards, zuvsTreasureRewardConsolidator.CombineDuplicateRewardsInList(rewards));

    public List<Reward> CreateFunRewardPath(int maxCards, List<Reward> rewards)
    {
        // Split changes amounts in place, so it works on copies and the caller's rewards stay
        // intact.
        var path = rewards.ConvertAll(static reward => reward.Copy());
        if (path.Count > maxCards)
        {
            HOKU.Error("ZuvsTreasureRewardPathBuilder.CreateFunRewardPath, rewards are too long!", HOKU.Topic.ZUVS_TREASURE);
            return path;
        }
        // Counts the cards that the rewards can surely fill: 2300 coins and 3 wilds give 4 + 3 =
        // 7, below a limit of 9.
        var most = Math.Min(maxCards, path.Sum(static reward => reward.coinRewardAmount / MIN_CURRENCY_REWARD + reward.nonCoinRewardAmount));
        // Math.Max keeps the range from turning upside down: a single reward of 300 coins gives a
        // most of 0, yet already takes one card.
        for (var splits = Chance.Range(path.Count, Math.Max(path.Count, most) + 1) - path.Count; splits > 0; splits--)
        {
            // Find takes the first reward that can be split, so without this shuffle the choice
            // would not be random.
            MathUtil.Shuffle(path);
            if (path.Find(CanSplit) is not { } reward)
            {
                HOKU.Error("Something went wrong in ZuvsTreasureRewardPathBuilder.CreateFunRewardPath", HOKU.Topic.ZUVS_TREASURE);
                break;
            }
            path.Add(Split(reward));
        }
        MathUtil.Shuffle(path);
        return path;
    }

    /// <summary>
    /// Exactly 500 coins stay whole, as Split takes at least 500 and would leave an empty card.
    /// Goods need two pieces for the same reason.
    /// </summary>
    private static bool CanSplit(Reward reward) =>
        reward.rewardType == Treasure.Coins ? reward.coinRewardAmount > MIN_CURRENCY_REWARD : reward.nonCoinRewardAmount >= 2;

    /// <summary>Takes a part away and answers it: half of the goods, or up to 1500 coins in steps.</summary>
    private static Reward Split(Reward reward)
    {
        // From 2300 coins, 4 - 1 = 3 steps take 1500 and leave 800. From 800, the clamp lifts 0 to
        // 1, which takes 500 and leaves 300. Five goods are split into 2 taken and 3 left.
        var part = reward.rewardType == Treasure.Coins
            ? new Reward(Treasure.Coins, Math.Clamp(reward.coinRewardAmount / MIN_CURRENCY_REWARD - 1, 1, 3) * MIN_CURRENCY_REWARD, 0)
            : new Reward(reward.rewardType, 0, reward.nonCoinRewardAmount / 2);
        reward.coinRewardAmount -= part.coinRewardAmount;
        reward.nonCoinRewardAmount -= part.nonCoinRewardAmount;
        return part;
    }
}
