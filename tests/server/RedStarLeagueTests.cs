/*
 * Joins a new player to league 1 of the running week, reads the board and looks up the profile of
 * each rival on it. Every rival's leaderboardEventId must name that same week.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Server;

namespace Tests;

public sealed class RedStarLeagueTests
{
    /// <summary>The game shows no red stars of others.</summary>
    [Fact]
    public void OnlyWhoHasUnlockedLeaguesIsInOne()
    {
        var clock = new SetClock(DateTimeOffset.Parse("2027-01-13T12:00Z", CultureInfo.InvariantCulture));
        using var game = new BackendFixture(null, null, clock);
        var player = (string)game.SignUp()["uuid"]!;
        var week = EventCalendar.Running(RedStarWeek.KindName, clock.Now)!.Id;
        game.Post($"player/leaderboard/V2/{week}", new JsonObject { ["playerId"] = player, ["leagueId"] = "1" });
        var others = game.Get($"leaderboard/V2/{week}?playerId={player}").AsArray().Select(static one => (string)one!["playerId"]!).Where(one => one != player).ToList();
        // Assert.All passes on an empty list, so this count keeps the next check from proving
        // nothing.
        Assert.True(others.Count > 20);
        Assert.All(others, one => Assert.Equal(week, (string?)game.Get($"player/v1?paramType=uuid&paramValue={one}")[0]!["leaderboardEventId"]));
    }
}
