namespace SmartDealer;

/// <summary>Suit and rank of one card.</summary>
public readonly partial record struct CardValue(Card.Suit Suit, Card.FaceValue Rank)
{
    public CardValue(ICard card) : this(card.Suit, card.FaceValue)
    {
    }

    public static implicit operator CardValue(Card card) => new(card.suit, card.faceValue);
}
