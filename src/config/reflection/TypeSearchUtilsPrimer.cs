using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Vexo.ReflectionUtils;

/// <summary>
/// Answers ahead of the search, which takes long enough to be seen when it first runs: for the engine's classes, and for names that scripts
/// ask for and that are no types, or not the first type of that name. The game's own classes are found at once.
/// </summary>
public static class TypeSearchUtilsPrimer
{
    private static readonly Dictionary<string, Type?> Answers = new()
    {
        ["op_LogicalAnd"] = null,
        ["op_Not"] = null,
        ["op_UnaryNegation"] = null,
        ["System"] = null,
        ["ServiceLocator"] = null,
        ["ServiceLocator.Locator"] = typeof(Locator),
        ["Heartbeat"] = typeof(Jorn.V1_0.Heartbeat),
        ["ReflectionUtil"] = typeof(ReflectionUtil),
    };

    /// <summary>Runs when the game's code is loaded, before any scene.</summary>
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "This is the application, though another project starts it.")]
    public static void OnBoot()
    {
        foreach (var type in typeof(EngineObject).Assembly.GetExportedTypes())
            if (!type.IsNested && type.IsAssignableTo(typeof(EngineObject)) && typeof(Locator).Assembly.GetType(type.Name) == null)
                TypeSearchUtils.InjectBakedTypeInfo(type.Name, type);
        foreach (var (name, type) in Answers)
            TypeSearchUtils.InjectBakedTypeInfo(name, type);
    }
}
