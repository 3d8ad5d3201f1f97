using System.Globalization;
using Halcyra.Utils.Json;

namespace Brontal.RemoteConfig;

/// <summary>One value of the dynamic configuration, with the names that the service gives its members.</summary>
public sealed class ConfigProperty
{
    public string? key;
    public string? id;
    public string? description;
    public int version;

    /// <summary>Often JSON itself.</summary>
    public string? value;
    public string? configType;

    /// <summary>For whom the value is meant; none for everybody.</summary>
    public List<string>? tags;

    internal bool IsSecret => key != null && (key.EndsWith("_token", StringComparison.Ordinal) || key.EndsWith("_secret", StringComparison.Ordinal));

    private bool IsForAll => tags is not { Count: > 0 };

    /// <summary>Nothing where the value is no such object.</summary>
    public T? GetValue<T>() where T : class
    {
        try
        {
            return JsonText.Read<T>(value ?? "");
        }
        catch (System.Text.Json.JsonException)
        {
            return null;
        }
    }

    public bool GetValueAsBool() => bool.TryParse(value, out var flag) && flag;

    public int GetValueAsInt() => int.TryParse(value, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public double GetValueAsDouble() => double.TryParse(value, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public float GetValueAsFloat() => (float)GetValueAsDouble();

    public bool HasAllTags(IEnumerable<string> filterValues) => !IsForAll && filterValues.All(tags!.Contains);

    /// <summary>How well the tags fit: a later filter weighs more than all earlier ones together. Below 0 they don't.</summary>
    internal int Score(IList<string>? filterValues) =>
        IsForAll ? 0
        : filterValues == null || !tags!.TrueForAll(filterValues.Contains) ? -1
        : tags.Sum(tag => 1 << filterValues.IndexOf(tag));
}

/// <summary>The values of one type.</summary>
public sealed class ConfigType(string name, IReadOnlyList<ConfigProperty> properties)
{
    public string Name => name;

    public bool ExistsConfigProperty(string key, IList<string>? filterValues) => GetConfigProperty(key, filterValues) != null;

    /// <summary>The one whose tags fit best, the first of equals. One without tags fits when no other does.</summary>
    public ConfigProperty? GetConfigProperty(string key, IList<string>? filterValues) =>
        properties.Where(property => property.key == key && property.Score(filterValues) >= 0).MaxBy(property => property.Score(filterValues));

    /// <summary>With neither a key nor filters, all there are.</summary>
    public IReadOnlyList<ConfigProperty> GetAllConfigProperties(string? key, IList<string>? filterValues) =>
        key == null && filterValues == null
            ? properties
            : [.. properties.Where(property => (key == null || property.key == key) && property.HasAllTags(filterValues ?? []))];
}
