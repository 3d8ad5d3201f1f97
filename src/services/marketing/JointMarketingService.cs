/*
 * Passes purchases, ad revenue, game events and player ids on to the service's own analytics, the
 * attribution vendor and SKAdNetwork, and keeps track of the session. Before Initialize, calls to
 * the vendor and SKAdNetwork wait in a list here, while the analytics hold back their own events.
 * Initialize begins the session, sends what has waited and starts a check that repeats every
 * minute. Pausing and resuming check the session too, and all of them share the stored time of
 * last activity.
 */
using System.Collections;
using System.Globalization;
using Brontal.Attribution;
using Halcyra.SkAdNetwork;

namespace Halcyra.JointMarketing;

/// <summary>What the partners hear before <see cref="Initialize"/> waits for it, in order.</summary>
public sealed class JointMarketingService : IJointMarketingService, IDisposable
{
    private const float SecondsBetweenChecks = 60;

    private readonly IUpdateMgrService updateMgr;
    private readonly IApplicationEvents appEvents;
    private readonly JointMarketingServiceSettings settings = JointMarketingServiceSettings.GetOrCreateSettings();
    private readonly JointMarketingData data = new();
    private readonly JointMarketingAnalytics analytics;
    private readonly DeepLinks deepLinks;
    /// <summary>
    /// Null once Initialize has got that far; from then on calls go straight out.
    /// </summary>
    private List<Action>? waiting = [];
    private SKAdNetworkService? skAdNetwork;
    private bool isBegun;
    private bool isDisposed;

    public JointMarketingService(IJointMarketingNetwork network, IUpdateMgrService updateMgr, IApplicationEvents appEvents)
    {
        (this.updateMgr, this.appEvents) = (updateMgr, appEvents);
        // Made before deepLinks, whose links are reported through it as soon as they come.
        analytics = new JointMarketingAnalytics(network, data);
        deepLinks = new DeepLinks(ReportLink);
        appEvents.ApplicationPaused += HandlePause;
        appEvents.ApplicationResumed += HandleResume;
    }

    public IDeepLinks DeepLinks => deepLinks;

    /// <summary>Once, whatever comes of it.</summary>
    public void Initialize(string configName, bool enableDebugLogging)
    {
        if (isBegun)
            throw new InvalidOperationException("The JointMarketingService is already being intialized");
        // Set before the lookup, so a call that fails on an unknown name can't be repeated.
        isBegun = true;
        analytics.Initialize(settings.configs.GetValueOrDefault(configName) ?? throw new KeyNotFoundException($"Configuration {configName} not found!"), BeginSession);
        // Must exist before the waiting calls run, or the purchases and ad revenue among them
        // would silently not be counted.
        if (settings.skAdNetwork.enabled)
            skAdNetwork = new SKAdNetworkService(settings.skAdNetwork, analytics, TimeProvider.System);
        var early = waiting ?? [];
        // Cleared first, so that whatever these calls send goes out at once and doesn't grow the
        // list while it is walked.
        waiting = null;
        early.ForEach(static send => Guard.Run(send));
        // Ids set before now were only remembered, so the vendor hears of them here.
        TellWhoPlays();
        updateMgr.StartSequence(FollowSession());
    }

    public void SetSyntheticId(string id)
    {
        if (analytics.SyntheticId == id)
            return;
        analytics.SyntheticId = id;
        analytics.Send("identity", "set_synthetic_id", id);
        TellWhoPlays();
    }

    public void SetAppUserId(string id)
    {
        if (analytics.AppUserId == id)
            return;
        analytics.AppUserId = id;
        analytics.Send("identity", "set_app_user_id", id);
        TellWhoPlays();
    }

    public void ReportInAppPurchase(string productId, string transactionId, string analyticsAction, float dollars, bool isFirst)
    {
        // The null keeps its place: a later purchase leaves p_str_04 out, and the dollars are
        // p_float_01 either way.
        analytics.Send("revenue", "iap", productId, transactionId, analyticsAction, isFirst ? "first_purchase" : null, dollars);
        var values = new Dictionary<string, string>
        {
            ["af_currency"] = "USD", ["af_revenue"] = Text(dollars), ["af_receipt_id"] = transactionId, ["sku"] = productId, ["iap_type"] = analyticsAction,
        };
        // The vendor hears of a first purchase twice, under this name and as af_purchase, with the
        // same values.
        if (isFirst)
            Tell("first_purchase", values);
        Tell("af_purchase", values);
        OnceBegun(() => skAdNetwork?.OnConfirmedPurchase(dollars));
    }

    /// <summary>The partner takes none of these; his part for them is missing.</summary>
    public void ReportAdRevenue(JointMarketingAdRevenue adRevenue)
    {
        analytics.Send("revenue", "ad_revenue", adRevenue.RevenueAmount, adRevenue.MonetizationNetwork, $"{adRevenue.MediationNetwork}",
            $"{adRevenue.AdvertType}", adRevenue.Placement == "" ? "undefined" : adRevenue.Placement);
        OnceBegun(() => skAdNetwork?.OnConfirmedAdRevenue(adRevenue.RevenueAmount));
    }

    public void ReportEvent(IDictionary<string, object?> values)
    {
        // Only the first mapping that matches counts, and an event without one is dropped.
        if (isDisposed || settings.eventMappings.Find(one => one.Matches(values, data.HoursSinceInstall)) is not { } mapping)
            return;
        var numbers = mapping.NumbersOf(values);
        // The numbers are long, so they become p_int_01, p_int_02 and so on. One that the event
        // lacks leaves no gap, and those after it move up.
        analytics.Send("app_event", mapping.eventName, [.. numbers.Values.Select(static number => (object)number)]);
        Tell(mapping.eventName, numbers.ToDictionary(static one => one.Key, static one => Text(one.Value)));
    }

    public void Dispose()
    {
        isDisposed = true;
        deepLinks.Dispose();
        appEvents.ApplicationPaused -= HandlePause;
        appEvents.ApplicationResumed -= HandleResume;
    }

    private static string Text(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    private static string OrNone(string id, string none) => id == "" ? none : id;

    private void Tell(string eventName, IReadOnlyDictionary<string, string> values) =>
        OnceBegun(() => AttributionVendor.Instance.SendEvent(eventName, values));

    private void OnceBegun(Action send)
    {
        if (waiting == null)
            send();
        else
            waiting.Add(send);
    }

    /// <summary>
    /// Does nothing before Initialize. An empty user id isn't sent, but the other two ids go as a
    /// pair, with a placeholder for an empty one.
    /// </summary>
    private void TellWhoPlays()
    {
        if (waiting != null)
            return;
        if (analytics.AppUserId != "")
            AttributionVendor.Instance.SetCustomerUserId(analytics.AppUserId);
        AttributionVendor.Instance.SetAdditionalData(new Dictionary<string, string>
        {
            ["installId"] = OrNone(data.InstallId, "no_install_id"), ["syntheticId"] = OrNone(analytics.SyntheticId, "no_synthetic_id"),
        });
    }

    /// <summary>
    /// The nulls hold places: the status is p_str_01, the campaign p_str_04, the link's value
    /// p_str_07 and the media source p_str_09.
    /// </summary>
    private void ReportLink(IJointMarketingOneLink link) => analytics.Send("deeplink", "received", $"{link.Status}", null, link.IsDeferred ? "deferred" : "normal",
        link.Campaign, null, null, link.DeepLinkValue, null, link.MediaSource);

    private IEnumerator FollowSession()
    {
        while (!isDisposed)
        {
            yield return SecondsBetweenChecks;
            CheckSession();
            skAdNetwork?.Update();
        }
    }

    /// <summary>
    /// The analytics call this before their waiting events, so that those carry a session id. The
    /// check comes first for the same reason: the foreground event belongs to the session it may
    /// start.
    /// </summary>
    private void BeginSession()
    {
        CheckSession();
        analytics.Send("session", "app_foreground", "boot");
        if (data.IsNewInstall)
            analytics.Send("identity", "new_install_id", data.InstallId);
    }

    /// <summary>
    /// Goes on with the session or starts a new one, by the time since the last activity. If
    /// inactiveAfterMinutes were 30, a gap of 10 minutes would only move the time forward, and one
    /// of 45 would start a session.
    /// </summary>
    private void CheckSession()
    {
        if (data.MinutesSinceActive <= settings.inactiveAfterMinutes)
        {
            data.UpdateLastSessionActiveTime();
            return;
        }
        // Comes before the event, which thus carries the new session's id.
        data.StartSession();
        analytics.Send("session", "start_session");
    }

    private void HandlePause()
    {
        if (!isBegun)
            return;
        // Also stores the present time, from which the check at resuming measures how long the
        // player was away.
        CheckSession();
        analytics.Send("session", "app_background");
    }

    private void HandleResume()
    {
        if (!isBegun)
            return;
        // After a long absence the new session starts here, before the foreground event is sent.
        CheckSession();
        analytics.Send("session", "app_foreground", "resume");
    }
}
