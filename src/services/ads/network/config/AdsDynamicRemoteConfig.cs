using System.Globalization;
using Brontal.RemoteConfig;
using Halcyra.Utils.Json;

namespace Brontal.Ads;

/// <summary>
/// The ads' types of the configuration that comes while the program runs. Each value is read anew at each use, so a new answer counts at once.
/// The best property for a reader's tags wins, and a later tag weighs more than all before it.
/// </summary>
internal static class AdsDynamicRemoteConfig
{
    public const string Supply = "AdsSupplyConfig";

    public static string Internal => $"AdsConfig-{NativeInfo.GetPlatform()}";

    public static string Demand => $"AdsDemand-{NativeInfo.GetPlatform()}";

    public static string Shield => $"PlayerShieldConfig-{NativeInfo.GetPlatform()}";

    public static IEnumerable<string> ConfigTypeNames => [Supply, Internal, Demand, Shield];

    /// <summary>Tags that say nothing are left out.</summary>
    public static ConfigProperty? Find(string configType, string key, params IEnumerable<string?> tags) =>
        RemoteConfigPackage.DynamicRemoteConfigApi?.GetConfigType(configType).GetConfigProperty(key, [.. tags.OfType<string>()]);

    public static string? TagOf(AdType type) => type == AdType.NONE ? null : $"type_{type.ToString().ToLowerInvariant()}";

    /// <summary>The value as parsed JSON; nothing where it is none.</summary>
    public static object? Json(this ConfigProperty? property) => JsonText.TryParse(property?.value, out var value) ? value : null;
}

/// <summary>Reads JSON from outside as far as it has the expected shape. What hasn't counts as left out.</summary>
internal static class LooseJson
{
    /// <summary>A member of an object; nothing where it is of another type.</summary>
    public static T? Member<T>(this object? json, string name) =>
        (json as Dictionary<string, object?>)?.GetValueOrDefault(name) is T value ? value : default;

    public static double? Number(this object? json, string name) =>
        json.Member<object>(name) is int or long or double ? Convert.ToDouble(json.Member<object>(name), CultureInfo.InvariantCulture) : null;

    public static int? WholeNumber(this object? json, string name) => (int?)json.Number(name);

    public static IEnumerable<object> Objects(this object? list) => (list as List<object?>)?.OfType<Dictionary<string, object?>>() ?? [];

    /// <summary>By its exact name.</summary>
    public static T? Named<T>(this object? json, string name) where T : struct, Enum =>
        json.Member<string>(name) is { } text && Enum.TryParse<T>(text, out var value) ? value : null;
}
