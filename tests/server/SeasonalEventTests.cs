/*
 * Claims the milestones of the running "reef" event and checks the error text of the answers,
 * where an empty one means accepted. Progress and claims take separate ways: Post sends the points
 * as synced data, and Claim then asks for a milestone with the rewards it expects. LastClaimed and
 * Coins read back what the backend has recorded. Milestones have to be claimed in order, so a test
 * of a later one claims those before it first.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Server;

namespace Tests;

/// <summary>Each milestone of the reef feast pays once, in its turn, and only what it may give.</summary>
public sealed class SeasonalEventTests : IDisposable
{
    private readonly SetClock clock = new(Time("2027-01-05T18:00Z"));
    private readonly BackendFixture game;
    private readonly string owner;
    /// <summary>
    /// The id of the event that runs at the starting time. It stays the same when a test moves the
    /// clock beyond the end.
    /// </summary>
    private readonly string feast;

    public SeasonalEventTests()
    {
        game = new BackendFixture(null, Path.Combine(Resources.Folder, "data", "tables"), clock);
        owner = (string)game.SignUp()["uuid"]!;
        feast = EventCalendar.Running("reef", clock.Now)!.Id;
    }

    public void Dispose() => game.Dispose();

    /// <summary>Claims in their order, "milestone:items", and what is answered to the last of them.</summary>
    [Theory]
    [InlineData(0, "0:COIN//300", "")]
    [InlineData(0, "0:COIN//300 0:COIN//300", "")]
    [InlineData(0, "0:COIN//1000000", "wrong_reward")]
    [InlineData(0, "1:BOOSTER/MagicEye/1", "wrong_tier")]
    [InlineData(19, "0:COIN//300 1:BOOSTER/MagicEye/1", "not_reached")]
    [InlineData(90, "0:COIN//300 1:BOOSTER/MagicEye/1 2:COIN//500 3:COIN//400,UNDO//1", "")]
    [InlineData(90, "0:COIN//300 1:BOOSTER/MagicEye/1 2:COIN//500 3:COIN//400,UNDO//1,WILD//1", "wrong_reward")]
    [InlineData(90, "0:COIN//300 1:BOOSTER/MagicEye/1 2:COIN//500 3:UNDO//1,WILD//1", "wrong_reward")]
    [InlineData(200, "0:COIN//300 1:BOOSTER/MagicEye/1 2:COIN//500 3:COIN//400,UNDO//1 4:WILD//1 5:COIN//800", "")]
    [InlineData(200, "0:COIN//300 1:BOOSTER/MagicEye/1 2:COIN//500 3:COIN//400,UNDO//1 4:WILD//1 5:COIN//900", "wrong_reward")]
    [InlineData(650, "0:COIN//300 1:BOOSTER/MagicEye/1 2:COIN//500 3:COIN//400,UNDO//1 4:WILD//1 5:COIN//800 6:WILD//2", "locked")]
    public void AMilestonePaysWhatItMay(int points, string claims, string answer)
    {
        Post(points);
        // Points alone claim nothing: -1 stands until the first claim, even with 650 points.
        Assert.Equal(-1, LastClaimed());
        // ToList runs the claims one after another and the last answer is compared. At 90 points
        // milestone 3 has to be asked for as 400 coins and one UNDO; leaving out the coins or
        // adding a WILD gives "wrong_reward".
        Assert.Equal(answer, claims.Split(' ').Select(Claim).ToList()[^1]);
    }

    [Fact]
    public void TheSameClaimPaysOnceAndStrangersGetNothing()
    {
        Post(0);
        // Coins itself posts a player save, so the versions have to rise: 2 here and 3 after the
        // claims.
        var coins = Coins(2);
        Claim("0:COIN//300");
        Claim("0:COIN//300");
        // Two equal claims raise the balance by 300, not 600.
        Assert.Equal((coins + 300, 0), (Coins(3), LastClaimed()));
        // Goes through Backend.Answer because the HTTP status is what counts here.
        Assert.Equal(403, game.Backend.Answer(game.Request("GET", $"seasonalEvent/eventStatus?tuid=somebody&eventId={feast}")).Status);

        // Nine days after the end a claim still fails for want of points and not for being late,
        // so points that arrive afterwards can open it.
        clock.Now = EventCalendar.Running("reef", clock.Now)!.End.AddDays(9);
        Assert.Equal("not_reached", Claim("1:BOOSTER/MagicEye/1"));
        // Twenty points are just enough for milestone 1, which 19 don't reach in the theory above.
        Post(20);
        Assert.Equal("", Claim("1:BOOSTER/MagicEye/1"));
    }

    private static DateTimeOffset Time(string text) => DateTimeOffset.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// The version stays 1 at every call, and later points still count, as when 20 follow 0.
    /// </summary>
    private void Post(int points) => game.Post("syncdatastore", new JsonObject
    {
        ["SeasonalEventSyncNamespace"] = new JsonObject
        {
            ["uuid"] = owner, ["versionKey"] = "here", ["versionValue"] = 1,
            ["jsonData"] = new JsonObject
            {
                ["currentSeasonalEventId"] = feast,
                ["seasonalEventProgress"] = new JsonObject { ["_t_"] = "SyncIntData", ["_v_"] = new JsonObject { ["data"] = points } },
            },
        },
    });

    /// <summary>
    /// Turns "3:COIN//400,UNDO//1" into milestone 3 with types COIN and UNDO, two empty sub types,
    /// and amounts 400 and 1. The three arrays run in parallel, so an item must keep the same
    /// position in each.
    /// </summary>
    private string Claim(string claim)
    {
        var (milestone, items) = (claim.Split(':')[0], claim.Split(':')[1].Split(',').Select(static item => item.Split('/')).ToList());
        return (string)game.Post("seasonalEvent/claimReward", new JsonObject
        {
            ["tuid"] = owner, ["eventId"] = feast, ["milestoneIndex"] = int.Parse(milestone, CultureInfo.InvariantCulture),
            ["rewardTypes"] = new JsonArray([.. items.Select(static item => (JsonNode)item[0])]),
            ["rewardSubTypes"] = new JsonArray([.. items.Select(static item => (JsonNode)item[1])]),
            ["rewardAmounts"] = new JsonArray([.. items.Select(static item => (JsonNode)int.Parse(item[2], CultureInfo.InvariantCulture))]),
        })["error"]!;
    }

    private int LastClaimed() => (int)game.Get($"seasonalEvent/eventStatus?tuid={owner}&eventId={feast}")["lastTierClaimed"]!;

    /// <summary>
    /// The save claims a balance of 0, but the answer brings the backend's own, which is what is
    /// returned.
    /// </summary>
    private long Coins(int version) => (long)game.Post("player/v1", new JsonObject { ["uuid"] = owner, ["version"] = version, ["tokenBalance"] = 0 })["tokenBalance"]!;
}
