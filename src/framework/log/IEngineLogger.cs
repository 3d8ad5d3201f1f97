/*
 * Describes a logger that accepts messages with an optional type, tag and context object, and a
 * handler behind it that can be exchanged. LoggerWithContext implements the logger by wrapping
 * another one, which is why settings and handler are part of the interface.
 */
namespace Jorn.Utils;

/// <summary>The engine's log as an object, so that it can be wrapped and handed over.</summary>
public interface IEngineLogger
{
    /// <summary>Where entries finally go.</summary>
    IEngineLogHandler logHandler { get; set; }

    bool logEnabled { get; set; }

    LogType filterLogType { get; set; }

    bool IsLogTypeAllowed(LogType logType);

    void Log(LogType logType, object? message);

    void Log(LogType logType, object? message, EngineObject? context);

    /// <summary>
    /// A string followed by an EngineObject fits this overload and the one with a context equally
    /// well, so the compiler rejects the call; casting the string to object selects the latter.
    /// </summary>
    void Log(LogType logType, string tag, object? message);

    void Log(LogType logType, string tag, object? message, EngineObject? context);

    void Log(object? message);

    void Log(string tag, object? message);

    void Log(string tag, object? message, EngineObject? context);

    void LogWarning(string tag, object? message);

    void LogWarning(string tag, object? message, EngineObject? context);

    void LogError(string tag, object? message);

    void LogError(string tag, object? message, EngineObject? context);

    void LogFormat(LogType logType, string format, params object?[] args);

    void LogFormat(LogType logType, EngineObject? context, string format, params object?[] args);

    void LogException(Exception exception);

    void LogException(Exception exception, EngineObject? context);
}

/// <summary>
/// Receives entries in two forms only: a format with its arguments, or an exception.
/// </summary>
public interface IEngineLogHandler
{
    void LogFormat(LogType logType, EngineObject? context, string format, params object?[] args);

    void LogException(Exception exception, EngineObject? context);
}
