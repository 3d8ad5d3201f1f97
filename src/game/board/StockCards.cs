namespace CoreGame;

/// <summary>The stock. Its last element is turned next; its first one is the last that it gives.</summary>
[NotBuilt]
public class StockCards() : CardsBase(32)
{
    public Card? NextStockCard() => null;

    public Card? FinalStockCard() => null;

    public void RemoveFinalCard()
    {
    }

    public bool NextStockCardExists() => false;
}

[NotBuilt]
public static class StockCardManager
{
    public static bool CardIsUnassigned(Card? stockCard) => false;
}
