namespace Ads;

/// <summary>What a film pays: the more the player has watched today, the further down the table he gets.</summary>
public static class FreeCoinsAwardAmountService
{
    private const int UsualAmount = 1000;

    public static bool FeatureEnabled => Config is { enabled: true, liveOpsSet: true };

    /// <summary>While the table is off.</summary>
    public static int DefaultAmount => Config.amountWhenFeatureIsOff;

    /// <summary>For a film that the end of the program cut off.</summary>
    public static int AdRecoveryAmount => Config.adRecoveryAmount;

    /// <summary>The cards offer another film.</summary>
    public static bool PickAPrizeSerializationOn => FeatureEnabled && Config.pickAPrizeSerializationOn;

    private static AdsCfg.FreeCoinsAwardingMathModelConfig Config => LorvaneGlobals.Inst?.adsCfg?.freeCoinsAwardingMathModelConfig ?? new();

    private static int WatchedToday => AdVideo.CountToday("ad_watched_free_coins") + AdVideo.CountToday("ad_watched_free_coins_gamification");

    /// <summary>What the next film may bring. The table says the most in its last line.</summary>
    public static int NextAdAwardUpToAmount() => FeatureEnabled ? WeightsOf(WatchedToday + 1).LastOrDefault()?.high ?? UsualAmount : UsualAmount;

    public static int RandomWinningAwardForLastAdWatched()
    {
        if (!FeatureEnabled)
            return DefaultAmount;
        var percent = Chance.Range(1, 101);
        var band = WeightsOf(WatchedToday).LastOrDefault(one => one.percentRangeStart <= percent && percent <= one.percentRangeEnd);
        return band == null ? UsualAmount : Draw(band.low, band.high);
    }

    /// <summary>What the other cards would have brought: one of the lower amounts, one of the higher ones, in any order.</summary>
    public static int[] RandomLosingAwardsForLastAdWatched(int numberOfAwardsRequested)
    {
        var awards = new int[numberOfAwardsRequested];
        var (lowest, highest) = FeatureEnabled ? AwardRangeForLastAdWatched() : default;
        if (highest == 0)
        {
            Array.Fill(awards, DefaultAmount);
            return awards;
        }
        for (var (i, low) = (0, lowest); i < awards.Length; i++)
        {
            var high = i == awards.Length - 1 ? highest : low + (highest - lowest) / awards.Length;
            awards[i] = Draw(low, high);
            low = high + 1;
        }
        MathUtil.Shuffle(awards);
        return awards;
    }

    public static AwardRange AwardRangeForLastAdWatched() =>
        WeightsOf(WatchedToday) is { Length: > 0 } weights ? new(weights.Min(static one => one.low), weights.Max(static one => one.high)) : new(0, 0);

    /// <summary>A film that stands in no line of the table gets the last one.</summary>
    private static AdsCfg.DailyAdConsumptionWeight[] WeightsOf(int film)
    {
        if (Config.dailyAdConsumptionRanges is not { } ranges)
        {
            HOKU.Error("GetDailyAdConsumptionRangeForAdNumer skipping, config or dailyAdConsumptionRanges is null", HOKU.Topic.ADS);
            return [];
        }
        return (ranges.LastOrDefault(one => one.start <= film && film <= one.end) ?? ranges.LastOrDefault())?.weights ?? [];
    }

    /// <summary>In whole hundreds.</summary>
    private static int Draw(int from, int to) => (int)decimal.Round(Chance.Range(Math.Min(from, to), Math.Max(from, to) + 1) / 100m) * 100;
}

public readonly record struct AwardRange(int lowest, int highest);
