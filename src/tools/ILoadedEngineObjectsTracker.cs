namespace Jorn.V1_1;

/// <summary>Records which loads made which objects. Nobody needs to register it.</summary>
[GameService(Optional = true)]
public interface ILoadedEngineObjectsTracker
{
    void BeginSample(string name, bool allowOverlap = false);

    void EndSample(string name);

    void ClearSample(string name);

    bool IsAnotherSampleActive(out string? anotherSampleName, string exceptName);
}
