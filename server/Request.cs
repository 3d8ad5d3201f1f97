using System.IO.Compression;
using System.Net;

namespace Server;

/// <summary>
/// One request as it reached the backend. <paramref name="Target"/> is the escaped path and query exactly as sent,
/// because signatures cover that text.
/// </summary>
public sealed record Request(string Method, Uri Origin, string Target)
{
    private const int LargestBody = 16 << 20;

    public Dictionary<string, string> Headers { get; init; } = new(StringComparer.OrdinalIgnoreCase);
    public byte[] Body { get; init; } = [];

    public string Path => Target.Split('?')[0];

    /// <summary>Whether the request is for one of the game's own hosts, by name or through the loopback port.</summary>
    public bool IsForGame =>
        Origin.Host.EndsWith(Backend.Domain, StringComparison.OrdinalIgnoreCase)
        || Origin.Host == "localhost"
        || (IPAddress.TryParse(Origin.Host.Trim('[', ']'), out var address) && IPAddress.IsLoopback(address));

    public string Header(string name) => Headers.GetValueOrDefault(name, "");

    /// <summary>The same request with its body unpacked.</summary>
    internal Request Unpacked()
    {
        if (!Header("Content-Encoding").Equals("gzip", StringComparison.OrdinalIgnoreCase)) return this;
        using var packed = new GZipStream(new MemoryStream(Body), CompressionMode.Decompress);
        return this with { Body = ReadBody(packed).GetAwaiter().GetResult() };
    }

    /// <summary>Nobody can make the backend hold more than it has room for.</summary>
    internal static async Task<byte[]> ReadBody(Stream stream)
    {
        var body = new MemoryStream();
        var piece = new byte[81920];
        for (int read; (read = await stream.ReadAsync(piece).ConfigureAwait(false)) > 0; body.Write(piece, 0, read))
            if (body.Length + read > LargestBody) throw new InvalidDataException("The body is too large.");
        return body.ToArray();
    }
}
