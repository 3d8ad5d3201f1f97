namespace Engine;

/// <summary>The program's one source of chance on the main thread; with a seed it always draws the same.</summary>
public static class Chance
{
    public static Random Source { get; private set; } = new();

    /// <summary>From 0 to below 1.</summary>
    public static float Value => Source.NextSingle();

    public static void Seed(int seed) => Source = new Random(seed);

    /// <summary>The upper end is never drawn.</summary>
    public static int Range(int from, int to) => from == to ? from : Source.Next(from, to);

    public static float Range(float from, float to) => from + (to - from) * Source.NextSingle();
}
