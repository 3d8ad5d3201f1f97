using System.Reflection;

/// <summary>What the game still answers neutrally: services without a class, and types or members marked as not built.</summary>
public sealed class SeamReport
{
    private const BindingFlags Own =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    private readonly List<string> services;
    private readonly List<string> types;

    /// <param name="neutral">The services that the running game answered neutrally; without it, those that no class implements.</param>
    public SeamReport(IReadOnlyList<Type>? neutral = null)
    {
        var all = typeof(SeamReport).Assembly.GetTypes();
        services = [.. (neutral ?? WithoutClass(all)).Select(service => $"neutral    {service.FullName}")];
        types = [.. all.OrderBy(type => type.FullName, StringComparer.Ordinal).Select(NotBuilt).OfType<string>()];
    }

    public string Summary => $"{services.Count} services neutral, {types.Count} types not built";

    /// <summary>A line for each, then the summary.</summary>
    public IEnumerable<string> Lines() => [.. services, .. types, Summary];

    private static IReadOnlyList<Type> WithoutClass(Type[] all)
    {
        var answered = all.Where(IsBuiltClass).SelectMany(static type => type.GetInterfaces()).Select(Definition).ToHashSet();
        return [.. SeamServices.All.Where(service => service.IsInterface && !answered.Contains(service))];
    }

    private static bool IsBuiltClass(Type type) => type is { IsClass: true, IsAbstract: false } && !Marks(type).Any();

    private static Type Definition(Type type) => type.IsGenericType ? type.GetGenericTypeDefinition() : type;

    /// <summary>A type counts once, with the parts or members that it lacks.</summary>
    private static string? NotBuilt(Type type)
    {
        List<string> lacks = [.. Marks(type).Select(static mark => mark.Part)];
        lacks.AddRange(
            type.GetMembers(Own).Where(static member => member is not Type && Marks(member).Any()).Select(static member => member.Name));
        if (lacks.Count == 0)
            return null;
        var named = string.Join(", ", lacks.Where(static part => part != "").Distinct());
        return $"not built  {type.FullName}{(named == "" ? "" : ": ")}{named}";
    }

    private static IEnumerable<NotBuiltAttribute> Marks(MemberInfo member) => member.GetCustomAttributes<NotBuiltAttribute>(false);
}
