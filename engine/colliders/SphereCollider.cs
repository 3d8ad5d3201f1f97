/*
 * A ball in its object's own space, where the base class asks it for ray hits and farthest points.
 */
namespace Engine;

public sealed class SphereCollider : Collider
{
    [Stored("center")]
    public Vector3 Center { get; set; }

    [Stored("radius")]
    public float Radius { get; set; } = 0.5f;

    public override Bounds LocalBounds => new(Center - Vector3.one * Radius, Center + Vector3.one * Radius);

    protected internal override float? Meets(Vector3 origin, Vector3 direction) => Meets(origin - Center, direction, Radius);

    protected override Vector3 LocalFarthestAlong(Vector3 direction) => Center + direction.normalized * Radius;

    /// <summary>Where a ray enters a ball around the origin, in lengths of its direction.</summary>
    internal static float? Meets(Vector3 origin, Vector3 direction, float radius)
    {
        // Solves a·t² + 2b·t + c = 0 for the nearer root. From (0, 0, -2) along (0, 0, 1) with
        // radius 0.5, b is -2, c 3.75 and root 0.25, so it enters at 1.5.
        var (a, b, c) = (direction.sqrMagnitude, Vector3.Dot(origin, direction), origin.sqrMagnitude - radius * radius);
        var root = b * b - a * c;
        return root >= 0 && (-b - MathF.Sqrt(root)) / a is >= 0 and var enters ? enters : null;
    }
}
