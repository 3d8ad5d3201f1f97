/*
 * Draws figures onto a Sketch as spots with a place, a layer and a turn; LayoutMaker then fills
 * them up, tests them and packs them. x runs from the middle of the table, y runs upwards, turns
 * are in degrees, and a card of a higher layer lies over one of a lower. The methods test nothing
 * themselves: a figure with too many cards or with overlap inside a layer is thrown away by
 * LayoutMaker and drawn again. Variants come from Maybe and Chance.Range, so reordering the draws
 * changes what a seed gives.
 */
using static Studio.Levels.Sketch;

namespace Studio.Levels;

/// <summary>Figures for large tables.</summary>
internal static partial class Patterns
{
    /// <summary>Stems that fork.</summary>
    public static void Corals(Sketch table)
    {
        // Chance.Range leaves out its upper bound, so stems have 2 or 3 cards. Both outer stems
        // share one draw, as do both inner ones, which keeps the halves alike.
        var (outer, inner, high) = (Chance.Range(2, 4), Chance.Range(2, 4), Maybe);
        foreach (var x in new[] { -2.1f, -0.7f, 0.7f, 2.1f })
        {
            var isOuter = Math.Abs(x) > 1;
            // Where high is true the outer stems stand taller, otherwise the inner ones.
            var y = isOuter == high ? 1.2f : 0.9f;
            table.Card(x - 0.34f, y, 6, 14).Card(x + 0.34f, y, 6, -14).Pile(x, y - 0.5f, isOuter ? outer : inner, 0.36f);
        }
    }

    /// <summary>Eggs in three nests.</summary>
    public static void Nests(Sketch table)
    {
        // Two eggs make nests of 2 + 1 + 3 = 6 cards, three make 3 + 2 + 3 = 8, so the figure has
        // 18 or 24.
        var eggs = Chance.Range(2, 4);
        foreach (var x in new[] { -1.9f, 0, 1.9f })
        {
            var y = x == 0 ? 0.1f : 0.3f;
            table.Row(eggs, y + 0.85f, 0, 0.56f, x).Row(eggs - 1, y + 0.45f, 1, 0.56f, x);
            table.Card(x, y - 0.25f, 4).Card(x - 0.56f, y - 0.12f, 3, -16).Card(x + 0.56f, y - 0.12f, 3, 16);
        }
    }

    /// <summary>Scallops that open at their hinge.</summary>
    public static void Shells(Sketch table)
    {
        var (ribs, hingeFirst) = (Maybe ? 5 : 4, Maybe);
        foreach (var x in new[] { -1.65f, 1.65f })
        {
            for (var i = 0; i < ribs; i++)
            {
                // Counted from the middle: -2 to 2 for five ribs, -1.5 to 1.5 for four.
                var place = i - (ribs - 1) / 2f;
                // The square lowers the outer ribs, by 0.2 at place 2, while the turn fans them
                // out. Neighbours alternate between two layers, as turned corners that meet within
                // one layer would be rejected.
                table.Card(x + 0.56f * place, 0.95f - 0.05f * place * place, hingeFirst ? 1 + i % 2 : 6 + i % 2, -9 * place);
            }
            // The hinge lies over the ribs on layers 4 and 5, or under them on 3 and 2, where the
            // ribs are on 6 and 7.
            table.Row(2, 0.3f, hingeFirst ? 4 : 3, 0.64f, x).Card(x, -0.15f, hingeFirst ? 5 : 2);
        }
        table.Pile(0, 0.5f, 2, 0.5f).Row(3, 1.33f, 0, 1.3f);
    }

    /// <summary>Stalks with leaves between them.</summary>
    public static void Bamboo(Sketch table)
    {
        var (even, odd, leavesUp) = (Chance.Range(2, 5), Chance.Range(2, 4), Maybe);
        for (var i = -2; i <= 2; i++)
            table.Pile(i * 1.18f, Top, i % 2 == 0 ? even : odd, 0.45f);
        // Half and one and a half times the 1.18 between stalks, so the leaves sit in the gaps.
        foreach (var x in new[] { 0.59f, 1.77f })
            table.Pair(x, leavesUp ? 1.15f : 0.2f, 6, -18).Pair(x, leavesUp ? 0.25f : 1.1f, 5, 18);
    }

    /// <summary>
    /// Rows of 2, 4, 6 and 8 cards widen downwards, and each lies over the row above it, so the
    /// peak is buried deepest. With what flies out there are 25 cards, or 27 when it erupts.
    /// </summary>
    public static void Volcano(Sketch table)
    {
        var erupts = Maybe;
        for (var row = 0; row < 4; row++)
            table.Row(2 + 2 * row, 0.95f - 0.4f * row, row, 0.62f);
        table.Card(0, Top, 5).Pair(0.85f, 1.22f, 5, -24).Pair(1.6f, 1.05f, 6, -40);
        if (erupts)
            table.Pair(2.3f, 0.72f, 7, -55);
    }

    /// <summary>What hangs from the roof of a cave, and what grows towards it.</summary>
    public static void Stalactites(Sketch table)
    {
        int[] lengths = Maybe ? [4, 1, 3, 1, 2] : [1, 4, 2, 3, 1];
        // The middle column is drawn once, since its mirror image would lie on top of it.
        for (var i = 0; i < lengths.Length; i++)
            foreach (var side in i == 0 ? new[] { 0 } : [-1, 1])
            {
                table.Pile(side * i * 0.62f, 1.33f, lengths[i], 0.38f);
                // Only columns of a single card leave room for growth from below. That brings the
                // two variants close together, to 26 and 27 cards.
                if (lengths[i] == 1)
                    table.Card(side * i * 0.62f, 0.1f, 0).Card(side * i * 0.62f, -0.28f, 1);
            }
    }

    /// <summary>A cut stone that stands on its tip.</summary>
    public static void Gem(Sketch table)
    {
        var fromTip = Maybe;
        int[] widths = Maybe ? [6, 8, 6, 4, 2] : [4, 6, 6, 4, 2];
        // From the tip, layers run from 0 at the top row to 4 at the tip; otherwise from 5 down to
        // 1. Either way neighbouring rows are one layer apart.
        for (var row = 0; row < widths.Length; row++)
            table.Row(widths[row], 1.33f - 0.4f * row, fromTip ? row : widths.Length - row, 0.62f);
        table.Piles(2.4f, 0.3f, Chance.Range(1, 3), 0.45f);
    }

    /// <summary>It waxes and wanes.</summary>
    public static void Moons(Sketch table)
    {
        var full = Chance.Range(3, 5);
        for (var i = -3; i <= 3; i++)
            table.Pile(i * 0.8f, 1.32f - 0.06f * i * i, Math.Max(full - Math.Abs(i) / 2, 2), 0.42f, 0, -0.05f * i, -4 * i);
        table.Pair(0.4f, Bottom, 7).Pair(1.2f, -0.25f, 7);
    }

    /// <summary>
    /// Two stars side by side, with a pile between them.
    /// </summary>
    public static void Stars(Sketch table)
    {
        var (points, fromInside) = (Maybe ? 5 : 6, Maybe);
        // The middle card lies over all the points on 9, or under them on 0. The layers rise and
        // fall around the ring, 1, 2, 3, 3, 2 for five points, so both ways round are alike.
        foreach (var x in new[] { -1.75f, 1.75f })
            table.Card(x, Middle, fromInside ? 9 : 0).Ring(points, x, Middle, 0.72f, 0.72f, i => 1 + Math.Min(i, points - i));
        table.Pile(0, Top, Chance.Range(2, 5), 0.45f);
    }

    /// <summary>Four sails around a hub, twice.</summary>
    public static void Windmills(Sketch table)
    {
        var tipsFirst = Maybe;
        foreach (var x in new[] { -1.6f, 1.6f })
        {
            table.Card(x, Middle, 9);
            // The product of the signs gives sails on the same diagonal the same turn. The tips
            // lie over the inner cards on 6 or under them on 2, and the hub covers both.
            foreach (var (across, up) in new[] { (1, 1), (-1, 1), (-1, -1), (1, -1) })
                table.Card(x + across * 0.5f, Middle + up * 0.4f, up > 0 ? 4 : 5, -45 * across * up)
                    .Card(x + across * 0.98f, Middle + up * 0.62f, tipsFirst ? 6 : 2, -62 * across * up);
        }
        table.Pile(0, 1.2f, Chance.Range(2, 4), 0.6f);
    }

    /// <summary>Kites with their tails.</summary>
    public static void Kites(Sketch table)
    {
        var tail = Chance.Range(3, 5);
        foreach (var side in new[] { -1, 1 })
        {
            table.Card(side * 2.15f, 1.2f, 4, side * -12).Card(side * 1.55f, 1.05f, 3, side * -12).Card(side * 2.2f, 0.55f, 3, side * -12).Card(side * 1.6f, 0.45f, 5, side * -12);
            // The tail runs inwards from 1.2 to 0.3 when it has four cards, alternating between
            // layers 2 and 1 as it overlaps itself.
            for (var i = 0; i < tail; i++)
                table.Card(side * (1.2f - 0.3f * i), 0.1f - 0.12f * (i % 2), 2 - i % 2, side * 14);
        }
        table.Pile(0, Top, 2, 0.5f);
    }

    /// <summary>Furrows that meet at the horizon.</summary>
    public static void Fields(Sketch table)
    {
        var (furrows, even, odd) = (Maybe ? 7 : 8, Chance.Range(2, 5), Chance.Range(3, 5));
        for (var i = 0; i < furrows; i++)
        {
            var place = i - (furrows - 1) / 2f;
            // Parity is counted from the nearer edge: with 8 furrows, i % 2 alone would give the
            // first and the last different lengths. Shift and turn grow with the distance from the
            // middle, which spreads the furrows.
            table.Pile(place * 0.6f, 1.28f, Math.Min(i, furrows - 1 - i) % 2 == 0 ? even : odd, 0.48f, 0, place * 0.06f, place * 5);
        }
    }

    /// <summary>Bows one above the other.</summary>
    public static void Rainbow(Sketch table)
    {
        var (bows, fromAbove) = (Maybe ? 3 : 2, Maybe);
        for (var bow = 0; bow < bows; bow++)
        {
            // Lambdas that capture a for variable share it; the copy gives each bow its own value.
            var row = bow;
            table.Line(9 - 2 * bow, 0.62f, place => 1.33f - 0.44f * row - 0.055f * place * place, _ => fromAbove ? 4 - row : row, -7);
        }
        // Two bows have 9 + 7 = 16 cards against 21 for three, so the row below is longer to make
        // up for some of that.
        table.Row(bows == 2 ? 4 : 2, Bottom).Pair(2.35f, -0.12f, 6);
    }

    /// <summary>Water that falls over a ledge into a pool.</summary>
    public static void Falls(Sketch table)
    {
        var (middle, side) = (Chance.Range(3, 5), Chance.Range(2, 4));
        for (var i = -2; i <= 2; i++)
            table.Pile(i * 0.66f, 1.3f, i % 2 == 0 ? middle : side, 0.36f);
        // The pool lies on layer 6, and its square term lifts the ends like the rim of a bowl.
        table.Pair(1.98f, 1.28f, 1).Pair(2.6f, 1.28f, 0).Line(8, 0.64f, static place => -0.27f + 0.02f * place * place, static _ => 6, 3);
    }

    /// <summary>
    /// Seven columns in a zigzag: the high ones have 2 cards and the low ones 3, with a single card
    /// under each. Testing the remainder against 0 also works for negative i, where it can be -1.
    /// </summary>
    public static void Drops(Sketch table)
    {
        for (var i = -3; i <= 3; i++)
            table.Pile(i * 0.84f, i % 2 == 0 ? 1.3f : 0.95f, i % 2 == 0 ? 2 : 3, 0.4f, i % 2 == 0 ? 0 : 1).Card(i * 0.84f, i % 2 == 0 ? 0.05f : -0.27f, 0);
        if (Maybe)
            table.Pair(0.42f, 1.32f, 5);
    }

    /// <summary>A roof on columns.</summary>
    public static void Temple(Sketch table)
    {
        var (columns, height) = (Maybe ? 4 : 5, Chance.Range(2, 4));
        table.Line(7, 0.64f, static place => 1.33f - 0.06f * Math.Abs(place), static _ => 5, -3);
        // The outermost columns stand at -2.3 and 2.3 for either count; only the distance between
        // them changes.
        for (var i = 0; i < columns; i++)
            table.Pile((i - (columns - 1) / 2f) * 4.6f / (columns - 1), 0.78f, height, 0.5f);
        // One card fewer at the same distance puts the base cards between the columns.
        table.Row(columns - 1, -0.25f, 6, 4.6f / (columns - 1));
    }

    /// <summary>A face of stone.</summary>
    public static void Mask(Sketch table)
    {
        // Brow and mouth lie on the highest layers, 5 and 6, over the rest of the face.
        table.Row(Maybe ? 7 : 6, 1.33f, 5, 0.62f).Pile(0, 0.82f, 2, 0.48f).Pair(0.75f, 0.72f, 2).Pair(1.37f, 0.72f, 1).Pair(2.1f, 0.6f, 4, -8);
        table.Row(5, -0.25f, 6, 0.62f).Pair(1.9f, -0.15f, 3, 16);
        if (Maybe)
            table.Pair(1.05f, 0.3f, 3);
    }

    /// <summary>Three scoops in each cone.</summary>
    public static void Cones(Sketch table)
    {
        var scoopsFirst = Maybe;
        // With the scoops on top, the layers fall from 5 at the upper scoop to 1 at the tip;
        // otherwise the tip is on 4 and the upper scoop on 0. The sides keep 2 and 3 in both
        // cases.
        foreach (var x in new[] { -2, 0, 2 })
            table.Card(x, 1.33f, scoopsFirst ? 5 : 0).Row(2, 0.98f, scoopsFirst ? 4 : 1, 0.6f, x)
                .Card(x - 0.24f, 0.3f, 2, 12).Card(x + 0.24f, 0.3f, 3, -12).Card(x, -0.22f, scoopsFirst ? 1 : 4);
        table.Pair(1, Bottom).Pair(1, 0.62f);
    }

    /// <summary>Planks on posts.</summary>
    public static void Pier(Sketch table)
    {
        var (posts, others, planks) = (Chance.Range(1, 3), Chance.Range(1, 3), Maybe ? 9 : 8);
        // The upper row is 1 to 3 planks shorter, so the two rows line up or interlock by chance.
        table.Row(planks, 0.75f, 3, 0.61f).Row(planks - Chance.Range(1, 4), 1.22f, 2, 0.61f);
        for (var i = -2; i <= 2; i++)
            table.Pile(i * 1.18f, 0.24f, i % 2 == 0 ? posts : others, 0.5f);
    }

    /// <summary>The big wheel, with its cabins.</summary>
    public static void Wheel(Sketch table)
    {
        var (cabins, fromAbove) = (Maybe ? 12 : 14, Maybe);
        // Layers run along both sides of the wheel alike and stay between 2 and 9: twelve cabins
        // use 9 down to 3, or 2 up to 8.
        table.Ring(cabins, 0, Middle, 1.85f, 0.8f, i => fromAbove ? 9 - Math.Min(i, cabins - i) : 2 + Math.Min(i, cabins - i));
        table.Row(3, Middle, 0, 0.66f).Piles(2.6f, 1.25f, Chance.Range(2, 4), 0.5f);
    }

    /// <summary>
    /// Three stalls of 9, 10 and 9 cards. Nothing is left to chance, so with fewer than 28 cards
    /// allowed every attempt fails.
    /// </summary>
    public static void Stalls(Sketch table)
    {
        foreach (var x in new[] { -1.9f, 0, 1.9f })
            table.Row(3, 1.3f, 4, 0.58f, x).Row(2, 0.88f, 3, 0.58f, x).Row(2, 0.35f, 0, 0.66f, x).Row(x == 0 ? 3 : 2, -0.25f, 2, 0.58f, x);
    }

    /// <summary>A pair of scales.</summary>
    public static void Scales(Sketch table)
    {
        var fromBelow = Maybe;
        table.Line(7, 0.64f, static place => 1.33f - 0.03f * Math.Abs(place), static _ => 5, -2).Pile(0, 0.8f, 3, 0.5f);
        // The middle row of a pan stays on 2; the rows above and below it swap 1 and 3, which
        // decides the end that lies on top.
        foreach (var x in new[] { -1.65f, 1.65f })
            table.Row(2, 0.72f, fromBelow ? 1 : 3, 0.6f, x).Row(3, 0.3f, 2, 0.6f, x).Row(2, -0.12f, fromBelow ? 3 : 1, 0.6f, x);
    }

    /// <summary>Fruit in baskets.</summary>
    public static void Baskets(Sketch table)
    {
        var fruit = Chance.Range(3, 5);
        foreach (var x in new[] { -1.45f, 1.45f })
            table.Row(fruit - 1, 1.3f, 0, 0.6f, x).Row(fruit, 0.85f, 1, 0.6f, x).Row(3, 0.3f, 2, 0.6f, x).Row(3, -0.25f, 3, 0.6f, x);
        // The middle pile evens out the count: baskets with 3 fruit hold 22 cards and get 3 more,
        // those with 4 hold 26 and get none. With the last card that makes 26 or 27.
        table.Pile(0, 1.3f, fruit == 4 ? 0 : 3, 0.5f).Card(0, -0.22f, 4);
    }

    /// <summary>Two whales that blow.</summary>
    public static void Whales(Sketch table)
    {
        // Every x and every turn is multiplied by side, which makes the second whale a mirror
        // image of the first.
        foreach (var side in new[] { -1, 1 })
        {
            table.Card(side * 0.45f, 0.05f, 1, side * 20).Card(side * 0.98f, 0.3f, 2, side * 8).Card(side * 1.6f, 0.3f, 3, side * -8).Card(side * 2.25f, 0.1f, 4, side * -22);
            table.Card(side * 1, -0.28f).Card(side * 1.65f, -0.3f);
            table.Card(side * 1.3f, 0.85f, 5).Card(side * 0.87f, 1.22f, 6, side * 18).Card(side * 1.73f, 1.22f, 6, side * -18);
        }
        table.Pile(0, 1.2f, Chance.Range(1, 4), 0.4f);
        if (Maybe)
            table.Pair(2.45f, 1.1f, 1);
    }

    /// <summary>Clouds in two heights.</summary>
    public static void Clouds(Sketch table)
    {
        var swapped = Maybe;
        // Either the outer clouds are high and the middle one low, or the other way round.
        foreach (var (x, isHigh) in new[] { (-1.95f, swapped), (0f, !swapped), (1.95f, swapped) })
        {
            var y = isHigh ? 0.88f : 0.18f;
            table.Row(2, y + 0.42f, 0, 0.58f, x).Row(3, y, 1, 0.58f, x).Card(x, y - 0.38f, 2);
            // The free space is below a high cloud and above a low one; a row there brings each
            // column to 8 cards.
            table.Row(2, isHigh ? -0.25f : 1.33f, isHigh ? 0 : 4, 0.62f, x);
        }
    }

    /// <summary>A balloon over the clouds.</summary>
    public static void Balloon(Sketch table)
    {
        var open = Maybe;
        // Open puts the top row on 3 and the bottom row on 0, otherwise the order is reversed; the
        // basket on 4 covers its neighbours either way.
        table.Row(3, 1.33f, open ? 3 : 0).Row(5, 0.95f, open ? 2 : 1, 0.62f).Row(4, 0.56f, open ? 1 : 2, 0.62f).Row(2, 0.18f, open ? 0 : 3).Card(0, -0.25f, 4);
        table.Piles(2.3f, 1.2f, 2, 0.45f, 1).Pair(1.3f, -0.2f, 2).Pair(1.93f, -0.1f, 1).Pair(2.55f, -0.2f, 2);
    }

    /// <summary>A glass full of scoops.</summary>
    public static void Sundae(Sketch table)
    {
        var fromTop = Maybe;
        // The four rows run from layer 4 down to 1 or from 1 up to 4, while the single card at the
        // top stays over them on 5.
        table.Card(0, 1.33f, 5).Row(4, 0.98f, fromTop ? 4 : 1, 0.62f).Row(7, 0.55f, fromTop ? 3 : 2, 0.62f).Row(5, 0.12f, fromTop ? 2 : 3, 0.62f).Row(3, -0.28f, fromTop ? 1 : 4, 0.62f);
        table.Piles(2.1f, 1.3f, Chance.Range(1, 3), 0.3f).Pair(2.3f, -0.2f);
    }

    /// <summary>Two that are out to watch.</summary>
    public static void Boats(Sketch table)
    {
        var mast = Chance.Range(2, 4);
        foreach (var x in new[] { -1.6f, 1.6f })
        {
            // The hull bends upwards: its end cards lie 0.17 higher, and the turns go from -12 to
            // 12 degrees.
            for (var i = 0; i < 4; i++)
                table.Card(x + (i - 1.5f) * 0.6f, i is 0 or 3 ? -0.08f : -0.25f, 6, (i - 1.5f) * 8);
            table.Pile(x, 1.25f, mast, 0.45f).Card(x - 0.62f, 0.75f, 4, 14).Card(x + 0.62f, 0.75f, 4, -14).Card(x - 0.55f, 0.38f, 1).Card(x + 0.55f, 0.38f, 1);
        }
        table.Pile(0, 1.3f, Chance.Range(1, 4), 0.45f);
    }
}
