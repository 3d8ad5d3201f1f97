namespace Studio.Levels;

/// <summary>Where one card lies: turned by degrees, on a layer that counts from the bottom.</summary>
internal readonly record struct Spot(float X, float Y, int Layer, float Turn = 0)
{
    public Spot Mirrored => this with { X = -X, Turn = -Turn };

    public Spot Moved(float x, float y) => this with { X = X + x, Y = Y + y };
}

/// <summary>The figures that layouts are made of, each around its own middle. All open from the front, and none hides a card whole.</summary>
internal static class Shapes
{
    private const float Side = 0.62f;
    private const float Down = 0.42f;
    private const float Peek = 0.2f;

    public delegate IEnumerable<Spot> Shape(int size);

    /// <summary>For the two wings of a table; mirrored on the other side.</summary>
    public static Shape[] Wings { get; } = [Pyramid, Valley, Wall, Bench, Column, TwinColumns, Steps, Fan, Bricks, Comb];

    /// <summary>For the middle, so each is its own mirror image.</summary>
    public static Shape[] Middles { get; } = [Pyramid, Valley, Wall, Bench, Diamond, TwinColumns, Bricks, Rosette, Arch];

    /// <summary>One card at the back, and a card more in each row to the front.</summary>
    private static IEnumerable<Spot> Pyramid(int size) => Rows(Enumerable.Range(1, size));

    /// <summary>Ends in a single card that opens the whole.</summary>
    private static IEnumerable<Spot> Valley(int size) => Rows(Enumerable.Range(1, size).Reverse());

    private static IEnumerable<Spot> Wall(int size) => Rows([size, size - 1]);

    private static IEnumerable<Spot> Bench(int size) => Rows([size - 1, size]);

    private static IEnumerable<Spot> Diamond(int size) => Rows(Enumerable.Range(1, size).Concat(Enumerable.Range(1, size - 1).Reverse()));

    private static IEnumerable<Spot> Bricks(int size) => Rows(Enumerable.Range(0, size + 1).Select(static row => 2 - row % 2));

    private static IEnumerable<Spot> Column(int size) => Enumerable.Range(0, size + 1).Select(i => new Spot(0, -Peek * i, i));

    private static IEnumerable<Spot> TwinColumns(int size) =>
        Column(size).SelectMany(static spot => new[] { spot.Moved(-Side / 2, 0), spot.Moved(Side / 2, 0) });

    private static IEnumerable<Spot> Steps(int size) => Enumerable.Range(0, size + 1).Select(i => new Spot(0.3f * i, -0.24f * i, i));

    private static IEnumerable<Spot> Comb(int size) => Enumerable.Range(0, size + 2).Select(i => new Spot(0.28f * i, 0, i));

    private static IEnumerable<Spot> Fan(int size)
    {
        const float Radius = 1.1f, Between = 14;
        var count = size + 2;
        for (var i = 0; i < count; i++)
        {
            var turn = (i - (count - 1) / 2f) * -Between;
            var angle = turn * MathF.PI / 180;
            yield return new Spot(-Radius * MathF.Sin(angle), Radius * MathF.Cos(angle), i, turn);
        }
    }

    /// <summary>Two fans that lean against each other.</summary>
    private static IEnumerable<Spot> Arch(int size)
    {
        for (var i = 0; i < size; i++)
        {
            var spot = new Spot(-0.35f - 0.3f * (size - 1 - i), -0.08f * (size - 1 - i), i, 9 * (size - 1 - i));
            yield return spot;
            yield return spot.Mirrored;
        }
    }

    /// <summary>Cards around one that they hide but for its middle.</summary>
    private static IEnumerable<Spot> Rosette(int size)
    {
        yield return new Spot(0, 0, 0);
        foreach (var (x, y) in new[] { (-1, 1), (1, 1), (-1, -1), (1, -1) })
            yield return new Spot(x * 0.42f, y * 0.52f, 1);
        if (size > 3)
            yield return new Spot(0, 0, 2);
    }

    private static IEnumerable<Spot> Rows(IEnumerable<int> counts) => counts.SelectMany(static (count, row) =>
        Enumerable.Range(0, count).Select(i => new Spot((i - (count - 1) / 2f) * Side, -Down * row, row)));
}
