using System.Collections;

/// <summary>The movements of a node and of its path.</summary>
public abstract partial class MokuLevelNodeBase
{
    protected const string Unlock = "LevelNode_unlock";
    protected const string InProgress = "LevelNode_new_unlock";
    protected const string Idle = "LevelNode_idle";
    protected const string Played = "LevelNode_init";
    protected const string MarkerMoves = "LevelNode_idleMoku";
    protected const string Tapped = "OnClickStarted";

    public virtual CoroutineHandle? PlayUnlockAnimation() =>
        animationCoro = UpdateMgr.Inst.StartSequence(GameObject, DoPlayUnlockAnimation(), runWhileInactive: true);

    public CoroutineHandle PlayOldControllerAnimation(string animName, bool ensureAnimationPlays)
    {
        Play(animatorController_old, animName);
        if (!ensureAnimationPlays)
            return CoroutineHandle.COMPLETEDCOROUTINE;
        return animationCoro = UpdateMgr.Inst.StartSequence(GameObject, WaitFor(animName), runWhileInactive: true);
    }

    /// <summary>Lets the animator rest once it has nothing more to do.</summary>
    public virtual void DisableAnimator()
    {
        if (LorvaneGlobals.Inst.OrNull()?.islandCfg is { useNewPlayerLevelMarker: true } && IsInProgress())
            return;
        UpdateMgr.Inst.StartSequence(GameObject, DoDisableAnimator(), runWhileInactive: true);
    }

    protected virtual IEnumerator DoDisableAnimator()
    {
        theAnimator = theAnimator.OrNull() ?? GetComponent<Animator>();
        while (animationCoro is { IsDone: false })
            yield return null;
        if (theAnimator.Exists())
            theAnimator.Enabled = false;
    }

    protected abstract IEnumerator DoPlayUnlockAnimation();

    /// <summary>The dots of the path come up one after the other.</summary>
    protected virtual IEnumerator DoShowPathDotsIfApplicable()
    {
        foreach (var dot in PathDots ?? [])
        {
            if (!dot.Exists())
                continue;
            var growing = UpdateMgr.Inst.StartSequence(GameObject, DoPlayDotAnimation(dot.GameObject), runWhileInactive: true);
            yield return pathEffectAppearInterval;
            growing.Stop();
            // The time is short for the last bit of the way.
            if (dot.Exists())
                dot.Transform.LocalScale = Vector3.one * dotNormalSize;
        }
    }

    protected virtual IEnumerator DoPlayDotAnimation(GameObject dotGO)
    {
        dotGO.SetActive(true);
        var (size, speed) = (0f, 0f);
        dotGO.Transform.LocalScale = Vector3.zero;
        while (dotGO.Exists() && MathF.Abs(size - dotNormalSize) > 0.01f)
        {
            size = Maths.SmoothDamp(size, dotNormalSize, ref speed, pathEffectAppearInterval, float.PositiveInfinity, Clock.Delta);
            dotGO.Transform.LocalScale = Vector3.one * size;
            yield return null;
        }
    }

    protected void Play(AnimatorStates? states, string state)
    {
        if (!theAnimator.Exists())
            return;
        theAnimator.Enabled = true;
        if (states != null)
            theAnimator.States = states;
        theAnimator.Play(state);
    }

    /// <summary>Ends when a state that was asked for has been played, or another one has taken its place.</summary>
    protected IEnumerator WaitFor(string state)
    {
        // An animator reports nothing until its object is seen.
        while (theAnimator is { GameObject.ActiveInHierarchy: false } && theAnimator.Exists())
            yield return null;
        while (AnimatorHelper.IsAnimationStatePlaying(theAnimator, state))
            yield return null;
    }
}
