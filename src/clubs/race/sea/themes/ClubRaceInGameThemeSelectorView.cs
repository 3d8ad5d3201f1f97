/*
 * Picks the scenery for a race's game and keeps one view for each theme it has loaded. Every
 * enabling starts a sequence that reads the race's theme, shows a kept view if there is one, and
 * otherwise loads it and passes it to Keep. Disabling only hides the views, so the next enabling
 * can use them again; destruction unloads them. A load may end after either of these, which is why
 * Keep looks at the state anew.
 */
using System.Collections;
using static HOKU.Topic;
using static IClubRaceThemeManager;

/// <summary>Brings the race's theme to the table each time the scenery of a race's game shows, and keeps what it has brought.</summary>
public sealed class ClubRaceInGameThemeSelectorView : Component
{
    private readonly Dictionary<ThemeType, IClubRaceInGameThemeView> _loadedInGameThemeViews = [];

    protected override void OnEnabled() => UpdateMgr.Inst.StartSequence(GameObject, LoadInGameThemeView());

    protected override void OnDisabled()
    {
        foreach (var view in _loadedInGameThemeViews.Values)
            view.Hide();
    }

    protected override void OnDestroyed()
    {
        foreach (var view in _loadedInGameThemeViews.Values)
            view.UnloadInstance();
        _loadedInGameThemeViews.Clear();
    }

    private IEnumerator LoadInGameThemeView()
    {
        yield return null;
        const string here = "(ClubRaceInGameThemeSelectorView.LoadInGameThemeView)";
        if (Locator.Inst.GetService<IClubRaceSolitaireGameUIManager>()?.GetClubRace() is not { } race)
        {
            HOKU.Error($"Club Race not found. Unable to load InGame Theme {here}", CLUBS);
            yield break;
        }
        // TryParse also accepts plain numbers, so "7" passes here with a value that no theme has.
        // It then matches none of the branches above the last warning and ends with the original
        // theme, as an unreadable name does.
        if (!Enum.TryParse<ThemeType>(race.themeId, out var theme))
            HOKU.Warn($"Unable to parse {race.themeId} into ThemeType. Loading default InGame Theme View {here}", CLUBS);
        else if (_loadedInGameThemeViews.TryGetValue(theme, out var known) && known.Exists())
        {
            known.Show();
            yield break;
        }
        else if (theme == ThemeType.Night)
        {
            ClubRaceNightInGameThemeView.LoadAndCall(Keep, false, true);
            yield break;
        }
        else if (theme != ThemeType.Original)
            HOKU.Warn($"Unable find InGame Theme asset for theme id {race.themeId}. Loading default InGame Theme View {here}", CLUBS);
        ClubRaceOriginalInGameThemeView.LoadAndCall(Keep, true, true);
    }

    private void Keep(IClubRaceInGameThemeView? view)
    {
        if (!view.Exists())
            return;
        // This object went away during the load. OnDestroyed has already emptied the dictionary,
        // so nobody else would unload the late view.
        if (!this.Exists())
        {
            view.UnloadInstance();
            return;
        }
        // Filed under the view's own theme, not the one the race asked for, since the original may
        // stand in for another.
        _loadedInGameThemeViews[view.ThemeType] = view;
        // If the scenery was hidden during the load, the view is kept but hidden until the next
        // enabling shows it.
        if (GameObject.ActiveInHierarchy)
            view.Show();
        else
            view.Hide();
    }
}
