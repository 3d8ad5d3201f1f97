using System.Globalization;

namespace Brontal.Ads;

/// <summary>Draws what a film pays, where rewards are configured for its placement.</summary>
internal sealed class RewardsManager
{
    private readonly Dictionary<string, Reward?> lastRewards = [];

    public static IReadOnlyList<RewardOption> GetRewardOptions(Placement? placement) =>
        AdsSupplyConfig.GetSupplyConfig(AdType.REWARDED, placement).RewardOptions;

    /// <summary>None where the chances of all options leave room for nothing.</summary>
    public Reward? GetNextReward(Placement placement)
    {
        var (drawn, sum) = (Chance.Value, 0d);
        return lastRewards[placement.Primary] = GetRewardOptions(placement).FirstOrDefault(option => drawn < (sum += option.Probability))?.Reward;
    }

    /// <summary>What was drawn when a film was shown there last.</summary>
    public Reward? GetLastReward(Placement placement) =>
        lastRewards.TryGetValue(placement.Primary, out var known) ? known : GetNextReward(placement);

    /// <summary>The network's own message: keys and values, as in "currencyType&amp;:&amp;coins&amp;,&amp;amount&amp;:&amp;1".</summary>
    public static Reward GetMediatorReward(string message)
    {
        var values = new Dictionary<string, string>();
        foreach (var pair in message.Split("&,&").Select(static piece => piece.Split("&:&")))
            if (pair.Length > 1 && pair[0] != "")
                values[pair[0]] = pair[1];
        _ = int.TryParse(values.GetValueOrDefault("amount"), CultureInfo.InvariantCulture, out var amount);
        return new Reward(values.GetValueOrDefault("currencyType", ""), amount);
    }
}
