namespace Engine;

[Flags]
internal enum LetterLook
{
    None = 0,
    Bold = 1,
    Italic = 2,
    Underlined = 4,
}

/// <summary>One character or picture of a text, as its tags want it, and where the layout has put it.</summary>
internal struct TextLetter
{
    public int Code;
    public Sprite? Icon;

    /// <summary>Before the text is made to fit.</summary>
    public float Size;

    /// <summary>Replaces the text's own colour; its alpha counts on top.</summary>
    public Color? Color;
    public LetterLook Look;

    /// <summary>Number of the link that it belongs to, or -1.</summary>
    public int Link;

    /// <summary>Where it stands in the text as it was given, tags included.</summary>
    public int Source;

    public float Width;
    public float X;
    public float Baseline;
    public int Line;

    public readonly bool IsLineFeed => Code == '\n';

    /// <summary>A line may end here; no-break spaces are other characters.</summary>
    public readonly bool IsSpace => Code is ' ' or '\t' or 0x200B;

    public readonly bool EndsWord => IsSpace || Code is '-' or 0x2013 or 0x2014 or 0xAD;
}

/// <summary>Where a character of a label lies: its lower left corner on the baseline, in the label's own space.</summary>
public readonly record struct LetterPlace(int SourceIndex, float X, float Baseline, float Width, float Size, int Line);
