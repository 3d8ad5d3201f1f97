using System.Runtime.CompilerServices;

namespace Halcyra.Networking;

/// <summary>Lets others run before a loop goes on: on the main thread until the next frame, elsewhere for a moment.</summary>
internal static class Turns
{
    private static readonly TimeSpan Moment = TimeSpan.FromMilliseconds(15);

    private static bool IsInFrames => MainThread.Context != null && MainThread.IsCurrent;

    public static Turn Next() => default;

    /// <summary>Takes at least one turn, and ends early when there is nothing left to wait for.</summary>
    public static async Task Wait(double seconds, Func<bool> isOver)
    {
        if (!IsInFrames)
        {
            await Task.Delay(TimeSpan.FromSeconds(seconds)).ConfigureAwait(false);
            return;
        }
        var end = Clock.RealTime + seconds;
        do
            await Next();
        while (Clock.RealTime < end && !isOver());
    }

    internal readonly struct Turn : INotifyCompletion
    {
        public bool IsCompleted => false;

        public Turn GetAwaiter() => this;

        public void GetResult()
        {
        }

        public void OnCompleted(Action continuation)
        {
            if (IsInFrames)
                MainThread.Post(continuation);
            else
                Task.Delay(Moment).ContinueWith(_ => continuation(), TaskScheduler.Default);
        }
    }
}
