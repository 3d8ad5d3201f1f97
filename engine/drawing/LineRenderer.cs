using System.Numerics;

namespace Engine;

/// <summary>Draws a line through points, always with its broad side to the camera, with smooth edges.</summary>
public sealed class LineRenderer : Renderer
{
    /// <summary>A corner as sharp as this is cut instead of running into a long tip.</summary>
    private const float LongestTip = 2;

    public Vector3[] Points = [];

    /// <summary>How many of the points count; -1 for all.</summary>
    public int Count = -1;

    /// <summary>In the space of the points.</summary>
    public float Width = 0.1f;

    /// <summary>Multiplies the width from the beginning, 0, to the end, 1.</summary>
    public Curve? WidthCurve;

    public Color StartColor = Color.white;
    public Color EndColor = Color.white;

    /// <summary>The points are places in the world, wherever the object stands.</summary>
    public bool UsesWorldSpace = true;

    /// <summary>The last point is joined to the first.</summary>
    public bool Loops;

    /// <summary>World units along the line that one copy of the texture takes; 0 stretches a single one.</summary>
    public float TextureLength;

    private readonly Shape shape = new();

    public override Bounds Bounds
    {
        get
        {
            var around = Bounds.Around(Used);
            var half = new Vector3(Width, Width, Width) / 2;
            around = new Bounds(around.Min - half, around.Max + half);
            return UsesWorldSpace ? around : around.Transform(Transform.LocalToWorld);
        }
    }

    protected override Vector3 Center => Bounds.Center;

    private ReadOnlySpan<Vector3> Used => Count < 0 ? Points : Points.AsSpan(0, Math.Min(Count, Points.Length));

    public void SetPoints(ReadOnlySpan<Vector3> points)
    {
        if (Points.Length < points.Length)
            Points = new Vector3[points.Length];
        points.CopyTo(Points);
        Count = points.Length;
    }

    protected internal override void Draw(DrawList list)
    {
        var points = Used;
        if (points.Length < 2 || list.Camera is not { } camera)
            return;
        shape.Clear();
        var length = LengthOf(points);
        var steps = Loops ? points.Length + 1 : points.Length;
        var passed = 0f;
        for (var i = 0; i < steps; i++)
        {
            var point = At(points, i);
            if (i > 0)
                passed += Vector3.Distance(At(points, i - 1), point);
            AddSection(camera, point, Across(camera, points, i), length == 0 ? 0 : passed / length, passed);
            if (i > 0)
                Join(i * 4);
        }
        list.Add(KeyFor(list), Material, Material.Texture, shape.Vertices, shape.Indices, Matrix4x4.Identity);
    }

    /// <summary>A cut through the line: the full colour in the middle, and half a pixel on either side to fade out.</summary>
    private void AddSection(Camera camera, Vector3 point, Vector3 across, float part, float passed)
    {
        var half = Width * (WidthCurve?.Evaluate(part) ?? 1) * (UsesWorldSpace ? 1 : Transform.LossyScale.x) / 2;
        var pixel = camera.HalfHeightAt(camera.DistanceTo(point)) / Math.Max(1, Screen.Height);
        var color = Vertex.Pack(Color.Lerp(StartColor, EndColor, part));
        var along = TextureLength > 0 ? passed / TextureLength : part;
        ReadOnlySpan<float> sides = [-half - pixel, -MathF.Max(0, half - pixel), MathF.Max(0, half - pixel), half + pixel];
        for (var i = 0; i < 4; i++)
        {
            var side = half == 0 ? 0.5f : Math.Clamp(0.5f + sides[i] / half / 2, 0, 1);
            var place = point + across * sides[i];
            shape.AddCorner(new Vertex(place, new Vector2(along, 1 - side), i is 0 or 3 ? 0 : color, new Vector4(part, side, 1, 1)));
        }
    }

    private void Join(int first)
    {
        for (var i = first; i < first + 3; i++)
        {
            shape.AddTriangle(i - 4, i, i - 3);
            shape.AddTriangle(i - 3, i, i + 1);
        }
    }

    /// <summary>The direction from the middle of the line to its left edge, longer than 1 in corners so that the width stays even.</summary>
    private Vector3 Across(Camera camera, ReadOnlySpan<Vector3> points, int index)
    {
        var toEye = camera.Orthographic ? -camera.Transform.Forward : (camera.Transform.Position - At(points, index)).normalized;
        var last = points.Length - 1;
        var before = Side(index > 0 || Loops ? At(points, index) - At(points, index == 0 ? last : index - 1) : Vector3.zero, toEye);
        var after = Side(index < last || Loops ? At(points, index + 1) - At(points, index) : Vector3.zero, toEye);
        if (before == Vector3.zero || after == Vector3.zero)
            return before + after;
        var middle = (before + after).normalized;
        var stretch = Vector3.Dot(middle, after);
        return middle * MathF.Min(LongestTip, stretch > 0 ? 1 / stretch : LongestTip);
    }

    private static Vector3 Side(Vector3 along, Vector3 toEye) => Vector3.Cross(toEye, along).normalized;

    private Vector3 At(ReadOnlySpan<Vector3> points, int index)
    {
        var point = points[index % points.Length];
        return UsesWorldSpace ? point : Transform.TransformPoint(point);
    }

    private float LengthOf(ReadOnlySpan<Vector3> points)
    {
        var length = 0f;
        for (var i = Loops ? 0 : 1; i < points.Length; i++)
            length += Vector3.Distance(At(points, i == 0 ? points.Length - 1 : i - 1), At(points, i));
        return length;
    }
}
