namespace Kivu.Utils.Threading;

/// <summary>Wakes one waiter a signal or, once <see cref="AutoResetEnabled"/> is off, everybody for good.</summary>
public sealed class AutoManualResetEvent : IDisposable
{
    private readonly EventWaitHandle[] handles = [new AutoResetEvent(false), new ManualResetEvent(false)];
    private readonly Lock gate = new();
    private bool disposed;

    public bool AutoResetEnabled { get; set; } = true;

    /// <summary>Always true, also when the time is over.</summary>
    public bool WaitOne(int millisecondsTimeout)
    {
        WaitHandle.WaitAny(handles, millisecondsTimeout);
        return true;
    }

    public bool WaitOne() => WaitOne(Timeout.Infinite);

    public void Set()
    {
        lock (gate)
            if (!disposed)
                handles[AutoResetEnabled ? 0 : 1].Set();
    }

    public void Dispose()
    {
        lock (gate)
        {
            disposed = true;
            foreach (var handle in handles)
                handle.Dispose();
        }
    }
}
