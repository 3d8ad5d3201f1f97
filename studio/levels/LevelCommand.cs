using System.Globalization;
using Simulation;

namespace Studio.Levels;

/// <summary>What the studio does with levels. The first 6 are laid out by hand: only their stock is tuned. Numbers above 240 are those of the second world.</summary>
internal static class LevelCommand
{
    private const int LargeTable = 45;

    /// <summary>The bonus case has no easy levels, and no two neighbours from one island.</summary>
    private const int FirstModel = 46;
    private const int Stride = 37;
    private const int OtherDeals = 10_000;

    /// <summary>Shows the patterns as they fill large tables, or those with a word in their name, each a few times.</summary>
    public static void Patterns(Workplace place, string[] arguments)
    {
        if (arguments is not [var file, .. var words])
            throw new StudioException("usage: studio patterns FILE.png [WORD ...]");
        Resources.Folder = place.Content;
        var levels = new List<PlayfieldData>();
        foreach (var pattern in Levels.Patterns.All.Concat(Boat.All.SelectMany(static boat => boat.Figures)).Distinct().Where(pattern => words.Length == 0 || words.Any(pattern.Method.Name.Contains)))
            for (var i = 0; i < TableSheet.Columns; i++)
            {
                Chance.Seed(levels.Count);
                levels.Add(new PlayfieldData { Name = $"{pattern.Method.Name}", cardData = LayoutMaker.Make(pattern, Difficulty.Cards(LargeTable), 34) ?? [] });
            }
        TableSheet.Draw(place, [.. levels], file);
    }

    /// <summary>Makes levels anew.</summary>
    public static void Make(Workplace place, string[] arguments)
    {
        var (from, to) = Numbers(arguments, "levels");
        using var tables = new GameTables(place);
        Crew.ForEach(Enumerable.Range(from, to - from + 1), number =>
        {
            var level = LevelMaker.Make(number);
            Write(place, level);
            Console.WriteLine(Describe(level));
        });
    }

    /// <summary>Makes the levels of the bonus case anew: each is like one of another island, without what that island puts beside the waste pile.</summary>
    public static void MakeExpert(Workplace place, string[] arguments)
    {
        var (from, to) = Numbers(arguments, "expert");
        using var tables = new GameTables(place);
        int[] models = [.. Enumerable.Range(FirstModel, Journey.FirstWorldLevels - FirstModel + 1)
            .Where(static number => Surroundings.PowerOf(number) == IslandPower.None)];
        Crew.ForEach(Enumerable.Range(from, to - from + 1), number =>
        {
            var level = LevelMaker.Make(models[number * Stride % models.Length], OtherDeals);
            File.WriteAllText(Path.Combine(place.Content, LevelFiles.PathOf(PlayfieldDataDB.EXPERT_TRACK_ID, number)), LevelWriter.Write(level));
            Console.WriteLine($"{number}, like {Describe(level)}");
        });
    }

    /// <summary>Makes the levels of both boats anew.</summary>
    public static void MakeBoats(Workplace place, string[] arguments)
    {
        var (from, to) = Numbers(arguments, "boats");
        using var tables = new GameTables(place);
        Crew.ForEach(Boat.All.SelectMany(boat => Enumerable.Range(from, to - from + 1).Select(number => (boat, number))), one =>
        {
            var level = one.boat.Make(one.number);
            File.WriteAllText(Path.Combine(place.Content, LevelFiles.PathOf(one.boat.Track, one.number)), LevelWriter.Write(level));
            Console.WriteLine($"{LevelFiles.NameOf(one.boat.Track, one.number)}, like {Describe(level)}");
        });
    }

    /// <summary>Large tables without anything special, on which the clock is the only danger.</summary>
    public static void MakeStreakMania(Workplace place, string[] arguments)
    {
        const int Tables = 8, FewestCards = 30, MostCards = 34, Stock = 15;
        Resources.Folder = place.Content;
        for (var number = 1; number <= Tables; number++)
        {
            Chance.Seed(number);
            var level = new PlayfieldData { stockCardCount = Stock, cardData = LayoutMaker.Make(FewestCards, MostCards) };
            File.WriteAllText(Path.Combine(place.Content, "levels", "streakmania", $"DadideZevuz_pf_{number:00}.json"), LevelWriter.Write(level));
        }
    }

    /// <summary>Keeps the layouts, and finds the stock anew where it no longer fits.</summary>
    public static void Tune(Workplace place, string[] arguments)
    {
        var (from, to) = Numbers(arguments, "tune");
        using var tables = new GameTables(place);
        Crew.ForEach(tables.Levels[(from - 1)..Math.Min(to, tables.Levels.Length)], level =>
        {
            var number = Journey.NumberOf(level);
            Chance.Seed(number);
            if (!LevelTuner.TryKeepStock(level, Difficulty.WinRate(number)))
                LevelTuner.Tune(level, Difficulty.WinRate(number));
            Write(place, level);
            Console.WriteLine(Describe(level));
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
        File.WriteAllText(Path.Combine(place.Content, LevelFiles.PathOf(level.TrackId, level.LevelNum)), LevelWriter.Write(level));

    private static string Describe(PlayfieldData level)
    {
        var (won, wanted) = (level.levelDifficulty.winRate, Difficulty.WinRate(Journey.NumberOf(level)));
        return $"{level.Name}: {level.cardData.Length} cards, stock {level.stockCardCount}, won {won:P0}, pays {level.actualMargin:P0}"
            + (Math.Abs(won - wanted) > LevelTuner.Tolerance ? $", but {wanted:P0} should be won" : "");
    }
}
