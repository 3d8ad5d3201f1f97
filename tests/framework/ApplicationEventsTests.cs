/*
 * Checks that changes of window and scene reach the subscribers of ApplicationEvents in order, and
 * that a Heartbeat keeps its rhythm when it is switched off and on. Nothing is heard until the
 * host steps, which is when it notices what the test did to the window.
 */
using Heartbeat = Jorn.V1_0.Heartbeat;

namespace Tests.Framework;

public sealed class ApplicationEventsTests : IDisposable
{
    private readonly HeadlessWindow window = new();
    private readonly GameHost host;

    public ApplicationEventsTests() => host = new GameHost(window: window);

    public void Dispose()
    {
        // The source of scenes is static, so the replacement made by a test would otherwise stay
        // for the next one.
        SceneManager.Source = Resources.Scene;
        host.Dispose();
    }

    [Fact]
    public void Every_subscriber_hears_of_the_program()
    {
        var heard = new List<string>();
        var events = ApplicationEvents.Create(EngineDebugLogger.Inst);
        // Subscribed first on purpose: its exception must be reported once and must not keep the
        // next subscriber from hearing the pause.
        events.ApplicationPaused += static () => throw new InvalidOperationException("broken subscriber");
        events.ApplicationPaused += () => heard.Add("paused");
        events.ApplicationResumed += () => heard.Add("resumed");
        events.ApplicationFocused += focus => heard.Add($"focus {focus}");
        events.ActiveSceneChanged += (previous, current) => heard.Add($"{previous.Name} to {current.Name}");
        events.ApplicationQuit += () => heard.Add("quit");

        window.IsMinimised = true;
        host.Step();
        (window.IsMinimised, window.IsFocused) = (false, false);
        // Both changes fall into one frame, and the lost focus is told before the resumption.
        host.Step();
        SceneManager.Source = static _ => [];
        SceneManager.Load("Island");
        host.Step();
        host.Host.Dispose();
        Assert.Equal(["paused", "focus False", "resumed", "Empty to Island", "quit"], heard);
        Assert.Contains("broken subscriber", Assert.Single(host.Exceptions));
    }

    [Fact]
    public void A_heartbeat_rests_while_it_is_disabled()
    {
        var beats = new List<int>();
        var heart = new GameObject().AddComponent<Heartbeat>();
        (heart.periodSeconds, heart.initialElapsedSeconds) = (2, 1.5f);
        heart.onHearbeat += _ => beats.Add(Clock.Frame);
        // The beat starts at 1.5 of 2 seconds, so two frames of 0.25 complete it. The next would
        // be due in frame 10, one after these nine.
        host.Step(9, 0.25f);
        Assert.Equal([2], beats);

        heart.Disable(heart);
        host.Step(20, 0.25f);
        heart.Enable(heart);
        // Off and on between two frames must not make it beat twice as fast.
        heart.Disable(heart);
        heart.Enable(heart);
        // The 1.75 seconds gathered before the rest are kept, so frame 30 beats at once and frame
        // 38 follows after eight frames.
        host.Step(9, 0.25f);
        Assert.Equal([2, 30, 38], beats);
    }

    [Fact]
    public void A_heartbeat_may_be_ended_by_its_first_beat()
    {
        var beats = 0;
        var heart = new GameObject().AddComponent<Heartbeat>();
        heart.onHearbeat += _ =>
        {
            beats++;
            // The handler switches off the very heartbeat that is calling it.
            heart.Disable(heart);
        };
        host.Step(3);
        Assert.Equal(1, beats);
    }
}
