namespace Brontal.Analytics;

/// <summary>An event that every game of the maker reports in the same shape.</summary>
public sealed class SystemEvent
{
    public string Name = "";

    /// <summary>Its parameters in their order; those with a question mark may be left out.</summary>
    public string Keys = "";

    /// <exception cref="ArgumentException">There are more or fewer values than keys.</exception>
    public Dictionary<string, object?> Fill(object?[] values)
    {
        var keys = Keys.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (keys.Length != values.Length)
            throw new ArgumentException($"{Name} has {keys.Length} parameters, not {values.Length}");
        var parameters = new Dictionary<string, object?>();
        foreach (var (key, value) in keys.Zip(values))
            if (value != null || !key.EndsWith('?'))
                parameters[key.TrimEnd('?')] = value;
        return parameters;
    }
}

/// <summary>The maker's own vocabulary.</summary>
public sealed class SystemEvents : DataAsset
{
    private Dictionary<string, SystemEvent> byName = [];

    public List<SystemEvent> Events = [];

    public static SystemEvents Inst => Resources.Load<SystemEvents>("Brontal/SystemEvents");

    public SystemEvent this[string name] => byName[name];

    protected override void OnLoaded() => byName = Events.ToDictionary(static one => one.Name);
}
