/*
 * Passes reads on to the body and arms the shared limit around each one, so that only a single
 * read that waits too long ends the answer.
 */
namespace Halcyra.Networking;

/// <summary>The body of an answer, which may take as long as it likes while something comes. Whoever sends nothing for too long has stopped.</summary>
internal sealed class PatientStream(Stream body, CancellationTokenSource limit, TimeSpan longestSilence) : Stream
{
    public override bool CanRead => true;

    public override bool CanSeek => body.CanSeek;

    public override bool CanWrite => false;

    public override long Length => body.Length;

    public override long Position
    {
        get => body.Position;
        set => body.Position = value;
    }

    /// <summary>
    /// Goes through the asynchronous read, so the silence limit holds here too.
    /// </summary>
    public override int Read(byte[] buffer, int offset, int count) => ReadAsync(buffer.AsMemory(offset, count)).AsTask().GetAwaiter().GetResult();

    public override Task<int> ReadAsync(byte[] buffer, int offset, int count, CancellationToken cancellationToken) =>
        ReadAsync(buffer.AsMemory(offset, count), cancellationToken).AsTask();

    public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellationToken = default)
    {
        using var either = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken, limit.Token);
        // The time starts anew with each read: at 30 seconds, a body that sends something every 25
        // may go on for hours.
        limit.CancelAfter(longestSilence);
        var count = await body.ReadAsync(buffer, either.Token).ConfigureAwait(false);
        // Time the reader spends between two reads must not count as silence.
        limit.CancelAfter(Timeout.Infinite);
        return count;
    }

    public override void Flush()
    {
    }

    public override long Seek(long offset, SeekOrigin origin) => body.Seek(offset, origin);

    public override void SetLength(long value) => throw new NotSupportedException();

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    protected override void Dispose(bool disposing)
    {
        if (disposing)
            body.Dispose();
        base.Dispose(disposing);
    }
}
