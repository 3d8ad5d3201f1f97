/*
 * Decodes QOI data in portions of whatever length the caller asks for. The constructor checks the
 * header; each Read then goes on where the last one stopped, because the colour, the position, the
 * table and the rest of a run are kept in fields. One reader therefore passes through its picture
 * once, from the top.
 */
using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static Engine.Qoi;

namespace Engine;

/// <summary>Gives the pixels of a stored picture bit by bit, so that a large one need never be in memory whole.</summary>
public sealed class QoiReader : IPixelReader
{
    private readonly byte[] file;
    private readonly uint[] seen = new uint[64];
    private uint pixel = Opaque;
    private int at = HeaderSize;
    /// <summary>
    /// Pixels of the current run that did not fit into the last portion.
    /// </summary>
    private int run;

    public QoiReader(byte[] file)
    {
        this.file = file;
        if (file.Length < HeaderSize + EndSize || BinaryPrimitives.ReadUInt32BigEndian(file) != Magic)
            throw new InvalidDataException("this is no QOI picture");
        Width = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(4));
        Height = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(8));
        // The limit also keeps sizes within an int: 16384 x 16384 x 4 bytes is 2^30.
        if (Width is <= 0 or > LongestSide || Height is <= 0 or > LongestSide)
            throw new InvalidDataException($"a picture cannot be {Width} x {Height}");
    }

    public int Width { get; }

    public int Height { get; }

    public void Read(Span<byte> bytes)
    {
        // The length of the span alone decides how many pixels are read, four bytes each.
        if (!Decode(MemoryMarshal.Cast<byte, uint>(bytes)))
            throw new InvalidDataException("the picture ends too early");
    }

    /// <summary>False when the data ends before the pixels do. The eight closing bytes make it safe to read an operation whole.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private bool Decode(Span<uint> pixels)
    {
        ref var table = ref MemoryMarshal.GetArrayDataReference(seen);
        ref var data = ref MemoryMarshal.GetArrayDataReference(file);
        // An operation takes at most five bytes. Starting before this mark, it ends inside the
        // array even when the data is cut short, which the unchecked reads below rely on.
        var last = file.Length - EndSize;
        var (current, next) = (pixel, at);
        // First finishes a run left over from the previous portion, which may fill this one too.
        var i = Math.Min(run, pixels.Length);
        pixels[..i].Fill(current);
        run -= i;
        while (i < pixels.Length)
        {
            if (next >= last)
                return false;
            uint code = Unsafe.Add(ref data, next++);
            if (code < Difference)
            {
                // The code is below 64 and thus a valid slot. The colour is in the table already,
                // so nothing is stored.
                pixels[i++] = current = Unsafe.Add(ref table, (int)code);
                continue;
            }
            if (code is >= Run and < Rgb)
            {
                var length = (int)(code & 63) + 1;
                // A run of 20 with room for 5 fills 5 pixels and leaves 15 for the next call.
                var here = Math.Min(length, pixels.Length - i);
                if (here < 8)
                    for (var end = i + here; i < end; i++)
                        pixels[i] = current;
                else
                {
                    pixels.Slice(i, here).Fill(current);
                    i += here;
                }
                run = length - here;
                continue;
            }
            // These are uints, so -2 wraps to 0xFFFFFFFE; Add masks each channel, and the sum
            // still comes out right.
            if (code < Luma)
                current = Add(current, (code >> 4 & 3) - 2, (code >> 2 & 3) - 2, (code & 3) - 2);
            else if (code < Run)
            {
                uint second = Unsafe.Add(ref data, next++);
                var green = (code & 63) - 32;
                current = Add(current, green + (second >> 4) - 8, green, green + (second & 15) - 8);
            }
            else
            {
                var colour = Unsafe.ReadUnaligned<uint>(ref Unsafe.Add(ref data, next));
                // Four bytes are read in either case. For Rgb the fourth belongs to the next
                // operation, so it is masked out and the old alpha stays.
                current = code == Rgba ? colour : colour & 0x00FFFFFF | current & Opaque;
                next += code == Rgba ? 4 : 3;
            }
            // Only colours built from changes or full values are entered, just as the encoder
            // does.
            Unsafe.Add(ref table, Slot(current)) = current;
            pixels[i++] = current;
        }
        (pixel, at) = (current, next);
        return true;
    }

    /// <summary>
    /// Masking each sum by itself keeps a carry out of the neighbouring channel: red 1 with -2
    /// becomes 255, and green stays as it was.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Add(uint pixel, uint red, uint green, uint blue) =>
        pixel & Opaque | (pixel + red & 0xFF) | (pixel + (green << 8) & 0xFF00) | (pixel + (blue << 16) & 0xFF0000);
}
