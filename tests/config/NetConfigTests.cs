/*
 * Feeds server answers, written as JSON text, into several settings sections and checks what they
 * expose afterwards. Configured carries most tests: it applies one answer as server values and
 * hands back the same section, so a test can apply a second answer on top of the first. Log.Sink
 * is shared by the whole process, so the constructor silences it and Dispose puts the former one
 * back.
 */
using Halcyra.Utils.Json;
using Jorn.V1_1.Networking;

namespace Tests.Config;

public sealed class NetConfigTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor body, so this still catches the sink that was
    /// in place before the silent one.
    /// </summary>
    private readonly Action<LogEntry> sink = Log.Sink;
    private readonly Host host = new(new HeadlessWindow());

    public NetConfigTests() => Log.Sink = static _ => { };

    public void Dispose()
    {
        // The host goes first, while the log is still silent; anything logged as it closes does
        // not reach the restored sink.
        host.Dispose();
        Log.Sink = sink;
    }

    [Fact]
    public void Experiments_and_segments_are_read_up_to_the_first_flaw()
    {
        // The name comes twice, differing in case alone: the later group C replaces B, and lookups
        // ignore case in both name and group.
        var experiments = Configured(new UserExperiments(), """{"experiments":[{"experiment_name":"NewShop","treatment_group_name":"B"},{"experiment_name":"newshop","treatment_group_name":"C"}]}""");
        Assert.True(experiments.IsInExperiment("NEWSHOP", "c"));
        Assert.Equal(ConfiguredState.ServerValues, experiments.ConfiguredState);

        // The second entry lacks its group. The entry before it stays readable, but the section
        // reports default values although Configured passed ServerValues.
        var flawed = Configured(new UserExperiments(), """{"experiments":[{"experiment_name":"a","treatment_group_name":"1"},{"experiment_name":"b"}]}""");
        Assert.Equal(("1", ConfiguredState.DefaultValues, NetConfigState.Finalized), (flawed.GetExperimentGroup("a"), flawed.ConfiguredState, flawed.NetworkState));

        var segments = Configured(new UserTargetSegments(), """{"segments":{"A":{"found":true},"B":{"found":false},"C":{"error":"late"},"D":{"found":true,"data":{"level":3}}}}""");
        Assert.Equal((true, false, false), (segments.IsInSegment("a"), segments.IsInSegment("B"), segments.IsInSegment("C")));
        // Of these three, B alone counts as known: it was answered with found false. A is found
        // and yet not known, and C holds an error.
        Assert.Equal((true, false, false), (segments.IsSegmentKnown("B"), segments.IsSegmentKnown("a"), segments.IsSegmentKnown("C")));
        Assert.Equal((3, null), (segments.GetSegmentData("d", "level"), segments.GetSegmentData("A", "level")));
    }

    [Fact]
    public void An_answer_replaces_built_in_settings_until_the_next_one()
    {
        var settings = new VexoApplicationConfigNetConfig();
        Assert.Equal((TimeSpan.FromHours(2), 5, 3, false, "unknown"), (settings.SessionTimeout, settings.RateAfterLogins, settings.CurrentTimeMaxRetries,
            settings.IsSendAnalyticsEnabled, settings.ValueToUseForAnalyticsWhenSyntheticIDIsNull));

        // The timeout is read as milliseconds, so 60000 is one minute, and "+realnull+" becomes a
        // real null instead of "unknown".
        Configured(settings, """{"vexoApplicationConfig":{"SESSION_TIMEOUT":60000,"rate_logins":10,"valueToUseInAnalyticsWithNullSyntheticID":"+realnull+"}}""");
        Assert.Equal((TimeSpan.FromMinutes(1), 10, null), (settings.SessionTimeout, settings.RateAfterLogins, settings.ValueToUseForAnalyticsWhenSyntheticIDIsNull));

        // An answer without the section brings back 2 hours and 5; the values of the previous
        // answer do not linger.
        Configured(settings, "{}");
        Assert.Equal((TimeSpan.FromHours(2), 5), (settings.SessionTimeout, settings.RateAfterLogins));
        Assert.Throws<NotSupportedException>(() => settings.RemoveKey("rate_logins"));
    }

    [Fact]
    public void A_switch_is_an_experiment_by_its_name()
    {
        // The answer is empty, so the group "Enabled" can come from nowhere but the property that
        // ApplyConfiguration sets to true.
        var section = Configured(new Switches(), "{}");
        Assert.Equal((true, false, false), (section.IsInExperiment("UseNewShop", "Enabled"), section.IsInExperiment("UseNewShop", "control"),
            section.IsExperimentKnown("usenewshop")));
    }

    /// <summary>
    /// A number after the colon becomes the code. Without one, a known message gives its own code,
    /// matched by case: "Cancelled" is 499, "cancelled" falls to 520. A null error prints as
    /// nothing, giving "520 !".
    /// </summary>
    [Theory]
    [InlineData("Couldn't resolve host x: 408", "408")]
    [InlineData("Couldn't resolve host x", "Couldn't resolve host")]
    [InlineData("Cancelled", "499")]
    [InlineData("cancelled", "520")]
    [InlineData(null, "520")]
    public void Failed_requests_have_a_code(string? error, string code) => Assert.Equal($"{code} {error}!", new ZOZNetworkError(error, "!").ToString());

    private static T Configured<T>(T section, string answer) where T : BaseNetConfig
    {
        section.Configure((Dictionary<string, object?>)JsonText.Parse(answer)!, ConfiguredState.ServerValues);
        return section;
    }

    private sealed class Switches : ExperimentQueryableNetConfig
    {
        public bool UseNewShop { get; private set; }

        public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data)
        {
            UseNewShop = true;
            return ConfigureResult.ConfigurationModified;
        }
    }
}
