public partial class CardGlobals
{
    /// <summary>What card graphics are keyed by: the kinds of cards with a look of their own, then the themes of card backs.</summary>
    public enum ExCardType
    {
        /// <summary>
        /// Moku types are cast to this enum by number, and the legacy indexes are worked out from
        /// the numbers, so an entry must keep its own.
        /// </summary>
        Normal = 0,
        Wild = 1,
        Bonus = 2,
        HazardTrap = 3,
        HazardDynamite = 5,
        HazardShark = 6,
        HazardSharkBait = 7,
        HazardBigWave = 8,
        MokuRed = 9,
        MokuBlack = 10,
        MokuGolden = 11,
        MokuBlossom = 12,
        MokuVolcano = 13,
        MokuFire = 15,
        HazardCrystal = 17,
        Volcano = 18,
        HazardVoodoo = 19,
        MokuWild = 21,
        SplitCard = 25,
        HazardDinoEgg = 26,
        HazardFlyingCard = 28,
        /// <summary>
        /// The highest number that fits the six bits of a packed card type. Themes of card backs
        /// come after it, and ConvertToLegacyIndex counts them from here: Patrick, 66, becomes 3.
        /// </summary>
        None = 63,
        Patrick = 66,
        Thanksgiving = 67,
        Valentine = 68,
        Xmas = 69,
        Vuru = 70,
        SeasonalEvent = 72,
        Sakura = 73,
        Cowboy = 74,
        Lava = 75,
        Zuv = 76,
        Summer = 77,
        Totem = 78,
        Mystery = 79,
        Halloween = 80,
        Christmas = 81,
        Dino = 82,
        Space = 83,
        DadideZevuz = 84,
        MokuBar = 85,
        ClubSeasonalEvent = 86,
        Medieval = 87,
        MokuRedPowerStreak = 88,
        MokuBlackPowerStreak = 89,
        MokuBlossomPowerStreak = 90,
        MokuWildPowerStreak = 91,
        MokuVolcanoPowerStreak = 92,
        ExtraCardPowerStreak = 93,
        SplitCardPowerStreak = 94,
        Vidoruvurev = 95,
        AnimalSanctuary = 96,
    }

    public enum AssetType
    {
        InBuild = 0,
        Sideload = 1,
    }

    /// <summary>
    /// PairFaces joins a suit with the ranks of the same colorType, so a suit whose colour matches
    /// no rank gets no card data.
    /// </summary>
    [Serializable]
    public class SuitData
    {
        public Card.Suit suit;
        public Card.ColorType colorType;
        public Sprite? texture;

        /// <summary>How jack, queen and king wear the suit.</summary>
        public Sprite? courtTexture;
    }

    /// <summary>
    /// One entry serves the suits of its colour: a red king goes with heart and diamond alike.
    /// </summary>
    [Serializable]
    public class FaceValueData
    {
        public Card.FaceValue faceValue;
        public Card.ColorType colorType;
        public Sprite? texture;
    }

    /// <summary>
    /// Looked up by its place in bingoFaceValueData; the rank and colour in here aren't consulted
    /// for that.
    /// </summary>
    [Serializable]
    public class BingoFaceValueData
    {
        public Card.FaceValue faceValue;
        public Card.ColorType colorType;
        public Sprite? imgSprite;
    }

    public record CardData(SuitData suitData, FaceValueData faceValueData);

    /// <summary>
    /// ThemeID is matched exactly, upper and lower case included.
    /// </summary>
    [Serializable]
    public class CardTypeThemeEntry
    {
        public string ThemeID = "";
        public ExCardType ThemedCardType;
    }

    [Serializable]
    public partial class CardTypeData
    {
        /// <summary>
        /// The key of the lookup; of two entries with the same type, the later one in the list
        /// wins.
        /// </summary>
        public ExCardType cardType;
        public AssetType assetType;
        public SideloadConditionType sideloadConditionType;
        public Material? backMaterial;
        public Material? frontMaterial;
        public Material? backIconMaterial;
        public LazyAsset? bundleRef;
        public string sideloadConditionTheme = "";

        /// <summary>
        /// Compares the front alone. A null argument equals an entry that has no front material.
        /// </summary>
        public bool FrontEquals(CardTypeData? data) => frontMaterial == data?.frontMaterial;

        public bool BackEquals(CardTypeData? data) => backMaterial == data?.backMaterial;

        public bool ShouldBeSideloaded() => assetType == AssetType.Sideload;

        /// <summary>
        /// The icon isn't counted, so an entry may pass without one.
        /// </summary>
        public bool HasMaterialsLoaded() => frontMaterial.Exists() && backMaterial.Exists();

        /// <summary>Takes the looks that a fetched configuration has; those that it lacks stay.</summary>
        public void Init(CardGraphicsConfig? cfg)
        {
            // Without a configuration, or without an entry of the same cardType in it, nothing
            // changes.
            if (cfg?.cardGraphicsData.Find(one => one.cardType == cardType) is not { } fetched)
                return;
            backMaterial = fetched.backMaterial.OrNull() ?? backMaterial;
            frontMaterial = fetched.frontMaterial.OrNull() ?? frontMaterial;
            backIconMaterial = fetched.backIconMaterial.OrNull() ?? backIconMaterial;
        }

        /// <summary>
        /// The result may be the material itself or a tinted clone that other cards share, so
        /// callers must not change it.
        /// </summary>
        public Material? GetFrontMaterial(CardGlobals globals, bool isInactive) => globals.Shade(frontMaterial, isInactive, false);

        /// <summary>
        /// The last argument marks a back, which lets Tint cap its blue at Christmas.
        /// </summary>
        public Material? GetBackMaterial(CardGlobals globals, bool isInactive) => globals.Shade(backMaterial, isInactive, true);

        /// <summary>The event that makes a downloadable look worth fetching.</summary>
        public enum SideloadConditionType
        {
            NotDefined = 0,
            ClubSeasonalEvent = 1,
            DadideZevuz = 2,
            MokuBar = 3,
            Vidoruvurev = 4,
            PowerStreak = 5,
            SeasonalEvent = 6,
            AnimalSanctuary = 7,
        }
    }
}
