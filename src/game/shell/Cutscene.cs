/*
 * Plays the screens of a story one after the other in a coroutine run by UpdateMgr. Show, called
 * from outside or by DoStart, begins DoShow, which looks up rigs and participants before the first
 * screen, because DoScreen, DoAction and LookAround work with those stored references. DoShow then
 * waits for one DoScreen per entry and raises onEnd last. The fields skipped and the current
 * screen's timeout are read anew on each frame of a wait, which is how other code cuts it short.
 * Tests of Exists follow many of the waits, since this object or a character can be destroyed
 * meanwhile.
 */
using System.Collections;
using Jorn.V1_0;

/// <summary>Plays a short story: on each of its screens characters come, move and look at each other, until the screen's time is over.</summary>
public partial class Cutscene : DynamicDispatcher
{
    private const float AutoStartDelay = 4;

    /// <summary>
    /// DoAction parks a character here for a frame when tempHide goes with a plain show.
    /// </summary>
    private static readonly Vector3 OutOfSight = new(-500, -500, -500);

    public bool autoStart;
    public float beforeCutsceneWaitDuration;
    public float afterCutsceneWaitDuration = 2;
    public Participant[] participants = [];
    public DialogScreen[] screens = [];
    public GameObject? irisTemplate;

    /// <summary>All that is left of the story ends at once.</summary>
    [NotStored]
    public bool skipped;

    [NotStored]
    public CoroutineHandle? cutsceneSequence;

    /// <summary>
    /// Null until the first screen begins. It keeps the last screen after the story is over.
    /// </summary>
    private DialogScreen? currentScreen;
    /// <summary>
    /// One slot serves all characters, which works because DoScreen waits for each DoAction to
    /// finish before it starts the next.
    /// </summary>
    private Vector3 tempPos;

    public event Callback? onStart;

    public event Callback? onEnd;

    public CoroutineHandle Show() => cutsceneSequence = UpdateMgr.Inst.StartSequence(DoShow());

    public void Show(Dispatcher? sender) => Show();

    /// <summary>
    /// The sequence stops where it is, so onEnd, which DoShow raises as its last step, does not
    /// come.
    /// </summary>
    public void CancelShow(Dispatcher? sender) => cutsceneSequence?.StopIncludingAllWaitHandles();

    public DialogScreen? GetCurrentScreen() => currentScreen;

    /// <summary>
    /// The timed loop in DoScreen compares against timeout on each frame, so zero ends it at the
    /// next test. Iris waits and character actions still run to their end.
    /// </summary>
    public void EndCurrentScreen(Dispatcher? sender) => currentScreen?.timeout = 0;

    /// <summary>Each screen raises an event as it begins.</summary>
    public override IEnumerable<string> ListDynamicEvents() => screens.Select(NameOf);

    /// <summary>
    /// Upper and lower case count as equal and the first match wins. Null means that DoScreen skips
    /// the action.
    /// </summary>
    public Participant? FindParticipant(CharacterAction action) =>
        Array.Find(participants, participant => participant.name.Equals(action.participantName, StringComparison.OrdinalIgnoreCase));

    protected override void OnFirstStep() => UpdateMgr.Inst.StartSequence(GameObject, DoStart(), SequenceType.RealTime);

    /// <summary>
    /// ListDynamicEvents and DoShow both take names from here, so the listed events are those that
    /// get raised. An unnamed screen at index 1 becomes "Screen2".
    /// </summary>
    private static string NameOf(DialogScreen screen, int index) => screen.name.Length > 0 ? screen.name : $"Screen{index + 1}";

    private IEnumerator DoStart()
    {
        if (!autoStart)
            yield break;
        yield return AutoStartDelay;
        Show();
    }

    private IEnumerator DoShow()
    {
        yield return Haste.UntilEnd();
        onStart?.Invoke(this);
        // Passing true also searches inactive children, so a character that is still switched off
        // gets its rig. Without a root the rig stays null and the animation and turning are left
        // out.
        foreach (var participant in participants)
            participant.rig = participant.root.OrNull()?.GameObject.GetComponentInChildren<Rig>(true);
        foreach (var action in screens.SelectMany(static screen => screen.characterActions))
            action.participant = FindParticipant(action);
        yield return beforeCutsceneWaitDuration;
        yield return null;

        for (var i = 0; i < screens.Length && this.Exists(); i++)
            yield return DoScreen(screens[i], NameOf(screens[i], i));
        if (!this.Exists())
            yield break;
        // LookAround may have left rotors turned towards a target, so they are released before the
        // closing wait.
        foreach (var participant in participants)
            participant.rig.OrNull()?.ResetRotorTarget();
        for (var passed = 0f; passed < afterCutsceneWaitDuration && !skipped; passed += Clock.Delta)
            yield return null;
        onEnd?.Invoke(this);
    }

    /// <summary>
    /// A skipped story still goes through the actions and the event of each remaining screen, and
    /// only the timed loop falls away. The characters thus end up where the full story would have
    /// put them.
    /// </summary>
    private IEnumerator DoScreen(DialogScreen screen, string name)
    {
        currentScreen = screen;
        screen.onStartAction?.Invoke();
        var (transition, passed) = (screen.transition, 0f);
        if (transition.doIris)
            IrisOutThenIn(transition.irisOutDuration, transition.irisWaitOnBlackScreenTime, transition.irisInDuration);
        // With the default times the actions wait 0.4 for the iris to close and so happen on a
        // black screen. Another 0.2 + 0.4 = 0.6 passes before the screen's event is raised.
        for (; transition.doIris && passed < transition.irisOutDuration; passed += Clock.Delta)
            yield return null;
        foreach (var action in screen.characterActions)
            if (action.participant is { } participant && participant.root.Exists())
                yield return DoAction(action, participant, participant.root);
        for (passed = 0; transition.doIris && passed < transition.irisWaitOnBlackScreenTime + transition.irisInDuration; passed += Clock.Delta)
            yield return null;

        if (!this.Exists())
            yield break;
        Raise(name);
        BatteryOptimizer.WakeUp(screen.tappable ? 0 : screen.timeout);
        for (passed = 0; passed < screen.timeout && !skipped && this.Exists(); passed += Clock.Delta)
        {
            yield return null;
            LookAround(screen);
        }
    }

    /// <summary>Who moves while he appears is out of sight until his pose is right.</summary>
    private IEnumerator DoAction(CharacterAction action, Participant participant, Transform root)
    {
        if (action.show && !action.hide && action.tempHide)
            (tempPos, root.Position) = (root.Position, OutOfSight);
        // Hide alone gives false and show alone gives true. With both, the character is shown just
        // when IsShown says he is away.
        if (action.show || action.hide)
            ShowCharacter(root, action.show && (!action.hide || !IsShown(root)));
        if (action.animName.Length > 0 && participant.rig is { } rig && rig.Exists())
        {
            // The first animation also activates the object, so a character that starts inactive
            // can play it. Later animations leave the active state alone.
            if (!participant.playedFirstAnim)
                root.GameObject.SetActive(true);
            participant.playedFirstAnim = true;
            rig.Player.OrNull()?.BlendTo(action.animName);
        }
        if (action.tempHide && action.show && !action.hide)
        {
            yield return null;
            // The old place is restored before any teleport below, so that the teleport has the
            // last word on the position.
            if (root.Exists())
                root.Position = tempPos;
        }
        if (!action.teleport)
            yield break;
        yield return null;
        if (root.Exists())
            root.LocalPosition = action.teleportPos;
    }

    /// <summary>Characters are drawn by renderers, or on a canvas.</summary>
    private static void ShowCharacter(Transform root, bool show)
    {
        SceneHelper.EnableRenderersRecursively(root, show);
        foreach (var canvas in root.GameObject.GetComponentsInChildren<Canvas>(true))
            canvas.Enabled = show;
    }

    /// <summary>
    /// The first renderer found speaks for the whole character, and a canvas is asked only if there
    /// is none. With neither he counts as away.
    /// </summary>
    private static bool IsShown(Transform root) => root.GameObject.GetComponentInChildren<Renderer>(true)?.Enabled
        ?? root.GameObject.GetComponentInChildren<Canvas>(true)?.Enabled ?? false;

    private void LookAround(DialogScreen screen)
    {
        if (!this.Exists())
            return;
        foreach (var action in screen.characterActions)
        {
            if (action.participant is not { } participant || !participant.root.Exists() || !action.turnToFace.Exists() || !participant.rig.Exists())
                continue;
            // The direction is taken in the character's own space and its height is dropped, so he
            // turns about his upright axis alone. A target at (1, 2, 0) gives (1, 0, 0), a quarter
            // turn. Zero is left out below because it has no direction.
            var way = participant.root.InverseTransformDirection(action.turnToFace.Position - participant.root.Position) with { y = 0 };
            if (way != Vector3.zero)
                participant.rig.SetRotorTarget(Vector3.zero, Quaternion.LookRotation(way));
        }
        // Covers all participants, not just those acting on this screen, so a turn begun on an
        // earlier screen goes on easing.
        foreach (var participant in participants)
            participant.rig.OrNull()?.EaseRotor();
    }

    /// <summary>
    /// Both irises are created at once, and the opening one is given the closing time and the black
    /// time as its waits. Without a template nothing is drawn, though DoScreen keeps its waits.
    /// </summary>
    private void IrisOutThenIn(float outDuration, float blackTime, float inDuration)
    {
        if (!irisTemplate.Exists())
            return;
        if (Instantiate(irisTemplate).GetComponentInChildren<Iris>(true) is { } closing)
            (closing.type, closing.duration, closing.waitAfterFrames) = (Iris.IrisType.TransitionOut, outDuration, 4);
        if (Instantiate(irisTemplate).GetComponentInChildren<Iris>(true) is { } opening)
            (opening.type, opening.waitBeforeVisible, opening.duration, opening.waitBefore) = (Iris.IrisType.TransitionIn, outDuration, inDuration, blackTime);
    }
}
