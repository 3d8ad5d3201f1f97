/*
 * Plays a ranked race through the backend's ranked_events endpoints while the tests set the time
 * by hand. The constructor signs up a player and keeps the uuid in owner, and Score, Board, Place
 * and Claim all work for that owner and for Race. The backend is given the same SetClock object,
 * so assigning clock.Now moves the race to before, during or after its span for the requests that
 * follow.
 */
using System.Text.Json.Nodes;
using Server;

namespace Tests;

/// <summary>A weekend's race against 99 others, with the clock moved.</summary>
public sealed class RankedEventTests : IDisposable
{
    private static readonly Occasion Race = EventCalendar.Find("ranked270101")!;

    private readonly SetClock clock = new(Race.Start.AddHours(20));
    private readonly BackendFixture game;
    /// <summary>
    /// Not readonly, because one test signs up a second player and stores that uuid here, after
    /// which the helpers speak for the new player.
    /// </summary>
    private string owner;

    public RankedEventTests()
    {
        game = new BackendFixture(null, Path.Combine(Resources.Folder, "data", "tables"), clock);
        owner = (string)game.SignUp()["uuid"]!;
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void RivalsMoveBetweenVisitsAndThePlaceThatWasSeenIsPaid()
    {
        var first = Score(10);
        Assert.Equal((10, ""), ((int)first["score"]!, (string)first["error"]!));
        // The best score stands: sending 7 after 10 still answers 10.
        Assert.Equal(10, (int)Score(7)["score"]!);
        var early = Board();
        Assert.Equal(100, early.Length);
        // OrderByDescending is stable, so rivals with equal scores keep their order and this only
        // asks that no score is higher than the one above it.
        Assert.Equal(early.OrderByDescending(static one => one.Score), early);
        Assert.Equal((int)first["rank"]!, Place(early));

        clock.Now = Race.End.AddMinutes(-20);
        var late = Board();
        // A larger place is a worse one. The owner still has 10 points, so the place can only grow
        // because rivals have scored in the meantime.
        Assert.True(Place(late) > Place(early));
        Assert.Equal("not_ended", Claim());

        clock.Now = Race.End.AddDays(2);
        // The arrays are compared element by element, ids and scores, so the board after the end
        // must be the one seen twenty minutes before it.
        Assert.Equal(late, Board());
        Assert.Equal("ended", (string)Score(1000)["error"]!);
        // Read before the three claims, so the range checked at the end covers what they pay
        // together.
        var coins = game.Coins;
        Assert.Equal("", Claim(isOnlyAsked: true));
        Assert.Equal("", Claim());
        // The answer may have been lost.
        Assert.Equal("", Claim());
        // The game asked for much more than the place brings.
        Assert.InRange(game.Coins - coins, 0, 5000);
    }

    [Fact]
    public void NobodyElseCanAskAndWhoNeverRanHasNoPrize()
    {
        Assert.Equal("auth failure", (string)game.Get($"ranked_events/rank?tuid=somebody&eventId={Race.Id}")["error"]!);
        Assert.Equal("no_event", (string)game.Get($"ranked_events/rank?tuid={owner}&eventId=ranked270102")["error"]!);
        // End itself already lies outside the race: the answer is "no_record" and not "not_ended".
        clock.Now = Race.End;
        Assert.Equal("no_record", Claim());
        // Set back, the clock brings no second chance.
        clock.Now = Race.Start;
        Assert.Equal("no_record", (string)Score(5)["error"]!);
    }

    [Fact]
    public void WhoLookedInWithAClockFarAheadRunsAllTheSame()
    {
        clock.Now = Race.Start.AddDays(400);
        Score(5);
        clock.Now = Race.Start.AddHours(20);
        Assert.Equal((5, ""), ((int)Score(5)["score"]!, (string)Score(5)["error"]!));
    }

    /// <summary>Each save tells the games since the last one.</summary>
    [Fact]
    public void WhoPlaysMuchRunsAgainstThoseWhoDo()
    {
        clock.Now = Race.End.AddMinutes(-20);
        var usual = Board().Sum(static one => one.Score);
        clock.Now = Race.Start.AddDays(-3);
        var player = game.SignUp();
        owner = (string)player["uuid"]!;
        // Sends versions 2, 3 and 4 at three, two and one days before the start, each with 60
        // games, and leaves the clock at the start.
        for (var version = 2; version < 5; version++, clock.Now = clock.Now.AddDays(1))
            game.Post("player/v1", new JsonObject { ["uuid"] = owner, ["deviceId"] = player["deviceId"]!.DeepClone(), ["version"] = version, ["gamesPlayedCount"] = 60 });
        clock.Now = Race.End.AddMinutes(-20);
        Assert.InRange(Board().Sum(static one => one.Score), 2 * usual, int.MaxValue);
    }

    private JsonNode Score(int score) => game.Post("ranked_events/log_score", new JsonObject { ["tuid"] = owner, ["eventId"] = Race.Id, ["score"] = score });

    private (string Id, int Score)[] Board() =>
        [.. game.Get($"ranked_events/rankings?tuid={owner}&eventId={Race.Id}")["rankings"]!.AsArray().Select(static one => ((string)one!["playerId"]!, (int)one["score"]!))];

    /// <summary>
    /// Counts from 1. FindIndex gives -1 for a missing owner, so 0 means not on the board.
    /// </summary>
    private int Place((string Id, int Score)[] board) => 1 + Array.FindIndex(board, one => one.Id == owner);

    private string Claim(bool isOnlyAsked = false) => (string)game.Post("ranked_events/claim_reward", new JsonObject
    {
        ["tuid"] = owner, ["eventId"] = Race.Id, ["rewardType"] = "COIN", ["rewardAmount"] = 1_000_000, ["checkingNotClaiming"] = isOnlyAsked,
    })["error"]!;
}
