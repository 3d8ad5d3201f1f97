/*
 * Turns a pattern into finished card data by trial: the pattern draws a figure on a blank sketch,
 * Fill adds pairs until there are enough cards, IsClear tests the geometry, Pack gives the cards
 * their depth, and LevelRules has the last word. An attempt that fails anywhere is dropped whole
 * and started again. Nothing is kept between calls; chance comes from Chance, which callers seed
 * beforehand where a layout has to be repeatable.
 */
using CardData = PlayfieldData.CardData;

namespace Studio.Levels;

/// <summary>Makes layouts from the patterns, and adds pairs until there are cards enough.</summary>
internal static class LayoutMaker
{
    private const float BackZ = 0.6f;
    private const float LayerZ = 0.08f;
    private const int Attempts = 200;

    /// <summary>The layer of cards that lie under the figure.</summary>
    private const int Below = -1;

    /// <summary>Of a card that lies below others, at least so much can be seen.</summary>
    private const float LeastSeen = 0.2f;

    /// <summary>A layout with so many cards, as chance has it.</summary>
    public static CardData[] Make(int fewestCards, int mostCards)
    {
        // Draws a new pattern after each failure and ends only on success, so the range must be
        // one that some pattern can meet.
        while (true)
            if (Make(Patterns.All[Chance.Range(0, Patterns.All.Length)], fewestCards, mostCards) is { } layout)
                return layout;
    }

    /// <summary>Null where the pattern has no such size.</summary>
    public static CardData[]? Make(Patterns.Pattern pattern, int fewestCards, int mostCards)
    {
        for (var i = 0; i < Attempts; i++)
        {
            var sketch = new Sketch();
            pattern(sketch);
            Fill(sketch, fewestCards);
            // The cheap count comes before the geometry. Fill adds two cards at a time and may
            // pass the minimum by one, so 29 cards with a minimum of 30 become 31; a range of a
            // single number can therefore fail by parity.
            if (sketch.Spots.Count >= fewestCards && sketch.Spots.Count <= mostCards && IsClear(sketch.Spots) && Pack(sketch.Spots) is var layout
                && !LevelRules.Faults(new PlayfieldData { cardData = layout }).Any())
                return layout;
        }
        return null;
    }

    /// <summary>Adds pairs, beside the figure or half below it.</summary>
    private static void Fill(Sketch sketch, int fewestCards)
    {
        // Gives up silently after 80 tries; the count in Make then rejects the sketch.
        for (var i = 0; i < 80 && sketch.Spots.Count < fewestCards; i++)
        {
            var pair = new Sketch().Pair(Chance.Range(1, 9) * Sketch.Side / 2, Chance.Range(0, 7) * 0.25f + Sketch.Bottom, Below).Spots;
            // Only the second card of the pair is measured against the figure; the first is left
            // to IsClear.
            var touched = sketch.Spots.FindAll(spot => Touch(pair[1], spot, 0.12f));
            // Added pairs share one layer, and IsClear rejects overlap within a layer.
            if (Touch(pair[0], pair[1], 0) || touched.Exists(static spot => spot.Layer == Below))
                continue;
            // Either free of everything, or plainly half covered: 15 to 33 of the 48 points that
            // Seen samples.
            if (touched.Count == 0 || Seen(pair[1], touched) is > 0.3f and < 0.7f)
                sketch.Spots.AddRange(pair);
        }
    }

    /// <summary>Whether it is plain what lies on what, and every card can be seen.</summary>
    private static bool IsClear(List<Spot> spots) =>
        spots.TrueForAll(spot => !spots.Exists(other => other != spot && other.Layer == spot.Layer && Touch(spot, other, 0)))
        && spots.TrueForAll(spot => Seen(spot, spots.FindAll(other => other.Layer > spot.Layer && Touch(spot, other, 0.1f))) >= LeastSeen);

    /// <summary>
    /// Both boxes grow by half the gap on each side, so level cards less than the gap apart count
    /// as touching.
    /// </summary>
    private static bool Touch(Spot one, Spot other, float gap) => Box(one, gap).overlaps(Box(other, gap));

    private static OBB2D Box(Spot spot, float gap) =>
        new(new Vector2(spot.X, spot.Y), CardData.cardWidth + gap, CardData.cardHeight + gap, spot.Turn * MathF.PI / 180, applyPerspectiveHack: false);

    /// <summary>
    /// Samples the centres of a 6 by 8 grid on the card; with nothing above, the result is 1.
    /// LeastSeen of 0.2 thus asks for 10 of 48 points. The caller must pass only cards of higher
    /// layers, as layers are not compared here.
    /// </summary>
    private static float Seen(Spot spot, List<Spot> above)
    {
        const int Columns = 6, Rows = 8;
        var (sin, cos) = MathF.SinCos(spot.Turn * MathF.PI / 180);
        var seen = 0;
        for (var i = 0; i < Columns * Rows; i++)
        {
            var (x, y) = ((i % Columns + 0.5f) / Columns - 0.5f, (i / Columns + 0.5f) / Rows - 0.5f);
            (x, y) = (x * CardData.cardWidth, y * CardData.cardHeight);
            // The point is turned with the card first and then moved to its place.
            var point = new Vector2(spot.X + x * cos - y * sin, spot.Y + x * sin + y * cos);
            if (!above.Exists(other => IsOn(other, point)))
                seen++;
        }
        return seen / (float)(Columns * Rows);
    }

    private static bool IsOn(Spot spot, Vector2 point)
    {
        // Turning the point back by the card's own angle allows a plain test against an upright
        // card.
        var (sin, cos) = MathF.SinCos(-spot.Turn * MathF.PI / 180);
        var (x, y) = (point.x - spot.X, point.y - spot.Y);
        return MathF.Abs(x * cos - y * sin) < CardData.cardWidth / 2 && MathF.Abs(x * sin + y * cos) < CardData.cardHeight / 2;
    }

    private static CardData[] Pack(List<Spot> spots)
    {
        // Keeps the top card at a depth of at least 0.04. Up to 7 steps use the full 0.08; with
        // layer 9 on top there are 10 steps of 0.056, ending at 0.6 - 0.56 = 0.04. The floor of 1
        // avoids division by zero when all cards lie on Below.
        var step = Math.Min(LayerZ, (BackZ - LayerZ / 2) / Math.Max(spots.Max(static spot => spot.Layer) - Below, 1));
        // Lowest layer first. Cards of a layer get the same z, by which LevelWriter groups them
        // into lines. Degrees over 360 times pi is half the angle in radians.
        return
        [
            .. spots.OrderBy(static spot => spot.Layer).Select(spot => new CardData
            {
                cardPos = new Vector3(spot.X, spot.Y, BackZ - step * (spot.Layer - Below)),
                halfAngle = spot.Turn * MathF.PI / 360,
            }),
        ];
    }
}
