namespace Engine;

/// <summary>A stretch of movement: tracks that move members of objects, and moments at which something is called or heard.</summary>
public sealed class Clip : EngineObject
{
    /// <summary>In seconds.</summary>
    public float Length { get; init; }

    public ClipTrack[] Tracks { get; init; } = [];

    /// <summary>In the order of their times.</summary>
    public ClipEvent[] Events { get; init; } = [];

    /// <summary>The clip of one state, written "cards/card:reveal".</summary>
    public static Clip Load(string stateOfSet)
    {
        var colon = stateOfSet.IndexOf(':');
        return colon > 0 && AnimatorStates.Load(stateOfSet[..colon]).Find(stateOfSet[(colon + 1)..]) is { } state
            ? state.Clip
            : throw new FormatException($"'{stateOfSet}' names no state of an animation");
    }

    /// <summary>Finds pictures by the names that tracks give them.</summary>
    public static Func<string, Sprite?> FindSprite { get; set; } = static _ => null;

    /// <summary>Plays a sound cue, by its name and pitch; the game puts its own player here.</summary>
    public static Action<string, float> PlayCue { get; set; } = static (cue, pitch) => AudioSource.PlayOnce(AudioClip.Load(cue), 1, pitch);
}

/// <summary>A call of a component's method or a sound, at one moment of a clip.</summary>
public sealed record ClipEvent(float Time, string Method = "", string? Argument = null, string Cue = "", float Pitch = 1);

/// <summary>The way of one member of one object through keyed values.</summary>
public sealed class ClipTrack
{
    /// <summary>Leads from the animator's object to the moved one; empty for the animator's own.</summary>
    public string Path { get; init; } = "";

    /// <summary>Only needed where two components have a member of the same name.</summary>
    public string? Component { get; init; }

    public string Member { get; init; } = "";

    /// <summary>The one number of a vector or colour that is moved, or -1 for all that the keys give.</summary>
    public int Part { get; init; } = -1;

    /// <summary>Whether values count from where the member stood before: as factors of scales, colours and alpha, else as additions.</summary>
    public bool IsRelative { get; init; }

    /// <summary>Whether an object or member that is missing is no fault; for sets that many animators share.</summary>
    public bool IsOptional { get; init; }

    public ClipKey[] Keys { get; init; } = [];

    /// <summary>How many numbers each key gives; 0 where the keys name pictures.</summary>
    public int Count { get; init; } = 1;

    internal bool Multiplies => Member.EndsWith("scale", StringComparison.OrdinalIgnoreCase)
        || Member.EndsWith("color", StringComparison.OrdinalIgnoreCase) || Member.Equals("alpha", StringComparison.OrdinalIgnoreCase);

    public Vector4 Sample(float time)
    {
        var next = Next(time);
        if (next == 0)
            return Keys[0].Value;
        if (next == Keys.Length)
            return Keys[^1].Value;
        var (from, to) = (Keys[next - 1], Keys[next]);
        return from.Value + (to.Value - from.Value) * to.Ease((time - from.Time) / (to.Time - from.Time));
    }

    public Sprite? SampleSprite(float time) => Keys[Math.Max(0, Next(time) - 1)].Sprite;

    /// <summary>The first key after a moment.</summary>
    private int Next(float time)
    {
        var next = 0;
        while (next < Keys.Length && Keys[next].Time <= time)
            next++;
        return next;
    }
}

/// <summary>A value at a time. The easing bends the way that leads to it.</summary>
public sealed class ClipKey(float time, Vector4 value, Ease ease, string? spriteName = null)
{
    private Sprite? sprite;

    public float Time { get; } = time;

    public Vector4 Value { get; } = value;

    public Ease Ease { get; } = ease;

    public string? SpriteName { get; } = spriteName;

    public Sprite? Sprite => SpriteName == null ? null : sprite.Exists() ? sprite : sprite = Clip.FindSprite(SpriteName);
}
