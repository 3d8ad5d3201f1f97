using System.IO.Compression;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>What the backend answers. A JSON node turns into a reply by itself.</summary>
public sealed record Reply(int Status, byte[] Body)
{
    private static readonly JsonSerializerOptions Writing = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public Dictionary<string, string> Headers { get; init; } = new() { ["Content-Type"] = "application/json; charset=utf-8" };

    public static implicit operator Reply(JsonNode node) => Text(Write(node));

    public static Reply Text(string text, int status = 200) => new(status, Encoding.UTF8.GetBytes(text));

    /// <summary>The error block that the game reads from a reply.</summary>
    public static Reply Refusal(string code, string message = "", int status = 200) =>
        (Reply)new JsonObject { ["__CODE"] = code, ["__MESSAGE"] = message } with { Status = status };

    public static string Write(JsonNode? node) => node?.ToJsonString(Writing) ?? "null";

    public Reply With(string header, string value) => this with { Headers = new(Headers) { [header] = value } };

    internal Reply PackedFor(Request request)
    {
        if (Body.Length == 0 || !request.Header("Accept-Encoding").Contains("gzip")) return this;
        var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest)) gzip.Write(Body);
        return (this with { Body = packed.ToArray() }).With("Content-Encoding", "gzip");
    }
}
