/// <summary>A window of time in which something is on.</summary>
public interface ITimedEventConfig
{
    bool IsActive();

    bool IsActiveSoon(TimeSpan leeway);

    TimeSpan GetTimeRemaining();

    DateTime StartTimeUTC { get; }

    DateTime EndTimeUTC { get; }
}

/// <summary>Designers write the window in Pacific time; neither of its ends belongs to it. Without a readable end it never opens.</summary>
[Serializable]
public class TimedEventConfig : ITimedEventConfig
{
    public string startTimePST = "";
    public string playEndTimePST = "";
    public string endTimePST = "";

    private (DateTime Start, DateTime End)? window;

    public DateTime StartTimeUTC => Window.Start;

    public DateTime EndTimeUTC => Window.End;

    private (DateTime Start, DateTime End) Window =>
        window ??= (TimeUtils.GetDateTimeFromString(startTimePST), TimeUtils.GetDateTimeFromString(endTimePST));

    public bool IsActive() => CurrentTime.Now() is var now && now > StartTimeUTC && now < EndTimeUTC;

    public bool IsActiveSoon(TimeSpan leeway) => PredictableFeatureUtils.CheckTime(StartTimeUTC, EndTimeUTC, leeway);

    /// <summary>Negative once the window is closed.</summary>
    public TimeSpan GetTimeRemaining() => EndTimeUTC - CurrentTime.Now();
}
