namespace Vexo.Utils;

/// <summary>Settings by key, whatever the case of its letters.</summary>
public interface IConfiguration : IEnumerable<KeyValuePair<string, object?>>
{
    bool ContainsKey(string key);

    /// <summary>The value as a yes or no: a text "true" or "false", or a number that is not 0.</summary>
    bool GetConfigurationEnabled(string key, bool defaultValue = false);

    string? GetConfigurationString(string key, string? defaultValue = "");

    object? GetConfigurationValue(string key, object? defaultValue = null);

    T? GetConfigurationValue<T>(string key, T? defaultValue = default);

    void SetConfigurationValue(string key, object? value);

    /// <exception cref="NotSupportedException">Always: a key that is known stays known.</exception>
    void RemoveKey(string key);
}
