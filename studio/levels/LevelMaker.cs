namespace Studio.Levels;

/// <summary>Makes a level of the main track from its number alone, so that the same number always gives the same level.</summary>
internal static class LevelMaker
{
    private const int LastLevel = 240;
    private const int Attempts = 60;

    /// <summary>So often a pattern is tried before the next one gets its chance.</summary>
    private const int Patience = 20;

    /// <summary>Steps through the patterns so that one returns only after a dozen levels, and in another company.</summary>
    private const int PatternStep = 5;
    private const int RoundStep = 7;

    public static PlayfieldData Make(int number)
    {
        Chance.Seed(number);
        var wanted = Difficulty.WinRate(number);
        var fewestCards = 14 + 6 * number / LastLevel;
        var neighbours = Enumerable.Range(0, Attempts / Patience).SelectMany(next => new[] { PatternOf(number - 1, next), PatternOf(number + 1, next) });
        Patterns.Pattern[] patterns = [.. Enumerable.Range(0, Patterns.All.Length).Select(next => PatternOf(number, next)).Except(neighbours)];
        PlayfieldData? nearest = null;
        for (var attempt = 0; attempt < (nearest == null ? Patience * patterns.Length : Attempts); attempt++)
        {
            if (LayoutMaker.Make(patterns[attempt / Patience], fewestCards, fewestCards + 10) is not { } layout)
                continue;
            var level = new PlayfieldData { Name = LevelFiles.NameOf(PlayfieldDataDB.MAIN_TRACK_ID, number), cardData = layout };
            if (!Specials.Add(level, number))
                continue;
            if (LevelTuner.Tune(level, wanted))
                return level;
            if (nearest == null || Distance(level) < Distance(nearest))
                nearest = level;
        }
        return nearest ?? throw new StudioException($"No pattern makes a level {number}");

        float Distance(PlayfieldData level) => Math.Abs(level.levelDifficulty.winRate - wanted);
    }

    private static Patterns.Pattern PatternOf(int number, int next) =>
        Patterns.All[(number * PatternStep + number / Patterns.All.Length * RoundStep + next) % Patterns.All.Length];
}
