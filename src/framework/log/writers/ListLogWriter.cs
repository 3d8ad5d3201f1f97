/*
 * Buffers log records in memory and later replays them, in order, into another writer. Both ways
 * in, LogMessage and WriteLine, are overridden to add to the list, so nothing is formatted and the
 * message listeners stay silent.
 */
namespace Vexo.Utils.LogWriter;

/// <summary>Keeps every record until another writer can take them.</summary>
public class ListLogWriter : AbstractLogWriter
{
    private List<LoggedMessageEventArgs>? events;

    public ListLogWriter(string name) : base(name, LogSeverity.Info) => Raise(LogWriterEventType.Opened);

    public List<LoggedMessageEventArgs> EventList => events ??= [];

    /// <summary>
    /// Records below Info are kept too, but marked as not logged, and that mark stays with them on
    /// replay.
    /// </summary>
    public override void LogMessage(LoggedMessageEventArgs loggedMessage, IEventFormatter? formatter) => EventList.Add(loggedMessage);

    public override void WriteLine(string? message) => EventList.Add(new LoggedMessageEventArgs(message));

    /// <summary>Hands all records over and forgets them; if that fails, they are kept.</summary>
    public void Replay(ILogWriter logWriter)
    {
        // The target must be a different writer, since adding to the list while it is being walked
        // throws. A missing category marks a plain line.
        foreach (var record in EventList)
            if (string.IsNullOrEmpty(record.Category))
                logWriter.WriteLine(record.Message);
            else
                logWriter.LogMessage(record, logWriter.EventFormatter);
        // Reached only after the last record; a replay that broke off halfway starts again from
        // the first one.
        Clear();
    }

    public void Clear() => EventList.Clear();

    /// <summary>
    /// Unreplayed records are lost here, so Replay has to come first.
    /// </summary>
    public override void Close()
    {
        Clear();
        base.Close();
    }

    protected override void WriteMessage(string? message, LogSeverity logSeverity)
    {
    }
}
