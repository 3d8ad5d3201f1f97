/// <summary>The games in which three equal pictures win a prize, with what can be won in each.</summary>
public class PrizeMatchConfigDB : DataAsset
{
    public const string JACKPOT_TIER_NAME = "jackpot";
    public const int minPathLength = 4;
    public const int maxPathLength = 9;

    /// <summary>So many equal tiles win, but for the jackpot.</summary>
    public const int matchCount = 3;

    public PrizeMatchRewardInfoConfig[] prizeMatchConfigs = [];

    public static PrizeMatchConfigDB? Inst => LorvaneGlobals.Inst?.prizeMatchCfg;

    public PrizeMatchRewardInfoConfig? GetPrizeMatchRewardConfigForId(string? prizeMatchId) =>
        string.IsNullOrEmpty(prizeMatchId) ? null : Array.Find(prizeMatchConfigs, game => game.prizeMatchId == prizeMatchId);

    public int GetPrizeMatchJackpotCountForConfig(PrizeMatchRewardInfoConfig? config) =>
        config?.rewardInfo.FirstOrDefault(static tier => tier.tier == JACKPOT_TIER_NAME)?.count ?? -1;

    public List<string> GetPrizeMatchRewardTiersExcludingJackpot(PrizeMatchRewardInfoConfig config) =>
        [.. config.rewardInfo.Select(static tier => tier.tier).Where(static tier => tier != JACKPOT_TIER_NAME)];
}

[Serializable]
public class PrizeMatchRewardInfoConfig : IPrizeMatchRewardInfoConfig
{
    /// <summary>Also the id of the reward that opens the game.</summary>
    public string prizeMatchId = "";

    /// <summary>In the order in which they are shown.</summary>
    public PrizeMatchRewardInfo[] rewardInfo = [];

    /// <summary>What the tiles show where no way can be worked out. The last one wins.</summary>
    public string[] defaultWinPath = [];
    public bool shouldShowIntroVideo = true;

    public int GetMaxCoinValue() => rewardInfo.Select(static tier => RewardCfgDB.Inst.GetSingleReward(tier.rewardId))
        .Where(static reward => reward?.GetRewardType() == RewardType.COIN).Max(static reward => reward?.GetAmount()) ?? 0;
}

/// <summary>One prize, and how likely it is in percent.</summary>
[Serializable]
public class PrizeMatchRewardInfo
{
    public string tier = "";
    public string rewardId = "";

    /// <summary>Its tiles on a board. So many make the match of the jackpot.</summary>
    public int count;
    public int chance;
}
