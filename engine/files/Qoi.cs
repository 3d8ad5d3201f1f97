/*
 * Writes bitmaps as QOI data and holds the codes and the slot formula that QoiReader shares.
 * Encode writes the header, lets EncodePixels choose the operations and adds the end mark; Decode
 * leaves the reading to a QoiReader. Both sides must update their table of seen colours at the
 * same steps, or a stored slot would bring back another colour.
 */
using System.Buffers.Binary;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// The "Quite OK Image" format, in which picture sheets are stored: no other lossless one is read as fast.
/// Ours hold colours multiplied by alpha, which the format neither forbids nor records.
/// </summary>
public static class Qoi
{
    internal const int HeaderSize = 14;
    internal const int EndSize = 8;
    internal const int LongestSide = 16384;
    internal const uint Magic = 0x716F6966;
    internal const uint Opaque = 0xFF000000;

    internal const byte Index = 0x00;
    internal const byte Difference = 0x40;
    internal const byte Luma = 0x80;
    internal const byte Run = 0xC0;
    internal const byte Rgb = 0xFE;
    internal const byte Rgba = 0xFF;

    public static Bitmap Load(string file)
    {
        try
        {
            return Decode(File.ReadAllBytes(file));
        }
        catch (InvalidDataException e)
        {
            throw new InvalidDataException($"{file}: {e.Message}", e);
        }
    }

    public static byte[] Encode(Bitmap bitmap)
    {
        // Room for the worst case, one code byte and four colour bytes a pixel; the used part is
        // copied out at the end.
        var output = new byte[HeaderSize + EndSize + bitmap.Width * bitmap.Height * 5];
        BinaryPrimitives.WriteUInt32BigEndian(output, Magic);
        BinaryPrimitives.WriteInt32BigEndian(output.AsSpan(4), bitmap.Width);
        BinaryPrimitives.WriteInt32BigEndian(output.AsSpan(8), bitmap.Height);
        output[12] = 4;
        var end = EncodePixels(bitmap.Pixels, output, HeaderSize);
        // The end mark is seven zeros and a one. The zeros are there already, as nothing was
        // written past the end.
        output[end + EndSize - 1] = 1;
        return output.AsSpan(0, end + EndSize).ToArray();
    }

    public static Bitmap Decode(byte[] file)
    {
        var reader = new QoiReader(file);
        var bitmap = new Bitmap(reader.Width, reader.Height);
        reader.Read(bitmap.Bytes);
        return bitmap;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static int EncodePixels(ReadOnlySpan<uint> pixels, Span<byte> output, int at)
    {
        Span<uint> seen = stackalloc uint[64];
        // The reader's table starts with zeros too, so a fully transparent black pixel is found in
        // slot 0 at once.
        seen.Clear();
        var previous = Opaque;
        var run = 0;
        foreach (var pixel in pixels)
        {
            if (pixel == previous)
            {
                // Runs end at 62, stored as 61 in 0xFD. Lengths of 63 and 64 would give 0xFE and
                // 0xFF, which are Rgb and Rgba.
                if (++run == 62)
                {
                    output[at++] = Run | 61;
                    run = 0;
                }
                continue;
            }
            // The waiting run stands for earlier pixels, so it must be written before this one.
            if (run > 0)
            {
                output[at++] = (byte)(Run | run - 1);
                run = 0;
            }
            var slot = Slot(pixel);
            if (seen[slot] == pixel)
                output[at++] = (byte)(Index | slot);
            else
            {
                seen[slot] = pixel;
                at = EncodeChange(pixel, previous, output, at);
            }
            previous = pixel;
        }
        // A picture that ends in equal pixels still has its last run waiting here.
        if (run > 0)
            output[at++] = (byte)(Run | run - 1);
        return at;
    }

    private static int EncodeChange(uint pixel, uint previous, Span<byte> output, int at)
    {
        // Differences wrap at 256: from 255 to 0 is +1, which the reader's Add undoes in the same
        // way.
        var red = (sbyte)(pixel - previous);
        var green = (sbyte)((pixel >> 8) - (previous >> 8));
        var blue = (sbyte)((pixel >> 16) - (previous >> 16));
        // The shorter forms below keep the previous alpha, so a change of alpha needs all four
        // bytes.
        if (pixel >> 24 != previous >> 24)
        {
            output[at++] = Rgba;
            BinaryPrimitives.WriteUInt32LittleEndian(output[at..], pixel);
            return at + 4;
        }
        if (red is >= -2 and < 2 && green is >= -2 and < 2 && blue is >= -2 and < 2)
        {
            // Adding 2 makes -2 to 1 fit two bits: red +1, green 0, blue -1 gives 0x40 | 3 << 4 |
            // 2 << 2 | 1 = 0x79.
            output[at++] = (byte)(Difference | red + 2 << 4 | green + 2 << 2 | blue + 2);
            return at;
        }
        var redToGreen = (sbyte)(red - green);
        var blueToGreen = (sbyte)(blue - green);
        if (green is >= -32 and < 32 && redToGreen is >= -8 and < 8 && blueToGreen is >= -8 and < 8)
        {
            // Red and blue are stored relative to green: changes of 12, 10 and 5 become +2, 10 and
            // -5, written as 0xAA and 0xA3.
            output[at++] = (byte)(Luma | green + 32);
            output[at++] = (byte)(redToGreen + 8 << 4 | blueToGreen + 8);
            return at;
        }
        output[at++] = Rgb;
        output[at++] = (byte)pixel;
        output[at++] = (byte)(pixel >> 8);
        output[at++] = (byte)(pixel >> 16);
        return at;
    }

    /// <summary>(3 red + 5 green + 7 blue + 11 alpha) mod 64, all four products in one multiplication.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal static int Slot(uint pixel)
    {
        // Spreads the channels out so that the four wanted products all land at bit 56, while the
        // smaller ones stay below without a carry. Opaque black gives 11 * 255 mod 64 = 53.
        var spread = (pixel | (ulong)pixel << 32) & 0xFF00FF0000FF00FF;
        return (int)(spread * 0x0300_0700_0005_000B >> 56 & 63);
    }
}
