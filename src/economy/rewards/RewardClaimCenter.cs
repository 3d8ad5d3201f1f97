/// <summary>Puts rewards into the player's coins, inventory and timers.</summary>
[GameService]
public interface IRewardClaimCenter
{
    List<RewardItem>? ClaimRewards(string rewardId, string sourceType, string sourceId, string campaignInstanceId = "",
        string transactionId = "");

    bool ClaimRewardItem(IRewardItem reward, string sourceType, string sourceId, string campaignInstanceId = "",
        string transactionId = "", string rewardId = "", bool needFlushStore = false, bool flushStoreImmediately = true);
}

[NotBuilt]
public static partial class RewardClaimCenter
{
    public static List<RewardItem>? ClaimRewards(string rewardId, string sourceType, string sourceId, string campaignInstanceId = "",
        string transactionId = "") => null;

    public static void ClaimRewards(List<RewardItem> rewards, string sourceType, string sourceId, string campaignInstanceId = "",
        string transactionId = "", string rewardId = "")
    {
    }

    public static bool ClaimRewardItem(IRewardItem reward, string sourceType, string sourceId, string campaignInstanceId = "",
        string transactionId = "", string rewardId = "", bool needFlushStore = false, bool flushStoreImmediately = true) => false;

    public static bool IsAnimalSanctuaryReward(IRewardItem rewardItem) => false;
}
