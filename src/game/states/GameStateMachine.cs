/// <summary>Which screen the game is on, how it came there, and the named ways to the next.</summary>
public partial class GameStateMachine(IReadOnlyDictionary<string, IGameState> gameStates, IPlayerDataWrapper playerDataWrapper,
    IEndOfWorldManager endOfWorldManager) : IGameStateMachine
{
    /// <summary>
    /// Oldest first, with no state twice in a row. LastVisited searches it from the end.
    /// </summary>
    private readonly List<State> stateHistory = [];
    /// <summary>
    /// Built at the first transition and kept, because its entries are bound to this instance.
    /// </summary>
    private Dictionary<(State From, State To), Transition>? transitions;
    /// <summary>
    /// Remembers one step only; longer ways back are found in stateHistory. It holds the enum's
    /// default value until the first change of state.
    /// </summary>
    private State priorState;
    private State currentState;
    /// <summary>
    /// True from the start of TransitionState until the entry that was run calls its finishing
    /// callback.
    /// </summary>
    private bool currentlyInStateTransition;

    /// <summary>Opens a screen. The callback runs once it is shown.</summary>
    private delegate void Transition(Action callBack, object? inParams);

    public State GetState() => currentState;

    public State GetStateOrigin() => gameStates[currentState.ToString()].OriginState;

    public State PriorState() => priorState;

    public bool IsAtGame() =>
        currentState is State.GameEntry or State.GamePlay or State.GamePlayFTUE or State.GameResult or State.GameResultLeaderboardEventRunning;

    public bool CurrentlyInStateTransition() => currentlyInStateTransition;

    public bool CurrentlyNotInStateTransition() => !currentlyInStateTransition;

    /// <summary>
    /// Changes the state directly, without consulting the transition table or the transition flag.
    /// A state missing from gameStates is logged and leaves everything as it was.
    /// </summary>
    public void SetState(State state, object? inParams, Action? closeStateCallBack, bool isRollingBack)
    {
        if (!gameStates.TryGetValue(state.ToString(), out var entered))
        {
            HOKU.Error("Game State Not Defined for state name", HOKU.Topic.GAME_STATE, state.ToString());
            return;
        }
        // Setting the current state again skips closing and history but still reaches
        // entered.SetState below. With Island prior and Club current, SetState(Club) tells Club
        // once more that it came from Island.
        if (state != currentState)
        {
            // The old screen closes while currentState still names it; the swap comes after.
            gameStates[currentState.ToString()].CloseState();
            (priorState, currentState) = (currentState, state);
            AddToHistory(state);
            if (state is State.Island or State.EndOfWorldMain)
                playerDataWrapper.SetLastVisitedState(state, true);
            SetCrashlyticsState(state);
            NextPictures.Bring(state);
        }
        entered.SetState(priorState, inParams, closeStateCallBack, isRollingBack);
    }

    /// <summary>
    /// Drops the newest entry first so that the way back is not recorded as a new visit. With Club
    /// prior and ClubRaceMain current, [Island, Club, ClubRaceMain] becomes [Island, Club], and
    /// SetState(Club) then adds nothing.
    /// </summary>
    public void RollbackState()
    {
        if (stateHistory.Count > 0)
            stateHistory.RemoveAt(stateHistory.Count - 1);
        SetState(priorState, null, null, true);
    }

    public void TransitionState_Back()
    {
        // A restricted state goes to the latest screen in the history that it accepts, another to
        // its origin, and one whose origin is None to priorState. From the friend centre, [Island,
        // Club, FriendCenter] leads to Club.
        var current = gameStates[currentState.ToString()];
        var target = current.RollBackStateRestricted() ? LastVisited(current.StateAcceptableForRollBack)
            : current.OriginState != State.None ? current.OriginState
            : priorState;
        if (target == State.Island)
            ShowMapAndHud();
        TransitionState(currentState, target, null, null);
    }

    public void TransitionState(string toStateAsString)
    {
        // The match is case-sensitive. An unknown name is logged before any transition starts, so
        // the flag is not raised.
        if (Enum.TryParse<State>(toStateAsString, out var state))
            TransitionState(state, null, null);
        else
            HOKU.Error("TransitionState", HOKU.Topic.GAME_STATE, new ArgumentException($"There is no state \"{toStateAsString}\""));
    }

    public void TransitionState(State toState, Action? callBack, object? inParams) => TransitionState(currentState, toState, callBack, inParams);

    public void TransitionState(State fromState, State toState, Action? callBack) => TransitionState(fromState, toState, callBack, null);

    public void TransitionState(State fromState, State toState, Action? callBack, object? inParams)
    {
        currentlyInStateTransition = true;
        if (toState == State.GameResultLeaderboardEventRunning)
            toState = State.GameResult;
        // The flag is lowered before callBack runs, because callBack may start another transition,
        // whose raised flag must survive. Once keeps a late second call from lowering the flag of
        // a later transition.
        var finish = Once(() =>
        {
            currentlyInStateTransition = false;
            callBack?.Invoke();
        });
        transitions ??= Transitions();
        if (transitions.TryGetValue((fromState, toState), out var transition))
        {
            // From here on the entry owns finish and may call it at once or later.
            transition(finish, inParams);
            return;
        }
        // An unsupported pair still ends somewhere: (Quest, Club) is logged and goes to To_Home.
        // The params are dropped, but finish is passed on.
        HOKU.Error("Transition fromState and toState not supported", HOKU.Topic.GAME_STATE, fromState.ToString(), toState.ToString());
        if (toState == State.Island)
            To_Island(finish, null);
        else
            To_Home(finish);
    }

    private static Action Once(Action action)
    {
        // Each wrapped action has its own flag. It is set before the action runs, so a call from
        // within the action is ignored, and an action that throws is not tried again.
        var isOver = false;
        return () =>
        {
            if (isOver)
                return;
            isOver = true;
            action();
        };
    }

    private static void ShowMapAndHud()
    {
        CameraExtensionTool.HideOrShowMaps(true);
        CameraExtensionTool.HideOrShowHuds(true);
    }

    private static void SetCrashlyticsState(State state)
    {
        // SetState calls this halfway through, with currentState already changed. An exception
        // getting out would keep the new state's own SetState from running.
        try
        {
            Locator.Inst.GetService<ICrashlyticsService>()?.SetCustomKey("GameState", state.ToString());
        }
        catch (Exception exception)
        {
            HOKU.Error("SetCrashlyticsState", HOKU.Topic.GAME_STATE, exception);
        }
    }

    /// <summary>The map is always the root of the history.</summary>
    private void AddToHistory(State state)
    {
        // Adding Island to [Island, Club, FriendCenter] leaves [Island].
        if (state == State.Island)
            stateHistory.Clear();
        if (stateHistory.Count == 0 || stateHistory[^1] != state)
            stateHistory.Add(state);
    }

    private State LastVisited(Func<State, bool> isAcceptable)
    {
        // An index is used because FindLast would return the enum's default value for no match,
        // which looks like a real state. No match, or an empty history, gives Island.
        var place = stateHistory.FindLastIndex(state => isAcceptable(state));
        return place < 0 ? State.Island : stateHistory[place];
    }
}
