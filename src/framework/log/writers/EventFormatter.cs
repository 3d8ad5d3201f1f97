/*
 * Turns a log record into one text with local time, category and thread, followed by the message.
 * Records for which CanUseStackFrame says yes also get severity, calling method and exception
 * details. FormatEvent leaves the exception text to the virtual FormatException, which
 * ExceptionEventFormatter overrides to show more.
 */
using System.Globalization;

namespace Vexo.Utils.LogWriter;

public class EventFormatter : IEventFormatter
{
    public virtual string FormatEvent(LoggedMessageEventArgs loggedMessage)
    {
        // The thread is the one that formats, not the one that logged, which differs when records
        // are replayed elsewhere.
        var head = Format("[{0}] {1} [{2}]", loggedMessage.Timestamp.ToLocalTime(), loggedMessage.Category, Environment.CurrentManagedThreadId);
        var (exception, message) = (loggedMessage.LogException, loggedMessage.Message);
        // AbstractLogWriter asks the same question before it looks for a frame, so the two answers
        // must agree for the method name to be there.
        if (!CanUseStackFrame(exception, loggedMessage.LogSeverity))
            return $"{head}: {message}";
        var method = loggedMessage.StackFrame?.GetMethod();
        head += $" - {loggedMessage.LogSeverity}: {method?.DeclaringType?.FullName}.{method?.Name}: ";
        if (exception == null)
            return head + message;
        var details = FormatException(exception, loggedMessage.LogSeverity);
        // A message "Save failed" with an exception gives "Save failed (IOException: disk full)";
        // without a message the details stand alone.
        return head + (message == null ? details : $"{message} ({details})");
    }

    /// <summary>Plain information does not say where it comes from.</summary>
    public virtual bool CanUseStackFrame(Exception? logException, LogSeverity logSeverity) =>
        logException != null || !logSeverity.Equals(LogSeverity.Info) && !logSeverity.Equals(LogSeverity.Always);

    public virtual string FormatException(Exception exception, LogSeverity logSeverity) =>
        Format("{0}: {1}", exception.GetType().Name, exception.Message);

    private static string Format(string format, params object?[] arguments) => string.Format(CultureInfo.CurrentCulture, format, arguments);
}

/// <summary>Writes errors with their whole trace, and lesser exceptions with those inside them.</summary>
public class ExceptionEventFormatter : EventFormatter
{
    public override string FormatException(Exception exception, LogSeverity logSeverity)
    {
        // Levels above 300 take the full text, which already includes inner exceptions, so only
        // the others need the recursion below.
        if (logSeverity > LogSeverity.Warning)
            return exception.ToString();
        var text = base.FormatException(exception, logSeverity);
        return exception.InnerException is { } inner ? $"{text}\n\t{FormatException(inner, logSeverity)}" : text;
    }
}
