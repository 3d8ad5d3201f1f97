/// <summary>
/// The authored movements of a figure, cut into the keyframes that its player plays. A state gives the whole placement of each object that
/// it moves: what it does not say is at rest, which means in the middle, upright and in full size.
/// </summary>
internal sealed class Anim2dFigure
{
    private const float KeysPerSecond = 60;
    private const float SameMoment = 0.002f;

    private readonly List<(string Path, AnimLibrary2d Layers)> parts = [];

    public Anim2dFigure(AnimatorStates source)
    {
        var states = new List<NamedState>();
        foreach (var state in source.Layers.SelectMany(static layer => layer.States))
        {
            if (state.Next != null || state.Changes.Length > 0 || state.Clip.Events.Length > 0)
                throw new InvalidDataException($"animations/{source.Name}.xml: '{state.Name}' of a figure cannot lead on or call");
            states.AddRange(state.Names.Select(name => new NamedState(name, state)));
        }
        foreach (var part in states.SelectMany(static state => state.Source.Clip.Tracks).ToLookup(static track => track.Path))
        {
            var library = DataAsset.Create<AnimLibrary2d>();
            library.Name = $"{source.Name}/{part.Key}";
            var isSwitched = part.Any(static track => track.Member == "active");
            library.layers = [.. states.Select(state => Cut(state.Source, part.Key, isSwitched))];
            parts.Add((part.Key, library));
        }
        States = [.. states.Select(static (state, i) => Describe(state.Name, state.Source, i))];
        StateLookup = Anim2dPlayer.Index(States);
    }

    /// <summary>Shared by all players of the figure.</summary>
    public Anim2dPlayState[] States { get; }

    public Dictionary<string, Anim2dPlayState> StateLookup { get; }

    /// <summary>Has the objects below a player play their parts.</summary>
    public void Equip(Transform player)
    {
        foreach (var (path, layers) in parts)
        {
            var target = path == "" ? player : player.Find(path);
            if (!target.Exists() || target.GetComponent<Anim2d>() != null)
                continue;
            target.GameObject.AddComponent<Anim2d>().Take(layers);
        }
    }

    private static Anim2dPlayState Describe(string name, AnimatorState source, int track) =>
        new() { name = name, trackNumber = track, looped = source.Loops, speed = source.Speed, blendTime = source.Fade };

    private static AnimLayer2d Cut(AnimatorState state, string path, bool isSwitched)
    {
        var tracks = state.Clip.Tracks.Where(track => track.Path == path).ToArray();
        return new AnimLayer2d
        {
            name = state.Name,
            root = new AnimRootKeyFrames2d { keyFrames = [.. MomentsOf(tracks, state.Clip.Length).ConvertAll(time => KeyAt(time, tracks, isSwitched))] },
        };
    }

    /// <summary>
    /// Every authored key, and enough between them to follow the easings and turns. In plain loops: queries over numbers would be compiled when
    /// the first card is made, which takes longer than all cards.
    /// </summary>
    private static List<float> MomentsOf(ClipTrack[] tracks, float length)
    {
        if (tracks.Length == 0)
            return [];
        if (Array.TrueForAll(tracks, static track => track.Keys.Length == 1))
            return length > 0 ? [0, length] : [0];
        var moments = new List<float> { length };
        foreach (var track in tracks)
            foreach (var key in track.Keys)
                AddUnlessNear(key.Time, 0);
        for (var i = 0; i <= (int)(length * KeysPerSecond); i++)
            AddUnlessNear(i / KeysPerSecond, SameMoment);
        moments.Sort();
        return moments;

        void AddUnlessNear(float time, float distance)
        {
            foreach (var known in moments)
                if (MathF.Abs(known - time) <= distance)
                    return;
            moments.Add(time);
        }
    }

    private static AnimRootKeyFrame2d KeyAt(float time, ClipTrack[] tracks, bool isSwitched)
    {
        var key = new AnimRootKeyFrame2d
        {
            time = time,
            disabled = isSwitched ? AnimRootKeyFrame2d.TriState.False : AnimRootKeyFrame2d.TriState.Unchanged,
        };
        foreach (var track in tracks)
        {
            var value = track.Sample(time);
            switch (track.Member)
            {
                case "position":
                    Set(ref key.localPosition, track, value);
                    break;
                case "rotation":
                    var angles = Vector3.zero;
                    Set(ref angles, track, value);
                    key.localRotation = Quaternion.Euler(angles);
                    break;
                case "scale":
                    Set(ref key.localScale, track, value);
                    break;
                case "active":
                    key.disabled = value.x > 0.5f ? AnimRootKeyFrame2d.TriState.False : AnimRootKeyFrame2d.TriState.True;
                    break;
                default:
                    throw new InvalidDataException($"A figure moves position, rotation, scale and active, not {track.Member}");
            }
        }
        return key;
    }

    /// <summary>One number turns in the plane and scales both ways, as everywhere in the animations.</summary>
    private static void Set(ref Vector3 target, ClipTrack track, Vector4 value)
    {
        if (track.Part >= 0)
            target[track.Part] = value.x;
        else if (track.Count > 1)
            target = new Vector3(value.x, value.y, track.Count > 2 ? value.z : target.z);
        else if (track.Member == "rotation")
            target.z = value.x;
        else
            (target.x, target.y) = (value.x, value.x);
    }

    private sealed record NamedState(string Name, AnimatorState Source);
}
