using System.Collections;
using System.Reflection;

namespace Vexo.ReflectionUtils;

/// <summary>
/// The types that text may name. Names come out of saved files, configuration and scripts, so they lead to the game's own types, the
/// engine's and a few harmless basic ones, and never to files, processes or the network.
/// </summary>
internal static class ReachableTypes
{
    private static readonly HashSet<Type> Basic =
    [
        typeof(string), typeof(int), typeof(bool), typeof(float), typeof(double), typeof(char), typeof(uint), typeof(long), typeof(ulong),
        typeof(short), typeof(ushort), typeof(byte), typeof(sbyte), typeof(decimal), typeof(object), typeof(void),
        typeof(DateTime), typeof(DateTimeKind), typeof(DayOfWeek), typeof(TimeSpan), typeof(Guid), typeof(Version), typeof(Exception),
        typeof(Math), typeof(MathF), typeof(Convert), typeof(StringComparison), typeof(Nullable<>),
        typeof(IEnumerable), typeof(IEnumerator), typeof(IEnumerable<>), typeof(IList<>), typeof(IDictionary<,>), typeof(List<>),
        typeof(Dictionary<,>), typeof(KeyValuePair<,>), typeof(HashSet<>), typeof(Queue<>), typeof(Stack<>),
        typeof(Action), typeof(Action<>), typeof(Action<,>), typeof(Action<,,>), typeof(Predicate<>),
        typeof(Func<>), typeof(Func<,>), typeof(Func<,,>), typeof(Func<,,,>),
    ];

    private static Assembly[]? modules;

    /// <summary>The engine and the game. The program around them starts other programs and opens files, and stays out of reach.</summary>
    internal static HashSet<Assembly> Own { get; } = [typeof(GameObject).Assembly, typeof(ReachableTypes).Assembly];

    /// <summary>Those, and the platform's for their basic types.</summary>
    public static Assembly[] Modules => modules ??=
        [.. AssemblyUtils.AllAssemblies.Where(static module => Own.Contains(module) || Basic.Any(type => type.Assembly == module))];

    public static bool Contains(Type type)
    {
        if (type.HasElementType)
            return Contains(type.GetElementType()!);
        if (type.IsGenericType && !type.IsGenericTypeDefinition)
            return Contains(type.GetGenericTypeDefinition()) && type.GetGenericArguments().All(Contains);
        // Classes made while the game runs, such as stand-ins, belong where their base class does.
        var written = type.Assembly.IsDynamic && type.BaseType != null ? type.BaseType : type;
        return Basic.Contains(type) || Own.Contains(written.Assembly);
    }
}
