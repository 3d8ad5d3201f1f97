using System.Collections;
using System.Globalization;
using Halcyra.Utils.Json;

namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>
/// Writes the values of a row into an object. How a value is converted depends on the member's type alone; one that cannot be converted leaves
/// the member as it is. Objects inside objects are changed in place, so a row can touch a single value deep down.
/// </summary>
public sealed partial class TypeParser
{
    private const int HighestIndex = 9999;

    private static readonly object noChange = new();

    private readonly Dictionary<Type, ParserFunc> typeParserCache = [];

    private delegate object? ParserFunc(object? srcObj, EntryInfo field, object? target, List<RestorableData> restorableDatas);

    /// <summary>Without a target, the static members of the type. False where no key names a member.</summary>
    public bool UpdateClassInternal(object? target, Type dt, Dictionary<string, object?>? data, List<RestorableData> restorableDatas)
    {
        var isAnyFound = false;
        foreach (var (key, value) in data ?? [])
        {
            var name = SeparateNameAndIndex(key, out var index, out var elementKey);
            if (EntryInfo.Create(dt, name, target == null, index, elementKey) is not { } entry)
                continue;
            var result = Parse(entry.FieldType, value, entry, target, restorableDatas);
            if (result != noChange && entry.SetValue(target, result) is { } restorable)
                restorableDatas.Add(restorable);
            isAnyFound = true;
        }
        if (isAnyFound)
            NotifyUpdated(target);
        return isAnyFound;
    }

    /// <summary>
    /// "name" is the member, "name[2]" an element, "name[]" a new one, and "name[id]" the one whose id equals the new element's. Without a name,
    /// the target's own elements are meant.
    /// </summary>
    public static string SeparateNameAndIndex(string fieldNameAndIndex, out int elementIndex, out string? elementKey)
    {
        (elementIndex, elementKey) = (EntryInfo.noIndex, null);
        var opening = fieldNameAndIndex.IndexOf('[');
        if (opening < 0)
            return fieldNameAndIndex;
        elementIndex = EntryInfo.atEndIndex;
        var content = fieldNameAndIndex[(opening + 1)..].Split(']')[0];
        if (!int.TryParse(content, CultureInfo.InvariantCulture, out var index))
            elementKey = content.Length == 0 ? null : content;
        else if (index is >= 0 and <= HighestIndex)
            elementIndex = index;
        return opening == 0 ? "Item" : fieldNameAndIndex[..opening];
    }

    internal static void NotifyUpdated(object? target)
    {
        if (target is not ILiveOpsUpdateNotifications listener || !target.Exists())
            return;
        try
        {
            listener.LiveOpsUpdated();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    private object? Parse(Type type, object? srcObj, EntryInfo field, object? target, List<RestorableData> restorableDatas)
    {
        if (!typeParserCache.TryGetValue(type, out var parser))
            typeParserCache.Add(type, parser = CreateTypeParser(type));
        return parser(srcObj, field, target, restorableDatas);
    }

    private ParserFunc CreateTypeParser(Type ft)
    {
        if (ft.IsEnum)
            return (source, _, _, _) => ParseEnum(source, ft);
        if (Plain.TryGetValue(ft, out var parse))
            return (source, _, _, _) => parse(source);
        if (Components.TryGetValue(ft, out var names))
            return (source, field, target, _) => ParseVector(source, field.GetValue(target) ?? Activator.CreateInstance(ft)!, names);
        if (ft.IsArray || ft.IsGenericType && ft.GetGenericTypeDefinition() == typeof(List<>))
            return (source, field, target, restorables) => ParseElements(source, ft, (IList?)field.GetValue(target), restorables);
        return (source, field, target, restorables) => ParseObject(source, ft, field.GetValue(target), restorables);
    }

    private object ParseElements(object? source, Type collectionType, IList? current, List<RestorableData> restorables)
    {
        var element = TypeUtils.GetElementType(collectionType);
        var sources = source as List<object?> ?? [source];
        var parsed = Array.CreateInstance(element, sources.Count);
        for (var i = 0; i < sources.Count; i++)
            if (ParseElement(sources[i], element, i < current?.Count ? current[i] : null, restorables) is var value && value != noChange)
                parsed.SetValue(value, i);
        return collectionType.IsArray ? parsed : Activator.CreateInstance(collectionType, parsed)!;
    }

    private object? ParseElement(object? source, Type type, object? current, List<RestorableData> restorables)
    {
        if (type.IsEnum)
            return ParseEnum(source, type);
        if (source is not Dictionary<string, object?> members)
            return Convert.ChangeType(source, type, CultureInfo.InvariantCulture);
        var isNew = current == null;
        current ??= Activator.CreateInstance(type, true)!;
        UpdateClassInternal(current, type, members, isNew ? [] : restorables);
        return current;
    }

    /// <summary>
    /// Only a new object, or the changed copy of a plain value, has to be written back. A new one is taken away whole one day, and keeps its values for
    /// screens that still show it.
    /// </summary>
    private object ParseObject(object? source, Type type, object? current, List<RestorableData> restorables)
    {
        var isNew = current == null;
        current ??= Activator.CreateInstance(type, true)!;
        if (source is string text)
            source = JsonText.TryParse(text, out var parsed, WholeNumbers.AlwaysLong) ? parsed : null;
        if (source is Dictionary<string, object?> members)
            UpdateClassInternal(current, type, members, isNew ? [] : restorables);
        return isNew || type.IsValueType ? current : noChange;
    }
}
