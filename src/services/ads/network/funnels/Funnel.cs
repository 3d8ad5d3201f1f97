using Brontal.RemoteConfig;
using Halcyra.Utils.Json;

namespace Brontal.Ads;

/// <summary>Follows one ad through one stage, and reports each step. It checks no order: it notes what it is told.</summary>
internal abstract class Funnel(AdType type, AdMediator mediator, Placement placement)
{
    public string FunnelId { get; } = Guid.NewGuid().ToString();

    public AdType AdType => type;

    public AdMediator Mediator { get; protected set; } = mediator;

    public Placement Placement => placement;

    public string AdUnitId { get; protected set; } = "";

    /// <summary>It belongs to a banner that changed by itself.</summary>
    public bool FromRefresh { get; init; }

    /// <summary>The best that is known of the ad.</summary>
    public ImpressionData Data { get; protected set; } = new();

    /// <summary>Values that only this step has go before what the funnel knows.</summary>
    protected void Report(string name, params (string Key, object? Value)[] ofThisStep) => AdEvents.Send($"sys.{name}", key =>
        Array.FindIndex(ofThisStep, value => value.Key == key) is >= 0 and var place ? ofThisStep[place].Value : ValueOf(key));

    protected virtual object? ValueOf(string key) => key switch
    {
        "ad_type" => AdType,
        "ad_mediator" => Mediator,
        "ad_network" => Data.Network == "" ? "unknown" : Data.Network.ToLowerInvariant(),
        "ad_network_type" => Data.NetworkType,
        "ad_unit_id" => AdUnitId,
        "creative_id" => Data.CreativeId,
        "network_placement_id" => Data.NetworkLineItemId,
        "impression_revenue" => Data.Revenue,
        "impression_precision" => Data.Precision,
        "auction_id" => Data.AuctionId,
        "from_refresh" => FromRefresh,
        "is_tracked_session" => AdEvents.IsSessionTracked,
        _ => throw new ArgumentException($"No funnel knows '{key}'"),
    };

    /// <summary>Id, description and version of the configuration that was in force.</summary>
    protected static object ValueOf(string key, ConfigProperty? property, string otherwise) =>
        key.EndsWith("_version") ? property?.version ?? 1
        : key.EndsWith("_id") ? property?.id ?? ""
        : property?.description ?? otherwise;
}

/// <summary>What a network says of a load or show that failed.</summary>
internal sealed record FailureInfo(AdFailureReason Reason, string ReasonDetail)
{
    /// <summary>A reason that nobody knows is unspecified.</summary>
    public static FailureInfo Parse(string json)
    {
        JsonText.TryParse(json, out var failure);
        return new FailureInfo(
            Enum.TryParse<AdFailureReason>(failure.Member<string>("reason"), true, out var reason) ? reason : AdFailureReason.UNSPECIFIED,
            failure.Member<string>("reason_detail") ?? "");
    }
}
