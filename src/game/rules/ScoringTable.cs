/// <summary>What a level pays, in percent of the bet.</summary>
[NotBuilt]
public class ScoringTable : ValidatedScriptableObject
{
    public float winningBonus;
    public float timeBonusCap;
    public float timeBonusFactor;
    public float bonusCardBonus;
    public float bonusStart = 1;
    public float marginMod = 1;
    public float cardBonusMod = 1;
    public Flower[] flowers = [];
    public StreakStarConfig streakStarConfig = new();
    public CompletionStarConfig completionStarConfig = new();

    /// <summary>Streak coins of the current level, with and without the dynamic margin.</summary>
    public static int rewardedStreakBonus;
    public static int originalStreakBonus;

    public float GetStreakBonus(int index, bool logicOnly, IScoringContext context) => 0;

    public float GetStockBonus(int index, IScoringContext context) => 0;

    public float CalculateTimeBonusPercentOfBet(float secondsRemaining) => 0;

    public static void TrackStreakBonus(long tokens)
    {
    }

    /// <summary>A milestone of the streak meter.</summary>
    [Serializable]
    public class Flower
    {
        public int streakCount;
        public float bonusAmount;
    }

    [Serializable]
    public class StreakStarConfig
    {
        public Milestone[] milestones = [];
        public int milestoneToAwardStarOn;

        public enum UserTier
        {
            Wood = 0,
            Silver = 1,
            Gold = 2,
        }

        public enum RewardType
        {
            Coins = 0,
            MoreCards = 1,
            SpecialEventItem = 2,
            Wilds = 3,
        }

        [Serializable]
        public class Milestone
        {
            public int streakCount;
            public UserTier tier;
            public RewardType rewardType;
            public float rewardAmount;
        }
    }

    [Serializable]
    public class CompletionStarConfig
    {
        public CompletionCardType completionCardType;

        public enum CompletionCardType
        {
            All = 0,
            GoldenMoku = 1,
            Shark = 2,
        }
    }
}
