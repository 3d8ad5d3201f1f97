using System.Globalization;
using System.Text.Json.Nodes;
using Server;

namespace Tests;

/// <summary>Who came furthest behind the last island.</summary>
public sealed class EndOfWorldSeasonTests : IDisposable
{
    private const string Season = "world261228";

    private readonly SetClock clock = new(DateTimeOffset.Parse("2026-12-30T12:00Z", CultureInfo.InvariantCulture));
    private readonly BackendFixture game;
    private readonly JsonNode player;
    private readonly string owner;

    public EndOfWorldSeasonTests()
    {
        game = new BackendFixture(null, null, clock);
        player = game.SignUp();
        owner = (string)player["uuid"]!;
    }

    public void Dispose() => game.Dispose();

    /// <summary>In the order in which the posts arrive.</summary>
    [Theory]
    [InlineData(12, 11, false)]
    [InlineData(11, 9000, true)]
    [InlineData(9000, 11, true)]
    public void TheFurthestWins(int first, int second, bool isPlayer)
    {
        Assert.Equal(["", ""], new[] { first, second }.Select(progress => Post(owner, Season, progress)));
        Assert.Equal("no_winner", (string)Winner()["error"]!);

        clock.Now = clock.Now.AddDays(28);
        var winner = Winner();
        Assert.Equal((isPlayer, isPlayer ? 9000 : (int)winner["winnerProgress"]!), ((string)winner["winnerTuid"]! == owner, (int)winner["winnerProgress"]!));
        Assert.True((int)winner["winnerProgress"]! > 100);
        Assert.Equal("no_season", Post(owner, Season, 9999));
    }

    /// <summary>Also for who wasn't there, and plays more between his two questions.</summary>
    [Fact]
    public void TheWinnerStays()
    {
        clock.Now = clock.Now.AddDays(28);
        var told = Winner().ToJsonString();
        for (var version = 2; version < 9; version++)
        {
            game.Post("player/v1", new JsonObject { ["uuid"] = owner, ["deviceId"] = player["deviceId"]!.DeepClone(), ["version"] = version, ["gamesPlayedCount"] = 60 });
            clock.Now = clock.Now.AddDays(1);
        }
        Assert.Equal(told, Winner().ToJsonString());
    }

    /// <summary>Who competes there has won all islands, and stars behind them. He stays there when the next season begins.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(28)]
    public void RivalsHaveComeThatFar(int days)
    {
        var rivals = game.Get($"generic_leaderboard/player/ranks?tuid={owner}&eventId={Season}")["rankings"]!.AsArray().Select(static one => (string)one!["tuid"]!).ToList();
        clock.Now += TimeSpan.FromDays(days);
        var profiles = rivals.Where(one => one != owner).Select(one => game.Get($"player/v1?paramType=uuid&paramValue={one}")[0]!).ToList();
        Assert.Equal(49, profiles.Count);
        Assert.All(profiles, static one => Assert.True((int)one["totalZudizazStarsEarned"]! > 0 && FirstStars(one) == Islands.LastLevel));

        static int FirstStars(JsonNode profile)
        {
            return profile["levelData"]!.AsArray().Sum(static track =>
            {
                var won = new System.Collections.BitArray(Convert.FromBase64String((string)track!["unlocked"]!));
                return Enumerable.Range(0, won.Length / 3).Count(level => won[level * 3 / 8 * 8 + 7 - level * 3 % 8]);
            });
        }
    }

    [Fact]
    public void NobodyPlaysForOthers()
    {
        Assert.Equal("auth failure", Post("somebody", Season, 9000));
        Assert.Equal("no_season", Post(owner, "world261229", 9000));
    }

    private string Post(string player, string season, int progress) => (string)game.Post("end_of_world/season_winner/update_progress",
        new JsonObject { ["tuid"] = player, ["eventId"] = season, ["progress"] = progress })["error"]!;

    private JsonObject Winner() => (JsonObject)game.Get($"end_of_world/season_winner/get_winner?eventId={Season}");
}
