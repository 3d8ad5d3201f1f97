/*
 * A box along its own axes, which meets a ray by narrowing the stretch of it that lies between
 * each pair of opposite sides.
 */
namespace Engine;

public sealed class BoxCollider : Collider
{
    [Stored("center")]
    public Vector3 Center { get; set; }

    [Stored("size")]
    public Vector3 Size { get; set; } = Vector3.one;

    public override Bounds LocalBounds => new(Center - Size / 2, Center + Size / 2);

    protected internal override float? Meets(Vector3 origin, Vector3 direction)
    {
        var (enters, leaves) = (float.NegativeInfinity, float.PositiveInfinity);
        var box = LocalBounds;
        for (var axis = 0; axis < 3; axis++)
        {
            var (near, far) = (box.Min[axis] - origin[axis], box.Max[axis] - origin[axis]);
            // A ray parallel to these sides never crosses them, and dividing by 0 could give NaN.
            if (direction[axis] == 0)
            {
                if (near > 0 || far < 0)
                    return null;
                continue;
            }
            (near, far) = (near / direction[axis], far / direction[axis]);
            enters = MathF.Max(enters, MathF.Min(near, far));
            leaves = MathF.Min(leaves, MathF.Max(near, far));
        }
        // In multiples of direction: from z = -5 along (0, 0, 1), a unit box at the origin gives
        // 4.5. A start inside makes enters negative, hence null.
        return enters >= 0 && enters <= leaves ? enters : null;
    }

    protected override Vector3 LocalFarthestAlong(Vector3 direction) =>
        Center + Vector3.Scale(Size / 2, new Vector3(MathF.Sign(direction.x), MathF.Sign(direction.y), MathF.Sign(direction.z)));
}
