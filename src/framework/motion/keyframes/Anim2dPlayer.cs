using System.Collections;
using Jorn.V1_0;

/// <summary>
/// Plays named movements on the animated objects below it, each asked for as an action: "Play_", "Queue_" or "Reset_" with the state's
/// name, "Stop" or "Abort". Scenes wire its events.
/// </summary>
[FrameOrder(-50)] // What follows from a movement, such as the side that a card shows, is settled after it in the same frame.
public partial class Anim2dPlayer : DynamicDispatcher, IDynamicActor
{
    private const string PlayPrefix = "Play_";
    private const string QueuePrefix = "Queue_";
    private const string ResetPrefix = "Reset_";
    private const string StopAction = "Stop";
    private const string AbortAction = "Abort";

    /// <summary>A file of "animations/" that gives the states and says what they move.</summary>
    [Stored]
    private Anim2dFigure? figure;

    /// <summary>Without a figure.</summary>
    public Anim2dPlayState[] states = [];

    /// <summary>While set, the figure stands still where it is.</summary>
    public bool isPaused;

    /// <summary>Taken whenever the player begins or comes back.</summary>
    public string startupAction = "";
    public TimeCategory timeType = TimeCategory.Game;

    [NotStored]
    public string lastAction = "";

    private readonly List<Anim2dPlayState> queuedStates = [];
    private Dictionary<string, Anim2dPlayState> stateLookup = [];
    private Anim2d[] anims = [];
    private string? nextEndEventName;
    private string? nextExitEventName;
    private Anim2dPlayState? lastStatePlayed;
    private bool started;

    public bool IsInitialized { get; private set; }

    public bool isPlaying
    {
        get
        {
            foreach (var anim in anims)
                if (anim.IsPlaying)
                    return true;
            return false;
        }
    }

    public string LastAnimStateName => lastStatePlayed?.name ?? "";

    public bool StateExists(string name) => stateLookup.ContainsKey(name);

    /// <summary>Wakes the player's object. An abort does not: it comes from those who have just switched the object off.</summary>
    public void Action(string action)
    {
        if (!GameObject.ActiveSelf && action != AbortAction)
            GameObject.SetActive(true);
        if (Find(action, PlayPrefix) is { } played)
        {
            queuedStates.Clear();
            Play(played);
        }
        else if (Find(action, QueuePrefix) is { } queued)
            Queue(queued);
        else if (Find(action, ResetPrefix) is { } reset)
            ForAll(anim => anim.ResetInternal(reset.trackNumber, 0));
        else if (action == StopAction)
            ForAll(static anim => anim.Stop());
        else if (action == AbortAction)
        {
            ForAll(static anim => anim.Abort());
            nextEndEventName = null;
        }
        lastAction = action;
    }

    public void DoAction(Dispatcher sender, string action) => Action(action);

    public void Play(Anim2dPlayState playState)
    {
        stateTimeAtLastUpdate = 0;
        foreach (var anim in anims)
            if (anim.Exists() && anim.Play(playState.trackNumber, playState.blendTime, playState.skipTime) is { } state)
                Begin(state, playState);
        ForceApply();
        if (playState != lastStatePlayed)
        {
            lastStatePlayed = playState;
            var exit = nextExitEventName;
            nextExitEventName = playState.eventOnExit ? GetOnExitEventName(playState.name) : null;
            if (exit != null)
                Raise(exit);
            if (playState.eventOnEnter)
                Raise(GetOnEnterEventName(playState.name));
        }
        nextEndEventName = playState.eventOnEnd ? GetOnEndEventName(playState.name) : null;
        if (playState.eventOnStart)
            Raise(GetOnStartEventName(playState.name));
    }

    /// <summary>Waits until everything else is over; of several that wait, the last one asked for comes first.</summary>
    public void Queue(Anim2dPlayState playState)
    {
        queuedStates.Add(playState);
        if (queuedStates.Count == 1)
            UpdateMgr.Inst.StartSequence(PlayQueued());
    }

    /// <summary>Lets time pass without showing it.</summary>
    public void Step(float time) => ForAll(anim => anim.StepUpdate(time));

    public void ForceApply() => ForAll(static anim => anim.CustomUpdate(0, true));

    /// <summary>The animated objects below this player that have no nearer one.</summary>
    public Anim2d[] GetAnims() =>
        [.. GetComponentsInChildren<Anim2d>(true).Where(anim => SceneHelper.SearchUpwardsFor<Anim2dPlayer>(anim.Transform) == this)];

    /// <summary>For animated objects that were added later.</summary>
    public void RegisterNewAnims() => anims = GetAnims();

    /// <summary>The states by their names; where two have the same, the later one counts.</summary>
    internal static Dictionary<string, Anim2dPlayState> Index(Anim2dPlayState[] states)
    {
        var found = new Dictionary<string, Anim2dPlayState>();
        foreach (var state in states)
        {
            state.sortedTimeEvents = [.. (state.eventsAtTimes ?? [])
                .Select((time, i) => new Anim2dPlayState.TimeEvent(GetOnTimeEventName(state.name, i), time)).OrderBy(static moment => moment.time)];
            if (state.name != "")
                found[state.name] = state;
        }
        return found;
    }

    protected override void OnCreated()
    {
        if (figure != null)
        {
            figure.Equip(Transform);
            (states, stateLookup) = (figure.States, figure.StateLookup);
        }
        else
            stateLookup = Index(states);
        base.OnCreated();
        anims = GetAnims();
    }

    protected override void OnEnabled()
    {
        if (started)
            Start();
    }

    protected override void OnFirstStep() => Start();

    protected override void OnLateStep()
    {
        var delta = RealTime.DeltaFor(timeType);
        if (isPaused || delta == 0)
            return;
        var isOver = true;
        foreach (var anim in anims)
            isOver &= !anim.Exists() || anim.CustomUpdate(delta, false);
        if (isOver && nextEndEventName is { } end)
        {
            nextEndEventName = null;
            Raise(end);
        }
        if (lastStatePlayed is { sortedTimeEvents.Length: > 0 })
            RaiseTimeEvents(lastStatePlayed);
    }

    private Anim2dPlayState? Find(string action, string prefix) => action.StartsWith(prefix, StringComparison.Ordinal)
        && stateLookup.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(action.AsSpan(prefix.Length), out var state) ? state : null;

    private void Start()
    {
        started = true;
        if (!string.IsNullOrEmpty(startupAction))
            Action(startupAction);
        // Also a pose that never changes has to last until its events have come.
        foreach (var state in states)
            if (state.sortedTimeEvents.Length > 0)
                ForAll(anim => anim.ForceDynamic(state.trackNumber));
        IsInitialized = true;
    }

    private void Begin(AnimState2d state, Anim2dPlayState playState)
    {
        (state.speed, state.looped) = (playState.speed, playState.looped);
        if (playState.speed >= 0)
            return;
        state.time = state.layer.duration - state.time;
        stateTimeAtLastUpdate = MathUtil.Max(stateTimeAtLastUpdate, state.time);
    }

    private IEnumerator PlayQueued()
    {
        while (true)
        {
            while (this.Exists() && isPlaying)
                yield return null;
            if (!this.Exists() || queuedStates.Count == 0)
                yield break;
            var next = queuedStates[^1];
            queuedStates.RemoveAt(queuedStates.Count - 1);
            Play(next);
            yield return null;
        }
    }

    private void ForAll(Action<Anim2d> action)
    {
        foreach (var anim in anims)
            if (anim.Exists())
                action(anim);
    }
}
