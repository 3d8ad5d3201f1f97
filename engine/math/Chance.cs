namespace Engine;

/// <summary>The game's source of chance; with a seed it always draws the same. Each thread beside the main one has its own.</summary>
public static class Chance
{
    [ThreadStatic]
    private static Dice? source;

    public static Dice Source => source ??= new Dice();

    /// <summary>From 0 to below 1.</summary>
    public static float Value => Source.NextSingle();

    /// <summary>Where the source stands: who sets it back draws the same again.</summary>
    public static ulong State
    {
        get => Source.State;
        set => Source.State = value;
    }

    public static void Seed(int seed) => State = (ulong)seed;

    /// <summary>The upper end is never drawn.</summary>
    public static int Range(int from, int to) => from == to ? from : Source.Next(from, to);

    public static float Range(float from, float to) => from + (to - from) * Source.NextSingle();
}
