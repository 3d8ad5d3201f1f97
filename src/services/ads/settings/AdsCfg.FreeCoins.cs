public partial class AdsCfg
{
    /// <summary>The way of the day's films: so many steps with a bigger prize at the end.</summary>
    [Serializable]
    public class FreeCoinsGamificationConfig
    {
        public bool enabled;
        public bool liveOpsSet;
        public int numAdsAllowedWithinFlow = -1;
        public int rewardAmountPerAd = -1;
        public int rewardAmountFinalAdBottomOfRange = -1;
        public int rewardAmountFinalAdTopOfRange = -1;

        /// <summary>"Tokenchest", "FreePlay" or "Wild".</summary>
        public string finalRewardType = "";
        public int adRecoveryAmount = 1000;
    }

    /// <summary>What the cards after a film hold, by the number of the day's films.</summary>
    [Serializable]
    public class FreeCoinsAwardingMathModelConfig
    {
        public bool enabled;
        public bool liveOpsSet;
        public int amountWhenFeatureIsOff = 1000;
        public int adRecoveryAmount = 1000;

        /// <summary>The cards offer another film.</summary>
        public bool pickAPrizeSerializationOn;
        public DailyAdConsumptionRange[]? dailyAdConsumptionRanges;
    }

    /// <summary>From which film of the day to which.</summary>
    [Serializable]
    public class DailyAdConsumptionRange
    {
        public int start;
        public int end;
        public DailyAdConsumptionWeight[] weights = [];
    }

    /// <summary>Coins from the low to the high amount, for the numbers of a hundred from start to end.</summary>
    [Serializable]
    public class DailyAdConsumptionWeight
    {
        public int low;
        public int high;
        public int percentRangeStart;
        public int percentRangeEnd;
    }
}
