/*
 * Tries the services of the app on a Host with a headless window: touches, pauses, scenes, welcome
 * pictures, screen size, game launches, signed data, barriers, sessions and waiting. The
 * constructor starts a host for each test and silences the log, and Dispose ends the host and
 * brings the log back. Time moves on as a test calls Step or WakeUp, so the seconds are chosen and
 * not measured. Tests that need another window or clock start a second host of their own.
 */
using System.Collections;
using System.Security.Cryptography;
using Jorn.V1_1.LiveOpsFramework.Api;
using Jorn.V1_1.Networking;

namespace Tests.App;

public sealed class AppServiceTests : IDisposable
{
    private readonly HeadlessWindow window = new();
    private readonly Host host;
    /// <summary>
    /// Initialisers run before the constructor's body, so this holds the sink from before the test.
    /// </summary>
    private readonly Action<LogEntry> sink = Log.Sink;

    public AppServiceTests()
    {
        host = new Host(window);
        Log.Sink = static _ => { };
    }

    public void Dispose()
    {
        // The host ends while the log is still silent; the old sink returns after that.
        host.Dispose();
        Log.Sink = sink;
    }

    [Fact]
    public void A_touch_goes_down_the_chain_until_somebody_keeps_it()
    {
        var chain = new ChainOfCommand();
        var heard = new List<string>();
        // False keeps the touch and ends the chain, true hands it on.
        bool Keep(TouchRef touch)
        {
            heard.Add("keep");
            return false;
        }
        bool Leave(TouchRef touch)
        {
            heard.Add("leave");
            // Leaves the chain while it is being walked; Keep, the next in line, must still get
            // this touch.
            chain.Unsubscribe(Leave);
            return true;
        }
        // Subscribed first but without High, so it stands behind Keep, which lets nothing through.
        // Order by subscription alone would throw here.
        chain.Subscribe(_ => throw new InvalidOperationException("never reached"));
        chain.Subscribe(Leave, SubscriptionPriority.High, "");
        chain.Subscribe(Keep, SubscriptionPriority.High, "");

        chain.ExecuteCommand(new TouchRef(Vector3.zero));
        chain.ExecuteCommand(new TouchRef(Vector3.zero));

        Assert.Equal(["leave", "keep", "keep"], heard);
    }

    [Fact]
    public void A_pause_ends_with_the_last_who_wanted_it()
    {
        var pause = PauseManager.Inst;
        // Must count for nothing. If it counted down to -1, the two pauses and the one end below
        // would come to 0, and the game would not be paused at the first check.
        pause.Unpause();
        pause.Pause();
        using (pause.Pause())
            pause.SetUnpausedTimeScale(0.5f);
        // The inner pause has ended but the outer has not, so the new scale of 0.5 waits and the
        // clock stands at 0.
        Assert.Equal((true, 0f), (pause.IsPaused(), Clock.Scale));
        pause.Unpause();
        Assert.Equal((false, 0.5f), (pause.IsPaused(), Clock.Scale));
    }

    [Fact]
    public void A_touch_hurries_what_can_only_be_watched()
    {
        var scene = UpdateMgr.Inst.StartSequence(Watch());
        window.Click(Vector2.zero);
        var frames = 0;
        // The limit of 120 ends the loop if the scene never does.
        for (; !scene.IsDone && frames < 120; frames++)
            host.Step(1f / 60);
        host.Step(1f / 60);
        // One second at 60 steps a second would take about 60 frames; 15 to 25 mean that the click
        // made time run 2.4 to 4 times as fast.
        Assert.InRange(frames, 15, 25);
        // The scene is over, so this click has nothing to hurry and the scale must stay at 1.
        window.Click(Vector2.zero);
        host.Step(1f / 60);
        host.Step(1f / 60);
        Assert.Equal(1, Clock.Scale);

        static IEnumerator Watch()
        {
            yield return Haste.UntilEnd();
            yield return 1f;
        }
    }

    [Fact]
    public void The_welcome_picture_is_the_first_in_rank_that_is_open()
    {
        var access = Locator.Inst.GetRequiredService<ISplashScreenConfigAccess>();
        // Both have rank 2, and between equals the later start wins.
        SplashScreenConfig early = Theme("early", 2, start: "01/01/2020 00:00:00"), late = Theme("late", 2, start: "01/01/2021 00:00:00");
        // The three of rank 0 would go first but are not open: one is over, one has an end that
        // cannot be read, and one asks for a level out of reach. Lower numbers go first, so
        // "third" comes last.
        var themes = new Themes([
            Theme("over", 0, end: "01/01/2021 00:00:00"), Theme("unreadable", 0, end: "soon"), Theme("far", 0, level: 9999), early, late, Theme("third", 3),
        ]);

        Assert.Same(late, access.GetActiveSplashScreenConfig(themes, null));
        // The list holds this same object, so the next choice sees a start that is still to come
        // and falls back to early.
        late.startDatePST = "01/01/2999 00:00:00";
        Assert.Same(early, access.GetActiveSplashScreenConfig(themes, null));
        // Asking by id finds a picture that is not open yet, whatever the letter case.
        Assert.Same(late, access.GetConfig(themes, "LATE"));

        static SplashScreenConfig Theme(string id, int priority, int level = 0, string start = "", string end = "") => new()
        {
            id = id, imageToggle = true, priority = priority, minLevelRequirement = level, startDatePST = start, endDatePST = end,
        };
    }

    /// <summary>
    /// The lines come down to 1080 and the width shrinks by the same factor: 3120 * 1080 / 1440 =
    /// 2340. A screen that already has 1080 lines stays as it is.
    /// </summary>
    [Theory]
    [InlineData(3120, 1440, 2340, 1080)]
    [InlineData(2400, 1600, 1620, 1080)]
    [InlineData(2340, 1080, 2340, 1080)]
    public void A_tall_screen_shows_fewer_lines(int width, int height, int drawnWidth, int drawnHeight)
    {
        using var tall = new Host(new HeadlessWindow(width, height));
        new GameObject("Size").AddComponent<ScreenSizeFixation>();
        tall.Step();
        tall.Step();
        Assert.Equal((drawnWidth, drawnHeight), (Screen.Width, Screen.Height));
    }

    [Fact]
    public void A_launched_game_goes_through_all_its_states()
    {
        var told = new List<string>();
        var (off, on) = (new GameObject("Login"), new GameObject("Game"));
        on.SetActive(false);
        // The null among the objects must be passed over without an error.
        var games = new SameLevelGameService { objectsToActivate = [on, null], objectsToDeactivate = [off], onLoginDone = _ => told.Add("done") };
        games.GameStateChanged += (_, change) => told.Add($"{change.Game?.GameId} {change.State}");
        var game = new VexoGame("a", "", true, true, "", "", "");

        games.LaunchGame(game, true);
        // The login callback comes between Loading and Loaded, not at the end.
        Assert.Equal(["a Loading", "done", "a Loaded", "a Started"], told);
        Assert.Equal((false, true), (off.ActiveSelf, on.ActiveSelf));
        // The game has already Started, so a step back to Starting is refused.
        Assert.Throws<InvalidOperationException>(() => games.SetActiveGameState(GameActivationState.Starting));

        told.Clear();
        games.LaunchGame(game, true);
        games.LaunchGame((IGameDescriptor?)null, true);
        // The first "done" is all that launching the running game again brings, without a change
        // of state. Null then means vexo_lorvane, and "a" is unloaded before that one loads.
        Assert.Equal(["done", "a Unloading", "vexo_lorvane Loading", "done", "vexo_lorvane Loaded", "vexo_lorvane Started"], told);
        Assert.Throws<GameMaintenanceException>(() => games.LaunchGame("a", true));
    }

    [Fact]
    public void Signed_data_is_taken_only_as_it_was_signed()
    {
        using var rsa = RSA.Create(1024);
        // The settings get only the public half; the signature below is made with the private one.
        DeploymentSettings.Inst.serverPublicKey = rsa.ToXmlString(false);
        var signature = Signature.CreateSignature("1735180000.123", rsa.ToXmlString(true));
        string Reply(string time) => $$"""{"time":{{time}},"signature":"{{signature}}"}""";

        // The signature covers the text of the time, and the answer is that text as a number. The
        // -1.0 is what comes back when the check fails.
        Assert.Equal(1735180000.123, Signature.LegacyVerify(Reply("\"1735180000.123\""), -1.0, "signature", "time"));
        Assert.Equal(-1, Signature.LegacyVerify(Reply("\"1735180000.124\""), -1.0, "signature", "time"));
        // The same digits without quotes are a JSON number and not a text, and that is refused
        // too.
        Assert.Equal(-1, Signature.LegacyVerify(Reply("1735180000.123"), -1.0, "signature", "time"));
        Assert.Equal("~", Signature.DecompressData(" "));
    }

    [Fact]
    public void The_barrier_lets_early_actions_go_first_and_offers_a_way_on()
    {
        var barrier = Locator.Inst.GetRequiredService<IBarrierService>();
        var order = new List<string>();
        barrier.RunAfterBarrier(() => order.Add("late"));
        // The true puts this action before the one that was registered earlier.
        barrier.RunAfterBarrier(() => order.Add("early"), true);
        // Stays true to the end, so the barrier cannot open because its condition is met; only the
        // timeout enabled below lets the game go on.
        var isMissing = true;
        barrier.Barrier(1, "", false, () => isMissing, "", false, "");
        host.Step(0.3f);
        // While the barrier stands there are no frames after it to count, which shows as -1.
        Assert.Equal(-1, barrier.FramesAfterBarrier);

        // Both switches are static and outlive this test, so they are turned on again after the
        // wait.
        UserExperiments.Enabled = UserTargetSegments.Enabled = false;
        barrier.BarrierTimeoutsEnabled = true;
        barrier.WaitForBarriers(new Lorvane.ZozWaitSyncState(11), Neutral.Of<ILiveOpsSystem>());
        // 40 steps of 0.1 make 4 seconds, in which the timeout has to come.
        for (var frame = 0; frame < 40; frame++)
            host.Step(0.1f);
        UserExperiments.Enabled = UserTargetSegments.Enabled = true;

        Assert.Equal(["early", "late"], order);
        // With the barrier gone the action runs within the call, so the third entry is there
        // without another step.
        barrier.RunAfterBarrier(() => order.Add("at once"));
        Assert.Equal(3, order.Count);
    }

    [Fact]
    public void A_session_ends_by_a_long_pause_only()
    {
        var window = new HeadlessWindow();
        using var other = new Host(window);
        var events = ApplicationEvents.Create(EngineDebugLogger.Inst);
        var session = new LorvaneSessionMonitor(events, new EngineTime(), TimeSpan.FromSeconds(300));
        var ends = 0;
        session.SessionTimedOut += () => ends++;
        // The step of 0 lets the host notice that the window is away without time passing. The
        // next step brings it back, with the whole pause as its length.
        void Pause(float seconds)
        {
            window.IsMinimised = true;
            other.Step(0);
            window.IsMinimised = false;
            other.Step(seconds);
        }

        other.Step(100);
        Pause(50);
        other.Step(20);
        // 100 + 20 = 120: the pause of 50 is below the limit of 300, so it neither ends the
        // session nor counts towards its length.
        Assert.Equal((120, 0), ((int)session.SessionLength().TotalSeconds, ends));
        Pause(300.2f);
        // 300.2 is over the limit, so the session ends once and its length starts again from 0.
        Assert.Equal((0, 1), ((int)session.SessionLength().TotalSeconds, ends));
        // A laptop is closed without putting the window away.
        other.Step(10);
        other.WakeUp(100);
        // The sleep of 100 is treated like a short pause: only the 10 seconds before it count.
        Assert.Equal((10, 1), ((int)session.SessionLength().TotalSeconds, ends));
        other.WakeUp(301);
        Assert.Equal(2, ends);
        // The next run begins behind other windows.
        window.IsMinimised = true;
        other.Step(0);
        // This monitor is made while the window is already away, so it has not seen a pause begin.
        // The return must not count as the end of a session, neither for it nor for the first
        // monitor, which still listens.
        new LorvaneSessionMonitor(events, new EngineTime(), TimeSpan.FromSeconds(300)).SessionTimedOut += () => ends++;
        window.IsMinimised = false;
        other.Step(10);
        Assert.Equal(2, ends);
    }

    [Fact]
    public void Who_has_to_wait_hears_once_how_it_ended_and_never_waits_for_somebody_who_has_gone()
    {
        GameContent.Open();
        var (isThere, answers) = (false, new List<bool>());
        var wait = new ShowIndicatorUntilConditionsMet();
        // The same object is started three times below, so a finished wait must leave nothing
        // behind for the next.
        wait.Start([() => isThere], answers.Add);
        Assert.True(IsWaiting());
        Pass(4);
        // After 4 seconds there is no answer yet; after 6 the wait has given up with false.
        Assert.Empty(answers);
        Pass(2);
        wait.Start([() => isThere], answers.Add);
        isThere = true;
        Pass(6);
        // The second wait ends with true as its condition is met, and the 6 seconds that follow
        // must not add another answer.
        Assert.Equal([false, true], answers);
        Assert.False(IsWaiting());

        isThere = false;
        var owner = new GameObject("owner");
        wait.Start(owner, [() => isThere], answers.Add);
        Assert.True(IsWaiting());
        // With its owner gone the wait ends silently: the indicator goes away, and the count below
        // stays at 2.
        EngineObject.Destroy(owner);
        Pass(6);
        Assert.False(IsWaiting());
        Assert.Equal(2, answers.Count);

        // A copy made from a template has "(Clone)" after its name, and the indicator is found by
        // that.
        static bool IsWaiting() => GameObject.Find("ActivityIndicator(Clone)").Exists();

        void Pass(int seconds)
        {
            for (var frame = 0; frame < seconds * 10; frame++)
                host.Step(0.1f);
        }
    }

    /// <summary>
    /// Its own lookups answer null, so the pictures found in the test must have been chosen from
    /// the list by the access service.
    /// </summary>
    private sealed record Themes(IReadOnlyList<ISplashScreenConfig> SplashScreenConfigs) : ISplashScreenConfigDb
    {
        public bool IsFeatureEnabled() => true;

        public ISplashScreenConfig? GetActiveSplashScreenConfig(ISplashScreenConfigValidator? additionalValidator) => null;

        public ISplashScreenConfig? GetSplashScreenConfigById(string? id) => null;

        public bool IsSplashScreenActive() => false;
    }
}
