using Simulation;

namespace Studio.Levels;

/// <summary>Measures a level by playing it with a skilled player, and finds the stock with which it is won as often as wanted.</summary>
internal static class LevelTuner
{
    public const int SmallestStock = 5;
    public const int LargestStock = 23;
    private const int Games = 2000;

    /// <summary>How far the share of wins may be from the wanted one.</summary>
    private const float Tolerance = 0.05f;

    public static SimulatedPlayfield Play(PlayfieldData level, int games = Games)
    {
        var simulation = SimulatedPlayfield.CreateSimulatedPlayfield(new LevelBoard(level, level.stockCardCount), SimulatedPlayerType.HighSkill, null,
            level, forPredeterminingGame: false);
        simulation.SimulateGames(games, false);
        return simulation.LastError == null ? simulation : throw new StudioException($"{level.Name}: {simulation.LastError.Message}");
    }

    /// <summary>False where no stock comes close enough.</summary>
    public static bool Tune(PlayfieldData level, float winRate)
    {
        var (low, high) = (SmallestStock, LargestStock);
        while (low < high)
        {
            level.stockCardCount = (low + high) / 2;
            if (Play(level).ApproximatedWinRate < winRate)
                low = level.stockCardCount + 1;
            else
                high = level.stockCardCount;
        }
        level.stockCardCount = low;
        var played = Play(level);
        Record(level, played);
        return Math.Abs(played.ApproximatedWinRate - winRate) <= Tolerance;
    }

    private static void Record(PlayfieldData level, SimulatedPlayfield played)
    {
        var winRate = MathF.Round(played.ApproximatedWinRate, 3);
        level.levelDifficulty = new LevelDifficulty { winRate = winRate, tries = winRate > 0 ? MathF.Round(1 / winRate, 2) : 0 };
        level.actualMargin = MathF.Round(played.CoinMargin, 3);
        level.NumCoveredCards = level.cardData.Count(static slot => slot.coveredByCards.Count > 0);
    }
}
