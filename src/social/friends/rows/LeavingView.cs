using System.Collections;

/// <summary>Something in a list that goes by itself once it has been used. From then on none of its buttons answers.</summary>
public abstract class LeavingView : Component
{
    private bool isLeaving;

    public void HideAndDestroy()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        foreach (var button in GameObject.GetComponentsInChildren<BetterButton>())
            button.Interactable = false;
        UpdateMgr.Inst.StartSequence(GameObject, DoHide());
    }

    /// <summary>Who is scrolled away or covered meanwhile would never come to the end of his movement.</summary>
    protected override void OnDisabled()
    {
        if (isLeaving)
            Destroy(GameObject);
    }

    private IEnumerator DoHide()
    {
        if (GameObject.GetComponentInChildren<Animator>() is { } animator)
        {
            animator.Play("Hide");
            while (!AnimatorHelper.IsAnimationStatePlaying(animator, "Exit"))
                yield return null;
        }
        Destroy(GameObject);
    }
}
