/// <summary>The log as libraries and services get it handed.</summary>
public interface ICustomLogger
{
    void DebugLog(string? msg);

    void InfoLog(string? msg);

    void WarnLog(string? msg);

    void ErrorLog(string? msg, Exception? ex = null);
}

/// <summary>
/// Puts the tag into the message itself, so a null message still arrives as "tag: " and passes the
/// empty-message check in TagLogger.
/// </summary>
public static class ICustomLoggerExtensions
{
    public static void Log(this ICustomLogger logger, string tag, string? msg) => logger.InfoLog($"{tag}: {msg}");

    public static void LogWarning(this ICustomLogger logger, string tag, string? msg) => logger.WarnLog($"{tag}: {msg}");

    public static void LogError(this ICustomLogger logger, string tag, string? msg) => logger.ErrorLog($"{tag}: {msg}");

    public static void LogException(this ICustomLogger logger, string tag, string? msg, Exception? ex) => logger.ErrorLog($"{tag}: {msg}", ex);

    /// <summary>
    /// Without a tag the message stays null, so an implementation must cope with an exception that
    /// comes alone; TagLogger then writes only its component name before it.
    /// </summary>
    public static void LogException(this ICustomLogger logger, Exception? ex) => logger.ErrorLog(null, ex);
}
