/*
 * Drives screens, a full-screen view and the transitions through their shows and hides, and checks
 * that the map and the back button are given back however these end. The tests step the stage by a
 * number of frames to catch an animation under way or at rest, and many finish with
 * AssertMapIsFree. PlainScreen and WideScreen supply the views; FakeMap plays the part of what a
 * full screen hides. Each case gets its own stage and a screen that isn't shown yet.
 */
namespace Tests.UserInterface;

public sealed class ScreenTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly PlainScreen screen;

    public ScreenTests() => screen = stage.Build<PlainScreen>("ui/screen");

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_screen_comes_and_goes_and_the_back_button_sleeps_while_it_moves()
    {
        var heard = new List<string>();
        screen.ViewShowStarted += () => heard.Add("comes");
        screen.ViewShowFinished += () => heard.Add("is there");
        screen.ViewHideStarted += () => heard.Add("goes");
        screen.ViewHideFinished += () => heard.Add("is gone");
        var show = screen.WaitShow();
        // A second wait joins the show under way instead of starting another.
        Assert.Same(show, screen.WaitShow());
        stage.Step(3);
        // The screen still moves after three frames, so this press must do nothing: comes remains
        // the only word.
        stage.PressBack();
        Assert.Equal(["comes"], heard);
        stage.StepUntilDone(show);
        Assert.True(screen.IsAlreadyIdle);
        stage.PressBack();
        stage.StepUntil(() => !screen.panel!.ActiveSelf);
        Assert.Equal(["comes", "is there", "goes", "is gone"], heard);
        stage.AssertMapIsFree("a screen");
    }

    /// <summary>Though it stands before the one below it has come to rest.</summary>
    [Fact]
    public void What_opens_over_a_screen_that_still_comes_hears_the_back_button_first()
    {
        var over = stage.Build<PlainScreen>("ui/screen");
        // Without an animation this one stands while the screen below still moves, so the two come
        // to rest in the opposite order to their showing.
        over.showCfg!.withAnimation = false;
        screen.Show();
        stage.Step(3);
        over.Show();
        stage.StepUntil(() => screen.IsAlreadyIdle && over.IsAlreadyIdle);
        stage.Step(2);
        stage.PressBack();
        stage.StepUntil(() => !over.panel!.ActiveSelf);
        Assert.True(screen.IsAlreadyIdle);
    }

    /// <summary>
    /// Zero frames turn the screen round before it has had a single frame, eight after it has set
    /// out.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(8)]
    public void A_show_turns_round_and_so_does_a_hide(int frames)
    {
        screen.Show();
        stage.Step(frames);
        screen.Hide();
        stage.Step(frames);
        stage.StepUntilDone(screen.WaitShow());
        Assert.True(screen.GetComponent<Canvas>()!.Enabled);
        screen.Hide();
        stage.Step(frames);
        stage.StepUntilDone(screen.WaitShow());
        Assert.True(screen.IsAlreadyIdle);
        stage.PressBack();
        stage.AssertMapIsFree($"turns after {frames} frames");
    }

    [Fact]
    public void A_screen_that_has_to_go_is_no_longer_there()
    {
        stage.StepUntilDone(screen.WaitShow());
        screen.Hide();
        // No frame has passed since Hide, so the screen must give up its idle state in the call
        // itself.
        Assert.False(screen.IsAlreadyIdle);
        // This wait needs a new handle; the finished one of the first show would end it at once.
        stage.StepUntilDone(screen.WaitShow());
        Assert.True(screen.IsAlreadyIdle);
    }

    [Fact]
    public void A_screen_hears_once_of_each_change_while_it_is_shown()
    {
        var (score, heard) = (0, 0);
        // A follower is added whenever a show starts, so followers must not pile up. The callback
        // adds the score it sees and raises it by one, 10 to 11; that change of its own must not
        // be heard, or 11 would come on top.
        screen.ViewShowStarted += () => screen.FollowWhileShown(() => score, () => heard += score++);
        Assert.Equal(0, HeardOfTen());
        stage.StepUntilDone(screen.WaitShow());
        Assert.Equal(10, HeardOfTen());
        // Once more, while it stands there.
        screen.panel!.GetComponent<Animator>()!.Play("Show", 0);
        stage.StepUntilDone(screen.WaitShow());
        Assert.Equal(10, HeardOfTen());
        stage.StepUntilDone(screen.WaitHide());
        Assert.Equal(0, HeardOfTen());

        int HeardOfTen()
        {
            (score, heard) = (10, 0);
            stage.Step(90);
            // Going back to 0 adds nothing to heard, but makes the 10 of the next call a change
            // again.
            score = 0;
            stage.Step(90);
            return heard;
        }
    }

    [Fact]
    public void A_panel_that_stays_active_is_seen_again_at_the_next_show()
    {
        // The panel stays active after the hide, so the canvas is what gets switched off and must
        // come back on.
        screen.showCfg!.willDisableAfterHide = false;
        screen.Show();
        stage.Step(60);
        screen.Hide();
        stage.Step(60);
        Assert.False(screen.GetComponent<Canvas>()!.Enabled);
        screen.Show();
        stage.Step(60);
        Assert.True(screen.GetComponent<Canvas>()!.Enabled);
    }

    [Fact]
    public void A_screen_that_fails_on_its_way_off_goes_all_the_same()
    {
        stage.MayComplain = true;
        var isTold = false;
        // A plain call of the event would stop at this exception and never reach the next
        // listener; isTold shows that it is reached.
        screen.ViewHideStarted += static () => throw new InvalidOperationException("broken");
        screen.ViewHideStarted += () => isTold = true;
        screen.HideStarted = static () => throw new InvalidOperationException("broken, too");
        screen.Show();
        stage.Step(60);
        stage.StepUntilDone(screen.WaitHide());
        Assert.False(screen.panel!.ActiveSelf);
        Assert.True(isTold);
        stage.AssertMapIsFree("a screen that fails");
    }

    [Fact]
    public void A_screen_that_is_destroyed_leaves_the_back_button()
    {
        screen.Show();
        stage.Step(60);
        // No Hide comes first, so the destruction itself has to release the map.
        EngineObject.Destroy(screen.GameObject);
        stage.AssertMapIsFree("a destroyed screen");
    }

    [Fact]
    public void A_full_screen_covers_the_map_and_gives_it_back()
    {
        var manager = new UiFullScreenManager(Neutral.Of<IGameStateMachine>(), Neutral.Of<IEndOfWorldManager>());
        var map = new FakeMap();
        manager.RegisterFullScreen(map);
        var full = stage.Build<WideScreen>("ui/screen");
        manager.RegisterFullScreen(full);
        new WideScreenController(manager).RegisterView(full);

        // After 60 frames the hide is over; after 8 it is still running when Show is called again.
        foreach (var frames in new[] { 60, 8 })
        {
            full.Show();
            stage.Step(60);
            Assert.False(map.IsShown);
            Assert.Equal("FakeMap hidden by " + full.ScreenKey, manager.GetHiddenScreensAsString());
            stage.PressBack();
            // Checked before the next frame: the map returns as the hide begins, not when it ends.
            Assert.True(map.IsShown);
            stage.Step(frames);
            // Called back half-way, it covers the map once more.
            if (frames < 60)
                full.Show();
        }
        stage.Step(60);
        Assert.False(map.IsShown);
        full.TriggerExit();
        stage.AssertMapIsFree("a full screen");
        Assert.True(map.IsShown);
        Assert.Equal("", manager.GetHiddenScreensAsString());
    }

    [Theory]
    [InlineData(TransType.CLOUDS)]
    [InlineData(TransType.IRIS)]
    public void A_transition_covers_and_uncovers_also_when_it_is_cut_short(TransType type)
    {
        Lorvane.Inst!.irisPrefab = Resources.Load<GameObject>("transition/iris");
        // Ninety frames let the covering finish; ten leave it unfinished, so the uncovering has to
        // start from there.
        foreach (var frames in new[] { 90, 10 })
        {
            var covering = TransitionManager.TransitionIn(type, 0)!;
            stage.Step(frames);
            Assert.Equal(frames == 90, covering.IsDone);
            // Asking again for a cover that is there or on its way gives a handle that is already
            // done.
            Assert.True(TransitionManager.TransitionIn(type, 0)!.IsDone);
            var uncovering = TransitionManager.TransitionOut(0);
            stage.StepUntilDone(uncovering);
            stage.AssertMapIsFree($"{type} after {frames} frames");
        }
        Assert.Empty(SceneManager.FindComponents<Iris>());
    }

    [Fact]
    public void No_frame_is_seen_between_the_closing_and_the_opening_iris()
    {
        Lorvane.Inst!.irisPrefab = Resources.Load<GameObject>("transition/iris");
        stage.StepUntilDone(TransitionManager.TransitionIn(TransType.IRIS, 0));
        // Within a frame, as the game does it, and not between two.
        UpdateMgr.Inst.DelayedCall(0.05f, static () => TransitionManager.TransitionOut(0));
        for (var frame = 0; frame < 10; frame++)
        {
            // One frame at a time, so that a single uncovered one between the two irises can't
            // slip by.
            stage.Step(1);
            Assert.Contains(SceneManager.FindComponents<Iris>(), static iris => iris.GetComponent<Image>()!.Enabled);
        }
    }

    [Fact]
    public void A_screen_is_uncovered_once_however_many_ask_for_it()
    {
        Lorvane.Inst!.irisPrefab = Resources.Load<GameObject>("transition/iris");
        var backButton = (HardwareEventsUtils)Services.Of<IHardwareEventUtils>();
        // This pause belongs to somebody else and must outlast the transition; the count of 1 at
        // the end would be 0 after a release too many.
        backButton.PauseBackButton("somebody else");
        stage.StepUntilDone(TransitionManager.TransitionIn(TransType.IRIS, 0));
        TransitionManager.TransitionOut(0);
        TransitionManager.TransitionOut(0.05f);
        stage.StepUntilDone(TransitionManager.TransitionOut(0));
        // Gives the delayed request time to come due, so that an iris of its own would show.
        stage.Step(6);
        Assert.Single(SceneManager.FindComponents<Iris>());
        Assert.Equal(1, backButton.Pauses);
    }

    [Fact]
    public void An_iris_that_nobody_opens_opens_by_itself()
    {
        stage.MayComplain = true;
        Lorvane.Inst!.irisPrefab = Resources.Load<GameObject>("transition/iris");
        TransitionManager.TransitionIn(TransType.IRIS, 0);
        // That is 3720 frames, or 62 seconds at 60 frames a second, in which the test never calls
        // TransitionOut.
        stage.Step(62 * 60);
        stage.AssertMapIsFree("an iris that was forgotten");
    }

    [Fact]
    public void A_screen_that_cannot_be_loaded_leaves_nobody_under_the_clouds()
    {
        stage.MayComplain = true;
        // The handle must become done although loading fails, or a caller would wait under the
        // clouds for good.
        stage.StepUntilDone(ContextSwitch.Present(typeof(IslandController), new TransitionConfig(true, TransType.CLOUDS, false), null));
        stage.AssertMapIsFree("a screen that cannot be loaded");
        Assert.Single(stage.Exceptions, static complaint => complaint.Contains("IslandController could not be loaded"));
    }

    private sealed class FakeMap : IFullScreenObject
    {
        public bool IsShown { get; private set; } = true;

        public string ScreenKey => nameof(FakeMap);

        public bool IsShowing() => IsShown;

        public void Hide() => IsShown = false;

        public void RemovedFromCurrentlyHiddenList()
        {
        }

        /// <summary>
        /// Null leaves the caller nothing to wait for: the map is shown at once, whoever hid it.
        /// </summary>
        public CoroutineHandle? Show(string? previousScreenKey, object? showCfgForScreenUnderneath)
        {
            IsShown = true;
            return null;
        }
    }

    private sealed class WideScreenController(IUiFullScreenManager manager)
        : FullScreenViewController<WideScreen>(manager, Locator.Inst.GetRequiredService<IHardwareEventUtils>())
    {
        protected override void ViewRegistered()
        {
        }

        protected override void ViewDestroyed()
        {
        }
    }
}

public class PlainScreen : UIBaseController
{
    public Action? HideStarted { get; set; }

    protected override string BackButtonContext => "plain";

    protected override void OnDidStartHide()
    {
        // The base goes first, so a throwing HideStarted interrupts the hide after the base's own
        // step.
        base.OnDidStartHide();
        HideStarted?.Invoke();
    }
}

public class WideScreen : FullScreenView
{
    protected override GameStateMachine.State GameState => GameStateMachine.State.Quest;
}
