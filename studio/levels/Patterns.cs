/*
 * Supplies card figures for levels, along with the list and the coin toss they rely on. All
 * gathers the figures that the islands name, and a Pattern does its work by adding cards to the
 * Sketch it is handed. Figures pick between shapes or layer orders with Maybe and take their
 * counts from Chance, then place cards through Row, Pair, Pile and similar calls. They keep
 * nothing between runs.
 */
using static Studio.Levels.Sketch;

namespace Studio.Levels;

/// <summary>
/// The figures that levels are made of. Each fills the table, the same on both sides, and chance decides its size, its depth and what opens first.
/// Many cards lie open, as a table with few of them is hardly ever won.
/// </summary>
internal static partial class Patterns
{
    public delegate void Pattern(Sketch table);

    /// <summary>
    /// Filled once, when the class is initialised, in the order of the islands. A figure gets in
    /// only through some island's Figures, and one that two islands list is there twice.
    /// </summary>
    public static Pattern[] All { get; } = [.. Island.All.SelectMany(static island => island.Figures)];

    /// <summary>
    /// Each read is a new toss. Keep the result in a local wherever several cards must follow the
    /// same choice.
    /// </summary>
    private static bool Maybe => Chance.Range(0, 2) == 0;

    /// <summary>Two or three feathers deep.</summary>
    public static void Peacock(Sketch table)
    {
        var (outer, inner) = (Maybe ? 9 : 7, Chance.Range(3, 6));
        Feathers(outer, 80, 2.3f, 1.75f, 4);
        Feathers(inner, Chance.Range(50, 70), 1.4f, 1.12f, 2);
        table.Pile(0, 0.35f, Chance.Range(1, 3), 0.5f, 6);

        // Spreads count cards over an arc from -reach to reach degrees. count must be at least 2,
        // as 1 divides zero by zero and gives NaN.
        void Feathers(int count, float reach, float width, float height, int layer)
        {
            for (var i = 0; i < count; i++)
            {
                var angle = reach * (2f * i / (count - 1) - 1);
                var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
                table.Card(width * sin, -0.45f + height * cos, layer + i % 2, -0.85f * angle);
            }
        }
    }

    public static void Huts(Sketch table)
    {
        // The exact comparison with 1.65f works because x comes unchanged from the same literal.
        // Change them together, or the pair of huts loses its wider row of three.
        foreach (var x in Maybe ? new[] { -1.65f, 1.65f } : [-2, 0, 2])
            table.Card(x, Top, 2).Row(2, 0.97f, 3, Side, x).Row(Math.Abs(x) == 1.65f ? 3 : 2, 0.62f, 4, Side, x).Row(Chance.Range(1, 3), -0.24f, 1, Side, x);
        // Looks at the spots already on the table, so it has to come after the huts. With three
        // huts one stands at x 0 and there is no pile.
        if (table.Spots.TrueForAll(static spot => Math.Abs(spot.X) > 0.6f))
            table.Pile(0, 0.4f, Chance.Range(1, 3), 0.5f);
    }

    public static void Waves(Sketch table)
    {
        var (count, length, rise) = (Maybe ? 9 : 7, Chance.Range(2, 4), Maybe ? 0.4f : -0.35f);
        // length is half a wave. With rise 0.4 the two lines lie at 0.6 and 0.63 at place 0, and
        // part to -0.2 and 1.27 at place length.
        table.Line(count, 0.62f, place => 0.2f + rise * MathF.Cos(place * MathF.PI / length), static _ => 1);
        table.Line(count - Chance.Range(1, 3), 0.62f, place => 0.95f - rise * 0.8f * MathF.Cos(place * MathF.PI / length), static _ => 0);
    }

    public static void Compass(Sketch table)
    {
        // The inward order is 6 minus the outward one: the centre gets 0 or 6, pair i gets i or 6
        // - i. The slanted corner pairs have 7, above both orders.
        var (reach, outwards) = (Chance.Range(4, 6), Maybe);
        table.Card(0, Middle, outwards ? 0 : 6);
        for (var i = 1; i <= reach; i++)
            table.Pair(2.5f / reach * i, Middle, outwards ? i : 6 - i);
        table.Card(0, 0.98f, outwards ? 1 : 5).Card(0, 0.12f, outwards ? 1 : 5);
        if (Maybe)
            table.Card(0, 1.32f, outwards ? 2 : 4).Card(0, -0.22f, outwards ? 2 : 4);
        table.Pair(0.95f, 1.22f, 7, -45).Pair(0.95f, -0.12f, 7, 45);
        if (Maybe)
            table.Pair(1.9f, 1.25f, 7, -20).Pair(1.9f, -0.15f, 7, 20);
    }

    public static void Castle(Sketch table)
    {
        table.Piles(2.3f, 1.2f, Chance.Range(2, 4), 0.5f, 1).Pair(1.6f, 1.1f, 2).Pair(1.6f, 0.2f, 1);
        table.Row(Chance.Range(2, 4), 0.5f).Row(4, -0.1f, 5).Row(2, 0.95f, 1).Card(0, Top, 2);
    }

    /// <summary>A chain of flowers that opens from its clasp.</summary>
    public static void Lei(Sketch table)
    {
        // Doubling keeps the count even, so one card lies exactly opposite index 0. With 14 cards
        // and clasp the layers climb from 0 to 7 and return to 1; otherwise they fall from 7 to 0
        // and climb again.
        var (count, clasp) = (Chance.Range(7, 10) * 2, Maybe);
        table.Ring(count, 0, Middle, 2.3f, 0.76f, i => clasp ? Math.Min(i, count - i) : count / 2 - Math.Min(i, count - i));
        table.Row(Chance.Range(1, 4), 0.6f, 0, 0.64f);
    }

    /// <summary>Surfboards that lean in the sand.</summary>
    public static void Boards(Sketch table)
    {
        var (count, first, second) = (Chance.Range(5, 9), Chance.Range(1, 4), Chance.Range(1, 4));
        for (var i = 0; i < count; i++)
        {
            var lean = 32f * i / (count - 1) - 16;
            // Counts from the nearer end, so both sides match: five boards get first, second,
            // first, second, first.
            var length = Math.Min(i, count - 1 - i) % 2 == 0 ? first : second;
            table.Pile(4.5f * i / (count - 1) - 2.25f + lean * 0.011f, 1.1f, length, 0.5f, 0, -lean * 0.0088f, -lean);
        }
    }

    public static void Crown(Sketch table)
    {
        var width = Chance.Range(5, 8);
        table.Row(width, -0.2f, 3).Row(width - 1, 0.16f, 2);
        table.Pile(0, Top, 2, 0.22f).Pair(1, 1.12f, 1).Pair(1.95f, 1, 1, -12);
        if (width < 7)
            table.Pair(2.4f, 0.25f, 1, -12);
    }

    /// <summary>Two that look at each other.</summary>
    public static void Fish(Sketch table)
    {
        table.Pair(0.42f, Middle, 3).Pair(1, 0.97f, 2).Pair(1, 0.13f, 2).Pair(1.32f, Middle, 1).Pair(1.7f, 0.95f, 0).Pair(1.7f, 0.1f, 0);
        table.Pair(2.35f, 1.1f, 3, -24).Pair(2.35f, 0, 3, 24);
        if (Maybe)
            table.Card(0, Top, 4).Card(0, Bottom, 4);
        if (Maybe)
            table.Pair(2, Middle, 2);
    }

    public static void Stairs(Sketch table)
    {
        var (steps, rises) = (Chance.Range(4, 6), Maybe);
        for (var i = 0; i < steps; i++)
        {
            var y = MathUtil.Lerp(Bottom, 1.25f, (rises ? i : steps - 1 - i) / (steps - 1f));
            table.Pair(0.36f + i * 2.1f / (steps - 1), y, i % 2 == 0 ? 2 : 1);
            // Odd steps always get a second pair, even ones by a toss each. It is moved 0.42
            // towards the middle height, so that it stays between the edges.
            if (i % 2 == 1 || Maybe)
                table.Pair(0.36f + i * 2.1f / (steps - 1), y + (y > Middle ? -0.42f : 0.42f), 0);
        }
        table.Card(0, rises ? 1.1f : -0.1f, 3);
    }

    public static void Jellyfish(Sketch table)
    {
        var arms = Maybe ? 7 : 5;
        table.Line(5, 0.66f, static place => Top - 0.06f * place * place, static _ => 6, -8);
        var (even, odd) = (Chance.Range(1, 4), Chance.Range(2, 4));
        for (var i = 0; i < arms; i++)
        {
            // Both arm counts are odd, so whole-number division finds the middle arm: 7 arms get
            // places -3 to 3.
            var place = i - arms / 2;
            table.Pile(place * 4.2f / (arms - 1) * 0.94f, 0.72f - 0.06f * Math.Abs(place), place % 2 == 0 ? even : odd, 0.36f);
        }
    }

    public static void Hourglass(Sketch table)
    {
        var width = Chance.Range(4, 7);
        table.Row(width, Top, 2).Row(width - 2, 0.95f, 1).Card(0, Middle).Row(width - 2, 0.15f, 1).Row(width, -0.22f, 2);
        table.Piles(2.35f, 0.8f, Chance.Range(1, 4), 0.45f);
    }

    public static void Gulls(Sketch table)
    {
        var above = Maybe;
        foreach (var (x, y) in new[] { (-1.65f, above ? 1.12f : 0), (1.65f, above ? 1.12f : 0), (0, above ? 0.05f : 1.12f) })
        {
            table.Card(x, y - 0.16f);
            foreach (var side in new[] { -1, 1 })
                table.Card(x + side * 0.42f, y + 0.1f, 1, side * 10).Card(x + side * 1.03f, y + 0.02f, 2, -side * 14);
        }
        table.Pair(2.1f, above ? -0.1f : 1.2f);
    }

    /// <summary>Boards around what is to be sold.</summary>
    public static void Crate(Sketch table)
    {
        var width = Chance.Range(6, 9);
        table.Row(width, 1.25f, 2).Row(width, -0.15f, 2);
        // The pair stands at the centres of the first and last of width cards spaced Side apart.
        // With width 6 the inner row draws from 2 to 4; at width 4 those bounds would meet.
        table.Pair((width - 1) * Side / 2, Middle, 1).Row(Chance.Range(2, width - 2), Middle, Maybe ? 0 : 3);
    }

    public static void Butterfly(Sketch table)
    {
        table.Pile(0, 1.05f, Chance.Range(2, 4), 0.55f, 1);
        table.Pair(0.72f, 1.02f, 3, -10).Pair(1.33f, 1.2f, 3, -20).Pair(1.97f, 1.18f, 3, -32);
        table.Pair(0.78f, 0.12f, 2, 14).Pair(1.45f, -0.02f, 2, 28);
        if (Maybe)
            table.Pair(1.2f, 0.72f, 0, -14);
        if (Maybe)
            table.Pair(2.1f, 0.35f, 1, -10);
    }

    public static void Totems(Sketch table)
    {
        var (height, wingsFirst) = (Chance.Range(2, 4), Maybe);
        foreach (var x in new[] { -1.85f, 0, 1.85f })
        {
            // The step shrinks as the height grows, 0.775 for two cards and about 0.57 for three,
            // so a short totem is stretched.
            table.Pile(x, 1.25f, height, 1.25f / height + 0.15f, 1);
            foreach (var side in new[] { -1, 1 })
                table.Card(x + side * 0.57f, wingsFirst ? 0.95f : 0.3f, 4, (wingsFirst ? -14 : 14) * side);
        }
    }

    public static void Smile(Sketch table)
    {
        var (count, curve) = (Maybe ? 7 : 9, Maybe);
        table.Line(count, 0.62f, place => curve ? Bottom + 0.05f * place * place : 0.35f - 0.03f * place * place, static _ => 2, curve ? 4 : -4);
        table.Line(count - 3, 0.62f, place => curve ? 0.25f + 0.05f * place * place : 0.75f - 0.03f * place * place, static _ => 1);
        table.Piles(0.72f, Top, Chance.Range(1, 3), 0.2f, 3);
        if (curve && Maybe)
            table.Piles(2.3f, Top, 1, 0.3f, 3);
    }
}
