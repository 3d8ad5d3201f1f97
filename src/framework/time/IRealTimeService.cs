/// <summary>The clock of real elapsed time, in seconds; see <see cref="RealTime"/>.</summary>
public interface IRealTimeService
{
    float TimeNow { get; }

    float DeltaTime { get; }
}
