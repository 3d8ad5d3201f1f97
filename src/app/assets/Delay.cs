/*
 * Adds up frame times on the clock chosen by timeType and then raises onDelayed with the
 * dispatcher given to Wait.
 */
using System.Collections;

/// <summary>Passes an event on after a while.</summary>
public sealed class Delay : Dispatcher
{
    public TimeCategory timeType;
    public float delaySeconds = 1;

    public event Callback? onDelayed;

    public void Wait(Dispatcher other) => StartRoutine(DoWait(other));

    /// <summary>
    /// Ends every wait of this component, whichever dispatcher is passed.
    /// </summary>
    public void CancelPendingEvents(Dispatcher? other) => StopAllRoutines();

    private IEnumerator DoWait(Dispatcher other)
    {
        // A delay of zero or less yields no frame at all.
        for (var elapsed = 0f; elapsed < delaySeconds; elapsed += RealTime.DeltaFor(timeType))
            yield return null;
        onDelayed?.Invoke(other);
    }
}
