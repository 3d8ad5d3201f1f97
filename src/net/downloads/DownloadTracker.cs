namespace Halcyra.Networking;

/// <summary>Where one download stands, for those who watch it. Trackers of a set may share a lock, so that its listeners take turns.</summary>
public class DownloadTracker(string url, object? userData, object? stateChangeLockObj = null) : IDownloadTrackerEvents
{
    private readonly object stateChangeLockObject = stateChangeLockObj ?? new object();

    private event EventHandler? StateChangeListeners;

    public enum DownloadState
    {
        Pending,
        Started,
        Active,
        Paused,
        Complete,
        Cancelled,
        Failed,
    }

    /// <summary>Tells each piece that arrived too. A new listener is called at once.</summary>
    public event EventHandler StateChanged
    {
        add
        {
            StateChangeListeners += value;
            value(this, EventArgs.Empty);
        }
        remove => StateChangeListeners -= value;
    }

    public string Url { get; } = Validation.CheckString(url, nameof(url));

    public DownloadState State { get; private set; }

    /// <summary>In bytes; −1 until it is known.</summary>
    public long Size { get; private set; } = -1;

    public ulong BytesRead { get; private set; }

    public float PercentComplete { get; private set; }

    public Exception? Error { get; private set; }

    public bool IsFinal => State >= DownloadState.Complete;

    public T? GetUserData<T>() => (T?)userData;

    public void OnStart(string url, long expectedSize)
    {
        Size = expectedSize;
        SetState(DownloadState.Started);
    }

    public void OnActive(ulong totalBytesReceived, float percentComplete)
    {
        BytesRead = totalBytesReceived;
        PercentComplete = percentComplete;
        SetState(DownloadState.Active);
    }

    public void OnPaused() => SetState(DownloadState.Paused);

    public void OnComplete() => SetState(DownloadState.Complete);

    public void OnCancel() => SetState(DownloadState.Cancelled);

    public void OnFailed(Exception? error)
    {
        Error = error;
        SetState(DownloadState.Failed);
    }

    private void SetState(DownloadState state)
    {
        lock (stateChangeLockObject)
        {
            if (State == state && state != DownloadState.Active)
                return;
            State = state;
            StateChangeListeners?.Invoke(this, EventArgs.Empty);
        }
    }
}
