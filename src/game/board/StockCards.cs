namespace CoreGame;

/// <summary>The stock. Its last element is turned next; its first one is the last that it gives.</summary>
public class StockCards() : CardsBase(32)
{
    public Card? NextStockCard() => cards[cards.Count - 1];

    public Card? FinalStockCard() => cards[0];

    public void RemoveFinalCard() => cards.RemoveAt(0);

    public bool NextStockCardExists() => AreNotEmpty() && NextStockCard().Exists();
}

public static class StockCardManager
{
    /// <summary>Such a card has not received its value yet.</summary>
    public static bool CardIsUnassigned(Card? stockCard) =>
        stockCard.Exists() && stockCard.suit == Card.Suit.None && stockCard.cardType.IsNumberedCard();
}
