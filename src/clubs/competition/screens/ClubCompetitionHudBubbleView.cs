using System.Collections;

/// <summary>Invites into the competition, until the player touches anything or has had time to read.</summary>
public class ClubCompetitionHudBubbleView : Component
{
    private const float _waitTime = 8;

    public GameObject? infoBubbleObj;
    public Animator? infoBubbleAnim;

    public void ShowInfoBubble() => UpdateMgr.Inst.StartSequence(GameObject, DoShow());

    private IEnumerator DoShow()
    {
        infoBubbleObj!.SetActive(true);
        infoBubbleAnim!.Play("Show");
        for (var shown = 0f; shown < _waitTime && !Input.AnyDown; shown += Clock.Delta)
            yield return null;
        yield return AnimatorHelper.PlayAnimation(infoBubbleAnim, "Hide");
        infoBubbleObj.SetActive(false);
    }
}
