using System.Globalization;

namespace Studio.Levels;

/// <summary>Makes levels by number, each from its own stretch of chance, so that the same number always gives the same level.</summary>
internal static class LevelCommand
{
    private const int FewestCards = 16;
    private const int MostCards = 32;
    private const int FullGrown = 60;

    /// <summary>How often a level is played until it is won, in turn; the first levels work up to it.</summary>
    private static readonly float[] Tries = [1.9f, 2.2f, 3, 1.8f, 2.6f, 4];

    public static void Run(Workplace place, string[] arguments)
    {
        if (arguments is not [var first, var last, ..] || !int.TryParse(first, out var from) || !int.TryParse(last, out var to))
            throw new StudioException("usage: studio levels FROM TO [TRACK]");
        var track = arguments.Length > 2 ? int.Parse(arguments[2], CultureInfo.InvariantCulture) : PlayfieldDataDB.MAIN_TRACK_ID;
        Resources.Folder = place.Content;
        Crew.ForEach(Enumerable.Range(from, to - from + 1), number =>
        {
            var level = Make(track, number);
            var file = Path.Combine(place.Content, LevelFiles.PathOf(track, number));
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, LevelWriter.Write(level));
            Console.WriteLine($"{level.Name}: {level.cardData.Length} cards, stock {level.stockCardCount}, won {level.levelDifficulty.winRate:P0}");
        });
    }

    /// <summary>Shows how often levels are won with each size of the stock, for those who lay them out by hand.</summary>
    public static void Measure(Workplace place, string[] arguments)
    {
        Resources.Folder = place.Content;
        foreach (var level in Enumerable.Range(0, PlayfieldDataDB.NUM_TRACKS).SelectMany(LevelFiles.LoadTrack))
            if (arguments.Length == 0 || Array.Exists(arguments, level.Name.Contains))
                Console.WriteLine($"{level.Name} {level.stockCardCount,3}: " + string.Join("  ", Enumerable.Range(4, 8).Select(half =>
                {
                    level.stockCardCount = half * 2;
                    return $"{half * 2} {LevelTuner.Play(level).ApproximatedWinRate:P0}";
                })));
    }

    public static PlayfieldData Make(int track, int number)
    {
        Chance.Seed(track * 10_000 + number);
        var grown = Math.Min(1, number / (float)FullGrown);
        var cards = (int)(FewestCards + (MostCards - FewestCards) * grown);
        var winRate = 1 / MathUtil.Lerp(1.2f, Tries[number % Tries.Length], Math.Min(1, grown * 3));
        while (true)
        {
            var level = new PlayfieldData { Name = LevelFiles.NameOf(track, number), cardData = LayoutMaker.Make(cards - 4, cards + 4) };
            if (!LevelRules.Faults(level).Any() && LevelTuner.Tune(level, winRate))
                return level;
        }
    }
}
