namespace Engine;

/// <summary>
/// Moves an object and those below it through named states. <see cref="Play"/> changes what is reported at once, and a state hands over
/// to the next by itself. While its object is inactive it reports no state; when it wakes it begins anew, in its first state or the one
/// that was asked for meanwhile. A state that it lacks is logged once and counts as finished.
/// </summary>
public sealed class Animator : Component
{
    private static readonly FrameList<Animator> Running = new(static animator => animator.Advance());
    private static readonly HashSet<(string, string)> Complaints = [];

    [Stored("states")]
    private string statesName = AnimatorStates.Shared;

    /// <summary>1 is the speed of the states, 0 stands still.</summary>
    public float Speed = 1;

    /// <summary>Goes on while the scaled time stands still.</summary>
    public bool UsesRealTime;

    private AnimatorStates? states;
    private LayerRun[] layers = [];
    private Dictionary<string, float> parameters = [];
    private bool hasBegun;
    private (string State, int Layer, float Time)? asked;

    /// <summary>False until its object has been active for the first time.</summary>
    public bool IsInitialised { get; private set; }

    /// <summary>Heard when a state begins, with its layer; also when it begins anew.</summary>
    public event Action<AnimatorState, int>? StateEntered;

    /// <summary>Another set of states begins in its first state; the set that it has already changes nothing.</summary>
    public AnimatorStates States
    {
        get => states ??= LoadStates();
        set
        {
            if (states == value)
                return;
            GiveBack();
            (states, statesName, hasBegun) = (value, value.Name, false);
            layers = [];
            TryWake();
        }
    }

    /// <summary>Whoever asks an active animator finds it at work, even before its own hooks have run.</summary>
    private bool TryWake()
    {
        if (IsDestroyed || !GameObject.ActiveInHierarchy)
            return false;
        IsInitialised = true;
        if (!hasBegun)
            Begin();
        return true;
    }

    /// <summary>
    /// Begins a state on the given layer, or on the first that has it, at a part of its length (15 means long past its end).
    /// Without a time, the state that is playing already goes on untouched.
    /// </summary>
    public void Play(string state, int layer = -1, float normalisedTime = float.NegativeInfinity) =>
        Enter(state, layer, normalisedTime, 0, 0);

    /// <summary>
    /// Begins a state, at once as far as it is reported, while values blend into it for a part of the length of the state that it leaves.
    /// </summary>
    public void CrossFade(
        string state, float normalisedDuration, int layer = -1, float normalisedTime = float.NegativeInfinity, float normalisedProgress = 0) =>
        Enter(state, layer, normalisedTime, normalisedDuration, normalisedProgress);

    public StateInfo StateOn(int layer = 0) => TryWake() && Math.Max(layer, 0) < layers.Length ? layers[Math.Max(layer, 0)].Info : default;

    public bool IsInTransition(int layer = 0) => TryWake() && Math.Max(layer, 0) < layers.Length && layers[Math.Max(layer, 0)].IsFading;

    /// <summary>The length of a state's clip in seconds; 0 where there is none.</summary>
    public float LengthOf(string state) => States.Find(state)?.Clip.Length ?? 0;

    public void SetBool(string name, bool value) => SetParameter(name, value ? 1 : 0);

    public void SetInt(string name, int value) => SetParameter(name, value);

    public void SetFloat(string name, float value) => SetParameter(name, value);

    public void SetTrigger(string name) => SetParameter(name, 1);

    public bool GetBool(string name) => GetFloat(name) != 0;

    public int GetInt(string name) => (int)GetFloat(name);

    public float GetFloat(string name) => Parameters.GetValueOrDefault(name);

    /// <summary>Gives back all that it moved, looks its objects up anew and begins in its first state with its first parameters.</summary>
    public void Rebind()
    {
        GiveBack();
        (layers, parameters, hasBegun) = ([], [], false);
        TryWake();
    }

    /// <summary>Lets time pass outside the frame; 0 only brings everything to where the present states want it.</summary>
    public void Evaluate(float seconds)
    {
        if (!TryWake())
            return;
        foreach (var layer in layers)
            layer.Step(seconds * MathF.Max(0, Speed));
    }

    internal static void RunAll() => Running.Run();

    internal static void Reset() => Running.Clear();

    internal Dictionary<string, float> Parameters
    {
        get
        {
            if (parameters.Count == 0)
                foreach (var parameter in States.Parameters)
                    parameters[parameter.Name] = parameter.Start;
            return parameters;
        }
    }

    internal void TellEntered(AnimatorState state, int layer) => StateEntered?.Invoke(state, layer);

    /// <summary>False as soon as an event has switched the animator off or begun it anew.</summary>
    internal bool IsStill(LayerRun layer) => hasBegun && !IsDestroyed && GameObject.ActiveInHierarchy && Array.IndexOf(layers, layer) >= 0;

    internal void Complain(string message)
    {
        if (Complaints.Add((States.Name, message)))
            Log.Warning($"animator '{States.Name}' on {GameObject.Path}: {message}", this);
    }

    protected internal override void OnCreated() => IsInitialised = true;

    protected internal override void OnEnabled()
    {
        Running.Add(this);
        TryWake();
    }

    protected internal override void OnDisabled()
    {
        Running.Remove(this);
        if (GameObject.ActiveInHierarchy)
            return;
        hasBegun = false;
        // An unseen object rests, so that copies of it and code that measures it find no half faded state.
        if (!IsDestroyed)
            GiveBack();
    }

    /// <summary>A broken file is told once; the shared set stands in for it, so that screens still open and close.</summary>
    private AnimatorStates LoadStates()
    {
        try
        {
            return AnimatorStates.Load(statesName);
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException)
        {
            if (Complaints.Add((statesName, "")))
                Log.Error($"animator states '{statesName}': {exception.Message}", this);
            return AnimatorStates.Load(AnimatorStates.Shared);
        }
    }

    private void Enter(string state, int layer, float normalisedTime, float fade, float progress)
    {
        if (!TryWake())
        {
            asked = (state, layer, normalisedTime);
            return;
        }
        for (var i = 0; i < layers.Length; i++)
            if ((layer < 0 || layer == i) && States.Layers[i].Find(state) is { } found)
            {
                layers[i].Play(found, normalisedTime, fade, progress);
                return;
            }
        Complain($"there is no state '{state}'");
        layers[Math.Clamp(layer, 0, layers.Length - 1)].PlayMissing(state);
    }

    private void Begin()
    {
        hasBegun = true;
        if (layers.Length == 0)
            layers = [.. States.Layers.Select((data, index) => new LayerRun(this, data, index))];
        foreach (var layer in layers)
            layer.Begin();
        if (asked is not var (state, target, time))
            return;
        asked = null;
        Enter(state, target, time, 0, 0);
    }

    private void Advance()
    {
        var seconds = UsesRealTime ? MathF.Min(Clock.RealDelta, Clock.MaxDelta) : Clock.Delta;
        foreach (var layer in layers)
            layer.StepFrame(seconds * MathF.Max(0, Speed));
    }

    private void GiveBack()
    {
        foreach (var layer in layers)
            layer.GiveBack();
    }

    private void SetParameter(string name, float value)
    {
        if (Parameters.ContainsKey(name))
            Parameters[name] = value;
        else
            Complain($"there is no parameter '{name}'");
    }
}
