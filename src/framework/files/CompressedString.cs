using System.Buffers;
using System.IO.Compression;
using System.Text;

/// <summary>
/// A long text that is kept compressed and converts to a string wherever one is needed. While somebody else holds the plain text, it is
/// handed out again; afterwards the next use restores it. Any thread may read it.
/// </summary>
public sealed class CompressedString : IEquatable<string>, IEquatable<CompressedString>, IComparable<string>, IComparable<CompressedString>
{
    /// <summary>As many characters as surely fit into the buffer.</summary>
    private const int PieceLength = 43_690;
    private const int BufferSize = 131_072;

    private readonly Lock lockHandle = new();
    private readonly Task<byte[]> compressTask;
    private readonly WeakReference<string> decompressed;

    public CompressedString(string s)
    {
        Validation.CheckNotNull(s, nameof(s));
        decompressed = new WeakReference<string>(s);
        Length = s.Length;
        compressTask = Task.Run(() => Compress(s));
    }

    /// <summary>Of the plain text.</summary>
    public int Length { get; }

    public static implicit operator CompressedString?(string? s) => s == null ? null : new CompressedString(s);

    public static implicit operator string?(CompressedString? s) => s?.ToString();

    public override string ToString()
    {
        if (decompressed.TryGetTarget(out var present))
            return present;
        var compressed = compressTask.GetAwaiter().GetResult();
        lock (lockHandle)
        {
            if (decompressed.TryGetTarget(out var restored))
                return restored;
            restored = Decompress(compressed);
            decompressed.SetTarget(restored);
            return restored;
        }
    }

    public string Substring(int startIndex, int length) => ToString().Substring(startIndex, length);

    public bool Equals(string? s) => s?.Length == Length && s == ToString();

    public bool Equals(CompressedString? other) =>
        ReferenceEquals(this, other) || other is not null && other.Length == Length && other.ToString() == ToString();

    public override bool Equals(object? obj) => obj switch
    {
        string s => Equals(s),
        CompressedString other => Equals(other),
        _ => false,
    };

    public override int GetHashCode() => ToString().GetHashCode();

    public int CompareTo(string? other) => string.Compare(ToString(), other, StringComparison.CurrentCulture);

    public int CompareTo(CompressedString? other) => ReferenceEquals(this, other) ? 0 : CompareTo(other?.ToString());

    private static byte[] Compress(string s)
    {
        using var memory = new MemoryStream();
        using (var zlib = new ZLibStream(memory, CompressionLevel.Optimal))
            WriteStringToStream(s, zlib);
        return memory.ToArray();
    }

    private static string Decompress(byte[] compressed)
    {
        using var reader = new StreamReader(new ZLibStream(new MemoryStream(compressed), CompressionMode.Decompress), Encoding.UTF8);
        return reader.ReadToEnd();
    }

    /// <summary>Encodes in pieces, so that a long text needs no second copy as large as itself.</summary>
    private static void WriteStringToStream(string s, Stream stream)
    {
        var buffer = ArrayPool<byte>.Shared.Rent(BufferSize);
        for (int start = 0, length; start < s.Length; start += length)
        {
            length = Math.Min(PieceLength, s.Length - start);
            // A pair of surrogates stays together.
            if (start + length < s.Length && char.IsHighSurrogate(s[start + length - 1]))
                length--;
            stream.Write(buffer, 0, Encoding.UTF8.GetBytes(s, start, length, buffer, 0));
        }
        ArrayPool<byte>.Shared.Return(buffer);
    }
}
