/*
 * Lays card figures on the Sketch that a caller passes in, one figure to a method. A method draws
 * its sizes and choices from Chance and Maybe and passes them, with fixed positions, layer numbers
 * and angles, to chained calls such as Row, Pair and Pile. Nothing is returned: the result is what
 * the table holds afterwards. The methods don't call each other and keep no fields, so a figure
 * can be reshaped on its own.
 */
using static Studio.Levels.Sketch;

namespace Studio.Levels;

internal static partial class Patterns
{
    public static void Lattice(Sketch table)
    {
        var width = Chance.Range(3, 6);
        var gap = Maybe ? 0.98f : 0.86f;
        table.Row(width, 1.32f, 2, gap).Row(width - 1, 0.98f, 1, gap).Row(width, Middle, 0, gap).Row(width - 1, 0.12f, 1, gap).Row(width, -0.22f, 2, gap);
    }

    public static void Sun(Sketch table)
    {
        // Both counts are even, so layers 2 and 3 alternate all the way round: with 12 rays index
        // 11 gets 3 and meets index 0 with 2. An odd count would break this.
        var rays = Maybe ? 12 : 10;
        table.Row(Chance.Range(1, 3), Middle, 1).Ring(rays, 0, Middle, 1.5f, 0.75f, static i => 2 + i % 2);
        table.Pair(2.35f, 1.1f, 2, -30).Pair(2.35f, 0, 2, 30);
        if (Maybe)
            table.Pair(2.4f, Middle, 1);
    }

    public static void Hammock(Sketch table)
    {
        var sleepers = Chance.Range(3, 6);
        table.Piles(2.5f, 1.28f, Chance.Range(1, 4), 0.4f);
        table.Line(7, 0.66f, static place => -0.16f + 0.075f * place * place, static _ => 2, 7);
        table.Line(sleepers, 0.64f, static place => 0.4f + 0.06f * place * place, static _ => 0, 5);
        if (Maybe)
            table.Row(2, 1.25f, 1, 0.7f);
    }

    public static void Diamonds(Sketch table)
    {
        var (fromOutside, count) = (Maybe, Chance.Range(2, 4));
        for (var i = 0; i < count; i++)
        {
            // Centres the figures around zero: two stand at -1.3 and 1.3, three at -1.95, 0 and
            // 1.95. Without the f, whole-number division would turn the half for two into 0 and
            // shift both.
            var x = (i - (count - 1) / 2f) * (count == 2 ? 2.6f : 1.95f);
            // The tips and the middle card swap layers 0 and 2 while the side cards keep 1, which
            // reverses the order.
            table.Card(x, 1.18f, fromOutside ? 2 : 0).Card(x, -0.08f, fromOutside ? 2 : 0).Card(x, Middle, fromOutside ? 0 : 2);
            table.Row(2, Middle, 1, count == 2 ? 1.2f : 1.16f, x);
        }
        // With three figures one already stands at x 0, so the pile is laid only when the middle
        // is free.
        if (count == 2)
            table.Pile(0, 1.1f, Chance.Range(2, 4), 0.5f);
    }

    public static void Anchor(Sketch table)
    {
        table.Card(0, 1.32f).Pair(0.64f, 1.05f, 1).Pair(1.26f, 1.05f, 1).Pile(0, 0.95f, 3, 0.55f, 1);
        table.Pair(0.7f, -0.14f, 3, 20).Pair(1.34f, 0.08f, 4, 42).Pair(1.85f, 0.5f, 5, 14);
        if (Maybe)
            table.Pair(0.7f, 0.45f, 0);
        if (Maybe)
            table.Pair(2.4f, 1.1f, 6, -12);
    }

    /// <summary>A lid, a box, and what lies between them.</summary>
    public static void Chest(Sketch table)
    {
        var width = Chance.Range(5, 8);
        table.Row(width - Chance.Range(1, 3), 0.5f).Row(width, -0.08f, 1, 0.64f);
        table.Line(width, 0.65f, static place => 1.12f - 0.045f * place * place, static _ => 1, -5);
        if (width < 7)
            table.Piles(2.35f, 0.75f, Chance.Range(1, 3), 0.5f, 2);
    }

    public static void Chevrons(Sketch table)
    {
        var (down, rows) = (Maybe, Chance.Range(2, 4));
        // The lambdas capture row, and a for loop has one such variable for all its rounds. Height
        // and layer come out right only when Line calls them before row goes up.
        for (var row = 0; row < rows; row++)
            table.Line(row == 0 ? 9 : 7 - row, 0.6f, place => down
                ? Top - row * 0.42f - Math.Abs(place) * 0.16f
                : Bottom + row * 0.42f + Math.Abs(place) * 0.16f, _ => rows - row);
        table.Pair(2.4f, down ? Top : Bottom, 0);
    }

    public static void Fireworks(Sketch table)
    {
        var (sparks, high) = (Chance.Range(4, 6), Maybe);
        // The middle burst takes the opposite height to the outer two. Around a burst the layers
        // climb and fall again: with 5 sparks they are 1, 2, 3, 3, 2.
        foreach (var (x, y) in new[] { (-1.9f, high ? 0.8f : 0.35f), (0, high ? 0.35f : 0.8f), (1.9f, high ? 0.8f : 0.35f) })
            table.Card(x, y).Ring(sparks, x, y, 0.62f, 0.5f, i => 1 + Math.Min(i, sparks - i));
    }

    public static void Bridge(Sketch table)
    {
        // Index 4 is the middle of nine, so measuring from it gives both halves the same layers:
        // 2, 3, 2, 3, 2 outwards.
        table.Line(9, 0.6f, static place => 1.1f - 0.045f * place * place, static i => 2 + Math.Abs(i - 4) % 2, -5);
        table.Piles(2.2f, 0.4f, 2, 0.5f, 0).Piles(1.2f, 0.55f, Chance.Range(1, 3), 0.5f, 0);
        if (Maybe)
            table.Row(2, Bottom, 0);
    }

    public static void Heart(Sketch table)
    {
        table.Card(0, 0.95f, 1).Pair(0.6f, 1.27f, 3, 12).Pair(1.25f, 1.22f, 2, -14).Pair(1.7f, 0.72f, 3, -8);
        table.Pair(1.15f, 0.25f, 2, -38).Pair(0.55f, -0.12f, 3, -38).Pair(0.62f, 0.72f, 0).Card(0, 0.45f, 0);
        if (Maybe)
            table.Piles(2.4f, 0.3f, 2, 0.4f);
        if (Maybe)
            table.Pair(2.4f, 1.25f, 1);
    }

    public static void Peaks(Sketch table)
    {
        // Fewer peaks are taller ones: three of 3 rows take 18 cards, two of 4 rows take 20. Each
        // row down has one card more and a layer one higher.
        var (count, size) = Maybe ? (3, 3) : (2, 4);
        for (var i = 0; i < count; i++)
            for (var row = 0; row < size; row++)
                table.Row(row + 1, 1.05f - row * 0.4f, row, 0.62f, (i - (count - 1) / 2f) * (count == 3 ? 1.9f : 2.7f));
        if (count == 2)
            table.Card(0, 1.1f, 1);
    }

    public static void Turtle(Sketch table)
    {
        table.Card(0, Middle).Pair(0.31f, 0.97f, 1).Pair(0.31f, 0.13f, 1).Pair(0.93f, Middle, 1);
        table.Pair(1.05f, 1.27f, 2, -35).Pair(1.05f, -0.17f, 2, 35).Pair(1.74f, Middle, 2);
        if (Maybe)
            table.Pair(2.36f, 0.62f, 2);
        if (Maybe)
            table.Pair(1.95f, 1.3f, 1, -15).Pair(1.95f, Bottom, 1, 15);
    }

    public static void Sails(Sketch table)
    {
        table.Row(Chance.Range(7, 9), Bottom, 5);
        // The layer falls by one a card outwards and rises by one a row downwards: 1, then 2 and
        // 1, then 3, 2 and 1.
        table.Pair(0.36f, Top, 1).Pair(0.36f, 0.85f, 2).Pair(1, 0.85f, 1).Pair(0.36f, 0.42f, 3).Pair(1, 0.42f, 2).Pair(1.64f, 0.42f, 1);
        if (Maybe)
            table.Pair(2.35f, 1.2f, 1, -12);
    }

    public static void Palms(Sketch table)
    {
        foreach (var x in new[] { -1.52f, 1.52f })
        {
            table.Card(x, Top, 4);
            foreach (var side in new[] { -1, 1 })
                table.Card(x + side * 0.6f, 1.15f, 3, -side * 18).Card(x + side * 1.05f, 0.72f, 4, -side * 40);
            // Drawn inside the loop, so the two trunks may differ in length.
            table.Pile(x, 0.64f, Chance.Range(1, 3), 0.45f);
        }
        table.Row(Chance.Range(1, 3), Bottom, 0, 0.8f);
    }

    public static void Ladder(Sketch table)
    {
        var rungs = Chance.Range(3, 6);
        table.Row(rungs + 3, 1.22f, 1).Row(rungs + 3, -0.12f, 1).Row(rungs, Middle, Maybe ? 0 : 2, 0.95f);
    }

    /// <summary>A whale's tail above the water.</summary>
    public static void Fluke(Sketch table)
    {
        table.Row(Chance.Range(6, 9), -0.22f, 8, 0.64f).Pile(0, 0.95f, 2, 0.42f, 3);
        table.Pair(0.55f, 1, 2, -8).Pair(1.12f, 1.1f, 3, -16).Pair(1.74f, 1.2f, 4, -26);
        if (Maybe)
            table.Pair(1.3f, 0.58f, 1, -16);
        if (Maybe)
            table.Pair(2.4f, 0.55f, 1);
    }

    public static void Clover(Sketch table)
    {
        foreach (var x in new[] { -1.75f, 1.75f })
            table.Card(x, Middle).Row(2, 1.02f, 1, 0.66f, x).Row(2, 0.08f, 1, 0.66f, x);
        table.Pile(0, 1.2f, Chance.Range(2, 5), 0.42f);
        table.Pair(0.72f, Middle, 2);
        if (Maybe)
            table.Pair(2.55f, Middle, 2);
    }

    public static void Lighthouse(Sketch table)
    {
        table.Card(0, Top, 5).Row(2, 0.9f, 4).Row(2, 0.45f, 1).Row(3, -0.1f, 3);
        table.Pair(1.1f, 1.25f, 1, -8).Pair(1.72f, 1.15f, 2, -14).Pair(2.35f, 1, 3, -20).Pair(1.65f, -0.1f).Pair(2.27f, -0.1f);
        if (Maybe)
            table.Pair(1.95f, 0.32f, 1);
    }

    /// <summary>Leaves that unroll.</summary>
    public static void Ferns(Sketch table)
    {
        var (leaves, highFirst) = (Maybe ? 5 : 6, Maybe);
        foreach (var (y, layer) in new[] { (1.02f, highFirst ? 8 : 0), (0.12f, highFirst ? 0 : 8) })
            for (var i = 0; i < leaves; i++)
            {
                var place = i - (leaves - 1) / 2f;
                // Adding leaves to i gives the outermost leaf layer + 1 for either count, as 4 + 5
                // and 5 + 6 are both odd.
                table.Pair(1.5f + place * 0.46f, y - 0.04f * place * place, layer + (i + leaves) % 2, -8 * place);
            }
        // The leaves reach layer 9 at most, so 12 is above them whichever row is first.
        table.Pile(0, 1.1f, Chance.Range(2, 4), 0.6f, 12);
    }
}
