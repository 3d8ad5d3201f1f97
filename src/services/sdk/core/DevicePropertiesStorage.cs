using System.Collections.Concurrent;

namespace Brontal;

/// <summary>What packages want to have told of the device beside what is always told.</summary>
public sealed class DevicePropertiesStorage
{
    private readonly ConcurrentDictionary<string, string> properties = new();

    public void Add(string key, string value)
    {
        if (!properties.TryAdd(key, value))
            ZBLogger.LogWarning($"{nameof(DevicePropertiesStorage)} replacing a key value that was already added.");
        properties[key] = value;
    }

    public IReadOnlyDictionary<string, string> GetAll() => properties;
}
