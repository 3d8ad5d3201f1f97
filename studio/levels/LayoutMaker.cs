using CardData = PlayfieldData.CardData;

namespace Studio.Levels;

/// <summary>Makes layouts from the patterns, and fills what they leave free with pairs at the sides.</summary>
internal static class LayoutMaker
{
    private const float BackZ = 0.6f;
    private const float LayerZ = 0.08f;
    private const int Attempts = 200;

    /// <summary>Of a card that lies below others, at least so much can be seen.</summary>
    private const float LeastSeen = 0.13f;

    /// <summary>A layout with so many cards, as chance has it.</summary>
    public static CardData[] Make(int fewestCards, int mostCards)
    {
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
            if (sketch.Spots.Count >= fewestCards && sketch.Spots.Count <= mostCards && IsClear(sketch.Spots) && Pack(sketch.Spots) is var layout
                && !LevelRules.Faults(new PlayfieldData { cardData = layout }).Any())
                return layout;
        }
        return null;
    }

    private static void Fill(Sketch sketch, int fewestCards)
    {
        for (var i = 0; i < 40 && sketch.Spots.Count < fewestCards; i++)
        {
            var pair = new Sketch();
            var (x, y) = (Chance.Range(4, 25) * 0.1f, Chance.Range(0, 4) * 0.5f + Sketch.Bottom);
            if (y > 0.7f && Chance.Range(0, 2) == 0)
                pair.Piles(x, y, 2, 0.4f);
            else
                pair.Pair(x, y, 0, Chance.Range(-1, 2) * 10);
            if (!pair.Spots.Exists(added => sketch.Spots.Exists(spot => Touch(added, spot, 0.12f))))
                sketch.Spots.AddRange(pair.Spots);
        }
    }

    /// <summary>Whether it is plain what lies on what, and every card can be seen.</summary>
    private static bool IsClear(List<Spot> spots) =>
        spots.TrueForAll(spot => !spots.Exists(other => other != spot && other.Layer == spot.Layer && Touch(spot, other, 0)))
        && spots.TrueForAll(spot => Seen(spot, spots.FindAll(other => other.Layer > spot.Layer && Touch(spot, other, 0.1f))) >= LeastSeen);

    private static bool Touch(Spot one, Spot other, float gap) => Box(one, gap).overlaps(Box(other, gap));

    private static OBB2D Box(Spot spot, float gap) =>
        new(new Vector2(spot.X, spot.Y), CardData.cardWidth + gap, CardData.cardHeight + gap, spot.Turn * MathF.PI / 180, applyPerspectiveHack: false);

    private static float Seen(Spot spot, List<Spot> above)
    {
        const int Columns = 6, Rows = 8;
        var (sin, cos) = MathF.SinCos(spot.Turn * MathF.PI / 180);
        var seen = 0;
        for (var i = 0; i < Columns * Rows; i++)
        {
            var (x, y) = ((i % Columns + 0.5f) / Columns - 0.5f, (i / Columns + 0.5f) / Rows - 0.5f);
            (x, y) = (x * CardData.cardWidth, y * CardData.cardHeight);
            var point = new Vector2(spot.X + x * cos - y * sin, spot.Y + x * sin + y * cos);
            if (!above.Exists(other => IsOn(other, point)))
                seen++;
        }
        return seen / (float)(Columns * Rows);
    }

    private static bool IsOn(Spot spot, Vector2 point)
    {
        var (sin, cos) = MathF.SinCos(-spot.Turn * MathF.PI / 180);
        var (x, y) = (point.x - spot.X, point.y - spot.Y);
        return MathF.Abs(x * cos - y * sin) < CardData.cardWidth / 2 && MathF.Abs(x * sin + y * cos) < CardData.cardHeight / 2;
    }

    private static CardData[] Pack(List<Spot> spots)
    {
        var step = Math.Min(LayerZ, (BackZ - LayerZ / 2) / Math.Max(spots.Max(static spot => spot.Layer), 1));
        return
        [
            .. spots.OrderBy(static spot => spot.Layer).Select(spot => new CardData
            {
                cardPos = new Vector3(spot.X, spot.Y, BackZ - step * spot.Layer),
                halfAngle = spot.Turn * MathF.PI / 360,
            }),
        ];
    }
}
