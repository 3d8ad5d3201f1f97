namespace Brontal.Ads;

public enum AdType
{
    NONE = 0,
    BANNER = 1,
    INTERSTITIAL = 2,
    REWARDED = 3,
    OFFERWALL = 4,
}

public enum AdSkipGameReason
{
    GAME_AD_TYPE_CAPPED = 0,
    GAME_USER_NOT_ELIGIBLE = 1,
    GAME_NO_AD_READY = 2,
    GAME_LOGIC_SKIP = 3,
}

public enum AdNetworkType
{
    UNKNOWN = 0,
    TRADITIONAL = 1,
    BACKFILL = 2,
    ADVANCED_BIDDING = 3,
}

/// <summary>Why a banner went away.</summary>
public enum AdDismissedReason
{
    NONE = 0,
    REFRESH = 1,
    ARTIFICIAL_DISMISS = 2,
    OTHER_AD_TYPE_WILL_BE_DISPLAYED = 3,
}

/// <summary>Where in the game an ad is asked for.</summary>
public sealed record Placement(string Primary, IReadOnlyDictionary<string, string>? Extras = null)
{
    public static Placement NonePlacement { get; } = new("none");

    public static Placement LoadPlacement { get; } = new("load");

    /// <summary>The game's own number of the opportunity; -1 for none.</summary>
    public int Opportunity { get; set; } = -1;
}

public sealed record Reward(string Currency, int Quantity, string Signature = "");

/// <param name="Probability">Of all options of a placement together they are 1.</param>
public sealed record RewardOption(Reward Reward, double Probability);

/// <summary>What a network tells of an ad, when it is loaded or shown.</summary>
public sealed record ImpressionData
{
    public string AdUnitId { get; init; } = "";
    public string NetworkLineItemId { get; init; } = "";
    public string CreativeId { get; init; } = "";
    public string Network { get; init; } = "";
    public AdNetworkType NetworkType { get; init; }

    /// <summary>Of this one impression.</summary>
    public double Revenue { get; init; }
    public string Precision { get; init; } = "";
}
