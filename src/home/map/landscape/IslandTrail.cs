using System.Globalization;

/// <summary>
/// The way over an island. From the places of its levels it makes their nodes and, below itself, the dots between them; the trodden ground under
/// the dots shows from the start.
/// </summary>
public class IslandTrail : Graphic
{
    private const int StepsBetweenLevels = 24;

    /// <summary>The places of the levels in their order, in the space of <see cref="nodeParent"/>.</summary>
    public Vector2[] levels = [];
    public RectTransform? nodeParent;
    public GameObject? nodeTemplate;
    public GameObject? dotTemplate;

    /// <summary>Between two dots, and between a node's middle and the first one.</summary>
    public float dotDistance = 25;
    public float nodeRadius = 48;

    public float width = 30;

    public Vector2[] Way => Outline.Open(levels);

    public IslandTrail() => RaycastTarget = false;

    public void Generate(IslandInfo? island)
    {
        var way = Outline.Open(levels, StepsBetweenLevels);
        for (var i = 0; i < levels.Length; i++)
        {
            var level = (island?.startLevelNum ?? 1) + i;
            if (level > island?.endLevelNum)
                return;
            var node = Instantiate(nodeTemplate!, nodeParent!);
            node.Name = Named("LevelNode", level);
            node.RectTransform.AnchoredPosition = levels[i];
            if (i > 0)
                LayDots(Named("Path", level), way.AsSpan((i - 1) * StepsBetweenLevels, StepsBetweenLevels + 1));
        }
    }

    protected override void FillMesh(ShapeMesh mesh)
    {
        if (levels.Length < 2)
            return;
        var way = Way;
        new LinePainter(mesh.Begin(null), way, Outline.Normals(way, false), false, Color.white).Line(0, width * 0.55f, width * 0.3f, Color);
    }

    private void LayDots(string name, ReadOnlySpan<Vector2> way)
    {
        var path = new GameObject(name, typeof(RectTransform));
        path.Transform.SetParent(Transform, false);
        var length = 0f;
        for (var i = 1; i < way.Length; i++)
            length += Vector2.Distance(way[i - 1], way[i]);
        var count = Math.Max(1, (int)MathF.Round((length - 2 * nodeRadius) / dotDistance) + 1);
        var step = count == 1 ? 0 : (length - 2 * nodeRadius) / (count - 1);
        for (var i = 0; i < count; i++)
        {
            var dot = Instantiate(dotTemplate!, path.Transform);
            dot.Name = string.Create(CultureInfo.InvariantCulture, $"dot_{i:00}");
            dot.RectTransform.AnchoredPosition = PointAt(way, count == 1 ? length / 2 : nodeRadius + i * step);
            dot.SetActive(false);
        }
    }

    private static Vector2 PointAt(ReadOnlySpan<Vector2> way, float distance)
    {
        for (var i = 1; i < way.Length; i++)
        {
            var piece = Vector2.Distance(way[i - 1], way[i]);
            if (distance <= piece)
                return Vector2.Lerp(way[i - 1], way[i], distance / piece);
            distance -= piece;
        }
        return way[^1];
    }

    private static string Named(string kind, int level) => string.Create(CultureInfo.InvariantCulture, $"{kind}_{level}");
}
