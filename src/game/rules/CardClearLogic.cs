/*
 * Decides whether a card may leave the playfield for the waste card. CanCardsMatch is the way in:
 * a booster settles the question first, then a veto on wilds, and after that one fitting rule is
 * enough. Each rule tests the card types it is meant for, so their order changes only how much is
 * evaluated, not the answer. Rules on ranks end in the CardValuesCompatible overloads, rules on
 * suits in SuitsMatch or the any-suit tests.
 */
using static Card;

/// <summary>Answers which card may be played on which. It changes nothing and allocates nothing.</summary>
public static class CardClearLogic
{
    /// <summary>One bit for each difference of ranks that fits, from -12 up: -12, -1, 1 and 12.</summary>
    private const int Neighbours = 0x1002801;

    /// <summary>
    /// The bit positions in Neighbours rely on this being 12: it is added to a difference so that
    /// the lowest one, -12, lands on bit 0.
    /// </summary>
    private const int HighestDifference = FaceValue.King - FaceValue.Ace;

    /// <param name="isThereSharkInPlayfield">Whether a shark can be played.</param>
    /// <param name="isThereSharkBaitInPlayfield">Whether a bait can be played.</param>
    /// <param name="powerUpClear">A booster clears any card, whatever lies on the waste.</param>
    public static bool CanCardsMatch(ICard? wasteCard, ICard? card, bool isThereSharkInPlayfield, bool isThereSharkBaitInPlayfield,
        bool powerUpClear)
    {
        // This has to come before all else, because only a booster may be asked about with null
        // cards; the rules below dereference both.
        if (powerUpClear)
            return true;
        // The veto is joined to the whole group with a logical and, so no rule inside can let a
        // wild card onto another wild unless the waste card is the golden moku.
        return !WildsCannotClearOtherWilds(wasteCard!, card!)
            && (IsNumberedPlayfieldCardMatch(wasteCard!, card!)
                || IsSharkAndBaitCardsMatch(card!, isThereSharkInPlayfield, isThereSharkBaitInPlayfield)
                || IsMokuBlackWasteCardMatch(wasteCard!, card!)
                || IsMokuRedWasteCardMatch(wasteCard!, card!)
                || IsMokuGoldenWasteCardMatch(wasteCard!, card!)
                || IsNonWildWasteCardWildCardMatch(wasteCard!, card!)
                || IsWildWasteCardHazardIceMatch(wasteCard!, card!)
                || IsWasteCardSuitHazardCrystalMatch(wasteCard!, card!)
                || IsWildWasteCardHazardCrystalMatch(wasteCard!, card!)
                || IsWasteCardSuitDinoEggMatch(wasteCard!, card!));
    }

    /// <summary>A card with two ranks fits through either.</summary>
    public static bool CardValuesCompatible(ICard? wasteCard, ICard? card)
    {
        // A missing card fits nothing, which lets callers ask while a place is still empty.
        if (wasteCard is null || card is null)
            return false;
        // Tries each pair of ranks and stops at the first that fits; a card without ranks leaves
        // nothing to try and gives false.
        foreach (var waste in wasteCard.FaceValues())
            foreach (var value in card.FaceValues())
                if (CardValuesCompatible(waste, value))
                    return true;
        return false;
    }

    /// <summary>Neighbouring ranks fit, ace and king among them; a joker fits every rank.</summary>
    public static bool CardValuesCompatible(FaceValue wasteCard, FaceValue card) =>
        wasteCard == FaceValue.Joker || card == FaceValue.Joker || (Neighbours >> (wasteCard - card + HighestDifference) & 1) != 0;

    /// <summary>
    /// In CanCardsMatch a true answer here counts against the move, since it is reached only
    /// through the veto.
    /// </summary>
    public static bool IsWildWasteCardWildCardMatch(ICard wasteCard, ICard card) => wasteCard.CardType.IsWildCard() && card.CardType.IsWildCard();

    /// <summary>
    /// Ranks are ignored on the three mokus named here; the red and the black one take cards by
    /// suit through their own rules. The golden one is not excluded, but its own rule does not look
    /// at ranks either.
    /// </summary>
    public static bool IsNumberedPlayfieldCardMatch(ICard wasteCard, ICard card) =>
        card.CardType.IsMatchableNumberedCard()
        && wasteCard.CardType is not (CardType.MokuFire or CardType.MokuRed or CardType.MokuBlack)
        && CardValuesCompatible(wasteCard, card);

    /// <summary>A shark and a bait take each other, whatever lies on the waste.</summary>
    public static bool IsSharkAndBaitCardsMatch(ICard card, bool isThereSharkInPlayfield, bool isThereSharkBaitInPlayfield) =>
        card.CardType == CardType.HazardSharkBait && isThereSharkInPlayfield
        || card.CardType == CardType.HazardShark && isThereSharkBaitInPlayfield;

    /// <summary>
    /// The last of the three looks only at suits and not at the type of the card, so it also covers
    /// a hazard that has a black suit.
    /// </summary>
    public static bool IsMokuBlackWasteCardMatch(ICard wasteCard, ICard card) =>
        IsMokuBlackAndHazardCrystalMatch(wasteCard, card)
        || IsMokuBlackAndHazardDinoEggMatch(wasteCard, card)
        || IsMokuBlackAndSuitedCardMatch(wasteCard, card);

    /// <summary>
    /// Mirrors the black rule with red suits; a change to one usually belongs in the other.
    /// </summary>
    public static bool IsMokuRedWasteCardMatch(ICard wasteCard, ICard card) =>
        IsMokuRedAndHazardCrystalMatch(wasteCard, card)
        || IsMokuRedAndHazardDinoEggMatch(wasteCard, card)
        || IsMokuRedAndSuitedCardMatch(wasteCard, card);

    public static bool IsMokuBlackAndHazardCrystalMatch(ICard wasteCard, ICard card) =>
        wasteCard.CardType == CardType.MokuBlack && card.CardType == CardType.HazardCrystal && card.SuitsMatch(BlackSuits());

    public static bool IsMokuBlackAndHazardDinoEggMatch(ICard wasteCard, ICard card) =>
        wasteCard.CardType == CardType.MokuBlack && card.CardType == CardType.HazardDinoEgg && card.SuitsMatch(BlackSuits());

    /// <summary>
    /// A card with several suits passes when one of them is black, and a card without suits does
    /// not.
    /// </summary>
    public static bool IsMokuBlackAndSuitedCardMatch(ICard wasteCard, ICard card) =>
        wasteCard.CardType == CardType.MokuBlack && IsAnySuitBlack(card.Suits());

    public static bool IsMokuRedAndHazardCrystalMatch(ICard wasteCard, ICard card) =>
        wasteCard.CardType == CardType.MokuRed && card.CardType == CardType.HazardCrystal && card.SuitsMatch(RedSuits());

    public static bool IsMokuRedAndHazardDinoEggMatch(ICard wasteCard, ICard card) =>
        wasteCard.CardType == CardType.MokuRed && card.CardType == CardType.HazardDinoEgg && card.SuitsMatch(RedSuits());

    public static bool IsMokuRedAndSuitedCardMatch(ICard wasteCard, ICard card) =>
        wasteCard.CardType == CardType.MokuRed && IsAnySuitRed(card.Suits());

    /// <summary>
    /// Sharks and baits are left out so that they still need their partner in the playfield,
    /// through IsSharkAndBaitCardsMatch. Wild cards pass, as the veto spares the golden moku.
    /// </summary>
    public static bool IsMokuGoldenWasteCardMatch(ICard wasteCard, ICard card) =>
        wasteCard.CardType == CardType.MokuGolden && card.CardType is not (CardType.HazardShark or CardType.HazardSharkBait);

    /// <summary>
    /// A wild goes onto any waste card that is not wild itself, without regard to ranks or suits.
    /// </summary>
    public static bool IsNonWildWasteCardWildCardMatch(ICard wasteCard, ICard card) => !wasteCard.CardType.IsWildCard() && card.CardType.IsWildCard();

    public static bool IsWildWasteCardHazardIceMatch(ICard wasteCard, ICard card) =>
        wasteCard.CardType.IsWildCard() && card.CardType == CardType.HazardIce;

    /// <summary>
    /// Compares suits only, so the rank of the waste card is of no help against a crystal.
    /// </summary>
    public static bool IsWasteCardSuitHazardCrystalMatch(ICard wasteCard, ICard card) =>
        card.CardType == CardType.HazardCrystal && card.SuitsMatch(wasteCard.Suits());

    /// <summary>
    /// Complements the suit rule above: on a wild waste card the crystal's suit no longer matters.
    /// </summary>
    public static bool IsWildWasteCardHazardCrystalMatch(ICard wasteCard, ICard card) =>
        wasteCard.CardType.IsWildCard() && card.CardType == CardType.HazardCrystal;

    /// <summary>
    /// Joins in one rule what crystals have in two: a wild waste card is enough, otherwise the
    /// suits must match.
    /// </summary>
    public static bool IsWasteCardSuitDinoEggMatch(ICard wasteCard, ICard card) =>
        card.CardType == CardType.HazardDinoEgg && (wasteCard.CardType.IsWildCard() || card.SuitsMatch(wasteCard.Suits()));

    /// <summary>Of the wild cards, only the golden moku takes others.</summary>
    private static bool WildsCannotClearOtherWilds(ICard wasteCard, ICard card) =>
        wasteCard.CardType != CardType.MokuGolden && IsWildWasteCardWildCardMatch(wasteCard, card);
}
