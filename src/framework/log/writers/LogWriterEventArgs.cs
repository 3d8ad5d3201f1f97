/*
 * Tells listeners which writer opened or closed; AbstractLogWriter.Raise creates the arguments
 * with itself as writer.
 */
namespace Vexo.Utils.LogWriter;

public enum LogWriterEventType
{
    Opened,
    Closed,
}

public sealed class LogWriterEventArgs(ILogWriter logWriter, LogWriterEventType eventType) : EventArgs
{
    public readonly ILogWriter logWriter = logWriter;
    public readonly LogWriterEventType eventType = eventType;
}
