using System.Text;

namespace Studio.Levels;

/// <summary>Writes how games of all levels end and what they pay, in percent of the entry, for whoever simulates the lives of players.</summary>
internal static class GameList
{
    private const int Games = 200;

    public static void Write(Workplace place, string[] arguments)
    {
        if (arguments is not [var file])
            throw new StudioException("usage: studio games FILE.json");
        using var tables = new GameTables(place);
        var levels = Crew.Map(tables.Levels, static level =>
            $"[{level.DefaultEntryCost},{level.cardData.Length},[{string.Join(',', Enum.GetValues<PlayerKind>().Select(kind => GamesOf(level, kind)))}]]");
        File.WriteAllText(file, $"{{\"levels\":[{string.Join(",\n", levels)}]}}\n");
    }

    /// <summary>Each game is 2 if it was won, and 1 more if it was close; then what streaks, the rest of the stock and the time paid.</summary>
    private static string GamesOf(PlayfieldData level, PlayerKind kind)
    {
        Chance.Seed(Journey.NumberOf(level));
        var board = LevelTuner.Board(level, kind);
        var text = new StringBuilder("[");
        for (var i = 0; i < Games; i++)
        {
            var (won, close, streak, stock, time) =
                (board.NumGamesWon, board.NumCloseGamesSimulated, board.TotalStreakCoinsWon, board.TotalStockCoinsWon, board.TotalTimeCoinsWon);
            board.SimulateGames(1, false);
            var result = 2 * (board.NumGamesWon - won) + board.NumCloseGamesSimulated - close;
            text.Append($"{(i > 0 ? "," : "")}[{result},{Percent(board.TotalStreakCoinsWon - streak)},")
                .Append($"{Percent(board.TotalStockCoinsWon - stock)},{Percent(board.TotalTimeCoinsWon - time)}]");
        }
        return text.Append(']').ToString();

        int Percent(double coins) => (int)Math.Round(coins * 100 / level.DefaultEntryCost);
    }
}
