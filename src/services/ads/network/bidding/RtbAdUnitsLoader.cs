/*
 * Holds the forecasts in memory, where GetLineItem looks them up for RtbManager's floor prices.
 * LoadAdUnits fills them either from the copy in the preferences or by a routine that sends a
 * signed request and saves the answer. Both texts go through Parse, which takes a list whole or
 * not at all. Until a load succeeds, lookups use what was there before, which is nothing after a
 * start.
 */
using System.Collections;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Halcyra.Utils.Json;

namespace Brontal.Ads;

/// <summary>One place in the mediator's waterfall, with what its ads are expected to pay. The names are those of the service.</summary>
internal sealed class LineItem
{
    public string networkLineItemId = "";
    public string networkName = "";
    /// <summary>
    /// For a thousand impressions. RtbManager takes the higher of this and the live price, unless
    /// the live one is exact.
    /// </summary>
    public double estimatedCpm;
    /// <summary>
    /// Where a line item is found, this replaces the configured extra percent, even when it is 0.
    /// </summary>
    public double paddingPercentage;

    /// <summary>Nobody bids against its ads.</summary>
    public bool shouldIgnore;

    /// <summary>Its ads are worth nothing.</summary>
    public bool isBackfill;
}

internal sealed class AdUnit
{
    public string adUnitId = "";
    public List<LineItem> lineItems = [];

    /// <summary>
    /// A unit with an empty list of line items is valid, too.
    /// </summary>
    public bool IsValid => adUnitId != "" && lineItems.TrueForAll(static item => item.networkLineItemId != "" && item.networkName != "");
}

/// <summary>Fetches the forecasts of what the mediator's ads are worth, and keeps them for some hours.</summary>
internal sealed class RtbAdUnitsLoader(IEngineFacade engine, IBrontalWebRequestFactory requests, IMirandelPlayerPrefs prefs, VormundConfig config)
{
    private const string AdUnitsKey = "ZB.Ads.RTB.AdUnits";
    private const string LastDownloadKey = "ZB.Ads.RTB.LastDownload";

    private List<AdUnit> adUnits = [];

    /// <summary>None where no forecast says anything of the ad.</summary>
    public LineItem? GetLineItem(string adUnitId, ImpressionData ad) =>
        adUnits.Find(unit => unit.adUnitId == adUnitId)?.lineItems
            .Find(item => item.networkLineItemId == ad.NetworkLineItemId && item.networkName == ad.Network);

    public void LoadAdUnits(string[] adUnitIds, string country)
    {
        var cached = Parse(prefs.GetString(AdUnitsKey));
        // RtbManager passes an empty id for a type that has no ad unit; it must not force a
        // download.
        var isKnown = Array.TrueForAll(adUnitIds, id => id == "" || cached.Exists(unit => unit.adUnitId == id));
        // A saved copy that is too old isn't used while the download runs.
        if (isKnown && IsFresh())
            adUnits = cached;
        else if (CommonConfig.GetApiKey() is { } apiKey)
            engine.StartRoutine(GetAdUnitsFromVormund(apiKey, adUnitIds, country));
        else
            ZBLogger.LogWarning("Cannot obtain Vormund forecasts due to missing API key.");
    }

    /// <summary>The ids in alphabetical order and the game's key, signed with the secret that the service knows, too.</summary>
    public static string GenerateRequestSignature(string apiKey, IEnumerable<string> adUnitIds, string secret)
    {
        // The ids "b" and "a" with the key "k" give "a:b:k". Sorting makes the signature
        // independent of the order in the query; another comparer could order the ids differently
        // and so change it.
        var text = string.Join(':', adUnitIds.Order(StringComparer.InvariantCulture).Append(apiKey));
        return Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(secret), Encoding.UTF8.GetBytes(text)));
    }

    /// <summary>One unit that lacks something spoils them all.</summary>
    private static List<AdUnit> Parse(string? text)
    {
        try
        {
            var units = JsonText.Read<List<AdUnit>>(string.IsNullOrEmpty(text) ? "[]" : text) ?? [];
            return units.TrueForAll(static unit => unit.IsValid) ? units : [];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    /// <summary>
    /// A missing or unreadable time counts as not fresh. The saved text names no time zone, so it
    /// is read as UTC to match UtcNow.
    /// </summary>
    private bool IsFresh() =>
        DateTime.TryParse(
            prefs.GetString(LastDownloadKey), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var last)
        && (DateTime.UtcNow - last).TotalHours <= config.VormundCacheRefreshIntervalHours;

    private IEnumerator GetAdUnitsFromVormund(string apiKey, string[] adUnitIds, string country)
    {
        // The query carries the ids escaped, while the signature is made from the raw ones.
        var query = string.Join('&', adUnitIds.Select(static id => $"adUnitId={Uri.EscapeDataString(id)}"));
        if (country != "")
            query += $"&country={Uri.EscapeDataString(country)}";
        using var request = requests.GetWebRequest($"{AdsConfig.Inst.ForecastHost}/v2/product/{Uri.EscapeDataString(apiKey)}/ad-units?{query}");
        request.Timeout = config.VormundRequestTimeoutSeconds;
        request.SetRequestHeader("Authorization", $"Bearer {config.VormundAuthToken}");
        request.SetRequestHeader("X-Vormund-Signature", GenerateRequestSignature(apiKey, adUnitIds, config.VormundSignatureSecret));
        yield return request.SendWebRequest();
        // A failure leaves both the forecasts in memory and the saved copy as they were.
        if (request.HasError)
        {
            ZBLogger.LogWarning("Failed to download adUnits from Vormund.");
            yield break;
        }
        // An answer that Parse rejects empties the list. Its text is saved all the same, but as it
        // then knows no unit, the next LoadAdUnits with a real id downloads again.
        adUnits = Parse(request.Text);
        prefs.SetString(AdUnitsKey, request.Text);
        prefs.SetString(LastDownloadKey, DateTime.UtcNow.ToString(CultureInfo.InvariantCulture));
    }
}
