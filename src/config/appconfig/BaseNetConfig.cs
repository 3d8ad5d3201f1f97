namespace Jorn.V1_1.Networking;

public enum NetConfigState
{
    /// <summary>No answer of the server was applied yet.</summary>
    Updating,
    Finalized,
}

/// <summary>Where a section's values come from.</summary>
public enum ConfiguredState
{
    DefaultValues,
    CachedValues,
    ServerValues,
}

public enum ConfigureResult
{
    ConfigurationUnmodified,
    ConfigurationModified,
}

public interface IBaseNetConfig
{
    NetConfigState NetworkState { get; }

    ConfiguredState ConfiguredState { get; }

    event Action<object>? OnConfigurationUpdated;
}

/// <summary>A section of the app configuration. It is given the whole answer and reads its own member.</summary>
public abstract class BaseNetConfig(ICustomLogger logger) : IBaseNetConfig
{
    protected BaseNetConfig() : this(EngineDebugLogger.Inst)
    {
    }

    public event Action<object>? OnConfigurationUpdated;

    public NetConfigState NetworkState { get; private set; }

    public ConfiguredState ConfiguredState { get; private set; }

    public void SetNetworkStateToFinalized() => NetworkState = NetConfigState.Finalized;

    /// <summary>Applies an answer; what fails is logged and leaves the section in its state.</summary>
    public void Configure(IDictionary<string, object?>? data, ConfiguredState dataSource)
    {
        if (dataSource == ConfiguredState.ServerValues)
            SetNetworkStateToFinalized();
        try
        {
            var result = ApplyConfiguration(data);
            ConfiguredState = dataSource;
            if (result == ConfigureResult.ConfigurationModified && dataSource == ConfiguredState.ServerValues)
                OnConfigurationUpdated?.Invoke(this);
        }
        catch (Exception exception)
        {
            logger.LogException(exception);
        }
    }

    protected abstract ConfigureResult ApplyConfiguration(IDictionary<string, object?>? data);

    /// <summary>False without such a member; null where it holds no object.</summary>
    protected static bool TryGetSubConfig(IDictionary<string, object?>? data, string configKey, out IDictionary<string, object?>? subConfig)
    {
        object? value = null;
        var found = data?.TryGetValue(configKey, out value) == true;
        subConfig = value as IDictionary<string, object?>;
        return found;
    }
}
