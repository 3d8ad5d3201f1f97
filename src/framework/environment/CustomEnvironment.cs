/// <summary>Tests requirements against variables that code defines, instead of against facts of the session.</summary>
public sealed class CustomEnvironment : IConfigPuller
{
    private static readonly Func<LookupResult> Untold = static () => LookupResult.Failed;

    private readonly GameEnvironment.Environment environment = new();
    private readonly Dictionary<string, Func<LookupResult>> varLookup = new(StringComparer.OrdinalIgnoreCase);
    private bool lookupFailed;

    public CustomEnvironment(object id)
    {
        Id = id;
        environment.AddPullSource(this);
    }

    public enum LookupResult
    {
        /// <summary>The variable cannot be told now, so no condition that needs it holds.</summary>
        Failed = -1,
        False = 0,
        True = 1,
    }

    public event Action? OnChanged;

    public object Id { get; }

    bool IConfigPuller.IsAuthoritativeSource => true;

    public bool CheckCondition(string? requirements)
    {
        lookupFailed = false;
        return environment.CheckAreInEnvironment(requirements) && !lookupFailed;
    }

    /// <summary>Without a function the variable goes. A value that was set under the name goes in any case.</summary>
    public void SetVariable(string name, Func<LookupResult>? lookup)
    {
        if (lookup == null)
            varLookup.Remove(name);
        else
            varLookup[name] = lookup;
        environment.SetQuietly(name, null);
        OnChanged?.Invoke();
    }

    public void SetVariable(string name, Func<bool>? lookup) =>
        SetVariable(name, lookup == null ? null : new Func<LookupResult>(() => lookup() ? LookupResult.True : LookupResult.False));

    public void SetValue(string name, LookupResult value)
    {
        if (value == LookupResult.Failed)
        {
            SetVariable(name, Untold);
            return;
        }
        // Now it can be told.
        if (varLookup.GetValueOrDefault(name) == Untold)
            varLookup.Remove(name);
        environment.SetQuietly(name, value == LookupResult.True);
        OnChanged?.Invoke();
    }

    public void Remove(string name) => SetVariable(name, (Func<LookupResult>?)null);

    /// <summary>Forgets variables and values; who listens stays.</summary>
    public void Clear()
    {
        varLookup.Clear();
        environment.Clear();
        OnChanged?.Invoke();
        environment.AddPullSource(this);
    }

    PullerLookupResult IConfigPuller.Lookup(string? key)
    {
        if (key == null || !varLookup.TryGetValue(key, out var lookup))
            return PullerLookupResult.NotFound;
        var result = lookup();
        lookupFailed |= result == LookupResult.Failed;
        return result switch
        {
            LookupResult.True => PullerLookupResult.True,
            LookupResult.False => PullerLookupResult.False,
            _ => PullerLookupResult.NotFound,
        };
    }
}
