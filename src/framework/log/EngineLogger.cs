/*
 * Brings the many Log overloads down to one LogFormat, which checks the filter and hands the text
 * and its arguments to logHandler. Exceptions take their own way through LogException, where only
 * logEnabled counts. The default handler does the formatting and picks the engine call by type.
 */
using System.Globalization;

namespace Jorn.Utils;

/// <summary>Writes through a handler, by default to the engine's log.</summary>
public sealed class EngineLogger : IEngineLogger
{
    public IEngineLogHandler logHandler { get; set; } = new EngineLogHandler();

    public bool logEnabled { get; set; } = true;

    /// <summary>
    /// The greatest type that still passes: IsLogTypeAllowed drops those that compare above it,
    /// apart from exceptions.
    /// </summary>
    public LogType filterLogType { get; set; } = LogType.Log;

    /// <summary>Exceptions always pass while the log is enabled.</summary>
    public bool IsLogTypeAllowed(LogType logType) => logEnabled && (logType == LogType.Exception || logType <= filterLogType);

    public void Log(LogType logType, object? message) => Log(logType, message, (EngineObject?)null);

    /// <summary>
    /// The message is an argument and not the format, so braces in it are harmless: "a {1}" is
    /// written as it stands, where as a format it would throw for want of a second argument.
    /// </summary>
    public void Log(LogType logType, object? message, EngineObject? context) => LogFormat(logType, context, "{0}", message);

    public void Log(LogType logType, string tag, object? message) => Log(logType, tag, message, null);

    /// <summary>
    /// The tag "Net" with the message "up" gives "Net: up".
    /// </summary>
    public void Log(LogType logType, string tag, object? message, EngineObject? context) => LogFormat(logType, context, "{0}: {1}", tag, message);

    public void Log(object? message) => Log(LogType.Log, message, (EngineObject?)null);

    /// <summary>
    /// A leading string is a tag only if a message follows; alone, it is the message of the
    /// overload above.
    /// </summary>
    public void Log(string tag, object? message) => Log(LogType.Log, tag, message, null);

    public void Log(string tag, object? message, EngineObject? context) => Log(LogType.Log, tag, message, context);

    public void LogWarning(string tag, object? message) => Log(LogType.Warning, tag, message, null);

    public void LogWarning(string tag, object? message, EngineObject? context) => Log(LogType.Warning, tag, message, context);

    public void LogError(string tag, object? message) => Log(LogType.Error, tag, message, null);

    public void LogError(string tag, object? message, EngineObject? context) => Log(LogType.Error, tag, message, context);

    /// <summary>
    /// The cast types the null as a context, so that it can't be taken for a format.
    /// </summary>
    public void LogFormat(LogType logType, string format, params object?[] args) => LogFormat(logType, (EngineObject?)null, format, args);

    public void LogFormat(LogType logType, EngineObject? context, string format, params object?[] args)
    {
        // Checked before the handler is called, so a dropped message is never formatted.
        if (IsLogTypeAllowed(logType))
            logHandler.LogFormat(logType, context, format, args);
    }

    public void LogException(Exception exception) => LogException(exception, null);

    public void LogException(Exception exception, EngineObject? context)
    {
        if (logEnabled)
            logHandler.LogException(exception, context);
    }

    private sealed class EngineLogHandler : IEngineLogHandler
    {
        public void LogFormat(LogType logType, EngineObject? context, string format, params object?[] args)
        {
            // The invariant culture keeps numbers and dates in the log alike on every machine.
            var message = string.Format(CultureInfo.InvariantCulture, format, args);
            // Whatever is neither a plain message nor a warning is written as an error.
            if (logType == LogType.Log)
                Engine.Log.Info(message, context);
            else if (logType == LogType.Warning)
                Engine.Log.Warning(message, context);
            else
                Engine.Log.Error(message, context);
        }

        /// <summary>
        /// Engine.Log is written out, because plain Log means the methods of the outer class here.
        /// </summary>
        public void LogException(Exception exception, EngineObject? context) => Engine.Log.Exception(exception, context);
    }
}
