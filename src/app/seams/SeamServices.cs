using System.Reflection;

/// <summary>The services of the game's features, and who answers for one that nobody has built.</summary>
public static class SeamServices
{
    /// <summary>Every service interface, by name.</summary>
    public static IReadOnlyList<Type> All { get; } =
        [.. typeof(SeamServices).Assembly.GetTypes().Where(type => type.IsDefined(typeof(GameServiceAttribute), false)).OrderBy(type => type.FullName, StringComparer.Ordinal)];

    /// <summary>Registers an answer for each service without a builder, so that a required one is never missing. Returns what it registered.</summary>
    public static IReadOnlyList<Type> RegisterMissing(Func<Type, bool> hasBuilder, Action<Type, Func<object>> register)
    {
        List<Type> missing = [.. All.Where(service => !Mark(service).Optional && !service.ContainsGenericParameters && !hasBuilder(service))];
        missing.ForEach(service => register(service, () => Absent(service)));
        return missing;
    }

    /// <summary>The neutral answer for one service.</summary>
    public static object Absent(Type service) =>
        Mark(service).Absent is { } own ? Activator.CreateInstance(own)! : Neutral.Of(service);

    internal static GameServiceAttribute Mark(Type service) => service.GetCustomAttribute<GameServiceAttribute>()!;
}
