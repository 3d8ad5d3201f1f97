/// <summary>A window of time in which something is on.</summary>
public interface ITimedEventConfig
{
    bool IsActive();

    bool IsActiveSoon(TimeSpan leeway);

    TimeSpan GetTimeRemaining();

    DateTime StartTimeUTC { get; }

    DateTime EndTimeUTC { get; }
}

[NotBuilt]
public partial class TimedEventConfig : ITimedEventConfig
{
    public string startTimePST = "";
    public string playEndTimePST = "";
    public string endTimePST = "";

    /// <summary>
    /// Gives DateTime.MinValue whatever the PST strings hold, as the end time does too.
    /// </summary>
    public DateTime StartTimeUTC => default;

    public DateTime EndTimeUTC => default;

    /// <summary>
    /// Callers see an event that is neither on nor soon to be on, with TimeSpan.Zero remaining.
    /// </summary>
    public bool IsActive() => false;

    public bool IsActiveSoon(TimeSpan leeway) => false;

    public TimeSpan GetTimeRemaining() => default;
}
