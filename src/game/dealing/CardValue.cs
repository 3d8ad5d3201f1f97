namespace SmartDealer;

/// <summary>Suit and rank of one card; no suit and the joker while they are undecided.</summary>
public readonly partial record struct CardValue(Card.Suit Suit, Card.FaceValue Rank) : IComparable<CardValue>
{
    public CardValue(ICard card) : this(card.Suit, card.FaceValue)
    {
    }

    public static implicit operator CardValue(Card card) => new(card.suit, card.faceValue);

    /// <summary>Whether the ranks are neighbours. Ace and king are, and a card without a value has none.</summary>
    public bool CanMatch(CardValue other) => CanMatch(Rank, other.Rank);

    public static bool CanMatch(Card.FaceValue rank, Card.FaceValue otherRank) => Math.Abs(rank - otherRank) is 1 or 12
        && rank != Card.FaceValue.Joker && otherRank != Card.FaceValue.Joker;

    public int CompareTo(CardValue other) =>
        Rank != other.Rank ? Rank.CompareTo(other.Rank) : Card.SwapToColorOrder(Suit).CompareTo(Card.SwapToColorOrder(other.Suit));

    public override int GetHashCode() => (int)Suit | (int)Rank << 3;

    public override string ToString() => $"{Rank}{Suit}";
}
