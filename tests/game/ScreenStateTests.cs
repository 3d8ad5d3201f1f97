using Tests.Framework;
using static GameStateMachine;

namespace Tests.Game;

/// <summary>Which screen the game is on, and how it gets from one to the next.</summary>
public sealed class ScreenStateTests : IDisposable
{
    private readonly GameHost host = new(static factory => new SeamFactory(factory).RegisterMissing());
    private readonly Hud hud = new();
    private readonly IGameStateMachine machine;

    public ScreenStateTests() =>
        machine = GameStateMachineFactory.CreateGameStateMachine(hud, Neutral.Of<IPlayerDataWrapper>(), Neutral.Of<IEndOfWorldManager>());

    public void Dispose() => host.Dispose();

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
        Assert.Equal(State.Island, machine.GetStateOrigin());

        // The friend centre lies over another screen, whose HUD stays.
        Enter(State.EndOfWorldMain, State.FriendCenter);
        Assert.Equal("EndOfWorldMain", hud.CurrentState());
    }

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
        var stuck = new List<string>();
        foreach (var from in Enum.GetValues<State>())
            foreach (var to in Enum.GetValues<State>().Where(static state => state != State.EndOfWorldMain))
            {
                var ends = 0;
                machine.SetState(from, null, null, false);
                machine.TransitionState(from, to, () => ends++, null);
                if (ends != 1 || machine.CurrentlyInStateTransition())
                    stuck.Add($"{from} to {to}: {ends}");
            }
        Assert.Empty(stuck);
    }

    private void Enter(params State[] states)
    {
        foreach (var state in states)
            machine.SetState(state, null, null, false);
    }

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
