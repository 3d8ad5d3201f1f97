/*
 * Resolves names to types and finds the classes behind an interface, with a cache in front of each
 * slow search. GetType asks the cache and falls back on FindType, which tries the platform's name
 * syntax, then eight rounds of looser matching over the reachable modules, then keywords in any
 * case. The Inject methods write into the same caches, so an answer given there takes the place of
 * a search. Misses are cached as null too, and a name that failed once stays unresolved until
 * something is injected for it.
 */
using System.Reflection;

namespace Vexo.ReflectionUtils;

/// <summary>
/// Turns the type names of saved documents, live configuration and scripts into types, each name once. Main thread only. Modules are
/// never loaded by name, and only <see cref="ReachableTypes"/> are found.
/// </summary>
public static class TypeSearchUtils
{
    /// <summary>
    /// Must stand before typeLookupCache, which copies it: static fields are initialized in the
    /// order of the text.
    /// </summary>
    private static readonly Dictionary<string, Type> Keywords = new(StringComparer.Ordinal)
    {
        ["string"] = typeof(string), ["int"] = typeof(int), ["bool"] = typeof(bool), ["float"] = typeof(float), ["double"] = typeof(double),
        ["char"] = typeof(char), ["uint"] = typeof(uint), ["long"] = typeof(long), ["ulong"] = typeof(ulong), ["short"] = typeof(short),
        ["byte"] = typeof(byte), ["sbyte"] = typeof(sbyte), ["decimal"] = typeof(decimal), ["object"] = typeof(object),
    };

    /// <summary>
    /// The last resort of FindType. It holds keywords that differ from the platform's name by more
    /// than case, such as int and Int32; "DOUBLE" needs no entry, since the search can match it to
    /// Double.
    /// </summary>
    private static readonly Dictionary<string, Type> KeywordsOfAnyCase = new(StringComparer.OrdinalIgnoreCase)
    {
        ["int"] = typeof(int), ["bool"] = typeof(bool), ["float"] = typeof(float), ["uint"] = typeof(uint), ["long"] = typeof(long),
        ["ulong"] = typeof(ulong), ["short"] = typeof(short), ["ushort"] = typeof(ushort),
    };

    private static readonly Dictionary<string, Type?> typeLookupCache =
        new(Keywords.Select(static pair => KeyValuePair.Create(pair.Key, (Type?)pair.Value))) { [""] = null };

    /// <summary>
    /// Compares arrays by reference, so a hit needs the very same array, and its content must not
    /// change once the names are stored.
    /// </summary>
    private static readonly Dictionary<Type[], string[]> getTypeNamesCache = new(ReferenceEqualityComparer.Instance);
    private static readonly Dictionary<Type, Type[]> typesImplementingCache = [];

    public static void StaticCleanup()
    {
    }

    public static Type? GetType(string typeName)
    {
        if (!typeLookupCache.TryGetValue(typeName, out var type))
            typeLookupCache.Add(typeName, type = FindType(typeName));
        return type;
    }

    /// <summary>Slow: an exact name first, then ever looser matches in all modules.</summary>
    public static Type? FindType(string typeName)
    {
        if (FindExact(typeName) is { } exact)
            return exact;
        // "Jorn.V1_0.Heartbeat" becomes the namespace "Jorn.V1_0" and the short name "Heartbeat".
        // Without a dot the namespace is null and the whole text is the short name.
        var dot = typeName.LastIndexOf('.');
        var namespaceName = dot < 0 ? null : typeName[..dot];
        var shortName = typeName[(dot + 1)..];
        // The bits of the round loosen the match: 1 ignores case, 2 accepts part of a namespace, 4
        // admits nested types. Round 5, for instance, is nested and any case, but with the full
        // namespace. Each round passes through the modules before the next begins, so a strict
        // match in a late module wins over a loose one in an early module.
        for (var round = 0; round < 8; round++)
            foreach (var module in ReachableTypes.Modules)
                if (FindTypeInAssembly(module, shortName, (round & 4) != 0, (round & 1) != 0, namespaceName, (round & 2) != 0) is { } found)
                    return found;
        return KeywordsOfAnyCase.GetValueOrDefault(typeName);
    }

    public static Type? FindTypeInAssembly(Assembly? assembly, string typeName, bool allowNestedTypes, bool caseInsensitive,
        string? namespaceName = null, bool allowPartialNamespaceMatch = false)
    {
        if (assembly == null)
            return null;
        var comparison = caseInsensitive ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
        var types = AssemblyUtils.GetTypesInAssembly(assembly);
        var names = GetTypeNames(types);
        // Both arrays run in parallel, and the first match in their order wins.
        for (var i = 0; i < types.Length; i++)
            if (names[i].Equals(typeName, comparison)
                && (allowNestedTypes || !types[i].IsNested)
                && IsNamespaceRight(types[i].Namespace, namespaceName, allowPartialNamespaceMatch, comparison)
                && ReachableTypes.Contains(types[i]))
                return types[i];
        return null;
    }

    /// <summary>The short name where it leads back to the type, else the full one.</summary>
    public static string GetTypeName(Type type) => GetType(type.Name) == type ? type.Name : TypeUtils.GetFullNameOfType(type);

    public static string[] GetTypeNames(Type[] types)
    {
        if (!getTypeNamesCache.TryGetValue(types, out var names))
            getTypeNamesCache.Add(types, names = GetTypeNamesUncached(types));
        return names;
    }

    public static string[] GetTypeNamesUncached(Type[] types) => Array.ConvertAll(types, static type => type.Name);

    /// <summary>The concrete classes that implement an interface, in the order of modules and types.</summary>
    public static Type[] FindTypesImplementing(Type interfaceType, bool forEditorTool = false)
    {
        if (!typesImplementingCache.TryGetValue(interfaceType, out var types))
            typesImplementingCache.Add(interfaceType, types = FindTypesImplementing_NoCache(interfaceType));
        return types;
    }

    /// <summary>
    /// Abstract classes, interfaces and structs are left out. If a concrete class is asked for, it
    /// is among the results itself.
    /// </summary>
    public static Type[] FindTypesImplementing_NoCache(Type interfaceType) =>
    [
        .. AssemblyUtils.FindAssembliesPotentiallyReferencing(interfaceType)
            .SelectMany(AssemblyUtils.GetTypesInAssembly)
            .Where(type => type is { IsClass: true, IsAbstract: false } && interfaceType.IsAssignableFrom(type)),
    ];

    /// <summary>Names a type in advance, so that nobody searches for it.</summary>
    public static void InjectBakedTypeInfo(string lookupName, Type? type)
    {
        ArgumentNullException.ThrowIfNull(lookupName);
        // Overwrites, where Add would throw. A later answer for a name therefore replaces an
        // earlier one, and a null type marks the name as none.
        typeLookupCache[lookupName] = type;
    }

    public static void InjectBakedTypeImplementingInfo(Type interfaceType, Type[] implementingTypes)
    {
        ArgumentNullException.ThrowIfNull(interfaceType);
        ArgumentNullException.ThrowIfNull(implementingTypes);
        typesImplementingCache[interfaceType] = implementingTypes;
    }

    /// <summary>The platform's own reading of a name, generic arguments included, but within the modules that are there.</summary>
    private static Type? FindExact(string typeName)
    {
        try
        {
            // The two callbacks replace the platform's own lookup of assemblies and types. Even
            // with false for throwing, a malformed name can raise an exception, hence the catch.
            var type = Type.GetType(typeName, FindModule, FindInModules, false);
            return type != null && ReachableTypes.Contains(type) ? type : null;
        }
        catch (Exception exception) when (exception is ArgumentException or TypeLoadException or IOException)
        {
            // Not a name the platform can read; the search may still know it.
            return null;
        }
    }

    /// <summary>
    /// Only the simple name counts; a version or culture in the text is ignored.
    /// </summary>
    private static Assembly? FindModule(AssemblyName name) =>
        Array.Find(ReachableTypes.Modules, module => module.GetName().Name == name.Name);

    private static Type? FindInModules(Assembly? module, string name, bool ignoreCase)
    {
        // The module is null when the name mentions none; then the first module that knows the
        // type decides.
        if (module != null)
            return module.GetType(name, false, ignoreCase);
        return ReachableTypes.Modules.Select(candidate => candidate.GetType(name, false, ignoreCase)).FirstOrDefault(static type => type != null);
    }

    private static bool IsNamespaceRight(string? actual, string? asked, bool partly, StringComparison comparison)
    {
        // Without a namespace in the name, a strict round takes only types that have none, and a
        // partial round takes types from any.
        if (asked == null)
            return partly || actual == null;
        // The partial match compares plain text at either end: "V1_0" fits "Jorn.V1_0", and the
        // part need not begin or end at a dot.
        return actual != null
            && (actual.Equals(asked, comparison) || partly && (actual.EndsWith(asked, comparison) || actual.StartsWith(asked, comparison)));
    }
}
