/*
 * Appends a value as JSON to a shared StringBuilder. ObjectToJson asks CanSave, then picks a
 * writer by the run-time class; arrays, dictionaries and records come back to it for what they
 * hold. A false result means the builder is as long as it was before, so a writer that finds
 * nothing to say cuts back to the length noted at its start, and Member does the same for
 * separator and name. Once past CanSave, a root is kept even when empty.
 */
using System.Collections;
using System.Globalization;
using System.Text;

public sealed partial class GamePrefsJsonConverter
{
    /// <summary>Appends the text of a value, or nothing where there is nothing worth writing.</summary>
    public bool ObjectToJson(object? obj, Type? objFieldType, StringBuilder sb, bool isRoot)
    {
        if (obj == null || !CanSave(obj, obj.GetType(), objFieldType))
            return false;
        // A nullable field holds its plain value boxed, so 5 in an int? field counts as the
        // declared class. An int[] in an object field does not, and gets its type name written
        // beside it. Only arrays, dictionaries and records use the flag.
        var isPolymorphic = obj.GetType() != objFieldType && Nullable.GetUnderlyingType(objFieldType ?? typeof(object)) != obj.GetType();
        switch (obj)
        {
            case string text:
                StringToJson(text, sb);
                return true;
            case char character:
                StringToJson(character.ToString(), sb);
                return true;
            case bool flag:
                sb.Append(flag ? "true" : "false");
                return true;
            case Enum:
                StringToJson(obj.ToString()!, sb);
                return true;
            case Array array:
                return ArrayToJson(array, isPolymorphic, sb, isRoot);
            case IDictionary dictionary:
                return DictionaryToJson(dictionary, isPolymorphic, sb, isRoot);
            case IStorable record:
                return RecordToJson(record, isPolymorphic, sb, isRoot);
            // Numeric primitives are what remains here. A bool must be caught above because it is
            // not IFormattable, and an enum because its name needs quotes.
            default:
                NumberToJson(obj, sb);
                return true;
        }
    }

    /// <summary>Whether a value can be written where a class is declared; the value may be missing when only the class is asked about.</summary>
    public static bool CanSave(object? value, Type type, Type? declared)
    {
        if (type == typeof(string) || type.IsPrimitive || type.IsEnum)
            return declared == null || declared == typeof(object) || declared == type || Nullable.GetUnderlyingType(declared) == type;
        if (type.IsArray)
            return type.GetArrayRank() == 1 && CanSaveElements(type, type.GetElementType()!, declared);
        if (IsTextDictionary(type))
            return CanSaveElements(type, type.GetGenericArguments()[1], declared);
        // Element classes are checked with a null value, which skips PreSave; it runs for each
        // element once ObjectToJson reaches it.
        return type.IsAssignableTo(typeof(IStorable))
            && (declared == null || declared.IsAssignableFrom(type))
            && (value is not IStorableCallbackReceiver receiver || receiver.PreSave());
    }

    public static void NumberToJson(object number, StringBuilder sb)
    {
        var text = ((IFormattable)number).ToString(null, CultureInfo.InvariantCulture);
        // JSON has no word for these three. 1e999 is a valid number beyond the largest double,
        // about 1.8e308, and keeps the sign; NaN has no such form and becomes null.
        sb.Append(text switch
        {
            "NaN" => "null",
            "Infinity" => "1e999",
            "-Infinity" => "-1e999",
            _ => text,
        });
    }

    public static void StringToJson(string text, StringBuilder sb)
    {
        sb.Append('"');
        foreach (var character in text)
            _ = character switch
            {
                '\b' => sb.Append("\\b"),
                '\t' => sb.Append("\\t"),
                '\n' => sb.Append("\\n"),
                '\f' => sb.Append("\\f"),
                '\r' => sb.Append("\\r"),
                '"' or '\\' => sb.Append('\\').Append(character),
                >= ' ' and <= '~' => sb.Append(character),
                _ => sb.Append("\\u").Append(((int)character).ToString("x4", CultureInfo.InvariantCulture)),
            };
        sb.Append('"');
    }

    /// <summary>Records, dictionaries and lists count as changed; they decide themselves whether they carry anything.</summary>
    public static bool ValuesEqual(object? a, object? b)
    {
        if (Equals(a, b))
            return true;
        // Equals compares arrays by reference, so arrays of one class and length are compared here
        // element by element, nested ones by recursion: {1, 2} equals another {1, 2} but not {2,
        // 1}.
        if (a is not Array first || b is not Array second || first.GetType() != second.GetType() || first.Length != second.Length)
            return false;
        for (var i = 0; i < first.Length; i++)
            if (!ValuesEqual(first.GetValue(i), second.GetValue(i)))
                return false;
        return true;
    }

    private static bool CanSaveElements(Type type, Type element, Type? declared)
    {
        // A mismatch with the declared class is only logged; the answer rests on whether the
        // element class can be stored.
        if (declared != null && !declared.IsAssignableFrom(type) && !declared.IsAssignableFrom(element))
            Log.Error($"why this case! {declared.Name}");
        return CanSave(null, element, element);
    }

    private bool ArrayToJson(Array array, bool isPolymorphic, StringBuilder sb, bool isRoot)
    {
        if (array.Length == 0 && !isRoot)
            return false;
        var start = sb.Length;
        if (isPolymorphic)
            sb.Append($"{{\"{DataKey}\":");
        var element = array.GetType().GetElementType();
        var any = false;
        sb.Append('[');
        // An element that writes nothing leaves no gap: {"a", null, "b"} becomes ["a","b"].
        foreach (var item in array)
            any |= Member(sb, any, () => ObjectToJson(item, element, sb, false));
        sb.Append(']');
        if (!any && !isRoot)
        {
            sb.Length = start;
            return false;
        }
        if (isPolymorphic)
            DictionaryEndToJson(sb, array.GetType(), true, false, isRoot);
        return true;
    }

    private bool DictionaryToJson(IDictionary dictionary, bool isPolymorphic, StringBuilder sb, bool isRoot)
    {
        var start = sb.Length;
        var valueType = dictionary.GetType().GetGenericArguments()[1];
        var any = false;
        sb.Append('{');
        foreach (System.Collections.DictionaryEntry entry in dictionary)
            any |= Member(sb, any, (string)entry.Key, entry.Value, valueType);
        if (!any && !isRoot)
        {
            sb.Length = start;
            return false;
        }
        DictionaryEndToJson(sb, dictionary.GetType(), isPolymorphic, !any, isRoot);
        return true;
    }

    private bool RecordToJson(IStorable record, bool isPolymorphic, StringBuilder sb, bool isRoot)
    {
        var start = sb.Length;
        sb.Append('{');
        var helper = new GamePrefs.SerializationHelper(this, sb);
        if (record is IStorableCustomSerialized custom)
            custom.OnSerialize(helper);
        else
            FieldsToJson(record, helper);
        // A polymorphic record stays even without members, because its type name is still worth
        // keeping. Empty arrays and dictionaries have no such exception.
        if (!isPolymorphic && !helper.addedAny && !isRoot)
        {
            sb.Length = start;
            return false;
        }
        DictionaryEndToJson(sb, record.GetType(), isPolymorphic, !helper.notFirst, isRoot);
        return true;
    }

    private void FieldsToJson(IStorable record, GamePrefs.SerializationHelper helper)
    {
        // Without a default instance there is nothing to compare with, and every stored field goes
        // to the helper.
        var fresh = _gamePrefsDefaultInstanceCache.GetDefaultInstance(record.GetType());
        foreach (var field in StoredFields.Of(record.GetType()))
        {
            var value = field.Get(record);
            if (fresh == null || !ValuesEqual(value, field.Get(fresh)))
                helper.Write(field.Name, value, field.Type, field.IsWeak);
        }
    }

    internal bool Member(StringBuilder sb, bool notFirst, string name, object? value, Type declared) => Member(sb, notFirst, () =>
    {
        StringToJson(name, sb);
        sb.Append(':');
        return ObjectToJson(value, declared, sb, false);
    });

    /// <summary>What was not worth writing goes again, with its separator.</summary>
    private static bool Member(StringBuilder sb, bool notFirst, Func<bool> write)
    {
        // Noted before the comma, so that the cut takes separator and name too. After {"a":1 an
        // empty array named b first adds ,"b": and then all of that goes again.
        var start = sb.Length;
        if (notFirst)
            sb.Append(',');
        if (write())
            return true;
        sb.Length = start;
        return false;
    }

    /// <summary>
    /// While first is true no member stands before the closing ones, so the next goes without a
    /// comma. Close reads it at the time of the call, so it must be cleared between the two calls:
    /// an empty polymorphic root ends as {"&lt;&gt;type":"X","&lt;&gt;ver":"1.2"}.
    /// </summary>
    private static void DictionaryEndToJson(StringBuilder sb, Type type, bool polymorphic, bool first, bool isRoot)
    {
        if (polymorphic)
        {
            Close(TypeKey, TypeSearchUtils.GetTypeName(type));
            first = false;
        }
        if (isRoot)
            Close(versionKey, currentVersion.ToString());
        sb.Append('}');

        void Close(string name, string value)
        {
            sb.Append(first ? "" : ",");
            StringToJson(name, sb);
            sb.Append(':');
            StringToJson(value, sb);
        }
    }
}
