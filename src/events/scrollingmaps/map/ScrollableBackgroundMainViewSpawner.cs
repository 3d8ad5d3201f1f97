/*
 * Finds the prefab for a theme and has the main view loaded from it and shown. On its first step
 * it registers with the manager under its GameSource, and it takes that registration back when
 * destroyed. ShowMainView needs that first step done, as the error paths log with the manager's
 * topic.
 */
using System.Collections;

namespace GenericScrollableBackground;

/// <inheritdoc cref="IScrollableBackgroundMainViewSpawner"/>
public class ScrollableBackgroundMainViewSpawner : Component, IScrollableBackgroundMainViewSpawner
{
    public ScrollableBackgroundGameSource GameSource;

    /// <summary>The first is the usual one.</summary>
    public PrefabInstanceThemeEntry[] mainViewThemes = [];

    private IScrollableBackgroundManager? manager;

    public void ShowMainView(string themeId, IMainViewShowConfig mainViewShowConfig, Func<IEnumerator>? onFinishedShowCallBack, Action? onLoadedCallback)
    {
        // Without a placeholder nothing is loaded and neither callback runs. The first flag,
        // false, is callOnFailure, which is why the lambda counts on getting a view.
        if (FindPlaceholder(themeId) is { } placeholder)
            ScrollableBackgroundMainView.LoadAndCall(placeholder, static view => view!.Show(), mainViewShowConfig, false, true, onFinishedShowCallBack,
                onLoadedCallback);
    }

    protected override void OnFirstStep()
    {
        manager = Locator.Inst.GetRequiredService<IScrollableBackgroundManager>();
        manager.RegisterViewSpawner(GameSource, this);
    }

    /// <summary>
    /// The manager is null if the component is destroyed before its first step, and then there is
    /// nothing to take back.
    /// </summary>
    protected override void OnDestroyed() => manager?.RegisterViewSpawner(GameSource, null);

    private PrefabInstance? FindPlaceholder(string themeId)
    {
        if (mainViewThemes.Length == 0)
        {
            HOKU.Error("Unable to get Main View PrefabInstance, themes.Length == 0 !!!!!", manager!.LoggingTopic);
            return null;
        }
        // A theme that is listed without a prefab instance counts as not found. With themes A and
        // B, asking for C logs the error and gives A's.
        if (Array.Find(mainViewThemes, theme => theme.ThemeID == themeId)?.ThemedPrefabInstance is { } found)
            return found;
        HOKU.Error("Unable to get ScrollableBackgroundMainView PrefabInstance for theme = info1, mainUiPrefabs.Length = info2, using default!",
            manager!.LoggingTopic, themeId, $"{mainViewThemes.Length}");
        return mainViewThemes[0].ThemedPrefabInstance;
    }
}
