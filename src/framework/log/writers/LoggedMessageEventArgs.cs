using System.Diagnostics;

namespace Vexo.Utils.LogWriter;

/// <summary>The record of one logged message.</summary>
public class LoggedMessageEventArgs : EventArgs
{
    /// <summary>A plain line, which is always written.</summary>
    public LoggedMessageEventArgs(string? message)
    {
        Message = message;
        LogSeverity = LogSeverity.Always;
    }

    public LoggedMessageEventArgs(string? category, Exception? logException, string? message, LogSeverity logSeverity, DateTime timestamp,
        StackFrame? stackFrame, bool isLogged, object? customEventData = null)
    {
        Category = category;
        LogException = logException;
        Message = message;
        LogSeverity = logSeverity;
        Timestamp = timestamp;
        StackFrame = stackFrame;
        IsLogged = isLogged;
        CustomEventData = customEventData;
    }

    /// <summary>The name of the writer.</summary>
    public string? Category { get; }

    /// <summary>In UTC.</summary>
    public DateTime Timestamp { get; }

    public string? Message { get; }

    public Exception? LogException { get; }

    public LogSeverity LogSeverity { get; }

    public object? CustomEventData { private get; set; }

    public StackFrame? StackFrame { get; }

    /// <summary>Whether the writer lets messages of this severity through.</summary>
    public bool IsLogged { get; }

    public bool HasException => LogException != null;
}
