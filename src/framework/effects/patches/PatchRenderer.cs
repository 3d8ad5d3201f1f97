/*
 * Keeps one mesh in step with the patch grids below it. OnCreated sorts the grids, settles the
 * mesh type and makes an empty mesh; OnFirstStep fills it, and OnLateStep calls UpdateMesh unless
 * the type is Static. UpdateMesh lets Rebuild fill the inherited cells and then copies them to the
 * mesh. The field isRecut says that cells have lost their old places, and a grid's dirty flag that
 * its own cells are out of date.
 */
using System.Numerics;

/// <summary>Draws all patch grids below it as one mesh. What moves is built anew, and nothing else.</summary>
public class PatchRenderer : GridRenderer<BezierPatchGrid>
{
    /// <summary>How far two places may differ before a grid counts as moved.</summary>
    private const float SamePlace = 1e-5f;

    public MeshType meshType;

    /// <summary>The material moves the corners, so that it can be seen from everywhere.</summary>
    public bool shaderInScreenSpace;

    private MeshRenderer? mRenderer;
    private bool isRecut;
    private BezierPatchGrid[] drawn = [];

    public enum MeshType
    {
        /// <summary>Dynamic if anything below is animated.</summary>
        Auto = 0,
        Static = 1,
        Dynamic = 2,

        /// <summary>Only the pivot moves.</summary>
        StaticWithDynamicPivot = 3,
    }

    /// <summary>After grids came or went.</summary>
    public void ReSortAndUpdateMesh()
    {
        GetGridsAndSort();
        if (mRenderer is { Mesh: not null })
            InitializeMesh();
    }

    public void UpdateMesh(bool force)
    {
        // Force gets past a disabled renderer, but not past a missing one or a missing mesh.
        if (mRenderer is not { Mesh: { } mesh } || !mRenderer.Exists() || !mRenderer.Enabled && !force)
            return;
        // With StaticWithDynamicPivot only a forced call reads the grids; otherwise just the
        // bounds follow the pivot.
        if ((force || meshType != MeshType.StaticWithDynamicPivot) && Rebuild())
        {
            cells.Apply(mesh);
            if (!shaderInScreenSpace)
                RecalculateBounds(false);
        }
        else if (sortingPivot.Exists())
            RecalculateBounds(true);
    }

    public void RecalculateBounds(bool onlyIfPivotChanged) => MoveBounds(mRenderer!.Mesh!, onlyIfPivotChanged);

    public void RecalculateBounds(Dispatcher sender) => RecalculateBounds(false);

    public void InitRenderer()
    {
        mRenderer = GameObject.GetOrAddComponent<MeshRenderer>();
        mRenderer.Materials = materials;
        if (materials.Length == 0 && material.Exists())
            mRenderer.Material = material;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Decided once, here: an Anim2d that is added later doesn't make a static mesh dynamic.
        if (meshType == MeshType.Auto)
            meshType = GetComponentInChildren<Anim2d>(true) != null ? MeshType.Dynamic : MeshType.Static;
        InitRenderer();
        mRenderer!.Mesh = new Mesh { Name = $"{Name}Mesh0" };
    }

    protected override void OnFirstStep() => InitializeMesh();

    protected override void OnLateStep()
    {
        if (meshType != MeshType.Static)
            UpdateMesh(false);
    }

    protected override void OnDestroyed()
    {
        Destroy(mRenderer.OrNull()?.Mesh);
        ClearMaterialReferences();
    }

    private void InitializeMesh()
    {
        isRecut = true;
        UpdateMesh(true);
        // Comes last, after the mesh is filled. A sixteenth of the float range keeps the size at
        // an eighth of the largest float; the full range would overflow to infinity.
        if (shaderInScreenSpace)
            mRenderer!.Mesh!.Bounds = new Bounds(Engine.Vector3.one * (float.MinValue / 16), Engine.Vector3.one * (float.MaxValue / 16));
    }

    /// <summary>Writes the cells of the grids that have changed, in their old places unless one came, went or was cut anew.</summary>
    private bool Rebuild()
    {
        var toLocal = Transform.WorldToLocal;
        var shown = ShownGrids().ToArray();
        // The order counts too: a new sorting shifts cells even if the grids are the same.
        isRecut |= !shown.SequenceEqual(drawn);
        drawn = shown;
        foreach (var grid in shown)
        {
            // Relative to the renderer, so moving both together changes nothing.
            var place = grid.Transform.LocalToWorld * toLocal;
            // The difference is a sum of squares: a shift of 0.003 along one axis (0.000009)
            // passes as unmoved, 0.004 (0.000016) doesn't. As tempMat changes only in Recut, slow
            // drift adds up until it counts.
            grid.dirty |= Difference(place, grid.tempMat) > SamePlace;
            if (grid.dirty)
                Recut(grid, place);
        }
        if (!isRecut && !shown.Any(static grid => grid.dirty))
            return false;
        // A highest index of 2 gives three parts. Without pieces Max is null, and so is the sum,
        // which leaves one part.
        if (isRecut)
            cells.Clear(1 + grids.SelectMany(static grid => grid.quads).Max(static quad => quad?.subMeshIndex) ?? 1);
        else
            cells.Rewind();
        // Unchanged grids have to be visited as well, because Write moves the writing place past
        // their cells.
        foreach (var grid in shown)
            Write(grid);
        isRecut = false;
        return true;
    }

    private void Recut(BezierPatchGrid grid, in Matrix4x4 place)
    {
        grid.tempMat = place;
        grid.GetTesselationStep(out var du, out var dv);
        foreach (var quad in grid.quads)
        {
            // Steps of 0.5 and 0.25 give 2 * 4 = 8 cells. If the count differs from the last one,
            // the cells behind this piece shift, so everything is written anew.
            var count = quad is { disabled: false } ? CountCells(du, dv) : 0;
            isRecut |= quad != null && quad.quadCount != count;
            quad?.quadCount = count;
        }
    }

    private void Write(BezierPatchGrid grid)
    {
        foreach (var quad in grid.quads)
            if (quad is not { disabled: false })
                continue;
            else if (grid.dirty || isRecut)
                AddCells(quad, grid.tempU, grid.tempV, grid.tempMat);
            else
                cells.Skip(quad.quadCount);
        // Cleared only after the loop, which reads it for each piece.
        grid.dirty = false;
    }

    private static float Difference(in Matrix4x4 a, in Matrix4x4 b)
    {
        var (sum, by) = (0f, a - b);
        for (var row = 0; row < 4; row++)
            sum += by[row, 0] * by[row, 0] + by[row, 1] * by[row, 1] + by[row, 2] * by[row, 2] + by[row, 3] * by[row, 3];
        return sum;
    }
}
