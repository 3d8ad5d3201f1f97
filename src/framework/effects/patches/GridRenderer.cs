using System.Numerics;
using Vector2 = Engine.Vector2;
using Vector3 = Engine.Vector3;

/// <summary>
/// Draws all grids of one kind below it as one mesh, the farthest first, each piece cut into as many cells as its grid says. A grid below a
/// second renderer belongs to that one.
/// </summary>
public abstract class GridRenderer<G> : Component where G : QuadGrid
{
    private const float NoticedWay = 0.001f;

    /// <summary>Keeps grids of the same depth in their order.</summary>
    private const float OrderStep = 1e-8f;

    [OptionalReference]
    public Material? material;

    /// <summary>One for each part that the pieces name; instead of the single one.</summary>
    public Material[] materials = [];

    /// <summary>Decides the depth instead of the middle.</summary>
    [OptionalReference]
    public Transform? sortingPivot;

    [NotStored]
    public G[] grids = [];

    private protected readonly QuadMesh cells = new();
    private Vector3 prevLocalPivot;

    public Transform? root { get; private set; }

    public int NumMaterials => Math.Max(1, materials.Length);

    public void GetGridsAndSort()
    {
        var found = GetComponentsInChildren<G>(true).Where(IsOwn).ToArray();
        for (var i = 0; i < found.Length; i++)
        {
            found[i].AwakePart1();
            found[i].tempZ = DepthOf(found[i].Transform) - i * OrderStep;
        }
        grids = [.. found.OrderByDescending(static grid => grid.tempZ)];
    }

    public void ClearMaterialReferences() => (material, materials) = (null, []);

    protected override void OnCreated()
    {
        root = Transform;
        GetGridsAndSort();
    }

    /// <summary>Also those that wait for this renderer to wake.</summary>
    private protected IEnumerable<G> ShownGrids() => grids.Where(grid => grid.Exists() && grid.Enabled && grid.Transform.IsActiveWithin(Transform));

    /// <summary>Cuts one piece into cells.</summary>
    private protected void AddCells(GridQuad quad, float du, float dv, in Matrix4x4 toRenderer)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        Span<Vector2> places = stackalloc Vector2[4];
        for (float u = 0, uEnd; u < 1; u = uEnd)
        {
            uEnd = QuadMesh.Next(u, du);
            for (float v = 0, vEnd; v < 1; v = vEnd)
            {
                vEnd = QuadMesh.Next(v, dv);
                ReadOnlySpan<(float U, float V)> at = [(u, v), (uEnd, v), (u, vEnd), (uEnd, vEnd)];
                for (var i = 0; i < 4; i++)
                {
                    corners[i] = System.Numerics.Vector3.Transform((Vector3)quad.ValueAt(at[i].U, at[i].V), toRenderer);
                    places[i] = quad.TexCoordsAt(at[i].U, at[i].V);
                }
                cells.Add(quad.subMeshIndex, corners, places, quad.Tint);
            }
        }
    }

    private protected static int CountCells(float du, float dv) => QuadMesh.CountSteps(du) * QuadMesh.CountSteps(dv);

    /// <summary>Around the mesh, but with the pivot in its middle.</summary>
    private protected void MoveBounds(Mesh mesh, bool onlyIfPivotChanged)
    {
        var pivot = sortingPivot.Exists() ? Transform.InverseTransformPoint(sortingPivot.Position) : Vector3.zero;
        if (onlyIfPivotChanged && ((Vector2)(pivot - prevLocalPivot)).sqrMagnitude < NoticedWay)
            return;
        prevLocalPivot = pivot;
        var bounds = Bounds.Around(mesh.Vertices);
        if (sortingPivot.Exists())
        {
            Vector3 way = (Vector2)(pivot - bounds.Center);
            var extents = bounds.Size / 2 + new Vector3(MathF.Abs(way.x), MathF.Abs(way.y));
            bounds = new Bounds(bounds.Center + way - extents, bounds.Center + way + extents);
        }
        mesh.Bounds = bounds;
    }

    private bool IsOwn(G grid)
    {
        var owner = SceneHelper.SearchUpwardsFor<GridRenderer<G>>(grid.Transform);
        while (owner is { Enabled: false } && owner != this)
            owner = SceneHelper.SearchUpwardsFor<GridRenderer<G>>(owner.Transform.Parent);
        return owner == this;
    }

    private float DepthOf(Transform grid)
    {
        var depth = 0f;
        for (var at = grid; at != null && at != Transform; at = at.Parent)
            depth += at.LocalPosition.z;
        return depth;
    }
}
