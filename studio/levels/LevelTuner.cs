using Simulation;

namespace Studio.Levels;

/// <summary>Measures a level by playing it, and finds the stock with which an average player wins it as often as wanted.</summary>
internal static class LevelTuner
{
    public const int SmallestStock = 5;
    public const int LargestStock = 23;

    /// <summary>What has its place beside the waste pile pushes the stock to the edge of the window.</summary>
    private const int LargestStockBesidePower = 20;

    private const int Games = 2000;
    private const int QuickGames = 200;

    /// <summary>How far the share of wins may be from the wanted one.</summary>
    public const float Tolerance = 0.03f;

    public static SimulatedPlayfield Play(PlayfieldData level, PlayerKind kind = PlayerKind.Average, int games = Games)
    {
        var simulation = Board(level, kind);
        simulation.SimulateGames(games, false);
        return simulation.LastError == null ? simulation : throw new StudioException($"{level.Name}: {simulation.LastError.Message}");
    }

    public static SimulatedPlayfield Board(PlayfieldData level, PlayerKind kind) => Board(level, game => Player(game, kind));

    /// <summary>The board, and somebody who watches the player.</summary>
    public static (SimulatedPlayfield Board, Onlooker Onlooker) WatchedBoard(PlayfieldData level, PlayerKind kind)
    {
        Onlooker? onlooker = null;
        var board = Board(level, game => onlooker = new Onlooker(game, Player(game, kind), level.ScoringTable!));
        return (board, onlooker!);
    }

    private static SimulatedPlayfield Board(PlayfieldData level, Func<SimulatedPlayfield, SimulatedPlayer> player) =>
        new(new LevelBoard(level, level.stockCardCount, Surroundings.PowerOf(level)), player, null, level, forPredeterminingGame: false);

    private static SimulatedPlayer Player(ISimulatedPlayerInput game, PlayerKind kind) => kind switch
    {
        PlayerKind.Careful => new HighSkillSimulatedPlayer(game),
        PlayerKind.Careless => new LowSkillSimulatedPlayer(game),
        _ => new AveragePlayer(game),
    };

    /// <summary>How much more often a careful player wins than a careless one.</summary>
    public static float Skill(PlayfieldData level) =>
        Play(level, PlayerKind.Careful).ApproximatedWinRate - Play(level, PlayerKind.Careless).ApproximatedWinRate;

    /// <summary>Gives it the largest stock. False if even that would not do: a quick look that spares the long one.</summary>
    public static bool TryLargestStock(PlayfieldData level, float winRate)
    {
        level.stockCardCount = LargestStockOf(level);
        return Play(level, games: QuickGames).ApproximatedWinRate >= winRate - Tolerance;
    }

    /// <summary>Measures the level anew. False if its own stock will not do.</summary>
    public static bool TryKeepStock(PlayfieldData level, float winRate)
    {
        Surroundings.Set(level);
        var played = Play(level);
        var fits = Math.Abs(played.ApproximatedWinRate - winRate) <= Tolerance;
        if (fits)
            Record(level, played);
        return fits;
    }

    /// <summary>Takes the stock that comes closest. False where that is not close enough.</summary>
    public static bool Tune(PlayfieldData level, float winRate)
    {
        var (low, high) = (SmallestStock, LargestStockOf(level));
        while (low < high)
        {
            level.stockCardCount = (low + high) / 2;
            if (Play(level).ApproximatedWinRate < winRate)
                low = level.stockCardCount + 1;
            else
                high = level.stockCardCount;
        }
        var played = PlayWith(low);
        if (low > SmallestStock && PlayWith(low - 1) is var smaller && Distance(smaller) < Distance(played))
            played = smaller;
        else
            level.stockCardCount = low;
        Record(level, played);
        return Distance(played) <= Tolerance;

        SimulatedPlayfield PlayWith(int stock)
        {
            level.stockCardCount = stock;
            Surroundings.Set(level);
            return Play(level);
        }

        float Distance(SimulatedPlayfield games) => Math.Abs(games.ApproximatedWinRate - winRate);
    }

    /// <summary>Gives a tuned level other payouts, and measures what they come to.</summary>
    public static void Pay(PlayfieldData level, ScoringTable payouts)
    {
        level.scoringTable = payouts;
        Record(level, Play(level));
    }

    private static int LargestStockOf(PlayfieldData level) =>
        Surroundings.PowerOf(level) == IslandPower.None ? LargestStock : LargestStockBesidePower;

    private static void Record(PlayfieldData level, SimulatedPlayfield played)
    {
        var winRate = MathF.Round(played.ApproximatedWinRate, 3);
        level.levelDifficulty = new LevelDifficulty { winRate = winRate, tries = winRate > 0 ? MathF.Round(1 / winRate, 2) : 0 };
        level.actualMargin = MathF.Round(played.CoinMargin, 3);
        level.NumCoveredCards = level.cardData.Count(static slot => slot.coveredByCards.Count > 0);
    }
}
