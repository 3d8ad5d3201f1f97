/*
 * Lists the loaded assemblies, finds which of them use a given one, and hands out their types, for
 * lookups by reflection. The list is built at first use, after the program's direct references
 * have been loaded, and the map of users is built from that list when first asked for. Both are
 * then kept, so an assembly loaded later doesn't show up in them. Types are cached separately, one
 * assembly at a time.
 */
using System.Reflection;

/// <summary>The loaded code modules, in the order in which names are looked up in them.</summary>
public static class AssemblyUtils
{
    private static readonly Assembly Own = typeof(AssemblyUtils).Assembly;

    /// <summary>The engine's window opens only in the program itself.</summary>
    private static readonly HashSet<string> assembliesThatOnlyWarnOnFailureToLoad = ["Raylib-cs"];

    private static readonly Dictionary<Assembly, Type[]> getTypesCache = [];
    private static Assembly[]? allAssemblies;
    private static Dictionary<Assembly, Assembly[]>? assembliesReferencingCache;

    /// <summary>The game first, then the engine, the base library and the rest.</summary>
    public static IReadOnlyList<Assembly> AllAssemblies => allAssemblies ??= CacheAllAssemblies();

    /// <summary>The modules that use the given one, directly or through others, itself included.</summary>
    public static Assembly[] FindAssembliesReferencing(Assembly assembly) =>
        (assembliesReferencingCache ??= CacheAssemblyReferencing()).GetValueOrDefault(assembly, []);

    /// <summary>
    /// A type that derives from baseType has to be in the same assembly or in one that refers to
    /// it, which spares a search through the others.
    /// </summary>
    public static Assembly[] FindAssembliesPotentiallyReferencing(Type baseType) => FindAssembliesReferencing(baseType.Assembly);

    /// <summary>
    /// Hands out the cached array itself, so callers must not sort or change it.
    /// </summary>
    public static Type[] GetTypesInAssembly(Assembly assembly)
    {
        if (!getTypesCache.TryGetValue(assembly, out var types))
            getTypesCache.Add(assembly, types = GetTypesInAssemblyUncached(assembly));
        return types;
    }

    /// <summary>
    /// GetTypes throws if even one type can't be loaded, and then the whole assembly counts as
    /// having none. The wrapping exception adds the assembly's name to the log.
    /// </summary>
    public static Type[] GetTypesInAssemblyUncached(Assembly assembly)
    {
        try
        {
            return assembly.GetTypes();
        }
        catch (ReflectionTypeLoadException exception)
        {
            Log.Exception(new InvalidOperationException($"Unable to load types from assembly {assembly}", exception));
            return [];
        }
    }

    public static bool ShouldLogErrorOnFailureToLoadForAssembly(string assemblyName) =>
        !assembliesThatOnlyWarnOnFailureToLoad.Contains(assemblyName);

    private static Assembly[] CacheAllAssemblies()
    {
        // The runtime loads a reference when it is first needed, so without this loop the list
        // would lack those not used yet.
        foreach (var reference in Own.GetReferencedAssemblies())
            Load(reference);
        // Union keeps the first occurrence and its place, so these three lead the list and don't
        // appear again among the rest.
        Assembly[] first = [Own, typeof(GameObject).Assembly, typeof(object).Assembly];
        return [.. first.Union(AppDomain.CurrentDomain.GetAssemblies())];
    }

    private static void Load(AssemblyName name)
    {
        try
        {
            // The result can be dropped, since a loaded assembly then shows up in the AppDomain's
            // list. A missing file raises an IOException and is just logged.
            Assembly.Load(name);
        }
        catch (Exception exception) when (exception is IOException or BadImageFormatException)
        {
            if (ShouldLogErrorOnFailureToLoadForAssembly(name.Name!))
                Log.Exception(exception);
            else
                Log.Warning(exception.Message);
        }
    }

    /// <summary>Only among modules that are loaded already: what nobody has loaded holds nothing to find.</summary>
    private static Dictionary<Assembly, Assembly[]> CacheAssemblyReferencing()
    {
        // Matches by simple name, without the version, as the loaded version may differ from the
        // one referred to. A lookup allows two assemblies of one name and gives nothing for a name
        // that isn't loaded.
        var byName = AllAssemblies.ToLookup(static assembly => assembly.GetName().Name);
        // An assembly without users gets an empty list too, so Closure can index without a check.
        var users = AllAssemblies.ToDictionary(static assembly => assembly, static _ => new List<Assembly>());
        foreach (var user in AllAssemblies)
            foreach (var used in user.GetReferencedAssemblies().SelectMany(name => byName[name.Name]))
                users[used].Add(user);
        return AllAssemblies.ToDictionary(static assembly => assembly, assembly => Closure(assembly, users));
    }

    private static Assembly[] Closure(Assembly start, Dictionary<Assembly, List<Assembly>> users)
    {
        var found = new List<Assembly> { start };
        // The list grows while it is walked: if B uses A and C uses B, it goes from A to A, B and
        // then A, B, C. Except drops those already found, so circular references come to an end,
        // and ToArray finishes reading the list before AddRange changes it.
        for (var i = 0; i < found.Count; i++)
            found.AddRange(users[found[i]].Except(found).ToArray());
        return [.. found];
    }
}
