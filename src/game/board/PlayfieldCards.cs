namespace CoreGame;

public class PlayfieldAllCards() : CardsBase(64);

public class PlayfieldPlayableCards() : CardsBase(32);

public interface IEnumerablePlayfieldAllCards
{
    IEnumerator<Card> GetEnumerator();
}

public interface IEnumeratorPlayfieldPlayableCards
{
    IEnumerator<Card> GetEnumerator();
}

/// <summary>The cards of the layout that are still on the board, and those of them that can be played.</summary>
[NotBuilt]
public class PlayfieldCards : IEnumerablePlayfieldAllCards, IEnumeratorPlayfieldPlayableCards
{
    private readonly PlayfieldAllCards allCards = new();
    private readonly PlayfieldPlayableCards playableCards = new();

    public FastList<Card> GetPlayableCards() => playableCards.GetCards();

    public FastList<Card> GetAllCards() => allCards.GetCards();

    IEnumerator<Card> IEnumerablePlayfieldAllCards.GetEnumerator() => allCards.GetEnumerator();

    IEnumerator<Card> IEnumeratorPlayfieldPlayableCards.GetEnumerator() => playableCards.GetEnumerator();

    public void AddCardToPlayField(Card card, bool isUncovered)
    {
    }

    public void AddCardToPlayablePlayField(Card card)
    {
    }

    public void RemoveCardFromPlayFied(Card card)
    {
    }

    public bool NoPlayableCards() => false;

    public bool PlayableCardsStillExist() => false;

    public int NumberOfCardsLeft() => 0;

    public bool PlayfieldIsEmpty() => false;

    public bool PlayfieldIsNotEmpty() => false;

    public bool PlayfieldContains(Card card) => false;
}
