namespace Vexo.Utils.LogWriter;

/// <summary>Decides by severity whether a message is written, and in which form.</summary>
public interface ILogWriter
{
    LogSeverity BaseSeverity { get; }

    IEventFormatter EventFormatter { get; }

    void Log(string? message, LogSeverity msgLevel);

    void LogDebug(string? message);

    void LogWarning(string? message);

    void LogError(string? message);

    /// <summary>Writes a record that is made already; without a formatter the writer's own serves.</summary>
    void LogMessage(LoggedMessageEventArgs loggedMessage, IEventFormatter? formatter);

    void WriteLine(string? message);

    void Flush();

    void Close();
}

public interface IEventFormatter
{
    string FormatEvent(LoggedMessageEventArgs loggedMessage);

    /// <summary>Whether a line of this kind names the place that wrote it.</summary>
    bool CanUseStackFrame(Exception? logException, LogSeverity logSeverity);
}
