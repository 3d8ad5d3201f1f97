using CardData = PlayfieldData.CardData;

namespace Studio.Levels;

/// <summary>Fills the table with shapes, each kind once, the same on both sides.</summary>
internal sealed class LayoutMaker
{
    private const float MostX = 2.7f;
    private const float LeastY = -0.25f;
    private const float MostY = 1.7f;
    private const float GapX = 0.62f;
    private const float GapY = 0.92f;
    private const float BackZ = 0.6f;
    private const float LayerZ = 0.08f;

    private readonly List<Spot> spots = [];
    private readonly HashSet<Shapes.Shape> used = [];

    /// <summary>A layout with so many cards, as chance has it.</summary>
    public static CardData[] Make(int fewestCards, int mostCards)
    {
        while (true)
        {
            var maker = new LayoutMaker();
            maker.Fill();
            if (maker.spots.Count >= fewestCards && maker.spots.Count <= mostCards && maker.spots.TrueForAll(IsOnTable))
                return maker.Pack();
        }
    }

    private void Fill()
    {
        var inner = GapX / 2;
        if (Chance.Range(0, 4) > 0)
        {
            var middle = Stack(Shapes.Middles);
            spots.AddRange(middle);
            inner = middle.Max(static spot => spot.X) + GapX;
        }
        while (inner <= MostX && (spots.Count == 0 || Chance.Range(0, 4) > 0))
        {
            var wing = Stack(Shapes.Wings);
            var shift = inner - wing.Min(static spot => spot.X);
            foreach (var spot in wing)
            {
                spots.Add(spot.Moved(shift, 0));
                spots.Add(spot.Moved(shift, 0).Mirrored);
            }
            inner = shift + wing.Max(static spot => spot.X) + GapX;
        }
    }

    /// <summary>One shape, or two above each other where there is room.</summary>
    private List<Spot> Stack(Shapes.Shape[] shapes)
    {
        var (first, second) = (Pick(shapes), Pick(shapes));
        var room = MostY - LeastY - Height(first);
        if (Height(second) + GapY > room || Chance.Range(0, 3) == 0)
            return Hang(first, MostY - room * Chance.Range(0, 4) / 4f);
        room -= Height(second) + GapY;
        var top = MostY - room * Chance.Range(0, 3) / 2f;
        return [.. Hang(first, top), .. Hang(second, top - Height(first) - GapY)];
    }

    private Spot[] Pick(Shapes.Shape[] shapes)
    {
        Shapes.Shape shape;
        do
            shape = shapes[Chance.Range(0, shapes.Length)];
        while (!used.Add(shape) && used.Count < shapes.Length);
        return [.. shape(Chance.Range(2, 5))];
    }

    private static float Height(Spot[] shape) => shape.Max(static spot => spot.Y) - shape.Min(static spot => spot.Y);

    private static List<Spot> Hang(Spot[] shape, float top)
    {
        var shift = top - shape.Max(static spot => spot.Y);
        return [.. shape.Select(spot => spot.Moved(0, shift))];
    }

    private static bool IsOnTable(Spot spot) => Math.Abs(spot.X) <= MostX && spot.Y is >= LeastY - 0.01f and <= MostY + 0.01f;

    private CardData[] Pack() =>
    [
        .. spots.OrderBy(static spot => spot.Layer).Select(static spot => new CardData
        {
            cardPos = new Vector3(spot.X, spot.Y, BackZ - LayerZ * spot.Layer),
            halfAngle = spot.Turn * MathF.PI / 360,
        }),
    ];
}
