/*
 * Reads and reports winners of the shrine's jackpot through the millionairemachine/winners
 * endpoint. Last fetches the winner now shown, and Win reports one and returns the refusal code,
 * or null when it is accepted. A set clock makes the shown winner change without waiting.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Tests;

/// <summary>Who won the jackpot of the treasure shrine last.</summary>
public sealed class ShrineWinnerTests : IDisposable
{
    private const string Jackpot = "rw_coins_30000";

    private readonly SetClock clock = new(DateTimeOffset.Parse("2026-12-30T12:00Z", CultureInfo.InvariantCulture));
    private readonly BackendFixture game;
    private readonly string owner;

    public ShrineWinnerTests()
    {
        game = new BackendFixture(null, Path.Combine(Resources.Folder, "data", "tables"), clock);
        owner = (string)game.SignUp()["uuid"]!;
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void APlayerStaysTheLastWinnerUntilSomebodyElseWins()
    {
        // Before the player wins, the backend already names somebody else, with a player name that
        // isn't empty.
        var other = Last();
        Assert.NotEqual(owner, (string)other["playerUUID"]!);
        Assert.NotEqual("", (string)other["winnerModel"]!["playerName"]!);

        Assert.Null(Win(owner, Jackpot));
        Assert.Equal((owner, Jackpot, "2026-12-30T12:00:00Z"), ((string)Last()["playerUUID"]!, (string)Last()["rewardId"]!, (string)Last()["created"]!));

        // Twelve hours on, the winner must be neither the player nor the one shown before, so
        // somebody new has taken the place.
        clock.Now = clock.Now.AddHours(12);
        Assert.DoesNotContain((string)Last()["playerUUID"]!, new[] { owner, (string)other["playerUUID"]! });
    }

    [Fact]
    public void NobodyWinsForOthersOrSomethingElse()
    {
        Assert.NotNull(Win("somebody", Jackpot));
        // The player's own id doesn't help when the reward isn't the jackpot, just as the jackpot
        // doesn't help for another id above.
        Assert.NotNull(Win(owner, "rw_coins_2000"));
        Assert.NotEqual(owner, (string)Last()["playerUUID"]!);
    }

    private JsonNode Last() => game.Get("millionairemachine/winners");

    /// <summary>Why it was refused, if so.</summary>
    private string? Win(string player, string reward) => (string?)game.Post("millionairemachine/winners",
        new JsonObject { ["id"] = Guid.NewGuid().ToString(), ["playerUUID"] = player, ["rewardId"] = reward })["__CODE"];
}
