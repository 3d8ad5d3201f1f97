/*
 * Builds one mesh from the pieces of all grids below, and rebuilds it when it is marked dirty.
 * Marked renderers gather in a static list, and one coroutine shared by all instances calls
 * UpdateMesh on them in the next frame, once for each however often it was marked. OnCreated has
 * to come first, since it makes the renderer and mesh without which marking and building do
 * nothing.
 */
using System.Collections;

namespace Jorn.V1_1;

/// <summary>
/// Draws all quad nodes below it as one mesh. Its corners follow their bones without being built anew; whoever changes the pieces marks it dirty.
/// </summary>
public class QuadRenderer : GridRenderer<QuadNode>
{
    /// <summary>
    /// Empty frames in a row after which the shared coroutine ends, so that frequent changes don't
    /// start a new one each time.
    /// </summary>
    private const int IdleFrames = 5;

    private static readonly List<QuadRenderer> s_dirtyQuads = new(64);
    private static CoroutineHandle? s_dirtyCoro;

    /// <summary>Nothing in it ever bends.</summary>
    public bool optimizeAsStatic;

    private PartsRenderer? mRenderer;
    private bool pendingDirty;

    /// <summary>Waits to be built with all others in the next frame.</summary>
    public bool dirty
    {
        // A mark counts only while the coroutine runs. One left over from a coroutine that has
        // ended therefore can't block a new mark.
        get => pendingDirty && s_dirtyCoro is { IsDone: false };
        set
        {
            // Without a mesh a mark is dropped; the first build comes from OnFirstStep and needs
            // none.
            if (value == dirty || sharedMesh == null)
                return;
            pendingDirty = value;
            // Removed before it is added, so a renderer with a leftover mark isn't listed twice.
            s_dirtyQuads.Remove(this);
            if (value)
                s_dirtyQuads.Add(this);
            if (s_dirtyCoro is not { IsDone: false } && !QuitDetector.IsQuitting && !Lorvane.cleaningUpForRestart)
                s_dirtyCoro = UpdateMgr.Inst.StartSequence(UpdateDirtyOnes(), SequenceType.RealTime);
        }
    }

    public Mesh? sharedMesh
    {
        get => mRenderer?.Mesh;
        set => mRenderer?.Mesh = value;
    }

    public void ReSortAndUpdateMesh()
    {
        if (mRenderer == null)
            return;
        mRenderer.Enabled = true;
        GetGridsAndSort();
        UpdateMesh();
    }

    public void UpdateMesh()
    {
        if (sharedMesh is not { } mesh)
            return;
        var bones = optimizeAsStatic ? null : new QuadBones(Transform);
        var toLocal = Transform.WorldToLocal;
        // One more than the highest index, so 2 gives 3; with no pieces Max is null and the result
        // is 1. Hidden grids and disabled pieces count too, so the number doesn't change when they
        // are switched off.
        cells.Clear(1 + grids.SelectMany(static grid => grid.quads).Max(static quad => quad?.subMeshIndex) ?? 1);
        foreach (var grid in ShownGrids())
            foreach (var quad in grid.quads)
                if (quad is { disabled: false })
                {
                    grid.GetTesselationStep(out var du, out var dv);
                    // Takes points from the grid's space through the world into that of this
                    // renderer.
                    AddCells(quad, du, dv, grid.Transform.LocalToWorld * toLocal);
                    bones?.Follow(quad, grid.Transform, du, dv);
                }
        mRenderer!.Enabled = cells.Count > 0;
        cells.Apply(mesh);
        RecalculateBounds(false);
        // The kind of renderer was settled in OnCreated by optimizeAsStatic, which also decides
        // above whether bones exist. The field must therefore keep its value after creation.
        if (mRenderer is SkinnedMeshRenderer skinned)
            bones!.Apply(skinned);
    }

    public void RecalculateBounds(bool onlyIfPivotChanged = false) => MoveBounds(sharedMesh!, onlyIfPivotChanged);

    protected override void OnCreated()
    {
        base.OnCreated();
        mRenderer = optimizeAsStatic ? GameObject.GetOrAddComponent<MeshRenderer>() : GameObject.GetOrAddComponent<SkinnedMeshRenderer>();
        (mRenderer.Mesh, mRenderer.Materials) = (new Mesh { Name = $"{Name}Mesh" }, materials);
        if (materials.Length == 0 && material.Exists())
            mRenderer.Material = material;
    }

    protected override void OnFirstStep() => ReSortAndUpdateMesh();

    protected override void OnDestroyed()
    {
        // The mesh was made in OnCreated for this renderer alone, so it has to go with it.
        Destroy(sharedMesh);
        ClearMaterialReferences();
    }

    private static IEnumerator UpdateDirtyOnes()
    {
        for (var idle = 0; idle < IdleFrames; idle++)
        {
            yield return null;
            if (s_dirtyQuads.Count == 0)
                continue;
            // The loop adds 1 at once, so counting starts again at 0 and five more empty frames
            // must pass.
            idle = -1;
            foreach (var renderer in s_dirtyQuads.ToArray())
            {
                // The mark comes off even if the renderer was destroyed while it waited; only
                // living ones are built.
                renderer.pendingDirty = false;
                if (renderer.Exists())
                    renderer.UpdateMesh();
            }
            s_dirtyQuads.Clear();
        }
    }
}
