using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>Plays the states of animators, also of those that are not awake yet, and tells how far they are.</summary>
public static class AnimatorHelper
{
    /// <summary>Seconds of game time for which a request waits for its animator.</summary>
    public static readonly float timeout = 10;

    /// <summary>How many requests each layer has had: one that still waits gives way to the next.</summary>
    private static readonly ConditionalWeakTable<Animator, Dictionary<int, int>> requests = [];

    /// <summary>A ready animator plays before this returns. Answers null if there is none.</summary>
    public static CoroutineHandle? PlayAnimation(Animator? anim, string? animState, int animLayer = -1,
        float normalizedTime = float.NegativeInfinity, CoroutineOptions coroutineOptions = CoroutineOptions.Default,
        bool waitToEnableAnimator = false, bool crossFade = false, float crossFadeNormalizedTransitionTimeDuration = 0.2f,
        float crossFadeNormalizedTransitionTime = 0.1f) => anim.Exists()
        ? UpdateMgr.Inst.StartCoroutine(DoPlayAnimation(anim, animState, animLayer, normalizedTime, waitToEnableAnimator, crossFade,
            crossFadeNormalizedTransitionTimeDuration, crossFadeNormalizedTransitionTime), coroutineOptions)
        : null;

    public static IEnumerator DoPlayAnimation(Animator? anim, string? animState, int animLayer = -1,
        float normalizedTime = float.NegativeInfinity, bool waitToEnableAnimator = false, bool crossFade = false,
        float crossFadeNormalizedTransitionTimeDuration = 0.2f, float crossFadeNormalizedTransitionTime = 0.1f)
    {
        if (!anim.Exists())
            yield break;
        var (start, ofLayer) = (Clock.Time, requests.GetOrCreateValue(anim));
        var request = ofLayer[animLayer] = ofLayer.GetValueOrDefault(animLayer) + 1;
        while (anim.Exists() && (anim.GameObject.ActiveInHierarchy ? !anim.IsInitialised : waitToEnableAnimator))
        {
            if (Clock.Time - start > timeout)
                yield break;
            yield return null;
            if (ofLayer[animLayer] != request)
                yield break;
        }
        if (!anim.Exists() || !anim.IsInitialised)
            yield break;
        anim.Enabled = true;
        if (crossFade)
            anim.CrossFade(animState ?? "", crossFadeNormalizedTransitionTimeDuration, animLayer, normalizedTime, crossFadeNormalizedTransitionTime);
        else
            anim.Play(animState ?? "", animLayer, normalizedTime);
        // "Idle" and "idle" alike are no movement.
        if (animState?.Contains("dle", StringComparison.Ordinal) == false)
            BatteryOptimizer.WakeUp();
    }

    public static bool IsAnimationStatePlaying(Animator? anim, string state) => anim.Exists() && anim.StateOn().Is(state);

    public static bool IsAnimationPlaying(Animator? anim, string animState) =>
        anim.Exists() && anim.StateOn() is var info && info.Is(animState) && info.NormalisedTime < 1;

    /// <summary>In a loop, of the present turn.</summary>
    public static bool IsAnimationPercentageComplete(Animator anim, float percentage, int layer = -1)
    {
        var info = anim.StateOn(layer);
        return info.Length * (info.NormalisedTime % 1) >= info.Length * percentage;
    }

    public static bool IsAnimationStateDonePlaying(Animator? anim, int layerIndex = -1) =>
        !anim.Exists() || anim.StateOn(layerIndex).NormalisedTime >= 1 && !anim.IsInTransition(layerIndex);

    public static bool AnimatorDoesNotLoopOrHasLooped(Animator anim, int layerIndex = -1) =>
        anim.StateOn(layerIndex) is var info && (!info.Loops || info.NormalisedTime >= 1);
}
