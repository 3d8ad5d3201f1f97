/*
 * Holds one current state and reports each change through the events of DynamicDispatcher. Actions
 * arrive in DoAction as prefixed names and end in ChangeStateTo, either directly or by way of a
 * conditional action that picks the next state from the current one. The arrays of states and
 * transitions decide which names are offered for wiring; ChangeStateTo itself does not check them.
 */
namespace Jorn.V1_0;

/// <summary>A state machine whose changes are events by name, and which is driven by actions by name.</summary>
public class EventStates : DynamicDispatcher, IDynamicActor
{
    private const string PREFIX = "ES_";
    private const string STATE_PREFIX = "onEntered_";
    private const string STATEEXIT_PREFIX = "onExited_";
    private const string TRANSITION_PREFIX = "onTransition_";
    private const string ACTION_PREFIX = "changeTo_";
    private const string CONDITIONAL_ACTION_PREFIX = "doConditionalAction_";

    public string[]? states = [];
    public Transition[]? transitions = [];
    public ConditiionalAction[]? conditionalActions = [];

    /// <summary>The first state, if none is given.</summary>
    public string currentState = "";

    private Dictionary<string, ConditiionalAction> dictConditions = [];

    public override IEnumerable<string> ListDynamicEvents() =>
    [
        .. (states ?? []).Select(static state => PREFIX + STATE_PREFIX + state),
        .. (states ?? []).Select(static state => PREFIX + STATEEXIT_PREFIX + state),
        .. (transitions ?? []).Select(static transition => TransitionKey(transition.fromState, transition.toState)),
    ];

    public IEnumerable<string> ListDynamicActions() =>
    [
        .. (states ?? []).Select(static state => PREFIX + ACTION_PREFIX + state),
        .. (conditionalActions ?? []).Select(static action => PREFIX + CONDITIONAL_ACTION_PREFIX + action.name),
    ];

    public void ChangeStateTo(string nextState)
    {
        if (nextState == currentState)
            return;
        // Handlers of the exit and transition events still read the old state in currentState;
        // those of the entered event read the new one, so the assignment must stay between them.
        Raise(PREFIX + STATEEXIT_PREFIX + currentState);
        Raise(TransitionKey(currentState, nextState));
        currentState = nextState;
        Raise(PREFIX + STATE_PREFIX + nextState);
    }

    public void DoAction(Dispatcher sender, string actionName)
    {
        if (!actionName.Contains(PREFIX))
            return;
        // "ES_changeTo_Open" becomes "changeTo_Open" and then "Open", the state to go to.
        var action = actionName.Replace(PREFIX, "");
        if (!action.Contains(CONDITIONAL_ACTION_PREFIX))
        {
            ChangeStateTo(action.Replace(ACTION_PREFIX, ""));
            return;
        }
        // An unknown action gets an empty list and so ends in the same error as one without a
        // condition for the current state. The first matching condition wins.
        var conditions = dictConditions.GetValueOrDefault(action.Replace(CONDITIONAL_ACTION_PREFIX, ""))?.conditions ?? [];
        if (Array.Find(conditions, condition => condition.currentState == currentState) is { } match)
            ChangeStateTo(match.nextState);
        else
            Log.Error($"unknown conditional action!!: {action} / {currentState}");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Set directly rather than through ChangeStateTo, so the starting state raises no entered
        // event.
        if (string.IsNullOrEmpty(currentState) && states is [var first, ..])
            currentState = first;
        dictConditions = EventNames.ByName(conditionalActions, static action => action.name);
    }

    /// <summary>
    /// Used for both listing and raising, which keeps wired names equal to raised ones: "Open" to
    /// "Shut" gives "ES_onTransition_Open_Shut".
    /// </summary>
    private static string TransitionKey(string from, string to) => $"{PREFIX}{TRANSITION_PREFIX}{from}_{to}";

    [Serializable]
    public class Transition
    {
        public string fromState = "";
        public string toState = "";
    }

    [Serializable]
    public class ConditiionalAction
    {
        public string name = "";
        public ConditonAndNextState[] conditions = [];
    }

    [Serializable]
    public class ConditonAndNextState
    {
        public string currentState = "";
        public string nextState = "";
    }
}
