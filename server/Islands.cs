namespace Server;

/// <summary>How far the road leads, through all worlds. Whoever adds islands tells it here, and a test says where else it stands.</summary>
public static class Islands
{
    public const int LevelsOfEach = 15;

    /// <summary>Counted on from world to world, as levels are wherever nothing else is said.</summary>
    public const int Count = OfFirstWorld + InTheSkies;

    public const int LastLevel = Count * LevelsOfEach;

    /// <summary>Next for whoever has won all islands: he lives on the endless way behind them.</summary>
    public const int LevelBehindAll = LastLevel + 1;

    private const int OfFirstWorld = 16, InTheSkies = 3;

    /// <summary>In the order in which players come to them.</summary>
    public static IReadOnlyList<World> Worlds { get; } =
        [new(0, 0, OfFirstWorld * LevelsOfEach), new(4, OfFirstWorld * LevelsOfEach, InTheSkies * LevelsOfEach)];

    public static World Last => Worlds[^1];

    /// <param name="Track">As the game numbers its levels.</param>
    /// <param name="Before">Levels of the worlds before it.</param>
    public sealed record World(int Track, int Before, int Levels)
    {
        /// <summary>How many of its levels somebody has won who comes to this level next.</summary>
        public int Won(int next) => Math.Clamp(next - 1 - Before, 0, Levels);
    }
}
