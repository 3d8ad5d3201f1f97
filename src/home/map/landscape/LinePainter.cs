/// <summary>Draws along a line and within it. Distances count from the line to the right, which is outwards on a closed one.</summary>
public readonly ref struct LinePainter(Shape shape, Vector2[] line, Vector2[] normals, bool isClosed, Color tint)
{
    private readonly Shape shape = shape;
    private readonly Vector2[] line = line;
    private readonly Vector2[] normals = normals;
    private readonly bool isClosed = isClosed;
    private readonly Color tint = tint;

    /// <summary>Colours run from one distance to the other.</summary>
    public void Strip(float from, Color fromColor, float to, Color toColor)
    {
        var first = shape.Vertices.Length;
        for (var i = 0; i < line.Length; i++)
        {
            Add(line[i] + normals[i] * from, fromColor);
            Add(line[i] + normals[i] * to, toColor);
        }
        Join(first);
    }

    /// <summary>A line of its own with soft edges.</summary>
    public void Line(float at, float width, float softness, Color color)
    {
        var clear = color with { a = 0 };
        Strip(at - width / 2 - softness, clear, at - width / 2, color);
        Strip(at - width / 2, color, at + width / 2, color);
        Strip(at + width / 2, color, at + width / 2 + softness, clear);
    }

    /// <summary>The side of something that stands so high; what it covers of itself is painted over later.</summary>
    public void Side(float height, Color color, float softness)
    {
        var first = shape.Vertices.Length;
        var down = new Vector2(0, -height);
        var dark = Color.Lerp(color, Color.black, 0.22f) with { a = color.a };
        for (var i = 0; i < line.Length; i++)
        {
            Add(line[i], color);
            Add(line[i] + down, dark);
        }
        Join(first);
        first = shape.Vertices.Length;
        for (var i = 0; i < line.Length; i++)
        {
            Add(line[i] + down, dark);
            Add(line[i] + down + normals[i] * softness, dark with { a = 0 });
        }
        Join(first);
    }

    public void Fill(Func<Vector2, Color> colorAt, float softness)
    {
        var (target, first) = (shape, shape.Vertices.Length);
        foreach (var point in line)
            Add(point, colorAt(point));
        Outline.Triangulate(line, (a, b, c) => target.AddTriangle(first + a, first + b, first + c));
        first = shape.Vertices.Length;
        for (var i = 0; i < line.Length; i++)
        {
            var color = colorAt(line[i]);
            Add(line[i], color);
            Add(line[i] + normals[i] * softness, color with { a = 0 });
        }
        Join(first);
    }

    private void Add(Vector2 place, Color color) => shape.AddCorner(new Vertex(place, default, Vertex.Pack(color * tint)));

    /// <summary>Pairs of corners, from the given one on, become a band.</summary>
    private void Join(int first)
    {
        for (var i = 0; i < (isClosed ? line.Length : line.Length - 1); i++)
        {
            var (here, next) = (first + i * 2, first + (i + 1) % line.Length * 2);
            shape.AddTriangle(here, here + 1, next + 1);
            shape.AddTriangle(here, next + 1, next);
        }
    }
}
