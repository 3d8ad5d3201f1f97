namespace Engine;

/// <summary>A box along the axes of the world, given by its two outermost corners. The default one is empty at the origin.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) * 0.5f;

    public Vector3 Size => Max - Min;

    public static Bounds Around(ReadOnlySpan<Vector3> points)
    {
        if (points.IsEmpty)
            return default;
        Vector3 min = points[0], max = points[0];
        foreach (var point in points[1..])
            (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
        return new Bounds(min, max);
    }

    public Bounds Union(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public bool Contains(Vector3 point) =>
        point.x >= Min.x && point.x <= Max.x && point.y >= Min.y && point.y <= Max.y && point.z >= Min.z && point.z <= Max.z;

    public bool Overlaps(Bounds other) =>
        other.Max.x >= Min.x && other.Min.x <= Max.x && other.Max.y >= Min.y && other.Min.y <= Max.y
        && other.Max.z >= Min.z && other.Min.z <= Max.z;

    /// <summary>The box around this one after it was moved, turned or scaled.</summary>
    public Bounds Transform(in System.Numerics.Matrix4x4 matrix)
    {
        Span<Vector3> corners = stackalloc Vector3[8];
        for (var i = 0; i < 8; i++)
        {
            var corner = new Vector3((i & 1) == 0 ? Min.x : Max.x, (i & 2) == 0 ? Min.y : Max.y, (i & 4) == 0 ? Min.z : Max.z);
            corners[i] = System.Numerics.Vector3.Transform(corner, matrix);
        }
        return Around(corners);
    }
}
