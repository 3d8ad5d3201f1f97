public sealed class SplashScreenConfigValidator(ICustomLogger logger) : ISplashScreenConfigValidator
{
    public bool IsValid(ISplashScreenConfig config)
    {
        if (IsValidId(config.Id))
            return true;
        logger.ErrorLog("Missing id for ISplashScreenConfig");
        return false;
    }

    public static bool IsValidId(string? id) => !string.IsNullOrEmpty(id);
}
