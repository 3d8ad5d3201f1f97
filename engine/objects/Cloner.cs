/*
 * Copies a tree of game objects in two passes. CopyTree first builds all objects and sleeping
 * components and notes each original with its copy; FillIn then carries over the stored members,
 * when every reference inside the tree already has a counterpart to lead to. Instantiate goes on
 * to set parent and place, give notice and wake the copy, while CopyTemplate stops after filling
 * in. The notes belong to one copying run, so each run needs a new Cloner.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Copies object trees with their stored values. References among the copied objects lead to the copies, lists and plain data are
/// copied, everything else (assets, objects outside the tree) is shared.
/// </summary>
internal sealed class Cloner
{
    /// <summary>
    /// The answer of IsShared depends on the type alone, so it is worked out by reflection and then
    /// kept for all runs.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, bool> Shared = new();
    /// <summary>
    /// Leads from original to copy by identity, not by Equals. Two fields that hold the same list
    /// thus share one copied list, while two equal but separate lists stay separate.
    /// </summary>
    private readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);
    private readonly List<(Component From, Component To)> components = [];

    public static GameObject Instantiate(GameObject original, Transform? parent, bool keepWorldPlace, Vector3? position, Quaternion? rotation)
    {
        var cloner = new Cloner();
        var copy = cloner.CopyTree(original);
        copy.Name = original.Name + "(Clone)";
        cloner.FillIn();
        copy.Transform.Enter(parent);
        if (keepWorldPlace && parent != null)
        {
            copy.Transform.Rotation = original.Transform.Rotation;
            copy.Transform.Position = original.Transform.Position;
        }
        // Explicit values are written last and so win over the kept world place.
        if (rotation is { } turn)
            copy.Transform.Rotation = turn;
        if (position is { } place)
            copy.Transform.Position = place;
        if (copy.Scene != null)
            SceneManager.TellCopied(cloner.copies);
        // Comes before waking, so that load hooks run ahead of creation hooks.
        copy.TellLoaded();
        // A copy outside any scene stays asleep.
        if (copy.Scene != null)
            Activation.Wake([copy]);
        return copy;
    }

    /// <summary>A copy that is a template itself.</summary>
    public static GameObject CopyTemplate(GameObject original)
    {
        var cloner = new Cloner();
        var copy = cloner.CopyTree(original);
        cloner.FillIn();
        return copy;
    }

    private GameObject CopyTree(GameObject original)
    {
        // The copy takes over ActiveSelf as a flag only; no hook runs until the copy is woken.
        var copy = new GameObject(original.Name, original.Transform is RectTransform, null)
        {
            Tag = original.Tag,
            Layer = original.Layer,
            ActiveSelf = original.ActiveSelf,
        };
        copies.Add(original, copy);
        foreach (var component in original.Components)
        {
            if (component.IsDestroyed)
                continue;
            // The new object already has its transform, so the original's values go into that one
            // instead of a second.
            var twin = component is Transform ? copy.Transform : copy.AddAsleep(component.GetType());
            copies.Add(component, twin);
            components.Add((component, twin));
        }
        foreach (var child in original.Transform.Children)
            if (!child.GameObject.IsDestroyed)
                CopyTree(child.GameObject).Transform.EnterTemplate(copy.Transform);
        return copy;
    }

    private void FillIn()
    {
        // Must wait until the whole tree is built: a member that points to a later sibling would
        // otherwise find no copy and keep pointing at the original.
        foreach (var (from, to) in components)
        {
            (from as IStoreNotices)?.BeforeStore();
            CopyMembers(from, to);
        }
    }

    private void CopyMembers(object from, object to)
    {
        foreach (var member in StoredMembers.Of(from.GetType()))
            member.Set(to, Copy(member.Get(from)));
    }

    private object? Copy(object? value)
    {
        // Checked first, so null and shared values never reach the reflection below.
        if (value == null || Shared.GetOrAdd(value.GetType(), IsShared))
            return value;
        if (copies.TryGetValue(value, out var known))
            return known;
        switch (value)
        {
            // Copied objects were already found above, so what arrives here is an asset or lies
            // outside the copied tree, and the reference is kept.
            case EngineObject:
                return value;
            case Array array:
                var elements = (Array)array.Clone();
                // Noted before the elements are copied, so an array that holds itself, directly or
                // through others, finds this copy and the recursion ends. Lists, tables and plain
                // classes do the same.
                copies.Add(value, elements);
                for (var i = 0; i < array.Length; i++)
                    elements.SetValue(Copy(array.GetValue(i)), i);
                return elements;
            case IList list when value.GetType().IsGenericType:
                var longer = (IList)Activator.CreateInstance(value.GetType())!;
                copies.Add(value, longer);
                foreach (var item in list)
                    longer.Add(Copy(item));
                return longer;
            case IDictionary table when value.GetType().IsGenericType:
                var larger = (IDictionary)Activator.CreateInstance(value.GetType())!;
                copies.Add(value, larger);
                foreach (DictionaryEntry entry in table)
                    larger.Add(Copy(entry.Key)!, Copy(entry.Value));
                return larger;
            default:
                var type = value.GetType();
                // A structure starts as a blank box without its constructor running. Its box has
                // no identity that others could refer to, so it is not noted. Classes are built by
                // a constructor without parameters, private ones included.
                var twin = type.IsValueType ? RuntimeHelpers.GetUninitializedObject(type) : Activator.CreateInstance(type, true)!;
                if (!type.IsValueType)
                    copies.Add(value, twin);
                (value as IStoreNotices)?.BeforeStore();
                CopyMembers(value, twin);
                (twin as IStoreNotices)?.AfterLoad();
                return twin;
        }
    }

    /// <summary>Values that need no copy: texts, numbers, types, plain structures, and classes that nobody could make anew.</summary>
    private static bool IsShared(Type type)
    {
        if (type.IsPrimitive || type.IsEnum || type == typeof(string) || type.IsAssignableTo(typeof(MemberInfo)) || type.IsAssignableTo(typeof(Delegate)))
            return true;
        // A structure made of numbers alone, such as Vector3, passes as it is; one with a string
        // or list field is copied member by member.
        if (type.IsValueType)
            return !HoldsReferences(type);
        if (type.IsArray || type.IsGenericType && (type.IsAssignableTo(typeof(IList)) || type.IsAssignableTo(typeof(IDictionary))))
            return false;
        if (type.IsAssignableTo(typeof(EngineObject)))
            return false;
        // Without a constructor that takes no parameters, Copy could not build a twin, so the
        // instance is shared.
        return type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []) == null;
    }

    /// <summary>
    /// Looks into nested structures as well. A field of the structure's own type is passed over,
    /// since following it would never end.
    /// </summary>
    private static bool HoldsReferences(Type type) =>
        !type.IsPrimitive && !type.IsEnum && type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Any(field => !field.FieldType.IsValueType || field.FieldType != type && HoldsReferences(field.FieldType));
}

/// <summary>For values that prepare themselves before they are copied or stored, and take stock after they were filled in.</summary>
public interface IStoreNotices
{
    /// <summary>
    /// Called on the original, right before its members are read.
    /// </summary>
    void BeforeStore();

    void AfterLoad();
}
