/// <summary>
/// Decides how a character state is played and keeps hold of the sequences that do it. A derived
/// controller calls PlayAnimation, which stops what runs unless the state waits, then starts a
/// cycle, a loop or a single run through UpdateMgr and stores the handle. StopAnimations clears the
/// flags that the repeating sequences test and stops the stored handles. Listeners are added when
/// the view is registered and removed through Dispose when it is destroyed.
/// </summary>
public interface IBaseCharacterStateController<in ViewType> : IMonobehaviorViewController<ViewType> where ViewType : IBaseCharacterStateView
{
    Transform? CharacterTransform { get; }

    void ResetCharacter();

    void Unload();
}

/// <summary>
/// Animates a character by data. Derived controllers choose what comes next and hand it over; what was playing is cut short unless the new
/// state waits for it.
/// </summary>
public abstract partial class BaseCharacterStateController<ViewType> : MonobehaviorViewController<ViewType>,
    IBaseCharacterStateController<ViewType>, IDisposable where ViewType : class, IBaseCharacterStateView
{
    protected readonly IUpdateMgrService UpdateMgr;
    protected readonly ICustomLogger Logger;
    protected bool ShouldLoopAnim;
    protected bool ShouldCycleAnims;
    protected int CycleAnimIndex;
    protected CoroutineHandle? SingleCoroutine;
    protected CoroutineHandle? CycleCoroutine;
    protected CoroutineHandle? LoopCoroutine;
    protected string? PreviousAnimName;
    protected string? CurrentAnimName;
    protected bool DisposedValue;

    protected BaseCharacterStateController(ViewType view, IUpdateMgrService updateMgr, ICustomLogger logger)
    {
        _view = view;
        UpdateMgr = updateMgr;
        Logger = logger;
    }

    public Transform? CharacterTransform => _view?.CharacterTransform;

    public virtual void ResetCharacter() => _view?.ResetCharacter();

    public void Unload() => _view?.Unload();

    public void Dispose() => Dispose(true);

    protected virtual void Dispose(bool disposing)
    {
        if (DisposedValue)
            return;
        // Set before the listeners go, so that a second or nested call does nothing.
        DisposedValue = true;
        if (disposing)
            RemoveEventListeners();
    }

    protected virtual void AddEventListeners()
    {
    }

    protected virtual void RemoveEventListeners()
    {
    }

    protected override void ViewRegistered() => AddEventListeners();

    protected override void ViewDestroyed() => Dispose();

    /// <param name="animationCompleteCallback">Only told of the end of what plays once.</param>
    protected void PlayAnimation(IBaseCharacterStateInfo stateInfo, Action? animationCompleteCallback = null)
    {
        // A state without animations leaves the current one playing and never calls back.
        if (stateInfo.Animations is not { Count: > 0 })
            return;
        if (!stateInfo.ShouldWaitForCurrentAnimationToFinish())
            StopAnimations();
        if (stateInfo.ShouldCycle())
            CycleAnimations(stateInfo);
        else if (stateInfo.ShouldLoop())
            LoopAnimation(stateInfo);
        else
            PlaySingleAnimation(stateInfo, animationCompleteCallback);
    }

    /// <summary>
    /// Animation and delay are picked now, before any wait for the current animation.
    /// </summary>
    protected void PlaySingleAnimation(IBaseCharacterStateInfo stateInfo, Action? animationCompleteCallback) =>
        SingleCoroutine = UpdateMgr.StartSequence(DoPlayAnimation(stateInfo, stateInfo.GetAnim(), stateInfo.GetDelay(), animationCompleteCallback));

    protected void LoopAnimation(IBaseCharacterStateInfo? stateInfo)
    {
        // Derived controllers can call this directly, so the state is checked here too.
        if (stateInfo is not { Animations.Count: > 0 } || !stateInfo.ShouldLoop())
            return;
        // Stops the old sequences even for a state that waits; the wait is then for the view to
        // finish CurrentAnimName, inside the new sequence.
        StopAnimations();
        // Has to come after StopAnimations, which clears the flag, and before the start, as
        // DoLoopAnimation ends at once without it.
        ShouldLoopAnim = true;
        // The choice is made once, so a random loop repeats the same animation, whereas a random
        // cycle chooses anew each round.
        LoopCoroutine = UpdateMgr.StartSequence(DoLoopAnimation(stateInfo, stateInfo.GetAnim(), stateInfo.GetDelay()));
    }

    protected void CycleAnimations(IBaseCharacterStateInfo? stateInfo)
    {
        if (stateInfo is not { Animations.Count: > 0 } || !stateInfo.ShouldCycle())
            return;
        StopAnimations();
        ShouldCycleAnims = true;
        CycleCoroutine = UpdateMgr.StartSequence(DoCycleAnimations(stateInfo, stateInfo.GetDelay()));
    }

    protected void StopAnimations()
    {
        // The next cycle in order begins with the first animation again.
        CycleAnimIndex = 0;
        ShouldCycleAnims = false;
        CycleCoroutine?.StopIncludingAllWaitHandles();
        ShouldLoopAnim = false;
        LoopCoroutine?.StopIncludingAllWaitHandles();
        SingleCoroutine?.StopIncludingAllWaitHandles();
    }

    /// <summary>Also of use for a state that consists of parameters alone.</summary>
    protected void SetAnimationConditions(ICharacterStateConditionInfo conditionInfo)
    {
        // The four flags are independent, so one state may set several parameters; one that is not
        // flagged is not touched.
        if (conditionInfo.SetBool)
            _view!.SetAnimBool(conditionInfo.BoolCondition.Condition, conditionInfo.BoolCondition.Value);
        if (conditionInfo.SetInt)
            _view!.SetAnimInt(conditionInfo.IntCondition.Condition, conditionInfo.IntCondition.GetValue());
        if (conditionInfo.SetFloat)
            _view!.SetAnimFloat(conditionInfo.FloatCondition.Condition, conditionInfo.FloatCondition.GetValue());
        if (conditionInfo.SetTrigger)
            _view!.SetAnimTrigger(conditionInfo.TriggerCondition);
    }

    protected void SetTransformData(ICharacterAnimInfo? animInfo)
    {
        if (animInfo == null)
            return;
        // Without an override the view keeps what an earlier animation set; nothing is put back to
        // a default here.
        if (animInfo.OverrideCharacterPosition)
            _view!.SetPosition(animInfo.CharacterPosition);
        if (animInfo.OverrideCharacterRotation)
            _view!.SetRotation(animInfo.CharacterRotation);
        if (animInfo.OverrideCharacterScale)
            _view!.SetScale(animInfo.CharacterScale);
    }

    protected void PlaySfx(IBaseCharacterStateInfo info)
    {
        // No handle is kept, so StopAnimations does not cut the sound off.
        if (info.GetRandomSfxInfo() is { } sfx)
            UpdateMgr.StartSequence(_view!.DoPlaySfx(sfx.SfxName, sfx.SfxDelay));
    }

    /// <summary>
    /// The right side is read in full before either name changes: going from Idle to Walk leaves
    /// Idle as previous and Walk as current.
    /// </summary>
    protected void UpdateCachedAnimNames(string newAnim) => (PreviousAnimName, CurrentAnimName) = (CurrentAnimName, newAnim);
}
