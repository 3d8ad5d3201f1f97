/// <summary>How large the letters are, and where each of them lies.</summary>
public partial class TextField
{
    public const char kFixedWidthChar = '0';
    private const float SmallestSize = 11;
    private const int MostSteps = 100;

    private string[] mLines = [];

    /// <summary>False while there is still room below.</summary>
    public bool DecrementFontSize(int decl)
    {
        // All measuring and placing multiplies units of the font by this scale. With size 24, no
        // adjustment, decl 2 and a font of 32 it is 22 / 32 = 0.6875.
        mFontScale = (fontSize + mSizeAdjust - decl) / mFont!.fontSize;
        return fontSize + mSizeAdjust < SmallestSize;
    }

    /// <summary>
    /// The result is in units of the font; callers multiply it by mFontScale.
    /// </summary>
    public float ComputeWidthOf(ReadOnlySpan<char> text) =>
        fixedWidth ? mFont!.ComputeFixedWidthOf(text, kFixedWidthChar) : mFont!.ComputeWidthOf(text);

    /// <summary>
    /// For left alignment lineWidth is 0, not the real width, which isn't needed there. In a width
    /// of 10, a line of 4 starts at 3 if centred and at 6 if set right.
    /// </summary>
    public float ComputeStartingPositionX(ReadOnlySpan<char> line, out float lineWidth)
    {
        lineWidth = alignment == Alignment.Left ? 0 : mFontScale * ComputeWidthOf(line);
        return alignment switch
        {
            Alignment.Left => 0,
            Alignment.Center => (width - lineWidth) / 2,
            _ => width - lineWidth,
        };
    }

    private void Draw(string words)
    {
        words = InlinePicText.ReplaceSpecialCharacters(words.TrimEnd(' ', '\n', '\t'));
        words = InlinePicText.MakeRoom(words, out var icon);
        var authored = fontSize;
        // Fit reads the size from the field, so it is swapped for this one drawing and put back at
        // the end; otherwise the next drawing would scale an already scaled size.
        fontSize = screenSizeHack ? SizeForScreen() : fontSize;
        var lines = Fit(words, out var steps);
        mLines = [.. lines.Select(line => line.Of(words))];
        Build(words, lines, steps, icon);
        fontSize = authored;
    }

    private float SizeForScreen()
    {
        // With a minimum of 20, a height limit of 600 and a maximum of 40, a screen 400 high gives
        // 30, and one 1200 high stays at 20. The outer Min keeps the lower bound from passing the
        // upper one.
        var least = MathUtil.Min(screenSizeHack_maxFontSize, MathUtil.Max(
            screenSizeHack_minFontSize, screenSizeHack_minFontSize * screenSizeHack_screenHeightLimit / DeviceInfo.ScreenHeight));
        return MathUtil.Clamp(fontSize * 2 * DeviceInfo.DPI / DeviceInfo.ScreenHeight, least, screenSizeHack_maxFontSize);
    }

    /// <summary>Shrinks the letters step by step until there are few enough lines, or the only one is short enough.</summary>
    private List<Line> Fit(string words, out int steps)
    {
        var isMultiline = IsMultiline && !forceSingleLine;
        var isSmallest = false;
        // Starts again from full size, as mFontScale still holds what the last drawing ended with.
        DecrementFontSize(0);
        for (steps = 0; ; steps++)
        {
            var lines = isMultiline ? BreakLines(words) : [new Line(0, words.Length, words.Length)];
            var fits = isMultiline
                ? maxLines <= 0 || lines.Count <= maxLines
                : maxWidth <= 0 || mFontScale * ComputeWidthOf(words) <= maxWidth;
            // Gives up after MostSteps or near size 1, even if the text is still too large. The
            // lines belong to the current mFontScale, which Build goes on to use.
            if (fits || isSmallest || steps == MostSteps || fontSize + mSizeAdjust - steps <= 1)
                return lines;
            isSmallest = DecrementFontSize(steps + 1);
        }
    }

    private void Build(string words, List<Line> lines, int steps, InlinePicText.IconCalcInfo? icon)
    {
        var font = mFont!;
        var places = new List<(IconChart.IconInfo Icon, Vector2 Middle)>();
        var (left, right) = (float.MaxValue, 0f);
        letters.Clear();
        for (var number = 0; number < lines.Count; number++)
        {
            var line = mLines[number];
            // Each shrinking step lowers the text by one unit of the font. With 2 steps, a font of
            // 32, no lineSpace and a scale of 0.5, the second line starts at -(2 + 32) * 0.5 =
            // -17.
            var pen = new Vector2(ComputeStartingPositionX(line, out _), -(steps + (lineSpace + font.fontSize) * number) * mFontScale);
            left = MathUtil.Min(left, pen.x);
            for (var i = 0; i < line.Length; i++)
            {
                // Start + i is the place in words, where the icons are counted. The chain is
                // walked just once, so it must be in the order of the text.
                if (icon != null && icon.startCharIndex == lines[number].Start + i)
                {
                    var room = mFontScale * font.ComputeWidthOf(words.AsSpan(icon.startCharIndex, icon.iconInfo.spaceWidth));
                    places.Add((icon.iconInfo, pen + new Vector2(room, -font.fontSize * mFontScale) / 2));
                    icon = icon.next;
                }
                pen.x += AddLetter(font, line[i], pen);
            }
            right = MathUtil.Max(right, pen.x);
        }
        foreach (var (picture, middle) in places)
            letters.AddPicture(picture, middle, Vector2.one * (font.fontSize * mFontScale));
        // Without lines, left is still float.MaxValue; the Min brings it to 0 and leaves an empty
        // rectangle.
        var whole = Rect.MinMax(MathUtil.Min(left, right), -lines.Count * font.fontSize * mFontScale, right, 0);
        // Must come before Apply, which hands the moved cells to the mesh.
        if (placeInCenter)
            whole = Center(whole);
        const float depth = 0.05f;
        letters.Apply(mRenderer!, mMaterial!);
        letters.FadePictures(Shown.a);
        mRenderer!.Mesh!.Bounds = new Bounds(new Vector3(whole.x, whole.y, -depth), new Vector3(whole.xMax, whole.yMax, depth));
    }

    /// <summary>Draws what can be seen of it and says how far the pen moves.</summary>
    private float AddLetter(FontAtlas font, char letter, Vector2 pen)
    {
        var glyph = font.GlyphFor(letter);
        var advance = glyph.actualWidth;
        if (fixedWidth && letter is not ('.' or ',' or ':' or 'm'))
        {
            var cell = font.GlyphFor(kFixedWidthChar).actualWidth;
            // Centres the letter in the cell of a '0': with a cell of 20 and an advance of 12 it
            // shifts by 4, and the pen moves on by 20, both times the scale.
            pen.x += (cell - advance) / 2 * mFontScale;
            advance = cell;
        }
        if (glyph.pixelWidth > 0)
            letters.AddLetter(glyph, pen, Vector2.one * mFontScale);
        return advance * mFontScale;
    }

    private Rect Center(Rect whole)
    {
        // Goes by what is drawn, not by the height of the lines. Text set left or right moves only
        // up or down and so keeps its edge; the rectangle moves along to stay around the letters.
        var middle = letters.Bounds.Center;
        var way = new Vector2(alignment == Alignment.Center ? -middle.x : 0, -middle.y);
        letters.Move(way);
        return new Rect(whole.x + way.x, whole.y + way.y, whole.width, whole.height);
    }
}
