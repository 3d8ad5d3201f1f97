/*
 * Runs the animations of a character state as sequences. DoPlayAnimation handles one round: it
 * waits for the current animation if asked, places and shows the character, waits out the delay,
 * sets the parameters, plays, and then reports completion. DoLoopAnimation and DoCycleAnimations
 * repeat it, the first with one animation, the second with a choice made each round, until their
 * flag is cleared or the view can no longer play.
 */
using System.Collections;

/// <summary>The sequences that play a state: once, again and again, or one animation after the other.</summary>
public abstract partial class BaseCharacterStateController<ViewType>
{
    protected IEnumerator DoPlayAnimation(
        IBaseCharacterStateInfo? stateInfo, ICharacterAnimInfo? animInfo, float delay, Action? animationCompleteCallback)
    {
        if (stateInfo == null || !CanPlay)
            yield break;
        // CurrentAnimName still names the previous animation here; it changes only further down.
        if (stateInfo.ShouldWaitForCurrentAnimationToFinish())
            yield return _view!.DoWaitForAnimationComplete(CurrentAnimName);
        // Without a name nothing is played, yet the callback is still called.
        if (animInfo is { AnimName: { Length: > 0 } name })
        {
            UpdateCachedAnimNames(name);
            SetTransformData(animInfo);
            _view!.Show();
            yield return delay;
            SetAnimationConditions(stateInfo.Conditions);
            yield return _view.DoPlayAnimationAndWaitForAnimationComplete(name, stateInfo.ShouldCrossFade());
        }
        animationCompleteCallback?.Invoke();
    }

    protected virtual IEnumerator DoLoopAnimation(IBaseCharacterStateInfo stateInfo, ICharacterAnimInfo? animInfo, float delay)
    {
        // Only the first round waits for the delay.
        for (; ShouldLoopAnim; delay = 0)
        {
            if (animInfo == null || !CanPlay)
            {
                ShouldLoopAnim = false;
                yield break;
            }
            var begun = Clock.Frame;
            yield return DoPlayAnimation(stateInfo, animInfo, delay, null);
            // An animation of no length would go round for ever within one frame.
            if (Clock.Frame == begun)
                yield return null;
        }
    }

    protected virtual IEnumerator DoCycleAnimations(IBaseCharacterStateInfo stateInfo, float delay)
    {
        var inOrder = stateInfo.PlayAnimSetting == CharacterStatePlayAnimSetting.CycleAnimsInOrder;
        for (; ShouldCycleAnims; delay = 0)
        {
            if (!CanPlay)
            {
                ShouldCycleAnims = false;
                yield break;
            }
            var begun = Clock.Frame;
            yield return DoPlayAnimation(stateInfo, inOrder ? stateInfo.Animations[CycleAnimIndex] : stateInfo.GetAnim(), delay, null);
            // With three animations the index goes 0, 1, 2, 0; a random cycle leaves it alone.
            if (inOrder)
                CycleAnimIndex = (CycleAnimIndex + 1) % stateInfo.Animations.Count;
            if (Clock.Frame == begun)
                yield return null;
        }
    }

    private bool CanPlay => _view.Exists() && _view.CanPlayAnimations();
}
