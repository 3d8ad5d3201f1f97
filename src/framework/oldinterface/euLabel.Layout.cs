/*
 * Breaks the text into lines, picks the letter size and places the letters. LayoutText must run
 * first: it sets canvasScale, apparentSize, strokeOffset, lineBreaks and lineWidths, which
 * UpdateMesh then reads. Widths and heights are kept in canvas pixels and multiplied by
 * canvasScale to reach the label's own space, which runs from -1 to 1 and so is 2 across.
 */
namespace Jorn.V1_0;

/// <summary>Where the lines end and how large the letters are.</summary>
public partial class euLabel
{
    private const float SmallestSize = 11;

    /// <summary>A line may end with these.</summary>
    private const string stopChars = " !\n\t\u3001\u3002\u3092\uFF0C\uFF01\uFF1F";

    /// <summary>Each with the last character of its line.</summary>
    private readonly List<int> lineBreaks = [];
    /// <summary>
    /// Has one entry more than lineBreaks, for the last line; in vertical text that isn't empty
    /// both are equally long.
    /// </summary>
    private readonly List<float> lineWidths = [];
    private InlinePicText.IconCalcInfo? firstIcon;
    private float apparentSize;
    private float strokeOffset;

    /// <summary>What a pixel of the canvas measures in the label's own space.</summary>
    private Vector2 canvasScale;

    public float TextWidth => lineWidths.Count > 0 ? lineWidths.Max() : 0;

    /// <summary>
    /// Three lines of size 30 with spacing 4 and a stroke of 1 give 90 + 8 + 2 = 100.
    /// </summary>
    public float TextHeight => apparentSize * lineWidths.Count + interLineSpacing * (lineWidths.Count - 1) + strokeOffset * 2;

    /// <summary>From units of the font to pixels of the canvas.</summary>
    private Vector2 FontScale => new Vector2(fontStretch, 1) * (apparentSize / BitmapFont!.fontSize);

    /// <summary>False if the letters would become too small to read.</summary>
    public bool ReduceFontSize(float amount)
    {
        // The amount counts from fontSize, not from the size reached so far.
        if (fontSize - amount <= SmallestSize)
            return false;
        apparentSize = fontSize - amount;
        return true;
    }

    public float GetLineOffsetFromWidth(float width) => horizontalAlignment switch
    {
        HorizontalAlignment.Left => 0,
        HorizontalAlignment.Center => -width / 2,
        _ => -width,
    };

    private void LayoutText()
    {
        canvasScale = ScaleToCanvas();
        (apparentSize, strokeOffset) = (fontSize, useDynamicFont ? 0 : strokeCompensation);
        ComputeLineBreaks();
        // The reduction grows by 1 each round. A fontSize of 14 tries 13 and 12 and stops there,
        // as 11 is refused, even if the text still doesn't fit. Lines are broken anew each time
        // because smaller letters fill them differently.
        for (var reduction = 1; shrinkToFit && !Fits() && ReduceFontSize(reduction); reduction++)
            ComputeLineBreaks();
    }

    private bool Fits() => TextHeight * canvasScale.y <= 2 && (multiLine || TextWidth * canvasScale.x <= 2);

    private Vector2 ScaleToCanvas()
    {
        if (canvasless || !parentView.Exists())
            return Vector2.one;
        var pixel = new euSize { width = new euWidth(0, 1), height = new euHeight(0, 1) }.GetNormalized(parentView);
        // Dividing undoes the label's own scale: a pixel of 0.01 in the parent at scale 0.5
        // becomes 0.02 here, so 100 pixels fill the 2.
        return new Vector2(pixel.x / Transform.LocalScale.x, pixel.y / Transform.LocalScale.y);
    }

    private void ComputeLineBreaks()
    {
        lineBreaks.Clear();
        lineWidths.Clear();
        var (start, lastStop) = (0, -1);
        for (var i = 0; i < renderText.Length; i++)
        {
            if (renderText[i] == '\n')
            {
                End(i, i);
                continue;
            }
            // Looks at the character before, so a stop character stays at the end of its line and
            // the break falls behind it.
            if (i > start && stopChars.Contains(renderText[i - 1]))
                lastStop = i - 1;
            if (verticalOrientation)
                End(i, i + 1);
            else if (multiLine && size.width.val > 0 && WidthOf(start, i + 1) * canvasScale.x > 2)
            {
                // Setting i back makes the loop resume at the new line's first letter. If "ab cd"
                // overflows at d, lastStop is 2, the line "ab " ends there and c is measured
                // again.
                if (lastStop >= start)
                    End(i = lastStop, lastStop + 1);
                // A letter that fills a line alone stays there.
                else if (lineBreaks.Count == 0 || lineBreaks[^1] != i - 1)
                    End(--i, i + 1);
            }
        }
        // The rest after the last break. Empty text also gets a line here, which UpdateMesh needs
        // for lineWidths[0].
        if (!verticalOrientation || renderText.Length == 0)
            lineWidths.Add(WidthOf(start, renderText.Length));

        void End(int last, int end)
        {
            lineBreaks.Add(last);
            lineWidths.Add(WidthOf(start, end));
            (start, lastStop) = (last + 1, -1);
        }
    }

    private float WidthOf(int start, int end) =>
        start < end ? BitmapFont!.ComputeWidthOf(renderText.AsSpan(start, end - start)) * FontScale.x : 0;

    /// <summary>The letters that show, in their lines; the block as a whole keeps its place while more of them appear.</summary>
    private void UpdateMesh()
    {
        var (font, unit, shown) = (BitmapFont!, FontScale * canvasScale, RenderTextLength);
        var advance = (apparentSize + interLineSpacing) * canvasScale.y;
        var places = new List<(IconChart.IconInfo Icon, Vector2 Middle)>();
        var (line, icon, isLineStart) = (0, firstIcon, true);
        var pen = BlockStart();
        pen.x += GetLineOffsetFromWidth(lineWidths[0]) * canvasScale.x;
        letters.Clear();
        for (var i = 0; i < shown; i++)
        {
            // Breaks come from the full text, not from the part shown, so letters don't jump
            // between lines as more appear.
            if (line < lineBreaks.Count && i > lineBreaks[line])
            {
                line++;
                pen = BlockStart() + new Vector2(GetLineOffsetFromWidth(lineWidths[line]) * canvasScale.x, -advance * line);
                isLineStart = true;
            }
            var letter = renderText[i];
            // Line breaks and leading spaces neither draw nor move the pen.
            if (letter == '\n' || isLineStart && letter == ' ')
                continue;
            var glyph = font.GlyphFor(letter);
            // Icons are linked in the order of their characters, so one comparison per letter is
            // enough.
            if (icon?.startCharIndex == i)
            {
                places.Add((icon.iconInfo, pen + new Vector2(glyph.actualWidth * unit.x * icon.iconInfo.spaceWidth / 2, -apparentSize * canvasScale.y / 2)));
                icon = icon.next;
            }
            if (isLineStart)
                pen.x -= glyph.pixelOffsetX * unit.x;
            isLineStart = false;
            // Glyphs without a picture still move the pen.
            if (glyph.pixelWidth > 0)
                letters.AddLetter(glyph, pen, unit);
            pen.x += glyph.actualWidth * unit.x;
        }
        foreach (var (picture, middle) in places)
            letters.AddPicture(picture, middle, canvasScale * apparentSize);
        letters.Apply(meshRenderer!, activeMaterial!);
    }

    /// <summary>The top of the first line, where lines are aligned to.</summary>
    private Vector2 BlockStart()
    {
        // For a height of 0.6 the top is 1, 0.3 or -0.4; the last puts the lower edge at -1.
        var height = TextHeight * canvasScale.y;
        var top = verticalAlignment switch
        {
            VerticalAlignment.Top => 1,
            VerticalAlignment.Center => height / 2,
            _ => height - 1,
        };
        // Relies on the enum's values: left, center and right become -1, 0 and 1, and
        // GetLineOffsetFromWidth then shifts each line from there.
        return new Vector2((float)horizontalAlignment - 1, top - strokeOffset * canvasScale.y);
    }
}
