/// <summary>Makes meshes from curves.</summary>
public static class MeshHelper
{
    private const float Axis = 0.5f;
    private const float NoLength = 0.00001f;

    /// <summary>
    /// A tube around a curve, which doesn't twist on its way. The first and the last corner of a ring lie in one place, so that a picture can
    /// wrap around it.
    /// </summary>
    /// <param name="spline">In the world.</param>
    /// <param name="root">The object that shows the tube.</param>
    /// <param name="resolutionAlong">The number of rings.</param>
    /// <param name="resolutionAround">The number of corners of a ring.</param>
    /// <param name="flipNormals">To look at it from inside.</param>
    public static Mesh ExtrudeSpline(Parametric<Vector3> spline, GameObject root, int resolutionAlong, int resolutionAround, float radius,
        float uStart, float uEnd, bool flipNormals)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(resolutionAlong, 1);
        ArgumentOutOfRangeException.ThrowIfLessThan(resolutionAround, 1);
        var (rings, around) = MathUtil.NearZero(radius) ? (2, 2) : (resolutionAlong, resolutionAround);
        var (vertices, normals, uv) = (new Vector3[rings * around], new Vector3[rings * around], new Vector2[rings * around]);
        var direction = spline.GetDirectionAt(uStart);
        var side = Normalize(Vector3.Cross(direction, MathF.Abs(direction.y) > Axis ? Vector3.forward : Vector3.up));
        for (var ring = 0; ring < rings; ring++)
        {
            var along = rings > 1 ? ring / (rings - 1f) : 0;
            var at = uStart + (uEnd - uStart) * along;
            if (ring > 0)
                (side, direction) = Carry(side, direction, spline.GetDirectionAt(at));
            var (middle, other) = (spline.GetPositionAt(at), Vector3.Cross(direction, side));
            for (var i = 0; i < around; i++)
            {
                var across = around > 1 ? i / (around - 1f) : 0;
                var (sin, cos) = MathF.SinCos(across * MathF.Tau);
                var outwards = side * cos + other * sin;
                var corner = ring * around + i;
                vertices[corner] = root.Transform.InverseTransformPoint(middle + outwards * radius);
                normals[corner] = root.Transform.InverseTransformDirection(flipNormals ? -outwards : outwards);
                uv[corner] = new Vector2(along, across);
            }
        }
        var mesh = new Mesh { Vertices = vertices, Normals = normals, Uv = uv };
        mesh.SetTriangles(Connect(rings, around, flipNormals));
        return root.GetOrAddComponent<MeshRenderer>().Mesh = mesh;
    }

    /// <summary>Turns the frame of a ring no more than the curve itself turns.</summary>
    private static (Vector3 Side, Vector3 Direction) Carry(Vector3 side, Vector3 from, Vector3 to)
    {
        var turned = Normalize(Quaternion.FromToRotation(from, to) * side);
        return (Vector3.Cross(Vector3.Cross(to, turned), to), to);
    }

    private static Vector3 Normalize(Vector3 way) => way.magnitude is > NoLength and var length ? way / length : Vector3.zero;

    private static int[] Connect(int rings, int around, bool flip)
    {
        var triangles = new List<int>();
        for (var ring = 0; ring < rings - 1; ring++)
            for (var i = 0; i < around - 1; i++)
            {
                var (a, b) = (ring * around + i, (ring + 1) * around + i);
                triangles.AddRange(flip ? [a, b + 1, a + 1, a, b, b + 1] : [a, a + 1, b + 1, a, b + 1, b]);
            }
        return [.. triangles];
    }
}
