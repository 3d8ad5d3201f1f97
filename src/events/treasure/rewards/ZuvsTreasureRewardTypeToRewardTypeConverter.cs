/*
 * Translates the treasure's own reward types into the shared RewardType through a fixed table. A
 * type that isn't in the table is logged and becomes UNKNOWN instead of throwing. The way back is
 * a smaller table in RewardTypeToZuvsTreasureRewardTypeConverter, so not all types survive a round
 * trip: Giftbox becomes CHEST, but CHEST comes back as Coins.
 */
using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

public interface IZuvsTreasureRewardTypeToRewardTypeConverter
{
    RewardType Convert(Treasure rewardType);
}

/// <summary>Treasure cards and gift boxes name their rewards in their own way; this is what they are called elsewhere.</summary>
public sealed class ZuvsTreasureRewardTypeToRewardTypeConverter(ICustomLogger logger) : IZuvsTreasureRewardTypeToRewardTypeConverter
{
    /// <summary>
    /// A new treasure type needs an entry here, and one in the reverse table if drops are to grant
    /// it. A key written twice would not throw; the later entry would win.
    /// </summary>
    private static readonly Dictionary<Treasure, RewardType> Types = new()
    {
        [Treasure.Coins] = RewardType.COIN,
        [Treasure.Wild] = RewardType.WILD,
        [Treasure.RedStarBooster] = RewardType.RSB,
        [Treasure.LevelBooster] = RewardType.BOOSTER,
        [Treasure.Freeplay] = RewardType.ENTRY_TICKET,
        [Treasure.Giftbox] = RewardType.CHEST,
        [Treasure.FreeplayTimer] = RewardType.FREEPLAY_TIMER,
        [Treasure.GEM] = RewardType.GEM,
        [Treasure.VolcanoCard] = RewardType.VOLCANO_CARD,
        [Treasure.MEDALLION] = RewardType.MEDALLION,
        [Treasure.Timelock] = RewardType.TIMELOCK,
        [Treasure.MoreCardsItem] = RewardType.MORE_CARDS,
        [Treasure.UndoItem] = RewardType.UNDO,
        [Treasure.ClubPointBooster] = RewardType.BOOSTER_CARD,
        [Treasure.RewardVideo] = RewardType.REWARD_VIDEO,
        [Treasure.CsePointsDoubler] = RewardType.CSE_POINTS_DOUBLER,
        [Treasure.CseFreeplays] = RewardType.CSE_FREEPLAYS,
        [Treasure.CsePaidPlays] = RewardType.CSE_PAID_PLAYS,
        [Treasure.TributeDoubler] = RewardType.TRIBUTE_DOUBLE,
    };

    public RewardType Convert(Treasure rewardType)
    {
        if (Types.TryGetValue(rewardType, out var type))
            return type;
        logger.ErrorLog($"ZuvsTreasureRewardType {rewardType} is not mapped to a RewardType");
        return RewardType.UNKNOWN;
    }
}
