/*
 * Holds one current state for each layer and moves it on every step. OnCreated registers the
 * object's states by name; BlendTo, SetTo and Stop change what a layer holds, and OnStep weighs
 * and updates each layer and keeps whatever the update answers as its new occupant. A layer may
 * hold a transition, so mCurStateAnim separately remembers the state last asked for and serves
 * onEnter and onExit. While the component is disabled, requests for the base layer only land in
 * mStoredStateAnim, which OnEnabled plays.
 */
using Jorn.V1_0;

/// <summary>
/// Plays and blends the clips of a character: the components on its object that are animation states. One plays on the base layer, another may
/// lie over it.
/// </summary>
[Needs(typeof(ClipMixer))]
public partial class AnimationPlayer : Dispatcher, IDynamicActor
{
    public enum Layer
    {
        Base,
        Overlay,
    }

    /// <summary>
    /// Layer values serve as array indices, so they have to count up from 0 without gaps.
    /// </summary>
    public static readonly int kLayerCount = Enum.GetValues<Layer>().Length;

    public string defaultAnimation = "";
    public TimeCategory timeType = TimeCategory.Game;

    private readonly IAnimationState?[] mCurrentAnimation = new IAnimationState?[kLayerCount];
    private readonly Dictionary<string, IAnimationState> mAnimationDict = [];
    private readonly List<IAnimationState> endingAnimsQueue = [];
    private IAnimationState? mStoredStateAnim;
    private IAnimationState? mCurStateAnim;
    private int mPauseCount;
    private bool mDisabled;

    public event Action<IAnimationState>? onExit;

    public event Action<IAnimationState>? onEnter;

    public event Action<IAnimationState>? onAnimEnd;

    public bool HasOverlay => mCurrentAnimation[(int)Layer.Overlay] != null;

    public IAnimationState? CurrentAnimState => mCurStateAnim;

    public void BlendTo(string stateName)
    {
        if (GetAnimation(stateName) is { } state)
            BlendTo(state);
    }

    public void BlendTo(IAnimationState nextAnimation, Layer layer = Layer.Base)
    {
        // A reference into the array: the assignments below change the layer itself, and a change
        // made by an onExit or onEnter handler is seen by the later null test.
        ref var slot = ref mCurrentAnimation[(int)layer];
        // A repeated request must not restart a blend. While A blends to B, the slot's next state
        // is B, so BlendTo(B) does nothing, whereas BlendTo(A) starts a new transition from the
        // running one.
        if (nextAnimation == slot || slot?.GetNextState() == nextAnimation)
            return;
        if (mDisabled)
        {
            if (layer == Layer.Base)
                mStoredStateAnim = nextAnimation;
            return;
        }
        if (layer == Layer.Base)
            ChangeStateAnim(nextAnimation);
        // Has to precede Rewind: SetLayer loads a clip that is fetched on demand, and until then
        // its length is 0, so a clip running backwards would start at 0 instead of its end.
        nextAnimation.SetLayer((int)layer);
        Rewind(nextAnimation);
        if (slot != null)
        {
            // The transition's constructor enables the new state, so enabling it here too would
            // count it twice and it would never be fully let go.
            slot = new TransitionState(slot, nextAnimation);
            return;
        }
        nextAnimation.SetEnable(true);
        slot = nextAnimation;
    }

    public void SetTo(string name)
    {
        if (GetAnimation(name) is { } state)
            SetTo(state);
    }

    /// <summary>At once, without a blend; nothing empties the base layer.</summary>
    public void SetTo(IAnimationState? anim)
    {
        if (mDisabled)
        {
            mStoredStateAnim = anim;
            return;
        }
        ChangeStateAnim(anim);
        // Setting the state that already plays restarts it: it is let go here and enabled again
        // below.
        mCurrentAnimation[(int)Layer.Base]?.SetEnable(false);
        if (anim != null)
        {
            anim.SetLayer((int)Layer.Base);
            Rewind(anim);
            anim.SetEnable(true);
        }
        mCurrentAnimation[(int)Layer.Base] = anim;
    }

    public void Stop(Layer layer)
    {
        if (mDisabled)
        {
            if (layer == Layer.Base)
                mStoredStateAnim = null;
            return;
        }
        if (mCurrentAnimation[(int)layer] is not { } state)
            return;
        if (mCurStateAnim != null)
            onExit?.Invoke(mCurStateAnim);
        mCurStateAnim = null;
        state.SetEnable(false);
        mCurrentAnimation[(int)layer] = null;
    }

    public void Stop(Dispatcher sender) => Stop(Layer.Base);

    /// <summary>Counted: as many calls of <see cref="Unpause()"/> let it go on.</summary>
    public void Pause() => mPauseCount++;

    public void Pause(Dispatcher sender) => Pause();

    /// <summary>
    /// Stops at 0, so a surplus call does not cancel a later Pause.
    /// </summary>
    public void Unpause() => mPauseCount = Math.Max(0, mPauseCount - 1);

    public void Unpause(Dispatcher sender) => Unpause();

    public IAnimationState? GetCurrentAnimation(Layer layer) => mCurrentAnimation[(int)layer];

    public IAnimationState? GetAnimation(string name) => mAnimationDict.GetValueOrDefault(name);

    public IAnimationState? GetAnimationIfExists(string name) => GetAnimation(name);

    /// <summary>A state of another class is an error.</summary>
    public T? GetAnimation<T>(string name) where T : class, IAnimationState => (T?)GetAnimation(name);

    public T? GetAnimationIfExists<T>(string name) where T : class, IAnimationState => GetAnimation(name) as T;

    public IAnimationState[] GetAllAnimationState() => [.. mAnimationDict.Values];

    /// <summary>
    /// Asks the components and not the dictionary, so the names are known even before OnCreated has
    /// registered them.
    /// </summary>
    public IEnumerable<string> ListDynamicActions() => this.Exists() ? GetComponents<IAnimationState>().Select(static state => state.GetName()) : [];

    public void DoAction(Dispatcher sender, string action) => BlendTo(action);

    internal void QueueEnd(IAnimationState state) => endingAnimsQueue.Add(state);

    protected override void OnCreated()
    {
        base.OnCreated();
        var mixer = GameObject.GetOrAddComponent<ClipMixer>();
        if (mixer.Clips.Count > 0)
        {
            HOKU.Warn("Animation Slot on prefab should be 0! " + GameObject.Name);
            mixer.Clear();
        }
        // False sorts before true, so clips register ahead of other kinds of state and win when a
        // name occurs twice.
        foreach (var state in GetComponents<IAnimationState>().OrderBy(static state => state is not ClipState))
            Register(state, mixer);
    }

    protected override void OnStep()
    {
        if (mPauseCount > 0)
            return;
        for (var i = 0; i < kLayerCount; i++)
        {
            if (mCurrentAnimation[i] is not { } state)
                continue;
            // SetWeight adds to a clip's weight, so last step's weight has to go first. For a clip
            // this also clears the mark that it has already been updated.
            state.ClearWeight();
            state.SetWeight(1);
            var next = state.UpdateState(timeType);
            // The update may itself call BlendTo, through an event or a clip's nextAnimation. The
            // newer occupant then stays and the answer is dropped.
            if (mCurrentAnimation[i] == state)
                mCurrentAnimation[i] = next;
        }
        // Ends are told only after the layers have moved, so a handler that changes the animation
        // does not interfere with a running update.
        for (int i = 0, count = endingAnimsQueue.Count; i < count; i++)
            onAnimEnd?.Invoke(endingAnimsQueue[i]);
        endingAnimsQueue.Clear();
    }

    protected override void OnDisabled()
    {
        // Taken before the stops, which clear mCurStateAnim. mDisabled is set last because Stop on
        // a disabled player leaves the layers alone and only forgets the stored state.
        var current = mCurStateAnim;
        Stop(Layer.Base);
        Stop(Layer.Overlay);
        (mStoredStateAnim, mDisabled) = (current, true);
    }

    protected override void OnEnabled()
    {
        // Has to come before BlendTo, which would otherwise just store the state again. The layers
        // were emptied on disabling, so the state starts from its beginning without a blend.
        mDisabled = false;
        if (mStoredStateAnim != null)
            BlendTo(mStoredStateAnim);
        mStoredStateAnim = null;
    }

    private static void Rewind(IAnimationState state) => state.SetNormalizedTime(state is ClipState { speed: < 0 } ? 1 : 0);

    private void Register(IAnimationState state, ClipMixer mixer)
    {
        state.Initialize(mixer);
        var name = state.GetName();
        if (!mAnimationDict.TryAdd(name, state))
        {
            Log.Error($"{SceneHelper.FullPathName(Transform)} already contains state {name}", this);
            return;
        }
        // The default state starts during registration, without onEnter and without a rewind, so a
        // forward clip begins at its startTime.
        if (name != defaultAnimation)
            return;
        mCurrentAnimation[(int)Layer.Base] = mCurStateAnim = state;
        state.SetEnable(true);
    }

    private void ChangeStateAnim(IAnimationState? next)
    {
        // mCurStateAnim changes only after both events, so handlers still find the old state in
        // CurrentAnimState.
        if (mCurStateAnim != null)
            onExit?.Invoke(mCurStateAnim);
        if (next != null)
            onEnter?.Invoke(next);
        mCurStateAnim = next;
    }
}
