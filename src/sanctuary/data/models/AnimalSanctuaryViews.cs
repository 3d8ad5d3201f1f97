using System.Collections.ObjectModel;

/// <summary>What readers of the sanctuary get to see of its records: made at the first look, and never changed.</summary>
internal static class AnimalSanctuaryViews
{
    /// <summary>The name must be exact; anything else counts as the given member.</summary>
    public static T Named<T>(string? name, T otherwise) where T : struct, Enum =>
        Enum.IsDefined(typeof(T), name ?? "") ? Enum.Parse<T>(name!) : otherwise;

    public static ReadOnlyDictionary<string, TView> Map<T, TView>(Dictionary<string, T>? source, Func<T, TView> view) =>
        new((source ?? []).ToDictionary(static one => one.Key, one => view(one.Value)));

    /// <summary>Where two have the same key, the later one counts.</summary>
    public static ReadOnlyDictionary<TKey, TView> Map<T, TKey, TView>(IEnumerable<T>? source, Func<T, TKey> key) where T : TView where TKey : notnull
    {
        var map = new Dictionary<TKey, TView>();
        foreach (var one in source ?? [])
            map[key(one)] = one;
        return new(map);
    }
}
