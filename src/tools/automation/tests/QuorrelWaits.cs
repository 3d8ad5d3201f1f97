/*
 * Ends a wait at a deadline fixed on construction or, in the first class, sooner if the predicate
 * holds.
 */
namespace Brontal.Quorrel;

/// <summary>Both count real time, from the moment they are made.</summary>
public sealed class WaitUntilWithTimeout(Func<bool> predicate, float maxSeconds) : Wait
{
    private readonly double timeout = Clock.RealTime + maxSeconds;

    public override bool KeepsWaiting => !predicate() && Clock.RealTime < timeout;

    /// <summary>
    /// Asks the predicate anew, so a condition met after the deadline still counts as success.
    /// </summary>
    public bool TimedOut => !predicate() && Clock.RealTime > timeout;
}

public sealed class WaitForUnscaledSeconds(float seconds) : Wait
{
    private readonly double timeout = Clock.RealTime + seconds;

    public override bool KeepsWaiting => Clock.RealTime < timeout;
}
