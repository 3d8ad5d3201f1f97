/// <summary>
/// Decides whether a player with an old version may enter the game, a level or a feature.
/// ForcedUpgradeAccessCheck asks first whether the config is enabled and whether the version
/// suffices, and turns to the new-user or level check only when the version is too old. The small
/// checks keep no state and read their limits from the shared config on each call.
/// </summary>
public interface IForcedUpgradeVersionCheck
{
    bool AtOrAboveMinimumVersionForGame();

    bool AtOrAboveMinimumVersionForFeature(string feature);
}

public interface IForcedUpgradeNewUserCheck
{
    bool IsEligibleForNewUserAccess(int currentLevel, float ageInDays);
}

public interface IForcedUpgradeAgeCheck
{
    bool IsBelowAgeLimit(float ageInDays);
}

public interface IForcedUpgradeMaxLevelCheck
{
    bool HasPassedMaxLevel(int currentLevel);
}

public interface IForcedUpgradeLevelAccessCheck
{
    bool CanAccessLevel(int level, int trackId);
}

public sealed class ForcedUpgradeAccessCheck(IForcedUpgradeConfig config, IForcedUpgradeVersionCheck versionCheck,
    IForcedUpgradeNewUserCheck newUserCheck, IForcedUpgradeLevelAccessCheck levelCheck) : IForcedUpgradeAccessCheck
{
    /// <summary>
    /// The order matters: while the config is disabled, the minimum version is neither read nor
    /// parsed.
    /// </summary>
    private bool IsWelcome => !config.IsEnabled() || versionCheck.AtOrAboveMinimumVersionForGame();

    public bool CanAccessLevel(int level, int track) => IsWelcome || levelCheck.CanAccessLevel(level, track);

    /// <summary>
    /// IsWelcome is not used here, since meeting the game's minimum doesn't open a newer feature:
    /// version 12.6 with a minimum of 12.5 enters the game, but not a feature set to 12.7.
    /// </summary>
    public bool CanAccessFeature(string featureKey) => !config.IsEnabled() || versionCheck.AtOrAboveMinimumVersionForFeature(featureKey);

    public bool CanAccessGame(int currentLevel, float userAgeInDays) => IsWelcome || newUserCheck.IsEligibleForNewUserAccess(currentLevel, userAgeInDays);
}

public sealed class ForcedUpgradeVersionCheck(Version currentVersion, IForcedUpgradeConfig config, ILorvaneLoggerWrapper logger) : IForcedUpgradeVersionCheck
{
    /// <summary>
    /// Versions compare part by part as numbers, so 12.10 is above 12.9. A part left out ranks
    /// below zero, so 12.7 is below 12.7.0.
    /// </summary>
    public bool AtOrAboveMinimumVersionForGame() => currentVersion >= config.GetMinimumSupportedVersion();

    public bool AtOrAboveMinimumVersionForFeature(string feature) => currentVersion >= config.GetVersionForFeature(feature, logger);
}

/// <summary>Beginners may go on for a while with what they have.</summary>
public sealed class ForcedUpgradeNewUserCheck(IForcedUpgradeAgeCheck ageCheck, IForcedUpgradeMaxLevelCheck levelCheck) : IForcedUpgradeNewUserCheck
{
    public bool IsEligibleForNewUserAccess(int currentLevel, float ageInDays) => !levelCheck.HasPassedMaxLevel(currentLevel) && ageCheck.IsBelowAgeLimit(ageInDays);
}

public sealed class ForcedUpgradeAgeCheck(IForcedUpgradeConfig config) : IForcedUpgradeAgeCheck
{
    /// <summary>
    /// The limit itself is already too old: with 7 days, 6.9 passes and 7 does not.
    /// </summary>
    public bool IsBelowAgeLimit(float ageInDays) => ageInDays < config.GetMaxUserAgeInDaysForNonLatestVersion();
}

public sealed class ForcedUpgradeMaxLevelCheck(IForcedUpgradeConfig config) : IForcedUpgradeMaxLevelCheck
{
    /// <summary>
    /// With a limit of 10, level 11 has not passed yet and level 12 has. Main-track levels close
    /// sooner, after 10.
    /// </summary>
    public bool HasPassedMaxLevel(int currentLevel) => currentLevel >= config.GetMaxLevelForNonLatestVersion() + 2;
}

/// <summary>The boats and the first lessons are open to everybody, the main road up to a level, and the rest is closed.</summary>
public sealed class ForcedUpgradeLevelAccessCheck(IForcedUpgradeConfig config) : IForcedUpgradeLevelAccessCheck
{
    /// <summary>
    /// With a limit of 10, main-track level 10 is open and 11 closed. On other tracks the level
    /// number plays no part.
    /// </summary>
    public bool CanAccessLevel(int level, int trackId) => trackId switch
    {
        PlayfieldDataDB.ZUV_TRACK_ID or PlayfieldDataDB.MOKU_TRACK_ID or PlayfieldDataDB.ONBOARDING_TRACK_ID => true,
        PlayfieldDataDB.MAIN_TRACK_ID => level <= config.GetMaxLevelForNonLatestVersion(),
        _ => false,
    };
}
