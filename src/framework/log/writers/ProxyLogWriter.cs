/*
 * Forwards log records to an optional inner writer and produces no output of its own. LogMessage
 * runs the inherited handling first and then hands the same record on, while Flush goes straight
 * to the inner writer; both skip that step when none is set. NullLogWriter replaces LogMessage, so
 * it tells listeners but neither formats nor forwards.
 */
namespace Vexo.Utils.LogWriter;

/// <summary>Tells its listeners and passes every record on to another writer, if it has one.</summary>
public class ProxyLogWriter : AbstractLogWriter
{
    public ProxyLogWriter(string name, LogSeverity logSeverity) : base(name, logSeverity)
    {
        SetDefaultEventFormatter(new ExceptionEventFormatter());
        Raise(LogWriterEventType.Opened);
    }

    public ILogWriter? BaseLogWriter { get; set; }

    public override void LogMessage(LoggedMessageEventArgs loggedMessage, IEventFormatter? formatter)
    {
        base.LogMessage(loggedMessage, formatter);
        // Hands on this writer's own EventFormatter; the formatter argument goes to the base call
        // alone.
        BaseLogWriter?.LogMessage(loggedMessage, EventFormatter);
    }

    public override void Flush() => BaseLogWriter?.Flush();

    public override void Close()
    {
        // The inner writer is let go here, not closed or flushed.
        BaseLogWriter = null;
        base.Close();
    }

    protected override void WriteMessage(string? message, LogSeverity logSeverity)
    {
    }
}

/// <summary>Writes nothing, but tells its listeners.</summary>
public class NullLogWriter : ProxyLogWriter
{
    public static readonly NullLogWriter Default = new();

    public NullLogWriter() : this("(logwriter/null)", LogSeverity.Info)
    {
    }

    public NullLogWriter(string name, LogSeverity baseSeverity) : base(name, baseSeverity)
    {
    }

    /// <summary>Formats nothing either.</summary>
    public override void LogMessage(LoggedMessageEventArgs loggedMessage, IEventFormatter? formatter) =>
        TellListeners(loggedMessage, loggedMessage.IsLogged && ShouldLog(loggedMessage.LogSeverity));
}
