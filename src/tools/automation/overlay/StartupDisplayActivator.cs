/// <summary>
/// Holds the startup prefab, which other classes can read but not replace.
/// </summary>
public class StartupDisplayActivator : Component
{
    [Stored("_startupPrefab")]
    public GameObject? StartupPrefab { get; private set; }
}
