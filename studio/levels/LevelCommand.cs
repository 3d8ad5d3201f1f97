using System.Globalization;

namespace Studio.Levels;

/// <summary>Makes levels by number, each from its own stretch of chance, so that the same number always gives the same level.</summary>
internal static class LevelCommand
{
    /// <summary>Shows the patterns, or those with a word in their name, each a few times.</summary>
    public static void Patterns(Workplace place, string[] arguments)
    {
        if (arguments is not [var file, .. var words])
            throw new StudioException("usage: studio patterns FILE.png [WORD ...]");
        Resources.Folder = place.Content;
        var levels = new List<PlayfieldData>();
        foreach (var pattern in Levels.Patterns.All.Where(pattern => words.Length == 0 || words.Any(pattern.Method.Name.Contains)))
            for (var i = 0; i < TableSheet.Columns; i++)
            {
                Chance.Seed(levels.Count);
                levels.Add(new PlayfieldData { Name = $"{pattern.Method.Name}", cardData = LayoutMaker.Make(pattern, 12, 30) ?? [] });
            }
        TableSheet.Draw(place, [.. levels], file);
    }

    /// <summary>Keeps the layouts and finds the stock anew.</summary>
    public static void Tune(Workplace place, string[] arguments)
    {
        var (from, to) = Numbers(arguments, "tune");
        using var tables = new GameTables(place);
        Crew.ForEach(tables.Levels.Where(level => level.LevelNum >= from && level.LevelNum <= to), level =>
        {
            Chance.Seed(level.LevelNum);
            var wanted = Difficulty.WinRate(level.LevelNum);
            var isClose = LevelTuner.Tune(level, wanted);
            Write(place, level);
            Console.WriteLine($"{Describe(level)}{(isClose ? "" : $", but {wanted:P0} are wanted")}");
        });
    }

    /// <summary>Shows how often levels are won with each size of the stock by careful, average and careless players.</summary>
    public static void Measure(Workplace place, string[] arguments)
    {
        using var tables = new GameTables(place);
        foreach (var level in tables.Levels)
            if (arguments.Length == 0 || Array.Exists(arguments, level.Name.Contains))
                Console.WriteLine($"{level.Name} {level.stockCardCount,3}: " + string.Join("  ", Enumerable.Range(5, 7).Select(half =>
                {
                    level.stockCardCount = half * 2;
                    return $"{half * 2} " + string.Join('/', Enum.GetValues<PlayerKind>().Select(kind => $"{LevelTuner.Play(level, kind).ApproximatedWinRate * 100:0}"));
                })));
    }

    private static (int From, int To) Numbers(string[] arguments, string command) =>
        arguments is [var first, var last] && int.TryParse(first, CultureInfo.InvariantCulture, out var from)
            && int.TryParse(last, CultureInfo.InvariantCulture, out var to)
            ? (from, to) : throw new StudioException($"usage: studio {command} FROM TO");

    private static void Write(Workplace place, PlayfieldData level) =>
        File.WriteAllText(Path.Combine(place.Content, LevelFiles.PathOf(PlayfieldDataDB.MAIN_TRACK_ID, level.LevelNum)), LevelWriter.Write(level));

    private static string Describe(PlayfieldData level) =>
        $"{level.Name}: {level.cardData.Length} cards, stock {level.stockCardCount}, won {level.levelDifficulty.winRate:P0}, pays {level.actualMargin:P0}";
}
