/*
 * Loads the stage of a story and plays its steps there. A caller uses LoadAndCall and then Show,
 * which hands over to the controller; the controller calls back ShowStep for each step and Hide
 * after the last. DoShowStep moves the characters, fills a bubble and brings back the continue
 * button. The button, the back button or autoPlayNext then moves the controller on. Steps share
 * animationsOnGoing, by which one can wait for the animations of those before it.
 */
using System.Collections;

public interface IStorySequenceView
{
    void ShowStep(StoryStepCfg step);

    void Show(StoryType storyType, Action? onFinish, bool isBackButtonPaused);

    void Hide();
}

/// <summary>The stage of a story. It is loaded for one and goes with it.</summary>
[CanUnloadPrefabInstance]
public sealed class StorySequenceView : Component, IStorySequenceView
{
    private const float LongestWait = 30;

    /// <summary>By <see cref="StoryCharacter"/>.</summary>
    public GameObject?[] characters = [];
    public BetterButton continueBtn = null!;

    /// <summary>By <see cref="StoryCharacterLocator"/>.</summary>
    public StorySequenceCharacterGroupView[] characterGroups = [];

    private StorySequenceController controller = null!;
    private CoroutineHandle? continueBtnCoro;
    private int animationsOnGoing;

    public static StorySequenceView? Inst { get; private set; }

    /// <summary>
    /// The action runs only if a living stage exists by then, so a callback after a failed load
    /// does nothing.
    /// </summary>
    public static void LoadAndCall(Action<StorySequenceView> action, bool callOnFailure, bool activityIndicator) =>
        PrefabInstance.UseType<StorySequenceView>(static () => Inst.Exists(), () =>
        {
            if (Inst is { } view && view.Exists())
                action(view);
        }, callOnFailure, activityIndicator);

    public void Show(StoryType storyType, Action? onFinish, bool isBackButtonPaused)
    {
        GameObject.SetActive(true);
        controller.Show(storyType, onFinish, isBackButtonPaused);
    }

    public void ShowStep(StoryStepCfg step) => UpdateMgr.Inst.StartSequence(GameObject, DoShowStep(step));

    public void Hide() => PrefabInstance.UnloadInstance(this);

    public void OnClickContinue() => controller.AdvanceToNextStep();

    protected override void OnCreated()
    {
        Inst = this;
        // The controller is given this view, so the two call each other: Show goes in, ShowStep
        // and Hide come back.
        controller = Services.Make<StorySequenceController>(this);
    }

    protected override void OnEnabled() => controller.OnEnable();

    protected override void OnDisabled() => controller.OnDisable();

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    private IEnumerator DoShowStep(StoryStepCfg step)
    {
        // Keeps the button away while the step waits and sets the stage. The 30 seconds are only
        // an upper bound, as the call further down sets the step's own delay.
        DisableContinueTemporarily(LongestWait);
        while (step.waitForLastStep && animationsOnGoing > 0)
            yield return null;
        yield return step.preSequenceDelay;

        // The enum's number is the index: Left 0, Right 1, Center 2. The array must keep that
        // order and have a group for each locator in use.
        var group = characterGroups[(int)step.characterLocator];
        if (step.characterGroupBehavior == CharacterGroupBehavior.Hide)
            UpdateMgr.Inst.StartSequence(GameObject, Count(group.HideGroup()));
        else if (step.characterGroupBehavior == CharacterGroupBehavior.Show && characters[(int)step.character] is { } character)
            UpdateMgr.Inst.StartSequence(GameObject, Count(group.ShowGroup(character, step.characterPos, step.characterScale)));

        if (step.stepType == StepType.Conversation)
        {
            // Clears the bubbles of all groups first, so only the one who speaks now has one.
            foreach (var other in characterGroups)
                other.HideInfo();
            group.ShowInfo(controller.TranslateIfContains(step.stepKey));
        }
        if (step.characterAnim.Length > 0 && group.Character?.GetComponentInChildren<Animator>(true) is { } animator)
            animator.Play(step.characterAnim);
        // Counts from here and not from the end of postSequenceDelay: with the default of 1, the
        // button is back after a second even if the step still rests.
        DisableContinueTemporarily(step.playerInputDelay);
        yield return step.postSequenceDelay;
        if (step.autoPlayNext)
            controller.AdvanceToNextStep();
    }

    private IEnumerator Count(IEnumerator animation)
    {
        animationsOnGoing++;
        // Registered before the animation starts, so the count goes down when this coroutine ends,
        // and waiting steps are let through.
        yield return new RunAfterCurrentCoroutine(_ => animationsOnGoing--);
        yield return animation;
    }

    private void DisableContinueTemporarily(float duration)
    {
        UpdateMgr.Inst.StartSequence(ref continueBtnCoro, GameObject, Wait());

        IEnumerator Wait()
        {
            continueBtn.GameObject.SetActive(false);
            yield return duration;
            continueBtn.GameObject.SetActive(true);
        }
    }
}
