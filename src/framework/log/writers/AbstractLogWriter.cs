/*
 * Carries a message from the Log methods to a subclass's WriteMessage and to event listeners. The
 * Log shortcuts lead to LogMessage, which checks the severity, looks up the calling stack frame if
 * the formatter will print it, and builds a record. The second LogMessage formats and writes that
 * record if it may pass, then tells the listeners either way. Opening and closing are announced
 * through a static event shared by all writers; subclasses raise Opened themselves.
 */
using System.Diagnostics;
using Halcyra.Utils.Events;

namespace Vexo.Utils.LogWriter;

public abstract class AbstractLogWriter : ILogWriter, IDisposable
{
    private static readonly Lock FormatterGate = new();
    /// <summary>
    /// Compared as prefixes by IsCaller, so a method called Login is skipped as well, while OpenLog
    /// is not.
    /// </summary>
    private static readonly string[] LoggingMethods = ["Log", "_Log", "WriteLog", "InternalLog"];
    private static IEventFormatter? defaultEventFormatter;

    private readonly Lock gate = new();
    private IEventFormatter? eventFormatter;

    /// <summary>
    /// Leaves BaseSeverity unset, so a subclass that uses this constructor must supply one before
    /// logging: ShouldLog compares against it.
    /// </summary>
    protected AbstractLogWriter() => Enabled = true;

    protected AbstractLogWriter(string name) : this(name, DefaultLogLevel)
    {
    }

    /// <summary>
    /// A threshold of Always, level 1000, is lowered to Error, 400, while Warning, 300, stays as it
    /// is.
    /// </summary>
    protected AbstractLogWriter(string name, LogSeverity baseSeverity, IEventFormatter? eventFormatter = null)
    {
        Enabled = true;
        Name = name;
        // A writer never keeps errors back.
        BaseSeverity = baseSeverity > LogSeverity.Error ? LogSeverity.Error : baseSeverity;
        this.eventFormatter = eventFormatter;
    }

    ~AbstractLogWriter() => Dispose(false);

    /// <summary>Heard when any writer opens or closes.</summary>
    public static event EventHandler<LogWriterEventArgs>? logWriterListeners;

    /// <summary>Heard for each message that was written.</summary>
    public event EventHandler<LoggedMessageEventArgs>? loggedEventListeners;

    /// <summary>Heard for each message, written or not.</summary>
    public event EventHandler<LoggedMessageEventArgs>? allEventListeners;

    public static LogSeverity DefaultLogLevel => LogSeverity.Info;

    public static IEventFormatter DefaultEventFormatter
    {
        get
        {
            lock (FormatterGate)
                return defaultEventFormatter ??= new ExceptionEventFormatter();
        }
    }

    public virtual LogSeverity BaseSeverity { get; set; } = null!;

    /// <summary>
    /// A writer without a formatter adopts the shared default on first reading. This takes
    /// FormatterGate while holding gate, so code under FormatterGate must never wait for gate.
    /// </summary>
    public virtual IEventFormatter EventFormatter
    {
        get
        {
            lock (gate)
                return eventFormatter ??= DefaultEventFormatter;
        }
    }

    public virtual bool Enabled { get; set; }

    public virtual string Name { get; } = "";

    public void Log(string? message, LogSeverity msgLevel) => LogMessage(null, message, msgLevel);

    public void LogDebug(string? message) => LogMessage(null, message, LogSeverity.Debug);

    public void LogWarning(string? message) => LogMessage(null, message, LogSeverity.Warning);

    public void LogError(string? message) => LogMessage(null, message, LogSeverity.Error);

    public virtual void LogMessage(Exception? exception, string? message, LogSeverity msgLevel)
    {
        // A message below the threshold still becomes a record, without a stack frame, because
        // allEventListeners hear of it too.
        var isLogged = ShouldLog(msgLevel);
        // The call stack is looked at only for lines that print it.
        var frame = isLogged && EventFormatter.CanUseStackFrame(exception, msgLevel) ? FindStackFrame() : null;
        LogMessage(new LoggedMessageEventArgs(Name, exception, message, msgLevel, DateTime.UtcNow, frame, isLogged), null);
    }

    public virtual void LogMessage(LoggedMessageEventArgs loggedMessage, IEventFormatter? formatter)
    {
        // Checked again because the record may come from another writer, as in
        // ListLogWriter.Replay. Both must agree: a record marked as not logged stays unwritten
        // even if this writer's threshold is lower.
        var isWritten = loggedMessage.IsLogged && ShouldLog(loggedMessage.LogSeverity);
        if (isWritten)
            WriteMessage((formatter ?? EventFormatter).FormatEvent(loggedMessage), loggedMessage.LogSeverity);
        TellListeners(loggedMessage, isWritten);
    }

    /// <summary>
    /// Goes straight to WriteMessage, past Enabled, the threshold, the formatter and the listeners.
    /// </summary>
    public virtual void WriteLine(string? message) => WriteMessage(message, LogSeverity.Always);

    public virtual void Flush()
    {
    }

    public virtual void Close() => Raise(LogWriterEventType.Closed);

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Equal levels pass: with Info as the base, Info is written and Debug is not.
    /// </summary>
    protected virtual bool ShouldLog(LogSeverity msgLevel) => Enabled && msgLevel >= BaseSeverity;

    protected abstract void WriteMessage(string? message, LogSeverity logSeverity);

    /// <summary>The innermost call that comes from outside the logging.</summary>
    protected virtual StackFrame? FindStackFrame()
    {
        // The two frames left out are this method and the LogMessage that called it; adding a call
        // between them shifts the count.
        var frames = new StackTrace(2, true).GetFrames();
        // Frames run from the innermost outwards, so the first match is the nearest caller; with
        // no match the outermost frame serves.
        return Array.Find(frames, IsCaller) ?? frames.LastOrDefault();
    }

    /// <summary>
    /// The finalizer passes false and so raises no Closed event. Nothing records that Close has
    /// run, so overrides of Close must bear being called again.
    /// </summary>
    protected virtual void Dispose(bool isDirectDispose)
    {
        lock (gate)
            if (isDirectDispose)
                Close();
    }

    protected void SetDefaultEventFormatter(IEventFormatter eventFormatter) => this.eventFormatter = eventFormatter;

    protected void Raise(LogWriterEventType eventType) =>
        EventHelpers.FireEvent(logWriterListeners, this, new LogWriterEventArgs(this, eventType));

    protected void TellListeners(LoggedMessageEventArgs loggedMessage, bool isWritten)
    {
        if (isWritten)
            EventHelpers.FireEvent(loggedEventListeners, this, loggedMessage);
        EventHelpers.FireEvent(allEventListeners, this, loggedMessage);
    }

    /// <summary>
    /// The logging namespace is compared exactly, so a namespace nested below it counts as a
    /// caller. Frames without a method, type or namespace never match.
    /// </summary>
    private static bool IsCaller(StackFrame frame) =>
        frame.GetMethod() is { DeclaringType: { Namespace: { } place } type } method
        && place != typeof(ILogWriter).Namespace
        && place.StartsWith("Vexo", StringComparison.Ordinal)
        && type.Name != "ComponentException"
        && !LoggingMethods.Any(start => method.Name.StartsWith(start, StringComparison.Ordinal));
}
