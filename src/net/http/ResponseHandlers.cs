using System.Text;

namespace Halcyra.Networking;

/// <summary>Reads the whole answer, unpacked if that is wanted.</summary>
public class BinaryResponseHandler(bool automaticallyDecompressResponse) : IResponseHandler<byte[]>
{
    public async Task<byte[]> HandleResponse(IWebResponse response, CancellationToken cancel)
    {
        await using var raw = response.GetResponseStream();
        await using var stream = automaticallyDecompressResponse ? ResponseDecompressor.DecompressStream(response, raw) : raw;
        using var bytes = new MemoryStream();
        await stream.CopyToAsync(bytes, cancel);
        return bytes.ToArray();
    }
}

public class TextResponseHandler : IResponseHandler<string>
{
    private readonly BinaryResponseHandler binaryResponseHandler = new(true);

    public async Task<string> HandleResponse(IWebResponse response, CancellationToken cancel) =>
        Encoding.UTF8.GetString(await binaryResponseHandler.HandleResponse(response, cancel));
}
