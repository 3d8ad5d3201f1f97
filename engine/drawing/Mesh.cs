namespace Engine;

/// <summary>
/// Corners and triangles that change at run time, in one part for each material. Where the number of corners grows, set them before the
/// triangles; where it shrinks, after them.
/// </summary>
public sealed class Mesh : EngineObject
{
    private Vertex[] corners = [];
    private Vector3[] vertices = [];
    private Vector2[] uv = [];
    private Color[] colors = [];
    private ushort[][] parts = [[]];
    private Bounds? bounds;
    private bool isStale = true;

    public Vector3[] Vertices
    {
        get => vertices;
        set
        {
            (vertices, isStale) = (value, true);
            bounds = null;
        }
    }

    /// <summary>Places in the texture, y from the bottom; one for each corner, or none.</summary>
    public Vector2[] Uv
    {
        get => uv;
        set => (uv, isStale) = (value, true);
    }

    /// <summary>One for each corner, or none for white.</summary>
    public Color[] Colors
    {
        get => colors;
        set => (colors, isStale) = (value, true);
    }

    /// <summary>Which way the surface looks at each corner. Nothing here is lit; they are for those who ask.</summary>
    public Vector3[] Normals { get; set; } = [];

    /// <summary>What all corners tell the effect; without it, each tells its place in the texture. Letters need <see cref="Effects.Lettering"/>.</summary>
    public Vector4? Extra
    {
        get;
        set => (field, isStale) = (value, true);
    }

    public int PartCount
    {
        get => parts.Length;
        set
        {
            var old = parts.Length;
            Array.Resize(ref parts, value);
            for (var i = old; i < value; i++)
                parts[i] = [];
        }
    }

    /// <summary>Around all corners, unless it was set to something else. Its centre decides the depth.</summary>
    public Bounds Bounds
    {
        get => bounds ??= Bounds.Around(vertices);
        set => bounds = value;
    }

    /// <summary>Three numbers of corners for each triangle.</summary>
    public void SetTriangles(ReadOnlySpan<int> triangles, int part = 0)
    {
        if (triangles.Length % 3 != 0)
            throw new ArgumentException("A triangle has three corners", nameof(triangles));
        if (parts[part].Length != triangles.Length)
            parts[part] = new ushort[triangles.Length];
        for (var i = 0; i < triangles.Length; i++)
            parts[part][i] = (uint)triangles[i] < (uint)vertices.Length
                ? (ushort)triangles[i]
                : throw new ArgumentOutOfRangeException(nameof(triangles), $"There is no corner {triangles[i]}");
    }

    public int[] GetTriangles(int part = 0) => Array.ConvertAll(parts[part], static corner => (int)corner);

    public void Clear()
    {
        (Vertices, Uv, Colors) = ([], [], []);
        parts = [[]];
    }

    internal ReadOnlySpan<ushort> IndicesOf(int part) => parts[part];

    internal ReadOnlySpan<Vertex> Corners
    {
        get
        {
            if (!isStale)
                return corners;
            isStale = false;
            if (corners.Length != vertices.Length)
                corners = new Vertex[vertices.Length];
            for (var i = 0; i < corners.Length; i++)
            {
                var place = i < uv.Length ? uv[i] : Vector2.zero;
                corners[i] = new Vertex(
                    vertices[i],
                    new Vector2(place.x, 1 - place.y),
                    i < colors.Length ? Vertex.Pack(colors[i]) : uint.MaxValue,
                    Extra ?? new Vector4(place.x, place.y, 1, 1));
            }
            return corners;
        }
    }
}
