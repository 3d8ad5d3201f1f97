namespace Studio.Levels;

/// <summary>How games of one level ended for one kind of player: won or not, and the coins that they paid.</summary>
internal sealed class LevelOutcomes
{
    private readonly (bool Won, int Coins)[] games;

    public LevelOutcomes(PlayfieldData level, PlayerKind kind, int count)
    {
        EntryCost = level.DefaultEntryCost;
        games = new (bool, int)[count];
        var board = LevelTuner.Board(level, kind);
        for (var i = 0; i < count; i++)
        {
            var (won, coins) = (board.NumGamesWon, board.TotalCoinsWon);
            board.SimulateGames(1, false);
            games[i] = (board.NumGamesWon > won, (int)(board.TotalCoinsWon - coins));
        }
    }

    public int EntryCost { get; }

    public float WinRate => games.Count(static game => game.Won) / (float)games.Length;

    public float Margin => (float)games.Average(static game => game.Coins) / EntryCost;

    public (bool Won, int Coins) Draw() => games[Chance.Range(0, games.Length)];
}
