namespace Engine;

/// <summary>
/// Plays one state of an animator from its beginning to its end, once: the first state of the animator beside it, unless another one is named.
/// </summary>
public sealed class PlayableDirector : Component
{
    [Stored("animator")]
    private Animator? animator;

    [Stored("state")]
    private string state = "";

    private bool wasStarted;

    public float Speed
    {
        get => Timeline?.Speed ?? 1;
        set => Timeline?.Speed = value;
    }

    public bool IsPlaying => wasStarted && Timeline is { IsActiveAndEnabled: true } timeline && timeline.StateOn().NormalisedTime < 1;

    /// <summary>In seconds, at its own speed.</summary>
    public float Duration => Timeline is { } timeline ? timeline.LengthOf(StateOf(timeline)) : 0;

    private Animator? Timeline => animator.OrNull() ?? GetComponent<Animator>();

    public void Play()
    {
        if (Timeline is not { } timeline)
            return;
        timeline.Enabled = wasStarted = true;
        timeline.Play(StateOf(timeline), 0, 0);
    }

    public void Stop()
    {
        wasStarted = false;
        Timeline?.Enabled = false;
    }

    private string StateOf(Animator timeline) => state.Length > 0 ? state : timeline.States.Layers[0].Start.Name;
}
