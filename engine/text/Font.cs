namespace Engine;

/// <summary>Letters that can be drawn at any size, with their texture.</summary>
public sealed class Font(FontData data) : EngineObject
{
    private const int Replacement = '?';

    /// <summary>For labels that name none; set by the program.</summary>
    public static Font? Default { get; set; }

    public FontData Data { get; } = data;

    public Texture Texture { get; } = new(data.AtlasWidth, data.AtlasHeight, data.Atlas) { IsGrey = true, Source = () => new StoredPixels(data.Atlas) };

    /// <summary>Whether it has a character of its own for a code point.</summary>
    public bool CanDraw(int code) => Data.Has(code);

    /// <summary>The letter, or a question mark in its place; marks that are never seen take no room.</summary>
    internal Glyph GlyphOf(int code)
    {
        if (Data.TryGet(code, out var glyph) || IsUnseen(code))
            return glyph;
        Data.TryGet(code == '\t' ? ' ' : Replacement, out glyph);
        return glyph;
    }

    /// <summary>Width of a text in one line and height of that line.</summary>
    public Vector2 Measure(string text, float size, bool bold = false)
    {
        var block = Measuring(text, size, bold);
        return block.Measure(float.PositiveInfinity);
    }

    /// <summary>How many lines a text takes in a width.</summary>
    public int CountLines(string text, float size, float width, bool bold = false)
    {
        var block = Measuring(text, size, bold);
        block.Measure(width);
        return block.LineCount;
    }

    private TextBlock Measuring(string text, float size, bool bold)
    {
        var block = new TextBlock { Font = this, Size = size };
        RichText.Parse(text, false, size, block);
        if (bold)
            block.EmboldenAll();
        return block;
    }

    private static bool IsUnseen(int code) => code is < ' ' and not '\t' or 0x200B or 0x200D or 0x2060 or 0xFEFF or >= 0xFE00 and <= 0xFE0F;
}
