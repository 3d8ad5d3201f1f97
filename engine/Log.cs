namespace Engine;

public enum LogType
{
    Error,
    Assert,
    Warning,
    Log,
    Exception,
}

/// <summary>One line of the engine's log, as its listeners see it.</summary>
public readonly record struct LogEntry(LogType Type, string Message, string StackTrace, object? Context);

/// <summary>The engine's own log. Any thread may write; entries reach the sinks in the order of writing.</summary>
public static class Log
{
    private static readonly Lock Gate = new();

    [ThreadStatic]
    private static bool delivering;

    /// <summary>Entries of a weaker type than this are dropped; see <see cref="Passes"/>.</summary>
    public static LogType Filter { get; set; } = LogType.Log;

    /// <summary>Heard on the writing thread, at once. What a listener logs meanwhile is written but not raised again.</summary>
    public static event Action<LogEntry>? Written;

    /// <summary>Where lines finally go; the desktop program points it at the console and the log file.</summary>
    public static Action<LogEntry> Sink { get; set; } = entry => Console.Error.WriteLine(Format(entry));

    public static void Info(object? message, object? context = null) => Write(LogType.Log, message, context);

    public static void Warning(object? message, object? context = null) => Write(LogType.Warning, message, context);

    public static void Error(object? message, object? context = null) => Write(LogType.Error, message, context);

    public static void Exception(Exception exception, object? context = null) =>
        Deliver(new LogEntry(LogType.Exception, $"{exception.GetType().Name}: {exception.Message}", exception.ToString(), context));

    public static string Format(LogEntry entry) => entry.Type switch
    {
        LogType.Log => entry.Message,
        // An exception may carry a message of its own around the trace of another.
        LogType.Exception when !entry.StackTrace.Contains(entry.Message) => $"exception: {entry.Message}{Environment.NewLine}{entry.StackTrace}",
        LogType.Exception => $"exception: {entry.StackTrace}",
        _ => $"{entry.Type.ToString().ToLowerInvariant()}: {entry.Message}",
    };

    private static void Write(LogType type, object? message, object? context) =>
        Deliver(new LogEntry(type, message?.ToString() ?? "null", "", context));

    private static void Deliver(LogEntry entry)
    {
        if (!Passes(entry.Type))
            return;
        lock (Gate)
            Sink(entry);
        if (delivering)
            return;
        delivering = true;
        try
        {
            Written?.Invoke(entry);
        }
        finally
        {
            delivering = false;
        }
    }

    /// <summary>Exceptions always pass; the others by rank: errors before warnings before plain lines.</summary>
    public static bool Passes(LogType type) => type == LogType.Exception || type <= Filter;
}
