using System.Reflection;

namespace Jorn.V1_1;

public static partial class ReflectionUtil
{
    internal const BindingFlags Statics = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.FlattenHierarchy;
    internal const BindingFlags Instances = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance;

    /// <summary>Filled on first use and never emptied: code doesn't change while it runs.</summary>
    private static readonly Dictionary<TypeMemberCacheKey, MemberInfo[]> typeMemberCache = [];

    /// <summary>The members of that name, or else those whose names differ in the case of letters.</summary>
    internal static MemberInfo[] GetTypeMember(Type type, string identifier, BindingFlags bindingFlags)
    {
        var key = new TypeMemberCacheKey(type, identifier, bindingFlags);
        if (typeMemberCache.TryGetValue(key, out var members))
            return members;
        var isOperator = identifier.StartsWith("op_", StringComparison.Ordinal);
        // Plain values calculate by our own rules, not by those the platform has for them.
        members = isOperator && (type.IsPrimitive || type == typeof(string)) ? [] : ScriptReach.GetMembers(type, identifier, bindingFlags);
        if (members.Length == 0 && isOperator)
            members = GetBuiltinMembers(type, identifier);
        if (members.Length == 0 && !bindingFlags.HasFlag(BindingFlags.IgnoreCase))
            members = GetTypeMember(type, identifier, bindingFlags | BindingFlags.IgnoreCase);
        return typeMemberCache[key] = members;
    }

    /// <summary>How plain values, which have no operators of their own, calculate. The closest rules come first.</summary>
    internal static MemberInfo[] GetBuiltinMembers(Type type, string identifier) =>
        [.. BuiltinOperators.For(type).SelectMany(rules => rules.GetMember(identifier, Statics))];

    /// <summary>The nested type whose name is nearest to the one asked for.</summary>
    internal static Type? ChooseClosestTypeMatch(IEnumerable<MemberInfo> members, string requestedName) =>
        members.OfType<Type>().MinBy(type =>
            type.Name == requestedName ? -1 : type.Name.Zip(requestedName).Count(static pair => pair.First != pair.Second));

    private readonly record struct TypeMemberCacheKey(Type Type, string Identifier, BindingFlags BindingFlags)
    {
        public override int GetHashCode() => Identifier.GetHashCode();
    }
}
