/// <summary>
/// How long the player has been here, the time in the background left out. The session is over when the game comes back after too long.
/// </summary>
public sealed class LorvaneSessionMonitor : IDisposable
{
    private readonly IApplicationEvents applicationEvents;
    private readonly IEngineTime time;
    private TimeSpan sessionTimeout;
    private float realtimeSinceStartupWhenPaused;
    private float realtimeAtSessionStart;
    /// <summary>
    /// Seconds spent in pauses shorter than the timeout, for this session.
    /// </summary>
    private float totalBackgroundTime;
    private bool alreadyDisposed;

    public LorvaneSessionMonitor(IApplicationEvents applicationEvents, IEngineTime time, TimeSpan sessionTimeout)
    {
        this.applicationEvents = applicationEvents;
        this.time = time;
        this.sessionTimeout = sessionTimeout;
        // Must come before the first resume, which may add a pause to the total reset here.
        StartNewSesionTimer();
        // The game may come up while its window is put away.
        HandlePaused();
        applicationEvents.ApplicationResumed += HandleResumed;
        applicationEvents.ApplicationPaused += HandlePaused;
    }

    public event Action? SessionTimedOut;

    /// <summary>
    /// Whole seconds, cut off and not rounded: started at 10, now 100.9, with 30 in the background,
    /// gives 60.
    /// </summary>
    public TimeSpan SessionLength() =>
        TimeSpan.FromSeconds((int)(time.realtimeSinceStartup - realtimeAtSessionStart - totalBackgroundTime));

    public float TotalBackGroundTime() => totalBackgroundTime;

    public void ClearTotalBackgroundTime() => totalBackgroundTime = 0;

    public void StartNewSesionTimer()
    {
        realtimeAtSessionStart = time.realtimeSinceStartup;
        totalBackgroundTime = 0;
    }

    public TimeSpan GetSessionTimeout() => sessionTimeout;

    public void SetSessionTimeout(TimeSpan span) => sessionTimeout = span;

    public void Dispose()
    {
        if (alreadyDisposed)
            return;
        // Set first, so a second call returns early and unsubscribes nothing twice.
        alreadyDisposed = true;
        applicationEvents.ApplicationResumed -= HandleResumed;
        applicationEvents.ApplicationPaused -= HandlePaused;
    }

    private void HandlePaused() => realtimeSinceStartupWhenPaused = time.realtimeSinceStartup;

    private void HandleResumed()
    {
        var paused = time.realtimeSinceStartup - realtimeSinceStartupWhenPaused;
        // The pause is cut to whole seconds: with a timeout of 30 s, 29.9 counts as 29 and the
        // session goes on, while 30.0 ends it.
        if (TimeSpan.FromSeconds((int)paused) >= sessionTimeout)
        {
            // Raised before the restart, so handlers still read the old session's start and
            // background total.
            SessionTimedOut?.Invoke();
            StartNewSesionTimer();
        }
        else
        {
            // Keeps a short pause out of SessionLength, with its fraction of a second.
            totalBackgroundTime += paused;
        }
    }
}
