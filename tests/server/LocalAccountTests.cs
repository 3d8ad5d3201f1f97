using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using System.Web;
using Server;

namespace Tests;

/// <summary>Several people at one computer, each with a save of their own.</summary>
public sealed class LocalAccountTests : IDisposable
{
    private const string Redirect = "lorvane://loggedin/";
    private const string Verifier = "a text that only the game knows";

    private readonly SetClock clock = new(new DateTimeOffset(2026, 3, 2, 12, 0, 0, TimeSpan.Zero));
    private readonly BackendFixture game;

    public LocalAccountTests() => game = new BackendFixture(time: clock);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Marlu", "six shells", true, "ok")]
    [InlineData("Marlu", "other shells", true, "taken")]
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
    public void Whoever_guesses_has_to_wait_longer_and_longer()
    {
        LogIn("Marlu", "six shells", true);
        Assert.Equal([.. Enumerable.Repeat("wrong", 5), "wait"], Enumerable.Range(0, 6).Select(guess => (string?)LogIn("Marlu", $"{guess} shells", false)["status"]));
        Assert.Equal("wait", (string?)LogIn("Marlu", "six shells", false)["status"]);
        Assert.Equal("ok", (string?)LogIn("Runa", "six shells", true)["status"]);
        clock.Now += TimeSpan.FromSeconds(6);
        Assert.Equal(["wrong", "wait"], new[] { "taken", "tried" }.Select(guess => (string?)LogIn("Marlu", guess + " shells", false)["status"]));
        clock.Now += TimeSpan.FromSeconds(6);
        Assert.Equal("wait", (string?)LogIn("Marlu", "six shells", false)["status"]);
        clock.Now += TimeSpan.FromSeconds(6);
        Assert.Equal(["ok", "wrong"], new[] { "six", "seven" }.Select(guess => (string?)LogIn("Marlu", guess + " shells", false)["status"]));
    }

    [Fact]
    public void A_login_leads_to_its_save_for_ten_minutes_and_no_other_text_does()
    {
        var mine = (string)game.SignUp()["hashedUUID"]!;
        var login = GetTokens("Marlu", "six shells", true);
        Assert.Equal("ok", Send("player/linkedIdentifiers/v4/link", login, mine));
        var other = GetTokens("Runa", "other shells", true);
        Assert.Equal(mine, Send("player/v3/login", login, "", "model"));
        Assert.Equal("error", Send("player/v3/login", new JsonObject { ["idToken"] = login["idToken"]!.DeepClone(), ["accessToken"] = other["accessToken"]!.DeepClone() }, ""));
        Assert.Equal("error", Send("player/v3/login", new JsonObject { ["idToken"] = login["idToken"]!.DeepClone() }, ""));
        clock.Now += TimeSpan.FromMinutes(11);
        Assert.Equal("error", Send("player/v3/login", login, ""));
        Assert.Equal((string?)login["idToken"], (string?)GetTokens("Marlu", "six shells", false)["idToken"]);
    }

    [Theory]
    [InlineData(0, Verifier, Redirect, 200, 400)]
    [InlineData(59, Verifier, Redirect, 200, 400)]
    [InlineData(61, Verifier, Redirect, 400, 400)]
    [InlineData(0, "somebody else's", Redirect, 400, 400)]
    [InlineData(0, Verifier, "https://elsewhere.example/", 400, 400)]
    public void A_code_works_once_within_a_minute_and_for_who_began_the_login(int seconds, string verifier, string redirect, int first, int second)
    {
        var answer = new Uri((string)LogIn("Marlu", "six shells", true)["redirect"]!);
        Assert.Equal(Redirect, answer.GetLeftPart(UriPartial.Path));
        Assert.Equal("s t", HttpUtility.ParseQueryString(answer.Query)["state"]);
        clock.Now += TimeSpan.FromSeconds(seconds);
        Assert.Equal([first, second], new[] { 0, 1 }.Select(_ => Exchange(answer, verifier, redirect).Status));
    }

    private JsonNode LogIn(string name, string passphrase, bool isNew) => game.Post("account/v1/login", new JsonObject
    {
        ["name"] = name, ["passphrase"] = passphrase, ["isNew"] = isNew,
        ["page"] = $"redirect_uri={Uri.EscapeDataString(Redirect)}&state=s%20t&code_challenge="
            + $"{Base64Url.EncodeToString(SHA256.HashData(Encoding.ASCII.GetBytes(Verifier)))}",
    });

    private Reply Exchange(Uri answer, string verifier, string redirect)
    {
        var code = HttpUtility.ParseQueryString(answer.Query)["code"];
        return game.Backend.Answer(game.Request(
            "GET", $"identity/v1/auth/OKTA/authorize?code={code}&redirectUri={Uri.EscapeDataString(redirect)}&state={Uri.EscapeDataString(verifier)}"));
    }

    /// <summary>As the game hands them on.</summary>
    private JsonObject GetTokens(string name, string passphrase, bool isNew)
    {
        var tokens = JsonNode.Parse(Exchange(new Uri((string)LogIn(name, passphrase, isNew)["redirect"]!), Verifier, Redirect).Body)!;
        return new JsonObject { ["idToken"] = (string?)tokens["id_token"], ["accessToken"] = (string?)tokens["access_token"] };
    }

    private string? Send(string path, JsonNode login, string hashedUuid, string member = "status") => (string?)game.Post(path, new JsonObject
    {
        ["hashedUUID"] = hashedUuid,
        ["identifierType"] = "brontalId",
        ["jsonCredentials"] = Convert.ToBase64String(Encoding.UTF8.GetBytes(login.ToJsonString())),
    })[member];
}
