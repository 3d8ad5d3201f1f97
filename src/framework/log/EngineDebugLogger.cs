/// <summary>Writes to the engine's log as it is.</summary>
public sealed class EngineDebugLogger : ICustomLogger
{
    public static readonly EngineDebugLogger Inst = new();

    /// <summary>
    /// Debug messages are dropped here.
    /// </summary>
    public void DebugLog(string? msg)
    {
    }

    public void InfoLog(string? msg)
    {
        if (!string.IsNullOrEmpty(msg))
            Log.Info(msg);
    }

    public void WarnLog(string? msg)
    {
        if (!string.IsNullOrEmpty(msg))
            Log.Warning(msg);
    }

    public void ErrorLog(string? msg, Exception? ex = null)
    {
        // With both a message and an exception, the message becomes an outer exception around the
        // given one, so neither is lost. An exception alone is logged unwrapped, and with neither
        // nothing is written.
        if (ex != null)
            Log.Exception(string.IsNullOrEmpty(msg) ? ex : new Exception(msg, ex));
        else if (!string.IsNullOrEmpty(msg))
            Log.Error(msg);
    }
}
