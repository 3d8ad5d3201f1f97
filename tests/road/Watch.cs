namespace Tests.Road;

/// <summary>Shows another day, and goes on from there.</summary>
internal sealed class Watch(int year, int month, int day) : TimeProvider
{
    public TimeSpan Ahead { get; set; } = new DateTime(year, month, day, 20, 0, 0, DateTimeKind.Utc) - DateTime.UtcNow;

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.UtcNow + Ahead;

    /// <summary>So much time passes for everybody, also for the running game.</summary>
    public void Pass(TimeSpan time)
    {
        Ahead += time;
        CurrentTime.Inst.SetServerTime(GetUtcNow().ToUnixTimeMilliseconds() / 1000.0);
    }
}
