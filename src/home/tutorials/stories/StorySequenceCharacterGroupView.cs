/*
 * Puts a character on its place, takes it away again, and shows or hides its bubble.
 * StorySequenceView runs ShowGroup and HideGroup as coroutines and calls ShowInfo and HideInfo
 * directly. The character is a copy below characterLocator, and Character reads it from there, so
 * no separate field has to be kept in step.
 */
using System.Collections;

/// <summary>One place on the stage: a character, and the bubble with what it says.</summary>
public sealed class StorySequenceCharacterGroupView : Component
{
    public Transform characterLocator = null!;
    public Label infoText = null!;
    public Animator groupAnimator = null!;
    public Animator infoAnimator = null!;

    /// <summary>Null while nobody stands here.</summary>
    public GameObject? Character => characterLocator.Children.FirstOrDefault(static child => child.GameObject.Exists())?.GameObject;

    public IEnumerator ShowGroup(GameObject template, Vector3 pos, Vector3 scale)
    {
        // Whoever stood here goes first, so that two characters never share the place.
        Clear();
        var character = Instantiate(template, characterLocator);
        character.Transform.LocalPosition = pos;
        if (scale != Vector3.zero)
            character.Transform.LocalScale = scale;
        // He tells what the bubble says.
        if (character.GetComponentInChildren<TalkingParrot>(true) is { } parrot)
            parrot.words = infoText;
        groupAnimator.GameObject.SetActive(true);
        yield return Play(groupAnimator, "Show", "Idle");
    }

    public IEnumerator HideGroup()
    {
        HideInfo();
        // The character is removed only after this wait, or it would vanish before its exit has
        // played.
        yield return Play(groupAnimator, "Hide", "Exit");
        Clear();
        groupAnimator.GameObject.SetActive(false);
    }

    public void ShowInfo(string text)
    {
        infoText.Text = text;
        infoAnimator.GameObject.SetActive(true);
        infoAnimator.Play("Show");
    }

    public void HideInfo() => infoAnimator.GameObject.SetActive(false);

    /// <summary>
    /// Waits until the animator reaches the second state, but for 2 seconds at most; with frames of
    /// 0.1 seconds that is about 20 rounds. Without the limit, a state that is never reached would
    /// hold up the steps that wait for this animation.
    /// </summary>
    private static IEnumerator Play(Animator animator, string state, string until)
    {
        const float longest = 2;
        animator.Play(state);
        for (var waited = 0f; waited < longest && !AnimatorHelper.IsAnimationStatePlaying(animator, until); waited += Clock.Delta)
            yield return null;
    }

    private void Clear() => characterLocator.DestroyChildren();
}
