/*
 * Sends analytics events through DailyAnalyticsTracker with a small table of rules, and reads the
 * counters back from FlagInventory. Watch sends one watched ad and Today reads the two counters
 * that it raises. Each test makes a DataHost first, whose clock and restart decide what still
 * counts as today.
 */
using Tests.Data;

namespace Tests.Analytics;

/// <summary>The events that the game counts by day, for its limits.</summary>
public sealed class DailyCounterTests
{
    /// <summary>
    /// The two "dips" rules belong together: the first fits whatever the action is and has no keys,
    /// so "never" stays at 0 only if the search ends there.
    /// </summary>
    private static readonly DailyAnalyticsTrackerDB Rules = new()
    {
        analyticsCfgs =
        [
            new() { eventName = "ui_events", action = "reward_ads", value_varchar2 = "ad_watched", value_varchar4 = "inbox", keys = "ad_watched,ad_watched_inbox", flushImmediate = true },
            new() { eventName = "inventory", value_varchar2 = "use", keys = "used" },
            new() { eventName = "dips", keys = "" },
            new() { eventName = "dips", action = "Trigger", keys = "never" },
        ],
    };

    [Fact]
    public void CountsHoldOverRestartsAndEndAtMidnight()
    {
        using var host = new DataHost();
        Watch("value_varchar2", "value_varchar4");
        // The older form has other names for the same values.
        Watch("ui_event_data", "ui_event_data3");
        // One event raises both keys of its rule, so two events give 2 and 2.
        Assert.Equal((2, 2), Today());
        host.Settle();
        host.KillAndRestart();
        Assert.Equal((2, 2), Today());
        host.Clock.Now = host.Clock.Now.AddDays(1);
        Assert.Equal((0, 0), Today());
        Watch("value_varchar2", "value_varchar4");
        Assert.Equal((1, 1), Today());
        // The range 0 to 1 takes in the day before as well: 2 from before midnight and 1 from
        // today make 3.
        Assert.Equal(3, FlagInventory.Inst.GetTotalNumEvents("ad_watched", 0, 1));
    }

    /// <summary>
    /// A use is a falling amount: value_int -1 counts as 1, while a diff of 1 or 0 leaves "used" at
    /// 0.
    /// </summary>
    [Theory]
    [InlineData("inventory", "wild", "value_int", -1L, "used", 1)]
    [InlineData("inventory", "wild", "diff", 1, "used", 0)]
    [InlineData("inventory", "wild", "diff", 0, "used", 0)]
    [InlineData("dips", "Trigger", "x", 0, "never", 0)]
    public void TheFirstRuleThatFitsCounts(string eventName, string action, string key, object value, string counter, int expected)
    {
        using var host = new DataHost();
        new DailyAnalyticsTracker(Rules).ProcessForDailyAnalyticsTracker(new(eventName), action, new Dictionary<string, object?> { [key] = value });
        Assert.Equal(expected, FlagInventory.Inst.GetTotalNumEvents(counter, 0, 0));
    }

    private static void Watch(string what, string where) => new DailyAnalyticsTracker(Rules).ProcessForDailyAnalyticsTracker(new("ui_events"), "reward_ads",
        new Dictionary<string, object?> { [what] = "ad_watched", [where] = "inbox" });

    private static (int All, int Inbox) Today() =>
        (FlagInventory.Inst.GetTotalNumEvents("ad_watched", 0, 0), FlagInventory.Inst.GetTotalNumEvents("ad_watched_inbox", 0, 0));
}
