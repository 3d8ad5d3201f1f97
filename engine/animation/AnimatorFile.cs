/*
 * Turns the XML text of an animator set into an AnimatorStates laid over the set it names as its
 * base. Read fetches the base, then reads parameters, then the states and ways of the first layer,
 * then further layers; conditions look up their parameters at once, so this order matters. A
 * LayerReader collects what one layer writes, and its Finish adds the inherited states before it
 * checks the names that ways and 'next' mention. Bases come through AnimatorStates.Load, which
 * leads back into Read.
 */
namespace Engine;

/// <summary>Reads the states of animators; the format is described beside the files.</summary>
internal static class AnimatorFile
{
    private const StringSplitOptions Tidy = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;
    private static readonly char[] Comparisons = ['=', '<', '>'];

    /// <summary>
    /// Counts the bases being loaded inside one another. Load calls Read again on the same thread,
    /// so a count for each thread follows one chain and is not raised by sets that other threads
    /// load.
    /// </summary>
    [ThreadStatic]
    private static int depth;

    public static AnimatorStates Read(string name, string text)
    {
        var root = DataElement.Parse($"animations/{name}.xml", text, "animator");
        var baseName = root.Text("base") ?? AnimatorStates.Shared;
        var parent = baseName == "none" || name == AnimatorStates.Shared ? null : LoadBase(root, baseName);
        var start = root.Text("start");
        // A copy, because the list changes below while the base set is a shared instance.
        var parameters = parent == null ? [] : new List<AnimatorParameter>(parent.Parameters);
        var layers = new List<StateLayer>();
        var ground = new LayerReader(root, "Base", start, parent?.Layers[0], parameters);
        // Grouped by element name, so that parameters are read before states wherever they stand
        // in the text. 'base' and 'start' must have been asked for by now, as walking the children
        // refuses attributes that nobody asked for.
        var children = root.Children("parameter", "state", "go", "layer").ToLookup(static child => child.Name);
        foreach (var child in children["parameter"])
            parameters.Add(ReadParameter(child, parameters));
        foreach (var child in children["state"].Concat(children["go"]))
            ground.Take(child);
        layers.Add(ground.Finish());
        foreach (var element in children["layer"])
        {
            var layer = new LayerReader(element, element.Needed("name"), element.Text("start"), null, parameters);
            foreach (var child in element.Children("state", "go"))
                layer.Take(child);
            layers.Add(layer.Finish());
        }
        // Layers replace those of the base by position, not by name: if the base has three and
        // this text writes one 'layer' element, two are read here and the third of the base is
        // kept.
        return new AnimatorStates(name, [.. layers, .. parent?.Layers.Skip(layers.Count) ?? []], [.. parameters]);
    }

    private static AnimatorStates LoadBase(DataElement root, string name)
    {
        const int most = 8;
        // Measures depth instead of comparing names: eight bases inside one another pass and a
        // ninth is refused, which ends a circle before the stack runs out.
        if (depth == most)
            throw root.Error($"'{name}' rests on itself in the end");
        depth++;
        try
        {
            return AnimatorStates.Load(name);
        }
        finally
        {
            // Runs on failure too; otherwise the count would stay raised on this thread and later
            // loads would be refused too early.
            depth--;
        }
    }

    private static AnimatorParameter ReadParameter(DataElement element, List<AnimatorParameter> known)
    {
        var name = element.Needed("name");
        var kind = element.Choice("type", ParameterKind.Bool);
        // A Bool is written as true or false and kept as 1 or 0; the other kinds take a number.
        var start = kind == ParameterKind.Bool ? element.Flag("value") ? 1 : 0 : element.Number("value", 0);
        element.End();
        // A parameter written anew takes the place of the inherited one: the old one goes here,
        // and the caller adds the new one at the end.
        known.RemoveAll(parameter => parameter.Name == name);
        return new AnimatorParameter(name, kind, start);
    }

    /// <summary>Gathers one layer; states of the set that it rests on stay unless they are written anew.</summary>
    private sealed class LayerReader(DataElement element, string name, string? start, StateLayer? parent, List<AnimatorParameter> parameters)
    {
        private readonly List<AnimatorState> states = [];
        private readonly List<StateChange> changes = [];
        private readonly List<(DataElement Where, string State)> mentioned = [];

        public void Take(DataElement child)
        {
            if (child.Name == "go")
                changes.Add(ReadChange(child));
            else
                states.Add(ReadState(child));
        }

        public StateLayer Finish()
        {
            // Marks where the states written here end, so that inherited ones are compared with
            // those alone. One name in common, be it a second name, drops the inherited state as a
            // whole; StateLayer's dictionary would throw on a name that came twice.
            var own = states.Count;
            foreach (var inherited in parent?.States ?? [])
                if (!states.Take(own).Any(state => inherited.Names.Any(state.Is)))
                    states.Add(inherited);
            if (states.Count == 0)
                throw element.Error($"layer '{name}' has no state");
            // Waits until the inherited states are in, so a way may lead to a state written
            // further down or found only in the base.
            foreach (var (where, state) in mentioned)
                if (!states.Any(known => known.Is(state)))
                    throw where.Error($"there is no state '{state}'");
            // With no 'start' and no state of its own, the layer begins where its parent does; the
            // parent cannot be null then, since only it can have given the states counted above.
            var first = start == null ? own > 0 ? states[0] : parent!.Start : states.Find(state => state.Is(start));
            return new StateLayer(
                first ?? throw element.Error($"there is no state '{start}' to start in"), states, [.. changes, .. parent?.Changes ?? []]);
        }

        private AnimatorState ReadState(DataElement source)
        {
            string[] names = [source.Needed("name"), .. (source.Text("alias") ?? "").Split(',', Tidy)];
            // Looks only at states written so far in this layer. Inherited ones join in Finish, so
            // a name from the base may be used again here.
            if (states.Any(state => names.Any(state.Is)))
                throw source.Error($"there are two states '{names[0]}'");
            if (source.Text("next") is { } next)
                mentioned.Add((source, next));
            // A negative length counts as not written; the clip then ends with its last key or
            // event.
            var length = source.Number("length", -1);
            var (speed, fade) = (source.Number("speed", 1), source.Number("fade", 0));
            var (loops, keeps) = (source.Flag("loop"), source.Flag("keep"));
            if (loops && source.Text("next") != null)
                throw source.Error($"'{names[0]}' loops, so nothing can follow it by 'next'");
            var tracks = new List<ClipTrack>();
            var events = new List<ClipEvent>();
            var ways = new List<StateChange>();
            foreach (var child in source.Children("track", "event", "sound", "go"))
                switch (child.Name)
                {
                    case "track": tracks.Add(TrackReader.Read(child)); break;
                    case "go": ways.Add(ReadChange(child)); break;
                    default: events.Add(ReadEvent(child)); break;
                }
            // With a last key at 0.4 s and an event at 0.6 s this is 0.6, so a written length of
            // 0.5 is refused; with neither it is 0. Only the last key of a track is read, so keys
            // must be in order of time.
            var end = MathF.Max(
                tracks.Select(static track => track.Keys[^1].Time).DefaultIfEmpty().Max(), events.Select(static moment => moment.Time).DefaultIfEmpty().Max());
            if (length >= 0 && end > length)
                throw source.Error($"'{names[0]}' is {length} s long, but something in it comes at {end} s");
            return new AnimatorState
            {
                Names = names,
                Speed = speed,
                Fade = fade,
                Loops = loops,
                Keeps = keeps,
                Next = source.Text("next"),
                Changes = [.. ways],
                Clip = new Clip
                {
                    Name = names[0],
                    Length = length < 0 ? end : length,
                    Tracks = [.. tracks],
                    Events = [.. events.OrderBy(static moment => moment.Time)],
                },
            };
        }

        private static ClipEvent ReadEvent(DataElement source)
        {
            // Each kind asks only for its own attributes, so End refuses a 'pitch' on an event.
            var time = source.Number("at", 0);
            var moment = source.Name == "event"
                ? new ClipEvent(time, source.Needed("call"), source.Text("with"))
                : new ClipEvent(time, Cue: source.Needed("cue"), Pitch: source.Number("pitch", 1));
            source.End();
            return moment;
        }

        private StateChange ReadChange(DataElement source)
        {
            var to = source.Needed("to");
            mentioned.Add((source, to));
            var conditions = (source.Text("when") ?? "").Split(' ', Tidy).Select(text => ReadCondition(source, text)).ToArray();
            var after = source.Number("after", 0);
            source.End();
            if (conditions.Length == 0 && after == 0)
                throw source.Error("a way without 'when' or 'after' would be taken at once");
            return new StateChange(to, conditions, after, conditions.Any(condition => KindOf(source, condition.Parameter) == ParameterKind.Trigger));
        }

        /// <summary>"open", "!open", "count=2", "count!=2", "speed&gt;0.5".</summary>
        private StateCondition ReadCondition(DataElement source, string text)
        {
            var at = text.IndexOfAny(Comparisons);
            if (at < 0)
            {
                var parameter = text.TrimStart('!');
                // Called only for the error it throws when the name is unknown.
                KindOf(source, parameter);
                // "open" becomes "not equal to 0" and "!open" "equal to 0". The text has a first
                // letter, as the split drops empty pieces.
                return new StateCondition(parameter, text[0] == '!' ? '=' : '!', 0);
            }
            // In "count!=2" the '=' is at 6 with '!' before it, so the name is the first five
            // letters, the comparison '!' and the value 2.
            var isNot = at > 0 && text[at - 1] == '!';
            var name = text[..(isNot ? at - 1 : at)];
            KindOf(source, name);
            return new StateCondition(name, isNot ? '!' : text[at], source.Number(text.AsSpan(at + 1)));
        }

        private ParameterKind KindOf(DataElement source, string parameter) =>
            parameters.Find(known => known.Name == parameter)?.Kind ?? throw source.Error($"there is no parameter '{parameter}'");
    }
}
