using System.Diagnostics;

namespace Engine;

public enum LogType
{
    Error,
    Assert,
    Warning,
    Log,
    Exception,
}

/// <summary>How much a line tells of where it was written.</summary>
public enum LineOrigin
{
    None,

    /// <summary>The methods that led there.</summary>
    Methods,

    /// <summary>Their files and lines, too.</summary>
    Full,
}

/// <summary>One line of the engine's log, as its listeners see it.</summary>
public readonly record struct LogEntry(LogType Type, string Message, string StackTrace, object? Context);

/// <summary>The engine's own log. Any thread may write; entries reach the sinks in the order of writing.</summary>
public static class Log
{
    private static readonly Lock Gate = new();
    private static readonly LineOrigin[] Origins = new LineOrigin[Enum.GetValues<LogType>().Length];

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

    /// <summary>One that was never thrown doesn't know where it comes from.</summary>
    public static void Exception(Exception exception, object? context = null)
    {
        var trace = exception.StackTrace == null && OriginOf(LogType.Exception) is { Length: > 0 } origin ? $"{exception}{Environment.NewLine}{origin}" : exception.ToString();
        Deliver(new LogEntry(LogType.Exception, $"{exception.GetType().Name}: {exception.Message}", trace, context));
    }

    public static LineOrigin GetOrigin(LogType type) => Origins[(int)type];

    public static void SetOrigin(LogType type, LineOrigin origin) => Origins[(int)type] = origin;

    public static string Format(LogEntry entry) => entry.Type switch
    {
        LogType.Log when entry.StackTrace.Length == 0 => entry.Message,
        // An exception may carry a message of its own around the trace of another.
        LogType.Exception when !entry.StackTrace.Contains(entry.Message) => $"exception: {entry.Message}{Environment.NewLine}{entry.StackTrace}",
        LogType.Exception => $"exception: {entry.StackTrace}",
        _ => $"{entry.Type.ToString().ToLowerInvariant()}: {entry.Message}{(entry.StackTrace.Length > 0 ? Environment.NewLine : "")}{entry.StackTrace}",
    };

    private static void Write(LogType type, object? message, object? context)
    {
        if (Passes(type))
            Deliver(new LogEntry(type, message?.ToString() ?? "null", OriginOf(type), context));
    }

    /// <summary>Without the methods of the log itself.</summary>
    private static string OriginOf(LogType type) =>
        GetOrigin(type) is var origin and not LineOrigin.None ? new StackTrace(3, origin == LineOrigin.Full).ToString().TrimEnd() : "";

    private static void Deliver(LogEntry entry)
    {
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
