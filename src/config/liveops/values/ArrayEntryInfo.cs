/*
 * Writes one element of an array or list that another member holds, and can take it back. SetValue
 * picks the place, replaces or extends, and records in a RestoreValue how the element got there;
 * Revert chooses by that record how to undo it. Arrays can't change their length, so Extend and
 * Remove build a new one and write it through the member, while ListEntryInfo changes the list in
 * place.
 */
using System.Collections;

namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>One element of an array: by its place, or the one whose key member equals the new element's, or a new one at the end.</summary>
public class ArrayEntryInfo(EntryInfo member, int index, string? uniqueKey) : EntryInfo
{
    /// <summary>
    /// The names are wider than they sound: an index past the end counts as AppendToExistingArray,
    /// and a match by key as ByExplicitIndexInExistingArray.
    /// </summary>
    private enum InsertMethodType
    {
        AppendToNullArray,
        AppendToExistingArray,
        ByExplicitIndexInNullArray,
        ByExplicitIndexInExistingArray,
    }

    public override Type FieldType => member.FieldType.GetElementType()!;

    /// <summary>Null for an element that is not there yet.</summary>
    public override object? GetValue(object? target) => Read(target) is { } list && index >= 0 && index < list.Count ? list[index] : null;

    public override RestorableData SetValue(object? target, object? value)
    {
        var list = Read(target);
        // In a list of three, a key found at 1 gives 1, no match gives 3, which appends, and a
        // null list gives 0. An explicit index is taken as it is.
        var at = index != atEndIndex ? index : FindByKey(list, value) ?? list?.Count ?? 0;
        var replaces = list != null && at < list.Count;
        var method = (list == null, index == atEndIndex) switch
        {
            (true, true) => InsertMethodType.AppendToNullArray,
            (true, false) => InsertMethodType.ByExplicitIndexInNullArray,
            _ => replaces ? InsertMethodType.ByExplicitIndexInExistingArray : InsertMethodType.AppendToExistingArray,
        };
        // Taken before the write, which would overwrite the original value.
        var former = new RestoreValue(method, at, value, replaces ? list![at] : null);
        try
        {
            if (replaces)
                list![at] = value;
            else
                Extend(target, list, at, value);
        }
        catch (Exception exception)
        {
            throw new InvalidOperationException($"{value}\n{this}", exception);
        }
        return new RestorableData(this, target, former);
    }

    public override void Revert(object? target, object? value)
    {
        if (value is not RestoreValue former)
            throw new ArgumentException("RestoreData was not the type of argument passed in!");
        if (Read(target) is not { } list)
            return;
        // Equal elements may stand elsewhere, too: the place where it was written comes first.
        var at = former.ElementIndex < list.Count && Equals(list[former.ElementIndex], former.AddedEntry)
            ? former.ElementIndex
            : list.IndexOf(former.AddedEntry);
        // The element is no longer there, so there is nothing to undo.
        if (at < 0)
            return;
        switch (former.InsertMethod)
        {
            case InsertMethodType.ByExplicitIndexInExistingArray:
                list[at] = former.OriginalValue;
                break;
            // Blanked instead of removed, so that the other elements keep their places.
            case InsertMethodType.ByExplicitIndexInNullArray when list.Count > 1:
                list[at] = FieldType.IsValueType ? Activator.CreateInstance(FieldType) : null;
                break;
            // The member was null before and this is its only element, so it becomes null again.
            // An array that existed before takes the default branch and ends up empty instead.
            case var method when list.Count == 1 && method != InsertMethodType.AppendToExistingArray:
                member.SetValue(target, null);
                break;
            default:
                Remove(target, list, at);
                break;
        }
    }

    /// <summary>
    /// If the added element was itself copied, the copy takes its place in the record; otherwise
    /// Revert would search the copied list for the old object. The given record stays unchanged.
    /// </summary>
    public override object? FormerIn(IReadOnlyDictionary<object, object> copies, object? value) =>
        value is RestoreValue { AddedEntry: { } added } former && copies.TryGetValue(added, out var copy) ? former with { AddedEntry = copy } : value;

    public override string ToString() => $"({member})[] ({GetType().Name})";

    protected void Write(object? target, IList list) => member.SetValue(target, list);

    protected Type CollectionType => member.FieldType;

    /// <summary>Makes room for an element behind the end and puts it there.</summary>
    protected virtual void Extend(object? target, IList? list, int at, object? value)
    {
        // Places between the old end and the new element hold default values: two elements and a
        // place of 4 make a length of 5, with 2 and 3 blank.
        var extended = Array.CreateInstance(FieldType, at + 1);
        list?.CopyTo(extended, 0);
        extended.SetValue(value, at);
        Write(target, extended);
    }

    protected virtual void Remove(object? target, IList list, int at)
    {
        var shortened = Array.CreateInstance(FieldType, list.Count - 1);
        Array.Copy((Array)list, shortened, at);
        // Removing place 1 of four copies one element before it, then two from place 2 on to place
        // 1.
        Array.Copy((Array)list, at + 1, shortened, at, shortened.Length - at);
        Write(target, shortened);
    }

    private IList? Read(object? target) => (IList?)member.GetValue(target);

    private int? FindByKey(IList? list, object? value)
    {
        // Without a key name, a list, a key member or a key value in the new element there is no
        // match, and the caller appends.
        if (string.IsNullOrEmpty(uniqueKey) || list == null || value == null || Create(FieldType, uniqueKey, false, noIndex) is not { } key
            || key.GetValue(value) is not { } wanted)
            return null;
        for (var i = 0; i < list.Count; i++)
            if (list[i] is { } element && wanted.Equals(key.GetValue(element)))
                return i;
        return null;
    }

    private sealed record RestoreValue(InsertMethodType InsertMethod, int ElementIndex, object? AddedEntry, object? OriginalValue);
}

/// <summary>One element of a list.</summary>
public sealed class ListEntryInfo(EntryInfo member, int index, string? uniqueKey) : ArrayEntryInfo(member, index, uniqueKey)
{
    /// <summary>
    /// A collection without generic arguments is treated as holding objects.
    /// </summary>
    public override Type FieldType => CollectionType.GetGenericArguments().FirstOrDefault() ?? typeof(object);

    protected override void Extend(object? target, IList? list, int at, object? value)
    {
        // IList is an interface and can't be instantiated, so a List of objects stands in; other
        // types need a constructor without parameters.
        if (list == null)
            Write(target, list = CollectionType == typeof(IList) ? new List<object?>(at + 1) : (IList)Activator.CreateInstance(CollectionType)!);
        while (list.Count < at)
            list.Add(FieldType.IsValueType ? Activator.CreateInstance(FieldType) : null);
        list.Add(value);
    }

    /// <summary>
    /// The member keeps the same list object, so nothing is written back to it.
    /// </summary>
    protected override void Remove(object? target, IList list, int at) => list.RemoveAt(at);
}
