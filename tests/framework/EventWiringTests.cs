/*
 * Wires events to methods, in templates written as text or from code, raises them and checks who
 * was called. The calls land in Diary, a component that writes down what it was told, so a test
 * compares Lines with what it expects. ContentFolder turns text into objects; GameHost runs the
 * frames and collects the log, where a call that throws leaves its error. The last tests check the
 * values that calls carry, the command line and the conditions of a switch.
 */
using System.Collections;

namespace Tests.Framework;

/// <summary>Calls that scenes wire, and what raises them.</summary>
public sealed class EventWiringTests : IDisposable
{
    private readonly ContentFolder content = new();
    private readonly GameHost host = new();

    public void Dispose()
    {
        host.Dispose();
        content.Dispose();
    }

    /// <summary>
    /// Bare Say picks the overload without arguments, while Say(3) hands the number on as text.
    /// Paths start at book, which has the event: ../door is its sibling, and MeetDiary(#page) gets
    /// the Diary on page. A target before a colon holds for its own call only: after #door:
    /// SetActive(false) the next Say is back on book, as door has no Diary. In the last row a call
    /// that throws does not stop the next.
    /// </summary>
    [Theory]
    [InlineData("Say", "nothing")]
    [InlineData("Diary.Say()", "nothing")]
    [InlineData("Say('a, (b); c')", "a, (b); c")]
    [InlineData("Say(3)", "3")]
    [InlineData("Say(2.5)", "2.5")]
    [InlineData("Count(2, 0.5, true)", "2 0.5 True")]
    [InlineData("Move((1, 2, 3))", "(1.00, 2.00, 3.00)")]
    [InlineData("Feel('Wild')", "Wild")]
    [InlineData("Meet(../door)", "door")]
    [InlineData("MeetDiary(#page)", "page")]
    [InlineData("Say('one'); Say('two')", "one,two")]
    [InlineData("#door: SetActive(false); Say('shut')", "shut")]
    [InlineData("/built(Clone)/page: Diary.Say('far')", "page far")]
    [InlineData("Fail; Say('after')", "after")]
    public void A_template_writes_calls_as_text(string calls, string expected)
    {
        var root = content.Build(
            $"""
            <object name="built">
              <object name="book"><Diary/><OnStartEvent onStart="{calls}"/></object>
              <object name="door"/>
              <object name="page"><Diary prefix="page "/></object>
            </object>
            """);
        host.Step();
        Assert.Equal(expected, string.Join(",", root.GetComponentsInChildren<Diary>().SelectMany(static diary => diary.Lines)));
        // The expected values are read from the call itself: only the row with SetActive turns the
        // door off, and only the one with Fail logs an error.
        Assert.Equal(!calls.Contains("SetActive"), root.Transform.Find("door")!.GameObject.ActiveSelf);
        Assert.Equal(calls.Contains("Fail") ? 1 : 0, host.Entries.Count(static entry => entry.Type is LogType.Error or LogType.Exception));
    }

    [Theory]
    [InlineData("Sing", "Nothing on built has a method Sing that takes these arguments")]
    [InlineData("Say(1, 2, 3)", "Nothing on built has a method Say that takes these arguments")]
    [InlineData("door: Say", "'door' leads to nothing from 'built'")]
    [InlineData("Say('open", "is no call")]
    public void A_mistake_in_a_call_shows_when_the_template_is_loaded(string call, string problem)
    {
        // Build itself has to throw, without a frame or an event: methods, arguments and paths are
        // checked on loading. Here door leads nowhere because built has no child of that name.
        var error = Assert.Throws<ContentException>(() =>
            content.Build($"""<object name="built"><Diary/><OnStartEvent onStart="{call}"/></object>"""));
        Assert.Contains(problem, error.Message);
    }

    /// <summary>Reads the examples that authors start from.</summary>
    [Fact]
    public void The_examples_of_the_handbook_hold()
    {
        var handbook = File.ReadAllText(Path.Combine(Resources.BuiltFolder, "..", "..", "content", "README.md"));
        // Takes the first xml block after the heading; 6 is the length of the opening fence. The
        // heading must keep its wording, since IndexOf gives -1 for a missing one and the slice
        // throws.
        var wiring = handbook[handbook.IndexOf("## Wiring", StringComparison.Ordinal)..];
        var example = wiring[(wiring.IndexOf("```xml", StringComparison.Ordinal) + 6)..];
        content.Template("lamp", "<object/>");
        // This room has no /Hud/Coins, so the line that calls it is cut. Replace needs the exact
        // indentation and line end, or the line stays in. The lamp starts inactive, so an active
        // one later proves that the example ran.
        var root = content.Build($"""<object name="room">{example[..example.IndexOf("```", StringComparison.Ordinal)]
            .Replace("          /Hud/Coins: CoinCounter.Refresh\n", "")}<object name="lamp" active="false"/></object>""");
        host.Step(8);
        Assert.Equal("Open", root.GetComponentInChildren<EventStates>()!.currentState);
        Assert.True(root.Transform.Find("lamp")!.GameObject.ActiveSelf);
    }

    [Fact]
    public void Calls_wait_for_those_before_them()
    {
        var diary = content.Build(
            """
            <object name="built"><Diary/>
              <EventStates>
                <states>
                  <state state="Closed"/>
                  <state state="Open">
                    <onEnter>
                      Say('a')
                      wait Write('b', 2)
                      Say('c')
                      wait WaitForSeconds(0.3)
                      Say('d')
                    </onEnter>
                  </state>
                </states>
              </EventStates>
            </object>
            """).GetComponent<Diary>()!;
        // Entering the state runs its calls at once up to the first wait that has to pass a frame:
        // a and the first b are there before any step.
        var run = diary.GetComponent<EventStates>()!.WaitForChangeStateTo("Open")!;
        Assert.Equal(["a", "b"], diary.Lines);
        // Write('b', 2) adds its second b in one frame and its third in the next, where it ends,
        // so c follows in that same frame.
        host.Step(2);
        Assert.Equal(["a", "b", "b", "b", "c"], diary.Lines);
        host.Step(2);
        Assert.False(run.IsDone);
        host.Step(2);
        Assert.Equal("d", diary.Lines[^1]);
        Assert.True(run.IsDone);
    }

    [Fact]
    public void Whoever_invokes_may_add_an_argument_for_those_who_want_it()
    {
        var diary = new GameObject("diary").AddComponent<Diary>();
        var callback = new EventCallback();
        // The argument is offered, not forced: Say has no overload for a GameObject and runs
        // without one, Meet takes it.
        foreach (var method in (string[])["Say", "Meet", "Fail"])
            callback.Add(new SerializedCall { methodName = method, target = new ObjectByPath { obj = diary } });
        callback.Invoke(diary.GameObject);
        callback.Invoke(diary.GameObject);
        Assert.Equal(["nothing", "diary", "nothing", "diary"], diary.Lines);
        Assert.Equal(2, host.Exceptions.Count(static message => message.Contains("ERROR in event call to Fail on")));
    }

    [Fact]
    public void Code_may_add_calls_that_remember_what_they_need()
    {
        var (callback, sum) = (new EventCallback(), 0);
        for (var i = 1; i <= 3; i++)
        {
            // A closure keeps the variable and not its value. Without this copy the calls would
            // share i, which is 4 after the loop, and the two that remain would give 8.
            var amount = i;
            callback.Add(() => sum += amount);
        }
        callback.Remove(callback.calls[1]);
        callback.Invoke();
        Assert.Equal(4, sum);
    }

    [Fact]
    public void A_class_may_add_what_those_that_derive_from_it_do_not_see()
    {
        // Look is private to Drawer, and reflection on DeskDrawer does not list private methods of
        // a base class. A search by name therefore has to go up to Drawer.
        var drawer = new GameObject("desk").AddComponent<DeskDrawer>();
        drawer.opened.Invoke();
        Assert.Equal(1, drawer.Finds);
    }

    [Fact]
    public void A_lost_object_is_replaced_by_another_one_of_its_path()
    {
        var first = new GameObject("hud");
        var reference = new ObjectByPath { Obj = first.AddComponent<Diary>() };
        Assert.Equal(("hud", "Diary"), (reference.gameObjectPath, reference.componentName));
        EngineObject.DestroyNow(first);
        host.Step();
        // Asking while nothing is there gives null but must not wipe the path, or the new hud
        // would not be found below.
        Assert.Null(reference.Obj);
        host.Step();
        var second = new GameObject("hud").AddComponent<Diary>();
        Assert.Same(second, reference.Obj);
    }

    [Fact]
    public void Dispatchers_reach_methods_and_named_actions()
    {
        var root = content.Build(
            """
            <object name="built">
              <Jorn.V1_0.Activator target="lamp">
                <defaultEvents>
                  <event name="onActivateTarget" target="." actionName="Hear"/>
                  <event name="onActivateTarget" target="machine" actionName="ES_changeTo_On"/>
                  <event name="onNothing" target="." actionName="Hear"/>
                </defaultEvents>
              </Jorn.V1_0.Activator>
              <Diary/>
              <object name="lamp" active="false"/>
              <object name="machine">
                <Jorn.V1_0.EventStates states="Off, On">
                  <transitions><item fromState="Off" toState="On"/></transitions>
                  <defaultEvents>
                    <event name="ES_onTransition_Off_On" target=".." actionName="Hear"/>
                    <event name="ES_onEntered_On" target=".." actionName="Hear"/>
                  </defaultEvents>
                </Jorn.V1_0.EventStates>
              </object>
            </object>
            """);
        // One call sets off the whole chain without a frame in between: the activator turns on the
        // lamp, tells the diary and sends the machine from Off to On, and the machine reports its
        // transition and its arrival to the parent. Nothing raises onNothing, so there are three
        // lines and not four.
        root.GetComponent<Jorn.V1_0.Activator>()!.ActivateTarget(null!);
        Assert.True(root.Transform.Find("lamp")!.GameObject.ActiveSelf);
        Assert.Equal(["heard Activator", "heard EventStates", "heard EventStates"], root.GetComponent<Diary>()!.Lines);
    }

    [Fact]
    public void Events_that_raise_themselves_come_to_an_end()
    {
        var junction = new GameObject().AddComponent<Jorn.V1_0.EventJunction>();
        var calls = 0;
        // The handler raises the event it is handling. The junction cuts the chain after 100
        // rounds, where plain recursion would overflow the stack.
        junction.Subscribe("onJunction", _ =>
        {
            calls++;
            junction.Action("Junction");
        });
        junction.Action("Junction");
        Assert.Equal(100, calls);
        junction.UnsubscribeAll("onJunction");
        junction.Action("Junction");
        Assert.Equal(100, calls);
    }

    /// <summary>
    /// Each row replaces the vector (1, 2, 3) that the argument holds already. A long becomes an
    /// Int, a double a Float and an enum its number, so Wild gives 1. DateTime fits no type and the
    /// vector stays, but null counts as a value.
    /// </summary>
    public static TheoryData<object?, string, string> Values => new()
    {
        { 5L, "Int", "SerializablePrimitive(5)" },
        { 2.5, "Float", "SerializablePrimitive(2.5)" },
        { "hi", "String", "SerializablePrimitive(\"hi\")" },
        { true, "Bool", "SerializablePrimitive(True)" },
        { Diary.Mood.Wild, "Enum", "SerializablePrimitive(1)" },
        { null, "Object", "SerializablePrimitive(null)" },
        { new Vector2(4, 5), "Vector2", "SerializablePrimitive((4.00, 5.00))" },
        { DateTime.MinValue, "Vector3", "SerializablePrimitive((1.00, 2.00, 3.00))" },
    };

    [Theory]
    [MemberData(nameof(Values))]
    public void An_argument_keeps_what_it_can_and_else_what_it_had(object? value, string type, string text)
    {
        var argument = new SerializablePrimitive();
        argument.Set(new Vector3(1, 2, 3));
        argument.Set(value);
        Assert.Equal((type, text), (argument.type.ToString(), argument.ToString()));
    }

    [Fact]
    public void The_command_line_gives_values_and_switches()
    {
        var parser = new CommandLineParser();
        parser.Arguments.Clear();
        // The first entry, the program, is skipped. A switch takes the next entry as its value
        // unless that starts a switch itself: -a is followed by -b and stays empty, -b takes x,
        // and +c=1 brings its value along.
        parser.ParseAndStoreCommandLineArgs(["app", "-a", "-b", "x", "+c=1", "-d"]);
        Assert.Equal("a= b=x c=1 d=", string.Join(' ', parser.Arguments.Select(static pair => $"{pair.Key}={pair.Value}")));
    }

    /// <summary>
    /// The value stands on the left of the operator: 10 &gt; 9 holds as numbers, though as texts
    /// "10" sorts before "9". A text that is no number, such as ten, fails this comparison.
    /// </summary>
    [Theory]
    [InlineData("==", "true", "true", true)]
    [InlineData("<>", "true", "true", false)]
    [InlineData(">", "9", "10", true)]
    [InlineData(">", "9", "ten", false)]
    [InlineData("", "", "yes", true)]
    [InlineData("", "", "0", false)]
    [InlineData("", "", "", true)]
    [InlineData("", "5", "5", true)]
    public void A_switch_compares_texts_and_numbers(string compareOperator, string compareValue, string value, bool expected)
    {
        var condition = new EventValueSwitch.Condition { compareOperator = compareOperator, compareValue = compareValue };
        Assert.Equal(expected, condition.Check(value));
    }
}

public abstract class Drawer : Component
{
    public EventCallback opened = new();

    public int Finds { get; private set; }

    protected internal override void OnCreated() => opened.Add(Look);

    private void Look() => Finds++;
}

public sealed class DeskDrawer : Drawer;

public sealed class Diary : Component
{
    public string prefix = "";

    public enum Mood
    {
        Calm,
        Wild,
    }

    public List<string> Lines { get; } = [];

    public void Say() => Add("nothing");

    public void Say(string text) => Add(text);

    /// <summary>
    /// Invariant, so that 0.5 keeps its point in a culture that writes a comma.
    /// </summary>
    public void Count(int number, float part, bool flag) => Add(FormattableString.Invariant($"{number} {part} {flag}"));

    public void Move(Vector3 place) => Add(place.ToString());

    public void Feel(Mood mood) => Add(mood.ToString());

    public void Meet(GameObject other) => Add(other.Name);

    public void MeetDiary(Diary other) => Add(other.Name);

    public void Hear(Jorn.V1_0.Dispatcher sender) => Add("heard " + sender.GetType().Name);

    public void Fail() => throw new InvalidOperationException("no");

    public IEnumerator Write(string text, int frames)
    {
        // Writes frames + 1 times but yields only between two lines, so the run ends in the frame
        // of its last line. With 0 it writes once and ends without yielding.
        for (var i = 0; i <= frames; i++)
        {
            Add(text);
            if (i < frames)
                yield return null;
        }
    }

    private void Add(string text) => Lines.Add(prefix + text);
}
