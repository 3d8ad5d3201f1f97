/*
 * Finds by reflection which fields of a record class are stored, and wraps each in a StoredField
 * that reads and writes it on any instance. The result is kept for each class, so reflection
 * searches a class once, and callers share the same array and must not change it.
 */
using System.Reflection;

/// <summary>The stored fields of each record class: the public ones and the marked private ones.</summary>
internal static class StoredFields
{
    private const BindingFlags Instance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Dictionary<Type, StoredField[]> ByType = [];

    public static StoredField[] Of(Type type)
    {
        if (!ByType.TryGetValue(type, out var fields))
            ByType.Add(type, fields = [.. type.GetFields(Instance).Where(ShouldSerialize).Select(static field => new StoredField(field))]);
        return fields;
    }

    private static bool ShouldSerialize(FieldInfo field)
    {
        // The default is opposite for the two kinds: a public field is stored unless marked
        // NotStored, any other only when marked Stored.
        if (field.IsPublic)
            return !field.IsDefined(typeof(NotStoredAttribute));
        return field.IsDefined(typeof(StoredAttribute));
    }
}

internal sealed class StoredField(FieldInfo field)
{
    public string Name { get; } = field.Name;

    public Type Type { get; } = field.FieldType;

    public bool IsWeak { get; } = field.IsDefined(typeof(WeaklyStoredAttribute));

    public object? Get(object record) => field.GetValue(record);

    public void Set(object record, object? value) => field.SetValue(record, value);
}
