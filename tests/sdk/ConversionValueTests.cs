/*
 * Checks how revenue and visits are packed into a conversion value from 0 to 63, first in the bare
 * logic and then in the service over two days of set time. The upper bits hold the revenue bucket
 * and the lower ones count visits; the number of steps decides how many bits each gets. In the
 * long test a fake network writes each report as one line, and the lines are compared in order.
 */
using Halcyra.JointMarketing;
using Halcyra.SkAdNetwork;
using Tests.Framework;

namespace Tests.Sdk;

public sealed class ConversionValueTests : IDisposable
{
    private static readonly double[] Five = [1, 5, 10, 20, 50];
    private static readonly double[] Four = [1, 5, 10, 20];

    private readonly OwnFolder folder = new();
    private readonly GameHost host = new();
    private readonly List<string> told = [];
    private readonly SetClock clock = new(new DateTimeOffset(2026, 5, 4, 12, 0, 0, TimeSpan.Zero));

    public void Dispose()
    {
        host.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// Five steps need three bits, and the steps fill the top of the eight buckets: 1 dollar gives
    /// 3, 50 give 7. Four steps fit two bits exactly and begin at 0.
    /// </summary>
    public static TheoryData<double[], double, int> Amounts => new()
    {
        { Five, 0, 0 }, { Five, 0.99, 0 }, { Five, 1, 3 }, { Five, 4.99, 3 }, { Five, 5, 4 }, { Five, 50, 7 }, { Five, 900, 7 },
        { Four, 1, 0 }, { Four, 5, 1 }, { Four, 20, 3 }, { [0, 0.01], 0.005, 0 }, { [0, 0.01], 3, 1 },
    };

    /// <summary>What comes after a value when the player is still there; itself, when nothing does.</summary>
    public static TheoryData<double[], bool, int, int> Visits => new()
    {
        { Five, false, 0, 1 }, { Five, false, 7, 15 }, { Five, true, 7, 8 }, { Five, false, 23, 31 }, { Five, false, 31, 31 }, { Four, false, 15, 15 },
        { [1], false, 62, 63 }, { [1], false, 63, 63 },
    };

    [Theory]
    [MemberData(nameof(Amounts))]
    public void An_amount_counts_as_the_highest_step_that_it_reaches(double[] steps, double dollars, int bucket) =>
        Assert.Equal(bucket, new SkAdNetworkConversionValueLogic(steps, false).RevenueToBucketValue(dollars));

    [Theory]
    [MemberData(nameof(Visits))]
    public void Each_visit_raises_the_value_until_its_bits_are_full(double[] steps, bool resets, int value, int next)
    {
        // The call changes value in place, so the old one is kept to tell whether it rose.
        var last = value;
        var isHigher = new SkAdNetworkConversionValueLogic(steps, resets).TryIncrementTimerBits(ref value);
        Assert.Equal((next, next != last), (value, isHigher));
    }

    [Fact]
    public void A_player_who_comes_back_and_pays_is_told_of_until_the_timer_runs_out()
    {
        var service = Begin();
        service.OnConfirmedPurchase(1);
        // Nine hours are too few for an update; the tenth, one line on, brings 25.
        After(9, service.Update);
        After(1, service.Update);
        After(10, service.Update);
        service = Begin();
        // The 1 dollar from before the restart still counts: 1 + 4 reaches step 5, so the value is
        // 4 * 8 = 32.
        service.OnConfirmedPurchase(4);
        // Four hours are enough after a new bucket, as 10 is reduced by 6.
        After(4, service.Update);
        After(24, service.Update);
        // The total of 10 would reach bucket 5, but 24 hours have passed since the last update, so
        // only the expiry is reported.
        service.OnConfirmedPurchase(5);
        Assert.Equal(
        [
            "register", "update_conversion_value increment_bucket 24 3 0", "update_conversion_value extend_timer 25 3 1",
            "update_conversion_value extend_timer 26 3 2", "update_conversion_value increment_bucket 32 4 0", "update_conversion_value extend_timer 33 4 1",
            "updates_stopped past_24_hrs_since_last_update 33 4 48 24", "timer_already_expired 4 5 48 24",
        ], told);
    }

    private void After(int hours, Action action)
    {
        clock.Now = clock.Now.AddHours(hours);
        action();
    }

    /// <summary>
    /// A second call plays a restart: service and analytics are new, while clock and list go on.
    /// </summary>
    private SKAdNetworkService Begin()
    {
        var analytics = new JointMarketingAnalytics(new Network(told), new JointMarketingData());
        analytics.Initialize(new ClientConfig(), static () => { });
        return new SKAdNetworkService(new SKAdNetworkConfig
        {
            minHoursBetweenInactivityUpdates = 10, maxHoursSinceInstallToUpdate = 96, nativeTimerDurationHours = 24, revenueBucketDollarValues = [.. Five],
            iapRevenueMultiplier = 1, renewActivityBitsOnNewRevenueBucket = true, reduceRenewedHours = 6,
        }, analytics, clock);
    }

    private sealed class Network(List<string> told) : IJointMarketingNetwork
    {
        /// <summary>
        /// Only values whose keys begin with p_ are kept, in the order of the dictionary, after the
        /// event's name.
        /// </summary>
        public void ReportEvent(IReadOnlyDictionary<string, object?> marketingEvent) => told.Add(string.Join(' ',
            marketingEvent.Where(static one => one.Key.StartsWith("p_")).Select(static one => one.Value).Prepend(marketingEvent["event_name"])));
    }
}
