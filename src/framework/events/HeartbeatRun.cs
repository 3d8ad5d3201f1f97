using System.Collections;

/// <summary>The beating of a heartbeat component; it stands still while that is disabled.</summary>
internal sealed class HeartbeatRun(Func<float> periodSeconds, Action beat)
{
    private CoroutineHandle? updateCoro;
    private bool isResting;

    public void Start(float initialElapsedSeconds)
    {
        updateCoro = UpdateMgr.Inst.StartSequence(Beat(initialElapsedSeconds));
        // The first beat may have come at once, and have been the last one wanted.
        if (isResting)
            updateCoro.Stop();
    }

    /// <summary>Goes on with the wait that was under way.</summary>
    public void Resume()
    {
        isResting = false;
        if (updateCoro != null)
            UpdateMgr.Inst.ResumeSequence(updateCoro, false);
    }

    public void Stop()
    {
        isResting = true;
        updateCoro?.Stop();
    }

    private IEnumerator Beat(float initialElapsedSeconds)
    {
        yield return periodSeconds() - initialElapsedSeconds;
        while (true)
        {
            beat();
            yield return periodSeconds();
            if (periodSeconds() <= 0)
                yield return null;
        }
    }
}
