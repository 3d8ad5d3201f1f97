using Halcyra.Utils.Json;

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

/// <summary>Who brings the ads of one request.</summary>
public enum AdMediator
{
    MAX = 0,
    IRONSOURCE = 1,
    TAPJOY = 2,
    NIMBUS = 3,
    NONE = 4,
}

/// <summary>Why the SDK lets an opportunity pass.</summary>
public enum AdSkipReason
{
    ALREADY_LOADED = 0,
    ALREADY_LOADING = 1,
    ALREADY_SHOWING = 2,
    AD_DISABLED = 3,
    CAPPING_RULE = 4,
    PACING_RULE = 5,
    EXCLUDED_OPPORTUNITY = 6,
    NO_AD_READY = 7,
}

public enum AdFailureReason
{
    UNSPECIFIED = 0,
    NETWORK_ERROR = 1,
    NO_FILL = 2,
    AD_CANCELED = 3,
    MEDIATOR_NOT_INITIALIZED = 4,
    TIMEOUT = 5,
    EXCEPTION = 6,
    NOT_SUPPORTED = 7,
}

/// <summary>How sure a network is of what an ad pays.</summary>
public enum ImpressionPrecision
{
    EXACT = 0,
    PUBLISHER_DEFINED = 1,
    ESTIMATED = 2,
    UNDISCLOSED = 3,
    UNDEFINED = 4,
    BRONTAL_ESTIMATED = 5,
    UNKNOWN = 6,
}

public enum GdprConsentStatus
{
    UNKNOWN = 0,
    DOES_NOT_APPLY = 1,
    YES = 2,
    NO = 3,
}

/// <summary>Where in the game an ad is asked for.</summary>
public sealed record Placement(string Primary, IReadOnlyDictionary<string, string>? Extras = null)
{
    public static Placement NonePlacement { get; } = new("none");

    public static Placement LoadPlacement { get; } = new("load");

    /// <summary>The game's own number of the opportunity; -1 for none.</summary>
    public int Opportunity { get; set; } = -1;

    /// <summary>The extras as the reports carry them.</summary>
    public string? SerializeExtras() => Extras == null ? null : JsonText.Write(Extras);
}

public sealed record Reward(string Currency, int Quantity, string Signature = "");

/// <param name="Probability">Of all options of a placement together they are 1.</param>
public sealed record RewardOption(Reward Reward, double Probability);

/// <summary>What a network tells of an ad, when it is loaded or shown.</summary>
public sealed record ImpressionData
{
    private const double SmallestRevenue = 1e-7;

    public string AdUnitId { get; init; } = "";
    public string NetworkLineItemId { get; init; } = "";
    public string CreativeId { get; init; } = "";
    public string Network { get; init; } = "";
    public AdNetworkType NetworkType { get; init; }

    /// <summary>Of this one impression.</summary>
    public double Revenue { get; init; }
    public string Precision { get; init; } = "";

    /// <summary>Of the bidding network's ads only.</summary>
    public string AuctionId { get; init; } = "";

    /// <summary>For a thousand impressions.</summary>
    public double Cpm => Revenue * 1000;

    /// <summary>What is told at the display fills in and corrects what was told at the load, but blanks nothing out.</summary>
    public ImpressionData MergedWith(ImpressionData later) => new()
    {
        AdUnitId = Later(AdUnitId, later.AdUnitId),
        NetworkLineItemId = Later(NetworkLineItemId, later.NetworkLineItemId),
        CreativeId = Later(CreativeId, later.CreativeId),
        Network = Later(Network, later.Network),
        NetworkType = later.NetworkType == AdNetworkType.UNKNOWN ? NetworkType : later.NetworkType,
        Revenue = Math.Abs(later.Revenue) < SmallestRevenue ? Revenue : later.Revenue,
        Precision = Later(Precision, later.Precision),
        AuctionId = Later(AuctionId, later.AuctionId),
    };

    private static string Later(string before, string later) => later == "" ? before : later;
}
