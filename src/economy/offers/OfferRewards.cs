/// <summary>Offers name their rewards with or without the beginning that all rewards have.</summary>
public static class OfferRewards
{
    private const string Prefix = "rw_";

    public static string WithPrefix(string rewardId) => rewardId.StartsWith(Prefix, StringComparison.Ordinal) ? rewardId : Prefix + rewardId;

    public static List<IRewardItem> GetRewardsOfOffer(this IRewardCfgDB rewards, string rewardId) =>
        rewards.GetIRewards(rewardId) is { Count: > 0 } found ? found : rewards.GetIRewards(Prefix + rewardId);
}
