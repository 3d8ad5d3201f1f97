public sealed class SplashScreenConfigAccess(ICustomLogger logger, ITimeUtils timeUtils, ISplashScreenConfigValidator validator, ILorvaneApp lorvaneApp)
    : ISplashScreenConfigAccess
{
    private const int MainTrack = 0;

    public bool IsActive(ISplashScreenConfig config) =>
        config.ImageToggle && IsOpen(config) && lorvaneApp.GetUnlockedLevel(MainTrack) >= config.MinLevelRequirement;

    public ISplashScreenConfig? GetConfig(ISplashScreenConfigDb db, string id)
    {
        var found = db.SplashScreenConfigs?.FirstOrDefault(config => string.Equals(config.Id, id, StringComparison.OrdinalIgnoreCase));
        if (found != null && validator.IsValid(found))
            return found;
        logger.ErrorLog($"SplashScreenConfigAccess.GetConfig() could not find config for splash screen with id {id}");
        return null;
    }

    public ISplashScreenConfig? GetActiveSplashScreenConfig(ISplashScreenConfigDb db, ISplashScreenConfigValidator? additionalValidator) =>
        (db.SplashScreenConfigs ?? [])
            .Where(config => validator.IsValid(config) && additionalValidator?.IsValid(config) != false && IsActive(config))
            .OrderBy(static config => config.Priority)
            .ThenByDescending(static config => config.MinLevelRequirement)
            .ThenByDescending(static config => config.StartTime)
            .FirstOrDefault();

    private bool IsOpen(ISplashScreenConfig config) => timeUtils.NowUTC is var now && now > config.StartTime && now < config.EndTime;
}
