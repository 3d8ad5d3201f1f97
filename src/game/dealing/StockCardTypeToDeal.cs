/// <summary>One place of a stock that is to be dealt. Without a rank, its value is decided when the card is seen.</summary>
public class StockCardTypeToDeal
{
    public Card.CardType type;
    public Card.FaceValue faceValue;
    public Card.Suit suit;
    public StockCardSource source;
    public BenefitType sourceBenefit;

    public StockCardTypeToDeal()
    {
    }

    public StockCardTypeToDeal(Card.CardType type, Card.FaceValue faceValue, Card.Suit suit) =>
        (this.type, this.faceValue, this.suit) = (type, faceValue, suit);

    public enum StockCardSource
    {
        Playfield = 0,
        PowerStreak = 1,
    }

    public override string ToString() => $"{type} {faceValue} {suit} {source} {sourceBenefit}";
}
