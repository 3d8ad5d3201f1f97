using System.Collections;
using System.Reflection;
using Vexo.ReflectionUtils;

namespace Halcyra.Utils.Json;

public static partial class JsonText
{
    public static T? Read<T>(string text) => (T?)To(Parse(text), typeof(T));

    /// <summary>
    /// Brings a parsed value into the shape of a type. Records are filled by the exact names of their public fields; a missing member
    /// leaves what the constructor gave, and one that cannot be converted gives the default.
    /// </summary>
    public static object? To(object? value, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        switch (value)
        {
            case null:
                return null;
            case Dictionary<string, object?> members when typeof(IDictionary).IsAssignableFrom(type) && !type.IsInstanceOfType(members):
                return ToMap(members, type);
            case Dictionary<string, object?> members when type != typeof(object) && !type.IsInstanceOfType(members):
                return ToRecord(members, type);
            case List<object?> items when type.IsArray:
                return ToArray(items, type.GetElementType()!);
            case List<object?> items when typeof(IList).IsAssignableFrom(type) && !type.IsInstanceOfType(items):
                return Activator.CreateInstance(type, ToArray(items, type.GetGenericArguments()[0]));
            default:
                return CastUtils.ConvertToType(ref value, type) ? value : null;
        }
    }

    private static IDictionary ToMap(Dictionary<string, object?> members, Type type)
    {
        var map = (IDictionary)Activator.CreateInstance(type)!;
        var valueType = type.GetGenericArguments()[1];
        foreach (var (name, value) in members)
            map[name] = To(value, valueType);
        return map;
    }

    private static object ToRecord(Dictionary<string, object?> members, Type type)
    {
        var record = Activator.CreateInstance(type)!;
        foreach (var field in FieldsOf(type))
            if (members.TryGetValue(field.Name, out var value))
                field.SetValue(record, To(value, field.FieldType));
        return record;
    }

    private static Array ToArray(List<object?> items, Type element)
    {
        var array = Array.CreateInstance(element, items.Count);
        for (var i = 0; i < items.Count; i++)
            array.SetValue(To(items[i], element), i);
        return array;
    }

    private static FieldInfo[] FieldsOf(Type type) =>
        FieldsByType.GetOrAdd(type, static owner => owner.GetFields(BindingFlags.Instance | BindingFlags.Public));
}
