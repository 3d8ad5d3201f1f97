using Simulation;

namespace Studio.Levels;

/// <summary>How games of one level went for one kind of player.</summary>
internal sealed class LevelOutcomes
{
    private readonly Outcome[] games;

    public LevelOutcomes(PlayfieldData level, PlayerKind kind, int count)
    {
        EntryCost = level.DefaultEntryCost;
        games = new Outcome[count];
        var (board, onlooker) = LevelTuner.WatchedBoard(level, kind);
        for (var i = 0; i < count; i++)
        {
            var (won, coins) = (board.NumGamesWon, board.TotalCoinsWon);
            onlooker.Begin();
            board.SimulateGames(1, false);
            games[i] = new Outcome(board.NumGamesWon > won, (int)(board.TotalCoinsWon - coins), onlooker.Turns, onlooker.Choices, onlooker.FilledMeter);
        }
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

    public readonly record struct Outcome(bool Won, int Coins, int Turns, int Choices, bool FilledMeter);
}
