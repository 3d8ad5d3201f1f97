/// <summary>The planks, which lie along the curve.</summary>
public partial class Bridge
{
    private const float Rounding = 0.00001f;

    /// <summary>One plank at rest.</summary>
    public Vector3 meshScale = Vector3.one;

    /// <summary>Its y axis lies along the bridge, its x axis points down. Without one, planks are flat.</summary>
    [OptionalReference]
    public Mesh? mesh;

    [OptionalReference]
    public Material? material;
    public float initialSeparation = 0.5f;
    public Vector3 forwardAxis = Vector3.left;
    public float rotationAngle = 90;
    public Vector3 rotationAxis = Vector3.up;

    /// <summary>Planks turn with the curve.</summary>
    public bool faceNormal = true;

    /// <summary>More of the bridge is drawn than the screen shows.</summary>
    public float cullOnscreenLeftOffset;
    public float cullOnscreenRightOffset;

    private readonly List<MeshRenderer> planks = [];

    protected override void OnStep()
    {
        if (material == null)
            return;
        mesh ??= FlatPlank();
        var used = 0;
        var (screen, margin, middle) = (PlanarStream.GetWorldBoundsOfScreen(surface.worldOffsetToCenter), 2 * initialSeparation, surface.worldOffsetToCenter);
        var left = MathUtil.Max(-1, surface.WorldToLocalX(screen.Min.x - margin + cullOnscreenLeftOffset));
        var right = MathUtil.Min(1, surface.WorldToLocalX(screen.Max.x + margin + cullOnscreenRightOffset));
        var count = (int)MathF.Ceiling(width / initialSeparation) + 1;
        var (first, end) = ((int)MathF.Floor(count * 0.5f * (left + 1) + Rounding), (int)MathF.Ceiling(count * 0.5f * (right + 1) - Rounding));
        var before = Vector3.zero;
        for (var i = first; i < end; i++)
        {
            var localX = 2f / count * i - 1;
            var place = new Vector3(surface.LocalToWorldX(localX), surface.LocalToWorldY(surface.GetLocalYAt(localX)), middle.z);
            if (i > first && place.y <= screen.Max.y + margin && place.y >= screen.Min.y - margin)
                Place(used++, place, localX, Vector3.Distance(before, place) / (place.x - before.x));
            before = place;
        }
        foreach (var plank in planks.Skip(used))
            plank.Enabled = false;
    }

    private Mesh FlatPlank()
    {
        const float thickness = 0.1f;
        var (half, cells, plank) = (initialSeparation * 0.45f, new QuadMesh(), new Mesh());
        cells.Add(0, [new(-thickness, -half), new(thickness, -half), new(-thickness, half), new(thickness, half)],
            [Vector2.up, Vector2.zero, Vector2.one, Vector2.right], Color.white);
        cells.Apply(plank);
        return plank;
    }

    private void Place(int number, Vector3 place, float localX, float stretch)
    {
        if (number == planks.Count)
        {
            var made = new GameObject("Plank") { Layer = GameObject.Layer }.AddComponent<MeshRenderer>();
            made.Transform.SetParent(Transform, false);
            (made.Mesh, made.Material) = (mesh, material!);
            planks.Add(made);
        }
        var plank = planks[number];
        plank.Enabled = true;
        plank.Transform.Position = place;
        plank.Transform.LocalScale = meshScale * stretch;
        plank.Transform.Rotation =
            Quaternion.LookRotation(faceNormal ? surface.GetNormalAt(localX) : Vector3.up, forwardAxis) * Quaternion.AngleAxis(rotationAngle, rotationAxis);
    }
}
