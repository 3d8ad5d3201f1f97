/*
 * Follows game events through JointMarketingService to the two places that hear of them, a
 * marketing network and an attribution partner. Network and Partner are recording doubles; Partner
 * replaces the static AttributionVendor.Instance while a test runs. What is reported before
 * Initialize has to wait and then go out in order, so the tests report first and initialize
 * afterwards. Events are written as short texts that the Event helper turns into dictionaries.
 */
using Brontal.Attribution;
using Halcyra.JointMarketing;
using Tests.Framework;

namespace Tests.Sdk;

public sealed class MarketingTests : IDisposable
{
    /// <summary>
    /// The level stands last and empty so that a row can append its number: Level + "3" ends in
    /// "level=3".
    /// </summary>
    private const string Level = "event_name=level_event action=unlocked track=0 level=";

    private readonly string before = Application.DataFolder;
    private readonly GameHost host;
    private readonly Partner partner = new();

    public MarketingTests()
    {
        Application.DataFolder = Directory.CreateTempSubdirectory("marketing").FullName;
        GameContent.Open();
        host = new GameHost();
        AttributionVendor.Instance = partner;
    }

    /// <summary>
    /// The temporary folder is removed while Application.DataFolder still names it. Restoring the
    /// setting first would delete the earlier folder instead.
    /// </summary>
    public void Dispose()
    {
        host.Dispose();
        AttributionVendor.Instance = new AttributionVendor();
        TestFolder.Remove(Application.DataFolder);
        Application.DataFolder = before;
    }

    /// <summary>
    /// Unlocking level 3 counts as beating level 2, and the first-day event is lost between 23.4
    /// and 23.5 hours. The same unlocking on track 2 matches nothing, and neither does a club event
    /// without its success value. "Won" matches here as "won" does below, so case does not matter.
    /// </summary>
    [Theory]
    [InlineData(Level + "3", 23.4, "d1_beat_level_2")]
    [InlineData(Level + "3", 23.5, null)]
    [InlineData(Level + "6", 5000, "beat_level_5")]
    [InlineData("event_name=level_event action=unlocked track=2 level=6", 0, null)]
    [InlineData("event_name=level_event action=Won track=0 level=12", 0, "af_level_achieved")]
    [InlineData("event_name=ui_events action=clubs_create value_varchar2=create_success", 150, "d7_club_join")]
    [InlineData("event_name=ui_events action=clubs_create", 0, null)]
    public void The_partner_hears_of_few_events(string said, double hours, string? name)
    {
        var settings = JointMarketingServiceSettings.GetOrCreateSettings();
        // Find takes the first mapping that matches, so the order of the settings decides when
        // several would.
        Assert.Equal((27, name), (settings.eventMappings.Count, settings.eventMappings.Find(one => one.Matches(Event(said), hours))?.eventName));
    }

    /// <summary>The first thing that anybody hears of a run is its session.</summary>
    [Fact]
    public void Whatever_was_reported_early_belongs_to_a_session_and_may_lack_its_number()
    {
        var network = new Network();
        using var service = new JointMarketingService(network, UpdateMgr.Inst, new GameObject("Events").AddComponent<ApplicationEvents>());
        service.ReportEvent(Event("event_name=level_event action=won track=0"));
        service.ReportEvent(Event("event_name=level_event action=won track=0 level=12"));
        service.Initialize("Android-Release", false);
        // Initialize puts three events of its own ahead of the two that were waiting.
        Assert.Equal(["start_session", "app_foreground", "new_install_id", "af_level_achieved", "af_level_achieved"], network.Heard.Select(static one => one["event_name"]));
        // The text "12" arrives as a long. The event without a level is still sent, and
        // GetValueOrDefault gives null whether its number is absent or null.
        Assert.Equal([null, 12L], network.Heard[3..].Select(static one => one.GetValueOrDefault("p_int_01")));
        Assert.Single(network.Heard.Select(static one => one["session_id"]).Distinct());
    }

    [Fact]
    public void What_is_reported_too_early_is_sent_in_order_and_links_outlive_the_service()
    {
        var events = new GameObject("Events").AddComponent<ApplicationEvents>();
        using (var service = new JointMarketingService(new JointMarketingNoNetwork(), UpdateMgr.Inst, events))
        {
            service.ReportInAppPurchase("coins", "t1", "iap", 4.99f, true);
            service.ReportEvent(Event("event_name=level_event action=won track=0 level=12"));
            service.SetAppUserId("somebody");
            Assert.Empty(partner.Heard);
            service.Initialize("Android-Release", false);
            // One purchase gives two events, the first with its own name. The user id was set last
            // and is also passed on last.
            Assert.Equal(["first_purchase 4.99", "af_purchase 4.99", "af_level_achieved 12", "is somebody"], partner.Heard);
            Assert.Throws<InvalidOperationException>(() => service.Initialize("Android-Release", false));
            // The first link's value arrives decoded, with %20 as a space. The second has another
            // host and must not appear in the list.
            partner.OpenLink(new Uri("https://go.lorvane.example/x?deep_link_value=cid.gift%201&c=summer"));
            partner.OpenLink(new Uri("https://elsewhere.example/x?deep_link_value=cid.gift2"));
        }
        // This service is never initialized and was created after the links were opened, so it can
        // only know the link from what was kept.
        using var next = new JointMarketingService(new JointMarketingNoNetwork(), UpdateMgr.Inst, events);
        Assert.Equal("cid.gift 1", Assert.Single(next.DeepLinks.GetList()).DeepLinkValue);
    }

    /// <summary>
    /// Values stay strings. A part without "=" or a repeated key throws, and a value cannot contain
    /// a space or "=".
    /// </summary>
    private static Dictionary<string, object?> Event(string said) =>
        said.Split(' ').Select(static part => part.Split('=')).ToDictionary(static pair => pair[0], static pair => (object?)pair[1]);

    private sealed class Network : IJointMarketingNetwork
    {
        public List<IReadOnlyDictionary<string, object?>> Heard { get; } = [];

        public void ReportEvent(IReadOnlyDictionary<string, object?> marketingEvent) => Heard.Add(marketingEvent);
    }

    /// <summary>
    /// Links, id and version go through a real AttributionVendor, so links are handled as usual,
    /// while events and user ids are only recorded.
    /// </summary>
    private sealed class Partner : IAttributionVendor
    {
        private readonly AttributionVendor usual = new();

        public event Action<IJointMarketingOneLink> DeepLinkReceived
        {
            add => usual.DeepLinkReceived += value;
            remove => usual.DeepLinkReceived -= value;
        }

        public List<string> Heard { get; } = [];

        public string Id => usual.Id;

        public string SdkVersion => usual.SdkVersion;

        public void OpenLink(Uri link) => usual.OpenLink(link);

        public void SetCustomerUserId(string userId) => Heard.Add($"is {userId}");

        public void SetAdditionalData(IReadOnlyDictionary<string, string> customData)
        {
        }

        public void SetSharing(bool isAllowed)
        {
        }

        public void SendEvent(string eventName, IReadOnlyDictionary<string, string> values) =>
            Heard.Add($"{eventName} {values.GetValueOrDefault("af_revenue") ?? values["af_level"]}");
    }
}
