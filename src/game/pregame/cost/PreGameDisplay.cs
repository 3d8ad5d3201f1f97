/*
 * Runs the coming and going of a plate: Show switches it on and lets the subclass fill it, Hide
 * plays an exit animation first. Both share one handle, through which Show cuts short a running
 * hide.
 */
using System.Collections;

/// <summary>A small plate of the pre-game screen that comes and goes by itself.</summary>
public abstract class PreGameDisplay : Component
{
    private const float LongestHide = 2;

    public Animator anim = null!;

    private CoroutineHandle? hiding;

    public void Show()
    {
        var isGoing = hiding is { IsDone: false };
        hiding?.Stop();
        GameObject.SetActive(true);
        // A plate caught while hiding is still active, so its entry has to be started by hand.
        if (isGoing)
            anim.Play("Show");
        Refresh();
    }

    public void Hide()
    {
        if (GameObject.ActiveInHierarchy && hiding is not { IsDone: false })
            UpdateMgr.Inst.StartSequence(ref hiding, GameObject, DoHide());
        else if (!GameObject.ActiveInHierarchy)
            GameObject.SetActive(false);
    }

    protected abstract void Refresh();

    private IEnumerator DoHide()
    {
        anim.Play("Hide");
        for (var waited = 0f; waited < LongestHide && !AnimatorHelper.IsAnimationStatePlaying(anim, "Exit"); waited += Clock.Delta)
            yield return null;
        GameObject.SetActive(false);
    }
}
