/// <summary>Plays many games, to compare the chances that are set with those of a board that hides nothing.</summary>
public static class PrizeMatchSimulation
{
    /// <summary>How often each prize is drawn.</summary>
    public static Dictionary<string, int>? SimulateCalculatedSystem(int n, string pMatchId) =>
        Simulate(n, pMatchId, static config => PrizeMatchInitializer.GetWinningTierFromChance(config));

    /// <summary>How often each prize would win if the tiles were turned by chance.</summary>
    public static Dictionary<string, int>? SimulateNaturalSystem(int n, string pMatchId)
    {
        var nodes = new List<TileNode>();
        return Simulate(n, pMatchId, config =>
        {
            if (nodes.Count == 0)
                nodes.AddRange(config.rewardInfo.SelectMany(static tier => Enumerable.Range(0, tier.count).Select(place => new TileNode(place.ToString(), tier.tier))));
            MathUtil.Shuffle(nodes);
            return PlayOnce(nodes, PrizeMatchConfigDB.Inst!.GetPrizeMatchJackpotCountForConfig(config));
        });
    }

    private static Dictionary<string, int>? Simulate(int n, string id, Func<PrizeMatchRewardInfoConfig, string?> play)
    {
        if (n < 0)
            return null;
        var wins = new Dictionary<string, int>();
        if (PrizeMatchConfigDB.Inst?.GetPrizeMatchRewardConfigForId(id) is { } config)
            for (var game = 0; game < n; game++)
                if (play(config) is { } winner)
                    wins[winner] = wins.GetValueOrDefault(winner) + 1;
        return wins;
    }

    /// <summary>The last tile is never turned. Null where nothing matches.</summary>
    private static string? PlayOnce(List<TileNode> nodes, int jackpotCount)
    {
        var seen = new Dictionary<string, int>();
        foreach (var node in nodes.SkipLast(1))
        {
            var count = seen[node.tier] = seen.GetValueOrDefault(node.tier) + 1;
            if (count == PrizeMatchConfigDB.matchCount || node.tier == PrizeMatchConfigDB.JACKPOT_TIER_NAME && count == jackpotCount)
                return node.tier;
        }
        return null;
    }
}
