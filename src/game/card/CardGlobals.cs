/// <summary>The pictures of the cards: suits, ranks and the looks of their sides.</summary>
public partial class CardGlobals : ValidatedScriptableObjectWithAssetRefs
{
    private const int Ranks = 13;
    private const int Suits = 4;
    private const int FirstTheme = (int)ExCardType.None;

    public List<SuitData> suitData = [];
    public List<FaceValueData> faceValueData = [];
    /// <summary>
    /// Read by position, in the order of the Suit numbers: the suit numbered 3 is at 3 - 1 = 2 in
    /// colour and at 2 + 4 = 6 without.
    /// </summary>
    public List<SuitData> multiLockSuitData = [];
    /// <summary>
    /// Read by position in three blocks of 13, from ace to king: rank 5 is at 4 in red, 17 in black
    /// and 30 without colour. An index past the end of the list throws.
    /// </summary>
    public List<FaceValueData> multiLockFaceValueData = [];
    public List<BingoFaceValueData> bingoFaceValueData = [];
    public GameObject? sparkleFx;
    public GameObject? sprinklerFx;
    public Color dayColor = Color.white;
    public Color sunsetColor = Color.white;
    public Color nightColor = Color.white;
    public Color inactiveColor = Color.white;
    /// <summary>
    /// Stands in for a type without an entry, so that GetCardTypeData has something to return.
    /// </summary>
    public CardTypeData defaultCardTypeData = new();
    public List<CardTypeData> cardTypeData = [];
    public List<CardTypeThemeEntry> seCardBackThemeTypes = [];

    /// <summary>
    /// This and the lookup below are built from the lists at first use and kept, so entries added
    /// to the lists later aren't seen.
    /// </summary>
    private Dictionary<(Card.Suit, Card.FaceValue), CardData>? cardDataCache;
    private Dictionary<ExCardType, CardTypeData>? cardTypeLookup;

    /// <summary>Null for a rank that has no picture in the colour of the suit.</summary>
    public CardData? GetCardData(Card.Suit suit, Card.FaceValue faceValue) =>
        (cardDataCache ??= PairFaces()).GetValueOrDefault((suit, faceValue));

    public CardTypeData? GetCardTypeDataOrNull(ExCardType cardType)
    {
        if (cardTypeLookup == null)
        {
            cardTypeLookup = [];
            foreach (var data in cardTypeData)
                cardTypeLookup[data.cardType] = data;
        }
        return cardTypeLookup.GetValueOrDefault(cardType);
    }

    public CardTypeData GetCardTypeData(ExCardType cardType) => GetCardTypeDataOrNull(cardType) ?? defaultCardTypeData;

    /// <summary>
    /// The primary look wins if it has an entry, even one whose materials are missing; then comes
    /// the secondary, then the default.
    /// </summary>
    public CardTypeData GetCardTypeData(ExCardType primaryCardType, ExCardType secondaryCardType) =>
        GetCardTypeDataOrNull(primaryCardType) ?? GetCardTypeData(secondaryCardType);

    /// <summary>The number under which the player's choice of a card back is kept and reported.</summary>
    public static int ConvertToLegacyIndex(ExCardType cardType) => cardType switch
    {
        ExCardType.Normal => 0,
        ExCardType.Bonus => 1,
        ExCardType.Wild => 2,
        _ => (int)cardType - FirstTheme,
    };

    /// <summary>
    /// Undoes ConvertToLegacyIndex. Indexes 0 to 2 are taken by the named cases, so themes must be
    /// numbered above 65. None gives 0 and comes back as Normal.
    /// </summary>
    public static ExCardType ConvertFromLegacyIndex(int index) => index switch
    {
        0 => ExCardType.Normal,
        1 => ExCardType.Bonus,
        2 => ExCardType.Wild,
        _ => (ExCardType)(index + FirstTheme),
    };

    /// <summary>The back that the running event asks for. Before the start-up barrier nobody knows the event, unless the caller insists.</summary>
    public ExCardType GetSeasonalEventCardBackThemeType(ISeasonalEventConfig? eventCfg, bool logErrorIfEventsNotConfiguredYet)
    {
        // The flag does no more than skip the barrier test; nothing is logged here. As && binds
        // more tightly than ||, a missing event or an empty list gives None whatever the flag
        // says.
        if (eventCfg == null || seCardBackThemeTypes.Count == 0
            || !logErrorIfEventsNotConfiguredYet && !Services.Of<IBarrierService>().AfterBarrier)
            return ExCardType.None;
        // The event's order of ids decides, not the list's; an id without an entry is passed over.
        foreach (var id in eventCfg.GetCurrentThemeIDs())
            if (ThemeEntry(id) is { } entry)
                return entry.ThemedCardType;
        return ExCardType.None;
    }

    public ExCardType GetCardBackTypeForSeasonalEventTheme(string themeID) => ThemeEntry(themeID)?.ThemedCardType ?? ExCardType.None;

    public ExCardType GetDefaultSeasonalEventCardBackThemeType() => ExCardType.None;

    /// <summary>First the four suits in colour, then the four without.</summary>
    public SuitData GetMultiLockCardSuitData(Card.Suit suit, bool color) => multiLockSuitData[(int)suit - 1 + (color ? 0 : Suits)];

    /// <summary>The ranks in red, in black, and without colour.</summary>
    public FaceValueData GetMultiLockCardFaceValueData(Card.FaceValue faceValue, Card.ColorType colorType) =>
        multiLockFaceValueData[(int)faceValue - 1 + Ranks * colorType switch { Card.ColorType.Red => 0, Card.ColorType.Black => 1, _ => 2 }];

    /// <summary>
    /// A colour other than red reads the second block of 13, so black rank 5 is at 5 - 1 + 13 = 17.
    /// </summary>
    public BingoFaceValueData GetBingoCardData(Card.ColorType color, Card.FaceValue faceValue) =>
        bingoFaceValueData[(int)faceValue - 1 + (color == Card.ColorType.Red ? 0 : Ranks)];

    private Dictionary<(Card.Suit, Card.FaceValue), CardData> PairFaces()
    {
        var pairs = new Dictionary<(Card.Suit, Card.FaceValue), CardData>();
        // Joins suits and ranks by colour: four suits, with 13 ranks in each of two colours, make
        // 52 pairs. For a repeated pair the later entry wins.
        foreach (var suit in suitData)
            foreach (var rank in faceValueData)
                if (rank.colorType == suit.colorType)
                    pairs[(suit.suit, rank.faceValue)] = new CardData(suit, rank);
        return pairs;
    }

    private CardTypeThemeEntry? ThemeEntry(string themeId) => seCardBackThemeTypes.Find(entry => entry.ThemeID == themeId);
}
