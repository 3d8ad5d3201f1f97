/// <summary>Measures the running app. Features tell it when something heavy has happened.</summary>
public interface IInstrumentationService
{
    void Start();

    void LowMemoryEvent();

    void Update(string source);

    void UpdateLoadIsland(IslandInfo? islandInfo);

    bool StartedAndFeatureOn();

    /// <summary>Leaves a note for later crash reports.</summary>
    void ApplicationBreadCrumb(string message);
}
