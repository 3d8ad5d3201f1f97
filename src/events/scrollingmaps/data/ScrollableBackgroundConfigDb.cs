/*
 * Looks up how maps are decorated: scenery by event, theme and id, and reward pictures by id
 * alone. Scenery lies in theme assets behind lazy references, so it can be absent at first and
 * there on a later call, while reward pictures are part of the database itself.
 * ScrollableBackgroundConfigWrapper puts the same lookups in front of the global database and
 * answers null or false while that is not available.
 */
namespace GenericScrollableBackground;

/// <summary>The event that owns a map.</summary>
public enum ScrollableBackgroundGameSource
{
    Unknown = 0,
    Vidoruvurev = 1,
}

public interface ISceneryObjectDb
{
    ISceneryObjectData? GetSceneryObjectData(ScrollableBackgroundGameSource gameSource, string theme, string id);
}

public interface IRewardObjectDb
{
    IRewardObjectData? GetRewardObjectData(string id);
}

public interface IScrollableBackgroundConfigDb : ISceneryObjectDb, IRewardObjectDb
{
    bool IsThemeLoaded(ScrollableBackgroundGameSource gameSource, string theme);
}

public interface IScrollableBackgroundConfigWrapper : IScrollableBackgroundConfigDb;

/// <summary>The scenery of one event in one theme.</summary>
public class ScrollableBackgroundThemeAssetsConfig : ValidatedScriptableObjectWithAssetRefs
{
    public string themeId = "";
    public SceneryObjectData[] sceneryObjectDatas = [];
}

[Serializable]
public class ScrollableBackgroundThemeConfig
{
    public ScrollableBackgroundGameSource gameSource;
    /// <summary>
    /// Compared exactly, case included, with the theme asked for, unlike the ids of scenery and
    /// rewards.
    /// </summary>
    public string themeName = "";
    public LazyAsset? bundleRef;
}

/// <summary>What the maps of all events are decorated with. A theme is loaded when somebody first asks for it.</summary>
public class ScrollableBackgroundConfigDb : DataAsset, IScrollableBackgroundConfigDb
{
    public ScrollableBackgroundThemeConfig[] themeAssets = [];
    public RewardObjectData[] rewardObjectDatas = [];

    /// <summary>
    /// Asking is not passive: it goes through GetAssetAsync like a real lookup, and is true only
    /// when that hands over the asset.
    /// </summary>
    public bool IsThemeLoaded(ScrollableBackgroundGameSource gameSource, string theme) => TryGetThemeAssetsConfig(gameSource, theme) != null;

    /// <summary>
    /// Null has several meanings here: an empty theme or id, a theme that is unknown or not loaded
    /// yet, or an id the theme lacks. Check IsThemeLoaded to tell a missing theme from a missing
    /// object.
    /// </summary>
    public ISceneryObjectData? GetSceneryObjectData(ScrollableBackgroundGameSource gameSource, string theme, string id) =>
        string.IsNullOrEmpty(theme) || string.IsNullOrEmpty(id) || TryGetThemeAssetsConfig(gameSource, theme) is not { } assets
            ? null
            : Array.Find(assets.sceneryObjectDatas, one => Same(one.Id, id));

    /// <summary>
    /// The first entry with the id wins, so a second one with the same id in other case is never
    /// returned.
    /// </summary>
    public IRewardObjectData? GetRewardObjectData(string id) =>
        string.IsNullOrEmpty(id) ? null : Array.Find(rewardObjectDatas, one => Same(one.Id, id));

    /// <summary>
    /// Ids match whatever their case: "Oak" finds "oak".
    /// </summary>
    private static bool Same(string one, string other) => string.Equals(one, other, StringComparison.OrdinalIgnoreCase);

    private ScrollableBackgroundThemeAssetsConfig? TryGetThemeAssetsConfig(ScrollableBackgroundGameSource gameSource, string theme)
    {
        // An entry that matches but has no asset to give yet does not end the search; a later
        // match may still supply one. Matching entries must have their bundleRef set.
        foreach (var one in themeAssets)
            if (one.gameSource == gameSource && one.themeName == theme
                && one.bundleRef!.GetAssetAsync<ScrollableBackgroundThemeAssetsConfig>(out var assets))
                return assets;
        return null;
    }
}

/// <inheritdoc cref="ScrollableBackgroundConfigDb"/>
public sealed class ScrollableBackgroundConfigWrapper : LiveOpsScriptableObjectConfigWrapper<IScrollableBackgroundConfigDb>, IScrollableBackgroundConfigWrapper
{
    protected override IScrollableBackgroundConfigDb? GlobalConfigObject => LorvaneGlobals.Inst.OrNull()?.scrollableBackgroundConfigDb;

    /// <summary>
    /// Checked anew for each lookup, so the wrapper starts answering as soon as the database is
    /// there.
    /// </summary>
    private IScrollableBackgroundConfigDb? Loaded => IsLoaded(true) ? GlobalConfigObject : null;

    public bool IsThemeLoaded(ScrollableBackgroundGameSource gameSource, string theme) => Loaded?.IsThemeLoaded(gameSource, theme) == true;

    public ISceneryObjectData? GetSceneryObjectData(ScrollableBackgroundGameSource gameSource, string theme, string id) =>
        Loaded?.GetSceneryObjectData(gameSource, theme, id);

    public IRewardObjectData? GetRewardObjectData(string id) => Loaded?.GetRewardObjectData(id);
}
