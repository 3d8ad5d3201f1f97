/// <summary>Finds what each layer moves when it first plays: of the many movements of a figure most objects see few.</summary>
public partial class Anim2d
{
    /// <summary>Gives an object that was made by code all that it plays.</summary>
    internal void Take(AnimLibrary2d library)
    {
        (sharedLayers, writeMode, initialized) = (library, WriteMode.ActiveAndPositionAndRotationAndScale, false);
        // Runs in full again because the flag was just cleared; OnCreated may already have set the
        // object up without this library.
        Initialize();
    }

    private void Initialize()
    {
        if (initialized)
            return;
        initialized = true;
        layersProxy = GetLayersProxy() ?? MakeLayers();
        // Bindings start empty, and BindingOf fills each on first use. Callers check the index
        // with HasLayer before that.
        layerStates = new AnimStateLayer2d?[layersProxy.Length];
        // Only under a PatchRenderer are there further grids to mark dirty; otherwise the list
        // keeps what it had.
        if (SceneHelper.SearchUpwardsFor<PatchRenderer>(Transform).Exists())
        {
            var found = new List<BezierPatchGrid>();
            CollectGrids(Transform, found);
            gridsToDirty = [.. found.Where(one => one != grid)];
        }
    }

    private AnimStateLayer2d BindingOf(int layerIndex) => layerStates[layerIndex] ??= Bind(layersProxy[layerIndex]);

    private AnimLayer2d[] MakeLayers()
    {
        if (!sharedLayers.Exists())
            return layers = [];
        layers = null;
        // The empty array is stored in the library too, so other objects that use it find the same
        // one.
        return sharedLayers.layers = [];
    }

    private AnimStateLayer2d Bind(AnimLayer2d layer)
    {
        var binding = new AnimStateLayer2d { isDynamic = false };
        // Worked out afresh from the latest last key among the quad tracks and the root.
        layer.duration = 0;
        if (layer.quads.Length > 0 && !grid.Exists())
            grid = GetComponent<BezierPatchGrid>();
        if (layer.quads.Length > 0 && grid.Exists())
        {
            binding.quads = new BezierPatchQuad?[layer.quads.Length];
            // Surplus tracks share the last quad: with three tracks and two quads, track 2 moves
            // quad 1. For a grid without quads the index is -1, which yields null.
            for (var i = 0; i < layer.quads.Length; i++)
                binding.quads[i] = Bind(layer, layer.quads[i], grid.quads.ElementAtOrDefault(Math.Min(i, grid.quads.Length - 1)), binding);
        }
        var keys = layer.root.keyFrames;
        // Without a root of its own in the grid, the object itself is moved.
        binding.root = grid.Exists() && grid.root.Exists() ? grid.root : Transform;
        // The last key is taken as the end, so keys have to be in order of time.
        if (keys.Length > 0)
            layer.duration = MathUtil.Max(layer.duration, keys[^1].time);
        // A layer counts as dynamic once any key differs from the first of its track; the flag may
        // already be set by a quad. Without keys the test never runs, so keys[0] is not read.
        binding.isDynamic |= Array.Exists(keys, key => !keys[0].NearEqualCurveValues(key));
        return binding;
    }

    private static BezierPatchQuad? Bind(AnimLayer2d layer, AnimQuadKeyFrames2d track, BezierPatchQuad? quad, AnimStateLayer2d binding)
    {
        var keys = track.keyFrames;
        if (keys.Length == 0)
            return null;
        // Comes before the test for a quad, so a track that moves nothing still lengthens the
        // layer.
        layer.duration = MathUtil.Max(layer.duration, keys[^1].time);
        if (quad == null)
            track.keyFrames = [];
        else
            binding.isDynamic |= Array.Exists(keys, key => !keys[0].NearEqualCurveValues(key));
        return quad;
    }

    /// <summary>Leaves out what another renderer further down draws.</summary>
    private static void CollectGrids(Transform from, List<BezierPatchGrid> found)
    {
        // With no renderer from here down, everything below can be gathered in one go.
        if (from.GetComponentInChildren<PatchRenderer>(true) == null)
        {
            found.AddRange(from.GetComponentsInChildren<BezierPatchGrid>(true));
            return;
        }
        if (from.GetComponent<BezierPatchGrid>() is { } own)
            found.Add(own);
        // An object with its own renderer ends the descent, though its own grid was still added
        // above.
        if (from.GetComponent<PatchRenderer>() == null)
            foreach (var child in from.Children)
                CollectGrids(child, found);
    }
}
