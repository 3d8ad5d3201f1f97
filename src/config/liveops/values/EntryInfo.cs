/*
 * Finds a member by its name through reflection and gives a uniform way to read, write and restore
 * it. Create looks in the cache first; for an element it creates the plain member and wraps it if
 * that holds an array or list. SetValue returns the RestorableData that remembers the former
 * value, and Revert later brings that value back.
 */
using System.Collections;
using System.Reflection;

namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>A member of a type that the live configuration writes by its name: a field, a property, a method, or an element of a list.</summary>
public abstract class EntryInfo
{
    /// <summary>The member itself.</summary>
    public const int noIndex = -1;

    /// <summary>A new element, or the one with the same key.</summary>
    public const int atEndIndex = -2;

    private const BindingFlags AnyAccess = BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// Nulls are kept too, so a name that a type doesn't have is searched for once. Fields,
    /// properties and methods are told apart inside the entry, not in the key.
    /// </summary>
    private static readonly Dictionary<Key, EntryInfo?> cache = [];

    public abstract Type FieldType { get; }

    /// <summary>Null where nothing can be restored.</summary>
    public abstract RestorableData? SetValue(object? target, object? value);

    public abstract object? GetValue(object? target);

    /// <summary>
    /// Restoring is another write of the former value; the RestorableData this makes is dropped.
    /// </summary>
    public virtual void Revert(object? target, object? value) => SetValue(target, value);

    /// <summary>What <see cref="Revert"/> needs for a copy of the target.</summary>
    public virtual object? FormerIn(IReadOnlyDictionary<object, object> copies, object? value) => value;

    /// <summary>Null where the type has no such member.</summary>
    public static EntryInfo? Create(Type dt, string name, bool isStatic, int elementIndex = atEndIndex, string? childPropertyKey = null)
    {
        // The element index defaults to atEndIndex, so naming a list alone adds to it or matches
        // by key. Passing noIndex gives the list member itself.
        var key = new Key(dt, name, isStatic, elementIndex, childPropertyKey);
        if (!cache.TryGetValue(key, out var entry))
            cache.Add(key, entry = elementIndex == noIndex ? CreateUncached(dt, name, isStatic) : CreateElement(key));
        return entry;
    }

    /// <summary>
    /// Arrays are tested first, because they are IList as well but can't grow in place. A member
    /// that is neither comes back plain, and its index and key have no effect.
    /// </summary>
    private static EntryInfo? CreateElement(Key key) => Create(key.Type, key.Name, key.IsStatic, noIndex) switch
    {
        { FieldType.IsArray: true } array => new ArrayEntryInfo(array, key.ElementIndex, key.ChildPropertyKey),
        { } list when list.FieldType.IsAssignableTo(typeof(IList)) => new ListEntryInfo(list, key.ElementIndex, key.ChildPropertyKey),
        var plain => plain,
    };

    private static EntryInfo? CreateUncached(Type dt, string name, bool isStatic)
    {
        var flags = AnyAccess | (isStatic ? BindingFlags.Static : BindingFlags.Instance);
        // Text after a space is dropped, so "Refresh now()" finds Refresh. The empty type list
        // admits just the overload without parameters.
        if (name.EndsWith("()", StringComparison.Ordinal))
            return dt.GetMethod(name[..^2].Split(' ')[0], flags, []) is { } method ? new MethodEntryInfo(method) : null;
        // A field comes before a property of the same name, and a property without a setter counts
        // as missing.
        if (dt.GetField(name, flags) is { } field)
            return new FieldEntryInfo(field);
        return dt.GetProperty(name, flags) is { CanWrite: true } property ? new PropertyEntryInfo(property) : null;
    }

    /// <summary>
    /// A record struct compares by its values, which lets equal requests share one cache entry.
    /// </summary>
    private readonly record struct Key(Type Type, string Name, bool IsStatic, int ElementIndex, string? ChildPropertyKey);
}

public sealed class FieldEntryInfo(FieldInfo member) : EntryInfo
{
    public override Type FieldType => member.FieldType;

    public override object? GetValue(object? target) => member.GetValue(target);

    public override RestorableData SetValue(object? target, object? value)
    {
        // The former value is read before the write, or there would be nothing to go back to.
        var restorable = new RestorableData(this, target, GetValue(target));
        member.SetValue(target, value);
        return restorable;
    }

    public override string ToString() => $"{member.Name} ({nameof(FieldEntryInfo)})";
}

public sealed class PropertyEntryInfo(PropertyInfo property) : EntryInfo
{
    public override Type FieldType => property.PropertyType;

    public override object? GetValue(object? target) => property.GetValue(target);

    public override RestorableData SetValue(object? target, object? value)
    {
        // A revert comes through here too, so the setter runs again with whatever else it does.
        var restorable = new RestorableData(this, target, GetValue(target));
        property.SetValue(target, value);
        return restorable;
    }

    public override string ToString() => $"{property.Name} ({nameof(PropertyEntryInfo)})";
}

/// <summary>Writing calls the method. What it does stays done.</summary>
public sealed class MethodEntryInfo(MethodInfo method) : EntryInfo
{
    public override Type FieldType => typeof(object);

    public override object? GetValue(object? target) => null;

    /// <summary>
    /// The value is ignored, and null tells the caller that there is nothing to restore. Only
    /// exceptions thrown by the invoked method are swallowed; a call that reflection itself
    /// refuses, such as one on a wrong target, still throws.
    /// </summary>
    public override RestorableData? SetValue(object? target, object? value)
    {
        try
        {
            method.Invoke(target, null);
        }
        catch (TargetInvocationException)
        {
            // The row's other members are still to be written.
        }
        return null;
    }

    public override string ToString() => $"{method.Name} ({nameof(MethodEntryInfo)})";
}
