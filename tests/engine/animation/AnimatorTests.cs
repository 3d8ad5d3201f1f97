/*
 * Drives an Animator through a headless Host, frame by frame, and reads back its states and what
 * they do to the objects. Make builds an object from XML text, with Ears beside the Animator to
 * receive its events; Step then lets time pass. Messages of the Log are collected in a list from
 * the constructor until Dispose, so a test can count the warnings.
 */
namespace Tests.Animation;

public class AnimatorTests : IDisposable
{
    private readonly Host host = new(new HeadlessWindow());
    private readonly List<string> log = [];

    public AnimatorTests() => Log.Written += Note;

    public void Dispose()
    {
        // The event is static and would otherwise keep this instance and go on filling its list
        // during later tests.
        Log.Written -= Note;
        host.Dispose();
    }

    [Fact]
    public void A_panel_shows_and_hides_without_a_file_of_its_own()
    {
        var panel = new GameObject("Panel", typeof(RectTransform));
        new GameObject("Title", typeof(RectTransform)).Transform.SetParent(panel.Transform, false);
        panel.Transform.LocalScale = new Vector3(2, 2, 2);
        panel.SetActive(false);
        var animator = panel.AddComponent<Animator>();
        // On an inactive object the animator hasn't begun, and its state has an empty name rather
        // than being null.
        Assert.False(animator.IsInitialised);
        Assert.Equal("", animator.StateOn().Name);

        panel.SetActive(true);
        animator.Play("Show");
        Assert.True(animator.IsInitialised);
        Assert.Equal(("Show", 0f), (animator.StateOn().Name, animator.StateOn().NormalisedTime));
        // Show begins at 0.82 of the object's own scale, 2 x 0.82 = 1.64, so the scale set by the
        // code counts as the full size. The test adds no CanvasGroup; the animator has to provide
        // it.
        Assert.Equal(1.64f, panel.Transform.LocalScale.x, 3);
        Assert.Equal(0, panel.GetComponent<CanvasGroup>()!.Alpha);

        Step(30);
        Assert.True(animator.StateOn().Is("Idle"));
        Assert.Equal(new Vector3(2, 2, 2), panel.Transform.LocalScale);

        animator.Play("Show");
        Step(3);
        var alpha = panel.GetComponent<CanvasGroup>()!.Alpha;
        animator.Play("Hide");
        // Hide takes over from the opacity that the interrupted Show had reached, instead of
        // jumping to full.
        Assert.Equal(alpha, panel.GetComponent<CanvasGroup>()!.Alpha, 0.1f);
        Step(30);
        Assert.True(animator.StateOn().Is("Exit"));
        Assert.Equal(0, panel.GetComponent<CanvasGroup>()!.Alpha);

        panel.SetActive(false);
        Assert.Equal("", animator.StateOn().Name);
        panel.SetActive(true);
        // Waking starts afresh at Idle; the Hide from before isn't resumed.
        Assert.True(animator.StateOn().Is("Idle"));
    }

    /// <summary>
    /// The two rows cover about 2.17 and 2.31 seconds. Once ends with its event at 0.5, then Round
    /// ends a loop at 1, 1.5 and 2: three times "round", and a NormalisedTime of about 3.3 or 3.6.
    /// A step of 0.33 may cross several events, and none may be lost or doubled.
    /// </summary>
    [Theory]
    [InlineData(1f / 60, 130)]
    [InlineData(0.33f, 7)]
    public void Events_come_once_a_loop_in_small_and_big_steps(float step, int steps)
    {
        var (animator, ears) = Make("""
            <animator>
              <state name="Once" next="Round">
                <event at="0" call="Hear" with="start"/>
                <event at="0.5" call="Hear" with="end"/>
              </state>
              <state name="Round" loop="true" length="0.5">
                <event at="0.1" call="Count" with="2"/>
                <event at="0.5" call="Hear" with="round"/>
              </state>
            </animator>
            """);
        animator.Play("Once");
        Step(steps, step);
        Assert.Equal(["start", "end", "round", "round", "round"], ears.Heard);
        // Count falls due at 0.6, 1.1, 1.6 and 2.1 seconds and adds 2 each time, so 8 is the most;
        // 6 leaves room for the last one.
        Assert.InRange(ears.Total, 6, 8);
        Assert.InRange(animator.StateOn().NormalisedTime, 3, 4);
    }

    [Fact]
    public void Nobody_waits_for_ever_for_a_missing_state()
    {
        var (animator, _) = Make("""<animator><state name="Rest"/></animator>""");
        animator.Play("Enter");
        animator.Play("Enter");
        // Code that waits for Enter to be reached and finished sees both at once, although no such
        // state exists. Asking twice logs one message.
        Assert.True(animator.StateOn() is { Name: "Enter", NormalisedTime: >= 1 });
        Assert.Single(log, line => line.Contains("'Enter'"));
        Step(1);
        // The missing state is reported for one more frame, so a loop that looks once a frame
        // can't miss it. After that the first state answers, and also goes by the name EnterEnd
        // until something else is played.
        Assert.True(animator.StateOn().Is("Enter"));
        Step(1);
        Assert.False(animator.StateOn().Is("Enter"));
        Assert.True(animator.StateOn().Is("Rest"));
        Assert.True(animator.StateOn().Is("EnterEnd"));
        Assert.False(animator.StateOn().Is("Exit"));
        animator.Play("Idle");
        Assert.False(animator.StateOn().Is("EnterEnd"));
    }

    [Fact]
    public void A_movement_cut_short_leaves_nothing_behind_and_code_keeps_what_is_its()
    {
        var (animator, _) = Make("""
            <animator>
              <state name="Rest"/>
              <state name="Jump"><track path="inner" member="position.y" keys="0:0 1:10"/></state>
              <state name="Fall"><track path="inner" member="position.y" keys="0:0"/></state>
            </animator>
            """);
        var inner = new GameObject("inner").Transform;
        // The track finds its target by the path "inner" below the animator, so the child has to
        // be in place before Jump plays.
        inner.SetParent(animator.Transform, false);
        inner.LocalPosition = new Vector3(1, 2, 3);
        animator.Play("Jump");
        Step(30);
        // Half a second between the keys 0 and 10 gives 5; the value replaces the 2 set before and
        // isn't added to it.
        Assert.Equal(5, inner.LocalPosition.y, 2);
        inner.LocalPosition = new Vector3(7, 0, 3);
        animator.CrossFade("Fall", 0.5f);
        Assert.True(animator.IsInTransition());
        Step(1);
        // Only y is animated, so the x written by code during the movement stays.
        Assert.Equal(7, inner.LocalPosition.x);
        animator.Play("Rest");
        // Rest has no track for y, so it returns to the 2 from before Jump, not to the 0 written
        // meanwhile.
        Assert.Equal(2, inner.LocalPosition.y);
    }

    [Fact]
    public void An_object_may_switch_itself_off_and_wakes_whole()
    {
        var (animator, _) = Make("""
            <animator>
              <state name="Rest"/>
              <state name="Leave"><track member="active" keys="0:true 0.1:false"/><track member="scale" keys="0:1 0.1:0"/></state>
            </animator>
            """);
        animator.Play("Leave");
        // Four frames are 0.067 seconds, before the key at 0.1; six more go past it.
        Step(4);
        Assert.True(animator.GameObject.ActiveSelf);
        Step(6);
        Assert.False(animator.GameObject.ActiveSelf);
        // The scale had shrunk towards 0 when the object went off. It's put back, or the object
        // would be invisible when next switched on.
        Assert.Equal(Vector3.one, animator.Transform.LocalScale);
        animator.Play("Leave");
        animator.GameObject.SetActive(true);
        // A Play on an inactive object is remembered and begins when it wakes.
        Assert.Equal("Leave", animator.StateOn().Name);
    }

    [Fact]
    public void Parameters_lead_on_and_layers_run_beside_each_other()
    {
        var (animator, _) = Make("""
            <animator>
              <parameter name="hop" type="trigger"/>
              <parameter name="ending" type="int"/>
              <state name="Rest" alias="resting"><go to="End" when="ending&gt;1"/></state>
              <state name="Hop" next="Rest" length="0.1"/>
              <state name="End" length="0.1"/>
              <go to="Hop" when="hop"/>
              <layer name="Face"><state name="Rest"/><state name="Smile"/></layer>
            </animator>
            """);
        animator.Play("Smile");
        // Play finds the layer by the state's name: Smile exists only in the second, so the first
        // stays at Rest.
        Assert.Equal(("Rest", "Smile"), (animator.StateOn(0).Name, animator.StateOn(1).Name));
        animator.SetTrigger("hop");
        Step(1);
        Assert.Equal("Hop", animator.StateOn().Name);
        Step(10);
        // Hop lasts six frames and leads back to Rest. Still resting after ten shows that the
        // trigger was used up by its first jump.
        Assert.True(animator.StateOn().Is("resting"));
        animator.SetInt("ending", 2);
        Step(1);
        Assert.True(animator.StateOn().Is("End"));
        Assert.Equal("Smile", animator.StateOn(1).Name);
    }

    /// <summary>
    /// The line breaks in the texts put the mistake on a known line. The last row is broken XML,
    /// whose error has to name file and line like the others.
    /// </summary>
    [Theory]
    [InlineData("<animator>\n<state name='A' colour='1'/></animator>", "t.xml(2): <state> has no 'colour'")]
    [InlineData("<animator>\n<state name='A' next='B'/></animator>", "t.xml(2): there is no state 'B'")]
    [InlineData("<animator><state name='A'>\n\n<track member='scale' keys='0:1 1:1,2'/></state></animator>", "t.xml(3): '1:1,2' has not as many")]
    [InlineData("<animator>\n<state name='A'></animator>", "t.xml(2): ")]
    public void Errors_name_file_and_line(string text, string error) =>
        Assert.Contains(error, Assert.Throws<InvalidDataException>(() => AnimatorStates.Parse("t", text)).Message);

    [Fact]
    public void All_sets_of_the_content_can_be_read()
    {
        // Each set shipped with the content has to parse and to answer to "Hide".
        foreach (var file in Directory.GetFiles(Path.Combine(Resources.Folder, "animations"), "*.xml"))
            Assert.NotNull(AnimatorStates.Load(Path.GetFileNameWithoutExtension(file)).Find("Hide"));
    }

    private void Note(LogEntry entry) => log.Add(entry.Message);

    private void Step(int frames, float delta = 1f / 60)
    {
        for (var i = 0; i < frames; i++)
            host.Step(delta);
    }

    private static (Animator, Ears) Make(string text)
    {
        var target = new GameObject("Target");
        var ears = target.AddComponent<Ears>();
        var animator = target.AddComponent<Animator>();
        // The states are given after the component is added, and take the place of what it would
        // use by itself.
        animator.States = AnimatorStates.Parse("test", text);
        return (animator, ears);
    }

    /// <summary>
    /// Events name these methods as text, and they are found although private. The text in "with"
    /// is turned into the parameter's type, so "2" arrives at Count as a number.
    /// </summary>
    private sealed class Ears : Component
    {
        public List<string> Heard { get; } = [];

        public int Total { get; private set; }

        private void Hear(string what) => Heard.Add(what);

        private void Count(int number) => Total += number;
    }
}
