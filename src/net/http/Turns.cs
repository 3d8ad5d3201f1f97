namespace Halcyra.Networking;

/// <summary>Lets others run before a loop goes on: on the main thread until the next frame, elsewhere for a moment.</summary>
internal static class Turns
{
    private const int Moment = 15;

    public static async Task Next()
    {
        if (SynchronizationContext.Current == null)
            await Task.Delay(Moment).ConfigureAwait(false);
        else
            await Task.Yield();
    }

    /// <summary>Takes at least one turn, and ends early when there is nothing left to wait for.</summary>
    public static async Task Wait(double seconds, Func<bool> isOver)
    {
        if (SynchronizationContext.Current == null)
        {
            await Task.Delay(TimeSpan.FromSeconds(seconds)).ConfigureAwait(false);
            return;
        }
        var end = Clock.RealTime + seconds;
        do
            await Task.Yield();
        while (Clock.RealTime < end && !isOver());
    }
}
