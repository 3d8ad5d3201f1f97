namespace Studio.Levels;

/// <summary>Makes a level from its number alone, so that the same number always gives the same level.</summary>
internal static class LevelMaker
{
    /// <summary>So often a figure is tried before the island's next but one gets its chance, which no neighbour has, with a card less.</summary>
    private const int Patience = 60;
    private const int Attempts = 240;

    /// <summary>Between the fewest cards and the most.</summary>
    private const int Leeway = 2;

    /// <param name="number">Says what it is like.</param>
    /// <param name="deal">Another one gives another level of the same kind.</param>
    public static PlayfieldData Make(int number, int deal = 0) =>
        Make(number, deal, Island.Of(number).Figures, Difficulty.Cards(number), level => Specials.Add(level, number));

    /// <param name="addSpecials">False where the layout has no place for them.</param>
    public static PlayfieldData Make(int number, int deal, Patterns.Pattern[] figures, int fewestCards, Func<PlayfieldData, bool> addSpecials)
    {
        Chance.Seed(number + deal);
        (PlayfieldData? Level, float Flaw) best = (null, float.MaxValue);
        for (var attempt = 0; attempt < Attempts && best.Flaw > 0; attempt++)
        {
            var round = attempt / Patience;
            var figure = figures[(number + 2 * round) % figures.Length];
            if (LayoutMaker.Make(figure, fewestCards - round, fewestCards - round + Leeway) is not { } layout)
                continue;
            var level = new PlayfieldData { Name = Journey.NameOf(number), cardData = layout };
            if (addSpecials(level) && FlawOf(level, number) is var flaw && flaw < best.Flaw)
                best = (level, flaw);
        }
        return best.Level ?? throw new StudioException($"No figure makes a level {number}");
    }

    /// <summary>How much is missing: first the wanted share of wins, then that good play counts.</summary>
    private static float FlawOf(PlayfieldData level, int number)
    {
        var wanted = Difficulty.WinRate(number);
        return !LevelTuner.TryLargestStock(level, wanted) ? float.MaxValue
            : LevelTuner.Tune(level, wanted) ? Math.Max(0, Difficulty.Skill(number) - LevelTuner.Skill(level))
            : 1 + Math.Abs(level.levelDifficulty.winRate - wanted);
    }
}
