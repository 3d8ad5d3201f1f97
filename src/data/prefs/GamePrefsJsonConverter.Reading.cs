/*
 * Turns parsed JSON values into objects by recursion, guided by the type that each place declares.
 * DataToObject strips a wrapper, settles the class and passes the value to Convert, FillArray,
 * FillDictionary or FillRecord; the last three call it again for their parts. A result of false
 * tells the caller to keep what it had. The version is found at the outermost value and handed
 * down until it reaches PostLoad.
 */
using System.Collections;
using System.Reflection;

public sealed partial class GamePrefsJsonConverter
{
    /// <summary>Fills or replaces an object from one parsed value; what cannot be read keeps what its constructor gave.</summary>
    public bool DataToObject(object? data, ref object? obj, Type? type, ref Version? version)
    {
        version ??= GetVersionFromData(data);
        if (data is Dictionary<string, object?> written)
            data = Unwrap(written, ref type, version);
        type ??= obj?.GetType();
        if (type == null)
            return true;
        // On failure obj has become null, so callers must go by the result and not by obj.
        if (type.IsAssignableTo(typeof(IStorable)) && obj?.GetType() != type && !TryCreate(type, out obj))
            return false;
        if (type == typeof(string) || type.IsPrimitive || type.IsEnum)
            return Convert(data, type, ref obj);
        switch (data)
        {
            case null:
                obj = null;
                return true;
            case List<object?> items when type.IsArray:
                obj = FillArray(items, obj as Array, type.GetElementType()!, ref version);
                return true;
            // Must stand before the case for records, which would match a dictionary too and look
            // for stored fields in it.
            case Dictionary<string, object?> entries when obj is IDictionary dictionary:
                FillDictionary(entries, dictionary, ref version);
                return true;
            case Dictionary<string, object?> members when obj != null:
                FillRecord(members, obj, ref version);
                return true;
            default:
                // An int? is not primitive, so it lands here and is converted as int. Other
                // mismatches return false.
                return Nullable.GetUnderlyingType(type) is { } inner && Convert(data, inner, ref obj);
        }
    }

    /// <summary>
    /// A value may come wrapped, with the class that it has. The class is taken only where it fits the place and may be stored, since a
    /// file is outside input.
    /// </summary>
    private static object? Unwrap(Dictionary<string, object?> data, ref Type? type, Version version)
    {
        if (version <= legacyVersion && data.Count == 2 && data.TryGetValue("data", out var old) && data.ContainsKey("type"))
        {
            // In this form a list may stand where a single type is declared: int with [1, 2]
            // becomes int[].
            if (old is List<object?> && type is { IsArray: false })
                type = type.MakeArrayType();
            return old;
        }
        if (!data.TryGetValue(TypeKey, out var name))
            return data;
        // A class that is unknown or does not fit leaves the declared type in place, yet the value
        // is still unwrapped below.
        if (name is string text && TypeSearchUtils.GetType(text) is { } found && IsStorableType(found) && (type == null || type.IsAssignableFrom(found)))
            type = found;
        return data.TryGetValue(DataKey, out var inner) ? inner : data;
    }

    private static bool TryCreate(Type type, out object? created)
    {
        created = null;
        try
        {
            created = Activator.CreateInstance(type);
            return true;
        }
        catch (Exception exception) when (exception is MissingMethodException or MemberAccessException or TargetInvocationException)
        {
            return false;
        }
    }

    private static bool Convert(object? data, Type type, ref object? obj)
    {
        // Works on a copy, so a failed conversion leaves obj alone. Null is a value for a string
        // only; for other types the result is false.
        var value = data;
        if (data == null && type == typeof(string))
        {
            obj = null;
            return true;
        }
        if (data == null || !CastUtils.ConvertToType(ref value, type))
            return false;
        obj = value;
        return true;
    }

    private Array FillArray(List<object?> items, Array? present, Type element, ref Version? version)
    {
        var array = present?.Length == items.Count ? present : Array.CreateInstance(element, items.Count);
        // Elements that exist already serve as starting values. With 3 present and 5 items, the
        // first 3 are carried over and the last 2 start from the element's default.
        if (present != null && present != array)
            Array.Copy(present, array, Math.Min(present.Length, array.Length));
        for (var i = 0; i < items.Count; i++)
        {
            var item = array.GetValue(i);
            if (DataToObject(items[i], ref item, element, ref version) && (item == null || element.IsInstanceOfType(item)))
                array.SetValue(item, i);
        }
        return WithoutGaps(array, element);
    }

    private static Array WithoutGaps(Array array, Type element)
    {
        // Keeps the order: [a, null, b] becomes [a, b].
        var valid = array.Cast<object?>().Where(static item => item != null).ToArray();
        if (valid.Length == array.Length)
            return array;
        var shorter = Array.CreateInstance(element, valid.Length);
        Array.Copy(valid, shorter, valid.Length);
        return shorter;
    }

    private void FillDictionary(Dictionary<string, object?> entries, IDictionary dictionary, ref Version? version)
    {
        var valueType = dictionary.GetType().GetGenericArguments()[1];
        foreach (var (key, data) in entries)
        {
            // Starts from null, so an entry is built anew and replaces the one under its key;
            // entries that the file lacks stay.
            object? value = null;
            if (key is not (TypeKey or versionKey) && DataToObject(data, ref value, valueType, ref version))
                dictionary[key] = value;
        }
        Loaded(dictionary, version!);
    }

    private void FillRecord(Dictionary<string, object?> members, object record, ref Version? version)
    {
        // Goes by the class, not by the file: unknown members are ignored, and missing ones keep
        // the constructor's value.
        foreach (var field in StoredFields.Of(record.GetType()))
        {
            if (!members.TryGetValue(field.Name, out var data))
                continue;
            var value = field.Get(record);
            if (DataToObject(data, ref value, field.Type, ref version) && (value == null || field.Type.IsInstanceOfType(value)))
                field.Set(record, value);
        }
        // Comes after the fields, so inner records have had their PostLoad before the outer one.
        Loaded(record, version!);
    }

    private static void Loaded(object record, Version version) => (record as IStorableCallbackReceiver)?.PostLoad(version);
}
