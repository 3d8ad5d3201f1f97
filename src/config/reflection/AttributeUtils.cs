/*
 * Looks up attributes of types and other members and remembers the answers, empty ones included,
 * because reflection is slow. HasAttribute and GetAttributesInternal share one cache, which Find
 * fills on a miss.
 */
using System.Reflection;

public static class AttributeUtils
{
    /// <summary>
    /// The flag is part of the key because the same member can have an attribute with the base
    /// classes searched and none without.
    /// </summary>
    private static readonly Dictionary<(MemberInfo Member, Type Attribute, bool RecurseUpwards), Attribute[]> memberAttributesCache = [];

    public static bool HasAttribute<T>(MemberInfo? member, bool recurseUpwards = true) where T : Attribute =>
        GetAttributesInternal<T>(member, recurseUpwards) is { Length: > 0 };

    /// <summary>A type also answers with the attributes of the nearest base class that has any.</summary>
    public static T[]? GetAttributesInternal<T>(MemberInfo? member, bool recurseUpwards) where T : Attribute
    {
        if (member == null)
            return null;
        var key = (member, typeof(T), recurseUpwards);
        if (!memberAttributesCache.TryGetValue(key, out var attributes))
            memberAttributesCache.Add(key, attributes = Find<T>(member, recurseUpwards));
        // The cast holds because the key contains typeof(T) and Find creates the array as T[]. It
        // is the cached array, so callers must not change it.
        return (T[])attributes;
    }

    private static T[] Find<T>(MemberInfo member, bool recurseUpwards) where T : Attribute
    {
        var found = member.GetCustomAttributes<T>(recurseUpwards).ToArray();
        // GetCustomAttributes skips inherited attributes that are declared as not inheritable;
        // asking the base classes one by one finds those too. For a method or field the cast gives
        // null and the loop doesn't run.
        for (var type = (member as Type)?.BaseType; recurseUpwards && found.Length == 0 && type != null; type = type.BaseType)
            found = type.GetCustomAttributes<T>(true).ToArray();
        return found;
    }
}

/// <summary>Marks static state that outlives a simulated restart of the program.</summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class PersistAcrossSimulatedDomainResetsAttribute : Attribute;
