/*
 * Builds the boards for whole robot games, from levels of the main track and from layouts by
 * LayoutMaker. Make takes the game's levels first and fills up to the wanted count with new ones,
 * where every fourth comes from Special and the others from Plain. Special starts from a Plain
 * board and changes its card types in passes that depend on each other, so their order matters:
 * what covers what comes first, then the hazards, then their settings.
 */
using Studio.Levels;
using static Card;

namespace Tests.Game;

/// <summary>Many different boards: the game's own levels, new layouts of plain cards, and some with all that is special.</summary>
internal static class RobotBoards
{
    private static readonly CardType[] Specials =
    [
        CardType.HazardTrap, CardType.HazardDynamite, CardType.HazardBigWave, CardType.HazardIce, CardType.SplitCard, CardType.NormalBonus,
        CardType.MokuWild, CardType.MokuGolden, CardType.MokuRed, CardType.MokuBlossom, CardType.MokuVolcano, CardType.MokuBlack,
        CardType.MokuCoins, CardType.MokuPlus5, CardType.HazardFlyingCard,
    ];

    private static readonly CardType[] OpenedBySteps = [CardType.HazardCrystal, CardType.HazardVoodoo, CardType.HazardDinoEgg];

    public static PlayfieldData[] Make(int count)
    {
        // This is set on the shared configuration and not set back here, so it also holds while
        // the boards are played.
        LorvaneGlobals.Inst!.positiveMechanicCfg!.EnablePositivePlayfieldCards = true;
        var levels = LorvaneGlobals.Inst.playfieldDataDB!.MainTrackPlayfields;
        var own = levels.Where(static (_, i) => i % 5 == 0).Take(count / 4).ToArray();
        // New boards make up for own levels that are missing. Of 200 boards up to 50 are own ones;
        // the other 150 then have 37 special ones, at 3, 7, 11 and so on.
        return [.. own, .. Enumerable.Range(0, count - own.Length).Select(static i => i % 4 == 3 ? Special(i) : Plain(i))];
    }

    private static PlayfieldData Plain(int number) => new()
    {
        Name = $"PlayV{1000 + number}",
        cardData = LayoutMaker.Make(12, 40),
        stockCardCount = 10 + number % 14,
        mokuRedMax = 0, mokuBlackMax = 0, mokuBlossomMax = 0, mokuVolcanoMax = 0,
    };

    private static PlayfieldData Special(int number)
    {
        var level = Plain(number);
        level.positiveMechanicChance = level.replayPositiveMechanicChance = 100;
        (level.mokuRedMin, level.mokuRedMax, level.mokuBlackMin, level.mokuBlackMax) = (1, 1, 1, 1);
        (level.mokuBlossomMin, level.mokuBlossomMax, level.mokuVolcanoMin, level.mokuVolcanoMax) = (1, 1, 1, 1);
        (level.mokuWildMin, level.mokuWildMax, level.mokuFire) = (1, 2, number % 8 == 7);
        // Has to come before the card types are chosen, since SpecialFor and the search for open
        // slots read coveredByCards.
        level.CalculateCoveringCards();
        for (var i = 0; i < level.cardData.Length; i += 3)
            level.cardData[i].cardType = SpecialFor(level.cardData[i], Specials[i / 3 % Specials.Length]);
        // Leaves out every third slot, so that the sharks and stepwise cards don't replace what
        // the loop above has placed.
        var open = Enumerable.Range(0, level.cardData.Length).Where(i => i % 3 != 0 && level.cardData[i].coveredByCards.Count == 0).ToArray();
        if (open is [var first, .., var last])
            (level.cardData[first].cardType, level.cardData[last].cardType) =
                number % 8 == 7 ? (CardType.HazardShark, CardType.HazardSharkBait) : (CardType.HazardSharkBait, CardType.HazardShark);
        // With only two open slots, the second already holds the shark or its bait. Numbers 3, 7
        // and 11 give crystal, voodoo and egg.
        if (open.Length > 2)
            level.cardData[open[1]].cardType = OpenedBySteps[number / 4 % OpenedBySteps.Length];
        HazardLayout.AddSettings(level);
        // What lies on no other card may stay.
        if (Array.FindIndex(level.cardData, static slot => slot.coversCards.Count == 0 && slot.cardType == CardType.Normal) is >= 0 and var lowest)
            level.cardData[lowest].cardType = CardType.HazardMultiLock;
        for (var i = 0; i < level.cardData.Length; i++)
            level.cardData[i].auxiliaryDataIndex = 0;
        return level;
    }

    /// <summary>Most mokus act when they are uncovered, so none of them lies open.</summary>
    private static CardType SpecialFor(PlayfieldData.CardData slot, CardType type) =>
        slot.coveredByCards.Count == 0 && type.IsMokuCard() && type != CardType.MokuGolden ? CardType.MokuWild : type;
}
