namespace CoreGame;

/// <summary>A pile of cards. It refers to cards that belong to the pools, so emptying it destroys none.</summary>
public abstract class CardsBase(int capacity)
{
    protected readonly FastList<Card> cards = new(capacity);

    /// <summary>The list itself.</summary>
    public FastList<Card> GetCards() => cards;

    public void ClearDeck() => cards.Clear();

    public bool AreEmpty() => cards.Count == 0;

    public bool AreNotEmpty() => cards.Count > 0;

    public bool OnlyOneCardLeft() => cards.Count == 1;

    public int NumberOfCardsLeft() => cards.Count;

    /// <summary>From index 0 on; it follows changes that are made meanwhile.</summary>
    public virtual IEnumerator<Card> GetEnumerator() => cards.GetEnumerator();

    public void AddCardToBottom(Card card) => cards.Insert(0, card);

    public virtual void AddCardToTop(Card card) => Add(card);

    public void Add(Card card) => cards.Add(card);

    public bool Contains(Card card) => cards.Contains(card);

    /// <summary>Moves the last card into the gap.</summary>
    public void RemoveFast(Card card) => cards.RemoveFast(card);

    public void RemoveCard(Card card) => cards.Remove(card);

    public bool Remove(Card card) => cards.Remove(card);
}
