/*
 * Finds the kerning of all ordered pairs of letters by letting HarfBuzz set each letter alone and
 * then each pair, and comparing the widths. The work grows with the square of the number of
 * letters. One font and one buffer serve all measurements, so Width has to empty the buffer each
 * time.
 */
using HarfBuzzSharp;

namespace Studio;

/// <summary>Asks the font how much closer two letters stand than their widths say.</summary>
internal static class PairSpacing
{
    /// <summary>Less than this part of the letter size is not seen.</summary>
    private const float Smallest = 0.004f;

    /// <summary>
    /// Ligatures are off, since a joined glyph has a width of its own that would pass for kerning.
    /// </summary>
    private static readonly Feature[] KerningOnly = [new(Tag.Parse("kern"), 1), new(Tag.Parse("liga"), 0), new(Tag.Parse("clig"), 0)];

    public static Dictionary<(int, int), float> Measure(string file, IReadOnlyList<int> letters)
    {
        using var blob = Blob.FromFile(file);
        using var face = new Face(blob, 0);
        using var font = new HarfBuzzSharp.Font(face);
        font.SetFunctionsOpenType();
        using var buffer = new HarfBuzzSharp.Buffer();
        // A letter given twice would throw here.
        var alone = letters.ToDictionary(letter => letter, letter => Width(font, buffer, letter));
        var pairs = new Dictionary<(int, int), float>();
        foreach (var left in letters)
            foreach (var right in letters)
            {
                // In a font of 2000 units, two letters of 1300 that take 2450 together give
                // -0.075. A difference of 6 units is 0.003 and is dropped.
                var move = (float)(Width(font, buffer, left, right) - alone[left] - alone[right]) / face.UnitsPerEm;
                if (Math.Abs(move) >= Smallest)
                    pairs.Add((left, right), move);
            }
        return pairs;
    }

    private static int Width(HarfBuzzSharp.Font font, HarfBuzzSharp.Buffer buffer, params ReadOnlySpan<int> letters)
    {
        buffer.ClearContents();
        // Emptying the buffer also resets these settings, so they are given anew for each text.
        buffer.ContentType = HarfBuzzSharp.ContentType.Unicode;
        buffer.Direction = Direction.LeftToRight;
        buffer.Script = Script.Latin;
        foreach (var letter in letters)
            buffer.Add(letter, 0);
        font.Shape(buffer, KerningOnly);
        var width = 0;
        foreach (var position in buffer.GetGlyphPositionSpan())
            width += position.XAdvance;
        return width;
    }
}
