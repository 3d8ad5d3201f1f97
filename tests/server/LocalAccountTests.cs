using System.Text;
using System.Text.Json.Nodes;

namespace Tests;

/// <summary>Several people at one computer, each with a save of their own.</summary>
public sealed class LocalAccountTests : IDisposable
{
    private readonly Clock clock = new();
    private readonly BackendFixture game;

    public LocalAccountTests() => game = new BackendFixture(time: clock);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Marlu", "six shells", true, "taken")]
    [InlineData(" marlu ", "six shells", false, "ok")]
    [InlineData("Marlu", "six shellz", false, "wrong")]
    [InlineData("Nobody", "six shells", false, "wrong")]
    [InlineData("Runa", "short", true, "too_short")]
    [InlineData("' or 1=1 --", "six shells", false, "wrong")]
    public void A_name_opens_with_its_passphrase_alone(string name, string passphrase, bool isNew, string status)
    {
        Assert.Equal("ok", (string?)LogIn("Marlu", "six shells", true)["status"]);
        Assert.Equal(status, (string?)LogIn(name, passphrase, isNew)["status"]);
    }

    [Fact]
    public void A_login_leads_to_its_save_for_ten_minutes_and_no_other_text_does()
    {
        var mine = (string)game.SignUp()["hashedUUID"]!;
        var login = LogIn("Marlu", "six shells", true);
        Assert.Equal("ok", Send("player/linkedIdentifiers/v4/link", login, mine));
        var other = LogIn("Runa", "other shells", true);
        Assert.Equal(mine, Send("player/v3/login", login, "", "model"));
        Assert.Equal("error", Send("player/v3/login", new JsonObject { ["idToken"] = login["idToken"]!.DeepClone(), ["accessToken"] = other["accessToken"]!.DeepClone() }, ""));
        Assert.Equal("error", Send("player/v3/login", new JsonObject { ["idToken"] = login["idToken"]!.DeepClone() }, ""));
        clock.Now += TimeSpan.FromMinutes(11);
        Assert.Equal("error", Send("player/v3/login", login, ""));
        Assert.Equal((string?)login["idToken"], (string?)LogIn("Marlu", "six shells", false)["idToken"]);
    }

    private JsonNode LogIn(string name, string passphrase, bool isNew) =>
        game.Post("account/v1/login", new JsonObject { ["name"] = name, ["passphrase"] = passphrase, ["isNew"] = isNew });

    private string? Send(string path, JsonNode login, string hashedUuid, string member = "status") => (string?)game.Post(path, new JsonObject
    {
        ["hashedUUID"] = hashedUuid,
        ["identifierType"] = "brontalId",
        ["jsonCredentials"] = Convert.ToBase64String(Encoding.UTF8.GetBytes(login.ToJsonString())),
    })[member];

    private sealed class Clock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = DateTimeOffset.UtcNow;

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
