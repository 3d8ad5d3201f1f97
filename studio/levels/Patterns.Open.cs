namespace Studio.Levels;

/// <summary>Figures for small tables on which nearly every card lies open.</summary>
internal static partial class Patterns
{
    public static void Ripples(Sketch table)
    {
        var (above, below) = (Chance.Range(5, 8), Chance.Range(6, 9));
        table.Line(above, 0.68f, static place => 1.12f + 0.14f * MathF.Cos(place * 1.6f), static _ => 1).Line(below, 0.68f, static place => 0.04f + 0.14f * MathF.Cos(place * 1.6f), static _ => 1);
    }

    /// <summary>A hull, and who sits in it.</summary>
    public static void Canoes(Sketch table)
    {
        var crew = Chance.Range(4, 7);
        table.Line(Maybe ? 7 : 8, 0.67f, static place => -0.18f + 0.03f * place * place, static _ => 1, 4).Row(crew, 1.05f, 0, 0.76f);
        if (Maybe)
            table.Pair(2.55f, 1.1f);
    }

    /// <summary>Small fish that swim in one direction, here and there.</summary>
    public static void Shoal(Sketch table)
    {
        var rises = Maybe ? 0.11f : -0.11f;
        for (var i = 0; i < 3; i++)
            table.Pair(0.72f + 0.78f * i, 1.12f + rises * (i - 1), 1, 8).Pair(0.72f + 0.78f * i, 0.06f + rises * (i - 1), 1, 8);
        table.Card(0, 1.2f, 1).Card(0, Maybe ? 0.1f : -0.1f, 1);
    }

    /// <summary>Crossed over the water.</summary>
    public static void Paddles(Sketch table)
    {
        var count = Chance.Range(2, 4);
        for (var i = 0; i < count; i++)
        {
            var x = (i - (count - 1) / 2f) * (count == 2 ? 2.8f : 1.95f);
            table.Card(x - 0.42f, 1.1f, 1, 22).Card(x + 0.42f, 1.1f, 1, -22).Card(x - 0.42f, 0, 1, -22).Card(x + 0.42f, 0, 1, 22).Card(x, Sketch.Middle);
        }
        if (count == 2)
            table.Row(2, 1.1f, 1, 0.7f).Row(2, 0, 1, 0.7f);
    }
}
