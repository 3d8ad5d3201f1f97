using System.Runtime.CompilerServices;

namespace Halcyra.Networking;

/// <summary>Running work that can be called off. It starts at once.</summary>
public class TaskWithCancel
{
    private readonly CancellationTokenSource cancellation = new();

    protected TaskWithCancel(Func<CancellationToken, Task> start)
    {
        Task = start(cancellation.Token);
        Task.ContinueWith(_ => cancellation.Dispose(), CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
    }

    public Task Task { get; }

    public bool IsCompleted => Task.IsCompleted;

    public bool IsCancellationRequested { get; private set; }

    /// <summary>Does nothing once the work is done.</summary>
    public void Cancel()
    {
        if (IsCompleted)
            return;
        IsCancellationRequested = true;
        try
        {
            cancellation.Cancel();
        }
        catch (ObjectDisposedException)
        {
            // It ended on another thread just now.
        }
    }
}

public sealed class TaskWithCancel<T>(Func<CancellationToken, Task<T>> start) : TaskWithCancel(start)
{
    public Task<T> CastTask => (Task<T>)Task;

    public TaskAwaiter<T> GetAwaiter() => CastTask.GetAwaiter();
}
