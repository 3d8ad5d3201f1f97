using System.Collections;

namespace Tests.Framework;

/// <summary>The rules of the scheduler that all features count on; a frame here lasts a tenth of a second.</summary>
public sealed class SchedulerTests : IDisposable
{
    private readonly GameHost host = new();
    private readonly List<string> heard = [];

    public void Dispose() => host.Dispose();

    private static readonly Dictionary<string, Func<object?>> Values = new()
    {
        ["nothing"] = static () => null,
        ["a float"] = static () => 0.25f,
        ["no time"] = static () => 0f,
        ["less than no time"] = static () => -1f,
        ["a whole number"] = static () => 1,
        ["a double"] = static () => 0.5,
        ["a text"] = static () => "1",
        ["a run that is over"] = static () => CoroutineHandle.COMPLETEDCOROUTINE,
        ["a routine that ends at once"] = static () => Frames(0),
        ["a routine of two frames"] = static () => Frames(2),
        ["an engine wait that is over"] = static () => new WaitUntil(static () => true),
        ["an engine wait"] = static () => new WaitForSeconds(0.25f),
        ["an engine wait that fails"] = static () => new WaitUntil(static () => throw new InvalidOperationException()),
        ["the end of the frame"] = static () => new WaitForEndOfFrame(),
        ["the fixed step"] = static () => new WaitForFixedStep(),
    };

    [Theory]
    [InlineData("nothing", 1)]
    [InlineData("a float", 3)]
    [InlineData("no time", 0)]
    [InlineData("less than no time", 0)]
    [InlineData("a whole number", 0)]
    [InlineData("a double", 0)]
    [InlineData("a text", 0)]
    [InlineData("a run that is over", 0)]
    [InlineData("a routine that ends at once", 0)]
    [InlineData("a routine of two frames", 3)]
    [InlineData("an engine wait that is over", 1)]
    [InlineData("an engine wait", 4)]
    [InlineData("an engine wait that fails", 1)]
    [InlineData("the end of the frame", 0)]
    [InlineData("the fixed step", 0)]
    public void A_yielded_value_waits_so_many_frames(string value, int frames)
    {
        var (start, end) = (0, -1);
        UpdateMgr.Inst.StartSequence(Wait());
        host.Step(10);
        Assert.Equal(frames, end - start);

        IEnumerator Wait()
        {
            yield return null;
            start = Clock.Frame;
            yield return Values[value]();
            end = Clock.Frame;
        }
    }

    [Fact]
    public void A_loop_that_never_waits_lets_the_game_go_on()
    {
        var turns = 0;
        var loop = UpdateMgr.Inst.StartSequence(Turn());
        host.Step(3);
        Assert.False(loop.IsDone);
        Assert.Single(host.Entries, static entry => entry.Type == LogType.Error);

        IEnumerator Turn()
        {
            while (turns++ < 100_000)
                yield return 0f;
        }
    }

    [Fact]
    public void The_first_step_runs_inside_the_start_unless_told_otherwise()
    {
        Assert.True(UpdateMgr.Inst.StartSequence(Say("now", 0)).IsDone);
        Assert.Equal(["now"], heard);

        var later = UpdateMgr.Inst.StartCoroutine(Say("later", 0), CoroutineOptions.WaitOneFrameBeforeStarting);
        Assert.False(later.IsDone);
        host.Step();
        Assert.True(later.IsDone);
        Assert.Equal(["now", "later"], heard);
    }

    [Fact]
    public void Runs_tick_in_the_order_of_their_start_and_new_ones_wait_for_the_next_pass()
    {
        UpdateMgr.Inst.StartSequence(First());
        UpdateMgr.Inst.StartSequence(Say("second", 2));
        host.Step();
        Assert.Equal(["first", "second"], heard);
        host.Step();
        Assert.Equal(["first", "second", "second", "new"], heard);

        IEnumerator First()
        {
            yield return null;
            heard.Add("first");
            UpdateMgr.Inst.StartSequence(Say("new", 0), syncStart: false);
        }
    }

    [Fact]
    public void What_a_wait_took_too_long_shortens_the_next()
    {
        var frames = new List<int>();
        UpdateMgr.Inst.StartSequence(Wait());
        host.Step(8, 0.3f);
        Assert.Equal([4, 5], frames);

        IEnumerator Wait()
        {
            yield return 1f;
            frames.Add(Clock.Frame);
            yield return 0.45f;
            frames.Add(Clock.Frame);
        }
    }

    [Fact]
    public void The_time_scale_freezes_normal_runs_alone()
    {
        UpdateMgr.Inst.StartSequence(Say("normal", 1));
        UpdateMgr.Inst.StartSequence(Say("real", 1), SequenceType.RealTime);
        UpdateMgr.Inst.StartSequence(Say("late", 1), SequenceType.LateUpdate);
        UpdateMgr.Inst.StartSequence(Say("never", 1), SequenceType.Fixed_DoNotUse);
        Clock.Scale = 0;
        host.Step(2);
        Assert.Equal(["real", "late"], heard);
        Clock.Scale = 1;
        host.Step(2);
        Assert.Equal(["real", "late", "normal"], heard);
    }

    [Fact]
    public void A_run_pauses_with_its_object_and_ends_with_it()
    {
        var target = new GameObject();
        var bound = UpdateMgr.Inst.StartSequence(target, Wait("bound"));
        var tireless = UpdateMgr.Inst.StartSequence(target, Wait("tireless"), runWhileInactive: true);
        target.SetActive(false);
        host.Step(5);
        Assert.Equal(["tireless"], heard);
        target.SetActive(true);
        host.Step(2);
        Assert.Equal(["tireless"], heard);
        host.Step();
        Assert.Equal(["tireless", "bound"], heard);

        EngineObject.Destroy(target);
        host.Step(2);
        Assert.True(bound.IsDone && tireless.IsDone);

        IEnumerator Wait(string word)
        {
            yield return 0.25f;
            heard.Add(word);
            yield return 100f;
        }
    }

    [Fact]
    public void What_a_routine_starts_after_destroying_its_own_object_ends_too()
    {
        var nested = 0;
        UpdateMgr.Inst.StartSequence(new GameObject("Short-lived"), End());
        host.Step(5);
        Assert.Equal(1, nested);

        IEnumerator End()
        {
            yield return null;
            EngineObject.Destroy(GameObject.Find("Short-lived"));
            yield return Loop();
        }

        IEnumerator Loop()
        {
            for (; ; )
            {
                nested++;
                yield return null;
            }
        }
    }

    [Fact]
    public void Starting_into_a_variable_first_stops_the_old_run_and_all_it_waits_for()
    {
        CoroutineHandle? handle = null;
        UpdateMgr.Inst.StartSequence(ref handle, Outer("outer", Outer("middle", Outer("inner", null))));
        UpdateMgr.Inst.StartSequence(ref handle, Say("new", 0));
        Assert.Equal(["inner", "middle", "outer", "new"], heard);

        IEnumerator Outer(string word, IEnumerator? inner)
        {
            yield return new RunAfterCurrentCoroutine(_ => heard.Add(word));
            yield return inner;
            yield return 100f;
        }
    }

    [Fact]
    public void Stop_handlers_run_once_and_at_once_where_the_run_is_over()
    {
        var handle = UpdateMgr.Inst.StartSequence(Frames(3));
        handle.onStopped += () => heard.Add("plain");
        handle.onStopped += () => throw new InvalidOperationException("broken handler");
        handle.onStopped += () => heard.Add("behind the broken one");
        handle.onStoppedWithExceptionInfo += exception => heard.Add($"first, with {exception?.Message ?? "nothing"}");
        handle.Stop();
        handle.Stop();
        host.Step(5);
        Assert.Equal(["first, with nothing", "plain"], heard);
        Assert.Contains("broken handler", Assert.Single(host.Exceptions));

        handle.onStopped += () => heard.Add("late");
        Assert.Equal("late", heard[^1]);
    }

    [Theory]
    [InlineData(false, "told of it", 1)]
    [InlineData(true, "caught it|told of nothing", 0)]
    public void An_exception_ends_its_run_alone(bool hasCatchHandler, string expected, int logged)
    {
        UpdateMgr.Inst.StartSequence(Fail());
        UpdateMgr.Inst.StartSequence(Say("untouched", 1));
        host.Step(2);
        Assert.Equal([.. expected.Split('|'), "untouched"], heard);
        Assert.Equal(logged, host.Exceptions.Count());

        IEnumerator Fail()
        {
            if (hasCatchHandler)
                yield return new CoroutineExceptionHandler(exception => heard.Add($"caught {exception.Message}"));
            yield return new RunAfterCurrentCoroutine(exception => heard.Add($"told of {exception?.Message ?? "nothing"}"));
            yield return null;
            throw new InvalidOperationException("it");
        }
    }

    [Fact]
    public void A_stopped_run_can_go_on_where_it_stood_and_ticks_once_a_frame()
    {
        var ticks = 0;
        var handle = UpdateMgr.Inst.StartSequence(Count());
        handle.Stop();
        Assert.Same(handle, UpdateMgr.Inst.ResumeSequence(handle));
        host.Step(3);
        Assert.Equal(4, ticks);

        var over = UpdateMgr.Inst.StartSequence(Frames(0));
        Assert.Null(UpdateMgr.Inst.ResumeSequence(over));

        IEnumerator Count()
        {
            for (; ; )
            {
                ticks++;
                yield return null;
            }
        }
    }

    [Fact]
    public void Steps_that_outlive_a_stopped_run_are_told()
    {
        CoroutineHandle.LeftBehind = heard.Add;
        UpdateMgr.Inst.StartSequence(Yield(Frames(3))).Stop();
        Assert.Single(heard);
        UpdateMgr.Inst.StartSequence(Yield(Frames(3))).StopIncludingAllWaitHandles();
        UpdateMgr.Inst.StartSequence(Yield(UpdateMgr.Inst.StartSequence(Frames(3)))).Stop();
        CoroutineHandle.LeftBehind = null;
        Assert.Single(heard);
    }

    [Fact]
    public void Runs_that_wait_for_each_other_can_still_be_stopped()
    {
        CoroutineHandle? one = null;
        var other = UpdateMgr.Inst.StartSequence(WaitForOne());
        one = UpdateMgr.Inst.StartSequence(Yield(other));
        host.Step(2);
        one.StopIncludingAllWaitHandles();
        Assert.True(one.IsDone && other.IsDone);

        IEnumerator WaitForOne()
        {
            yield return null;
            yield return one;
        }
    }

    [Fact]
    public void A_delayed_call_counts_scaled_time()
    {
        Assert.True(UpdateMgr.Inst.DelayedCall(0, () => heard.Add("now")).IsDone);
        Assert.Equal(["now"], heard);
        UpdateMgr.Inst.DelayedCall(0.25f, () => heard.Add("later"));
        Clock.Scale = 0;
        host.Step(10);
        Clock.Scale = 1;
        host.Step(2);
        Assert.Equal(["now"], heard);
        host.Step();
        Assert.Equal(["now", "later"], heard);
    }

    [Fact]
    public void A_routine_moves_to_a_worker_and_back()
    {
        var handle = UpdateMgr.Inst.StartSequence(Travel());
        host.StepUntil(() => handle.IsDone);
        Assert.Equal(["main", "worker", "main, for the worker", "worker", "main"], heard);
        Assert.Empty(host.Exceptions);

        IEnumerator Travel()
        {
            heard.Add(Place());
            yield return new SwitchToBackgroundThread();
            heard.Add(Place());
            yield return null;
            yield return 0.01f;
            yield return OnMain();
            heard.Add(Place());
            yield return new SwitchToMainThread();
            heard.Add(Place());
        }

        IEnumerator OnMain()
        {
            yield return null;
            heard.Add($"{Place()}, for the worker");
        }

        static string Place() => Thread.CurrentThread.IsMainThread() ? "main" : "worker";
    }

    [Fact]
    public void Without_the_pool_a_routine_goes_on_at_once_on_the_main_thread()
    {
        Assert.True(UpdateMgr.Inst.StartSequence(Yield(new SwitchToBackgroundThread(0, "nowhere"))).IsDone);
        Assert.Contains(host.Entries, static entry => entry.Message == "Unable to enqueue job because pool \"nowhere\" doesn't exist!");
    }

    [Fact]
    public void Work_from_other_threads_runs_on_the_main_thread()
    {
        var scheduler = UpdateMgr.Inst;
        scheduler.RunOnMainThread(() => heard.Add("inside the call"));
        Assert.Equal(["inside the call"], heard);

        var worker = new Thread(() => scheduler.RunOnMainThread(() => heard.Add($"on main: {Thread.CurrentThread.IsMainThread()}")));
        worker.Start();
        worker.Join();
        Assert.Single(heard);
        host.Step();
        Assert.Equal("on main: True", heard[^1]);
    }

    [Fact]
    public void Tear_down_stops_every_run_and_says_why()
    {
        var first = UpdateMgr.Inst;
        var types = new[] { SequenceType.Normal, SequenceType.RealTime, SequenceType.LateUpdate };
        foreach (var type in types)
            first.StartSequence(Frames(100), type).onStoppedWithExceptionInfo += exception => heard.Add($"{type}: {exception?.GetType().Name}");
        first.onDestroy += () => heard.Add("gone");
        Locator.TearDown();
        Assert.Equal([.. types.Select(static type => $"{type}: {nameof(UpdateManagerShutdownException)}"), "gone"], heard);

        var second = UpdateMgr.Inst;
        Assert.NotSame(first, second);
        Assert.NotEqual(first.ThreadPoolId, second.ThreadPoolId);
        second.StartSequence(Say("again", 1));
        host.Step(2);
        Assert.Equal("again", heard[^1]);
    }

    private static IEnumerator Frames(int count)
    {
        for (var i = 0; i < count; i++)
            yield return null;
    }

    private static IEnumerator Yield(object? value)
    {
        yield return value;
    }

    /// <summary>Says its word in each of so many frames, or at once.</summary>
    private IEnumerator Say(string word, int frames)
    {
        if (frames == 0)
            heard.Add(word);
        for (var i = 0; i < frames; i++)
        {
            yield return null;
            heard.Add(word);
        }
    }
}
