using static Card;

/// <summary>The classes of card kinds that the rules ask for, each a bit mask over the kinds.</summary>
public static class CardTypeMethods
{
    private const ulong Numbered = 0x1218412D;
    private const ulong MatchableNumbered = 0x1218012D;
    private const ulong Hazard = 0x140B41E8;
    private const ulong Moku = 0x01E0BE00;
    private const ulong Wild = 0x00200802;
    private const ulong WildOrVolcanic = 0x00242802;
    private const ulong AllowedInWaste = 0x12200907;
    private const ulong AllowedInInitialStock = 0x01E0BE01;
    private const ulong DisallowedOnPlayfield = 0x8000000000048002;
    private const ulong HazardFlyingCardDestination = 0x121B41ED;

    public static bool IsNumberedCard(this CardType type) => Has(Numbered, type);

    /// <summary>Numbered cards that are matched by rank; ice isn't.</summary>
    public static bool IsMatchableNumberedCard(this CardType type) => Has(MatchableNumbered, type);

    public static bool IsHazardCard(this CardType type) => Has(Hazard, type);

    public static bool IsMokuCard(this CardType type) => Has(Moku, type);

    public static bool IsWildCard(this CardType type) => Has(Wild, type);

    public static bool IsWildOrVolcanic(this CardType type) => Has(WildOrVolcanic, type);

    public static bool IsAllowedInWaste(this CardType type) => Has(AllowedInWaste, type);

    public static bool IsAllowedInInitialStock(this CardType type) => Has(AllowedInInitialStock, type);

    public static bool IsDisallowedOnPlayfield(this CardType type) => Has(DisallowedOnPlayfield, type);

    public static bool IsHazardFlyingCardDestination(this CardType type) => Has(HazardFlyingCardDestination, type);

    public static bool IsNonInterative(this CardType type) => type == CardType.MokuBarFruit;

    /// <summary>Hazards that are cards of their own; the others are laid on a plain card.</summary>
    public static bool HasHazardCard(this CardType type) => type is CardType.HazardShark or CardType.HazardSharkBait or CardType.HazardMultiLock
        or CardType.HazardCrystal or CardType.HazardVoodoo or CardType.HazardDinoEgg or CardType.HazardFlyingCard;

    private static bool Has(ulong mask, CardType type) => (mask >> (int)type & 1) != 0;
}
