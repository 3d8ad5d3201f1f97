/// <summary>Answers from one configuration object, which is also its identity.</summary>
public abstract class ConfigPuller<TConfig>(TConfig config) : IConfigPuller where TConfig : class
{
    /// <summary>
    /// Checked on creation, so Id is never null.
    /// </summary>
    protected readonly TConfig config = config ?? throw new ArgumentNullException(nameof(config));

    public abstract event Action? OnChanged;

    /// <summary>
    /// An environment compares identities by reference: a second puller over the same object
    /// replaces the first, and removal needs that very object.
    /// </summary>
    public object Id => config;

    public virtual bool IsAuthoritativeSource => true;

    public PullerLookupResult Lookup(string? key)
    {
        // No key means no condition, which holds. ConfigLookup is not asked about it.
        if (string.IsNullOrEmpty(key))
            return PullerLookupResult.True;
        try
        {
            return ConfigLookup(key);
        }
        catch (Exception exception)
        {
            // A failure is logged and then looks like an unknown key to the caller.
            Log.Exception(exception);
            return PullerLookupResult.NotFound;
        }
    }

    protected abstract PullerLookupResult ConfigLookup(string key);

    /// <summary>Parts "experiment:group"; without a group, being switched on is meant.</summary>
    protected static (string Name, string Group) SplitFilter(string filter)
    {
        var colon = filter.IndexOf(':');
        // Only the first colon splits: "a:b:c" gives "a" and "b:c", "a" gives "a" and "enabled",
        // and "a:" gives an empty group.
        return colon < 0 ? (filter, "enabled") : (filter[..colon], filter[(colon + 1)..]);
    }

    /// <summary>
    /// Holding wins even when the key is not marked as known.
    /// </summary>
    protected static PullerLookupResult Answer(bool holds, bool isKnown) =>
        holds ? PullerLookupResult.True : isKnown ? PullerLookupResult.False : PullerLookupResult.NotFound;
}
