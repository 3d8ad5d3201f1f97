using System.Numerics;

namespace Engine;

/// <summary>Place, rotation and scale of an object below its parent, and the order of its children.</summary>
public class Transform : Component
{
    private readonly List<Transform> children = [];

    [Stored("position")]
    protected Vector3 localPosition;

    [Stored("rotation")]
    private Quaternion localRotation = Quaternion.identity;

    [Stored("scale")]
    private Vector3 localScale = Vector3.one;

    private Matrix4x4 toWorld;
    private bool worldIsStale = true;

    public Transform? Parent { get; private set; }

    public ObjectList<Transform> Children => new(children);

    public int ChildCount => children.Count;

    public Transform Root => Parent?.Root ?? this;

    /// <summary>Grows with every change of the place in the world, so that others can tell whether to look again.</summary>
    public int Version { get; private set; }

    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            MarkMoved();
        }
    }

    /// <summary>In degrees; see <see cref="Quaternion.Euler(Vector3)"/>.</summary>
    public Vector3 LocalEulerAngles
    {
        get => localRotation.eulerAngles;
        set => LocalRotation = Quaternion.Euler(value);
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get
        {
            var matrix = LocalToWorld;
            return new Vector3(matrix.M41, matrix.M42, matrix.M43);
        }
        set => LocalPosition = Parent == null ? value : Parent.InverseTransformPoint(value);
    }

    public Quaternion Rotation
    {
        get => Parent == null ? localRotation : Parent.Rotation * localRotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 EulerAngles
    {
        get => Rotation.eulerAngles;
        set => Rotation = Quaternion.Euler(value);
    }

    /// <summary>The scale in the world; exact as long as no parent is both turned and unevenly scaled.</summary>
    public Vector3 LossyScale => Parent == null ? localScale : Vector3.Scale(Parent.LossyScale, localScale);

    public Vector3 Forward
    {
        get => Rotation * Vector3.forward;
        set => Rotation = Quaternion.LookRotation(value);
    }

    public Vector3 Right
    {
        get => Rotation * Vector3.right;
        set => Rotation = Quaternion.FromToRotation(Vector3.right, value);
    }

    public Vector3 Up
    {
        get => Rotation * Vector3.up;
        set => Rotation = Quaternion.FromToRotation(Vector3.up, value);
    }

    /// <summary>Row vectors: a local point times this matrix is the world point.</summary>
    public ref readonly Matrix4x4 LocalToWorld
    {
        get
        {
            if (worldIsStale)
            {
                worldIsStale = false;
                // Flat things are often scaled by two numbers; their depth has to stay, or there is no way back from the world.
                var depth = localScale.z == 0 ? 1 : localScale.z;
                toWorld = Matrix4x4.CreateScale(localScale.x, localScale.y, depth) * Matrix4x4.CreateFromQuaternion(localRotation);
                toWorld.Translation = LocalPosition;
                if (Parent != null)
                    toWorld *= Parent.LocalToWorld;
            }
            return ref toWorld;
        }
    }

    public Matrix4x4 WorldToLocal => Matrix4x4.Invert(LocalToWorld, out var inverse) ? inverse : Matrix4x4.Identity;

    public Vector3 TransformPoint(Vector3 local) => System.Numerics.Vector3.Transform(local, LocalToWorld);

    public Vector3 InverseTransformPoint(Vector3 world) => System.Numerics.Vector3.Transform(world, WorldToLocal);

    public Vector3 InverseTransformDirection(Vector3 world) => Quaternion.Inverse(Rotation) * world;

    public Vector3 TransformVector(Vector3 local) => System.Numerics.Vector3.TransformNormal(local, LocalToWorld);

    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null)
                return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Parent.OnChildrenChanged();
        }
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public Transform GetChild(int index) => children[index];

    /// <summary>A descendant by path, "panel/button", inactive ones included.</summary>
    public Transform? Find(string path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path.AsSpan() : path.AsSpan(0, slash);
        foreach (var child in children)
            if (!child.IsDestroyed && name.SequenceEqual(child.GameObject.Name))
            {
                if (slash < 0)
                    return child;
                if (child.Find(path[(slash + 1)..]) is { } found)
                    return found;
            }
        return null;
    }

    public bool IsChildOf(Transform other)
    {
        for (var at = this; at != null; at = at.Parent)
            if (at == other)
                return true;
        return false;
    }

    /// <summary>Moves the object below another one, or to the root of its scene, keeping its place in the world or below its parent.</summary>
    public void SetParent(Transform? parent, bool keepWorldPlace = true)
    {
        if (parent == Parent)
            return;
        if (parent != null && parent.IsChildOf(this))
            throw new ArgumentException($"{GameObject.Name} cannot go below itself");
        var (position, rotation, scale) = (Position, Rotation, LossyScale);
        Leave();
        Enter(parent);
        // A rectangle's place counts from its parent's anchors, so it must know the new ones first.
        (this as RectTransform)?.MarkStale();
        if (keepWorldPlace)
        {
            Rotation = rotation;
            LocalScale = parent == null ? scale : Divide(scale, parent.LossyScale);
            Position = position;
        }
        MarkMoved();
        Activation.Refresh(GameObject);
        TellParentChanged(this);
    }

    /// <summary>Hangs the object below another one before it has woken, so no hook runs.</summary>
    internal void Enter(Transform? parent)
    {
        Parent = parent;
        if (parent == null)
        {
            (GameObject.Scene ?? SceneManager.ActiveScene).Add(GameObject);
            return;
        }
        parent.children.Add(this);
        SetScene(GameObject, parent.GameObject.Scene);
        parent.OnChildrenChanged();
    }

    internal void EnterTemplate(Transform parent)
    {
        Parent = parent;
        parent.children.Add(this);
    }

    internal void Detach()
    {
        if (Parent == null)
            return;
        Parent.children.Remove(this);
        Parent.OnChildrenChanged();
        Parent = null;
    }

    internal static void SetScene(GameObject target, Scene? scene)
    {
        target.Scene = scene;
        foreach (var child in target.Transform.children)
            SetScene(child.GameObject, scene);
    }

    protected void MarkMoved()
    {
        Version++;
        if (worldIsStale)
            return;
        worldIsStale = true;
        foreach (var child in children)
            child.MarkMoved();
    }

    protected internal virtual void OnChildrenChanged()
    {
    }

    /// <summary>Its object was switched on or off by itself, not with one above it.</summary>
    protected internal virtual void OnSwitched()
    {
    }

    private void Leave()
    {
        if (Parent != null)
            Detach();
        else
            GameObject.Scene?.Remove(GameObject);
    }

    private static void TellParentChanged(Transform at)
    {
        foreach (var component in at.GameObject.Components)
            if ((HookMasks.MaskOf(component) & HookMask.ParentChanged) != 0)
                Guard.Run(component, static c => c.OnParentChanged());
        foreach (var child in at.children)
            TellParentChanged(child);
    }

    private static Vector3 Divide(Vector3 a, Vector3 b) =>
        new(b.x == 0 ? a.x : a.x / b.x, b.y == 0 ? a.y : a.y / b.y, b.z == 0 ? a.z : a.z / b.z);
}
