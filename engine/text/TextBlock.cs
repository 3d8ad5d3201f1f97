using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Breaks the letters of a text into lines and puts them into a rectangle. All measures grow with the letters, so a smaller text is the
/// same text in a wider room.
/// </summary>
internal sealed class TextBlock
{
    /// <summary>What bold letters are wider, as a part of their size.</summary>
    public const float BoldWidth = 0.04f;

    /// <summary>Height of a picture between letters, and the room on each side of it, as parts of the letters' size.</summary>
    public const float IconSize = 1.15f;
    public const float IconRoom = 0.06f;

    private const int Dots = 0x2026;

    /// <summary>French sets a blank before these, and they stay on the line of their word.</summary>
    private const string SetApart = "!?:;»%";

    /// <summary>Letters from a start up to an end, and perhaps one more that stands for those that were cut off.</summary>
    private readonly record struct Line(int Start, int End, float Width, float Size, int Tail = -1);

    private readonly List<TextLetter> letters = [];
    private readonly List<string> links = [];
    private readonly List<Line> lines = [];
    private int letterCount;
    private bool breaksWords;

    public Font? Font { get; set; }

    public float Size { get; set; } = 1;

    public float LineSpacing { get; set; } = 1;

    public float LetterSpacing { get; set; }

    /// <summary>Makes the lines about equally long, so that no word stands alone on the last one.</summary>
    public bool IsBalanced { get; set; }

    /// <summary>What all letters were scaled with to fit.</summary>
    public float Scale { get; set; } = 1;

    public int LineCount => lines.Count;

    public Span<TextLetter> Letters => CollectionsMarshal.AsSpan(letters);

    public IReadOnlyList<string> Links => links;

    public void Clear()
    {
        letters.Clear();
        links.Clear();
        lines.Clear();
        letterCount = 0;
        Scale = 1;
    }

    public void Add(in TextLetter letter)
    {
        letters.Add(letter);
        letterCount++;
    }

    public int AddLink(string target)
    {
        links.Add(target);
        return links.Count - 1;
    }

    public void EmboldenAll()
    {
        foreach (ref var letter in Letters)
            letter.Look |= LetterLook.Bold;
    }

    /// <summary>The size of the whole text at the current scale, if no line may be longer than this.</summary>
    public Vector2 Measure(float maxWidth)
    {
        Break(maxWidth);
        var widest = 0f;
        foreach (var line in lines)
            widest = MathF.Max(widest, line.Width);
        return new Vector2(widest, Height(lines.Count));
    }

    /// <summary>The greatest scale, up to 1, at which the text fits; words are not broken for it.</summary>
    public void Fit(Vector2 room, bool wraps, float smallest, float greatest)
    {
        Scale = greatest;
        if (Fits(room, wraps))
            return;
        float fits = smallest, tooLarge = greatest;
        while (tooLarge - fits > 0.01f * greatest)
        {
            Scale = (fits + tooLarge) / 2;
            if (Fits(room, wraps))
                fits = Scale;
            else
                tooLarge = Scale;
        }
        Scale = fits;
    }

    /// <summary>Breaks the lines and gives every letter its place. Letters that do not show get a line of -1.</summary>
    public void Place(Rect area, Alignment alignment, bool wraps, TextOverflow overflow)
    {
        Break(wraps ? area.width : float.PositiveInfinity);
        if (wraps && IsBalanced && lines.Count > 1)
            Balance(area.width);
        if (overflow != TextOverflow.Overflow)
            CutOff(area, wraps, overflow);
        var (across, down) = ((int)alignment % 3 * 0.5f, (int)alignment / 3);
        if (lines.Count == 0 || Font == null)
            return;
        var data = Font.Data;
        float first = lines[0].Size, last = lines[^1].Size, between = Between(0, lines.Count - 1);
        // The eye takes the capitals for the height of a text, so these are centred, not the room for accents and tails.
        var baseline = down switch
        {
            0 => area.yMax - data.Ascent * first,
            1 => area.center.y + (between - data.CapHeight * first) / 2,
            _ => area.yMin + data.Descent * last + between,
        };
        for (var i = 0; i < lines.Count; i++)
        {
            var line = lines[i];
            if (i > 0)
                baseline -= Between(i - 1, i);
            var x = area.x + (area.width - line.Width) * across;
            for (var at = line.Start; at < line.End; at++)
            {
                if (at > line.Start)
                    x += KerningBefore(at);
                Put(ref Letters[at]);
            }
            if (line.Tail >= 0)
                Put(ref Letters[line.Tail]);
            else if (line.End < letterCount && Letters[line.End].IsLineFeed)
                Put(ref Letters[line.End]);

            void Put(ref TextLetter letter)
            {
                (letter.X, letter.Baseline, letter.Line) = (x, baseline, i);
                x += letter.Width;
            }
        }
    }

    /// <summary>Finds the least width that needs no more lines.</summary>
    private void Balance(float width)
    {
        const int Steps = 7;
        var count = lines.Count;
        var tooNarrow = width / 2;
        for (var i = 0; i < Steps; i++)
        {
            var middle = (tooNarrow + width) / 2;
            Break(middle);
            if (lines.Count > count || breaksWords)
                tooNarrow = middle;
            else
                width = middle;
        }
        Break(width);
    }

    private bool Fits(Vector2 room, bool wraps)
    {
        var size = Measure(wraps ? room.x : float.PositiveInfinity);
        return size.x <= room.x + 0.01f && size.y <= room.y + 0.01f && !breaksWords;
    }

    private void Break(float maxWidth)
    {
        lines.Clear();
        letters.RemoveRange(letterCount, letters.Count - letterCount);
        breaksWords = false;
        if (Font == null || letters.Count == 0)
            return;
        int start = 0, breakAt = -1;
        // What counts for the length of a line ends with its last visible letter; spaces hang over.
        float width = 0, seen = 0, size = 0, seenAtBreak = 0, sizeAtBreak = 0;
        for (var i = 0; i < letters.Count; i++)
        {
            ref var letter = ref Letters[i];
            letter.Line = -1;
            letter.Width = WidthOf(letter);
            if (letter.IsLineFeed)
            {
                End(i, seen, size == 0 ? letter.Size * Scale : size, i + 1);
                continue;
            }
            var added = letter.Width + (i > start ? KerningBefore(i) : 0);
            if (width + added > maxWidth + 0.01f && !letter.IsSpace && i > start)
            {
                var isWhole = breakAt > start;
                breaksWords |= !isWhole;
                if (isWhole)
                    i = breakAt;
                End(i, isWhole ? seenAtBreak : seen, isWhole ? sizeAtBreak : size, i);
                i--;
                continue;
            }
            width += added;
            if (!letter.IsSpace)
                (seen, size) = (width, MathF.Max(size, letter.Size * Scale));
            if (letter.EndsWord && !IsSetApart(i + 1))
                (breakAt, seenAtBreak, sizeAtBreak) = (i + 1, seen, size);
        }
        End(letters.Count, seen, size == 0 ? Letters[^1].Size * Scale : size, letters.Count);

        void End(int end, float lineWidth, float lineSize, int next)
        {
            lines.Add(new Line(start, end, lineWidth, lineSize));
            (start, breakAt, width, seen, size) = (next, -1, 0, 0, 0);
        }
    }

    private bool IsSetApart(int index) => index < letterCount && Letters[index] is { Icon: null, Code: < char.MaxValue } mark && SetApart.Contains((char)mark.Code)
        && Letters[index - 1].IsSpace;

    /// <summary>Drops the lines that have no room, and what is too long of a line that may not wrap.</summary>
    private void CutOff(Rect area, bool wraps, TextOverflow overflow)
    {
        var kept = lines.Count;
        while (kept > 1 && Height(kept) > area.height + 0.01f)
            kept--;
        var isCut = kept < lines.Count;
        lines.RemoveRange(kept, lines.Count - kept);
        for (var i = 0; i < lines.Count; i++)
            if (isCut && i == lines.Count - 1 || !wraps && lines[i].Width > area.width + 0.01f)
                lines[i] = Shorten(lines[i], area.width, overflow == TextOverflow.Ellipsis);
    }

    private Line Shorten(Line line, float room, bool withDots)
    {
        var tail = Letters[Math.Clamp(line.End - 1, 0, letterCount - 1)] with { Icon = null, Code = Font!.CanDraw(Dots) ? Dots : '.' };
        tail.Width = withDots ? WidthOf(tail) : 0;
        var (end, width) = (line.Start, 0f);
        for (var at = line.Start; at < line.End; at++)
        {
            var next = width + Letters[at].Width + (at > line.Start ? KerningBefore(at) : 0);
            if (next + tail.Width > room)
                break;
            (end, width) = (at + 1, next);
        }
        if (!withDots)
            return line with { End = end, Width = width };
        while (end > line.Start && Letters[end - 1].IsSpace)
            width -= Letters[--end].Width;
        letters.Add(tail);
        return line with { End = end, Width = width + tail.Width, Tail = letters.Count - 1 };
    }

    private float WidthOf(in TextLetter letter)
    {
        var size = letter.Size * Scale;
        if (letter.Icon is { } icon)
            return size * (IconSize * icon.PixelSize.x / MathF.Max(1, icon.PixelSize.y) + IconRoom * 2);
        if (letter.IsLineFeed)
            return 0;
        var width = Font!.GlyphOf(letter.Code).Advance + LetterSpacing;
        return size * ((letter.Look & LetterLook.Bold) != 0 ? width + BoldWidth : width);
    }

    private float KerningBefore(int index)
    {
        ref readonly var left = ref Letters[index - 1];
        ref readonly var right = ref Letters[index];
        return left.Icon != null || right.Icon != null ? 0 : Font!.Data.Kerning(left.Code, right.Code) * right.Size * Scale;
    }

    private float Height(int count) => count == 0 || Font == null
        ? 0
        : Font.Data.Ascent * lines[0].Size + Between(0, count - 1) + Font.Data.Descent * lines[count - 1].Size;

    /// <summary>From the baseline of one line to that of another below it.</summary>
    private float Between(int from, int to)
    {
        var height = 0f;
        for (var i = from + 1; i <= to; i++)
            height += lines[i].Size * Font!.Data.LineHeight * LineSpacing;
        return height;
    }
}
