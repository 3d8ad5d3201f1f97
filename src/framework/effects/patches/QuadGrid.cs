/// <summary>
/// Pieces of a surface in rows, which a renderer above draws. A place on the grid is given in pieces: (1.5, 0.5) is the middle of the second one.
/// </summary>
public abstract class QuadGrid : Component
{
    /// <summary>Pieces a row.</summary>
    public int stride = 1;

    [NotStored]
    public float tempZ;

    [NotStored]
    public Transform? root;

    [Flags]
    public enum Quadrant
    {
        None = 0,
        Left = 1,
        Right = 2,
        Up = 4,
        Down = 8,
        Center = 16,
    }

    /// <summary>The surface has to be built anew.</summary>
    public abstract bool dirty { get; set; }

    internal abstract IReadOnlyList<GridQuad?> Pieces { get; }

    /// <summary>The steps from part to part along both sides of a piece.</summary>
    public abstract void GetTesselationStep(out float du, out float dv);

    /// <summary>For a renderer that reads the grid before it has woken.</summary>
    public void AwakePart1() => root = Transform;

    protected override void OnCreated() => AwakePart1();
}

public abstract class QuadGrid<Q> : QuadGrid where Q : GridQuad
{
    // A point on a shared edge belongs to the piece before it.
    private const float EdgeMargin = 0.000001f;

    public Q?[] quads = [];

    private delegate Vector2 Search(Q quad, out float error);

    internal override IReadOnlyList<GridQuad?> Pieces => quads;

    public Q? GetQuad(int x, int y) =>
        x >= 0 && y >= 0 && x < stride && quads.ElementAtOrDefault(x + y * stride) is { disabled: false } quad ? quad : null;

    /// <summary>Which of the pieces around a place are there.</summary>
    public Quadrant GetNeighborInfo(int x, int y) => Flag(x - 1, y, Quadrant.Left) | Flag(x + 1, y, Quadrant.Right)
        | Flag(x, y + 1, Quadrant.Up) | Flag(x, y - 1, Quadrant.Down) | Flag(x, y, Quadrant.Center);

    public int GetWidth() => stride > 0 ? Math.Min(stride, quads.Length) : stride == 0 ? quads.Length : 0;

    public int GetHeight() => stride > 0 ? (quads.Length + stride - 1) / stride : stride == 0 && quads.Length > 0 ? 1 : 0;

    public Vector2 LocalValueAt(float u, float v) => At(u, v, static (quad, u, v) => quad.ValueAt(u, v));

    public Vector2 LocalValueAt(Q quad, float u, float v) => quad.ValueAt(u, v);

    public Vector3 WorldValueAt(float u, float v) => ToWorld(LocalValueAt(u, v));

    public Vector3 WorldValueAt(Q quad, float u, float v) => ToWorld(quad.ValueAt(u, v));

    public Vector2 TexCoordsAt(float u, float v) => At(u, v, static (quad, u, v) => quad.TexCoordsAt(u, v));

    /// <summary>The place whose surface point is nearest.</summary>
    public Vector2 InverseLocalValueAt(Vector2 pos) =>
        Nearest((quad, out error) => quad.InverseValueAt(pos, out error)) ?? Vector2.zero;

    public Vector2 InverseWorldValueAt(Vector3 pos) => InverseLocalValueAt((root ?? Transform).InverseTransformPoint(pos));

    public Vector2 InverseTexCoordsAt(Vector2 uv) =>
        Nearest((quad, out error) => quad.InverseTexCoordsAt(uv, out error)) ?? new Vector2(0.5f, 0.5f);

    private Quadrant Flag(int x, int y, Quadrant flag) => GetQuad(x, y) == null ? Quadrant.None : flag;

    private Vector2 At(float u, float v, Func<Q, float, float, Vector2> value)
    {
        var (x, y) = ((int)(u - EdgeMargin), (int)(v - EdgeMargin));
        return GetQuad(x, y) is { } quad ? value(quad, u - x, v - y) : Vector2.zero;
    }

    private Vector3 ToWorld(Vector2 local) => (root ?? Transform).TransformPoint(local);

    private Vector2? Nearest(Search search)
    {
        Vector2? best = null;
        var least = float.PositiveInfinity;
        for (var x = 0; x < GetWidth(); x++)
            for (var y = 0; y < GetHeight(); y++)
                if (GetQuad(x, y) is { } quad && search(quad, out var error) is var found && error < least)
                    (best, least) = (found + new Vector2(x, y), error);
        return best;
    }
}
