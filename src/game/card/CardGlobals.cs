/// <summary>The pictures of the cards: suits, ranks and the looks of their sides.</summary>
[NotBuilt]
public partial class CardGlobals : ValidatedScriptableObjectWithAssetRefs
{
    public List<SuitData> suitData = [];
    public List<FaceValueData> faceValueData = [];
    public List<SuitData> multiLockSuitData = [];
    public List<FaceValueData> multiLockFaceValueData = [];
    public List<BingoFaceValueData> bingoFaceValueData = [];
    public GameObject? sparkleFx;
    public GameObject? sprinklerFx;
    public Color dayColor = Color.white;
    public Color sunsetColor = Color.white;
    public Color nightColor = Color.white;
    public Color inactiveColor = Color.white;
    public CardTypeData defaultCardTypeData = new();
    public List<CardTypeData> cardTypeData = [];
    public List<CardTypeThemeEntry> seCardBackThemeTypes = [];

    public CardData? GetCardData(Card.Suit suit, Card.FaceValue faceValue) => null;

    public CardTypeData? GetCardTypeDataOrNull(ExCardType cardType) => null;

    public CardTypeData GetCardTypeData(ExCardType cardType) => defaultCardTypeData;

    public CardTypeData GetCardTypeData(ExCardType primaryCardType, ExCardType secondaryCardType) => defaultCardTypeData;

    public static int ConvertToLegacyIndex(ExCardType cardType) => 0;

    public static ExCardType ConvertFromLegacyIndex(int index) => default!;

    public ExCardType GetSeasonalEventCardBackThemeType(ISeasonalEventConfig? eventCfg, bool logErrorIfEventsNotConfiguredYet) => ExCardType.None;

    public ExCardType GetCardBackTypeForSeasonalEventTheme(string themeID) => ExCardType.None;

    public ExCardType GetDefaultSeasonalEventCardBackThemeType() => ExCardType.None;

    public SuitData? GetMultiLockCardSuitData(Card.Suit suit, bool color) => null;

    public FaceValueData? GetMultiLockCardFaceValueData(Card.FaceValue faceValue, Card.ColorType colorType) => null;

    public BingoFaceValueData? GetBingoCardData(Card.ColorType color, Card.FaceValue faceValue) => null;
}
