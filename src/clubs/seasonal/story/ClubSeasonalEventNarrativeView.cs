using System.Collections;

/// <summary>
/// The beginning of a season: two friends find something, and a page tells how one helps to dig it up. The player leads on, with the button or with
/// the back button.
/// </summary>
public class ClubSeasonalEventNarrativeView : Component
{
    private const string BackContext = "cse_narrativeSequence";

    public Animator? panelAnimator;
    public Animator? characterAnimatorLeft;
    public Animator? characterAnimatorRight;

    /// <summary>The bubbles of both, with their texts.</summary>
    public Animator? bubbleLeft;
    public Animator? bubbleRight;
    public Label? bubbleTextLeft;
    public Label? bubbleTextRight;
    public BetterButton? continueButton;

    private BackButtonGuard? backButton;
    private bool isContinued;

    /// <summary>Wired to the button.</summary>
    public void OnClickContinue() => isContinued = true;

    public IEnumerator ShowNarrativeSequence()
    {
        GameObject.SetActive(true);
        SetContinueClickable(false);
        backButton = new BackButtonGuard(Services.Of<IHardwareEventUtils>(), BackContext);
        backButton.Listen(() => isContinued |= continueButton!.Interactable);
        panelAnimator!.Play("Show");
        characterAnimatorLeft!.GameObject.SetActive(true);
        characterAnimatorLeft.Play("Show");
        yield return Move(characterAnimatorRight!, "Show");
        yield return Say(bubbleRight!, bubbleTextRight!, "cse_story_intro1");
        yield return Move(bubbleRight!, "Hide");
        yield return Say(bubbleLeft!, bubbleTextLeft!, "cse_story_intro2");
        yield return Move(panelAnimator, "Hide");
        var isRead = false;
        Services.Of<IClubSeasonalEventManager>().ShowMoreInfoOnMainView(() => isRead = true);
        while (!isRead)
            yield return null;
        backButton.Release();
        GameObject.SetActive(false);
    }

    protected override void OnDestroyed() => backButton?.Release();

    private static IEnumerator Move(Animator animator, string state)
    {
        animator.GameObject.SetActive(true);
        animator.Play(state);
        while (animator.Exists() && animator.GameObject.ActiveInHierarchy && AnimatorHelper.IsAnimationStatePlaying(animator, state))
            yield return null;
    }

    private IEnumerator Say(Animator bubble, Label words, string key)
    {
        words.Text = Text.Inst.TranslateIfContains(key);
        yield return Move(bubble, "Show");
        isContinued = false;
        SetContinueClickable(true);
        while (!isContinued)
            yield return null;
        SetContinueClickable(false);
    }

    private void SetContinueClickable(bool isClickable)
    {
        continueButton!.GameObject.SetActive(isClickable);
        continueButton.Interactable = isClickable;
    }
}
