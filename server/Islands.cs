namespace Server;

/// <summary>How far the main road leads. Whoever adds islands tells it here, and a test says where else it stands.</summary>
public static class Islands
{
    public const int Count = 16;

    public const int LevelsOfEach = 15;

    public const int LastLevel = Count * LevelsOfEach;

    /// <summary>Next for whoever has won all islands: he lives on the endless way behind them.</summary>
    public const int LevelBehindAll = LastLevel + 1;
}
