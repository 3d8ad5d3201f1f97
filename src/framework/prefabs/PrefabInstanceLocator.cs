namespace Jorn.V1_1;

/// <summary>Says which placeholders hold the controllers of which types, as long as its object lives.</summary>
public class PrefabInstanceLocator : Component
{
    private static readonly Dictionary<Type, List<PrefabInstance>> typeNameLookup = [];

    public string[] typeKeys = [];

    /// <summary>The placeholder for the type at the same place.</summary>
    public PrefabInstance[] values = [];

    private Type?[] types = [];

    public static PrefabInstance? FindByType(Type type, int index) =>
        typeNameLookup.TryGetValue(type, out var found) && index >= 0 && index < found.Count ? found[index] : null;

    public static PrefabInstance[] FindAllByType(Type type) => typeNameLookup.TryGetValue(type, out var found) ? [.. found] : [];

    /// <summary>Looking up types takes long, so it happens here: a scene is read over several frames, but wakes in one.</summary>
    protected override void OnLoaded() => types = Array.ConvertAll(typeKeys, TypeSearchUtils.GetType);

    protected override void OnCreated()
    {
        foreach (var (type, placeholder) in Pairs())
        {
            if (!placeholder.Exists())
                continue;
            if (!typeNameLookup.TryGetValue(type, out var known))
                typeNameLookup[type] = known = new List<PrefabInstance>(1);
            if (!known.Contains(placeholder))
                known.Add(placeholder);
        }
    }

    protected override void OnDestroyed()
    {
        foreach (var (type, placeholder) in Pairs())
        {
            if (!typeNameLookup.TryGetValue(type, out var known))
                continue;
            known.RemoveAll(entry => entry == placeholder || !entry.Exists());
            if (known.Count == 0)
                typeNameLookup.Remove(type);
        }
        values = [];
    }

    private IEnumerable<(Type Type, PrefabInstance? Placeholder)> Pairs()
    {
        for (var i = 0; i < types.Length && i < values.Length; i++)
            if (types[i] is { } type)
                yield return (type, values[i]);
    }
}
