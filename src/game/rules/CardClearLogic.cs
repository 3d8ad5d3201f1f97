/// <summary>Answers which card may be played on which.</summary>
[NotBuilt]
public static class CardClearLogic
{
    public static bool CanCardsMatch(ICard? wasteCard, ICard? card, bool isThereSharkInPlayfield, bool isThereSharkBaitInPlayfield,
        bool powerUpClear) => false;

    public static bool CardValuesCompatible(ICard? wasteCard, ICard? card) => false;

    public static bool CardValuesCompatible(Card.FaceValue wasteCard, Card.FaceValue card) => false;

    public static bool IsWildWasteCardWildCardMatch(ICard wasteCard, ICard card) => false;

    public static bool IsWildWasteCardHazardIceMatch(ICard wasteCard, ICard card) => false;

    public static bool IsWildWasteCardHazardCrystalMatch(ICard wasteCard, ICard card) => false;

    public static bool IsMokuBlackAndHazardCrystalMatch(ICard wasteCard, ICard card) => false;

    public static bool IsMokuBlackAndHazardDinoEggMatch(ICard wasteCard, ICard card) => false;

    public static bool IsMokuBlackAndSuitedCardMatch(ICard wasteCard, ICard card) => false;

    public static bool IsMokuRedAndHazardCrystalMatch(ICard wasteCard, ICard card) => false;

    public static bool IsMokuRedAndHazardDinoEggMatch(ICard wasteCard, ICard card) => false;

    public static bool IsMokuRedAndSuitedCardMatch(ICard wasteCard, ICard card) => false;
}
