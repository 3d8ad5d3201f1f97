/// <summary>The letters of a font as one picture, for texts that build a mesh of their own.</summary>
public class FontAtlas : Component
{
    public const int kAsciiStart = 32;
    public const int kAsciiEnd = 127;
    internal const int DefaultSize = 32;

    /// <summary>The room for outlines around a letter, of which only so much is drawn here.</summary>
    private const float KeptRim = 0.25f;

    /// <summary>Units of the font from one line to the next.</summary>
    public int fontSize = DefaultSize;

    /// <summary>From the top of a line down to the feet of its letters.</summary>
    public float ascent;

    /// <summary>Empty for those of <see cref="font"/>.</summary>
    public Glyph[] glyphs = [];

    [OptionalReference]
    public Texture? image;

    /// <summary>Empty for the game's own.</summary>
    [OptionalReference]
    public Font? font;

    private Dictionary<char, Glyph>? mDict;

    public float Descent => fontSize - ascent;

    public Glyph GlyphFor(char c) => Dict.GetValueOrDefault(c) ?? Dict[' '];

    public bool ContainsAll(string? s) => (s ?? "").All(Dict.ContainsKey);

    /// <summary>Puts each letter at its code less <see cref="kAsciiStart"/>.</summary>
    public void SortGlyphs()
    {
        var sorted = new Glyph[kAsciiEnd - kAsciiStart];
        foreach (var glyph in glyphs)
            if (glyph.letter is [>= (char)kAsciiStart and < (char)kAsciiEnd and var letter, ..])
                sorted[letter - kAsciiStart] = glyph;
        glyphs = sorted;
    }

    public void ReleaseTexture()
    {
        Destroy(image);
        image = null;
    }

    public float ComputeWidthOf(ReadOnlySpan<char> msg)
    {
        var width = 0f;
        for (var i = 0; i < msg.Length; i++)
            if (msg[i] != '\n')
                width += i < msg.Length - 1 ? GlyphFor(msg[i]).actualWidth : GlyphFor(msg[i]).End;
        return width;
    }

    /// <summary>The width if all but punctuation takes as much room as one letter does.</summary>
    public float ComputeFixedWidthOf(ReadOnlySpan<char> msg, char baseChar)
    {
        const float margin = 0.375f;
        var cell = GlyphFor(baseChar).actualWidth;
        var width = cell * margin;
        for (var i = 0; i < msg.Length; i++)
            width += msg[i] switch
            {
                '\n' => 0,
                ',' or '.' or ':' => i < msg.Length - 1 ? GlyphFor(msg[i]).actualWidth : GlyphFor(msg[i]).End,
                _ => cell,
            };
        return width;
    }

    protected override void OnCreated() => InitDict();

    /// <summary>A font that was chosen after the object woke.</summary>
    internal void Take(DynamicFont chosen)
    {
        (font, fontSize, glyphs, image) = (chosen.sourceFont, chosen.fontSize, [], null);
        InitDict();
    }

    private Dictionary<char, Glyph> Dict => mDict ?? InitDict();

    private Dictionary<char, Glyph> InitDict()
    {
        if (glyphs.Length == 0 && (font.OrNull() ?? Font.Default) is { } source)
        {
            image = source.Texture;
            ascent = source.Data.Ascent * fontSize;
            glyphs = [.. source.Data.Codes.Where(static code => code < char.MaxValue).Select(code => GlyphOf(source.Data, code))];
        }
        mDict = [];
        foreach (var glyph in glyphs)
            if (glyph is { letter.Length: > 0 })
                mDict[glyph.letter[0]] = glyph;
        mDict.TryAdd(' ', new Glyph { letter = " ", actualWidth = fontSize / 4f });
        return mDict;
    }

    private Glyph GlyphOf(FontData data, int code)
    {
        data.TryGet(code, out var drawn);
        var unit = fontSize / data.Size;
        var rim = drawn.Width > 0 ? data.Spread * (1 - KeptRim) : 0;
        return new Glyph
        {
            letter = ((char)code).ToString(),
            u0 = (drawn.X + rim) / data.AtlasWidth,
            u1 = (drawn.X + drawn.Width - rim) / data.AtlasWidth,
            v0 = (drawn.Y + rim) / data.AtlasHeight,
            v1 = (drawn.Y + drawn.Height - rim) / data.AtlasHeight,
            pixelOffsetX = drawn.Left * fontSize + rim * unit,
            pixelOffsetY = (data.Ascent - drawn.Top) * fontSize + rim * unit,
            pixelWidth = (drawn.Width - 2 * rim) * unit,
            pixelHeight = (drawn.Height - 2 * rim) * unit,
            actualWidth = drawn.Advance * fontSize,
        };
    }
}
