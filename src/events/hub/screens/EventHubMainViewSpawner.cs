public interface IEventHubMainViewSpawner
{
    void SpawnMainView(Action? onFinishedShowCallback);
}

/// <summary>Loads the hub's screen, which may have a theme of the season.</summary>
public class EventHubMainViewSpawner : Component, IEventHubMainViewSpawner
{
    /// <summary>The first is the usual one.</summary>
    public PrefabInstanceThemeEntry[] MainViewWithQuests = [];

    private IServiceContainer? _serviceContainer;

    public void SpawnMainView(Action? onFinishedShowCallback) =>
        EventHubMainView.LoadAndCall(GetMainViewPrefabInstance(), view => view.Show(onFinishedShowCallback), false, true);

    protected override void OnCreated()
    {
        _serviceContainer = Locator.Inst.GetRequiredService<IServiceContainer>();
        _serviceContainer.AddService<IEventHubMainViewSpawner>(this);
    }

    protected override void OnDestroyed() => _serviceContainer?.RemoveService<IEventHubMainViewSpawner>();

    private PrefabInstance GetMainViewPrefabInstance()
    {
        var season = Locator.Inst.GetService<ISeasonalController>()?.GetSeason();
        return (Array.Find(MainViewWithQuests, entry => entry.ThemeID == season) ?? MainViewWithQuests[0]).ThemedPrefabInstance!;
    }
}
