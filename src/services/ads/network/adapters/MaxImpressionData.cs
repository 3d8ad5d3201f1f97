/*
 * Reads the mediator's JSON about an ad into an ImpressionData. Read takes the members one by one,
 * brings precision and network to known spellings where it can, and derives the network type from
 * both. What is missing becomes "", 0 or "unknown" and doesn't fail, which suits MergedWith, where
 * empty strings, a zero revenue and an UNKNOWN type leave earlier values standing.
 */
using System.Globalization;
using Halcyra.Utils.Json;

namespace Brontal.Ads;

/// <summary>What the mediator tells of an ad. The names of networks and precisions come in many spellings.</summary>
internal static class MaxImpressionData
{
    private const string Unknown = "unknown";

    /// <summary>
    /// Searched in this order, and the first name contained in the told one wins, so an entry that
    /// is part of another must stand after it.
    /// </summary>
    private static readonly string[] Networks =
    [
        "mopub", "tapjoy", "admob", "applovin", "chartboost", "facebook", "engineads", "vungle", "apponboard", "ironsource", "inmobi",
        "iqzone", "hyprmx", "amazon", "fyber", "mintegral", "nimbus", "meta", Unknown,
    ];

    public static ImpressionData Read(string json)
    {
        JsonText.TryParse(json, out var told);
        var (precision, network) = (ReadPrecision(told.Member<string>("impression_precision")), ReadNetwork(told.Member<string>("network_name")));
        return new ImpressionData
        {
            AdUnitId = told.Member<string>("ad_unit_id") ?? "",
            NetworkLineItemId = told.Member<string>("network_placement_id") ?? "",
            CreativeId = told.Member<string>("creative_id") ?? "",
            Revenue = ReadRevenue(told.Member<string>("impression_revenue")),
            Precision = precision,
            Network = network,
            NetworkType = TypeOf(ToImpressionPrecision(precision), network),
        };
    }

    public static ImpressionPrecision ToImpressionPrecision(string precision) =>
        Enum.TryParse<ImpressionPrecision>(precision, true, out var known) ? known : ImpressionPrecision.UNKNOWN;

    /// <summary>
    /// The invariant culture keeps "0.0125" the same on devices whose language writes a decimal
    /// comma.
    /// </summary>
    private static double ReadRevenue(string? told) =>
        double.TryParse(told, NumberStyles.Any, CultureInfo.InvariantCulture, out var revenue) ? revenue : 0;

    /// <summary>
    /// Finds a lower-case name inside the text. "EXACT" contains none and is kept as told;
    /// ToImpressionPrecision still knows it, as it ignores case.
    /// </summary>
    private static string ReadPrecision(string? told) =>
        string.IsNullOrEmpty(told) ? Unknown
        : Enum.GetNames<ImpressionPrecision>().Select(static name => name.ToLowerInvariant()).FirstOrDefault(told.Contains) ?? told;

    /// <summary>The part before the first underscore counts, without blanks and signs.</summary>
    private static string ReadNetwork(string? told)
    {
        if (told == null)
            return Unknown;
        // "AdMob_Native" gives "admob". Text that is empty or begins with an underscore gives ""
        // and ends as "UNKNOWN" in capitals, while null gives "unknown".
        var first = told.ToLowerInvariant().Split('_')[0];
        var name = string.Concat(first.Where(char.IsAsciiLetterOrDigit));
        // A name that isn't in the list is returned as it was told, with its case and blanks.
        return first == "" ? Unknown.ToUpperInvariant() : Array.Find(Networks, name.Contains) ?? told;
    }

    /// <summary>
    /// The first arm must stay above the second: "estimated" is ADVANCED_BIDDING from "meta" but
    /// TRADITIONAL from "admob".
    /// </summary>
    private static AdNetworkType TypeOf(ImpressionPrecision precision, string network) => precision switch
    {
        ImpressionPrecision.ESTIMATED when network is "facebook" or "meta" => AdNetworkType.ADVANCED_BIDDING,
        ImpressionPrecision.PUBLISHER_DEFINED or ImpressionPrecision.ESTIMATED => AdNetworkType.TRADITIONAL,
        ImpressionPrecision.EXACT or ImpressionPrecision.UNDISCLOSED or ImpressionPrecision.UNDEFINED => AdNetworkType.ADVANCED_BIDDING,
        _ => AdNetworkType.UNKNOWN,
    };
}
