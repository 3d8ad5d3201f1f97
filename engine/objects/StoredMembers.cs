using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>One value of a class that templates set and copies take over.</summary>
public sealed class StoredMember
{
    private readonly FieldInfo? field;
    private readonly PropertyInfo? property;

    internal StoredMember(MemberInfo member)
    {
        field = member as FieldInfo;
        property = member as PropertyInfo;
        Name = member.GetCustomAttribute<StoredAttribute>()?.Name ?? member.Name;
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

    private static StoredMember[] Find(Type type)
    {
        var found = new List<StoredMember>();
        for (var at = type; at != null && at != typeof(object); at = at.BaseType)
            found.InsertRange(0, at.GetMembers(Declared).Where(IsStored).OrderBy(member => member.MetadataToken).Select(member => new StoredMember(member)));
        return [.. found];
    }

    private static bool IsStored(MemberInfo member) => member switch
    {
        FieldInfo field => field.IsDefined(typeof(StoredAttribute))
            || field.IsPublic && !field.IsInitOnly && !field.IsDefined(typeof(NotStoredAttribute)) && !field.FieldType.IsAssignableTo(typeof(Delegate)),
        PropertyInfo property => property.IsDefined(typeof(StoredAttribute)),
        _ => false,
    };
}
