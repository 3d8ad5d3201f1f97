/// <summary>Offers name their rewards with or without the beginning that all rewards have, and write amounts briefly.</summary>
public static class OfferRewards
{
    private const string Prefix = "rw_";

    public static string WithPrefix(string rewardId) => rewardId.StartsWith(Prefix, StringComparison.Ordinal) ? rewardId : Prefix + rewardId;

    /// <summary>From a thousand on in thousands, with a small K.</summary>
    public static string AddNumberSuffix(int amount) => amount < 1000 ? $"x{amount}" : $"{$"{amount / 1000f:0.##}".Replace('.', DigitGroups.Point)}<size=72%>K</size>";

    public static List<IRewardItem> GetRewardsOfOffer(this IRewardCfgDB rewards, string rewardId) =>
        rewards.GetIRewards(rewardId) is { Count: > 0 } found ? found : rewards.GetIRewards(Prefix + rewardId);
}
