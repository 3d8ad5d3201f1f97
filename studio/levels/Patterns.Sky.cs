/*
 * Lays further card figures on a Sketch, one to a method, mostly by looping over anchor points or
 * over steps away from the middle. Small formulas turn the loop index into position, angle and
 * layer. A draw kept in a local picks the size, or decides whether one group of cards gets higher
 * or lower layers than the rest. The methods only add to the table and don't depend on each other.
 */
using static Studio.Levels.Sketch;

namespace Studio.Levels;

/// <summary>Figures of the world above the clouds.</summary>
internal static partial class Patterns
{
    /// <summary>A roof of two rows, and the hay below.</summary>
    public static void Barn(Sketch table)
    {
        var (width, wallsFirst) = (Chance.Range(5, 8), Maybe);
        // Index 3 is the middle of seven, so both slopes get layers 5, 6, 5, 6 from the ridge
        // outwards.
        table.Line(7, 0.66f, static place => 1.33f - 0.12f * Math.Abs(place), static i => 5 + Math.Abs(i - 3) % 2, -6);
        table.Line(width - 1, 0.64f, static place => 0.78f - 0.1f * Math.Abs(place), static _ => 3).Row(width, -0.25f, wallsFirst ? 4 : 2);
        if (width < 7)
            table.Pair(2.4f, -0.1f, 1);
    }

    /// <summary>A pair of wings, two rows of feathers deep.</summary>
    public static void Wings(Sketch table)
    {
        var (outer, inner, odd) = (Maybe ? 5 : 4, Maybe ? 4 : 3, Maybe ? 1 : 0);
        // odd swaps which feathers get 3 and which 4. Either way they stay above the 0 and 1 of
        // the lower row and below the pile's 5.
        for (var i = 0; i < outer; i++)
            table.Pair(0.62f + 0.47f * i, 0.98f + 0.075f * i, 3 + (i + odd) % 2, -7 * i);
        for (var i = 0; i < inner; i++)
            table.Pair(0.5f + 0.56f * i, 0.12f + 0.1f * i, i % 2, -9 * i);
        table.Pile(0, 1.3f, Chance.Range(2, 5), 0.42f, 5).Pair(2.45f, -0.2f, 2);
    }

    /// <summary>Corn that is bound in the middle.</summary>
    public static void Sheaves(Sketch table)
    {
        var bandFirst = Maybe;
        // The stalks use layers 2 to 4. The band and the lowest card take 6 and 5, or 1 and 0, so
        // they are either above all stalks or below them.
        foreach (var x in new[] { -1.95f, 0, 1.95f })
            table.Card(x, 1.3f, 2).Card(x - 0.5f, 1.12f, 3, 18).Card(x + 0.5f, 1.12f, 3, -18).Row(2, 0.52f, bandFirst ? 6 : 1, 0.6f, x)
                .Card(x - 0.42f, -0.12f, 4, -14).Card(x + 0.42f, -0.12f, 4, 14).Card(x, -0.22f, bandFirst ? 5 : 0);
        if (Maybe)
            table.Pair(0.98f, 0.5f, 0);
    }

    /// <summary>Two that fly towards each other, with a wing each.</summary>
    public static void Pigs(Sketch table)
    {
        foreach (var x in new[] { -1.55f, 1.55f })
        {
            table.Row(3, 0.95f, 1, 0.62f, x).Row(3, 0.05f, 2, 0.62f, x).Card(x, 0.5f, 5).Row(2, -0.27f, 0, 0.9f, x);
            table.Card(x - 0.4f, 1.24f, 3, 16).Card(x + 0.4f, 1.24f, 3, -16);
        }
        table.Pile(0, 1.25f, Chance.Range(2, 4), 0.42f, 4).Pair(2.6f, 0.5f, Maybe ? 6 : 0);
        if (Maybe)
            table.Card(0, -0.22f, 7);
    }

    /// <summary>Two on the water, beak to beak.</summary>
    public static void Swans(Sketch table)
    {
        var neck = Chance.Range(3, 5);
        table.Piles(0.72f, 1.28f, neck, 0.3f, 2, 0.08f).Card(0, 1.3f, 1);
        table.Pair(1.42f, 0.3f, 7, 10).Pair(2, 0.5f, 6, -8).Pair(2.5f, 0.82f, 7, -24).Pair(1.75f, 1.05f, 1, -12);
        table.Row(Chance.Range(7, 9), -0.25f, 9, 0.64f);
        if (Maybe)
            table.Card(0, 0.5f, 3);
    }

    /// <summary>Leaves on a pond, each with its flower.</summary>
    public static void Lilies(Sketch table)
    {
        var (petals, flowersFirst) = (Maybe ? 4 : 5, Maybe);
        foreach (var (x, y) in new[] { (-1.95f, 0.3f), (0f, 0.78f), (1.95f, 0.3f) })
        {
            // Five petals get layers 2, 3, 4, 4, 3 and four get 2, 3, 4, 3, so 9 or 0 puts the
            // centre card over or under the whole ring.
            table.Card(x, y, flowersFirst ? 9 : 0).Ring(petals, x, y, 0.6f, 0.5f, i => 2 + Math.Min(i, petals - i));
            table.Row(2, y > 0.5f ? -0.22f : 1.3f, 1, 0.64f, x);
        }
    }

    /// <summary>Water that rises in the middle and falls to both sides into a basin.</summary>
    public static void Fountain(Sketch table)
    {
        var (jets, basin) = (Maybe ? 4 : 3, Chance.Range(6, 9));
        table.Pile(0, 1.3f, Chance.Range(3, 5), 0.36f);
        // The drop grows with the square of i: pair 3 lies at 0.47, which is 0.81 below pair 0.
        for (var i = 0; i < jets; i++)
            table.Pair(0.62f + 0.56f * i, 1.28f - 0.09f * i * i, 5 - i, -12 * i);
        table.Piles(0.66f, 0.52f, 2, 0.3f).Pair(1.3f, 0.4f, 0).Row(basin, -0.25f, 7, 0.63f);
    }

    /// <summary>They rise in rows, small ones between the large.</summary>
    public static void Bubbles(Sketch table)
    {
        var swapped = Maybe;
        for (var i = -3; i <= 3; i++)
        {
            // Reads as (i % 2 == 0) == swapped: true puts the large ones at -2, 0 and 2, false at
            // -3, -1, 1 and 3. Compare with 0 and not with 1, as -3 % 2 is -1 in C#.
            var isLarge = i % 2 == 0 == swapped;
            table.Pile(i * 0.82f, isLarge ? 1.3f : 0.9f, isLarge ? 2 : 3, isLarge ? 0.28f : 0.34f, isLarge ? 0 : 2);
            if (isLarge)
                table.Pile(i * 0.82f, 0.1f, 2, 0.3f, 1);
        }
        if (Maybe)
            table.Pair(0.41f, -0.25f, 8);
    }

    /// <summary>Battlements on three towers.</summary>
    public static void Towers(Sketch table)
    {
        var (middle, sides) = (Chance.Range(2, 4), Chance.Range(2, 4));
        foreach (var x in new[] { -2, 0, 2 })
        {
            var stones = x == 0 ? middle : sides;
            // The step is negative because these piles start at Bottom and grow upwards.
            table.Row(3, x == 0 ? 1.33f : 1.12f, 6, 0.6f, x).Pile(x - 0.31f, Bottom, stones, -0.3f).Pile(x + 0.31f, Bottom, stones, -0.3f);
        }
        table.Pair(1, Bottom, 8).Pair(1, 0.5f, 0);
    }

    /// <summary>Two heads that meet, and their tails.</summary>
    public static void Comets(Sketch table)
    {
        var (length, rises) = (Maybe ? 5 : 4, Maybe);
        foreach (var (shift, layer) in new[] { (0f, 0), (0.66f, 3) })
            for (var i = 0; i < length; i++)
            {
                var y = 0.08f + shift + 0.11f * i;
                // Taking y from 1.1 mirrors the heights around 0.55, so 0.08 becomes 1.02.
                table.Pair(0.98f + 0.42f * i, rises ? y : 1.1f - y, layer + i % 2, rises ? 10 : -10);
            }
        table.Row(2, 1.2f, 3, 0.64f).Row(2, -0.1f, 3, 0.64f).Row(Maybe ? 3 : 1, Middle, 5, 0.6f);
    }

    /// <summary>Two rings around a star.</summary>
    public static void Orbits(Sketch table)
    {
        // The far card of the inner ring gets layer 4 + inner / 2, at most 8 here. A count of 10
        // would bring it to 9, the layer of the card in the centre.
        var (inner, first) = (Maybe ? 6 : 8, Chance.Range(0, 3));
        table.Ring(12, 0, Middle, 2.4f, 0.77f, i => (Math.Min(i, 12 - i) + first) % 3);
        table.Ring(inner, 0, Middle, 1.2f, 0.4f, i => 4 + Math.Min(i, inner - i)).Card(0, Middle, 9);
    }

    /// <summary>Strings of different length, with a light at each end.</summary>
    public static void Lanterns(Sketch table)
    {
        int[] lengths = Maybe ? [1, 3, 1, 3] : [3, 1, 3, 1];
        // lengths runs from the middle outwards. String 0 has a single side, as -1 and 1 would
        // both give x 0 and lay it twice.
        for (var i = 0; i < lengths.Length; i++)
            foreach (var side in i == 0 ? new[] { 0 } : [-1, 1])
            {
                // end is where the next card of the pile would lie: 1.03 after one card, 0.43
                // after three.
                var (x, end) = (side * i * 0.84f, 1.33f - 0.3f * lengths[i]);
                table.Pile(x, 1.33f, lengths[i], 0.3f).Card(x - 0.12f, end - 0.12f, 5, 14).Card(x + 0.12f, end - 0.3f, 6, -14);
                if (lengths[i] == 1)
                    table.Card(x, -0.22f, 1);
            }
    }
}
