using System.Numerics;
using Vector3 = Engine.Vector3;

/// <summary>
/// Plays keyframed layers on one object and the patches of its grid. What is played last covers what plays below it; its
/// <see cref="Anim2dPlayer"/> lets time pass.
/// </summary>
public partial class Anim2d : Component
{
    /// <summary>Any other value writes all but the scale.</summary>
    public enum WriteMode
    {
        Active = 1,
        ActiveAndPositionAndRotation = 7,
        ActiveAndPositionAndRotationAndScale = 15,
    }

    public AnimLayer2d[]? layers;

    /// <summary>Stands in for the object's own layers.</summary>
    public AnimLibrary2d? sharedLayers;
    public int animatorFPS = 60;
    public WriteMode writeMode;

    [NotStored]
    public AnimStateLayer2d?[] layerStates = [];

    private readonly List<AnimState2d> animStateStack = [];
    private AnimLayer2d[] layersProxy = [];
    private BezierPatchGrid? grid;
    private BezierPatchGrid[] gridsToDirty = [];
    private bool initialized;
    private bool useAnimationOffset;
    private Matrix4x4 matrixPositionOffset;
    private Matrix4x4 matrixScaleOffset;

    internal bool IsPlaying => animStateStack.Count > 0;

    /// <summary>The time of the lowest state, or -1 if nothing plays.</summary>
    internal float LowestTime => IsPlaying ? animStateStack[0].time : -1;

    public AnimLayer2d[]? GetLayersProxy() => sharedLayers.Exists() ? sharedLayers.layers : layers;

    /// <summary>From now on keys count through these matrices.</summary>
    public void SetOffsetMatrix(Matrix4x4 mPos, Matrix4x4 mScale) =>
        (useAnimationOffset, matrixPositionOffset, matrixScaleOffset) = (true, mPos, mScale);

    public AnimState2d? Play(int layerIndex, float blendTime, float skipTime)
    {
        Initialize();
        if (!HasLayer(layerIndex))
            return null;
        var blends = blendTime > 0 && IsPlaying;
        var state = new AnimState2d
        {
            layer = layersProxy[layerIndex],
            layerState = BindingOf(layerIndex),
            time = skipTime,
            blendFactor = blends ? 0 : 1,
            invBlendInDuration = blends ? 1 / blendTime : 999999.875f,
        };
        animStateStack.Add(state);
        return state;
    }

    /// <summary>Leaves everything where it is.</summary>
    public void Abort() => animStateStack.Clear();

    /// <summary>Lets all that plays come to its end.</summary>
    public void Stop()
    {
        foreach (var state in animStateStack)
        {
            state.looped = false;
            if (state.speed == 0)
                state.speed = 1;
        }
    }

    public void Reset(int layerIndex) => ResetInternal(layerIndex, 0);

    /// <summary>Shows one moment of a layer; nothing plays afterwards.</summary>
    public void ResetInternal(int layerIndex, float time)
    {
        Initialize();
        layerIndex = Math.Max(layerIndex, 0);
        if (!HasLayer(layerIndex))
            return;
        var (layer, binding) = (layersProxy[layerIndex], BindingOf(layerIndex));
        for (var i = 0; i < binding.quads?.Length; i++)
            if (binding.quads[i] is { } quad)
                AnimQuadKeyFrame2d.WriteToQuad(time, layer.quads[i].keyFrames, quad);
        AnimRootKeyFrame2d.WriteToRoot(time, layer.root.keyFrames, binding.root, this);
        if (grid.Exists())
            grid.dirty = true;
        foreach (var other in gridsToDirty)
            other.dirty = true;
        animStateStack.Clear();
    }

    public float GetDuration(int layerIndex, float blendTime, float skipTime)
    {
        if (!initialized || !HasLayer(layerIndex))
            return 0;
        BindingOf(layerIndex);
        return MathUtil.Max(layersProxy[layerIndex].duration - skipTime, blendTime);
    }

    /// <summary>Has a layer play through its time though nothing in it changes.</summary>
    public void ForceDynamic(int layerIndex)
    {
        Initialize();
        if (HasLayer(layerIndex))
            BindingOf(layerIndex).isDynamic = true;
    }

    /// <summary>Lets time pass and shows the result; true when nothing plays any more.</summary>
    public bool CustomUpdate(float deltaTime, bool forceNoEnd)
    {
        var (first, dirtied) = (true, false);
        // Switching objects on and off may play or abort further states from inside.
        for (var i = 0; i < animStateStack.Count; i++)
        {
            var state = animStateStack[i];
            var keep = state.Update(deltaTime, i != 0 && animStateStack.Count != 1 || forceNoEnd);
            var isCovered = state.looped && i + 1 < animStateStack.Count && animStateStack[i + 1].blendFactor >= 1;
            if (!keep || isCovered)
            {
                animStateStack.RemoveAt(i--);
                dirtied = true;
            }
            state.Apply(first, ref dirtied, this);
            first = false;
        }
        if (dirtied && grid.Exists())
            grid.dirty = true;
        return !IsPlaying;
    }

    /// <summary>Lets time pass without showing it.</summary>
    public void StepUpdate(float deltaTime)
    {
        foreach (var state in animStateStack)
            if (state.looped)
                state.Update(deltaTime, true);
            else
                state.time += state.speed * deltaTime;
    }

    internal Vector3 OffsetPosition(Vector3 position) =>
        useAnimationOffset ? System.Numerics.Vector3.Transform(position, matrixPositionOffset) : position;

    internal Vector3 OffsetScale(Vector3 scale) => useAnimationOffset ? System.Numerics.Vector3.Transform(scale, matrixScaleOffset) : scale;

    protected override void OnCreated() => Initialize();

    private bool HasLayer(int layerIndex) => layerIndex >= 0 && layerIndex < layersProxy.Length;
}
