/*
 * Runs small C#-like scripts through ReflectionUtil.Eval against a Subject and compares the
 * results with expected values. A script reads and writes the members of its target, the globals
 * and the game's types; what cannot be resolved gives NoValue.Inst, while a script that throws
 * also leaves an entry in host.Exceptions. A yield turns the result into a CoroutineHandle, whose
 * rest runs as the host steps its frames. Globals are static and outlast a single evaluation, so
 * Dispose cleans up the evaluator before the host goes.
 */
using Tests.Framework;

namespace Tests.Config;

public sealed class ScriptTests : IDisposable
{
    private readonly GameHost host = new(static services => services.AddFactory(static _ => Neutral.Of<ILorvaneApp>()));
    /// <summary>
    /// xUnit builds a new test class for every case, so each row starts from the same Subject, with
    /// count 3 and speed 1, whatever other rows changed.
    /// </summary>
    private readonly Subject subject = new();

    /// <summary>
    /// Some rows differ from C#: "1.5" is a float and "1.5F" a double, 7 / 0 gives 0 and 7 % 0
    /// gives 7. Others follow from number sizes: 3000000000 does not fit an int and becomes a long,
    /// 1 &lt;&lt; 33 shifts by 33 mod 32 = 1 and gives 2, and small += 100 makes 300, which wraps
    /// to 300 - 256 = 44 in a byte. In the last row, count 4 to 8 continues, so speed grows at 9
    /// and 10 alone, from 1 to 3.
    /// </summary>
    public static TheoryData<string, object?> Values => new()
    {
        { "", NoValue.Inst },
        { "  /* nothing */ // here", NoValue.Inst },
        { "5; 6;", 6 },
        { "1.5", 1.5f },
        { "1.5F", 1.5 },
        { "2f", 2f },
        { "1e3", 1000f },
        { "3000000000", 3000000000L },
        { """" "a\x41\n" + @"say ""x""" """", "aA\nsay \"x\"" },
        { "'q'", 'q' },
        { "'qq'", NoValue.Inst },
        // Calculating
        { "1 + 2 * 3", 7 },
        { "10 - 4 - 3", 3 },
        { "1 + 2 * -3", NoValue.Inst },
        { "7 / 2", 3 },
        { "-7 / 2", -3 },
        { "-7 % 2", -1 },
        { "7 / 0", 0 },
        { "7 % 0", 7 },
        { "(-2147483647 - 1) / (-1)", int.MinValue },
        { "1 << 33", 2 },
        { "(long)1 << 33", 1L << 33 },
        { "(byte)200 + (byte)100", 300 },
        { "~(byte)5", -6 },
        { "-5.5 % 2", -1.5f },
        { "(int)2.7", 2 },
        { "(int)-2.7", -2 },
        { "5 + 1.5", 6.5f },
        { "\"level \" + 5", "level 5" },
        { "\"a\" + null", "a" },
        { "null + \"a\"", "a" },
        { "1 < 2 && 3 >= 3", true },
        { "!(1 == 2) || Missing()", true },
        { "null ?? 4", 4 },
        { "5 is int", true },
        { "3 is 3", true },
        { "\"12\" as int", 12 },
        { "\"ab\" as int", 0 },
        { "typeof(int).Name", "Int32" },
        { "typeof 5 == int", true },
        { "sizeof(5)", 4 },
        { "sizeof(new int[10])", 44 },
        { "default(int)", 0 },
        // The target and its types
        { "count", 3 },
        { "Count", 3 },
        { "this.child.count + 1", 4 },
        { "child.child.count", NoValue.Inst },
        { "Add(2, 3)", 5 },
        { "Half(5)", 2.5f },
        { "Greet(\"Ann\")", "Hello Ann" },
        { "Subject.Greet(\"Ann\", \"Bye\")", "Bye Ann" },
        { "Nothing()", NoValue.Inst },
        { "Over(1, 2)", "two" },
        { "Over(1, 2, 3, 4)", NoValue.Inst },
        { "child as(Subject).count", 3 },
        { "gone == null && !gone", true },
        { "Subject.Mood.Happy", Subject.Mood.Happy },
        { "mood == Subject.Mood.Sad", true },
        { "Math.Max(2, 5)", 5 },
        { "LOCE.MinUnlockedLevel(0).On(\"moku seas\")", true },
        { "LOCE.MinUnlockedLevel(1).On(\"moku seas\")", false },
        { "System.Math.Max(2, 5)", 5 },
        { "ServiceLocator.Locator.Inst.GetRequiredService<ILorvaneApp>().GetUnlockedLevel(0) < 17", true },
        { "new Vector3(1, 2, 3).y", 2f },
        { "new List<string>().Count", 0 },
        { "new Stack<int>().Count", 0 },
        { "new Dictionary<string, int>().Count", 0 },
        { "new int[] { 4, 5 }[1]", 5 },
        { "prices[\"hat\"]", 12 },
        { "Pick<string>(\"x\")", "x" },
        // Changing things
        { "count = 5; count", 5 },
        { "count += 4; count", 7 },
        { "count++", 3 },
        { "count++; count", 4 },
        { "++count", 4 },
        { "count = 8 = 9; count", 9 },
        { "small += (byte)100; small", (byte)44 },
        { "speed = 2; speed", 2f },
        { "Guarded = 7; guarded", 7 },
        { "prices[\"shoe\"] = 30; prices[\"shoe\"]", 30 },
        { "list[1] = 9; list[1]", 9 },
        { "array[0] = 6; array[0]", 6 },
        { "mood = Subject.Mood.Happy; mood", Subject.Mood.Happy },
        { "globals[\"seen\"] = 1; seen = seen + 1; globals[\"seen\"]", 2 },
        // Statements
        { "if (count > 2) { 1 } else { 2 }", 1 },
        { "if (count > 9) 1; else if (count > 2) 2; else 3;", 2 },
        { "if (count > 2) { return 1; } 5", 1 },
        { "if (count > 9) { return 1; } 5", 5 },
        { "if () { 1 } else { 2 }", null },
        { "while (count < 10) { count++; if (count == 6) { break; } } count", 6 },
        { "while (count < 10) { count++; if (count < 9) { continue; } speed += 1; } speed", 3f },
    };

    [Theory]
    [MemberData(nameof(Values))]
    public void GivesAValue(string script, object? expected)
    {
        // Rows that expect NoValue must leave the exception list empty too: an expression that
        // leads nowhere is an answer, not an error.
        Assert.Equal(expected, ReflectionUtil.Eval(script, subject));
        Assert.Empty(host.Exceptions);
    }

    [Fact]
    public void ConvertsToWhatIsExpected()
    {
        // IsReady is a method; named without brackets where a bool is wanted, it is called and
        // gives its result. A missing name converts to false.
        Assert.True(ReflectionUtil.Eval<bool>("IsReady", subject));
        Assert.False(ReflectionUtil.Eval<bool>("Missing.Name", subject));
        // A call that lacks its last argument becomes a function of it, so Add(2) given 3 makes 5.
        // A complete call becomes a function without arguments.
        Assert.Equal(5, ReflectionUtil.Eval<Func<int, int>>("Add(2)", subject)!(3));
        Assert.Equal(7, ReflectionUtil.Eval<Func<int>>("Add(3, 4)", subject)!());

        // The getter is made before the value changes and still sees 11, so it reads the member
        // when called instead of keeping what it found at first.
        var read = ReflectionUtil.GetGetter<int>("child.Guarded", subject)!;
        ReflectionUtil.GetSetter<int>("child.Guarded", subject)!(11);
        Assert.Equal(11, read());
    }

    /// <summary>Each of these would lead out of the game.</summary>
    [Theory]
    [InlineData("System.IO.File.Exists(\"x\")")]
    [InlineData("System.Diagnostics.Process.GetCurrentProcess()")]
    [InlineData("typeof(int).Assembly")]
    [InlineData("this.GetType().Assembly.GetType(\"System.IO.File\")")]
    [InlineData("AssemblyUtils.AllAssemblies")]
    [InlineData("Desktop.Browser.Open(\"/bin/true\")")]
    [InlineData("typeof(Browser).Name")]
    [InlineData("Server.Aside.Keep(\"x\")")]
    [InlineData("Application.OpenUrl(\"file:///bin/true\")")]
    [InlineData("System.Type.GetType(\"System.IO.File\")")]
    [InlineData("Foreign.Location")]
    [InlineData("Resources.ReadText(\"README.md\")")]
    [InlineData("Engine.SafeFile.BackupOf(\"x\")")]
    [InlineData("new IOWrapper().FileExists(\"x\")")]
    [InlineData("ServiceLocator.Locator.Inst.GetRequiredService<IIOWrapper>().FileExists(\"x\")")]
    [InlineData("new GamePrefsFile().LastFailure")]
    [InlineData("StoreInventory.GET_VERSION_KEY_VALUE_FROM_PERMANENT_STORAGE(null).permanentStorage")]
    [InlineData("PermanentStorage.Get(\"lorvane-device-id\")")]
    [InlineData("DeploymentSettings.Inst.requestSigningKey")]
    public void ReachesNothingButTheGame(string script) => Assert.Same(NoValue.Inst, ReflectionUtil.Eval(script, subject));

    [Fact]
    public void AnErrorIsLoggedAndLeavesNoValue()
    {
        Assert.Same(NoValue.Inst, ReflectionUtil.Eval("throw new Exception(\"no\")", subject));
        // Exactly one entry, and it quotes the script's own text ahead of the cause, so a failing
        // script can be found from the log.
        Assert.Contains("Evaluation Error: throw new Exception(\"no\") --->", Assert.Single(host.Exceptions));
    }

    /// <summary>One that calls itself once is as bad as one that does it twice, which takes for ever instead of all memory.</summary>
    [Theory]
    [InlineData("ReflectionUtil.Eval(again)")]
    [InlineData("ReflectionUtil.Eval(again); ReflectionUtil.Eval(again)")]
    [InlineData("while (true) { ReflectionUtil.Eval(again) }")]
    public void AScriptThatCallsItselfEndsAsAnError(string script)
    {
        // Scripts read globals by bare name, so Eval(again) inside the script evaluates the very
        // text that is running.
        ReflectionUtil.Globals["again"] = script;
        ReflectionUtil.Eval(script);
        Assert.NotEmpty(host.Exceptions);
        // A plain script must still work afterwards: the runaway one may not leave a depth or time
        // count behind that stops the next.
        Assert.Equal(3, ReflectionUtil.Eval("1 + 2"));
    }

    [Fact]
    public void WhatAScriptCallsMayTakeItsTime()
    {
        // The 2.1 seconds pass inside a called method. The loop after it must still run, taking
        // count from 3 to 5, without an error being logged.
        Assert.Equal(5, ReflectionUtil.Eval("Dawdle(2100); while (count < 5) { count++; } count", subject));
        Assert.Empty(host.Exceptions);
    }

    [Fact]
    public void ATextOfNothingButBracketsIsAnErrorToo()
    {
        // Depth like this would overflow the stack of a simple recursive parser, and .NET ends the
        // process on that instead of raising something a test could catch. Arriving at the last
        // line is therefore the main check.
        ReflectionUtil.Eval(new string('(', 100_000));
        ReflectionUtil.Eval(string.Concat(Enumerable.Repeat("if (true) 1; else ", 20_000)));
        Assert.Equal(3, ReflectionUtil.Eval("1 + 2"));
    }

    /// <summary>The rest of the body waits, then the loop, then what follows it.</summary>
    [Fact]
    public void AYieldSuspendsTheRest()
    {
        // Eval runs the script up to its first yield before it returns: count goes from 3 to 4,
        // which is not above 4, so the second yield is met.
        var running = ReflectionUtil.Eval("while (true) { count++; if (count > 4) { yield 0.5; speed = 7; break; } yield 0.5; } child.count = 9;", subject);
        Assert.Equal(4, subject.count);
        // The half second is over within six frames. The second pass makes count 5 and waits
        // inside the if, before speed is set.
        host.Step(6);
        Assert.Equal((5, 1), (subject.count, subject.speed));
        // Now speed becomes 7, break leaves the loop, and the statement behind the loop sets the
        // child's count.
        host.Step(6);
        Assert.Equal((5, 7, 9), (subject.count, subject.speed, subject.child!.count));
        host.Step(2);
        Assert.True(Assert.IsType<CoroutineHandle>(running).IsDone);
    }

    /// <summary>However often it waits, a script is one sequence, and a loop runs once a frame.</summary>
    [Theory]
    [InlineData(2, 9, 2, 0, 7, 0, 7, 0)]
    [InlineData(1, 3, 0, 7, 0, 0, 0, 0)]
    public void A_command_changes_many_levels(int first, int last, int step, params int[] costs)
    {
        var levels = Array.ConvertAll(costs, static _ => new PlayfieldData { entryCost = 0 });
        // Levels are counted from 1, and a last beyond the end is allowed: 2 to 9 by 2 over five
        // levels changes the second and the fourth. A step of 0 changes the first level named and
        // stops there.
        new PlayfieldDataDB { tracks = [new PlayfieldTrack { playfieldDatas = levels }] }.MassModify("entryCost = 7", 0, first, last, step);
        Assert.Equal(costs, levels.Select(static level => level.entryCost));
    }

    [Fact]
    public void AnEndlessScriptRunsEveryFrame()
    {
        var running = (CoroutineHandle)ReflectionUtil.Eval("while (true) { count++; if (count > 0) { yield null; } speed = count; }", subject)!;
        host.Step(50);
        // Eval itself makes count 4, and 50 frames add one each, giving 54. Speed is set on
        // resuming, before the next increment, so it trails by one.
        Assert.Equal((54, 53), (subject.count, subject.speed));
        running.Stop();
        host.Step(5);
        Assert.Equal(54, subject.count);
    }

    /// <summary>
    /// The text must evaluate back to the value without a target. Quotes are doubled inside a
    /// verbatim string, a char goes by its number, and a nested type is joined with a dot where
    /// .NET's own name has a plus.
    /// </summary>
    [Theory]
    [InlineData(2.5f, "2.5f")]
    [InlineData("a\"b", "@\"a\"\"b\"")]
    [InlineData((short)7, "(short)7")]
    [InlineData('a', "(char)97")]
    [InlineData(DayOfWeek.Friday, "DayOfWeek.Friday")]
    [InlineData(typeof(Dictionary<string, Subject.Mood[]>), "typeof(System.Collections.Generic.Dictionary<System.String,Tests.Config.Subject.Mood[]>)")]
    public void WritesAValueAsAScriptThatGivesIt(object value, string script)
    {
        Assert.Equal(script, ReflectionUtil.ToCommandString(value));
        Assert.Equal(value, ReflectionUtil.Eval(script));
    }

    public void Dispose()
    {
        ReflectionUtil.StaticCleanup();
        host.Dispose();
    }
}

/// <summary>
/// The target of the scripts above. The expected values are worked out from these initial ones, so
/// changing a default here changes results in many rows.
/// </summary>
public sealed class Subject
{
    public int count = 3;
    public float speed = 1;
    public byte small = 200;
    public int guarded;
    public Mood mood = Mood.Sad;
    public Subject? child;
    /// <summary>
    /// A reference to a destroyed object, for the row in which a script must find it equal to null.
    /// </summary>
    public GameObject? gone = Gone();
    public int[] array = [1, 2];
    public List<int> list = [1, 2];
    public Dictionary<string, int> prices = new() { ["hat"] = 12 };

    public Subject() : this(true)
    {
    }

    /// <summary>
    /// The child is built without a child of its own. This ends the recursion and gives
    /// "child.child.count" a null to run into.
    /// </summary>
    private Subject(bool hasChild) => child = hasChild ? new Subject(false) : null;

    public enum Mood
    {
        Sad,
        Happy,
    }

    public int Guarded
    {
        get => guarded;
        set => guarded = value;
    }

    /// <summary>
    /// The property belongs to the target, but its value is an assembly, which a script must not
    /// get hold of.
    /// </summary>
    public System.Reflection.Assembly Foreign => GetType().Assembly;

    public static string Greet(string name, string word = "Hello") => $"{word} {name}";

    /// <summary>
    /// Takes a float, so "Half(5)" has to widen the int before dividing; otherwise the result would
    /// be 2 and not 2.5.
    /// </summary>
    public static float Half(float number) => number / 2;

    public static T Pick<T>(T one) => one;

    public static void Dawdle(int milliseconds) => Thread.Sleep(milliseconds);

    public int Add(int a, int b) => a + b;

    public static string Over(int a) => "one";

    /// <summary>
    /// "Over(1, 2)" fits this overload once 2 widens to long and c is left out. The missing c
    /// prints as nothing, hence "two".
    /// </summary>
    public static string Over(int a, long b, int? c = null) => $"two{c}";

    public bool IsReady() => true;

    public void Nothing()
    {
    }

    private static GameObject Gone()
    {
        var gone = new GameObject("gone");
        // The C# reference stays non-null after this; that the object counts as null is a matter
        // of the engine's own comparison.
        EngineObject.DestroyNow(gone);
        return gone;
    }
}
