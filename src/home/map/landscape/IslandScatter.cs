/// <summary>Strews small things over a piece of land, always in the same places, and leaves the way over the island free.</summary>
public class IslandScatter : Graphic
{
    private const int TriesForEach = 12;

    public IslandLand? land;
    public IslandTrail? trail;
    public Sprite[] pictures = [];
    public int count = 40;
    public int seed = 1;

    /// <summary>To the edge of the land, and to the way.</summary>
    public float distance = 40;

    public IslandScatter() => RaycastTarget = false;

    protected override void FillMesh(ShapeMesh mesh)
    {
        if (!land.Exists() || pictures.Length == 0)
            return;
        var (line, way) = (land.Line, trail.OrNull()?.Way ?? []);
        var (min, max) = (line.Aggregate(Vector2.Min), line.Aggregate(Vector2.Max));
        var chance = new Random(seed);
        var places = new List<Vector2>();
        for (var tries = count * TriesForEach; places.Count < count && tries > 0; tries--)
        {
            var place = new Vector2(Maths.Lerp(min.x, max.x, chance.NextSingle()), Maths.Lerp(min.y, max.y, chance.NextSingle()));
            if (Outline.Contains(line, place) && !IsNear(line, place, distance) && !IsNear(way, place, distance) && !IsNear(places, place, distance))
                places.Add(place);
        }
        // What lies further up is behind.
        foreach (var place in places.OrderByDescending(static place => place.y))
        {
            var picture = pictures[chance.Next(pictures.Length)];
            var size = picture.Size * 100 * Maths.Lerp(0.75f, 1.1f, chance.NextSingle());
            mesh.Begin(picture.Texture).AddSprite(picture, new Rect(place.x - size.x / 2, place.y, size.x, size.y), Vertex.Pack(Color));
        }
    }

    private static bool IsNear(IEnumerable<Vector2> points, Vector2 place, float distance) =>
        points.Any(point => (point - place).sqrMagnitude < distance * distance);
}
