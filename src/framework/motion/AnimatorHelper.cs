using System.Collections;

/// <summary>Plays the states of animators, and tells how far they are.</summary>
[NotBuilt]
public static partial class AnimatorHelper
{
    public static readonly float timeout = 10;

    public static CoroutineHandle? PlayAnimation(Animator? anim, string animState, int animLayer = -1,
        float normalizedTime = float.NegativeInfinity, CoroutineOptions coroutineOptions = CoroutineOptions.Default,
        bool waitToEnableAnimator = false, bool crossFade = false, float crossFadeNormalizedTransitionTimeDuration = 0.2f,
        float crossFadeNormalizedTransitionTime = 0.1f) => null;

    public static IEnumerator DoPlayAnimation(Animator? anim, string animState, int animLayer = -1,
        float normalizedTime = float.NegativeInfinity, bool waitToEnableAnimator = false, bool crossFade = false,
        float crossFadeNormalizedTransitionTimeDuration = 0.2f, float crossFadeNormalizedTransitionTime = 0.1f)
    {
        yield break;
    }

    public static bool IsAnimationStatePlaying(Animator? anim, string state) => false;

    public static bool IsAnimationPlaying(Animator? anim, string animState) => false;

    public static bool IsAnimationPercentageComplete(Animator anim, float percentage, int layer = -1) => true;
    public static bool IsAnimationStateDonePlaying(Animator? anim, int layerIndex = -1) => true;
    public static bool AnimatorDoesNotLoopOrHasLooped(Animator anim, int layerIndex = -1) => true;
}
