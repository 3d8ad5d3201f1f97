using System.Runtime.InteropServices;

/// <summary>
/// Builds a mesh of cells with four corners each, in parts for different materials. What is written again in its old place costs no memory.
/// </summary>
internal sealed class QuadMesh
{
    private readonly List<Vector3> corners = [];
    private readonly List<Vector2> places = [];
    private readonly List<Color> colors = [];
    private readonly List<List<int>> parts = [];
    private int at;

    public int Count => corners.Count / 4;

    /// <summary>Around all cells.</summary>
    public Bounds Bounds => Bounds.Around(CollectionsMarshal.AsSpan(corners));

    /// <summary>Where the cell that begins at a place ends; the last one ends with the piece.</summary>
    public static float Next(float at, float step) => at + step is var next && next > 1 - MathUtil.Epsilon ? 1 : next;

    /// <summary>How many cells a side has.</summary>
    public static int CountSteps(float step)
    {
        var count = 0;
        for (float at = 0; at < 1; at = Next(at, step))
            count++;
        return count;
    }

    public void Clear(int partCount = 1)
    {
        corners.Clear();
        places.Clear();
        colors.Clear();
        parts.Clear();
        for (var i = 0; i < partCount; i++)
            parts.Add([]);
        at = 0;
    }

    /// <summary>What comes next is written over the first cells.</summary>
    public void Rewind() => at = 0;

    /// <summary>These cells stay as they are.</summary>
    public void Skip(int cells) => at += cells;

    /// <summary>The corners are given in rows: first both at the lower end, then both at the upper one.</summary>
    public void Add(int part, ReadOnlySpan<Vector3> cell, ReadOnlySpan<Vector2> uv, Color color)
    {
        while (parts.Count <= part)
            parts.Add([]);
        var first = at++ * 4;
        if (first == corners.Count)
        {
            corners.AddRange(cell);
            places.AddRange(uv);
            colors.AddRange([color, color, color, color]);
            parts[part].AddRange([first, first + 2, first + 1, first + 2, first + 3, first + 1]);
            return;
        }
        cell.CopyTo(CollectionsMarshal.AsSpan(corners)[first..]);
        uv.CopyTo(CollectionsMarshal.AsSpan(places)[first..]);
        CollectionsMarshal.AsSpan(colors).Slice(first, 4).Fill(color);
    }

    public void Move(Vector2 way)
    {
        foreach (ref var corner in CollectionsMarshal.AsSpan(corners))
            corner += (Vector3)way;
    }

    public void Apply(Mesh mesh)
    {
        if (mesh.Vertices.Length != corners.Count || mesh.PartCount != parts.Count)
        {
            mesh.Clear();
            (mesh.Vertices, mesh.Uv, mesh.Colors) = (new Vector3[corners.Count], new Vector2[corners.Count], new Color[corners.Count]);
            mesh.PartCount = parts.Count;
        }
        corners.CopyTo(mesh.Vertices);
        places.CopyTo(mesh.Uv);
        colors.CopyTo(mesh.Colors);
        // Telling the mesh of its own arrays has it read them again.
        mesh.Vertices = mesh.Vertices;
        for (var part = 0; part < parts.Count; part++)
            mesh.SetTriangles(CollectionsMarshal.AsSpan(parts[part]), part);
    }
}
