using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>One value of a class that templates set and copies take over.</summary>
public sealed class StoredMember
{
    private readonly FieldInfo? field;
    private readonly PropertyInfo? property;

    internal StoredMember(MemberInfo member, string? name)
    {
        field = member as FieldInfo;
        property = member as PropertyInfo;
        Name = name ?? member.Name;
        Type = field?.FieldType ?? property!.PropertyType;
    }

    public string Name { get; }

    public Type Type { get; }

    public object? Get(object owner) => field != null ? field.GetValue(owner) : property!.GetValue(owner);

    public void Set(object owner, object? value)
    {
        if (field != null)
            field.SetValue(owner, value);
        else
            property!.SetValue(owner, value);
    }
}

/// <summary>The stored members of a class, base classes first, in the order of declaration; looked up once a type.</summary>
public static class StoredMembers
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private static readonly ConcurrentDictionary<Type, StoredMember[]> Known = new();

    public static StoredMember[] Of(Type type) => Known.GetOrAdd(type, Find);

    /// <summary>The start asks for hundreds of classes, so what they share is looked up once.</summary>
    private static StoredMember[] Find(Type type) =>
    [
        .. type.BaseType is { } parent && parent != typeof(object) ? Of(parent) : [],
        .. type.GetFields(Declared).OrderBy(static field => field.MetadataToken).Select(Read).OfType<StoredMember>(),
        .. type.GetProperties(Declared).OrderBy(static property => property.MetadataToken).Select(Read).OfType<StoredMember>(),
    ];

    /// <summary>Null for a member that nobody stores.</summary>
    private static StoredMember? Read(MemberInfo member) => member.GetCustomAttribute<StoredAttribute>() is { } mark
        ? new StoredMember(member, mark.Name)
        : member is FieldInfo field && IsOpen(field) ? new StoredMember(field, null) : null;

    private static bool IsOpen(FieldInfo field) =>
        field.IsPublic && !field.IsInitOnly && !field.IsDefined(typeof(NotStoredAttribute)) && !field.FieldType.IsAssignableTo(typeof(Delegate));
}
