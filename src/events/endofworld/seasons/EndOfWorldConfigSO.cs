/// <summary>The endless track behind the last island: its seasons, and what they draw from.</summary>
public interface IEndOfWorldConfigSO
{
    bool IsEnabled { get; }

    int ConfigsVersion { get; }

    bool IsZudizazStarsEnabled { get; }

    bool IsLeaderboardEnabled { get; }

    bool SeasonWinnerOnServerEnabled { get; }

    bool ShouldSendServerProgress { get; }

    EndOfWorldSeasonConfig[] SeasonConfigs { get; }

    IEndOfWorldLeaderboardConfig[] GetLeaderboardConfigs();

    IEndOfWorldSeasonConfig? GetSeasonConfig(string? id);

    IEndOfWorldTrackConfig? GetTrackConfig(string? id);

    IEndOfWorldObjectConfig? GetObjectConfig(string? id);

    IEndOfWorldMilestoneConfig? GetMilestoneConfig(string? id);

    IEndOfWorldSceneryObjectData? GetSceneryObjectData(string? id, IEndOfWorldSeason? season);

    IEndOfWorldMilestoneRewardObjectData? GetMilestoneRewardObjectData(string? id);

    IEndOfWorldLeaderboardConfig? GetLeaderboardConfig(string? id);

    bool IsThemeLoaded(string? theme);
}

/// <inheritdoc cref="IEndOfWorldConfigSO"/>
public class EndOfWorldConfigSO : DataAsset, IEndOfWorldConfigSO
{
    public bool isEnabled;

    /// <summary>Raised with each change of a running season, so that the game builds it anew.</summary>
    public int configsVersion;
    public bool isZudizazStarsEnabled;
    public bool isLeaderboardEnabled;
    public bool seasonWinnerOnServerEnabled;
    public bool shouldSendServerProgress;
    public EndOfWorldSeasonConfig[] seasonConfigs = [];
    public EndOfWorldTrackConfig[] trackConfigs = [];
    public EndOfWorldObjectConfig[] objectConfigs = [];
    public EndOfWorldMilestoneConfig[] milestoneConfigs = [];
    public EndOfWorldLeaderboardConfig[] leaderboardConfigs = [];
    public EndOfWorldMilestoneRewardObjectData[] milestoneRewardObjectDatas = [];
    public EndOfWorldThemeConfig[] themeAssets = [];

    public bool IsEnabled => isEnabled;

    public int ConfigsVersion => configsVersion;

    public bool IsZudizazStarsEnabled => isZudizazStarsEnabled;

    public bool IsLeaderboardEnabled => isLeaderboardEnabled;

    public bool SeasonWinnerOnServerEnabled => seasonWinnerOnServerEnabled;

    public bool ShouldSendServerProgress => shouldSendServerProgress;

    /// <summary>
    /// Gives out the stored array itself, unlike the lookups by id that return a DeepCopy, so
    /// callers must not change its entries.
    /// </summary>
    public EndOfWorldSeasonConfig[] SeasonConfigs => seasonConfigs;

    public IEndOfWorldLeaderboardConfig[] GetLeaderboardConfigs() => Array.ConvertAll(leaderboardConfigs, static one => one.DeepCopy());

    public IEndOfWorldSeasonConfig? GetSeasonConfig(string? id) => Find(seasonConfigs, id, static one => one.id)?.DeepCopy();

    public IEndOfWorldTrackConfig? GetTrackConfig(string? id) => (IEndOfWorldTrackConfig?)Find(trackConfigs, id, static one => one.id)?.DeepCopy();

    public IEndOfWorldObjectConfig? GetObjectConfig(string? id) => (IEndOfWorldObjectConfig?)Find(objectConfigs, id, static one => one.id)?.DeepCopy();

    public IEndOfWorldMilestoneConfig? GetMilestoneConfig(string? id) => Find(milestoneConfigs, id, static one => one.id)?.DeepCopy();

    public IEndOfWorldLeaderboardConfig? GetLeaderboardConfig(string? id) => Find(leaderboardConfigs, id, static one => one.id)?.DeepCopy();

    /// <summary>
    /// Returns the entry of the asset itself and not a copy, as GetSceneryObjectData does too;
    /// treat both as read-only.
    /// </summary>
    public IEndOfWorldMilestoneRewardObjectData? GetMilestoneRewardObjectData(string? id) => Find(milestoneRewardObjectDatas, id, static one => one.id);

    /// <summary>
    /// Null is the answer for a theme that isn't loaded as well as for an unknown id. A caller who
    /// must tell them apart has to ask IsThemeLoaded first.
    /// </summary>
    public IEndOfWorldSceneryObjectData? GetSceneryObjectData(string? id, IEndOfWorldSeason? season) =>
        TryGetThemeAssetsConfig(season?.Theme) is { } theme ? Find(theme.sceneryObjectDatas, id, static one => one.id) : null;

    /// <summary>
    /// False means that the theme is unknown or not ready yet. Asking goes through the same lookup
    /// that requests the asset, so a caller can simply ask again later until it turns true.
    /// </summary>
    public bool IsThemeLoaded(string? theme) => TryGetThemeAssetsConfig(theme) != null;

    /// <summary>The first look at a theme begins to load it.</summary>
    private EndOfWorldThemeAssetsConfig? TryGetThemeAssetsConfig(string? theme)
    {
        // Theme names must match exactly, with case, while Find ignores case for ids: a season
        // with theme "Ice" does not get an entry named "ice". An entry without a reference, or
        // whose asset isn't ready, is passed over and the search goes on.
        foreach (var one in themeAssets)
            if (one.themeName == theme && one.bundleRef is { } asset && asset.GetAssetAsync<EndOfWorldThemeAssetsConfig>(out var loaded))
                return loaded;
        return null;
    }

    /// <summary>
    /// A null or empty id finds nothing, so an entry whose id was left empty cannot be reached.
    /// Otherwise the first match counts: "s1" finds "S1", and of two ids that differ only in case
    /// the earlier entry hides the later.
    /// </summary>
    private static T? Find<T>(T[] all, string? id, Func<T, string> idOf) where T : class =>
        string.IsNullOrEmpty(id) ? null : Array.Find(all, one => id.Equals(idOf(one), StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Ties a theme's name to an asset that is loaded on demand, so the seasons can be read before
    /// their scenery is there.
    /// </summary>
    public class EndOfWorldThemeConfig
    {
        public string themeName = "";
        public LazyAsset? bundleRef;
    }
}

/// <summary>What stands along the way in one theme.</summary>
public class EndOfWorldThemeAssetsConfig : ValidatedScriptableObjectWithAssetRefs
{
    /// <summary>
    /// The lookup goes by the themeName of the entry that points here, not by this id.
    /// </summary>
    public string themeId = "";
    public EndOfWorldSceneryObjectData[] sceneryObjectDatas = [];
}
