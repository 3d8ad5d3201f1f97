/// <summary>A tile with what lies below it.</summary>
public sealed record TileNode(string id, string tier, Transform? transformObj = null);

/// <summary>Settles a game before its first tile is turned: what is won, and what the tiles show on the way there.</summary>
public class PrizeMatchInitializer
{
    private const int MostOfOthers = PrizeMatchConfigDB.matchCount - 1;

    private static IOwnPrefsService Notes => Services.Of<IOwnPrefsService>();

    /// <summary>Null where no prize was drawn.</summary>
    public static string? GetWinningTierFromChance(PrizeMatchRewardInfoConfig config)
    {
        var (roll, sum) = (Chance.Range(1, 101), 0);
        foreach (var tier in config.rewardInfo)
            if ((sum += tier.chance) >= roll)
                return tier.tier;
        HOKU.Error("PrizeMatchInitializer => GetWinningTierFromChance => Null tier for chance weight = {info1}", HOKU.Topic.PRIZE_MATCH, roll.ToString());
        return null;
    }

    /// <summary>
    /// The winner comes last and often enough for its match, all others at most twice. The winner is remembered until it has been paid, so that
    /// closing the game draws no other one.
    /// </summary>
    public string[]? PrecalculateAndGetPrizeMathWinPath(PrizeMatchRewardInfoConfig config)
    {
        if (StoredOrDrawnWinner(config) is not { Length: > 0 } winner || PrizeMatchConfigDB.Inst is not { } games)
            return null;
        var others = games.GetPrizeMatchRewardTiersExcludingJackpot(config);
        if (others.Count == 0)
        {
            HOKU.Error("PrizeMatchInitializer => PrecalculateAndGetPrizeMathWinPath => Empty tiers", HOKU.Topic.PRIZE_MATCH);
            return null;
        }
        others.Remove(winner);
        var wins = winner == PrizeMatchConfigDB.JACKPOT_TIER_NAME ? games.GetPrizeMatchJackpotCountForConfig(config) : PrizeMatchConfigDB.matchCount;
        if (wins is < 1 or > PrizeMatchConfigDB.minPathLength || others.Count * MostOfOthers + wins < PrizeMatchConfigDB.maxPathLength)
        {
            HOKU.Error("No way leads to a match of {info1} in {info2}", HOKU.Topic.PRIZE_MATCH, winner, config.prizeMatchId);
            return null;
        }
        return Fill(winner, wins, others);
    }

    /// <summary>Lays the prizes under the tiles of a board.</summary>
    public Dictionary<string, TileNode> InitializeBoardAndReturnTileMap(PrizeMatchRewardInfoConfig config, Transform tiles)
    {
        var rest = tiles.Children.ToList();
        foreach (var (place, tile) in rest.Index())
            tile.GameObject.Name = $"c-{place}";
        MathUtil.Shuffle(rest);
        return config.rewardInfo.SelectMany(static tier => Enumerable.Repeat(tier.tier, tier.count)).Zip(rest)
            .ToDictionary(static pair => pair.Second.GameObject.Name, static pair => new TileNode(pair.Second.GameObject.Name, pair.First, pair.Second));
    }

    private static string? StoredOrDrawnWinner(PrizeMatchRewardInfoConfig config)
    {
        if (Notes.GetString(config.prizeMatchId) is { Length: > 0 } stored)
            return stored;
        if (GetWinningTierFromChance(config) is not { } drawn)
            return null;
        Notes.SetString(config.prizeMatchId, drawn);
        Notes.Save();
        return drawn;
    }

    private static string[] Fill(string winner, int wins, List<string> others)
    {
        var path = new string?[Chance.Range(PrizeMatchConfigDB.minPathLength, PrizeMatchConfigDB.maxPathLength + 1)];
        var placed = new int[others.Count];
        path[0] = winner;
        var winsLeft = wins - 1;
        for (var other = 0; path.Contains(null);)
        {
            var place = Chance.Range(1, path.Length);
            var isFree = path[place] == null;
            if (winsLeft > 0)
            {
                if (isFree)
                    (path[place], winsLeft) = (winner, winsLeft - 1);
                continue;
            }
            if (isFree && placed[other] < MostOfOthers)
            {
                path[place] = others[other];
                placed[other]++;
            }
            other = (other + 1) % others.Count;
        }
        return [.. path.Reverse()!];
    }
}
