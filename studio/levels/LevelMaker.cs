using static Card;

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

    /// <summary>Special cards come back every few levels, always in pairs. What the game cannot play yet is missing here.</summary>
    private static readonly Special[] Specials =
    [
        new(CardType.NormalBonus, 5, 0, OnlyCovered: true),
        new(CardType.SplitCard, 6, 3, OnlyCovered: false),
    ];

    public static PlayfieldData Make(int number)
    {
        Chance.Seed(number);
        var wanted = Difficulty.WinRate(number);
        var fewestCards = 14 + 6 * number / LastLevel;
        PlayfieldData? nearest = null;
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            if (LayoutMaker.Make(PatternOf(number, attempt / Patience), fewestCards, fewestCards + 10) is not { } layout)
                continue;
            var level = new PlayfieldData { Name = LevelFiles.NameOf(PlayfieldDataDB.MAIN_TRACK_ID, number), cardData = layout };
            (level.mokuRedMax, level.mokuBlackMax, level.mokuBlossomMax, level.mokuVolcanoMax) = (0, 0, 0, 0);
            AddSpecials(level, number);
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

    private static void AddSpecials(PlayfieldData level, int number)
    {
        foreach (var special in Specials)
        {
            if (number % special.Every != special.From)
                continue;
            var pairs = PairsOf(level, special.OnlyCovered);
            for (var left = 1 + number / 130; left > 0 && pairs.Count > 0; left--)
            {
                var (one, other) = pairs[Chance.Range(0, pairs.Count)];
                pairs.Remove((one, other));
                level.cardData[one].cardType = level.cardData[other].cardType = special.Type;
            }
        }
    }

    private static List<(int, int)> PairsOf(PlayfieldData level, bool onlyCovered)
    {
        level.CalculateCoveringCards();
        var slots = level.cardData;
        return
        [
            .. from one in Enumerable.Range(0, slots.Length)
               where slots[one].x < 0 && slots[one].cardType == CardType.Normal && (!onlyCovered || slots[one].coveredByCards.Count > 0)
               let other = Array.FindIndex(slots, slot => slot.x == -slots[one].x && slot.y == slots[one].y && slot.z == slots[one].z)
               where other >= 0
               select (one, other),
        ];
    }

    private sealed record Special(CardType Type, int Every, int From, bool OnlyCovered);
}
