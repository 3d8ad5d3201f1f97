namespace Vexo.Utils.LogWriter;

/// <summary>The one writer that components log to.</summary>
public static class ComponentLog
{
    private static readonly Lock Gate = new();
    private static ILogWriter? logWriter;

    /// <summary>Another writer closes the one before.</summary>
    public static ILogWriter ComponentLogWriter
    {
        set
        {
            lock (Gate)
            {
                if (Equals(value, logWriter))
                    return;
                logWriter?.Close();
                logWriter = value;
            }
        }
    }
}
