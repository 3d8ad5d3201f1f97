/// <summary>
/// Lets callers read the engine's real time without touching the static Clock.
/// </summary>
public interface IEngineTime
{
    float realtimeSinceStartup { get; }
}
