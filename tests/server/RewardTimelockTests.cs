/*
 * Adds, resolves and lists waiting rewards through the rewards/timelock endpoints, with a clock
 * that the tests move. Add returns the list that the backend answers with, and Resolve returns its
 * status number. In these tests 0 comes before the unlock time, 2 goes to the request that gets
 * the reward, and 1 to another request or to one after the expiry.
 */
using System.Text.Json.Nodes;

namespace Tests;

/// <summary>A reward that waits is kept once, opens at its time and is paid once.</summary>
public sealed class RewardTimelockTests : IDisposable
{
    private readonly SetClock time = new(new DateTimeOffset(2026, 12, 9, 12, 0, 0, TimeSpan.Zero));
    private readonly BackendFixture game;

    public RewardTimelockTests()
    {
        game = new(time: time);
        game.SignUp();
    }

    public void Dispose() => game.Dispose();

    /// <summary>It is added at noon of 9 December, UTC, by a player two hours further east.</summary>
    [Theory]
    [InlineData("Now", 0, false, "12/09/2026 12:00:00")]
    [InlineData("AfterDelay", 1, true, "12/10/2026 12:00:00")]
    [InlineData("StartOfDayAfterDelayDays_UTC", 1, true, "12/10/2026 00:00:00")]
    [InlineData("StartOfDayAfterDelayDays_Local", 1, true, "12/09/2026 22:00:00")]
    [InlineData("StartOfDayAfterDelayDays_Pacific", 1, true, "12/10/2026 08:00:00")]
    public void ItOpensAtItsTime(string when, int days, bool isDelayed, string time)
    {
        // For "Local", noon UTC is 14:00 at two hours east, and the next day there starts at 22:00
        // UTC on the 9th. For "Pacific", eight hours behind in December, the next day starts at
        // 08:00 UTC on the 10th.
        var added = Add("a", when, days)[0]!;
        Assert.Equal((isDelayed, time), ((bool)added["isUnlockDelayed"]!, (string)added["unlockTime"]!));
    }

    [Fact]
    public void ItIsKeptOnceAndPaidOnce()
    {
        Add("first", "AfterDelay", 1);
        Assert.Equal(["second", "first"], Add("second", "Now", 0).Select(static one => (string)one!["timelockGuid"]!));
        // A guid that is already kept adds nothing, so the count stays 2.
        Assert.Equal(2, Add("second", "Now", 0).Count);

        Assert.Equal(0, Resolve("first"));
        time.Now += TimeSpan.FromDays(1);
        // The request id decides: the one that got the reward hears 2 again when it repeats, while
        // another id hears 1.
        Assert.Equal([2, 1, 2], new[] { "one program", "another", "one program" }.Select(request => Resolve("first", request)));
        // Four days have now passed, and "second" opened at once with two days to live, so it has
        // expired.
        time.Now += TimeSpan.FromDays(3);
        Assert.Equal(1, Resolve("second"));
        Assert.Empty(game.Post("rewards/timelock/get_unresolved", new JsonObject { ["limit"] = 0 })["rewardTimelockModels"]!.AsArray());
        Assert.NotNull(game.Post("rewards/timelock/resolve", new JsonObject { ["timelockGuid"] = "third" })["__CODE"]);
    }

    [Fact]
    public void WhatAClockThatWasAheadHasEndedWaitsAgain()
    {
        Add("first", "Now", 0);
        time.Now += TimeSpan.FromDays(40);
        Assert.Equal(1, Resolve("first"));
        // Back at the time of adding, the reward must open after all, so the expiry seen 40 days
        // ahead must not be kept.
        time.Now -= TimeSpan.FromDays(40);
        Assert.Equal(2, Resolve("first"));
    }

    private int Resolve(string guid, string requestId = "") =>
        (int)game.Post("rewards/timelock/resolve", new JsonObject { ["timelockGuid"] = guid, ["requestId"] = requestId })["status"]!;

    private JsonArray Add(string guid, string when, int days) => game.Post("rewards/timelock/add", new JsonObject
    {
        ["guid"] = guid, ["id"] = "rw_later", ["childId"] = "rw_wild_1", ["whenToUnlock"] = when, ["unlockDelayDays"] = days, ["whenToExpire"] = "AfterDelay",
        ["expirationDelayDays"] = 2, ["limit"] = 100, ["clientTimeZoneOffsetHours"] = 2,
    })["rewardTimelockModels"]!.AsArray();
}
