/*
 * Sends a custom event when a login or logout starts and another when it ends. Install puts an
 * instance into BrontalIdConfig.Analytics; the four public Track methods differ only in the action
 * and status they pass to the private Track, which builds the event. While AnalyticsEventApi is
 * null, the event is dropped without an error.
 */
using Brontal.Analytics;

public interface IAnalytics
{
    string GameUserId { get; set; }

    void TrackLoginStart();

    void TrackLoginEnd(bool success);

    void TrackLogoutStart();

    void TrackLogoutEnd(bool success);
}

/// <summary>Reports logins and logouts by the SDK. Names and tokens stay out of it.</summary>
public sealed class StandardAnalytics : IAnalytics
{
    private const string EventNameIdentityActions = "sys.brontal_identity";

    /// <summary>
    /// Track doesn't read this, so the events sent here don't carry the id.
    /// </summary>
    public string GameUserId { get; set; } = "";

    public static void Install() => BrontalIdConfig.Analytics = new StandardAnalytics();

    public void TrackLoginStart() => Track("login", "pending");

    public void TrackLoginEnd(bool success) => Track("login", Outcome(success));

    public void TrackLogoutStart() => Track("logout", "pending");

    public void TrackLogoutEnd(bool success) => Track("logout", Outcome(success));

    private static string Outcome(bool success) => success ? "success" : "error";

    private static void Track(string action, string status) => AnalyticsPackage.AnalyticsEventApi?.TrackCustomEvent(
        EventType.Custom, EventNameIdentityActions,
        new() { ["provider"] = "OKTA", ["action"] = action, ["source"] = "client", ["status"] = status }, EventPriority.Medium);
}
