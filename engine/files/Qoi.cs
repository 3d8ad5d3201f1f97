using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The "Quite OK Image" format, in which picture sheets are stored: no other lossless one is read as fast.
/// Ours hold colours multiplied by alpha, which the format neither forbids nor records.
/// </summary>
public static class Qoi
{
    private const int HeaderSize = 14;
    private const int EndSize = 8;
    private const int LongestSide = 16384;
    private const uint Magic = 0x716F6966;
    private const uint Opaque = 0xFF000000;

    private const byte Index = 0x00;
    private const byte Difference = 0x40;
    private const byte Luma = 0x80;
    private const byte Run = 0xC0;
    private const byte Rgb = 0xFE;
    private const byte Rgba = 0xFF;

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
        var output = new byte[HeaderSize + EndSize + bitmap.Width * bitmap.Height * 5];
        BinaryPrimitives.WriteUInt32BigEndian(output, Magic);
        BinaryPrimitives.WriteInt32BigEndian(output.AsSpan(4), bitmap.Width);
        BinaryPrimitives.WriteInt32BigEndian(output.AsSpan(8), bitmap.Height);
        output[12] = 4;
        var end = EncodePixels(bitmap.Pixels, output, HeaderSize);
        output[end + EndSize - 1] = 1;
        return output.AsSpan(0, end + EndSize).ToArray();
    }

    public static Bitmap Decode(ReadOnlySpan<byte> file)
    {
        if (file.Length < HeaderSize + EndSize || BinaryPrimitives.ReadUInt32BigEndian(file) != Magic)
            throw new InvalidDataException("this is no QOI picture");
        var width = BinaryPrimitives.ReadInt32BigEndian(file[4..]);
        var height = BinaryPrimitives.ReadInt32BigEndian(file[8..]);
        if (width is <= 0 or > LongestSide || height is <= 0 or > LongestSide)
            throw new InvalidDataException($"a picture cannot be {width} x {height}");
        var bitmap = new Bitmap(width, height);
        if (!DecodePixels(file[HeaderSize..], bitmap.Pixels))
            throw new InvalidDataException("the picture ends too early");
        return bitmap;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static int EncodePixels(ReadOnlySpan<uint> pixels, Span<byte> output, int at)
    {
        Span<uint> seen = stackalloc uint[64];
        seen.Clear();
        var previous = Opaque;
        var run = 0;
        foreach (var pixel in pixels)
        {
            if (pixel == previous)
            {
                if (++run == 62)
                {
                    output[at++] = Run | 61;
                    run = 0;
                }
                continue;
            }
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
        if (run > 0)
            output[at++] = (byte)(Run | run - 1);
        return at;
    }

    private static int EncodeChange(uint pixel, uint previous, Span<byte> output, int at)
    {
        var red = (sbyte)(pixel - previous);
        var green = (sbyte)((pixel >> 8) - (previous >> 8));
        var blue = (sbyte)((pixel >> 16) - (previous >> 16));
        if (pixel >> 24 != previous >> 24)
        {
            output[at++] = Rgba;
            BinaryPrimitives.WriteUInt32LittleEndian(output[at..], pixel);
            return at + 4;
        }
        if (red is >= -2 and < 2 && green is >= -2 and < 2 && blue is >= -2 and < 2)
        {
            output[at++] = (byte)(Difference | red + 2 << 4 | green + 2 << 2 | blue + 2);
            return at;
        }
        var redToGreen = (sbyte)(red - green);
        var blueToGreen = (sbyte)(blue - green);
        if (green is >= -32 and < 32 && redToGreen is >= -8 and < 8 && blueToGreen is >= -8 and < 8)
        {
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

    /// <summary>False when the data ends before the pixels do. The eight closing bytes make it safe to read an operation whole.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static bool DecodePixels(ReadOnlySpan<byte> input, Span<uint> pixels)
    {
        Span<uint> table = stackalloc uint[64];
        table.Clear();
        ref var seen = ref MemoryMarshal.GetReference(table);
        ref var data = ref MemoryMarshal.GetReference(input);
        var last = input.Length - EndSize;
        var pixel = Opaque;
        var at = 0;
        for (var i = 0; i < pixels.Length; i++)
        {
            if (at >= last)
                return false;
            uint code = Unsafe.Add(ref data, at++);
            if (code < Difference)
            {
                pixel = Unsafe.Add(ref seen, (int)code);
                pixels[i] = pixel;
                continue;
            }
            if (code is >= Run and < Rgb)
            {
                var run = (int)(code & 63) + 1;
                if (run > pixels.Length - i)
                    return false;
                if (run < 8)
                    for (var end = i + run; i < end; i++)
                        pixels[i] = pixel;
                else
                {
                    pixels.Slice(i, run).Fill(pixel);
                    i += run;
                }
                i--;
                continue;
            }
            if (code < Luma)
                pixel = Add(pixel, (code >> 4 & 3) - 2, (code >> 2 & 3) - 2, (code & 3) - 2);
            else if (code < Run)
            {
                uint second = Unsafe.Add(ref data, at++);
                var green = (code & 63) - 32;
                pixel = Add(pixel, green + (second >> 4) - 8, green, green + (second & 15) - 8);
            }
            else
            {
                var next = Unsafe.ReadUnaligned<uint>(ref Unsafe.Add(ref data, at));
                pixel = code == Rgba ? next : next & 0x00FFFFFF | pixel & Opaque;
                at += code == Rgba ? 4 : 3;
            }
            Unsafe.Add(ref seen, Slot(pixel)) = pixel;
            pixels[i] = pixel;
        }
        return true;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Add(uint pixel, uint red, uint green, uint blue) =>
        pixel & Opaque | (pixel + red & 0xFF) | (pixel + (green << 8) & 0xFF00) | (pixel + (blue << 16) & 0xFF0000);

    /// <summary>(3 red + 5 green + 7 blue + 11 alpha) mod 64, all four products in one multiplication.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static int Slot(uint pixel)
    {
        var spread = (pixel | (ulong)pixel << 32) & 0xFF00FF0000FF00FF;
        return (int)(spread * 0x0300_0700_0005_000B >> 56 & 63);
    }
}
