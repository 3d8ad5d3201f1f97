/// <summary>Blends from one state to another. The source may be a transition itself.</summary>
public class TransitionState : IAnimationState
{
    private readonly float mDuration;
    private IAnimationState? mFrom;
    private IAnimationState? mTo;
    private float mCurrent;
    private float mWeight;

    public TransitionState(IAnimationState? from, IAnimationState? to)
    {
        (mFrom, mTo) = (from, to);
        // The target decides the time, by the name of the state the source is heading to: blending
        // from a running A to B on to C takes C's time after B.
        mDuration = to?.GetBlendTime(from?.GetNextState()) ?? 0;
        // Only the target is enabled; the source is already enabled, and this transition takes
        // over that hold.
        to?.SetEnable(true);
    }

    public void Initialize(ClipMixer mixer)
    {
    }

    public string GetName() => (mFrom, mTo) switch
    {
        (null, null) => "(None)",
        (null, { } to) => $"(None -> {to.GetName()})",
        ({ } from, null) => $"({from.GetName()} -> None)",
        ({ } from, { } to) => $"({from.GetName()} -> {to.GetName()})",
    };

    public void ClearWeight()
    {
        mFrom?.ClearWeight();
        mTo?.ClearWeight();
    }

    public void SetWeight(float weight)
    {
        mWeight = weight;
        // A side turns null when its clip ends without a follower; the other then gets the whole
        // weight.
        if (mFrom == null || mTo == null)
        {
            (mFrom ?? mTo)?.SetWeight(weight);
            return;
        }
        // With a duration of 0.4 and 0.1 passed, the share is 0.25, so a weight of 1 splits into
        // 0.75 and 0.25. IsPlaying keeps a duration of 0 out of the division.
        var share = IsPlaying() ? MathUtil.Clamp01(mCurrent / mDuration) : 1;
        if (share < 1)
            mFrom.SetWeight(weight * (1 - share));
        mTo.SetWeight(weight * share);
    }

    public IAnimationState? UpdateState(TimeCategory timeType)
    {
        if (!IsPlaying())
        {
            // The blend is over: the source is released, and the target, still enabled from the
            // constructor, takes the transition's place in whatever held it.
            mFrom?.SetEnable(false);
            return mTo?.UpdateState(timeType);
        }
        // Each side is replaced by its own answer, so a finished inner transition shrinks to its
        // target.
        mFrom = mFrom?.UpdateState(timeType);
        mTo = mTo?.UpdateState(timeType);
        mCurrent += RealTime.DeltaFor(timeType);
        return this;
    }

    public float GetBlendTime(IAnimationState? previousState) => mDuration;

    public void SetEnable(bool enable)
    {
        mFrom?.SetEnable(enable);
        mTo?.SetEnable(enable);
    }

    /// <summary>
    /// A duration of 0 is over at once, so the first update already hands on to the target.
    /// </summary>
    public bool IsPlaying() => mDuration != 0 && mCurrent <= mDuration;

    public void SetNormalizedTime(float time)
    {
        mFrom?.SetNormalizedTime(time);
        mTo?.SetNormalizedTime(time);
    }

    public float GetNormalizedTime() => mTo?.GetNormalizedTime() ?? 0;

    public float GetTime() => mTo?.GetTime() ?? 0;

    public float GetLength() => mTo?.GetLength() ?? 0;

    public IAnimationState? GetNextState() => mTo;

    public void SetLayer(int layer)
    {
        mFrom?.SetLayer(layer);
        mTo?.SetLayer(layer);
    }

    public float GetCurrentWeight() => mWeight;

    public ClipState? GetClipState() => null;
}
