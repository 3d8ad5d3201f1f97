/*
 * Covers the application's older services: the install check, timers, deferred callbacks,
 * coroutine groups and scene changes. Most tests hand work to a service, let the host run frames,
 * and compare the order of words collected in heard. Hear is an iterator, so calling it records
 * nothing; its word appears once a service advances the routine. StepUntil is used where the
 * number of frames isn't part of the rule, and Step where it is.
 */
using System.Collections;
using Vexo.Api;
using Scenes = Engine.SceneManager;

namespace Tests.Framework;

public sealed class OlderApplicationTests : IDisposable
{
    private readonly GameHost host = new();
    private readonly List<string> heard = [];

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_start_is_the_first_ever_the_first_of_its_version_or_neither()
    {
        // The "user" folder doesn't exist yet, which makes the first check an Install.
        var folder = Path.Combine(Directory.CreateTempSubdirectory("install").FullName, "user");
        Assert.Equal((VexoInstallState.Install, null), Check("12.7.2"));
        Assert.Equal((VexoInstallState.Normal, "12.7.2"), Check("12.7.2"));
        Assert.Equal((VexoInstallState.Upgrade, "12.7.2"), Check("12.8"));
        // A step down counts as an Upgrade as well. The prior version is the one given to the
        // preceding check, so each check leaves its own version behind.
        Assert.Equal((VexoInstallState.Upgrade, "12.8"), Check("12.7.2"));
        Directory.Delete(Path.GetDirectoryName(folder)!, true);

        (VexoInstallState, string?) Check(string version) =>
            (VexoInstallCheck.PerformVexoInstallCheck(folder, Version.Parse(version), out var prior), prior?.ToString());
    }

    [Fact]
    public void Timers_start_in_the_order_in_which_they_fall_due()
    {
        var timers = new TimerEventService("test");
        timers.Add(() => Hear("late"), TimeSpan.FromMilliseconds(40));
        timers.Add(() => Hear("first"), TimeSpan.Zero);
        timers.Add(() => Hear("second"), TimeSpan.Zero);
        timers.Remove(timers.Add(() => Hear("never"), TimeSpan.Zero));
        // The 80 ms are the wait before the first call and the zero is the gap between repeats;
        // the other way round, "again" would come before "late".
        var again = timers.AddRecurring(() => Hear("again"), TimeSpan.FromMilliseconds(80), TimeSpan.Zero);
        host.StepUntil(() => heard.Count == 5);
        // A recurring timer goes on until it is removed, and would spoil the count of five checked
        // below.
        timers.Remove(again);
        Assert.Equal(["first", "second", "late", "again", "again"], heard);

        timers.Suspend();
        timers.Add(() => Hear("held"), TimeSpan.Zero);
        // While suspended, even a timer that is due at once stays quiet for five frames; Resume
        // lets it run.
        host.Step(5);
        Assert.Equal(5, heard.Count);
        timers.Resume();
        host.StepUntil(() => heard.Contains("held"));
    }

    [Fact]
    public void What_is_to_be_called_later_can_be_taken_back()
    {
        var dispatch = new DispatchService();
        // Kept in a variable because Remove has to be given the same delegate that was added.
        Action taken = () => heard.Add("taken back");
        dispatch.AddCallback(taken, 0);
        dispatch.AddCallback(() => throw new InvalidOperationException("fails"), 0);
        dispatch.AddCallback(() => heard.Add("called"), 0);
        // This one yields a routine, and it is expected ahead of "called" although it was added
        // after it. The callback that throws doesn't keep "called" from its turn.
        dispatch.AddCallback(() => Hear("run"), 0);
        dispatch.Remove(taken);
        host.StepUntil(() => heard.Count == 2);
        Assert.Equal(["run", "called"], heard);
    }

    [Fact]
    public void A_group_that_is_held_back_begins_later_and_results_come_one_a_frame()
    {
        var routines = new CoroutineService();
        routines.EnableManager("guests", false);
        // The group was held back as "guests" and is addressed here as "GUESTS", so case doesn't
        // matter in its name.
        routines.StartCoroutine("GUESTS", Hear("guest"));
        var dispatcher = new AsyncMessageDispatcher(routines);
        for (var i = 1; i <= 2; i++)
            dispatcher.Dispatch(result => heard.Add($"{result}"), new AsyncCallResult<int>(i));
        // Stop refuses new work but still delivers what was dispatched: "1" comes in the next
        // frame and "2" in a later one.
        dispatcher.Stop();
        host.Step();
        Assert.Equal(["1"], heard);
        host.Step(3);
        // No frame passes between this call and the assertion, so letting the group go runs its
        // waiting routine at once.
        routines.EnableManager("guests", true);
        Assert.Equal(["1", "2", "guest"], heard);
        Assert.Throws<InvalidOperationException>(() => dispatcher.Dispatch(static _ => { }, new AsyncCallResult<int>(3)));
    }

    [Fact]
    public void Listeners_hear_which_scene_goes_and_which_one_comes()
    {
        GameContent.Open();
        // The source is static and shared with other tests, so it is remembered here and put back
        // at the end. The replacement supplies nothing for any scene.
        var source = Scenes.Source;
        Scenes.Source = static _ => [];
        _ = new VexoApplication(new DesktopPlatform());
        var scenes = new Vexo.Api.SceneManager(new CoroutineService());
        scenes.SceneDeactivating += (_, scene) => heard.Add($"-{scene.Value}");
        scenes.SceneActivating += (_, scene) => heard.Add($"+{scene.Value}");
        scenes.SceneActivated += (_, scene) => heard.Add(scene.Value);
        scenes.SceneAdded += (_, scene) => heard.Add($"and {scene.Value}");
        scenes.LoadLogin();
        host.StepUntil(() => scenes.ActiveScene == "Login");
        scenes.LoadSceneAdditive("Bar");
        host.StepUntil(() => heard.Contains("and Bar"));
        scenes.LoadScene("Map");
        host.StepUntil(() => scenes.ActiveScene == "Map");
        Scenes.Source = source;
        // Login has no scene before it and so no "-" entry. An additive load reports just
        // SceneAdded and leaves Login active, which is why "-Login" comes only with Map.
        Assert.Equal(["+Login", "Login", "and Bar", "-Login", "+Map", "Map"], heard);
    }

    private IEnumerator Hear(string what)
    {
        heard.Add(what);
        yield break;
    }
}
