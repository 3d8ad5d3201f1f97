using Brontal.Analytics;

public interface IAnalytics
{
    string GameUserId { get; set; }

    void TrackLoginStart();

    void TrackLoginEnd(bool success);
}

/// <summary>Reports logins by the SDK. Names and tokens stay out of it.</summary>
public sealed class StandardAnalytics : IAnalytics
{
    private const string EventNameIdentityActions = "sys.brontal_identity";

    public string GameUserId { get; set; } = "";

    public static void Install() => BrontalIdConfig.Analytics = new StandardAnalytics();

    public void TrackLoginStart() => Track("pending");

    public void TrackLoginEnd(bool success) => Track(success ? "success" : "error");

    private static void Track(string status) => AnalyticsPackage.AnalyticsEventApi?.TrackCustomEvent(
        EventType.Custom, EventNameIdentityActions,
        new() { ["provider"] = "OKTA", ["action"] = "login", ["source"] = "client", ["status"] = status }, EventPriority.Medium);
}
