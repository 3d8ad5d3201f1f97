namespace Tests;

/// <summary>A clock that says what a test wants.</summary>
internal sealed class SetClock(DateTimeOffset now) : TimeProvider
{
    public DateTimeOffset Now { get; set; } = now;

    public override DateTimeOffset GetUtcNow() => Now;

    /// <summary>So much time passes for everybody, also for the running game.</summary>
    public void Pass(TimeSpan time)
    {
        Now += time;
        CurrentTime.Inst.SetServerTime(Now.ToUnixTimeMilliseconds() / 1000.0);
    }
}
