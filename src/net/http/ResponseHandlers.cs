/*
 * Reads a response stream to its end and, for text, decodes the bytes as UTF-8; the text handler
 * delegates to a binary one that unpacks.
 */
using System.Text;

namespace Halcyra.Networking;

/// <summary>Reads the whole answer, unpacked if that is wanted.</summary>
public class BinaryResponseHandler(bool automaticallyDecompressResponse) : IResponseHandler<byte[]>
{
    public async Task<byte[]> HandleResponse(IWebResponse response, CancellationToken cancel)
    {
        // The await in the return below keeps the stream open until ReadAll is done; returning the
        // bare task would dispose it too early.
        await using var raw = response.GetResponseStream();
        return await LimitedStream.ReadAll(automaticallyDecompressResponse ? ResponseDecompressor.DecompressStream(response, raw) : raw, cancel);
    }
}

public class TextResponseHandler : IResponseHandler<string>
{
    private readonly BinaryResponseHandler binaryResponseHandler = new(true);

    public async Task<string> HandleResponse(IWebResponse response, CancellationToken cancel) =>
        Encoding.UTF8.GetString(await binaryResponseHandler.HandleResponse(response, cancel));
}
