/*
 * Wraps a response body in the decompressors that its headers call for, or hands back the same
 * stream when there is nothing to undo or a coding is unknown. Codings turns the headers into a
 * list, and IsAlreadyUnpacked has the last word before the chain is built.
 */
using System.IO.Compression;

namespace Halcyra.Networking;

/// <summary>Undoes the packing that an answer's headers tell of.</summary>
internal static class ResponseDecompressor
{
    private static readonly string[] PackedContentTypes = ["application/x-gzip", "application/gzip"];

    public static Stream DecompressStream(IWebResponse response, Stream body)
    {
        if (!response.SupportsHeaders)
        {
            Log.Error("Can not automatically handle decompression as the web response does not support headers");
            return body;
        }
        var codings = Codings(response.Headers);
        // One unknown coding leaves the whole body packed, since the layers only come off in
        // order.
        if (codings.Any(static coding => coding is not ("gzip" or "x-gzip" or "deflate")))
        {
            Log.Error($"Can not automatically handle the decompression of the web response with content-typ:'{response.Headers["Content-Type"]}' "
                + $"content-encoding:'{response.Headers["Content-Encoding"]}'");
            return body;
        }
        if (codings.Count == 0 || IsAlreadyUnpacked(response, body))
            return body;
        // The coding that was applied last is undone first.
        return codings.Reverse().Aggregate(body, static (stream, coding) => new LimitedStream(
            coding == "deflate" ? new DeflateStream(stream, CompressionMode.Decompress) : new GZipStream(stream, CompressionMode.Decompress)));
    }

    private static IReadOnlyList<string> Codings(WebHeadersDictionary headers)
    {
        // A gzip content type counts as a single layer and Content-Encoding is then not read.
        if (headers.TryGetHeaderValues("Content-Type", out var types) && types.Any(PackedContentTypes.Contains))
            return ["gzip"];
        return headers.TryGetHeaderValues("Content-Encoding", out var codings) ? [.. codings.Select(static coding => coding.ToLowerInvariant())] : [];
    }

    /// <summary>
    /// A declared length of 300 against a seekable stream of 1000 bytes means that the body was
    /// unpacked before.
    /// </summary>
    private static bool IsAlreadyUnpacked(IWebResponse response, Stream body) =>
        body.CanSeek && response.ContentLength >= 0 && response.ContentLength != body.Length;
}
