/// <summary>Says how long ago somebody played, in the greatest unit that makes at least two.</summary>
public sealed class PlayerIdleTextFormatter(ICurrentTimeService currentTime, ITextWrapper text) : IPlayerIdleTextFormatter
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;

    public string GetTextForIdleTime(DateTime lastActive)
    {
        var seconds = (long)(currentTime.Now - lastActive).TotalSeconds;
        var (key, unit) = seconds switch
        {
            < 2 * Minute => ("idle_time_active", Minute),
            < 2 * Hour => ("idle_time_minutes", Minute),
            < 2 * Day => ("idle_time_hours", Hour),
            _ => ("idle_time_days", Day),
        };
        return string.Format(text.GetText(key), seconds / unit);
    }
}
