namespace Engine;

/// <summary>An upright cylinder between two half balls.</summary>
public sealed class CapsuleCollider : Collider
{
    [Stored("center")]
    public Vector3 Center { get; set; }

    [Stored("radius")]
    public float Radius { get; set; } = 0.5f;

    /// <summary>With both half balls.</summary>
    [Stored("height")]
    public float Height { get; set; } = 1;

    public override Bounds LocalBounds => new(Center - new Vector3(Radius, Height / 2, Radius), Center + new Vector3(Radius, Height / 2, Radius));

    /// <summary>From the middle to the centre of each ball.</summary>
    private Vector3 Arm => new(0, MathF.Max(0, Height / 2 - Radius), 0);

    protected internal override float? Meets(Vector3 origin, Vector3 direction)
    {
        var (start, arm) = (origin - Center, Arm);
        var nearest = new Vector3(0, Math.Clamp(start.y, -arm.y, arm.y), 0);
        if (Vector3.Distance(start, nearest) < Radius)
            return null;
        // On its way in, a ray meets the side before the balls within it.
        var (flatStart, flatDirection) = (start with { y = 0 }, direction with { y = 0 });
        var side = flatDirection.sqrMagnitude > 0 ? SphereCollider.Meets(flatStart, flatDirection, Radius) : null;
        if (side is { } enters && MathF.Abs(start.y + direction.y * enters) <= arm.y)
            return enters;
        return (SphereCollider.Meets(start - arm, direction, Radius), SphereCollider.Meets(start + arm, direction, Radius)) switch
        {
            ({ } upper, { } lower) => MathF.Min(upper, lower),
            var (upper, lower) => upper ?? lower,
        };
    }

    protected override Vector3 LocalFarthestAlong(Vector3 direction) => Center + Arm * MathF.Sign(direction.y) + direction.normalized * Radius;
}
