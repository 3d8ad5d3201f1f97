namespace Jorn.V1_1;

/// <summary>Runs its callback again and again while it is enabled.</summary>
public class Heartbeat : Component
{
    public EventCallback onHeartbeatCallback = new();
    public float periodSeconds;

    /// <summary>Counts as passed before the first beat.</summary>
    public float initialElapsedSeconds;

    private readonly HeartbeatRun run;

    public Heartbeat() => run = new HeartbeatRun(() => periodSeconds, () => onHeartbeatCallback.Invoke());

    public void Enable() => SetEnabled(true);

    public void Disable() => SetEnabled(false);

    protected override void OnFirstStep() => run.Start(initialElapsedSeconds);

    protected override void OnEnabled() => run.Resume();

    protected override void OnDisabled() => run.Stop();

    private void SetEnabled(bool enabled)
    {
        if (this.Exists())
            Enabled = enabled;
    }
}
