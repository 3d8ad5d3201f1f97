using System.Numerics;

namespace Engine;

/// <summary>A shape on an object of the world, for rays to hit and others to touch. Nothing falls or bumps by itself.</summary>
public abstract class Collider : Component
{
    /// <summary>Tells what comes into touch with it; see <see cref="IContactHandler"/>.</summary>
    [Stored("trigger")]
    public bool IsTrigger { get; set; }

    /// <summary>How far the shape reaches in its object's own space.</summary>
    public abstract Bounds LocalBounds { get; }

    /// <summary>How far it reaches in the world.</summary>
    public Bounds Bounds => Bounds.Around([FarthestAlong(Vector3.right), FarthestAlong(Vector3.left), FarthestAlong(Vector3.up),
        FarthestAlong(Vector3.down), FarthestAlong(Vector3.forward), FarthestAlong(Vector3.back)]);

    /// <summary>How many lengths of the direction lie before the shape, all in its own space; null if the ray misses it or starts in it.</summary>
    protected internal abstract float? Meets(Vector3 origin, Vector3 direction);

    /// <summary>The point of the shape that lies farthest in a direction, both in its own space.</summary>
    protected abstract Vector3 LocalFarthestAlong(Vector3 direction);

    protected internal override void OnEnabled() => Colliders.Add(this);

    protected internal override void OnDisabled() => Colliders.Remove(this);

    internal float? Meets(Ray ray)
    {
        var toLocal = Transform.WorldToLocal;
        return Meets(System.Numerics.Vector3.Transform(ray.Origin, toLocal), System.Numerics.Vector3.TransformNormal(ray.Direction, toLocal));
    }

    internal Vector3 FarthestAlong(Vector3 direction) =>
        Transform.TransformPoint(LocalFarthestAlong(System.Numerics.Vector3.TransformNormal(direction, Matrix4x4.Transpose(Transform.LocalToWorld))));
}
