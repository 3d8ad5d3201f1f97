/*
 * Checks the start-up service against small scripted steps that write their names into a shared
 * list. A test builds the service from two sets of step factories, calls Begin, then moves the
 * host frame by frame and reads the list to see what has run so far. The second set waits for the
 * scene flag, and success waits for steps that ended their run but aren't completed yet. Listeners
 * that come after the outcome are called at once.
 */
using System.Collections;
using Tests.Framework;

namespace Tests.App;

public sealed class StartupTests : IDisposable
{
    private readonly GameHost host = new();
    private readonly List<string> told = [];

    public void Dispose() => host.Dispose();

    [Fact]
    public void Steps_run_one_after_the_other_and_success_waits_for_the_background()
    {
        var isBackgroundDone = false;
        // The slow step yields twice, so the background step can't start before frames pass.
        var service = Service(
            [Step("instant"), Step("failing", fails: true), Step("slow", frames: 2), Step("background", isCompleted: () => isBackgroundDone)],
            [Step("main")]);
        service.Begin(() => told.Add("success"), null);
        // A second Begin adds its callback without running the steps again; the three names below
        // would otherwise be doubled.
        service.Begin(() => told.Add("late success"), null);
        // No frame has passed: steps without a yield follow each other within Begin, and an
        // exception in one doesn't stop the next.
        Assert.Equal(["instant", "failing", "slow"], told);

        host.Step(10);
        Assert.Equal("background", told[^1]);
        service.ShouldContinueBecauseLorvaneSceneIsNowLoaded = true;
        host.Step(10);
        Assert.Equal("main", told[^1]);
        isBackgroundDone = true;
        host.Step(2);
        Assert.Equal(["success", "late success"], told[^2..]);

        service.StartupSuccess += () => told.Add("at once");
        service.Phases.LorvaneScene.Completed += () => told.Add("that too");
        Assert.Equal(["at once", "that too"], told[^2..]);
    }

    [Fact]
    public void A_step_that_cannot_be_made_ends_the_start_up()
    {
        // Here the factory throws, not the step. That ends everything, while a step that throws
        // while running is passed over.
        var service = Service([() => throw new ServiceNotAvailableException("gone"), Step("never")], [Step("never")]);
        // Set beforehand, so that the closed scene gate can't be the reason why the main step
        // stays away.
        service.ShouldContinueBecauseLorvaneSceneIsNowLoaded = true;
        service.Begin(() => told.Add("success"), error => told.Add(error.Message));
        host.Step(5);
        service.StartupFailure += error => told.Add($"late: {error.Message}");

        Assert.True(service.HasError());
        Assert.Equal(["gone", "late: gone"], told);
    }

    [Theory]
    [InlineData(ZOZNetworkUtilSyncStatus.SYNCING, false, false, false)]
    [InlineData(ZOZNetworkUtilSyncStatus.PLAYER_COMPLETED_BUT_STILL_SYNCING, false, true, false)]
    [InlineData(ZOZNetworkUtilSyncStatus.ERROR_RETRYING, false, false, true)]
    [InlineData(ZOZNetworkUtilSyncStatus.PLAYER_SYNCED_BUT_ERROR_RETRYING, false, true, true)]
    [InlineData(ZOZNetworkUtilSyncStatus.COMPLETED, true, true, false)]
    public void The_state_of_the_sync_answers_three_questions(ZOZNetworkUtilSyncStatus status, bool synced, bool playerSynced, bool error)
    {
        var service = Service([], []);
        service.SetZOZNetworkUtilSyncStatus(status);
        Assert.Equal((synced, playerSynced, error),
            (service.IsZOZNetworkUtilSynced, service.IsZOZNetworkUtilPlayerSynced, service.DoesZOZNetworkUtilHaveError));
    }

    private static StartupService Service(Func<IStartupStep>[] black, Func<IStartupStep>[] main) =>
        new(UpdateMgr.Inst, new Startup(UpdateMgr.Inst, new FlowTrackerService(), black), new Startup(UpdateMgr.Inst, new FlowTrackerService(), main));

    /// <summary>
    /// The name is noted before the exception, so a failing step shows in the list too.
    /// </summary>
    private Func<IStartupStep> Step(string name, int frames = 0, bool fails = false, Func<bool>? isCompleted = null) => () => new Told(() =>
    {
        told.Add(name);
        if (fails)
            throw new InvalidOperationException(name);
    }, frames, isCompleted);

    private sealed class Told(Action run, int frames, Func<bool>? isCompleted) : StartupStep
    {
        /// <summary>
        /// Without a condition a step counts as completed from the beginning.
        /// </summary>
        public override bool IsCompleted => isCompleted?.Invoke() ?? true;

        public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
        {
            // This is an iterator, so it runs at the first MoveNext and not when RunStep is
            // called.
            run();
            for (var i = 0; i < frames; i++)
                yield return null;
        }
    }
}
