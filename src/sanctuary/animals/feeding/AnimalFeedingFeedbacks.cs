/*
 * Two short-lived signs over an animal, which remove themselves. Init starts a coroutine tied to
 * the sign's own GameObject; one waits for its animation clip to end, the other for a fixed time,
 * and then the object is destroyed.
 */
using System.Collections;

/// <summary>Hearts rise over an animal that was fed.</summary>
public class AnimalFeedingFeedbackView : Component
{
    private const string Clip = "as_feed_indicate";

    public Animator? animationComponent;

    private CoroutineHandle? _CheckAnimCoro;

    public void Init()
    {
        animationComponent.OrNull()?.Play(Clip);
        UpdateMgr.Inst.StartSequence(ref _CheckAnimCoro, GameObject, DoDestroyAfterClip());
    }

    private IEnumerator DoDestroyAfterClip()
    {
        // Checks again each frame and stops as soon as the clip is no longer the playing state or
        // has reached its end.
        while (AnimatorHelper.IsAnimationStatePlaying(animationComponent, Clip) && !AnimatorHelper.IsAnimationStateDonePlaying(animationComponent, 0))
            yield return null;
        Destroy(GameObject);
    }
}

/// <summary>An animal that doesn't want more says so.</summary>
public class AnimalFullFeedbackView : Component
{
    public float popupShowTime = 1;

    public void Init() => UpdateMgr.Inst.StartSequence(GameObject, DoShow());

    private IEnumerator DoShow()
    {
        // The yielded number is a wait in seconds, 1 unless the field is set otherwise.
        yield return popupShowTime;
        Destroy(GameObject);
    }
}
