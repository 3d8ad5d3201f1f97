using System.Globalization;
using System.Text.Json.Nodes;

namespace Tests;

/// <summary>Which letters the backend writes, to whom it shows them, and that it pays once.</summary>
public sealed class InboxTests : IDisposable
{
    private readonly SetClock clock = new(At("2024-01-02"));
    private readonly BackendFixture game;
    private string owner = "";

    public InboxTests()
    {
        game = new BackendFixture(Path.Combine(Resources.Folder, "backend"), Path.Combine(Resources.Folder, "data", "tables"), clock);
        owner = (string)game.SignUp()["uuid"]!;
    }

    public void Dispose() => game.Dispose();

    /// <summary>Visits with the levels won until then; the first was on a Tuesday, without any.</summary>
    [Theory]
    [InlineData("2024-01-02", 0, "")]
    [InlineData("2024-01-04", 23, "")]
    [InlineData("2024-01-04", 24, "WoodBox")]
    [InlineData("2024-01-04", 49, "WoodBox GoldBox")]
    [InlineData("2024-01-04", 101, "WoodBox GoldBox GoldBox")]
    [InlineData("2024-01-04", 240, "WoodBox GoldBox GoldBox GoldBox GoldBox medallion")]
    [InlineData("2024-01-04", Server.Islands.LastLevel, "WoodBox GoldBox GoldBox GoldBox GoldBox GoldBox TripleDiamondBox medallion")]
    [InlineData("2024-01-05", 0, "GoldBox")]
    [InlineData("2024-01-08", 0, "GoldBox rewards")]
    public void LettersComeWhenTheyAreDue(string day, int won, string gifts)
    {
        Assert.Equal(["Coins"], GiftsOf(List()));
        clock.Now = At(day);
        Win(won);
        List();
        Assert.Equal(gifts.Split(' ', StringSplitOptions.RemoveEmptyEntries).Append("Coins").Order(), GiftsOf(List()).Order());
    }

    [Fact]
    public void LettersSpeakThePlayersLanguage()
    {
        var request = game.Request("GET", $"inbox?userId={owner}");
        request.Headers["X-VEXO-LangId"] = "de";
        Assert.Contains("Aloha und willkommen!", (string)JsonNode.Parse(game.Backend.Answer(request).Body)!["msgs"]![0]!["data"]!);
    }

    [Fact]
    public void AClaimPaysOnceAndAMessageMayBeDeletedAgain()
    {
        clock.Now = At("2024-01-08");
        var gift = (string)List().Single(static message => (string)message["type"]! == "web_gift")["msgId"]!;
        Assert.Null(Claim(gift));
        Assert.Equal("not qualified", Claim(gift));
        Assert.Equal(2800, game.Coins);
        var inventory = game.Get($"syncdatastore?namespaces=StoreInventory.{owner}")["_embedded"]!["StoreInventory"]!["jsonData"]!;
        Assert.Equal(1, (int)inventory["undoItemCount"]!["_v_"]!["data"]!);
        Assert.True((bool)List().Single(message => (string)message["msgId"]! == gift)["rewarded"]!);
        foreach (var _ in new[] { 1, 2 })
            Assert.Null((string?)game.Post("inbox/delete", new JsonObject { ["userId"] = owner, ["msgIds"] = "_" + gift })["__CODE"]);
        Assert.Single(List());
    }

    /// <summary>One player, two programs: each would pay what the letter brings once it hears that the letter is gone.</summary>
    [Fact]
    public void ALetterThatAGamePaysGoesToOneGame()
    {
        var letter = (string)List().Single()["msgId"]!;
        Assert.Equal([null, "not qualified", null, null], new[] { "first", "second", "first", "" }.Select(request =>
            (string?)game.Post("inbox/delete", new JsonObject { ["userId"] = owner, ["msgIds"] = letter, ["requestId"] = request })["__CODE"]));
    }

    [Theory]
    [InlineData("-5")]
    [InlineData("0")]
    [InlineData("99999999999")]
    public void AnAmountThatNobodyCanMeanPaysNothing(string times)
    {
        game.Backend.Transact(store => store.Run($"""
            insert into inbox values ('odd', {owner}, 'web_gift', 0, {$"{{\"rewards\":{{\"coins_300\":{times}}}}}"}, null, 0, 0)
            """));
        var coins = game.Coins;
        Assert.Null(Claim("odd"));
        Assert.Equal(coins, game.Coins);
    }

    [Fact]
    public void NobodyReachesTheLettersOfOthers()
    {
        var letter = (string)List().Single()["msgId"]!;
        game.SignUp();
        Assert.Equal("auth failure", (string)game.Get($"inbox?userId={owner}")["__CODE"]!);
        Assert.Equal("auth failure", Claim(letter));
        Assert.Equal("auth failure", (string)game.Post("inbox/delete", new JsonObject { ["userId"] = owner, ["msgIds"] = letter })["__CODE"]!);
    }

    private static DateTimeOffset At(string day) => DateTimeOffset.Parse(day + " 12:00Z", CultureInfo.InvariantCulture);

    private static IEnumerable<string> GiftsOf(IEnumerable<JsonNode> messages) => messages
        .Select(static message => JsonNode.Parse((string)message["data"]!)!.AsObject().First(static value => value.Key != "icon").Key)
        .Where(static gift => gift != "senderId");

    private JsonNode[] List() => [.. game.Get($"inbox?userId={owner}&limit=1000")["msgs"]!.AsArray().Select(static message => message!)];

    private string? Claim(string id) => (string?)game.Post("inbox/claim", new JsonObject { ["msgId"] = id })["__CODE"];

    private void Win(int levels) => game.Post("player/v1", new JsonObject
    {
        ["uuid"] = owner, ["version"] = 2, ["tokenBalance"] = 0,
        ["levelData"] = new JsonArray([.. Server.Islands.Worlds.Select(world => new JsonObject { ["trackId"] = world.Track, ["unlocked"] = Flags(world.Won(levels + 1)) })]),
    });

    private static string Flags(int levels)
    {
        var track = new PlayerLevelTrack();
        for (var i = 0; i < levels; i++)
            track.UpdateLevelProgress(i, true, false, false, false);
        return track.Encode();
    }
}
