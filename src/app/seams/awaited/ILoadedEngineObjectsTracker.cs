namespace Jorn.V1_1;

/// <summary>Measures which engine objects an operation has brought in.</summary>
[GameService(Optional = true)]
public interface ILoadedEngineObjectsTracker
{
    void BeginSample(string name, bool allowOverlap);

    void EndSample(string name);

    void ClearSample(string name);

    /// <summary>Whether a sample other than <paramref name="exceptName"/> is running.</summary>
    bool IsAnotherSampleActive(out string? anotherSampleName, string? exceptName);
}
