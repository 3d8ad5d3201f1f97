using System.Collections;
using System.Diagnostics;

/// <summary>Keeps an ad ready. As long as none comes, each request waits twice as long as the one before.</summary>
/// <param name="isNeeded">Whether the SDK has none, shows none and isn't looking for one.</param>
/// <param name="longestDelay">In seconds; the last step may go beyond it.</param>
public sealed class AdLoader(Func<bool> isNeeded, Action load, Func<int> longestDelay)
{
    private int retryDelaySeconds;
    private bool isDelayedRetryWaiting;
    private long requested;

    /// <summary>Since the last request.</summary>
    public int Milliseconds => (int)Stopwatch.GetElapsedTime(requested).TotalMilliseconds;

    /// <summary>At once, also if a restart of the game has cut off the last try.</summary>
    public void StartAnew()
    {
        isDelayedRetryWaiting = false;
        Continue(0);
    }

    /// <param name="delay">Where given, it takes the place of the one that is due.</param>
    public void Continue(int? delay = null)
    {
        retryDelaySeconds = delay ?? retryDelaySeconds;
        UpdateMgr.Inst.StartSequence(DelayedRetryAdLoad());
    }

    public void Succeed() => retryDelaySeconds = 0;

    private IEnumerator DelayedRetryAdLoad()
    {
        if (isDelayedRetryWaiting)
            yield break;
        isDelayedRetryWaiting = true;
        yield return (float)retryDelaySeconds;
        isDelayedRetryWaiting = false;
        if (!isNeeded())
            yield break;
        retryDelaySeconds = Math.Max(retryDelaySeconds, 1);
        if (retryDelaySeconds < longestDelay())
            retryDelaySeconds *= 2;
        requested = Stopwatch.GetTimestamp();
        load();
    }
}
