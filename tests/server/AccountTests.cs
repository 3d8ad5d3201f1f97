/*
 * Links an outside account to a player and signs in with nothing but that account, over the
 * backend's own request paths. The constructor registers a checker that turns decoded credentials
 * into an account id, or into null when the token isn't the genuine one. Ask packs credentials the
 * way the paths expect them and returns the JSON answer. Players have to be signed up first,
 * because SignUp also sets the access token that later requests carry.
 */
using System.Text;
using System.Text.Json.Nodes;

namespace Tests;

public sealed class AccountTests : IDisposable
{
    private readonly BackendFixture game = new();

    public AccountTests() => game.Backend.Identities["facebookId"] =
        credentials => (string?)credentials["AuthToken"] == "genuine" ? (string?)credentials["FacebookId"] : null;

    public void Dispose() => game.Dispose();

    private JsonNode Ask(string path, string hashedUuid, string account, string token = "genuine", string type = "facebookId")
    {
        // The credentials travel as JSON text inside Base64 inside the JSON body, so the backend
        // has to unwrap them before the checker sees any field.
        var credentials = new JsonObject { ["AuthToken"] = token, ["FacebookId"] = account }.ToJsonString();
        return game.Post(path, new JsonObject
        {
            ["hashedUUID"] = hashedUuid,
            ["identifierType"] = type,
            ["jsonCredentials"] = Convert.ToBase64String(Encoding.UTF8.GetBytes(credentials)),
        });
    }

    [Fact]
    public void AnAccountLeadsBackToItsPlayer()
    {
        var ann = (string)game.SignUp()["hashedUUID"]!;
        var bob = (string)game.SignUp()["hashedUUID"]!;
        Assert.Equal("not_linked_to_any_player", Check(ann, "ann"));
        Assert.Equal("ok", (string)Ask("player/linkedIdentifiers/v4/link", ann, "ann")["status"]!);
        Assert.Equal("linked_to_provided_player", Check(ann, "ann"));
        Assert.Equal("linked_to_a_different_player", Check(bob, "ann"));
        Assert.Equal("not_linked_to_any_player_but_player_already_linked_to_this_type", Check(ann, "new"));
        Assert.Equal("error", (string)Ask("player/linkedIdentifiers/v4/link", bob, "ann")["status"]!);
        Assert.Equal(ann, (string)Ask("player/v3/login", "", "ann")["model"]!);

        // The account "new" was checked above but not linked, so this login has to create a
        // player, who starts with 2500 coins.
        var fresh = (string)Ask("player/v3/login", "", "new")["model"]!;
        Assert.Equal(2500, (long)game.Get($"player/v2?hashedUUID={fresh}")[0]!["tokenBalance"]!);
        // An id without a player is left out of the answer, and the others keep the order asked
        // for.
        Assert.Equal(["ann", "new"], game.Get("player/facebook/friends?ids=ann,nobody,new").AsArray().Select(friend => (string)friend!["facebookId"]!));

        string Check(string player, string account) => (string)Ask("player/linkedIdentifiers/v4/check", player, account)["model"]!;
    }

    [Theory]
    [InlineData("facebookId", "forged")]
    [InlineData("unknownService", "genuine")]
    public void NobodyGetsInWithoutProof(string type, string token)
    {
        var player = (string)game.SignUp()["hashedUUID"]!;
        Ask("player/linkedIdentifiers/v4/link", player, "ann");
        var refusal = Ask("player/v3/login", "", "ann", token, type);
        // The refusal arrives with status 200, which Post insists on, so it shows only in the
        // JSON: an error and no player.
        Assert.Equal(("error", null), ((string)refusal["status"]!, (string?)refusal["model"]));
        // The link made above was genuine, so the empty list shows that an account id alone
        // doesn't look up its player.
        Assert.Empty(game.Get("player/v2?facebookId=ann").AsArray());
    }

    [Fact]
    public void AConsentComesBackWithTheRecord()
    {
        var player = game.SignUp();
        game.Post("gdpr", new JsonObject { ["ageGate"] = true, ["tosConsentVersion"] = 3, ["adsConsent"] = false, ["timestamp"] = 639000000000000000 });
        var stored = game.Get($"player/v2?deviceId={player["deviceId"]}")[0]!["gdprPlayerData"]!;
        Assert.Equal((true, 3, 639000000000000000), ((bool)stored["ageGateOk"]!, (int)stored["tosConsentVersion"]!, (long)stored["timestamp"]!));
    }
}
