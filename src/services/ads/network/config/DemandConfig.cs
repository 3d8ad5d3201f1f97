using Brontal.RemoteConfig;
using Halcyra.Utils.Json;

namespace Brontal.Ads;

public enum ProviderType
{
    MAX = 0,
    IRONSOURCE = 1,
    NIMBUS = 2,
    TAPJOY = 3,
    AMAZON = 4,
    SOOMLA = 5,
}

/// <summary>Which kind of main ad price a padding belongs to.</summary>
internal enum PaddingType
{
    BETWEEN = 0,
    BELOW = 1,
    ABOVE = 2,
}

/// <summary>So many percent above the price of the main ad, within its bounds.</summary>
internal sealed record Padding(PaddingType Type, double Percent, double? MinCpm, double? MaxCpm)
{
    public bool Covers(double cpm) => Type switch
    {
        PaddingType.BELOW => cpm <= MaxCpm,
        PaddingType.ABOVE => cpm >= MinCpm,
        _ => cpm >= MinCpm && cpm <= MaxCpm,
    };
}

/// <summary>What a network needs to serve one kind of ads. Each reads only what is its own.</summary>
internal sealed record AdTypeDemand(ProviderType Provider)
{
    public bool Enabled { get; init; }

    /// <summary>The mediator's, by the program that they belong to.</summary>
    public IReadOnlyList<(string Id, string Bundle)> AdUnits { get; init; } = [];

    public string? Tag { get; init; }

    /// <summary>A bid that has lost more often in a row is given up.</summary>
    public int? CompetitionsLimit { get; init; }

    public IReadOnlyList<Padding> Paddings { get; init; } = [];

    public string PlacementId { get; init; } = "";

    public string? ContentCardTag { get; init; }

    /// <summary>Amazon's bids come with the requests of another network.</summary>
    public string SlotUuid { get; init; } = "";

    public ProviderType ServingProvider { get; init; }

    public bool IsValid => Enabled && Provider switch
    {
        ProviderType.MAX => AdUnits.Count > 0,
        ProviderType.TAPJOY => PlacementId != "",
        ProviderType.AMAZON => SlotUuid != "",
        _ => true,
    };

    /// <summary>Of this program, else the first one.</summary>
    public string AdUnit => AdUnits.FirstOrDefault(static unit => unit.Bundle == NativeInfo.GetPackageName(), AdUnits.FirstOrDefault()).Id ?? "";

    public static AdTypeDemand Read(ProviderType provider, AdType type)
    {
        var json = DemandConfig.FindAdType(type).Json().Objects().FirstOrDefault(one => one.Member<string>("providerType") == provider.ToString());
        return new AdTypeDemand(provider)
        {
            Enabled = json.Member<bool>("enabled"),
            AdUnits =
            [
                .. json.Member<object>("adUnits").Objects()
                    .Select(static unit => (Id: unit.Member<string>("adUnitId")!, Bundle: unit.Member<string>("bundleId")!))
                    .Where(static unit => unit is { Id: not null, Bundle: not null }),
            ],
            Tag = json.Member<string>("tag"),
            CompetitionsLimit = json.WholeNumber("competitionsLimit"),
            Paddings = [.. json.Member<object>("paddings").Objects().Select(ReadPadding).OfType<Padding>()],
            PlacementId = json.Member<string>("placementId") ?? "",
            ContentCardTag = json.Member<string>("contentCardTag"),
            SlotUuid = json.Member<string>("slotUuid") ?? "",
            ServingProvider = json.Named<ProviderType>("servingProvider") ?? ProviderType.MAX,
        };
    }

    private static Padding? ReadPadding(object json) =>
        json.Named<PaddingType>("paddingType") is { } type && json.Number("padding") is { } percent
            ? new Padding(type, percent, json.Number("minCpm"), json.Number("maxCpm"))
            : null;
}

/// <summary>Whether a network may be used, with which keys, and for which kinds of ads. It holds what was configured when it was read.</summary>
internal sealed class DemandConfig
{
    private readonly Dictionary<AdType, AdTypeDemand> byAdType;
    private readonly bool isValid;

    public DemandConfig(ProviderType provider)
    {
        var general = FindGeneral(provider).Json();
        ApiKey = general.Member<string>("apiKey") ?? "";
        PublisherKey = general.Member<string>("publisherKey") ?? "";
        isValid = general.Member<bool>("enabled") && ApiKey != "" && (provider != ProviderType.NIMBUS || PublisherKey != "");
        byAdType = TypesOf(provider).ToDictionary(static type => type, type => AdTypeDemand.Read(provider, type));
    }

    public string ApiKey { get; }

    public string PublisherKey { get; }

    /// <summary>A network without ads of its own needs nothing but its keys.</summary>
    public bool IsProviderEnabled => isValid && (byAdType.Count == 0 || byAdType.Values.Any(static demand => demand.IsValid));

    public AdTypeDemand? this[AdType type] => byAdType.GetValueOrDefault(type);

    public bool IsAdTypeEnabled(AdType type) => isValid && this[type] is { IsValid: true };

    /// <summary>What is in force, for the report of the start: JSON with ids and versions.</summary>
    public static string GetTrackingInfo() => JsonText.Write(
        Enum.GetValues<ProviderType>().Select(static provider => (Kind: "p", Name: provider.ToString(), Property: FindGeneral(provider)))
            .Concat(Enum.GetValues<AdType>().Select(static type => (Kind: "t", Name: type.ToString(), Property: FindAdType(type))))
            .Where(static one => one.Property != null)
            .Select(static one => new Dictionary<string, object?>
            {
                ["i"] = one.Property!.id ?? "", [one.Kind] = one.Name.ToLowerInvariant(),
                ["d"] = one.Property.description ?? "", ["v"] = one.Property.version,
            }));

    public static ConfigProperty? FindAdType(AdType type) =>
        AdsDynamicRemoteConfig.Find(AdsDynamicRemoteConfig.Demand, "adtype_config", AdsDynamicRemoteConfig.TagOf(type));

    private static ConfigProperty? FindGeneral(ProviderType provider) =>
        AdsDynamicRemoteConfig.Find(AdsDynamicRemoteConfig.Demand, "general_config", $"provider_{provider}");

    private static AdType[] TypesOf(ProviderType provider) => provider switch
    {
        ProviderType.SOOMLA => [],
        ProviderType.TAPJOY => [AdType.OFFERWALL],
        _ => [AdType.BANNER, AdType.REWARDED, AdType.INTERSTITIAL],
    };
}
