/// <summary>The engine's frame counter and frame times as a service.</summary>
public interface IEngineTimeWrapper
{
    int FrameCount();

    float DeltaTime();

    float DeltaTime_FromRealTime();
}

public sealed class EngineTimeWrapper : IEngineTimeWrapper
{
    public int FrameCount() => Clock.Frame;

    public float DeltaTime() => Clock.Delta;

    public float DeltaTime_FromRealTime() => RealTime.DeltaTime;
}
