/*
 * Keeps settings in one dictionary that ignores the case of keys, and converts values as they are
 * read. The getters look up through TryGet, which checks the key first, and take the caller's
 * default only if the key is missing: a stored null counts as found. Conversions use the invariant
 * culture, so "1.5" reads the same on every machine.
 */
using System.Collections;
using System.Globalization;

namespace Vexo.Utils;

public class BaseConfiguration : IConfiguration
{
    /// <exception cref="ArgumentException">Two keys differ in nothing but the case of their letters.</exception>
    public BaseConfiguration(IEnumerable<KeyValuePair<string, object?>> items)
    {
        Validation.CheckNotNull(items, nameof(items));
        ConfigurationData = new Dictionary<string, object?>(items, StringComparer.OrdinalIgnoreCase);
    }

    protected Dictionary<string, object?> ConfigurationData { get; }

    public bool ContainsKey(string key) => ConfigurationData.ContainsKey(key);

    /// <summary>
    /// A stored null reads as false even if the default is true; a text other than "true" or
    /// "false" throws a FormatException.
    /// </summary>
    public bool GetConfigurationEnabled(string key, bool defaultValue = false) =>
        TryGet(key, out var value) ? Convert.ToBoolean(value, CultureInfo.InvariantCulture) : defaultValue;

    public string? GetConfigurationString(string key, string? defaultValue = "") =>
        GetConfigurationValue(key, (object?)defaultValue) is { } value ? Convert.ToString(value, CultureInfo.InvariantCulture) : null;

    public object? GetConfigurationValue(string key, object? defaultValue = null) => TryGet(key, out var value) ? value : defaultValue;

    public T? GetConfigurationValue<T>(string key, T? defaultValue = default)
    {
        // The cast picks the untyped overload; without it the method would call itself without
        // end.
        var value = GetConfigurationValue(key, (object?)defaultValue);
        try
        {
            // A T is handed back as it is, and the text "42" becomes 42 for an int. A null asked
            // for as an int fails in the cast and is reported below like a failed conversion.
            return value is T or null ? (T?)value : (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture);
        }
        catch (Exception exception)
        {
            throw new InvalidCastException($"Could not convert {value?.GetType()} {value} to {typeof(T)}", exception);
        }
    }

    public void SetConfigurationValue(string key, object? value) => ConfigurationData[Validation.CheckString(key, nameof(key))] = value;

    public void RemoveKey(string key)
    {
        Validation.CheckString(key, nameof(key));
        throw new NotSupportedException("Configuration is read-only");
    }

    public IEnumerator<KeyValuePair<string, object?>> GetEnumerator() => ConfigurationData.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected static bool IsEnabled() => true;

    private bool TryGet(string key, out object? value) => ConfigurationData.TryGetValue(Validation.CheckString(key, nameof(key)), out value);
}
