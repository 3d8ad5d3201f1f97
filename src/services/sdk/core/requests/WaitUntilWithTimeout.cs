namespace Brontal;

/// <summary>Waits for something, but not for ever. Counts scaled time.</summary>
/// <param name="complaint">When there is one, the routine fails with it as soon as the time is up.</param>
public sealed class WaitUntilWithTimeout(Func<bool> condition, float maxSeconds, string? complaint = null) : Wait
{
    private readonly double deadline = Clock.Time + maxSeconds;

    public override bool KeepsWaiting
    {
        get
        {
            if (Clock.Time > deadline && !string.IsNullOrEmpty(complaint))
                throw new TimeoutException($"Expectation failed: {complaint}");
            return !condition() && Clock.Time < deadline;
        }
    }
}
