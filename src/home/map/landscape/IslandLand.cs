/// <summary>
/// A piece of land or water with a smooth outline: sand, grass, a plateau, a lagoon. Its colours run from its highest to its lowest point.
/// What has no colour is not drawn.
/// </summary>
public class IslandLand : Graphic
{
    private const float Softness = 1.4f;

    /// <summary>A few points around it, in its own space. Bays have to be wider than twice what lies around the land.</summary>
    public Vector2[] outline = [];

    /// <summary>Takes the outline of another piece.</summary>
    public IslandLand? like;

    public Color top = Color.clear;
    public Color bottom = Color.clear;

    /// <summary>A light line along the inner edge.</summary>
    public Color edge = Color.clear;
    public float edgeWidth = 5;

    /// <summary>What is seen of its side, and how high it stands.</summary>
    public Color side = Color.clear;
    public float height;

    /// <summary>Around it, fading outwards: shallow water, or a shadow.</summary>
    public Color glow = Color.clear;
    public float glowWidth = 60;

    /// <summary>A line around it at some distance: foam.</summary>
    public Color ring = Color.clear;
    public float ringDistance = 14;
    public float ringWidth = 5;

    public IslandLand() => RaycastTarget = false;

    public Vector2[] Line => Outline.Closed(Points);

    private Vector2[] Points => like.Exists() ? like.Points : outline;

    protected override void FillMesh(ShapeMesh mesh)
    {
        if (Points.Length < 3)
            return;
        var line = Line;
        var painter = new LinePainter(mesh.Begin(null), line, Outline.Normals(line, true), true, Color);
        if (glow.a > 0)
        {
            painter.Strip(-Softness, glow, glowWidth * 0.35f, Faded(glow, 0.5f));
            painter.Strip(glowWidth * 0.35f, Faded(glow, 0.5f), glowWidth, Faded(glow, 0));
        }
        if (ring.a > 0)
            painter.Line(ringDistance, ringWidth, Softness, ring);
        if (height != 0)
            painter.Side(height, side, Softness);
        if (top.a <= 0)
            return;
        var (low, high) = (line.Min(static point => point.y), line.Max(static point => point.y));
        painter.Fill(point => Color.Lerp(bottom, top, (point.y - low) / (high - low)), Softness);
        if (edge.a > 0)
            painter.Strip(-edgeWidth, Faded(edge, 0), 0, edge);
    }

    private static Color Faded(Color color, float share) => color with { a = color.a * share };
}
