namespace Jorn.V1_1.Networking;

public interface IBaseNetConfig
{
    NetConfigState NetworkState { get; }

    ConfiguredState ConfiguredState { get; }

    event Action<object> OnConfigurationUpdated;
}

public enum NetConfigState
{
    /// <summary>No answer of the backend was applied yet.</summary>
    Updating,
    Finalized,
}

public enum ConfiguredState
{
    DefaultValues,

    /// <summary>From an answer that an earlier run stored.</summary>
    CachedValues,
    ServerValues,
}

public enum ConfigureResult
{
    ConfigurationUnmodified,
    ConfigurationModified,
}

/// <summary>A section of the app's configuration.</summary>
[NotBuilt]
public abstract partial class BaseNetConfig : IBaseNetConfig
{
    public event Action<object>? OnConfigurationUpdated;

    public virtual NetConfigState NetworkState { get; private set; } = NetConfigState.Finalized;

    public virtual ConfiguredState ConfiguredState { get; private set; } = ConfiguredState.ServerValues;

    public abstract ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data);

    protected static T ExtractValue<T>(IReadOnlyDictionary<string, object?>? cfg, string key, T defaultValue) => defaultValue;
}
