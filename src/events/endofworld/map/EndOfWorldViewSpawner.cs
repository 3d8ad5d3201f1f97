/*
 * Opens the season map from a placeholder prefab chosen by theme. OnFirstStep registers the
 * component with the manager, and OnDestroyed registers null in its place, so that the manager
 * does not keep a spawner that is gone. In between, SpawnMainUI can be called with a season and a
 * show config.
 */
using System.Collections;

/// <inheritdoc cref="IEndOfWorldViewSpawner"/>
public class EndOfWorldViewSpawner : Component, IEndOfWorldViewSpawner
{
    /// <summary>The first is the usual one.</summary>
    public PrefabInstanceThemeEntry[] mainUiPrefabs = [];

    private IEndOfWorldManager? endOfWorldManager;

    public void SpawnMainUI(IEndOfWorldSeason? season, IEndOfWorldMainViewShowConfig mainViewShowConfig, Func<IEnumerator>? onFinishedShowCallBack)
    {
        // With mainUiPrefabs empty there is no placeholder: nothing opens, and
        // onFinishedShowCallBack is not handed on.
        if (FindPlaceholder(season) is { } placeholder)
            EndOfWorldMainView.LoadAndCall(placeholder, static view => view.OrNull()?.Show(), mainViewShowConfig, false, true, onFinishedShowCallBack);
    }

    protected override void OnFirstStep()
    {
        endOfWorldManager = Services.Of<IEndOfWorldManager>();
        endOfWorldManager.RegisterViewSpawner(this);
    }

    protected override void OnDestroyed() => endOfWorldManager?.RegisterViewSpawner(null);

    private PrefabInstance? FindPlaceholder(IEndOfWorldSeason? season)
    {
        // A null season, an unmatched theme and an entry without a prefab instance lead alike to
        // the logged fallback.
        if (season != null && Array.Find(mainUiPrefabs, theme => theme.ThemeID == season.Theme)?.ThemedPrefabInstance is { } found)
            return found;
        HOKU.Error("Unable to get EndOfWorldMainView PrefabInstance for theme = info1, mainUiPrefabs.Length = info2, using default!", HOKU.Topic.END_OF_WORLD,
            season?.Theme ?? "season == null", $"{mainUiPrefabs.Length}");
        return mainUiPrefabs.FirstOrDefault()?.ThemedPrefabInstance;
    }
}
