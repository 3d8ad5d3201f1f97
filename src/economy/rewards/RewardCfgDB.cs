/// <summary>What each reward id stands for.</summary>
[GameService]
public interface IRewardCfgDB
{
    List<RewardItem> GetRewards(string rewardId, bool unwrapRandomItems = true);

    List<IRewardItem> GetIRewards(string rewardId, bool unwrapRandomItems = true);

    IRewardItem? GetSingleReward(string rewardId);

    bool IsRewardRandom(string rewardId);

    bool IsSingleReward(string rewardId);

    bool RewardIdExists(string rewardId);
}

[NotBuilt]
public partial class RewardCfgDB : DataAsset, IRewardCfgDB
{
    public List<RewardBaseCfg> rewardBases = [];
    public List<RewardQuantityCfg> rewardQuantities = [];
    public List<RewardCollectionCfg> rewardCollections = [];
    public List<RewardRandomCfg> rewardRandoms = [];
    public List<RewardTimelockCfg> rewardTimelocks = [];
    public bool singleItemRewardDescriptionEnabled;

    public static RewardCfgDB Inst => LorvaneGlobals.Inst?.rewardCfg ?? new();

    public List<RewardItem> GetRewards(string rewardId, bool unwrapRandomItems = true) => [];

    public List<IRewardItem> GetIRewards(string rewardId, bool unwrapRandomItems = true) => [];

    public IRewardItem? GetSingleReward(string rewardId) => null;

    public bool IsRewardRandom(string rewardId) => false;

    public bool IsSingleReward(string rewardId) => false;

    public bool RewardIdExists(string rewardId) => false;

    public string[] GetCollectionChildIds(string rewardId) => [];
}
