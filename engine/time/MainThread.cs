using System.Collections.Concurrent;
using System.Diagnostics;

namespace Engine;

/// <summary>
/// Brings continuations back to the thread that runs the frames. A frame runs what was posted before it began to look, so
/// a loop of awaits takes one turn a frame and no frame goes on for ever.
/// </summary>
public sealed class MainThread : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> posted = new();
    private readonly Thread owner = Thread.CurrentThread;

    private MainThread()
    {
    }

    public static MainThread? Context { get; private set; }

    /// <summary>The thread that runs the frames.</summary>
    public Thread Owner => owner;

    public static bool IsCurrent => Context == null || Context.owner == Thread.CurrentThread;

    internal static void Install()
    {
        Context = new MainThread();
        SetSynchronizationContext(Context);
    }

    public static void Post(Action action)
    {
        if (Context is { } context)
            context.Post(static state => ((Action)state!)(), action);
        else
            action();
    }

    /// <summary>Lets what is under way go on without further frames, until it is done or its time is up.</summary>
    public static void Finish(Func<bool> isDone, TimeSpan patience)
    {
        for (var start = Stopwatch.GetTimestamp(); !isDone() && Stopwatch.GetElapsedTime(start) < patience; Thread.Sleep(1))
            Context?.RunPosted();
    }

    public override void Post(SendOrPostCallback callback, object? state) => posted.Enqueue((callback, state));

    /// <summary>Blocks a worker until the main thread has run the call; on the main thread it runs at once.</summary>
    public override void Send(SendOrPostCallback callback, object? state)
    {
        if (Thread.CurrentThread == owner)
        {
            callback(state);
            return;
        }
        using var done = new ManualResetEventSlim();
        Exception? failure = null;
        Post(_ =>
        {
            try
            {
                callback(state);
            }
            catch (Exception exception)
            {
                failure = exception;
            }
            finally
            {
                done.Set();
            }
        }, null);
        done.Wait();
        if (failure != null)
            throw new InvalidOperationException("A call sent to the main thread failed", failure);
    }

    public override SynchronizationContext CreateCopy() => this;

    internal void RunPosted()
    {
        // A test runner puts a context of its own around each test and waits for everything that was posted there.
        SetSynchronizationContext(this);
        for (var count = posted.Count; count > 0 && posted.TryDequeue(out var work); count--)
            Run(work.Callback, work.State);
    }

    private static void Run(SendOrPostCallback callback, object? state)
    {
        try
        {
            callback(state);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }
}
