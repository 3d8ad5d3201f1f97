/// <summary>The clock that all timed features read: the server's time as far as it is known, always UTC.</summary>
public static class CurrentTime
{
    private const long TICKS_PER_SECOND = TimeSpan.TicksPerSecond;

    private static ICurrentTimeService? currentTimeService;

    public static ICurrentTimeService Inst
    {
        get
        {
            currentTimeService = Locator.Inst.GetService<ICurrentTimeService>() ?? currentTimeService;
            return currentTimeService!;
        }
    }

    public static long CurrentSecond => TicksToSeconds(Now().Ticks);

    public static bool IsSynched() => Inst.IsSynched;

    public static DateTime Now() => Inst.Now;

    public static DateTime NowUTC() => Inst.NowUTC;

    public static long TicksToSeconds(long ticks) => ticks / TICKS_PER_SECOND;
}
