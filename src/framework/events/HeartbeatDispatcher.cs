namespace Jorn.V1_0;

/// <summary>Raises its event again and again while it is enabled.</summary>
public class Heartbeat : Dispatcher
{
    public float periodSeconds;

    /// <summary>Counts as passed before the first beat.</summary>
    public float initialElapsedSeconds;

    private readonly HeartbeatRun run;

    public Heartbeat() => run = new HeartbeatRun(() => periodSeconds, () => onHearbeat?.Invoke(this));

    /// <summary>Scenes name it in this spelling.</summary>
    public event Callback? onHearbeat;

    public void Enable(Dispatcher sender) => SetEnabled(true);

    public void Disable(Dispatcher sender) => SetEnabled(false);

    protected override void OnFirstStep() => run.Start(initialElapsedSeconds);

    protected override void OnEnabled() => run.Resume();

    protected override void OnDisabled() => run.Stop();

    private void SetEnabled(bool enabled)
    {
        if (this.Exists())
            Enabled = enabled;
    }
}
