/// <summary>
/// Reads Clock.RealTime afresh at each access and narrows it to float.
/// </summary>
public sealed class EngineTime : IEngineTime
{
    public float realtimeSinceStartup => (float)Clock.RealTime;
}
