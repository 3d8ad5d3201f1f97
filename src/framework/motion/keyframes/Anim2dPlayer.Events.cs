/// <summary>The events of the states, named after them: "onStartOfReveal", "onRevealEventA".</summary>
public partial class Anim2dPlayer
{
    private const float AfterAll = 9999999;

    private float stateTimeAtLastUpdate;

    public static string GetOnEnterEventName(string name) => "onEnter" + Capitalise(name);

    public static string GetOnStartEventName(string name) => "onStartOf" + Capitalise(name);

    public static string GetOnTimeEventName(string name, int index) => $"on{Capitalise(name)}Event{IndexToID(index)}";

    public static string GetOnEndEventName(string name) => "onEndOf" + Capitalise(name);

    public static string GetOnExitEventName(string name) => "onExit" + Capitalise(name);

    /// <summary>Counts in letters: A to Z, AA, AB.</summary>
    public static string IndexToID(int index) => index < 0 ? "" : IndexToID(index / 26 - 1) + (char)('A' + index % 26);

    public IEnumerable<string> ListDynamicActions()
    {
        if (!this.Exists() || states.Length == 0)
            return [];
        var names = states.Select(static state => state.name);
        return [.. names.Select(static name => PlayPrefix + name), .. names.Select(static name => QueuePrefix + name),
            .. names.Select(static name => ResetPrefix + name), StopAction, AbortAction];
    }

    public override IEnumerable<string> ListDynamicEvents() => this.Exists() ? states.SelectMany(EventsOf) : [];

    private static IEnumerable<string> EventsOf(Anim2dPlayState state)
    {
        if (state.eventOnEnter)
            yield return GetOnEnterEventName(state.name);
        if (state.eventOnStart)
            yield return GetOnStartEventName(state.name);
        for (var i = 0; i < state.eventsAtTimes?.Length; i++)
            yield return GetOnTimeEventName(state.name, i);
        if (state.eventOnEnd)
            yield return GetOnEndEventName(state.name);
        if (state.eventOnExit)
            yield return GetOnExitEventName(state.name);
    }

    private static string Capitalise(string name) => name == "" ? "" : char.ToUpperInvariant(name[0]) + name[1..];

    /// <summary>Raises what lies between the last look and now, also across the end of a loop and of the state.</summary>
    private void RaiseTimeEvents(Anim2dPlayState state)
    {
        var (now, last) = (TimeOfFirstPlaying(), stateTimeAtLastUpdate);
        stateTimeAtLastUpdate = now;
        if (now < 0 && last < 0)
            return;
        if (now < last && state.speed >= 0)
        {
            RaiseBetween(state, last, float.PositiveInfinity);
            last = 0;
        }
        else if (now >= last && state.speed < 0)
        {
            RaiseBetween(state, float.NegativeInfinity, last);
            last = AfterAll;
        }
        if (now >= 0 || last > 0)
            RaiseBetween(state, MathUtil.Min(now, last), MathUtil.Max(now, last));
    }

    private float TimeOfFirstPlaying()
    {
        foreach (var anim in anims)
            if (anim.Exists() && anim.IsPlaying)
                return anim.LowestTime;
        return -1;
    }

    private void RaiseBetween(Anim2dPlayState state, float from, float to)
    {
        foreach (var (name, time) in state.sortedTimeEvents)
            if (time >= from && time < to)
                Raise(name);
    }
}
