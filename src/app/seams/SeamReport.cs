using System.Reflection;

/// <summary>What the game still answers neutrally: services without a class, and types or members marked as not built.</summary>
public sealed class SeamReport
{
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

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
        var standIns = SeamServices.All.Select(service => SeamServices.Mark(service).Absent).ToHashSet();
        var answered = all.Where(type => type is { IsClass: true, IsAbstract: false } && !standIns.Contains(type) && !type.IsDefined(typeof(NotBuiltAttribute)))
            .SelectMany(type => type.GetInterfaces()).Select(Definition).ToHashSet();
        return [.. SeamServices.All.Where(service => !answered.Contains(service))];
    }

    private static Type Definition(Type type) => type.IsGenericType ? type.GetGenericTypeDefinition() : type;

    private static string? NotBuilt(Type type)
    {
        if (type.IsDefined(typeof(NotBuiltAttribute), false))
            return $"not built  {type.FullName}";
        var members = type.GetMembers(Own).Where(member => member.IsDefined(typeof(NotBuiltAttribute), false)).Select(member => member.Name).Distinct().ToList();
        return members.Count == 0 ? null : $"not built  {type.FullName}: {string.Join(", ", members)}";
    }
}
