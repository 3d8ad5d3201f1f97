using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// What the engine can destroy: objects, components and assets. A destroyed one stays a usable reference, so never ask
/// <c>is null</c>, <c>?.</c> or <c>??</c> whether it is still there; ask <see cref="Existence.Exists"/>.
/// </summary>
public abstract class EngineObject
{
    private static int lastId;

    /// <summary>Unique while the program runs.</summary>
    public int InstanceId { get; } = Interlocked.Increment(ref lastId);

    public virtual string Name { get; set; } = "";

    /// <summary>True from the call that destroys it, though hooks run and references vanish only at the end of the frame.</summary>
    public bool IsDestroyed { get; internal set; }

    /// <summary>Destroys an object with all below it, a single component or an asset, after a delay in scaled time.</summary>
    public static void Destroy(EngineObject? target, float delay = 0) => Destruction.Request(target, delay);

    /// <summary>Destroys without waiting for the end of the frame.</summary>
    public static void DestroyNow(EngineObject? target) => Destruction.Now(target);

    /// <summary>Copies an object, live or template, with all below it; references among the copies lead to the copies.</summary>
    public static GameObject Instantiate(GameObject original, Transform? parent = null, bool keepWorldPlace = false) =>
        Cloner.Instantiate(original, parent, keepWorldPlace, null, null);

    public static GameObject Instantiate(GameObject original, Vector3 position, Quaternion rotation, Transform? parent = null) =>
        Cloner.Instantiate(original, parent, false, position, rotation);

    /// <summary>Copies the whole object that a component sits on and returns the component's copy.</summary>
    public static T Instantiate<T>(T original, Transform? parent = null, bool keepWorldPlace = false) where T : Component =>
        TwinOf(original, Instantiate(original.GameObject, parent, keepWorldPlace));

    public static T Instantiate<T>(T original, Vector3 position, Quaternion rotation, Transform? parent = null) where T : Component =>
        TwinOf(original, Instantiate(original.GameObject, position, rotation, parent));

    /// <summary>Destroyed components are not copied, so they don't count.</summary>
    private static T TwinOf<T>(T original, GameObject copy) where T : Component =>
        (T)copy.ComponentAt(original.GameObject.Components.TakeWhile(component => component != original).Count(static component => !component.IsDestroyed));

    public override string ToString() => $"{Name} ({GetType().Name})";
}

public static class Existence
{
    /// <summary>Whether a reference leads to something that has not been destroyed. Works on null and through interfaces.</summary>
    public static bool Exists([NotNullWhen(true)] this object? reference) =>
        reference is not (null or EngineObject { IsDestroyed: true });

    /// <summary>The reference itself, or null once it is destroyed.</summary>
    public static T? OrNull<T>(this T? reference) where T : class => reference.Exists() ? reference : null;
}
