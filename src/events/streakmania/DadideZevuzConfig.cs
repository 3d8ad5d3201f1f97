/// <summary>Streak mania: its tables, its events, and what they pay.</summary>
public class DadideZevuzConfig : DataAsset, IDadideZevuzConfigSO
{
    public bool isFeatureEnabled;

    /// <summary>Their names end in their numbers.</summary>
    public PlayfieldData[] dadideZevuzPFs = [];
    public DadideZevuzEventConfig[] dadideZevuzEventConfig = [];
    public DadideZevuzRewardsConfig[] dadideZevuzRewardsConfig = [];

    public bool IsFeatureEnabled => isFeatureEnabled;

    /// <summary>
    /// Hands out the array itself and not a copy, so writing to an element changes the asset's
    /// data. The two below do the same.
    /// </summary>
    public PlayfieldData[] DadideZevuzPfs => dadideZevuzPFs;

    public DadideZevuzEventConfig[] DadideZevuzEventConfig => dadideZevuzEventConfig;

    public DadideZevuzRewardsConfig[] DadideZevuzRewardsConfig => dadideZevuzRewardsConfig;
}

public interface IDadideZevuzConfigSO
{
    bool IsFeatureEnabled { get; }

    PlayfieldData[] DadideZevuzPfs { get; }

    DadideZevuzEventConfig[] DadideZevuzEventConfig { get; }

    DadideZevuzRewardsConfig[] DadideZevuzRewardsConfig { get; }
}

[Serializable]
public class DadideZevuzEventConfig
{
    /// <summary>
    /// Events are looked up by this id, and it marks those already activated, so it must be unique
    /// and must not be reused.
    /// </summary>
    public string eventId = "";
    public string startTimeStr = "";
    public string endTimeStr = "";
    /// <summary>
    /// The player's unlocked level on the main track must be at least this.
    /// </summary>
    public int minLevelReq;
    public int entryCostPerLevel;

    /// <summary>For each tier.</summary>
    public int[] levelTimerDataInSeconds = [];

    /// <summary>The id of each tier's rewards.</summary>
    public string[] rewardsData = [];

    /// <summary>
    /// Parsed from the text at each read.
    /// </summary>
    public DateTime StartTimeUTC => TimeUtils.GetDateTimeFromString(startTimeStr);

    public DateTime EndTimeUTC => TimeUtils.GetDateTimeFromString(endTimeStr);
}

/// <summary>What a tier asks for and pays. A bonus tier lets the player draw one of three.</summary>
[Serializable]
public class DadideZevuzRewardsConfig
{
    /// <summary>
    /// The ids are configured without it: "x" is handed out as "rw_x".
    /// </summary>
    private const string Prefix = "rw_";

    public string rewardConfigId = "";
    /// <summary>
    /// What GetTargetPointsForRewardTierNo returns for this tier.
    /// </summary>
    public int targetPoints;
    public bool isBonusReward;
    public string rewardId_1 = "";
    public string rewardId_2 = "";
    public string rewardId_3 = "";

    /// <summary>
    /// A bonus tier comes back as the derived DadideZevuzBonusRewardData, so the caller can tell
    /// the two apart by the runtime type.
    /// </summary>
    public DadideZevuzRewardData ToData() => isBonusReward ? ToBonusData() : new DadideZevuzRewardData { rewardId_1 = Prefix + rewardId_1 };

    /// <summary>
    /// Does not look at isBonusReward; callers check it first, or two of the ids may be the bare
    /// prefix.
    /// </summary>
    public DadideZevuzBonusRewardData ToBonusData() =>
        new() { rewardId_1 = Prefix + rewardId_1, rewardId_2 = Prefix + rewardId_2, rewardId_3 = Prefix + rewardId_3 };
}

public class DadideZevuzRewardData
{
    public string rewardId_1 = "";
}

public class DadideZevuzBonusRewardData : DadideZevuzRewardData
{
    public string rewardId_2 = "";
    public string rewardId_3 = "";
}
