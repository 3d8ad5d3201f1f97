using Simulation;

namespace Studio.Levels;

/// <summary>How games of one level went for one kind of player.</summary>
internal sealed class LevelOutcomes
{
    /// <summary>The part of the measured bonus for speed that people of flesh and blood reach, by their kind.</summary>
    private static readonly float[] Speed = [0.6f, 0.3f, 0];

    private readonly Outcome[] games;

    public LevelOutcomes(PlayfieldData level, PlayerKind kind, int count)
    {
        EntryCost = level.DefaultEntryCost;
        games = new Outcome[count];
        var (board, onlooker) = LevelTuner.WatchedBoard(level, kind);
        for (var i = 0; i < count; i++)
        {
            var (won, close, coins, time) = (board.NumGamesWon, board.NumCloseGamesSimulated, board.TotalCoinsWon, board.TotalTimeCoinsWon);
            onlooker.Begin();
            board.SimulateGames(1, false);
            var paid = (int)(board.TotalCoinsWon - coins - (1 - Speed[(int)kind]) * (board.TotalTimeCoinsWon - time));
            if (board.NumGamesWon > won)
                PoorestWin = Math.Min(PoorestWin, (float)paid / EntryCost - 1);
            games[i] = board.NumGamesWon > won ? new Outcome(true, false, paid >= EntryCost ? paid : LeastForWin(), onlooker.Turns, onlooker.Choices, onlooker.FilledMeter)
                : new Outcome(false, board.NumCloseGamesSimulated > close, paid, onlooker.Turns, onlooker.Choices, false);
        }
        PaidForWin = (int)games.Where(static game => game.Won).Select(static game => game.Coins).DefaultIfEmpty(EntryCost).Average();
    }

    public int EntryCost { get; }

    public float WinRate => games.Count(static game => game.Won) / (float)games.Length;

    public float Margin => (float)games.Average(static game => game.Coins) / EntryCost;

    public float Seconds => (float)games.Average(static game => game.Turns) / SimulatedPlayfield.TypicalMovesPerSecond;

    public float Choices => (float)games.Average(static game => game.Choices);

    /// <summary>The part of the won games in which the streak star was won too.</summary>
    public float StreakStars => games.Count(static game => game is { Won: true, FilledMeter: true }) / (float)Math.Max(games.Count(static game => game.Won), 1);

    /// <summary>How many wins pay for a loss.</summary>
    public float WinsForALoss
    {
        get
        {
            var (won, lost) = (games.Where(static game => game.Won).ToArray(), games.Where(static game => !game.Won).ToArray());
            return won.Length == 0 || lost.Length == 0 ? 0 : (float)((EntryCost - lost.Average(static game => game.Coins)) / (won.Average(static game => game.Coins) - EntryCost));
        }
    }

    public Outcome Draw() => games[Chance.Range(0, games.Length)];

    /// <summary>What the poorest win left by itself, as a part of its entry, before it was lifted.</summary>
    public float PoorestWin { get; } = float.MaxValue;

    /// <summary>What a win pays on average.</summary>
    public int PaidForWin { get; }

    /// <summary>No win pays less than it cost.</summary>
    private int LeastForWin()
    {
        var config = LorvaneGlobals.Inst!.minWinPayoutConfig!;
        return (int)(EntryCost * (1 + Chance.Range((float)config.addMinEntryPercentage, config.addMaxEntryPercentage) / 100));
    }

    /// <param name="IsClose">It was lost by two cards or fewer.</param>
    public readonly record struct Outcome(bool Won, bool IsClose, int Coins, int Turns, int Choices, bool FilledMeter);
}
