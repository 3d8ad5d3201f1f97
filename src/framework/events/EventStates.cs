namespace Jorn.V1_1;

/// <summary>A state machine whose changes run calls.</summary>
public class EventStates : Component
{
    public State[] states = [];

    /// <summary>One without a state to go to stands for every way out of the other.</summary>
    public Transition[] transitions = [];

    public ConditionalAction[] conditionalActions = [];

    /// <summary>The first state, if none is given; entering that one runs nothing.</summary>
    public string currentState = "";

    public bool debugLog;

    private Dictionary<string, State>? statesCache;
    private Dictionary<string, Transition>? transitionsCache;
    private Dictionary<string, ConditionalAction>? conditionalActionsCache;

    [EventDisplayPriority(2)]
    public void ChangeStateTo(string nextState) => WaitForChangeStateTo(nextState);

    /// <summary>Answers the run of the calls that wait, if there is any.</summary>
    [EventDisplayPriority(1)]
    public CoroutineHandle? WaitForChangeStateTo(string nextState)
    {
        if (debugLog)
            Log.Info($"state changed to: {nextState}");
        if (nextState == currentState)
            return null;
        // The calls find the new state in place, and may change it again.
        var previous = currentState;
        currentState = nextState;
        statesCache ??= EventNames.ByName(states, static state => state.state);
        var entering = statesCache.GetValueOrDefault(nextState)?.onEnter.Invoke();
        transitionsCache ??= EventNames.ByName(transitions, static transition => $"{transition.fromState}_{transition.toState}");
        var transition = transitionsCache.GetValueOrDefault($"{previous}_{nextState}") ?? transitionsCache.GetValueOrDefault($"{previous}_");
        var leaving = transition?.callback.Invoke();
        return entering ?? leaving;
    }

    /// <summary>Goes where the current state leads with this action.</summary>
    [EventDisplayPriority(1)]
    public void DoConditionalAction(string actionName)
    {
        conditionalActionsCache ??= EventNames.ByName(conditionalActions, static action => action.name);
        var conditions = conditionalActionsCache.GetValueOrDefault(actionName)?.conditions ?? [];
        if (Array.Find(conditions, condition => condition.currentState == currentState) is { } match)
            ChangeStateTo(match.nextState);
        else
            Log.Error($"unknown conditional action!!: {actionName} / {currentState}", this);
    }

    protected override void OnCreated()
    {
        if (string.IsNullOrEmpty(currentState) && states is [var first, ..])
            currentState = first.state;
    }

    [Serializable]
    public class State
    {
        public string state = "";
        public EventCallback onEnter = new();
    }

    [Serializable]
    public class Transition
    {
        public string fromState = "";
        public string toState = "";
        public EventCallback callback = new();

        public override string ToString() => $"{fromState}->{toState}";
    }

    [Serializable]
    public class ConditionalAction
    {
        public string name = "";
        public ConditionAndNextState[] conditions = [];
    }

    [Serializable]
    public class ConditionAndNextState
    {
        public string currentState = "";
        public string nextState = "";
    }
}
