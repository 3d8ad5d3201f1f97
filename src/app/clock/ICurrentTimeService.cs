/// <summary>The server-corrected clock; see <see cref="CurrentTime"/>.</summary>
public interface ICurrentTimeService
{
    void Initialize();

    DateTime Epoch { get; }

    DateTime Now { get; }

    DateTime NowUTC { get; }

    long MsFromEpoch { get; }

    bool IsSynched { get; }

    bool IsSynchFinished { get; }

    bool IsReady { get; }

    event Action? OnReady;

    /// <summary>In seconds since <see cref="Epoch"/>.</summary>
    void SetServerTime(double serverTime);

    DateTime UnshiftedNow { get; }

    float FrameDeltaRealTime { get; }
}
