/*
 * Checks a level's layout and yields one sentence for each broken rule, or nothing for a level
 * that keeps them. Faults first holds the counts of cards, stock and hazards against fixed limits,
 * then works out which cards cover which, and last asks SlotFault about each slot, which leaves
 * the geometry to IsOnTable. The checks run only while the caller enumerates, so one who stops at
 * the first fault skips the rest. The level's covering lists are rebuilt on the way.
 */
using static Card;

/// <summary>What a level must keep so that it can be dealt and won. The deal itself trusts its levels.</summary>
public static class LevelRules
{
    private const int DeckCards = 52;
    private const int DeckAndExtraCards = 67;
    private const int CardsOfOneKind = 16;
    private const int MaxStock = 23;

    // What the display above and the piles below leave to the cards, and half a card as it is drawn.
    private const float TableSide = 3.05f;
    private const float TableTop = 1.74f;
    private const float TableBottom = -0.74f;
    /// <summary>
    /// Wider than half of CardData.cardWidth, which is 0.25: covering is tested with a narrower
    /// box, but the table's edge is held against the card as drawn.
    /// </summary>
    private const float HalfWidth = 0.285f;
    private const float HalfHeight = 0.4f;
    private const float CameraDistance = 12.5f;

    public static IEnumerable<string> Faults(PlayfieldData level)
    {
        if (level.cardData.Length == 0)
            yield return "The level has no cards";
        if (level.stockCardCount is < PlayfieldData.PreferredMinimumStockCards or > MaxStock)
            yield return $"A stock has {PlayfieldData.PreferredMinimumStockCards} to {MaxStock} cards, not {level.stockCardCount}";
        // An empty preset is allowed and means none. Otherwise it needs one card more than the
        // stock: 21 for a stock of 20.
        if (level.stockData.Length > 0 && level.stockData.Length != level.stockCardCount + 1)
            yield return $"The preset stock needs {level.stockCardCount + 1} cards and has {level.stockData.Length}";

        // Hazard and split cards don't draw on this supply; they have limits of their own below.
        // 50 cards on the table and 17 in the stock make 67 and pass, but 18 in the stock would be
        // too many.
        var deckCards = Count(level, static type => !type.HasHazardCard() && type != CardType.SplitCard);
        if (deckCards > DeckCards || deckCards + level.stockCardCount > DeckAndExtraCards)
            yield return $"There are not enough cards for {deckCards} on the table and {level.stockCardCount} in the stock";
        if (Count(level, CardTypeMethods.HasHazardCard) > CardsOfOneKind || Count(level, CardType.SplitCard) > CardsOfOneKind)
            yield return $"A level has at most {CardsOfOneKind} hazard cards and {CardsOfOneKind} split cards";
        if (Count(level, CardType.HazardShark) != Count(level, CardType.HazardSharkBait))
            yield return "Each shark needs a bait of its own";
        if (Count(level, CardType.HazardIce) > 0 && !level.mokuFire)
            yield return "Ice needs a card that melts it: set mokuFire";

        // Must come before the slots are checked, as the multi-lock rule reads coversCards, which
        // would otherwise be empty or out of date.
        level.CalculateCoveringCards();
        for (var i = 0; i < level.cardData.Length; i++)
            if (SlotFault(level, ref level.cardData[i]) is { } fault)
                yield return $"Card {i + 1} ({level.cardData[i]}): {fault}";
    }

    /// <summary>
    /// The first matching arm wins, so a slot reports one fault at most; a multi-lock that passes
    /// its own two arms still meets the general ones. The rank arm matches when just one of rank
    /// and suit is set: a joker without a suit passes, a joker with one fails.
    /// </summary>
    private static string? SlotFault(PlayfieldData level, ref PlayfieldData.CardData slot) => slot switch
    {
        { cardType: CardType.HazardMultiLock } when !Has(level.multiLockData, slot.auxiliaryDataIndex) => "needs the # of a setting in multiLockData",
        { cardType: CardType.HazardMultiLock } when slot.coversCards.Count > 0 => "stays on the table, so it must lie on no other card",
        { cardType: CardType.HazardCrystal } when !Has(level.crystalHazardData, slot.auxiliaryDataIndex) => "needs the # of a setting in crystalHazardData",
        _ when slot.cardFaceValue != FaceValue.Joker != (slot.cardSuit != Suit.None) => "has a rank without a suit, or a suit without a rank",
        _ when !Enum.IsDefined(slot.cardType) => "is of no known kind",
        _ when !IsOnTable(slot) => "lies outside the table",
        _ => null,
    };

    private static bool IsOnTable(PlayfieldData.CardData slot)
    {
        // The slot stores half of its turn, so it is doubled here.
        var (sin, cos) = MathF.SinCos(2 * slot.halfAngle);
        // Half the width and height of the upright box around the turned card: 0.285 by 0.4 when
        // it lies straight, 0.4 by 0.285 after a quarter turn.
        var (across, up) = (HalfWidth * MathF.Abs(cos) + HalfHeight * MathF.Abs(sin), HalfWidth * MathF.Abs(sin) + HalfHeight * MathF.Abs(cos));
        // Perspective: at z 0 the scale is 1, and a larger z shrinks the card towards the middle.
        // A straight card at z 0 may thus have x up to 2.765 either way and y from -0.34 to 1.34.
        var (place, near) = (slot.cardPos, CameraDistance / (CameraDistance + slot.cardPos.z));
        return (MathF.Abs(place.x) + across) * near <= TableSide && (place.y + up) * near <= TableTop && (place.y - up) * near >= TableBottom;
    }

    /// <summary>
    /// The lower bound matters because auxiliaryDataIndex gives -1 for a slot without a setting.
    /// </summary>
    private static bool Has(Array settings, int index) => index >= 0 && index < settings.Length;

    private static int Count(PlayfieldData level, CardType type) => Count(level, other => other == type);

    private static int Count(PlayfieldData level, Func<CardType, bool> isCounted) => level.cardData.Count(slot => isCounted(slot.cardType));
}
