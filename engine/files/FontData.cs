namespace Engine;

/// <summary>
/// One letter. The rectangle lies in the atlas, in pixels; <see cref="Left"/>, <see cref="Top"/> and <see cref="Advance"/>
/// are parts of the letter size, measured from the pen on the baseline, upwards. The rectangle includes the room for the outline.
/// </summary>
public readonly record struct Glyph(int X, int Y, int Width, int Height, float Left, float Top, float Advance);

/// <summary>
/// A font as distances: a pixel of the atlas says how far it is from the letter's edge. 0.5 is the edge, more is inside;
/// 0 and 1 are <see cref="Spread"/> pixels away. All measures but those of the atlas are parts of the letter size.
/// </summary>
public sealed class FontData
{
    public const string Ending = ".font";
    private const int Format = 0x31544E46;

    private readonly int[] codes;
    private readonly Glyph[] glyphs;
    private readonly ushort[] slots;
    private readonly Dictionary<int, float> kerning;

    public FontData(IReadOnlyDictionary<int, Glyph> glyphs, IReadOnlyDictionary<(int Left, int Right), float> kerning)
        : this([.. glyphs.Keys], [.. glyphs.Values], kerning.ToDictionary(pair => Pair(pair.Key.Left, pair.Key.Right), pair => pair.Value))
    {
    }

    private FontData(int[] codes, Glyph[] glyphs, Dictionary<int, float> kerning)
    {
        this.codes = codes;
        this.glyphs = glyphs;
        this.kerning = kerning;
        slots = new ushort[codes.Max() + 1];
        for (var i = 0; i < codes.Length; i++)
            slots[codes[i]] = (ushort)(i + 1);
    }

    public required int AtlasWidth { get; init; }

    public required int AtlasHeight { get; init; }

    /// <summary>One byte a pixel, rows from the top.</summary>
    public required byte[] Atlas { get; init; }

    /// <summary>Height of a letter of size 1 in the atlas, in pixels.</summary>
    public required float Size { get; init; }

    public required float Spread { get; init; }

    /// <summary>From the baseline up to the top of a line.</summary>
    public required float Ascent { get; init; }

    /// <summary>From the baseline down to the bottom of a line; positive.</summary>
    public required float Descent { get; init; }

    /// <summary>From one baseline to the next.</summary>
    public required float LineHeight { get; init; }

    /// <summary>Height of a capital letter, by which short texts are centred.</summary>
    public required float CapHeight { get; init; }

    public IReadOnlyList<int> Codes => codes;

    public bool Has(int code) => (uint)code < (uint)slots.Length && slots[code] != 0;

    public bool TryGet(int code, out Glyph glyph)
    {
        var known = Has(code);
        glyph = known ? glyphs[slots[code] - 1] : default;
        return known;
    }

    /// <summary>What the pen moves more, or less, between these two letters.</summary>
    public float Kerning(int left, int right) => kerning.GetValueOrDefault(Pair(left, right));

    public static FontData Load(string file)
    {
        using var reader = new BinaryReader(new MemoryStream(File.ReadAllBytes(file)));
        try
        {
            if (reader.ReadInt32() != Format)
                throw new InvalidDataException($"{file}: this is no font of ours, or one of another version");
            return Read(reader);
        }
        catch (EndOfStreamException e)
        {
            throw new InvalidDataException($"{file}: the font ends too early", e);
        }
    }

    public void Save(string file)
    {
        using var writer = new BinaryWriter(File.Create(file));
        writer.Write(Format);
        writer.Write(AtlasWidth);
        writer.Write(AtlasHeight);
        writer.Write(Atlas);
        writer.Write(codes.Length);
        for (var i = 0; i < codes.Length; i++)
        {
            var glyph = glyphs[i];
            writer.Write(codes[i]);
            writer.Write(glyph.X);
            writer.Write(glyph.Y);
            writer.Write(glyph.Width);
            writer.Write(glyph.Height);
            writer.Write(glyph.Left);
            writer.Write(glyph.Top);
            writer.Write(glyph.Advance);
        }
        writer.Write(kerning.Count);
        foreach (var (pair, move) in kerning)
        {
            writer.Write(pair);
            writer.Write(move);
        }
        writer.Write(Size);
        writer.Write(Spread);
        writer.Write(Ascent);
        writer.Write(Descent);
        writer.Write(LineHeight);
        writer.Write(CapHeight);
    }

    private static FontData Read(BinaryReader reader)
    {
        var width = reader.ReadInt32();
        var height = reader.ReadInt32();
        var atlas = reader.ReadBytes(width * height);
        var codes = new int[reader.ReadInt32()];
        var glyphs = new Glyph[codes.Length];
        for (var i = 0; i < codes.Length; i++)
        {
            codes[i] = reader.ReadInt32();
            glyphs[i] = new Glyph(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(),
                reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
        }
        var pairs = reader.ReadInt32();
        var kerning = new Dictionary<int, float>(pairs);
        for (var i = 0; i < pairs; i++)
            kerning.Add(reader.ReadInt32(), reader.ReadSingle());
        return new FontData(codes, glyphs, kerning)
        {
            Size = reader.ReadSingle(),
            Spread = reader.ReadSingle(),
            Ascent = reader.ReadSingle(),
            Descent = reader.ReadSingle(),
            LineHeight = reader.ReadSingle(),
            CapHeight = reader.ReadSingle(),
            AtlasWidth = width,
            AtlasHeight = height,
            Atlas = atlas,
        };
    }

    private static int Pair(int left, int right) => left << 16 | right & 0xFFFF;
}
