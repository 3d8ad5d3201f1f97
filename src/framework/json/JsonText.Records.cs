using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Text.Json;

namespace Halcyra.Utils.Json;

public static partial class JsonText
{
    private static readonly ConcurrentDictionary<Type, (Type From, Func<object?, object?> Import)> Importers = new();
    private static readonly ConcurrentDictionary<Type, Dictionary<string, Member>> MembersByType = new();

    /// <summary>From now on, the whole program makes a <typeparamref name="TValue"/> this way.</summary>
    public static void RegisterImporter<TJson, TValue>(Func<TJson, TValue> importer) =>
        Importers[typeof(TValue)] = (typeof(TJson), value => importer((TJson)value!));

    /// <summary>
    /// Reads the game's own types: members by their exact names, enumerations from numbers. What the text leaves out keeps its value, and
    /// what the type does not know is passed over.
    /// </summary>
    /// <exception cref="JsonException">The text is no JSON, or does not fit the type.</exception>
    public static T? Read<T>(string text) => (T?)To(Parse(text), typeof(T));

    /// <summary>Makes a typed value of a parsed one.</summary>
    public static object? To(object? value, Type type)
    {
        if (Importers.TryGetValue(type, out var importer))
            return importer.Import(To(value, importer.From));
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return value == null ? null : To(value, inner);
        if (value == null)
            return type.IsValueType ? throw Mismatch(type, value) : null;
        if (type.IsInstanceOfType(value))
            return value;
        if (type.IsEnum)
            return Enum.ToObject(type, To(value, Enum.GetUnderlyingType(type))!);
        return value switch
        {
            List<object?> items => ToList(type, items),
            Dictionary<string, object?> members => ToObject(type, members),
            _ => ToSimple(type, value),
        };
    }

    private static object ToSimple(Type type, object value)
    {
        try
        {
            if (value is not string text)
                return type.IsPrimitive && type != typeof(bool) && type != typeof(char) || type == typeof(decimal)
                    ? Convert.ChangeType(value, type, CultureInfo.InvariantCulture)
                    : throw Mismatch(type, value);
            if (type == typeof(DateTime))
                return DateTime.Parse(text, CultureInfo.InvariantCulture);
            return type == typeof(char) && text.Length == 1 ? text[0] : throw Mismatch(type, value);
        }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidCastException)
        {
            throw Mismatch(type, value, error);
        }
    }

    private static object ToList(Type type, List<object?> items)
    {
        if (!type.IsArray && !type.IsGenericType)
            throw Mismatch(type, items);
        var element = type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];
        var values = IsRecord(element) ? ReadableOnes(element, items) : [.. items.Select(item => To(item, element))];
        var array = Array.CreateInstance(element, values.Count);
        for (var i = 0; i < values.Count; i++)
            array.SetValue(values[i], i);
        if (type.IsInstanceOfType(array))
            return array;
        var list = typeof(List<>).MakeGenericType(element);
        return Activator.CreateInstance(type.IsAssignableFrom(list) ? list : type, array)!;
    }

    private static bool IsRecord(Type type) =>
        type.IsClass && type != typeof(string) && type != typeof(object) && !typeof(IEnumerable).IsAssignableFrom(type) && !Importers.ContainsKey(type);

    /// <summary>One that can't be read hides no other: a member of a club, a letter, a friend.</summary>
    private static List<object?> ReadableOnes(Type type, List<object?> items)
    {
        var found = new List<object?>(items.Count);
        foreach (var item in items)
            try
            {
                if (To(item, type) is { } record)
                    found.Add(record);
            }
            catch (JsonException exception)
            {
                HOKU.Error($"A {type.Name} of a list can't be read", HOKU.Topic.NONE, exception);
            }
        return found;
    }

    private static object ToObject(Type type, Dictionary<string, object?> members)
    {
        if (MapValue(type) is { } valueType)
        {
            var map = (IDictionary)Activator.CreateInstance(type.IsInterface ? typeof(Dictionary<,>).MakeGenericType(typeof(string), valueType) : type)!;
            foreach (var (name, value) in members)
                map[name] = To(value, valueType);
            return map;
        }
        if (type.IsPrimitive || type.IsAbstract || type == typeof(string))
            throw Mismatch(type, members);
        var record = Activator.CreateInstance(type, true)!;
        var known = MembersByType.GetOrAdd(type, static type => FindMembers(type));
        foreach (var (name, value) in members)
            if (known.TryGetValue(name, out var member) && (value != null || !member.Type.IsValueType || Nullable.GetUnderlyingType(member.Type) != null))
                member.Set(record, To(value, member.Type));
        return record;
    }

    /// <summary>The type of the values, when the type is a map by text.</summary>
    private static Type? MapValue(Type type) => type.GetInterfaces().Append(type).FirstOrDefault(static face =>
        face.IsGenericType && (face.GetGenericTypeDefinition() == typeof(IDictionary<,>) || face.GetGenericTypeDefinition() == typeof(IReadOnlyDictionary<,>))
        && face.GetGenericArguments()[0] == typeof(string))?.GetGenericArguments()[1];

    private static Dictionary<string, Member> FindMembers(Type type)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public;
        var members = new Dictionary<string, Member>();
        foreach (var property in type.GetProperties(own))
            if (property.SetMethod is { IsPublic: true } && property.GetIndexParameters().Length == 0)
                members.TryAdd(property.Name, new Member(property.PropertyType, property.SetValue));
        foreach (var field in FieldsOf(type))
            members[field.Name] = new Member(field.FieldType, field.IsDefined(typeof(WrittenByPlayersAttribute))
                ? (record, words) => field.SetValue(record, words is string written ? WrittenByPlayersAttribute.Plain(written) : null) : field.SetValue);
        return members;
    }

    private static FieldInfo[] FieldsOf(Type type) =>
        FieldsByType.GetOrAdd(type, static owner => owner.GetFields(BindingFlags.Instance | BindingFlags.Public));

    private static JsonException Mismatch(Type type, object? value, Exception? cause = null) =>
        new($"Can't assign value '{value ?? "null"}' (type {value?.GetType().Name ?? "null"}) to type {type.Name}", cause);

    private readonly record struct Member(Type Type, Action<object, object?> Set);
}
