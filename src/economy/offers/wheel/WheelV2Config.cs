/// <summary>The wheels and their prizes.</summary>
public interface IWheelV2ConfigSO
{
    bool IsFeatureEnabled { get; }

    WheelV2MapIndicatorConfig[] MapIndicatorConfigs { get; }

    WheelV2WheelContentConfig[] FreeWheelContentConfigs { get; }

    WheelV2WheelContentConfig[] PaidWheelContentConfigs { get; }

    string PaidSpinSku { get; }

    int MaxFreeSpinCount { get; set; }

    int MaxReBuyCount { get; set; }
}

/// <inheritdoc cref="IWheelV2ConfigSO"/>
public class WheelV2Config : ValidatedScriptableObject, IWheelV2ConfigSO
{
    public bool isFeatureEnabled;
    public WheelV2MapIndicatorConfig[] mapIndicatorConfigs = [];

    /// <summary>One for each tier: the larger the island, the better the prizes.</summary>
    public WheelV2WheelContentConfig[] freeWheelContentConfigs = [];
    public WheelV2WheelContentConfig[] paidWheelContentConfigs = [];
    public string paidSpinSku = "";

    /// <summary>Spins each time that the wheel is opened.</summary>
    public int maxFreeSpinCount = 1;
    public int maxReBuyCount = 1;

    public bool IsFeatureEnabled => isFeatureEnabled;

    public WheelV2MapIndicatorConfig[] MapIndicatorConfigs => mapIndicatorConfigs;

    public WheelV2WheelContentConfig[] FreeWheelContentConfigs => freeWheelContentConfigs;

    public WheelV2WheelContentConfig[] PaidWheelContentConfigs => paidWheelContentConfigs;

    public string PaidSpinSku => paidSpinSku;

    public int MaxFreeSpinCount { get => maxFreeSpinCount; set => maxFreeSpinCount = value; }

    public int MaxReBuyCount { get => maxReBuyCount; set => maxReBuyCount = value; }
}

/// <summary>The corner of a level's node at which the wheel's sign hangs.</summary>
public enum WheelV2MapIndicatorLocation
{
    TopRight = 0,
    TopLeft = 1,
    BottomRight = 2,
    BottomLeft = 3,
}

[Serializable]
public class WheelV2MapIndicatorConfig
{
    public int trackId;
    public int islandId;
    public WheelV2MapIndicatorLocation location;
}

/// <summary>One slice of a wheel.</summary>
[Serializable]
public class WheelV2RewardConfig
{
    public int odds;

    /// <summary>Without "rw_".</summary>
    public string rewardId = "";

    public WheelV2RewardConfig()
    {
    }

    public WheelV2RewardConfig(string rewardId, int odds) => (this.rewardId, this.odds) = (rewardId, odds);
}

/// <summary>What one wheel holds: at most nine slices, clockwise from the best one.</summary>
[Serializable]
public class WheelV2WheelContentConfig
{
    private const int Capacity = 64;

    public int prizeTier;
    public WheelV2RewardConfig[] wheelSlices = [];

    [NotStored]
    private FastList<float>? _cachedRewardOdds;

    /// <summary>Each slice's part of 1.</summary>
    public FastList<float> GetRewardOdds()
    {
        if (_cachedRewardOdds != null)
            return _cachedRewardOdds;
        var sum = wheelSlices.Sum(static slice => slice.odds);
        _cachedRewardOdds = new FastList<float>(Capacity);
        foreach (var slice in wheelSlices)
            _cachedRewardOdds.Add((float)slice.odds / sum);
        return _cachedRewardOdds;
    }

    /// <param name="rewardId">What the drawn slice holds.</param>
    /// <param name="rewardIndex">Which slice it is.</param>
    /// <param name="rewardIndexOverride">The slice to answer without drawing, or -1.</param>
    public void DrawRandomRewardFromContentConfig(out string rewardId, out int rewardIndex, int rewardIndexOverride)
    {
        rewardIndex = rewardIndexOverride != -1 ? rewardIndexOverride : Draw(GetRewardOdds(), Chance.Value);
        rewardId = wheelSlices[rewardIndex].rewardId;
    }

    private static int Draw(FastList<float> odds, float drawn)
    {
        var sum = 0f;
        for (var index = 0; index < odds.Count; index++)
        {
            sum += odds[index];
            if (drawn <= sum)
                return index;
        }
        HOKU.Error("An unknown error occurred when drawing a random reward from the Content config. Returning the one with the highest odds...",
            HOKU.Topic.WHEEL_V2);
        return odds.IndexOf(odds.Max());
    }
}
