using System.Globalization;
using System.Text.Json.Nodes;

namespace Tests;

/// <summary>Which day of the streak it is, and that each day pays once.</summary>
public sealed class LoginStreakTests : IDisposable
{
    private static readonly string Tables = Path.Combine(Resources.Folder, "data", "tables");

    private readonly SetClock clock = new(Day("1.0"));
    private readonly BackendFixture game;
    private readonly string owner;

    public LoginStreakTests()
    {
        game = new BackendFixture(null, Tables, clock);
        owner = (string)game.SignUp()["uuid"]!;
    }

    public void Dispose() => game.Dispose();

    /// <summary>Visits in January, "day.hour" in UTC, and what the last of them finds: the new day, and the days on the belt with the next milestone.</summary>
    [Theory]
    [InlineData("1.10", 1, "1 2 3 4 5 6 7")]
    [InlineData("1.10 2.1", 2, "1 2 3 4 5 6 7")]
    [InlineData("1.10 2.1 3.23 4.0 5.5", 5, "3 4 5 6 7 8 7")]
    [InlineData("1.1 2.1 3.1 4.1 5.1 6.1 7.1", 7, "5 6 7 8 9 10 14")]
    [InlineData("1.1 2.1 4.1", 1, "1 2 3 4 5 6 7")]
    [InlineData("1.1 2.1 3.1 4.1 5.1 8.1", 1, "1 2 3 5 6 7 7")]
    public void DaysInARowCount(string visits, int day, string belt)
    {
        foreach (var visit in visits.Split(' ')[..^1])
        {
            clock.Now = Day(visit);
            Claim();
        }
        clock.Now = Day(visits.Split(' ')[^1]);
        var found = game.Get($"loginstreak?playerId={owner}&utcTimezoneOffset=0");
        Assert.Equal((day, belt), ((int)found["bonusDay"]!, string.Join(' ', found["bonusDays"]!.AsArray().Select(static one => (int)one!["day"]!))));
    }

    /// <summary>Visits in January by the clock on the player's wall, and the day of the streak that each of them is told.</summary>
    [Theory]
    [InlineData("summer time begins on the second", "1 2 3 4", "01T00:10+01 02T00:10+01 03T00:10+02 04T00:10+02")]
    [InlineData("summer time ends where it is 13 hours ahead", "1 2 3", "02T00:10+13 03T00:10+13 04T00:10+12")]
    [InlineData("over the date line to the west", "1 2 3", "01T09:00-08 02T09:00-08 04T22:00+09")]
    [InlineData("to the east, where the next day begins before the last is over", "1 1 2", "01T00:10+05:30 02T00:10+08 03T00:10+08")]
    [InlineData("13 hours ahead, claimed right after midnight", "1 2", "02T00:20+13 03T19:00+13")]
    [InlineData("13 hours ahead, where midnight comes before the next claim", "1 1 2", "01T12:00+13 02T00:20+13 03T19:00+13")]
    [InlineData("a day is missed", "1 2 1", "01T12:00+00 02T12:00+00 04T00:10+00")]
    [InlineData("the missed day is the one on which summer time begins", "1 2 1", "01T12:00+01 02T12:00+01 04T00:10+02")]
    public void OnlyAWholeDayWithoutAVisitBreaksAStreak(string when, string days, string visits)
    {
        var told = visits.Split(' ').Select(visit =>
        {
            clock.Now = DateTimeOffset.ParseExact("2024-01-" + visit, ["yyyy-MM-ddTHH:mmzz", "yyyy-MM-ddTHH:mmzzz"], CultureInfo.InvariantCulture);
            return (int)Claim(clock.Now.Offset.TotalHours)["bonusDay"]!;
        });
        Assert.Equal((when, days), (when, string.Join(' ', told)));
    }

    [Fact]
    public void ADayPaysOnceInAllTimeZones()
    {
        var coins = game.Coins;
        clock.Now = Day("1.10");
        var first = Claim();
        Assert.Equal(first.ToJsonString(), Claim(12).ToJsonString());
        clock.Now = Day("1.20");
        Assert.Single(Claim(12)["bonusDays"]!.AsArray());
        Assert.Equal(coins + 500, game.Coins);

        clock.Now = Day("2.1");
        Assert.Equal("inventory", (string)Claim()["rewardGiven"]!);
        var inventory = game.Get($"syncdatastore?namespaces=StoreInventory.{owner}")["_embedded"]!["StoreInventory"]!["jsonData"]!;
        Assert.Equal(1, (int)inventory["boosters"]!["MagicEye"]!["_v_"]!["data"]!);
        Assert.Equal("auth failure", (string)game.Get("loginstreak?playerId=somebody&utcTimezoneOffset=0")["error"]!);
    }

    [Fact]
    public void AGiftThatRunsByTheClockBeginsAtOnce()
    {
        for (var day = 1; day <= 9; day++)
        {
            clock.Now = Day($"{day}.10");
            Claim();
        }
        var timers = game.Get($"syncdatastore?namespaces=TimerSyncData.{owner}")["_embedded"]!["TimerSyncData"]!["jsonData"]!;
        Assert.Equal(Day("9.10").AddMinutes(30).UtcTicks, (long)timers["goldenMokuTimer"]!["ticks"]!);
    }

    /// <summary>Each day of the table can be paid, also the one whose gift the game itself begins.</summary>
    [Fact]
    public void EveryDayOfTheStreakPays()
    {
        for (var day = 1; day <= 30; day++)
        {
            clock.Now = Day("1.10").AddDays(day - 1);
            Assert.Equal(day, (int)Claim()["bonusDay"]!);
        }
    }

    [Fact]
    public void AVisitWithAClockFarAheadCostsOneDayAtMost()
    {
        clock.Now = Day("1.10").AddDays(400);
        Claim();
        clock.Now = Day("1.12");
        Assert.Equal(Day("2.0").ToUnixTimeSeconds(), (long)Claim()["nextCollectTime"]!);
        clock.Now = Day("2.1");
        Assert.Equal(2, (int)Claim()["bonusDay"]!);
    }

    [Fact]
    public void AVisitWithAClockBehindBreaksNoStreak()
    {
        foreach (var visit in new[] { "8.10", "9.10", "6.10" })
        {
            clock.Now = Day(visit);
            Claim();
        }
        clock.Now = Day("10.10");
        Assert.Equal(3, (int)Claim()["bonusDay"]!);
    }

    private static DateTimeOffset Day(string dayAndHour) =>
        DateTimeOffset.ParseExact("2024-1-" + dayAndHour, "yyyy-M-d.H", CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal);

    private JsonNode Claim(double offset = 0) =>
        game.Post(FormattableString.Invariant($"loginstreak?playerId={owner}&utcTimezoneOffset={offset}"), new JsonObject());
}
