/*
 * Checks which ads may be shown, what floor price a bid must beat, how networks are named and how
 * requests are written. Each test puts JSON rules into an in-memory remote config, builds the SDK
 * object on top of it and compares its answer. The constructor registers that config with the
 * service factory, so it has to come before any rule is asked for. Frequency caps get a clock that
 * the test turns by hand and background work that runs at once, so no test waits for real time or
 * another thread.
 */
using Brontal;
using Brontal.Ads;
using Brontal.FrequencyCapping;
using Brontal.RemoteConfig;
using Tests.Framework;

namespace Tests.Sdk;

/// <summary>What may be shown, how often, and what a bid must pay.</summary>
public sealed class AdRuleTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so host and config carry nothing over
    /// from one case to the next.
    /// </summary>
    private readonly GameHost game = new();
    private readonly TypedConfig config = new();

    public AdRuleTests()
    {
        GameContent.Open();
        // The tests add their properties to this same instance later; that works because
        // GetConfigType searches the list anew at each call.
        BrontalServiceFactory.Register<IDynamicRemoteConfigApi>(config);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A setting of the wrong kind, such as "no" for a boolean or an array for the object, refuses
    /// nothing. With a list of 3 and 5, opportunity 4 is refused, yet -1 passes. With one ad per 3
    /// opportunities 7 passes and 6 does not, which fits counting 1, 4, 7. Where both settings are
    /// given both must agree: 6 is in the list, but the interval still refuses it.
    /// </summary>
    [Theory]
    [InlineData("{}", 4, null)]
    [InlineData("""{"enabled":false}""", 4, "AD_DISABLED")]
    [InlineData("""{"enabled":"no"}""", 4, null)]
    [InlineData("[]", 4, null)]
    [InlineData("""{"opportunities":[3,5]}""", 4, "EXCLUDED_OPPORTUNITY")]
    [InlineData("""{"opportunities":[3,5]}""", 3, null)]
    [InlineData("""{"opportunities":[3,5]}""", -1, null)]
    [InlineData("""{"opportunitiesPerAd":3}""", 7, null)]
    [InlineData("""{"opportunitiesPerAd":3}""", 6, "EXCLUDED_OPPORTUNITY")]
    [InlineData("""{"opportunities":[4,6],"opportunitiesPerAd":3}""", 6, "EXCLUDED_OPPORTUNITY")]
    public void Opportunities_are_counted(string supply, int opportunity, string? refusal)
    {
        config.Add("AdsSupplyConfig", "properties", supply, "type_rewarded", "placement_chest");
        var rules = new Eligibility(NewCaps(new TurnedClock()));
        Assert.Equal(refusal, rules.FindRefusal(AdType.REWARDED, new Placement("chest") { Opportunity = opportunity })?.ToString());
        // The rule carries the tag of the chest, so the same opportunity at another placement must
        // stay free.
        Assert.Null(rules.FindRefusal(AdType.REWARDED, new Placement("elsewhere") { Opportunity = opportunity }));
    }

    [Fact]
    public void Three_a_day_hold_over_a_restart_and_for_one_player()
    {
        // The second rule would refuse the second impression if it counted. Three are expected to
        // pass, so a unit in lower case must leave its rule without effect.
        config.Add(
            "AdsSupplyConfig", "properties",
            """{"cappingRules":[{"impressions":3,"period":1,"unit":"DAY"},{"impressions":1,"period":1,"unit":"day"}]}""", "placement_chest");
        var (clock, chest) = (new TurnedClock(), new Placement("chest"));
        var rules = new Eligibility(NewCaps(clock));
        // Impressions fall at 10, 11 and 12 o'clock, each asked for before it is counted, so the
        // third is still allowed and only a fourth is refused.
        for (var hour = 10; hour < 13; hour++)
        {
            clock.Now = new DateTime(2026, 5, 4, hour, 0, 0, DateTimeKind.Utc);
            Assert.Null(rules.FindRefusal(AdType.REWARDED, chest));
            rules.HandleImpression(AdType.REWARDED, chest);
        }
        rules.HandleImpression(AdType.REWARDED, new Placement("without caps"));
        // New objects stand for a restart: the three impressions must come from what was stored,
        // not from the memory of the first service.
        rules = new Eligibility(NewCaps(clock));
        Assert.Equal(AdSkipReason.CAPPING_RULE, rules.FindRefusal(AdType.REWARDED, chest));
        Assert.Null(rules.FindRefusal(AdType.REWARDED, null));
        // The rule has no tag for a type, so it holds for interstitials too; they are free because
        // impressions are counted for each type apart.
        Assert.Null(rules.FindRefusal(AdType.INTERSTITIAL, chest));
        // The day is a sliding one: the first impression, on 4 May at 10:00, leaves the window 24
        // hours later, not at midnight.
        Assert.Equal(new DateTime(2026, 5, 5, 10, 0, 0), rules.GetNextOpportunity(AdType.REWARDED, chest).NextTime);
        BrontalServiceFactory.GetService<UserIdProvider>().UserIdChanged("somebody else");
        Assert.Null(rules.FindRefusal(AdType.REWARDED, chest));
        BrontalServiceFactory.GetService<UserIdProvider>().UserIdChanged("");
        // From 12:00 this leads to 10:00:01 on the next day, one second after the first impression
        // has expired. Two remain in the window, so one more fits.
        clock.Now = clock.Now.AddHours(22).AddSeconds(1);
        Assert.Null(rules.FindRefusal(AdType.REWARDED, chest));
    }

    /// <summary>
    /// Revenue is per impression, so 0.004 is a CPM of 4. An exact price counts itself; otherwise
    /// the forecast goes first. Percentages add up: 5 with 10 and 20 percent gives 6.5, and exact 2
    /// with 10 and 10 gives 2.4. At 8 both ABOVE and BETWEEN fit and BETWEEN wins, giving 9.6.
    /// Without a forecast a publisher's price of 10 stands in and gives 10.5, while an estimate
    /// gives null.
    /// </summary>
    [Theory]
    [InlineData("publisher_defined", 0.004, """ "estimatedCpm":5,"paddingPercentage":10 """, 6.5)]
    [InlineData("exact", 0.002, """ "estimatedCpm":5,"paddingPercentage":10 """, 2.4)]
    [InlineData("exact", 0.004, """ "estimatedCpm":5,"shouldIgnore":true """, null)]
    [InlineData("exact", 0.004, """ "estimatedCpm":5,"isBackfill":true """, 0d)]
    [InlineData("estimated", 0.009, """ "estimatedCpm":8 """, 9.6)]
    [InlineData("estimated", 0.009, """ "estimatedCpm":0 """, null)]
    [InlineData("estimated", 0.009, null, null)]
    [InlineData("publisher_defined", 0.01, null, 10.5)]
    [InlineData(null, 0, null, 0d)]
    public void A_bid_must_pay_more_than_the_main_ad_is_worth(string? precision, double revenue, string? forecast, double? floorPrice)
    {
        config.Add("AdsDemand-android", "general_config", """{"enabled":true,"apiKey":"a","publisherKey":"p"}""");
        // The entry in lower case would add 90 percent to each price up to 99. The expected prices
        // leave no room for it, so it must be passed over.
        config.Add("AdsDemand-android", "adtype_config", """
            [{"providerType":"NIMBUS","enabled":true,"paddings":[
              {"paddingType":"ABOVE","padding":5,"minCpm":7},{"paddingType":"below","padding":90,"maxCpm":99},
              {"paddingType":"BETWEEN","padding":20,"minCpm":3,"maxCpm":8},{"paddingType":"BELOW","padding":10,"maxCpm":2.5}]}]
            """);
        var prefs = new EnginePlayerPrefs();
        // Without a forecast this text is not valid JSON, but then the empty list is stored in its
        // place.
        var lineItem = $$"""{"networkLineItemId":"line","networkName":"net",{{forecast}}}""";
        prefs.SetString("ZB.Ads.RTB.AdUnits", forecast == null ? "[]" : $$"""[{"adUnitId":"unit","lineItems":[{{lineItem}}]}]""");
        // A download of just now lets the stored units count as fresh; the loader gets null for
        // its first two arguments and could not fetch others.
        prefs.SetString("ZB.Ads.RTB.LastDownload", DateTime.UtcNow.ToString(System.Globalization.CultureInfo.InvariantCulture));
        var settings = new VormundConfig(true, "token", "secret", 5, 8);
        var forecasts = new RtbAdUnitsLoader(null!, null!, prefs, settings);
        forecasts.LoadAdUnits([forecast == null ? "" : "unit"], "");
        var bidding = new RtbManager(new ProviderManager(new NimbusAdapter()), new DemandConfig(ProviderType.MAX), settings, forecasts);
        var main = new LoadFunnel(AdType.REWARDED, AdMediator.MAX);
        main.SetIsLoading("unit");
        // Line item and network must match the stored forecast for it to be found. Without a
        // precision the funnel stays at loading, and the floor is 0.
        if (precision != null)
            main.SetIsLoaded(new ImpressionData { NetworkLineItemId = "line", Network = "net", Precision = precision, Revenue = revenue });

        var found = bidding.CalculateFloorPrice(main);
        // Null and 0 are different answers and are compared as such; rounding only removes the
        // noise of floating point.
        Assert.Equal(floorPrice, found == null ? null : Math.Round(found.Value, 6));
    }

    /// <summary>
    /// Two networks with an estimated price differ in type, so the type does not follow from the
    /// precision alone. A name without a known alias, such as Acme Net, is kept as told.
    /// </summary>
    [Theory]
    [InlineData("APPLOVIN_EXCHANGE", "exact", "applovin", AdNetworkType.ADVANCED_BIDDING)]
    [InlineData("Google AdMob", "publisher_defined", "admob", AdNetworkType.TRADITIONAL)]
    [InlineData("Facebook", "estimated", "facebook", AdNetworkType.ADVANCED_BIDDING)]
    [InlineData("Acme Net", "estimated", "Acme Net", AdNetworkType.TRADITIONAL)]
    [InlineData("_odd", "", "UNKNOWN", AdNetworkType.UNKNOWN)]
    public void Networks_are_known_by_many_names(string told, string precision, string network, AdNetworkType type)
    {
        var data = MaxImpressionData.Read($$"""{"network_name":"{{told}}","impression_precision":"{{precision}}","impression_revenue":"0.5"}""");
        Assert.Equal((network, type, 0.5), (data.Network, data.NetworkType, data.Revenue));
    }

    [Fact]
    public void Requests_are_signed_and_users_written_as_the_services_expect()
    {
        // The order of the ids must not change the signature.
        Assert.Equal(RtbAdUnitsLoader.GenerateRequestSignature("K", ["a1", "b2"], "s"), RtbAdUnitsLoader.GenerateRequestSignature("K", ["b2", "a1"], "s"));
        // Six bytes are 48 bits, which take ten Base32 characters and six of padding.
        Assert.Equal("MZXW6YTBOI======", new UserInfo("foobar", null).ToBase32());
        Assert.Equal("""{"u":"42","d":""}""", new UserInfo("42", "").ToString());
    }

    private static AdFrequencyCappingService NewCaps(TurnedClock clock)
    {
        var prefs = new EnginePlayerPrefs();
        // The provider is registered once and then shared, so a change of user made through the
        // factory also reaches services built earlier.
        if (!BrontalServiceFactory.ServiceExists<UserIdProvider>())
            BrontalServiceFactory.Register(new UserIdProvider(prefs));
        return new AdFrequencyCappingService(
            new FrequencyService(new AtomicReference<IClockProvider>(clock)), BrontalServiceFactory.GetService<UserIdProvider>(),
            new StandardMountPointService(), new WorkAtOnce());
    }

    private sealed class TurnedClock : IClockProvider
    {
        public DateTime Now { get; set; } = DateTime.UnixEpoch;

        public DateTime GetServerTime() => Now;

        public DateTime GetDeviceTime() => Now;
    }

    private sealed class TypedConfig : IDynamicRemoteConfigApi
    {
        private readonly List<ConfigProperty> properties = [];

        /// <summary>
        /// Handlers are dropped, as no fetch here ever completes.
        /// </summary>
        public event Action OnFetchCompleted
        {
            add { }
            remove { }
        }

        public void Add(string type, string key, string value, params string[] tags) =>
            properties.Add(new ConfigProperty { configType = type, key = key, value = value, tags = [.. tags] });

        public void RegisterConfigType(string configType, int cacheMinutes)
        {
        }

        public void Fetch()
        {
        }

        /// <summary>
        /// True even for a type that nobody added; its properties are then an empty list.
        /// </summary>
        public bool ExistsConfigType(string configType) => true;

        public ConfigType GetConfigType(string configType) => new(configType, properties.FindAll(property => property.configType == configType));
    }

    private sealed class WorkAtOnce : IBackgroundWork
    {
        public bool IsMainThread => true;

        /// <summary>
        /// The work ends before this returns, with a token that can't be cancelled, and what it
        /// throws reaches the caller. Neither of the two callbacks is called.
        /// </summary>
        public void ScheduleBackgroundWork(
            string? identifier, Action<CancellationToken> work, Action? onComplete, Action? onTimeExceeded, int maxTimeMilliseconds) => work(default);

        public void ExecuteInMainThread(Action action) => action();

        public void ExecuteInMainThreadCoroutine(System.Collections.IEnumerator routine)
        {
        }

        public void GracefulShutdown()
        {
        }
    }
}
