namespace Brontal.RemoteConfig;

/// <summary>Takes its section out of the SDK's configuration document, and keeps what it read for the next start.</summary>
public interface IRemoteConfigProcessor
{
    void ClearCachedValues();

    void LoadCachedValues();

    void StoreValues();

    void ProcessRemoteConfig(IReadOnlyDictionary<string, object?> document);
}

public static class RemoteConfigProcessors
{
    private static readonly List<IRemoteConfigProcessor> Processors = [];

    static RemoteConfigProcessors() => FrameSystems.AddReset(Processors.Clear);

    public static void AddRemoteConfigProcessor(IRemoteConfigProcessor processor)
    {
        if (!Processors.Contains(processor))
            Processors.Add(processor);
    }

    public static IReadOnlyList<IRemoteConfigProcessor> GetAll() => Processors;

    /// <summary>A member of a section; false where either is missing.</summary>
    public static bool TryGet(this IReadOnlyDictionary<string, object?> document, string section, string member, out object? value)
    {
        value = null;
        return document.TryGetValue(section, out var inner) && inner is IReadOnlyDictionary<string, object?> members && members.TryGetValue(member, out value);
    }
}
