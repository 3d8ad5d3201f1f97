namespace Engine;

/// <summary>
/// What comes from outside or out of something packed, up to a size that no honest file reaches. An answer without end, or a few packed bytes, could
/// otherwise bring more than the machine has room for, which ends the program.
/// </summary>
public sealed class LimitedStream(Stream source, long most = LimitedStream.Usual) : Stream
{
    public const long Usual = 64 << 20;

    private long left = most;

    public override bool CanRead => true;

    public override bool CanSeek => false;

    public override bool CanWrite => false;

    public override long Length => throw new NotSupportedException();

    public override long Position { get => throw new NotSupportedException(); set => throw new NotSupportedException(); }

    /// <exception cref="InvalidDataException">There is more.</exception>
    public static async Task<byte[]> ReadAll(Stream source, CancellationToken cancel = default)
    {
        await using var limited = new LimitedStream(source);
        using var content = new MemoryStream();
        await limited.CopyToAsync(content, cancel).ConfigureAwait(false);
        return content.ToArray();
    }

    /// <exception cref="InvalidDataException">There is more.</exception>
    public override int Read(Span<byte> buffer) => Count(source.Read(buffer));

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellationToken = default) =>
        Count(await source.ReadAsync(buffer, cancellationToken).ConfigureAwait(false));

    public override Task<int> ReadAsync(byte[] buffer, int offset, int count, CancellationToken cancellationToken) =>
        ReadAsync(buffer.AsMemory(offset, count), cancellationToken).AsTask();

    public override void Flush()
    {
    }

    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

    public override void SetLength(long value) => throw new NotSupportedException();

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    protected override void Dispose(bool disposing)
    {
        if (disposing)
            source.Dispose();
        base.Dispose(disposing);
    }

    private int Count(int read) => (left -= read) >= 0 ? read : throw new InvalidDataException("This is more than any file of the game holds");
}
