/// <summary>
/// Holds the limits for old versions and hands them to the access checks. ForcedUpgradeConfigs
/// supplies the first entry of its array, or a default with the feature off when there is none. The
/// minimum version and the table of feature versions are read from text on first use and then kept,
/// so later changes to those text fields have no effect on that instance. Text that doesn't parse
/// is logged and turned into 0.0.0.0.
/// </summary>
public interface IForcedUpgradeConfig
{
    bool IsEnabled();

    bool IsReady();

    int GetMaxLevelForNonLatestVersion();

    float GetMaxUserAgeInDaysForNonLatestVersion();

    Version GetVersionForFeature(string featureKey, ILorvaneLoggerWrapper logger);

    Version GetMinimumSupportedVersion();
}

/// <summary>Which versions of the program are too old, and how far those may still play.</summary>
public partial class ForcedUpgradeConfig : IForcedUpgradeConfig
{
    /// <summary>A version under this name holds for every feature.</summary>
    public const string ALL_GATES_KEY = "all";

    /// <summary>
    /// Stands for "no requirement": a running version such as 12.6 is above it.
    /// </summary>
    private static readonly Version NoVersion = new(0, 0, 0, 0);

    public string id = "";
    public bool featureEnabled;
    public bool helpEnabled;
    public string minVersion = "";
    public int maxLevel;
    public float maxAge;

    /// <summary>As "hud_buy=12.7,hud_islands=12.6".</summary>
    public string featureVersions = "";

    private Dictionary<string, string>? featureVersionsDictionary;
    private Version? _minVersion;

    public bool IsReady() => Locator.Inst.GetRequiredService<IBarrierService>().AfterBarrier;

    /// <summary>
    /// Before the barrier the answer is false whatever the flag says, which leaves the access
    /// checks open. The error is logged only if the flag is set, because only then does asking too
    /// early change the answer.
    /// </summary>
    public bool IsEnabled()
    {
        if (IsReady())
            return featureEnabled;
        if (featureEnabled)
            HOKU.Error("[ForcedUpgrade] Config not ready, so something is checking before AfterBarrier", HOKU.Topic.FORCED_UPGRADE);
        return false;
    }

    public int GetMaxLevelForNonLatestVersion() => maxLevel;

    public float GetMaxUserAgeInDaysForNonLatestVersion() => maxAge;

    /// <summary>
    /// A failed parse is kept too, so bad text is logged once per instance and not at every check.
    /// </summary>
    public Version GetMinimumSupportedVersion() => _minVersion ??= Parse(minVersion, "The game", new LorvaneLoggerWrapper());

    public Version GetVersionForFeature(string featureKey, ILorvaneLoggerWrapper logger)
    {
        featureVersionsDictionary ??= ReadFeatures(logger);
        // The entry for all wins over a feature's own: "all=12.5,hud_buy=12.7" gives 12.5 for
        // hud_buy. A feature found under neither key has no requirement.
        var text = featureVersionsDictionary.GetValueOrDefault(ALL_GATES_KEY) ?? featureVersionsDictionary.GetValueOrDefault(featureKey);
        return text == null ? NoVersion : Parse(text, featureKey, logger);
    }

    /// <summary>
    /// At least two parts are needed: "12.7" parses, "12" does not. The second argument only names
    /// the culprit in the log.
    /// </summary>
    private static Version Parse(string text, string what, ILorvaneLoggerWrapper logger)
    {
        if (Version.TryParse(text, out var version))
            return version;
        logger.LogError($"[ForcedUpgrade] {what} has version not formatted correctly: {text}");
        return NoVersion;
    }

    /// <summary>Of a feature that stands there twice, the first entry counts.</summary>
    private Dictionary<string, string> ReadFeatures(ILorvaneLoggerWrapper logger)
    {
        // Keys are case-sensitive and not trimmed, so a space after a comma becomes part of the
        // key. An entry without exactly one equals sign is logged and skipped, and the others
        // still count.
        var features = new Dictionary<string, string>();
        foreach (var entry in featureVersions.Split(',', StringSplitOptions.RemoveEmptyEntries))
            if (entry.Split('=') is [var key, var version])
                features.TryAdd(key, version);
            else
                logger.LogError($"[ForcedUpgrade] Could not deserialize feature/version for {entry}");
        return features;
    }
}

public partial class ForcedUpgradeConfigs : DataAsset
{
    public ForcedUpgradeConfig[] forcedUpgradeConfigs = [];

    /// <summary>
    /// Static, so that the error is logged once for all instances, however often GetConfig is
    /// called.
    /// </summary>
    private static bool didError;

    public static ForcedUpgradeConfigs? Inst => LorvaneGlobals.Inst?.forcedUpgradeConfigs;

    public bool HasConfig() => forcedUpgradeConfigs.Length > 0;

    /// <summary>
    /// Never null. The default is made anew on each call and not stored, so a config that arrives
    /// later is picked up by the next call.
    /// </summary>
    public ForcedUpgradeConfig GetConfig()
    {
        if (HasConfig())
            return forcedUpgradeConfigs[0];
        if (!didError)
            HOKU.Error(Locator.Inst.GetRequiredService<IBarrierService>().AfterBarrier
                ? "Ensure forced upgrade config on liveops! Defaulting to none."
                : "ForcedUpgradeConfigs being accessed before AfterBarrier. Investigate and fix. Defaulting to no force upgrade.", HOKU.Topic.FORCED_UPGRADE);
        didError = true;
        return new ForcedUpgradeConfig();
    }
}
