/*
 * Wraps another logger and fills in a fixed context object for calls that cannot name one. Such
 * calls are sent to the wrapped logger's overload that takes a context; calls that bring their own
 * context pass through unchanged. The wrapper holds no settings of its own, so handler, enabled
 * state and filter are read from and written to the wrapped logger.
 */
namespace Jorn.Utils;

/// <summary>Names one object as the context of every entry that has none of its own.</summary>
public sealed class LoggerWithContext(IEngineLogger logger, EngineObject context) : IEngineLogger
{
    /// <summary>
    /// Setting this through the wrapper changes the handler for everyone who uses the wrapped
    /// logger.
    /// </summary>
    public IEngineLogHandler logHandler
    {
        get => logger.logHandler;
        set => logger.logHandler = value;
    }

    public bool logEnabled
    {
        get => logger.logEnabled;
        set => logger.logEnabled = value;
    }

    public LogType filterLogType
    {
        get => logger.filterLogType;
        set => logger.filterLogType = value;
    }

    public bool IsLogTypeAllowed(LogType logType) => logger.IsLogTypeAllowed(logType);

    public void Log(LogType logType, object? message) => logger.Log(logType, message, context);

    /// <summary>
    /// The parameter hides the constructor's context here, so an explicit null is passed on as null
    /// and not replaced by the fixed object.
    /// </summary>
    public void Log(LogType logType, object? message, EngineObject? context) => logger.Log(logType, message, context);

    public void Log(LogType logType, string tag, object? message) => logger.Log(logType, tag, message, context);

    public void Log(LogType logType, string tag, object? message, EngineObject? context) => logger.Log(logType, tag, message, context);

    /// <summary>
    /// The interface has no overload for just a message and a context, so the type is spelled out
    /// as LogType.Log.
    /// </summary>
    public void Log(object? message) => logger.Log(LogType.Log, message, context);

    public void Log(string tag, object? message) => logger.Log(tag, message, context);

    public void Log(string tag, object? message, EngineObject? context) => logger.Log(tag, message, context);

    public void LogWarning(string tag, object? message) => logger.LogWarning(tag, message, context);

    public void LogWarning(string tag, object? message, EngineObject? context) => logger.LogWarning(tag, message, context);

    public void LogError(string tag, object? message) => logger.LogError(tag, message, context);

    public void LogError(string tag, object? message, EngineObject? context) => logger.LogError(tag, message, context);

    /// <summary>
    /// The array is handed on as the argument list itself, so placeholders keep their positions.
    /// </summary>
    public void LogFormat(LogType logType, string format, params object?[] args) => logger.LogFormat(logType, context, format, args);

    public void LogFormat(LogType logType, EngineObject? context, string format, params object?[] args) =>
        logger.LogFormat(logType, context, format, args);

    public void LogException(Exception exception) => logger.LogException(exception, context);

    public void LogException(Exception exception, EngineObject? context) => logger.LogException(exception, context);
}
