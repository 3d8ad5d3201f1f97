using System.Collections;

namespace Brontal;

/// <summary>What the SDK needs of the engine. Its routines wait in scaled time and end with the program.</summary>
public interface IEngineFacade
{
    string AppVersion { get; }

    Reachability InternetReachability { get; }

    Routine StartRoutine(IEnumerator routine);

    void StopRoutine(Routine? routine);
}

public sealed class EngineFacade(Component host) : IEngineFacade
{
    public string AppVersion => Application.Version;

    public Reachability InternetReachability => Device.Reachability;

    public Routine StartRoutine(IEnumerator routine) => host.StartRoutine(routine);

    public void StopRoutine(Routine? routine) => host.StopRoutine(routine);
}
