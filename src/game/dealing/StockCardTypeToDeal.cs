/// <summary>One place of a stock that is to be dealt.</summary>
public class StockCardTypeToDeal
{
    public enum StockCardSource
    {
        Playfield = 0,
        PowerStreak = 1,
    }

    public Card.CardType type;
    public Card.FaceValue faceValue;
    public Card.Suit suit;
    public StockCardSource source;
    public BenefitType sourceBenefit;
}
