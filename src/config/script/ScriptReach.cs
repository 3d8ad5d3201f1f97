using System.Reflection;

namespace Jorn.V1_1;

/// <summary>
/// What scripts may touch: the game's and the engine's own types and a few basic ones. Whatever else an expression comes across, a value of
/// the platform or a description of code, shows no members, so that no chain of calls leads to files, processes or the network.
/// </summary>
internal static class ScriptReach
{
    /// <summary>These hand out code by name, past the rule above.</summary>
    private static readonly HashSet<Type> Closed =
    [
        typeof(AssemblyUtils), typeof(AttributeUtils), typeof(GenericTypeUtils), typeof(TypeUtils), typeof(CastUtils), typeof(DelegateUtils),
        typeof(MethodUtils), typeof(TypeSearchUtils), typeof(TypeSearchUtilsPrimer), typeof(TypeNames), typeof(ScriptReach),
    ];

    public static Type? FindType(string name) => TypeSearchUtils.GetType(name) is { } type && Allows(type) ? type : null;

    public static bool Allows(Type type) =>
        ReachableTypes.Contains(type) && !Closed.Contains(type) || type is { IsNested: true, DeclaringType: { } outer } && Allows(outer);

    public static MemberInfo[] GetMembers(Type type, string name, BindingFlags flags)
    {
        if (type.IsAssignableTo(typeof(Type)))
            return Array.FindAll(typeof(Type).GetMember(name, flags), TellsOnlyFacts);
        return Allows(type) ? Array.FindAll(type.GetMember(name, flags), IsOpen) : [];
    }

    private static bool IsOpen(MemberInfo member) => member is not Type nested || Allows(nested);

    /// <summary>A type says its name and what it is, but leads no further.</summary>
    private static bool TellsOnlyFacts(MemberInfo member) =>
        (member is PropertyInfo property ? property.PropertyType : (member as MethodInfo)?.ReturnType) is { } result
        && (result == typeof(string) || result == typeof(bool));
}
