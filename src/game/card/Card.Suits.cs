/// <summary>Suits, colours and ranks by themselves, and how a layout packs them.</summary>
public partial class Card
{
    public const int CardType_NumberOfBits = 6;
    public const int CardType_Mask = 63;
    public const int CardType_Shift = 0;
    public const int FaceValue_NumberOfBits = 4;
    public const int FaceValue_Mask = 15;
    public const int FaceValue_Shift = 6;
    public const int Suit_NumberOfBits = 3;
    public const int Suit_Mask = 7;
    public const int Suit_Shift = 10;

    private static readonly Suit[] Blacks = [Suit.Spade, Suit.Club];
    private static readonly Suit[] Reds = [Suit.Heart, Suit.Diamond];

    /// <summary>Shared: callers must not change it.</summary>
    public static Suit[] BlackSuits() => Blacks;

    /// <summary>Shared: callers must not change it.</summary>
    public static Suit[] RedSuits() => Reds;

    public static bool IsSuitBlack(Suit suit) => suit is Suit.Spade or Suit.Club;

    public static bool IsSuitRed(Suit suit) => suit is Suit.Heart or Suit.Diamond;

    public static bool IsAnySuitBlack(Suit[] suits) => Array.Exists(suits, IsSuitBlack);

    public static bool IsAnySuitRed(Suit[] suits) => Array.Exists(suits, IsSuitRed);

    /// <summary>Sorts black before red: spade, club, heart, diamond.</summary>
    public static int SwapToColorOrder(Suit suit)
    {
        var index = (int)suit - 1;
        return (index & 1) << 1 | index >> 1 & 1;
    }

    /// <summary>The next rank, with the ace after the king.</summary>
    public static FaceValue IncreaseFaceValue(FaceValue faceValue) => faceValue switch
    {
        FaceValue.King => FaceValue.Ace,
        >= FaceValue.Ace and < FaceValue.King => faceValue + 1,
        _ => faceValue,
    };

    public static FaceValue DecreaseFaceValue(FaceValue faceValue) => faceValue switch
    {
        FaceValue.Ace => FaceValue.King,
        > FaceValue.Ace and <= FaceValue.King => faceValue - 1,
        _ => faceValue,
    };

    /// <summary>What a card is, without the card.</summary>
    public readonly struct Descriptor(CardType cardType, FaceValue faceValue, Suit suit) : IDescriptor
    {
        public readonly CardType cardType = cardType;
        public readonly FaceValue faceValue = faceValue;
        public readonly Suit suit = suit;

        FaceValue IDescriptor.FaceValue => faceValue;

        Suit IDescriptor.Suit => suit;

        CardType IDescriptor.CardType => cardType;

        public static implicit operator Descriptor(Card card) => new(card.cardType, card.faceValue, card.suit);
    }
}
