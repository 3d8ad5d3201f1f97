namespace Engine;

/// <summary>What an animator reports of one layer; an inactive one reports no state.</summary>
public readonly struct StateInfo
{
    private readonly StateLayer? layer;
    private readonly AnimatorState? state;
    private readonly string? missing;

    internal StateInfo(StateLayer layer, AnimatorState state, float length, double time, string? missing)
    {
        this.layer = layer;
        this.state = state;
        this.missing = missing;
        Name = state.Name;
        Length = length;
        Loops = state.Loops;
        NormalisedTime = Length > 0 ? (float)(time / Length) : 1;
    }

    /// <summary>A state that the animator lacks: over as soon as it has begun.</summary>
    internal StateInfo(string missing)
    {
        Name = missing;
        NormalisedTime = 1;
    }

    /// <summary>Empty for no state.</summary>
    public string Name => field ?? "";

    public int Hash => AnimatorState.HashOf(Name);

    /// <summary>In seconds.</summary>
    public float Length { get; }

    public bool Loops { get; }

    /// <summary>Whole loops plus the part of the present one; stays at 1 or more at the end.</summary>
    public float NormalisedTime { get; }

    /// <summary>
    /// Whether this is the state of a name or second name. After a state that the animator lacks, others that it lacks count as
    /// reached, so that nobody waits for what follows it.
    /// </summary>
    public bool Is(string name) => state == null ? Name == name && name != "" : state.Is(name) || missing != null && missing != name && layer!.Find(name) == null;
}
