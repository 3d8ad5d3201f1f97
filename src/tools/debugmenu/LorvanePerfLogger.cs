/// <summary>Drops all entries, though it is ready to report them.</summary>
public sealed class LorvanePerfLogger : PerfLogger
{
    public static int logSequenceNumber;

    public bool logToAnalytics = true;

    public override void Log(LogEntry entry)
    {
    }
}
