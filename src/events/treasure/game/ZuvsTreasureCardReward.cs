public partial class ZuvsTreasureCard
{
    /// <summary>Coins have their number in the one amount, all else in the other.</summary>
    public class ZuvsTreasureCardReward
    {
        public RewardType rewardType;
        public int coinRewardAmount = 1000;
        public int nonCoinRewardAmount;

        public ZuvsTreasureCardReward()
        {
        }

        public ZuvsTreasureCardReward(RewardType rType, int cAmt, int nonCoinAmount) =>
            (rewardType, coinRewardAmount, nonCoinRewardAmount) = (rType, cAmt, nonCoinAmount);

        public ZuvsTreasureCardReward Copy() => new(rewardType, coinRewardAmount, nonCoinRewardAmount);

        public enum RewardType
        {
            Coins = 0,
            Wild = 1,
            RedStarBooster = 2,
            LevelBooster = 3,
            End = 4,
            RandomBooster = 5,
            Freeplay = 6,
            Giftbox = 7,
            Aloha = 8,
            Luau = 9,
            FreeplayTimer = 10,
            GEM = 11,
            TRIBUTE_TIMER = 12,
            VolcanoCard = 13,
            MEDALLION = 14,
            Timelock = 15,
            Count = 16,
            Tributes = 17,
            MoreCardsItem = 18,
            UndoItem = 19,
            ClubPointBooster = 20,
            RewardVideo = 21,
            CsePointsDoubler = 22,
            CseFreeplays = 23,
            CsePaidPlays = 24,
            TributeDoubler = 25,
        }
    }
}
