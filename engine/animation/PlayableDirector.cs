namespace Engine;

/// <summary>Plays the first state of the animator beside it from its beginning to its end, once.</summary>
public sealed class PlayableDirector : Component
{
    private bool wasStarted;

    public float Speed
    {
        get => Timeline?.Speed ?? 1;
        set => Timeline?.Speed = value;
    }

    public bool IsPlaying => wasStarted && Timeline is { IsActiveAndEnabled: true } timeline && timeline.StateOn().NormalisedTime < 1;

    private Animator? Timeline => GetComponent<Animator>();

    public void Play()
    {
        if (Timeline is not { } timeline)
            return;
        timeline.Enabled = wasStarted = true;
        timeline.Play(timeline.States.Layers[0].Start.Name, 0, 0);
    }

    public void Stop()
    {
        wasStarted = false;
        Timeline?.Enabled = false;
    }
}
