namespace Engine;

/// <summary>One layer of one animator at work.</summary>
internal sealed class LayerRun(Animator animator, StateLayer data, int index)
{
    /// <summary>States of no length may follow each other in a circle; this many a step are enough.</summary>
    private const int MaxHops = 16;

    private readonly Dictionary<(string Path, string? Component, string Member), MovedMember?> members = [];
    private readonly Dictionary<Clip, TrackTarget[]> targetsOf = [];
    private readonly List<MovedMember> taken = [];
    private AnimatorState state = data.Start;
    private Clip clip = data.Start.Clip;
    private TrackTarget[] targets = [];
    private double time;
    private double loopStart;
    private int nextEvent;
    private int startFrame;
    private int entries;
    private float fadeLength;
    private float fadeTime;
    private string? missing;
    private int missingSteps;
    private bool isLeaving;

    public StateInfo Info => missingSteps > 0 ? new StateInfo(missing!) : new StateInfo(data, state, clip.Length, time, missing);

    public bool IsFading => fadeTime < fadeLength;

    public void Begin() => Play(data.Start, 0, 0, 0);

    public void Play(AnimatorState next, float normalisedTime, float fade, float progress)
    {
        missing = null;
        missingSteps = 0;
        var isSame = next == state && entries > 0;
        if (isSame && float.IsNegativeInfinity(normalisedTime))
            return;
        // What nobody has seen yet needs no soft way out of it.
        var fadeSeconds = fade > 0 ? fade * (clip.Length > 0 ? clip.Length : next.Clip.Length)
            : float.IsNegativeInfinity(normalisedTime) && startFrame != Clock.Frame ? next.Fade
            : 0;
        startFrame = Clock.Frame;
        if (!Enter(next, fadeSeconds, progress * fadeSeconds))
            return;
        if (normalisedTime > 0)
            SkipTo(normalisedTime * clip.Length);
        Pose();
    }

    /// <summary>Reports the missing state for as long as it takes those to notice who ask once a frame.</summary>
    public void PlayMissing(string name)
    {
        missing = name;
        missingSteps = 2;
    }

    /// <summary>A state that began in this frame is shown from its beginning.</summary>
    public void StepFrame(float seconds)
    {
        if (missingSteps > 0)
            missingSteps--;
        Step(startFrame == Clock.Frame ? 0 : seconds);
    }

    public void Step(float seconds)
    {
        fadeTime += seconds;
        TakeChange();
        time += seconds * state.Speed;
        for (var hop = 0; hop < MaxHops; hop++)
        {
            if (!FireEvents())
                return;
            if (state.Loops || state.Next == null || time < clip.Length)
                break;
            var surplus = Math.Min(time - clip.Length, seconds * state.Speed);
            var next = data.Find(state.Next)!;
            if (!Enter(next, next.Fade, 0))
                return;
            time = surplus;
        }
        Pose();
    }

    public void GiveBack()
    {
        var borrowed = taken.ToArray();
        taken.Clear();
        foreach (var member in borrowed)
            member.GiveBack();
    }

    /// <summary>False if somebody who heard of it has begun another state at once.</summary>
    private bool Enter(AnimatorState next, float fadeSeconds, float fadeProgress)
    {
        var mine = ++entries;
        state = next;
        clip = next.Clip;
        time = loopStart = 0;
        nextEvent = 0;
        (fadeLength, fadeTime) = (fadeSeconds, fadeProgress);
        Take();
        animator.TellEntered(next, index);
        return entries == mine;
    }

    private void SkipTo(float start)
    {
        time = start;
        if (state.Loops && clip.Length > 0)
            loopStart = Math.Floor(start / clip.Length) * clip.Length;
        while (nextEvent < clip.Events.Length && loopStart + clip.Events[nextEvent].Time < start)
            nextEvent++;
    }

    private void TakeChange()
    {
        var change = FirstOpen(state.Changes) ?? FirstOpen(data.Changes);
        if (change == null)
            return;
        foreach (var condition in change.Conditions)
            if (IsTrigger(condition.Parameter))
                animator.Parameters[condition.Parameter] = 0;
        missing = null;
        var next = data.Find(change.To)!;
        Enter(next, next.Fade, 0);
    }

    private bool IsTrigger(string parameter)
    {
        foreach (var known in animator.States.Parameters)
            if (known.Name == parameter)
                return known.Kind == ParameterKind.Trigger;
        return false;
    }

    /// <summary>Only a trigger leads a state back into itself; a switch that stays on would hold it at its beginning.</summary>
    private StateChange? FirstOpen(StateChange[] changes)
    {
        foreach (var change in changes)
            if ((change.HasTrigger || !state.Is(change.To)) && time >= change.After * clip.Length && AllHold(change))
                return change;
        return null;
    }

    private bool AllHold(StateChange change)
    {
        foreach (var condition in change.Conditions)
            if (!condition.Holds(animator.Parameters[condition.Parameter]))
                return false;
        return true;
    }

    /// <summary>Fires what lies up to now, each moment once a loop. False if an event has begun another state or ended the animator.</summary>
    private bool FireEvents()
    {
        var mine = entries;
        while (true)
        {
            while (nextEvent < clip.Events.Length && loopStart + clip.Events[nextEvent].Time <= time)
            {
                var moment = clip.Events[nextEvent++];
                Fire(moment);
                if (entries != mine || !animator.IsStill(this))
                    return false;
            }
            if (!state.Loops || clip.Length <= 0 || time < loopStart + clip.Length)
                return true;
            loopStart += clip.Length;
            nextEvent = 0;
        }
    }

    private void Fire(ClipEvent moment)
    {
        if (moment.Cue != "")
            Clip.PlayCue(moment.Cue, moment.Pitch);
        else if (!NamedCalls.Send(animator.GameObject, moment.Method, moment.Argument))
            animator.Complain($"'{state.Name}' calls {moment.Method}, which no component of the object has");
    }

    /// <summary>
    /// Takes hold of what the state moves. What only the state before it has moved goes back to where it stood, so that nothing
    /// stays half faded when a movement is cut short.
    /// </summary>
    private void Take()
    {
        if (!targetsOf.TryGetValue(clip, out var found))
            targetsOf.Add(clip, found = [.. clip.Tracks.Select(Bind).Where(static target => target.Member != null)]);
        targets = found;
        foreach (var target in targets)
        {
            target.Member!.Entry = entries;
            if (target.Member.Take())
                taken.Add(target.Member);
        }
        isLeaving = false;
        for (var i = taken.Count - 1; i >= 0; i--)
        {
            taken[i].BeginFade();
            if (taken[i].Entry == entries || state.Keeps)
                continue;
            isLeaving = IsFading;
            if (isLeaving)
                continue;
            taken[i].GiveBack();
            taken.RemoveAt(i);
        }
    }

    private void Pose()
    {
        var moment = (float)(state.Loops ? time - loopStart : Math.Min(time, clip.Length));
        var share = IsFading ? fadeTime / fadeLength : 1;
        foreach (var target in targets)
        {
            target.Apply(moment, share);
            // It has switched its own object off, and all is given back.
            if (taken.Count == 0)
                return;
        }
        if (!isLeaving)
            return;
        isLeaving = share < 1;
        for (var i = taken.Count - 1; i >= 0; i--)
            if (taken[i].Entry != entries && taken[i].FadeBack(share))
                taken.RemoveAt(i);
    }

    private TrackTarget Bind(ClipTrack track)
    {
        var key = (track.Path, track.Component, track.Member);
        if (!members.TryGetValue(key, out var member))
        {
            var owner = track.Path == "" ? animator.Transform : animator.Transform.Find(track.Path);
            var binding = owner.Exists() ? MemberBinding.Find(owner.GameObject, track.Member, track.Component) : null;
            members.Add(key, member = binding == null ? null : new MovedMember(binding, key is ("", null, "active")));
        }
        if (member == null && !track.IsOptional)
            animator.Complain($"'{clip.Name}' moves {track.Member} of '{track.Path}', which is not there");
        var target = member == null ? default : TrackTarget.Fit(track, member);
        if (member != null && target.Member == null)
            animator.Complain($"'{clip.Name}' gives {track.Member} of '{track.Path}' {track.Count} numbers instead of {member.Binding.Count}");
        return target;
    }
}
