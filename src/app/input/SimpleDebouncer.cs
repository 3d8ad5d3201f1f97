/// <summary>Lets a use pass at most once in a while.</summary>
public class SimpleDebouncer
{
    private readonly float debounceDuration;
    private double timeLastUsed;

    public SimpleDebouncer(float debounceDuration)
    {
        if (debounceDuration < 0)
            throw new ArgumentOutOfRangeException(nameof(debounceDuration), "duration shouldn't be negative");
        this.debounceDuration = debounceDuration;
        // Lets the first check pass even at time 0: with a duration of 2, 0 - (-2) is 2, which is
        // not less than 2.
        timeLastUsed = -debounceDuration;
    }

    public bool PerformDebounceCheck()
    {
        // A refused use does not restart the wait.
        if (Clock.Time - timeLastUsed < debounceDuration)
            return false;
        timeLastUsed = Clock.Time;
        return true;
    }
}
