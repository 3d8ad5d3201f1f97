/// <summary>
/// Declares a switch for analytics that callers can read and set.
/// </summary>
[GameService]
public interface ILorvaneToFirebaseAdapter
{
    bool AnalyticsEnabled { get; set; }
}
