using System.Reflection;

/// <summary>The services of the game's features, and who answers for one that nobody has built.</summary>
public static class SeamServices
{
    /// <summary>Every service type, by name.</summary>
    public static IReadOnlyList<Type> All { get; } =
    [
        .. typeof(SeamServices).Assembly.GetTypes()
            .Where(static type => type.IsDefined(typeof(GameServiceAttribute), false))
            .OrderBy(static type => type.FullName, StringComparer.Ordinal),
    ];

    /// <summary>
    /// Registers an answer for each service without a builder, so that a required one is never missing. Returns what it registered.
    /// </summary>
    public static IReadOnlyList<Type> RegisterMissing(Func<Type, bool> hasBuilder, Action<Type, Func<object>> register)
    {
        List<Type> missing = [.. All.Where(service => CanStandIn(service) && !hasBuilder(service))];
        missing.ForEach(service => register(service, () => Absent(service)));
        return missing;
    }

    /// <summary>The neutral answer for one service. A service that is asked for by its class answers as the class stands.</summary>
    public static object Absent(Type service) => service switch
    {
        { IsInterface: true } itself => Neutral.Of(itself),
        var component when component.IsSubclassOf(typeof(Component)) => new GameObject(component.Name).AddComponent(component),
        var own => Activator.CreateInstance(own)!,
    };

    internal static GameServiceAttribute Mark(Type service) => service.GetCustomAttribute<GameServiceAttribute>()!;

    private static bool CanStandIn(Type service) => !Mark(service).Optional && !service.ContainsGenericParameters;
}
