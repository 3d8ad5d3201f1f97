/*
 * Looks at the first bytes of a download to tell whether it is gzip data. Plain data goes straight
 * on to the base class, while packed data is gathered in memory and unpacked in OnComplete. The
 * base class therefore gets its data before its own OnComplete in both cases.
 */
using System.IO.Compression;

/// <summary>Writes a download to its file, unpacked if it came packed without a word.</summary>
public sealed class BetterFileReceiver(string targetPath) : FileReceiver(targetPath)
{
    private MemoryStream? compressed;
    /// <summary>
    /// Makes sure that just the first piece with content is examined; the same two bytes further on
    /// are ordinary data.
    /// </summary>
    private bool hasBegun;

    public override void OnDataReceived(byte[] data, int bytesToRead)
    {
        if (!hasBegun && bytesToRead > 0)
        {
            hasBegun = true;
            // These two bytes open every gzip stream. A first piece of a single byte is taken as
            // plain.
            if (bytesToRead > 1 && data[0] == 0x1F && data[1] == 0x8B)
                compressed = new MemoryStream();
        }
        if (compressed != null)
            compressed.Write(data, 0, bytesToRead);
        else
            base.OnDataReceived(data, bytesToRead);
    }

    public override void OnComplete()
    {
        if (compressed != null)
        {
            var bytes = Unpack(compressed.ToArray());
            base.OnDataReceived(bytes, bytes.Length);
        }
        base.OnComplete();
    }

    /// <summary>The item that is fetched tells of failures, once.</summary>
    public override void OnFailed(Exception? error) => OnCancel();

    /// <summary>
    /// Data that merely looks packed is returned as it came. LorvaneDownloadItem later measures the
    /// file, so its expected size must be the unpacked one.
    /// </summary>
    private byte[] Unpack(byte[] packed)
    {
        try
        {
            using var gzip = new LimitedStream(new GZipStream(new MemoryStream(packed), CompressionMode.Decompress));
            var unpacked = new MemoryStream();
            gzip.CopyTo(unpacked);
            HOKU.Warn($"Decompressed unexpectedly-gzipped data to: {TargetPath}\n{packed.Length} -> {unpacked.Length} bytes", HOKU.Topic.STARTUP);
            return unpacked.ToArray();
        }
        catch (InvalidDataException)
        {
            HOKU.Warn($"Unable to decompress data that unexpectedly looked gzipped, while saving to: {TargetPath}", HOKU.Topic.STARTUP);
            return packed;
        }
    }
}
