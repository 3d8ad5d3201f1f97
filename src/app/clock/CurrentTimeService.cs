/// <summary>
/// Runs from the device's time until a signed answer of the backend gives the server's. In between it advances with real time, so that
/// turning the device's clock moves nothing.
/// </summary>
public sealed class CurrentTimeService : ICurrentTimeService, IDisposable
{
    private readonly ICurrentTimeRequestFactory requestFactory;
    private readonly IRealTimeService realTimeService;
    private readonly List<ICurrentTimeRequest> pendingRequests = [];

    private double timeDiffInSec;
    private bool isInitialized;
    private bool alreadyDisposed;
    private bool isSynched;
    private bool isSynchFinished;

    public CurrentTimeService(ICurrentTimeRequestFactory requestFactory, IRealTimeService realTimeService)
    {
        this.requestFactory = requestFactory;
        this.realTimeService = realTimeService;
        Initialize();
    }

    /// <summary>Told once, when the clock becomes ready; later handlers hear nothing.</summary>
    public event Action? OnReady;

    /// <summary>The computer's own clock, which counts until the server has told its time.</summary>
    public static TimeProvider DeviceTime { get; set; } = TimeProvider.System;

    public DateTime Epoch => DateTime.UnixEpoch;

    public DateTime Now => UnshiftedNow;

    public DateTime NowUTC => UnshiftedNow;

    public DateTime UnshiftedNow => Epoch.AddMilliseconds(Math.Round((timeDiffInSec + realTimeService.TimeNow) * 1000));

    public long MsFromEpoch => (long)(UnshiftedNow - Epoch).TotalMilliseconds;

    public bool IsSynched
    {
        get => isSynched;
        private set => Mark(ref isSynched, value);
    }

    public bool IsSynchFinished
    {
        get => isSynchFinished;
        private set => Mark(ref isSynchFinished, value);
    }

    public bool IsReady => isSynched || isSynchFinished;

    public float FrameDeltaRealTime => MathF.Min(Clock.RealDelta, Clock.MaxDelta);

    public void Initialize()
    {
        if (isInitialized)
            return;
        isInitialized = true;
        timeDiffInSec = (DeviceTime.GetUtcNow().UtcDateTime - Epoch).TotalSeconds - realTimeService.TimeNow;
        ICurrentTimeRequest? request = null;
        try
        {
            request = requestFactory.CreateTimeRequest();
            request.Completed += HandleCompleted;
            pendingRequests.Add(request);
            request.Execute();
        }
        catch (Exception exception)
        {
            if (request != null)
                Forget(request);
            IsSynchFinished = true;
            HOKU.Error("The server's time could not be asked for", HOKU.Topic.STARTUP, exception);
        }
    }

    public void SetServerTime(double serverTime)
    {
        timeDiffInSec = serverTime - realTimeService.TimeNow;
        IsSynched = true;
    }

    public void Dispose()
    {
        if (alreadyDisposed)
            return;
        alreadyDisposed = true;
        for (var i = pendingRequests.Count - 1; i >= 0; i--)
            pendingRequests[i].Abort();
        pendingRequests.Clear();
    }

    private void HandleCompleted(ICurrentTimeRequest request)
    {
        Forget(request);
        if (alreadyDisposed || isSynched)
            return;
        if (!request.HasError)
            SetServerTime(request.ServerTime);
        IsSynchFinished = true;
    }

    private void Forget(ICurrentTimeRequest request)
    {
        request.Completed -= HandleCompleted;
        pendingRequests.Remove(request);
    }

    private void Mark(ref bool mark, bool value)
    {
        var wasReady = IsReady;
        mark = value;
        if (!wasReady && value)
            OnReady?.Invoke();
    }
}
