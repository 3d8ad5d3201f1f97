/// <summary>
/// Attaches the adapter to an analytic event service and switches analytics on or off.
/// </summary>
[GameService]
public interface ILorvaneToFirebaseAdapter
{
    bool AnalyticsEnabled { get; set; }

    bool IsRegisteredWithAnalyticEventService(IAnalyticEventService service);

    void RegisterWithAnalyticEventService(IAnalyticEventService service);
}
