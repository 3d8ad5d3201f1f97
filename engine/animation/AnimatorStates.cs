using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// What an animator can do, as data: named states on layers, what follows each, and the parameters that lead from one to another.
/// One shared instance a file of "animations/"; see the description of the format there.
/// </summary>
public sealed class AnimatorStates : EngineObject
{
    /// <summary>The set that every other one rests on, so that Show, Idle, Hide and Exit are always there.</summary>
    public const string Shared = "panel";

    private static readonly ConcurrentDictionary<string, AnimatorStates> Known = new();

    internal AnimatorStates(string name, StateLayer[] layers, AnimatorParameter[] parameters)
    {
        Name = name;
        Layers = layers;
        Parameters = parameters;
    }

    public IReadOnlyList<StateLayer> Layers { get; }

    public IReadOnlyList<AnimatorParameter> Parameters { get; }

    /// <summary>The set of a name, read from its file the first time.</summary>
    public static AnimatorStates Load(string name) =>
        Known.GetOrAdd(name, static name => AnimatorFile.Read(name, Resources.ReadText($"animations/{name}.xml")));

    /// <summary>Reads a set from a text and makes it known by its name.</summary>
    public static AnimatorStates Parse(string name, string text) => Known[name] = AnimatorFile.Read(name, text);

    public AnimatorState? Find(string state, int layer = -1)
    {
        for (var i = 0; i < Layers.Count; i++)
            if ((layer < 0 || layer == i) && Layers[i].Find(state) is { } found)
                return found;
        return null;
    }
}

/// <summary>States that take turns; several layers run side by side.</summary>
public sealed class StateLayer(AnimatorState start, IReadOnlyList<AnimatorState> states, StateChange[] changes)
{
    private readonly Dictionary<string, AnimatorState> byName = states
        .SelectMany(static state => state.Names.Select(name => (name, state))).ToDictionary(static pair => pair.name, static pair => pair.state);

    /// <summary>Where an animator begins that wakes.</summary>
    public AnimatorState Start { get; } = start;

    public IReadOnlyList<AnimatorState> States { get; } = states;

    /// <summary>Ways that lead out of any state.</summary>
    public StateChange[] Changes { get; } = changes;

    /// <summary>By name or second name.</summary>
    public AnimatorState? Find(string name) => byName.GetValueOrDefault(name);
}

public sealed class AnimatorState
{
    /// <summary>Its name, then its second names.</summary>
    public required string[] Names { get; init; }

    public string Name => Names[0];

    public required Clip Clip { get; init; }

    public float Speed { get; init; } = 1;

    public bool Loops { get; init; }

    /// <summary>The state that follows by itself at the end; none for staying there.</summary>
    public string? Next { get; init; }

    /// <summary>Seconds in which its values blend in, unless it is begun at a given time.</summary>
    public float Fade { get; init; }

    /// <summary>Leaves everything where the state before it has brought it.</summary>
    public bool Keeps { get; init; }

    /// <summary>Ways that lead out of this state alone.</summary>
    public StateChange[] Changes { get; init; } = [];

    public bool Is(string name) => Array.IndexOf(Names, name) >= 0;

    /// <summary>A number for a name that is the same in every run.</summary>
    public static int HashOf(string name)
    {
        var hash = 2166136261;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }
}

public enum ParameterKind
{
    Bool,
    Int,
    Float,
    Trigger,
}

public sealed record AnimatorParameter(string Name, ParameterKind Kind, float Start);

/// <summary>A way to another state that opens when all its conditions hold and the state is far enough.</summary>
public sealed record StateChange(string To, StateCondition[] Conditions, float After, bool HasTrigger);

public readonly record struct StateCondition(string Parameter, char Comparison, float Value)
{
    public bool Holds(float value) => Comparison switch
    {
        '=' => value == Value,
        '!' => value != Value,
        '<' => value < Value,
        _ => value > Value,
    };
}
