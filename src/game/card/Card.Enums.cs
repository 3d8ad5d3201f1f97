public partial class Card
{
    /// <summary>The kind of a card. Layouts store it in six bits.</summary>
    public enum CardType
    {
        Normal = 0,
        Wild = 1,
        NormalBonus = 2,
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
        HazardIce = 14,
        MokuFire = 15,
        HazardMultiLock = 16,
        HazardCrystal = 17,
        Volcano = 18,
        HazardVoodoo = 19,
        MiniMoku = 20,
        MokuWild = 21,
        MokuPlus3 = 22,
        MokuPlus5 = 23,
        MokuCoins = 24,
        SplitCard = 25,
        HazardDinoEgg = 26,
        MokuBarFruit = 27,
        HazardFlyingCard = 28,
        None = 63,
    }

    /// <summary>The rank; <see cref="Joker"/> while a card has none yet.</summary>
    public enum FaceValue
    {
        Joker = 0,
        Ace = 1,
        Two = 2,
        Three = 3,
        Four = 4,
        Five = 5,
        Six = 6,
        Seven = 7,
        Eight = 8,
        Nine = 9,
        Ten = 10,
        Jack = 11,
        Queen = 12,
        King = 13,
    }

    public enum Suit
    {
        None = 0,
        Spade = 1,
        Heart = 2,
        Club = 3,
        Diamond = 4,
    }

    public enum ColorType
    {
        Red = 0,
        Black = 1,
        None = 127,
    }

    /// <summary>What names a card: kind, rank and suit.</summary>
    public interface IDescriptor
    {
        FaceValue FaceValue { get; }

        Suit Suit { get; }

        CardType CardType { get; }
    }

    /// <summary>Filled in when a waste card's drop has reached its victim, so that whoever waits may go on.</summary>
    public sealed class PlayDropTopWasteAnimResults
    {
        public bool done;
    }

    [Serializable]
    public sealed class MiniMokuTheme
    {
        public string ThemeID = "";
        public GameObject? picture;
    }
}
