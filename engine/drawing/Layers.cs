namespace Engine;

/// <summary>Names of the 32 object layers that cameras select by.</summary>
public static class Layers
{
    private static readonly string[] Names = new string[32];

    public static void Name(int layer, string name) => Names[layer] = name;

    /// <summary>The layer of a name, or -1.</summary>
    public static int Of(string name) => Array.IndexOf(Names, name);

    public static int MaskOf(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
            if (Of(name) is >= 0 and var layer)
                mask |= 1 << layer;
        return mask;
    }
}

/// <summary>The order in which groups of drawings cover each other, the first one at the back.</summary>
public static class SortingLayers
{
    private const string Default = "Default";

    private static readonly Dictionary<string, int> Values = new() { [Default] = 0 };

    public static void Set(params ReadOnlySpan<string> fromBackToFront)
    {
        Values.Clear();
        if (!fromBackToFront.Contains(Default))
            Values.Add(Default, 0);
        foreach (var name in fromBackToFront)
            Values.Add(name, Values.Count);
    }

    /// <summary>A value to compare: greater is nearer to the player. Unknown names count as "Default".</summary>
    public static int ValueOf(string name) => Values.TryGetValue(name, out var value) ? value : Values[Default];
}
