using System.Collections;
using System.Globalization;

/// <summary>What the button of the leagues has to say: a sentence, or the player's place and his red stars. Any touch ends it.</summary>
public class LeaderboardV2BubbleUIController : Component
{
    public GameObject? infoBubbleObj;
    public Animator? infoBubbleAnim;
    public GameObject? textObj;
    public GameObject? rankObj;
    public Label? bubbleTextField;
    public Label? rankText;
    public Label? redStarText;
    public float waitTime = 8;

    [NotStored]
    public string msg = "";

    private CoroutineHandle? coro;
    private bool isShowing;

    public void ShowInfoBubble()
    {
        if (msg != "")
            Display(() => bubbleTextField!.Text = msg, textObj!);
        else if (LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData() is { rank: > 0, score: > 0 } player)
            Display(() => (rankText!.Text, redStarText!.Text) =
                (player.rank.ToString(CultureInfo.InvariantCulture), player.score.ToString(CultureInfo.InvariantCulture)), rankObj!);
    }

    public void QuickDismiss()
    {
        if (!isShowing)
            return;
        isShowing = false;
        coro?.Stop();
        infoBubbleAnim!.Play("Exit");
        foreach (var part in new[] { infoBubbleObj, textObj, rankObj })
            part!.SetActive(false);
    }

    private void Display(Action write, GameObject layout)
    {
        QuickDismiss();
        infoBubbleObj!.SetActive(true);
        layout.SetActive(true);
        write();
        isShowing = true;
        coro = UpdateMgr.Inst.StartSequence(GameObject, ShowAndHide());
    }

    private IEnumerator ShowAndHide()
    {
        infoBubbleAnim!.Play("Show");
        for (var waited = 0f; waited < waitTime; waited += Clock.RealDelta)
        {
            yield return null;
            if (!Input.AnyDown)
                continue;
            QuickDismiss();
            yield break;
        }
        infoBubbleAnim.Play("Hide");
        while (infoBubbleAnim.Exists() && !AnimatorHelper.IsAnimationStatePlaying(infoBubbleAnim, "Exit"))
            yield return null;
        QuickDismiss();
    }
}
