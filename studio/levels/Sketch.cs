namespace Studio.Levels;

/// <summary>Lays cards down in the ways that the patterns share. What comes in pairs is mirrored on the other side of the table.</summary>
internal sealed class Sketch
{
    /// <summary>From card to card where neither covers the other.</summary>
    public const float Side = 0.63f;
    public const float Middle = 0.55f;
    public const float Top = 1.3f;
    public const float Bottom = -0.2f;

    public List<Spot> Spots { get; } = [];

    public Sketch Card(float x, float y, int layer = 0, float turn = 0)
    {
        Spots.Add(new Spot(x, y, layer, turn));
        return this;
    }

    public Sketch Pair(float x, float y, int layer = 0, float turn = 0)
    {
        var right = new Spot(x, y, layer, turn);
        Spots.Add(right.Mirrored);
        Spots.Add(right);
        return this;
    }

    public Sketch Row(int count, float y, int layer = 0, float gap = Side, float x = 0)
    {
        for (var i = 0; i < count; i++)
            Card(x + (i - (count - 1) / 2f) * gap, y, layer);
        return this;
    }

    /// <summary>Each card lies on the one before it.</summary>
    public Sketch Pile(float x, float y, int count, float down = 0.45f, int layer = 0, float sideways = 0, float turn = 0)
    {
        for (var i = 0; i < count; i++)
            Card(x + sideways * i, y - down * i, layer + i, turn);
        return this;
    }

    public Sketch Piles(float x, float y, int count, float down = 0.45f, int layer = 0, float sideways = 0, float turn = 0) =>
        Pile(x, y, count, down, layer, sideways, turn).Pile(-x, y, count, down, layer, -sideways, -turn);

    /// <summary>Cards along a line from the middle to both sides. The height and the layer follow from the place.</summary>
    public Sketch Line(int count, float gap, Func<float, float> height, Func<int, int> layer, float lean = 0)
    {
        for (var i = 0; i < count; i++)
        {
            var place = i - (count - 1) / 2f;
            Card(place * gap, height(place), layer(i), lean * place);
        }
        return this;
    }

    /// <summary>Cards around a point, the first one above it.</summary>
    public Sketch Ring(int count, float x, float y, float width, float height, Func<int, int> layer)
    {
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
            Card(x + width * sin, y + height * cos, layer(i));
        }
        return this;
    }
}
