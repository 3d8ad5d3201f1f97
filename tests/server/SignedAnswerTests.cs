/*
 * Checks what the backend signs and what it refuses when a signature no longer fits. Verify takes
 * the public key from the running backend and tests a text against its signature, which comes in a
 * header for live-ops payloads and in the body for the time. WriteSheet fills a temporary content
 * folder, and a backend has to be created after the sheets it should serve.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Server;

namespace Tests;

public sealed class SignedAnswerTests : IDisposable
{
    /// <summary>
    /// A folder for one test, since xUnit creates a new instance for each; Dispose deletes it with
    /// the sheets inside.
    /// </summary>
    private readonly string content = Directory.CreateTempSubdirectory("backend-content-").FullName;

    public void Dispose() => Directory.Delete(content, true);

    private void WriteSheet(string file, string text)
    {
        Directory.CreateDirectory(Path.Combine(content, "liveops"));
        File.WriteAllText(Path.Combine(content, "liveops", file), text);
    }

    /// <summary>
    /// The signature covers the UTF-8 bytes of the text, so it must be passed exactly as received:
    /// parsing and writing the JSON again could change a space and make it fail.
    /// </summary>
    private static bool Verify(Backend backend, string text, string signature)
    {
        using var rsa = RSA.Create();
        rsa.FromXmlString(backend.Keys.PublicKeyXml);
        return rsa.VerifyData(Encoding.UTF8.GetBytes(text), Convert.FromBase64String(signature), HashAlgorithmName.SHA1, RSASignaturePadding.Pkcs1);
    }

    [Fact]
    public void LiveOpsPayloadIsSignedAndNumberedByItsContent()
    {
        WriteSheet("weekend.json", """{ "Events": [ { "context": "~", "startDate": "2026-01-02", "duration": "2d", "recurring": "1w", "data": { "open": true } } ] }""");
        using var game = new BackendFixture(content);
        var reply = game.Backend.Answer(game.Request("GET", "liveops/compressed?version=0"));
        var text = Encoding.UTF8.GetString(reply.Body);
        Assert.True(Verify(game.Backend, text, reply.Headers["X-VEXO-REQUESTSIGNATURE"]));
        Assert.False(Verify(game.Backend, text.Replace("true", "null"), reply.Headers["X-VEXO-REQUESTSIGNATURE"]));
        // The sheet's "~" reaches the game as a single space.
        Assert.Equal(" ", (string)JsonNode.Parse(text)!["_embedded"]!["Events"]![0]!["context"]!);
        // The first content has number 1, so whoever already has version 1 gets 304 and no
        // payload.
        Assert.Equal(304, game.Backend.Answer(game.Request("GET", "liveops/compressed?version=1")).Status);

        WriteSheet("more.json", """{ "Events": [ { "context": "Shop", "data": {} } ] }""");
        // A second backend on the same options finds the added sheet and raises the number to 2,
        // so asking with version 1 now brings a full answer.
        using var later = new Backend(game.Backend.Options);
        Assert.Equal(2, (int)JsonNode.Parse(later.Answer(game.Request("GET", "liveops/compressed?version=1")).Body)!["version"]!);
    }

    [Theory]
    [InlineData("""{ "Events": [ {}, { "minDaysInstalled": 3 } ] }""", "liveops/bad.json: sheet \"Events\", row 2: \"minDaysInstalled\" must be a text.")]
    [InlineData("""{ "Events": [ { "starts": "now" } ] }""", "liveops/bad.json: sheet \"Events\", row 1 has an unknown column \"starts\".")]
    public void AWrongRowIsNamed(string sheet, string message)
    {
        WriteSheet("bad.json", sheet);
        // Rows are counted from 1: the empty first row is accepted and the fault in the second is
        // reported as row 2.
        Assert.Equal(message, Assert.Throws<InvalidDataException>(() => LiveOpsSheets.Load(content)).Message);
    }

    [Fact]
    public void TimeIsSignedAndHasADecimalPoint()
    {
        using var game = new BackendFixture();
        var reply = JsonNode.Parse(game.Backend.Answer(new Request("GET", new Uri(Backend.Host), "/rest/currenttime")).Body)!;
        Assert.True(Verify(game.Backend, (string)reply["time"]!, (string)reply["signature"]!));
        // Ten digits of whole seconds, a point and three decimals; a culture that writes a decimal
        // comma would break the pattern.
        Assert.Matches(@"^\d{10}\.\d{3}$", (string)reply["time"]!);
    }

    [Fact]
    public void ARequestThatChangedOnTheWayIsRefused()
    {
        using var game = new BackendFixture();
        var request = game.Request("POST", "player/v1", new JsonObject { ["version"] = 1, ["tokenBalance"] = 2500 });
        // The copy differs from the signed request in its body alone, so whatever was computed for
        // the old body no longer fits.
        var changed = request with { Body = Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(request.Body).Replace("2500", "9500")) };
        Assert.Equal(403, game.Backend.Answer(changed).Status);
        // The untouched request is sent after the changed one and still passes, so the refusal
        // hasn't used it up.
        Assert.Equal(200, game.Backend.Answer(request).Status);
    }
}
