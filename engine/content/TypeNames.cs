using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Finds classes by the names that content uses: short ones, or with their namespace where several share one.</summary>
public static class TypeNames
{
    private static readonly List<Assembly> Assemblies = [typeof(TypeNames).Assembly];
    private static readonly List<string> OpenNamespaces = [];
    private static readonly ConcurrentDictionary<string, Type?> Known = new();
    private static ILookup<string, Type>? byShortName;

    /// <summary>
    /// Names whose types content may use. The game's own names win over the engine's. Where namespaces share a name, the open one's type is meant.
    /// </summary>
    public static void Include(Assembly assembly, string? openNamespace = null)
    {
        if (openNamespace != null && !OpenNamespaces.Contains(openNamespace))
        {
            OpenNamespaces.Add(openNamespace);
            Known.Clear();
        }
        if (Assemblies.Contains(assembly))
            return;
        Assemblies.Insert(0, assembly);
        byShortName = null;
        Known.Clear();
    }

    public static Type? Find(string name) => Known.GetOrAdd(name, static name =>
    {
        foreach (var assembly in Assemblies)
            if (assembly.GetType(name) is { } exact)
                return exact;
        foreach (var open in OpenNamespaces)
            foreach (var assembly in Assemblies)
                if (assembly.GetType($"{open}.{name}") is { } opened)
                    return opened;
        if (typeof(TypeNames).Assembly.GetType($"{nameof(Engine)}.{name}") is { } engines)
            return engines;
        // Looking through all types is slow, so it is left to the few names inside other namespaces.
        byShortName ??= Assemblies.SelectMany(static assembly => assembly.GetTypes()).ToLookup(static type => type.Name);
        var found = byShortName[name].ToArray();
        return found.Length <= 1 ? found.FirstOrDefault() : throw new AmbiguousMatchException(
            $"'{name}' may be {string.Join(" or ", found.Select(static type => type.FullName))}: write the whole name");
    });
}
