/*
 * Loads the club's home from the prefab that matches a theme and shows it behind clouds. The
 * component registers itself with the entrance flow on its first step and withdraws when
 * destroyed; in between, the flow calls ShowMainView with a theme id. A home already on show is
 * only refreshed.
 */
using System.Collections;

public interface IClubMainScreenSpawner
{
    void ShowMainView(string themeId, Action? onLoadedCallback, Action? onFailedCallback);
}

/// <summary>Brings the club's home in the light of the hour, behind clouds.</summary>
public class ClubMainScreenSpawner : Component, IClubMainScreenSpawner
{
    /// <summary>The first one stands for those that nobody knows.</summary>
    public PrefabInstanceThemeEntry[] mainScreenThemes = [];

    private IClubMainScreenEntranceFlow? _entranceFlow;

    public void ShowMainView(string themeId, Action? onLoadedCallback, Action? onFailedCallback)
    {
        // The theme is ignored here: a village already showing keeps its light even if the hour
        // has changed.
        if (ClubMainScreenView.Inst is { } home && home.IsShowing())
        {
            home.DoRefreshClubUI();
            onLoadedCallback?.Invoke();
            return;
        }
        UpdateMgr.Inst.StartSequence(DoShow(FindTheme(themeId), onLoadedCallback, onFailedCallback));
    }

    protected override void OnFirstStep()
    {
        _entranceFlow = Services.Of<IClubMainScreenEntranceFlow>();
        _entranceFlow.RegisterMainScreenSpawner(this);
    }

    /// <summary>
    /// Without this the flow would keep calling a destroyed spawner instead of reporting failure.
    /// </summary>
    protected override void OnDestroyed() => _entranceFlow?.RegisterMainScreenSpawner(null);

    private PrefabInstance? FindTheme(string themeId)
    {
        var theme = Array.Find(mainScreenThemes, theme => theme.ThemeID == themeId);
        if (theme == null)
            HOKU.Error("Unable to get ClubMainScreen PrefabInstance for theme = info1, mainUiPrefabs.Length = info2, using default!", HOKU.Topic.CLUBS, themeId,
                $"{mainScreenThemes.Length}");
        // An empty list gives null, which goes on to Bring as the template.
        return (theme ?? mainScreenThemes.FirstOrDefault())?.ThemedPrefabInstance;
    }

    private static IEnumerator DoShow(PrefabInstance? template, Action? onLoadedCallback, Action? onFailedCallback)
    {
        yield return TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        Sole<ClubMainScreenView>.Bring(template, home =>
        {
            if (home.Exists())
            {
                home.Show(onLoadedCallback);
                return;
            }
            // Only failure opens the clouds here; after a successful show, the home's controller
            // opens them.
            TransitionManager.TransitionOut(0);
            onFailedCallback?.Invoke();
        }, true);
    }
}
