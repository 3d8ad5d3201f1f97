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

/// <summary>A section of the app's configuration. It is given the whole answer and reads its own member.</summary>
public abstract class BaseNetConfig(ICustomLogger logger) : IBaseNetConfig
{
    protected BaseNetConfig() : this(EngineDebugLogger.Inst)
    {
    }

    public virtual event Action<object>? OnConfigurationUpdated;

    public virtual NetConfigState NetworkState { get; private set; }

    public virtual ConfiguredState ConfiguredState { get; private set; }

    protected ICustomLogger _logger => logger;

    public void SetNetworkStateToFinalized() => NetworkState = NetConfigState.Finalized;

    public abstract ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data);

    /// <summary>Applies an answer. What fails is logged, and the section stays in its state.</summary>
    public void Configure(IReadOnlyDictionary<string, object?>? data, ConfiguredState dataSource)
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

    /// <summary>False without such a member; null where it holds no object.</summary>
    protected static bool TryGetSubConfig(IReadOnlyDictionary<string, object?>? data, string configKey, out IReadOnlyDictionary<string, object?>? subConfig)
    {
        object? value = null;
        var found = data?.TryGetValue(configKey, out value) == true;
        subConfig = value as IReadOnlyDictionary<string, object?>;
        return found;
    }

    protected static T ExtractValue<T>(IReadOnlyDictionary<string, object?>? cfg, string key, T defaultValue) =>
        cfg?.TryGetValue(key, out var value) == true && CastUtils.ConvertToType(ref value, typeof(T)) ? (T)value! : defaultValue;

    protected static IReadOnlyDictionary<string, object?> Required(IReadOnlyDictionary<string, object?>? data) =>
        data ?? throw new InvalidOperationException("Attempted to apply null configuration!");
}
