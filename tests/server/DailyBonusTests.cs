using System.Globalization;
using System.Text.Json.Nodes;

namespace Tests;

public sealed class DailyBonusTests : IDisposable
{
    private readonly SetClock clock = new(DateTimeOffset.UnixEpoch);
    private readonly BackendFixture game;

    public DailyBonusTests()
    {
        game = new BackendFixture(null, null, clock);
        game.SignUp();
    }

    public void Dispose() => game.Dispose();

    /// <summary>Claims on days of January, and which of them are refused: the second of a day, and all for which the clock was set back.</summary>
    [Theory]
    [InlineData("3 4 5", "")]
    [InlineData("3 3 4 3 4 5", "3 3 4")]
    [InlineData("25 3 4", "3")]
    public void EachDayPaysOnce(string days, string refused)
    {
        List<string> found = [];
        foreach (var day in days.Split(' '))
        {
            clock.Now = new DateTime(2024, 1, int.Parse(day, CultureInfo.InvariantCulture), 12, 0, 0, DateTimeKind.Local);
            var isClaimed = (bool)game.Post("player/dailybonus?ver=3_X", new JsonObject())["dailyCoinClaimed"]!;
            var isRefused = (string?)game.Post("player/dailybonus/claim", new JsonObject())["__CODE"] == "not qualified";
            Assert.Equal(isClaimed, isRefused);
            if (isRefused) found.Add(day);
        }
        Assert.Equal(refused, string.Join(' ', found));
    }

    /// <summary>The game adds the coins when it hears yes, however late; another program of the same player hears no.</summary>
    [Fact]
    public void TheSameClaimHearsTheSame()
    {
        bool Claim(string request) => game.Post("player/dailybonus/claim", new JsonObject { ["requestId"] = request })["__CODE"] == null;

        Assert.Equal([true, false, true], new[] { "one", "another", "one" }.Select(Claim));
        clock.Now += TimeSpan.FromDays(1);
        Assert.Equal([true, true, false], new[] { "one", "two", "one" }.Select(Claim));
    }
}
