/// <summary>Answers from a section of the app configuration, once one was stored or downloaded.</summary>
public abstract class NetConfigPuller<TConfig>(TConfig config) : ConfigPuller<TConfig>(config) where TConfig : class, IBaseNetConfig
{
    /// <summary>
    /// Null exactly while nobody listens, which the accessors use to decide whether to listen to
    /// the configuration.
    /// </summary>
    private Action? onChanged;

    public override event Action? OnChanged
    {
        add
        {
            if (value == null)
                return;
            // Only the first listener subscribes to the configuration and only the last to leave
            // unsubscribes. With two listeners there is still one subscription, and it survives
            // the removal of either.
            if (onChanged == null)
                config.OnConfigurationUpdated += OnConfigurationUpdated;
            onChanged += value;
        }
        remove
        {
            if (value == null || onChanged == null)
                return;
            onChanged -= value;
            if (onChanged == null)
                config.OnConfigurationUpdated -= OnConfigurationUpdated;
        }
    }

    /// <summary>
    /// While the configuration has only its default values, any key gives NotReady, so that
    /// defaults are not mistaken for real answers.
    /// </summary>
    protected override PullerLookupResult ConfigLookup(string key) =>
        config.ConfiguredState == ConfiguredState.DefaultValues ? PullerLookupResult.NotReady : NetConfigLookup(key);

    protected abstract PullerLookupResult NetConfigLookup(string key);

    private void OnConfigurationUpdated(object configuration) => onChanged?.Invoke();
}
