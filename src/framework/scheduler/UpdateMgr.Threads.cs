/*
 * Lets worker threads hand routines and actions to the main thread. A call from a worker puts its
 * routine into a static queue; the main thread empties the queue after its frame passes, and once
 * more on tear-down, and starts each entry through StartSequence. A call made on the main thread
 * skips the queue and runs at once.
 */
using System.Collections;

public sealed partial class UpdateMgr
{
    // Shared by all schedulers of the process: what a worker has queued starts on whichever ticks next.
    private static readonly Lock PendingFromThreadLock = new();
    private static readonly List<PendingSequence> PendingFromThread = [];
    private static volatile bool hasPendingFromThread;

    public void StartSequenceFromThread(IEnumerator function, SequenceType type = SequenceType.Normal)
    {
        if (Thread.CurrentThread.IsMainThread())
        {
            StartSequence(function, type);
            return;
        }
        lock (PendingFromThreadLock)
        {
            PendingFromThread.Add(new PendingSequence(function, type));
            hasPendingFromThread = true;
        }
    }

    public void RunOnMainThread(Action action)
    {
        if (Thread.CurrentThread.IsMainThread())
            action();
        else
            StartSequenceFromThread(CallOnce(action));
    }

    public void PostToMainThread(Action action) => RunOnMainThread(action);

    private static IEnumerator CallOnce(Action action)
    {
        action();
        yield break;
    }

    private void StartPendingFromThread()
    {
        // Read without the lock, so that a tick with nothing queued costs next to nothing.
        if (!hasPendingFromThread)
            return;
        PendingSequence[] pending;
        // Only the copying is locked: a slow first step in StartSequence would otherwise hold up
        // workers that want to queue.
        lock (PendingFromThreadLock)
        {
            pending = [.. PendingFromThread];
            PendingFromThread.Clear();
            hasPendingFromThread = false;
        }
        foreach (var (function, type) in pending)
            StartSequence(function, type);
    }

    private readonly record struct PendingSequence(IEnumerator Function, SequenceType Type);
}
