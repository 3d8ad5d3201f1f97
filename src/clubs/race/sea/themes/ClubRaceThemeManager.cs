/*
 * Loads the island template that fits the race's theme from an asset bundle, and makes the island
 * from it on request. Loading starts on creation and can be asked for again; it does nothing new
 * while the template for the current theme is held. GetOrCreateIslandInstance gives null until the
 * template is there, so callers wait for the callback of LoadIslandAsset first. Each template held
 * stands for one loaded bundle, which is unloaded when the theme changes or this object is
 * destroyed.
 */
using System.Collections;

/// <summary>The sea on which the race is shown, in the looks of its theme.</summary>
public interface IClubRaceThemeManager
{
    ClubRaceIslandView? Island { get; }

    /// <summary>None until its template has arrived.</summary>
    ClubRaceIslandView? GetOrCreateIslandInstance();

    IEnumerator LoadIslandAsset(Action? callback);

    /// <summary>
    /// The names matter as much as the numbers: the race's theme id is parsed against them, and
    /// they end the prefab's name.
    /// </summary>
    public enum ThemeType
    {
        Original = 0,
        Night = 1,
    }
}

/// <inheritdoc/>
public sealed class ClubRaceThemeManager : Component, IClubRaceThemeManager
{
    private const string PREFAB_NAME_PREFIX = "club_race_island_";

    /// <summary>Only its bundle counts.</summary>
    public LazyAsset clubRaceThemesAsset = null!;

    private IClubRaceThemeManager.ThemeType currentThemeType;
    /// <summary>
    /// The template from the bundle, not the island on the screen; that one is the copy held in the
    /// field below.
    /// </summary>
    private GameObject? islandInstance;
    private ClubRaceIslandView? island;

    public ClubRaceIslandView? Island => island.OrNull();

    public ClubRaceIslandView? GetOrCreateIslandInstance()
    {
        Log.Info("<ClubRaceMainView> GetOrCreateIslandInstance");
        // Copied only when no living island exists, so repeated calls give the same one.
        if (!island.Exists() && islandInstance.Exists())
            island = Instantiate(islandInstance, Transform, false).GetComponent<ClubRaceIslandView>();
        return Island;
    }

    public IEnumerator LoadIslandAsset(Action? callback)
    {
        var theme = ThemeOfRace();
        if (!islandInstance.Exists() || theme != currentThemeType)
        {
            LetGo();
            currentThemeType = theme;
            // For Night the prefab asked for is "club_race_island_Night".
            yield return JornAssetBundleManager.LoadAssetBundleAs<GameObject>(clubRaceThemesAsset.assetBundleName, PREFAB_NAME_PREFIX + theme, Take);
        }
        // Called whether or not a template was loaded or found, so a callback still has to expect
        // a null island.
        callback?.Invoke();
    }

    protected override void OnCreated() => UpdateMgr.Inst.StartSequence(GameObject, LoadIslandAsset(null));

    protected override void OnDestroyed() => LetGo();

    /// <summary>A name that no theme bears means the first one.</summary>
    private static IClubRaceThemeManager.ThemeType ThemeOfRace() =>
        Enum.TryParse<IClubRaceThemeManager.ThemeType>(Services.Of<IClubRaceSolitaireGameUIManager>().GetClubRace()?.themeId, out var theme) && Enum.IsDefined(theme)
            ? theme
            : IClubRaceThemeManager.ThemeType.Original;

    private void Take(GameObject? template)
    {
        // If the template arrives after destruction, LetGo has already run and found nothing to
        // unload, so the bundle is given back here.
        if (this.Exists())
            islandInstance = template;
        else if (template != null)
            JornAssetBundleManager.UnloadAssetBundle(clubRaceThemesAsset.assetBundleName);
    }

    private void LetGo()
    {
        // Without a template there is no bundle to give back; the check keeps a second call from
        // unloading twice.
        if (islandInstance != null)
            JornAssetBundleManager.UnloadAssetBundle(clubRaceThemesAsset.assetBundleName);
        islandInstance = null;
    }
}
