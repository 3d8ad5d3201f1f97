namespace CoreGame;

/// <summary>A pile of cards. It refers to cards that belong to the pools, so emptying it destroys none.</summary>
[NotBuilt]
public abstract class CardsBase(int capacity)
{
    protected readonly FastList<Card> cards = new(capacity);

    public FastList<Card> GetCards() => cards;

    public void ClearDeck()
    {
    }

    public bool AreEmpty() => false;

    public bool AreNotEmpty() => false;

    public bool OnlyOneCardLeft() => false;

    public int NumberOfCardsLeft() => 0;

    public virtual IEnumerator<Card> GetEnumerator() => default!;

    public void AddCardToBottom(Card card)
    {
    }

    public virtual void AddCardToTop(Card card)
    {
    }

    public void Add(Card card)
    {
    }

    public bool Contains(Card card) => false;

    public void RemoveFast(Card card)
    {
    }

    public void RemoveCard(Card card)
    {
    }

    public bool Remove(Card card) => false;
}
