/*
 * Checks how the screen state machine enters, leaves and rolls back screens, and what the HUD and
 * the screen tracking make of it. Most tests drive the machine through Enter, RollbackState or
 * TransitionState, and read the outcome from the machine or from Hud, which only records the last
 * call. The test of the tracking uses proxies that keep the calls they get, and the test of the
 * buttons runs a real HUDStateMachine on a recording Button. xUnit makes a new instance for each
 * test, so the host and the machine start afresh every time.
 */
using System.Reflection;
using Tests.Framework;
using static GameStateMachine;

namespace Tests.Game;

/// <summary>Which screen the game is on, and how it gets from one to the next.</summary>
public sealed class ScreenStateTests : IDisposable
{
    private readonly GameHost host = new(static factory => new StandInFactory(factory).RegisterMissing());
    private readonly Hud hud = new();
    private readonly IGameStateMachine machine;

    /// <summary>
    /// The host is a field initializer and so stands before this body runs; the machine is made
    /// inside it.
    /// </summary>
    public ScreenStateTests() =>
        machine = GameStateMachineFactory.CreateGameStateMachine(hud, Neutral.Of<IPlayerDataWrapper>(), Neutral.Of<IEndOfWorldManager>());

    public void Dispose() => host.Dispose();

    /// <summary>
    /// A rollback is itself a move: after Island and Club, the first leads to Island and the second
    /// to Club again, not further back.
    /// </summary>
    [Fact]
    public void ScreensGoBackToWhereTheyWereOpened()
    {
        Enter(State.Island, State.Club);
        machine.RollbackState();
        Assert.Equal((State.Island, true), (machine.GetState(), hud.WasRollingBack));
        machine.RollbackState();
        Assert.Equal(State.Club, machine.GetState());

        // However many levels are played in a row, the way back leads to where the first was chosen.
        Enter(State.Island, State.GameEntry, State.GamePlay, State.GameResult, State.GameEntry);
        // GetStateOrigin looks past the whole chain of entry, play and result, although GameEntry
        // was entered twice.
        Assert.Equal(State.Island, machine.GetStateOrigin());

        // The friend centre lies over another screen, whose HUD stays.
        Enter(State.EndOfWorldMain, State.FriendCenter);
        Assert.Equal("EndOfWorldMain", hud.CurrentState());
    }

    /// <summary>
    /// Entering Club a second time neither closes it nor adds a second close: two callbacks were
    /// handed over, but only one call comes when Island follows. Going on to FriendCenter adds
    /// none.
    /// </summary>
    [Fact]
    public void LeavingAScreenClosesItOnce()
    {
        var closed = 0;
        machine.SetState(State.Club, null, () => closed++, false);
        machine.SetState(State.Club, null, () => closed++, false);
        Assert.Equal(0, closed);
        Enter(State.Island, State.FriendCenter);
        Assert.Equal(1, closed);
    }

    /// <summary>No screen is built here, so this is the worst case: every way has to end somewhere, and to say so once.</summary>
    [Fact]
    public void EveryWayBetweenTwoScreensEnds()
    {
        // Collects every pair that fails instead of stopping at the first, so one run names them
        // all.
        var stuck = new List<string>();
        foreach (var from in Enum.GetValues<State>())
            foreach (var to in Enum.GetValues<State>().Where(static state => state != State.EndOfWorldMain))
            {
                // Declared inside the loop, so each pair counts its own ends, and a late call from
                // an earlier pair can't be taken for this one's.
                var ends = 0;
                machine.SetState(from, null, null, false);
                machine.TransitionState(from, to, () => ends++, null);
                // No time is stepped after the call, so the way has to be finished when
                // TransitionState returns. Zero ends, two ends or a transition still open all
                // count as stuck.
                if (ends != 1 || machine.CurrentlyInStateTransition())
                    stuck.Add($"{from} to {to}: {ends}");
            }
        Assert.Empty(stuck);
    }

    /// <summary>Seconds are rounded, and milliseconds say by how much. Between two screens the one below shows for a moment, which is no visit.</summary>
    [Fact]
    public void EachVisitToAScreenIsReportedOnce()
    {
        var analytics = DispatchProxy.Create<ILorvaneAnalyticsV2Service, StarTests.Told>();
        var firebase = DispatchProxy.Create<IFirebaseService, StarTests.Told>();
        Locator.Inst.GetRequiredService<IServiceContainer>().AddService(new ScreenTrackingController(firebase, analytics));

        ScreenTrackingController.TrackIslandVisible("Moku Beach", "Island1");
        host.Step(27);
        ScreenTrackingController.TrackUIScreenVisible("Results", "Results", "level");
        host.Step(24);
        // Hiding Results would bring the island below back into sight. The skip holds the report
        // until Pre Game shows, so the visit goes straight from Results to Pre Game.
        ScreenTrackingController.SkipHideNotifyUntilNextShow();
        ScreenTrackingController.TrackUIScreenHidden("Results");
        ScreenTrackingController.TrackUIScreenVisible("Pre Game", "PreGame", "");
        ScreenTrackingController.TrackUIScreenVisible("Alert", "Alert", "");
        // Alert already lies on top, so hiding the screen under it adds no fifth visit.
        ScreenTrackingController.TrackUIScreenHidden("PreGame");

        // Each line has the old and new kind, the old and new name, then seconds and milliseconds.
        // A step is a tenth of a second: 27 steps are 2.7 seconds, told as 3 and -300, and 24
        // steps are told as 2 and 400.
        string[] visits = [" map  Moku_Beach 0 0", "map level Moku_Beach Results 3 -300", "level menu Results Pre_Game 2 400", "menu menu Pre_Game Alert 0 0"];
        // The empty strings of the first visit still count as fields, so the range always takes
        // the same six.
        Assert.Equal(visits, Calls(analytics).Select(static call => string.Join(' ', call.Split(' ')[2..8])));
        Assert.Equal("SetCurrentScreen Moku Beach:Alert Island1:Alert", Calls(firebase)[^1]);

        // The cast works because DispatchProxy.Create returns an object of a class derived from
        // Told.
        static List<string> Calls(object told) => ((StarTests.Told)told).Calls;
    }

    /// <summary>A screen that says itself when its buttons may come gets none at first, but all on the way back.</summary>
    [Fact]
    public void ButtonsFollowTheScreen()
    {
        var club = new Button();
        var buttons = new Dictionary<string, IHUDButton> { ["Club"] = club };
        // The lambda names its return type to make this a dictionary of IHUDState; one of HUDState
        // could not be passed in its place.
        var states = new[] { ("Island", true), ("Quest", false) }.ToDictionary(static state => state.Item1, IHUDState (state) =>
            new HUDState(state.Item1, new Dictionary<string, bool> { ["Club"] = true }, buttons, state.Item2));
        var huds = new HUDStateMachine(states, new HUDLogger());
        Assert.False(huds.IsButtonAllowedToShow("Club"));

        huds.SetState("Island", false);
        Assert.Equal((false, true), (club.IsVisible, huds.IsButtonAllowedToShow("Club")));
        huds.RefreshCurrentState();
        Assert.True(club.IsVisible);
        // An unknown name changes nothing: Island stays the current state and its button stays
        // visible.
        huds.SetState("Nowhere", false);
        Assert.Equal(("Island", true), (huds.CurrentState(), club.IsVisible));
        huds.SetState("Island", false);
        // Rolling back shows the button at once, without the RefreshCurrentState that the first
        // entry needed.
        huds.SetState("Island", true);
        Assert.True(club.IsVisible);
    }

    /// <summary>
    /// Enters the screens in the given order, as moves forward and without callbacks.
    /// </summary>
    private void Enter(params State[] states)
    {
        foreach (var state in states)
            machine.SetState(state, null, null, false);
    }

    private sealed class Button : IHUDButton
    {
        public bool IsVisible { get; private set; }

        public void SetVisibilityState(bool visible) => IsVisible = visible;
    }

    /// <summary>
    /// Keeps only the last state and whether it came by a rollback; the state is null until the
    /// first SetState.
    /// </summary>
    private sealed class Hud : IHUDStateMachine
    {
        private string? state;

        public bool WasRollingBack { get; private set; }

        public void SetState(string state, bool isRollingBack) => (this.state, WasRollingBack) = (state, isRollingBack);

        public string? CurrentState() => state;

        public void RefreshCurrentState()
        {
        }

        public void HideAllButtons()
        {
        }

        public void BustCacheWithNewStates(Dictionary<string, IHUDState> hudStates)
        {
        }

        public bool IsButtonAllowedToShow(string buttonName) => true;
    }
}
