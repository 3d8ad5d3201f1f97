/*
 * Turns values into bytes and back by recursion. Write chooses the form by the runtime type and
 * puts a mark, and where needed a size, before the content. Read chooses by that mark and shortens
 * the span it got by reference, so each helper begins where the last one stopped. Types don't all
 * survive the way: integers come back as long, or as ulong above long.MaxValue, lists as List and
 * maps as Dictionary.
 */
using System.Buffers.Binary;
using System.Collections;
using System.Text;

/// <summary>
/// Writes and reads MessagePack, the binary form in which events travel. It knows nothing, booleans, numbers, texts, bytes, lists and maps with
/// texts as keys. Game and backend both have it.
/// </summary>
internal static class MessagePack
{
    /// <summary>
    /// Bounds the recursion of Read, as an overflowing stack can't be caught. The outermost value
    /// is level 0; level 100 is still read, 101 refused.
    /// </summary>
    private const int DeepestNesting = 100;

    /// <summary>Numbers take as little room as they can.</summary>
    public static byte[] Write(object? value)
    {
        var stream = new MemoryStream();
        Write(stream, value);
        return stream.ToArray();
    }

    /// <exception cref="InvalidDataException">The bytes are none, or break off.</exception>
    public static object? Read(ReadOnlySpan<byte> bytes)
    {
        // Cutting past the end of the span throws ArgumentOutOfRangeException, and a size beyond
        // int throws OverflowException in Size. Callers see both as InvalidDataException.
        try
        {
            return Read(ref bytes, 0);
        }
        catch (Exception e) when (e is ArgumentOutOfRangeException or OverflowException)
        {
            throw new InvalidDataException("The message breaks off", e);
        }
    }

    private static void Write(Stream stream, object? value)
    {
        // The order of cases matters: texts, byte arrays and maps are enumerable too, and would be
        // written as lists if that case came first.
        switch (value)
        {
            case null:
                stream.WriteByte(0xc0);
                break;
            case bool flag:
                stream.WriteByte(flag ? (byte)0xc3 : (byte)0xc2);
                break;
            case char or sbyte or byte or short or ushort or int or uint or long:
                WriteNumber(stream, value is char letter ? letter : Convert.ToInt64(value));
                break;
            case ulong number:
                WriteUnsigned(stream, number);
                break;
            case float number:
                Put(stream, 0xca, BitConverter.SingleToUInt32Bits(number), 4);
                break;
            case double number:
                Put(stream, 0xcb, BitConverter.DoubleToUInt64Bits(number), 8);
                break;
            case string text:
                var letters = Encoding.UTF8.GetBytes(text);
                // The size counts UTF-8 bytes, not letters: "é" is one letter but has size 2.
                WriteHeader(stream, letters.Length, (0xa0, 32), 0xd9, 0xda, 0xdb);
                stream.Write(letters);
                break;
            case byte[] bytes:
                // An end of 0 switches the small form off, as no size is below it.
                WriteHeader(stream, bytes.Length, (0, 0), 0xc4, 0xc5, 0xc6);
                stream.Write(bytes);
                break;
            // Only maps whose values are typed object match. A Dictionary<string, int> falls
            // through to the list case, where its first pair throws ArgumentException.
            case IEnumerable<KeyValuePair<string, object?>> map:
                // The size goes before the content, so the sequence is run through once and kept.
                var entries = map.ToArray();
                WriteHeader(stream, entries.Length, (0x80, 16), 0, 0xde, 0xdf);
                foreach (var (key, inner) in entries)
                {
                    Write(stream, key);
                    Write(stream, inner);
                }
                break;
            case IEnumerable list:
                var items = list.Cast<object?>().ToArray();
                WriteHeader(stream, items.Length, (0x90, 16), 0, 0xdc, 0xdd);
                foreach (var item in items)
                    Write(stream, item);
                break;
            default:
                throw new ArgumentException($"A {value.GetType()} has no place in a message");
        }
    }

    private static void WriteNumber(Stream stream, long number)
    {
        // The cast to ulong keeps the two's complement, of which Put writes the low bytes: -5 is
        // the single byte fb, -100 becomes d0 9c.
        if (number >= 0)
            WriteUnsigned(stream, (ulong)number);
        else if (number >= -32)
            stream.WriteByte((byte)number);
        else if (number >= sbyte.MinValue)
            Put(stream, 0xd0, (ulong)number, 1);
        else if (number >= short.MinValue)
            Put(stream, 0xd1, (ulong)number, 2);
        else if (number >= int.MinValue)
            Put(stream, 0xd2, (ulong)number, 4);
        else
            Put(stream, 0xd3, (ulong)number, 8);
    }

    private static void WriteUnsigned(Stream stream, ulong number)
    {
        // Below 128 the byte is its own mark; higher bytes begin other forms. 200 becomes cc c8,
        // and 300 becomes cd 01 2c.
        if (number < 128)
            stream.WriteByte((byte)number);
        else if (number <= byte.MaxValue)
            Put(stream, 0xcc, number, 1);
        else if (number <= ushort.MaxValue)
            Put(stream, 0xcd, number, 2);
        else if (number <= uint.MaxValue)
            Put(stream, 0xce, number, 4);
        else
            Put(stream, 0xcf, number, 8);
    }

    /// <param name="few">The mark of small sizes, and the first size that is too large for it.</param>
    private static void WriteHeader(Stream stream, int size, (int Mark, int End) few, int inOneByte, int inTwoBytes, int inFourBytes)
    {
        // A size below End leaves the bits of the mark alone: a map of 3 begins with 80 | 3 = 83.
        // A zero for inOneByte means that the type has no such form, so a list of 20 goes straight
        // to two bytes, dc 00 14.
        if (size < few.End)
            stream.WriteByte((byte)(few.Mark | size));
        else if (size <= byte.MaxValue && inOneByte != 0)
            Put(stream, inOneByte, (ulong)size, 1);
        else if (size <= ushort.MaxValue)
            Put(stream, inTwoBytes, (ulong)size, 2);
        else
            Put(stream, inFourBytes, (ulong)size, 4);
    }

    private static void Put(Stream stream, int mark, ulong bits, int size)
    {
        Span<byte> bytes = stackalloc byte[8];
        // All eight bytes are laid out with the highest first, so the last ones hold the number:
        // for 300 in two bytes, 01 2c.
        BinaryPrimitives.WriteUInt64BigEndian(bytes, bits);
        stream.WriteByte((byte)mark);
        stream.Write(bytes[^size..]);
    }

    private static object? Read(ref ReadOnlySpan<byte> from, int nesting)
    {
        if (nesting > DeepestNesting)
            throw new InvalidDataException("The message is nested too deeply");
        var mark = Take(ref from, 1)[0];
        // Arms are tried from the top, so the ranges come first and take the count from the low
        // bits: 83 is a map of 3. Signed forms are cast to their own width before long to get the
        // sign back: 9c as sbyte is -100.
        return mark switch
        {
            < 0x80 => (long)mark,
            < 0x90 => ReadMap(ref from, mark & 15, nesting),
            < 0xa0 => ReadList(ref from, mark & 15, nesting),
            < 0xc0 => ReadText(ref from, mark & 31),
            0xc0 => null,
            0xc2 => false,
            0xc3 => true,
            0xc4 => Take(ref from, Size(ref from, 1)).ToArray(),
            0xc5 => Take(ref from, Size(ref from, 2)).ToArray(),
            0xc6 => Take(ref from, Size(ref from, 4)).ToArray(),
            0xca => BitConverter.UInt32BitsToSingle((uint)Bits(ref from, 4)),
            0xcb => BitConverter.UInt64BitsToDouble(Bits(ref from, 8)),
            0xcc => (long)Bits(ref from, 1),
            0xcd => (long)Bits(ref from, 2),
            0xce => (long)Bits(ref from, 4),
            0xcf => Bits(ref from, 8) is var large && large <= long.MaxValue ? (object)(long)large : large,
            0xd0 => (long)(sbyte)Bits(ref from, 1),
            0xd1 => (long)(short)Bits(ref from, 2),
            0xd2 => (long)(int)Bits(ref from, 4),
            0xd3 => (long)Bits(ref from, 8),
            0xd9 => ReadText(ref from, Size(ref from, 1)),
            0xda => ReadText(ref from, Size(ref from, 2)),
            0xdb => ReadText(ref from, Size(ref from, 4)),
            0xdc => ReadList(ref from, Size(ref from, 2), nesting),
            0xdd => ReadList(ref from, Size(ref from, 4), nesting),
            0xde => ReadMap(ref from, Size(ref from, 2), nesting),
            0xdf => ReadMap(ref from, Size(ref from, 4), nesting),
            >= 0xe0 => (long)(sbyte)mark,
            _ => throw new InvalidDataException($"Nothing begins with {mark:x}"),
        };
    }

    private static List<object?> ReadList(ref ReadOnlySpan<byte> from, int count, int nesting)
    {
        // The announced count isn't used as capacity, so memory grows only with items that are
        // really there.
        var list = new List<object?>();
        for (var i = 0; i < count; i++)
            list.Add(Read(ref from, nesting + 1));
        return list;
    }

    private static Dictionary<string, object?> ReadMap(ref ReadOnlySpan<byte> from, int count, int nesting)
    {
        var map = new Dictionary<string, object?>();
        for (var i = 0; i < count; i++)
        {
            var key = Read(ref from, nesting + 1) as string ?? throw new InvalidDataException("A key is no text");
            // A repeated key keeps its last value. Add would throw an ArgumentException, which the
            // public Read doesn't translate.
            map[key] = Read(ref from, nesting + 1);
        }
        return map;
    }

    /// <summary>
    /// Bytes that aren't valid UTF-8 become replacement characters and raise no error.
    /// </summary>
    private static string ReadText(ref ReadOnlySpan<byte> from, int size) => Encoding.UTF8.GetString(Take(ref from, size));

    /// <summary>
    /// As an argument of Take it runs first, and so moves the span past the size before the content
    /// is cut. Unchecked, a large four-byte size would turn negative.
    /// </summary>
    private static int Size(ref ReadOnlySpan<byte> from, int size) => checked((int)Bits(ref from, size));

    private static ulong Bits(ref ReadOnlySpan<byte> from, int size)
    {
        // Highest byte first: 01 2c gives 1 * 256 + 44 = 300.
        var bits = 0ul;
        foreach (var part in Take(ref from, size))
            bits = bits << 8 | part;
        return bits;
    }

    private static ReadOnlySpan<byte> Take(ref ReadOnlySpan<byte> from, int size)
    {
        // The result is a view of the caller's memory, not a copy; byte arrays are therefore
        // copied with ToArray.
        var taken = from[..size];
        from = from[size..];
        return taken;
    }
}
