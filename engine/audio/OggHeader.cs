using System.Buffers.Binary;

namespace Engine;

/// <summary>What an OGG Vorbis file says of itself, read without decoding it.</summary>
internal readonly record struct OggHeader(int Channels, int Rate, int Frames)
{
    private static ReadOnlySpan<byte> Page => "OggS"u8;

    private static ReadOnlySpan<byte> Identification => "\u0001vorbis"u8;

    /// <summary>The number of frames stands in the last page.</summary>
    public static OggHeader Read(ReadOnlySpan<byte> file, string name)
    {
        var start = file.IndexOf(Identification);
        var last = file.LastIndexOf(Page);
        if (start < 0 || start + 16 > file.Length || last < 0 || last + 14 > file.Length)
            throw new InvalidDataException($"{name} is no OGG Vorbis file");
        return new OggHeader(
            file[start + 11],
            BinaryPrimitives.ReadInt32LittleEndian(file[(start + 12)..]),
            (int)BinaryPrimitives.ReadInt64LittleEndian(file[(last + 6)..]));
    }
}
