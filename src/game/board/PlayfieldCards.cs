/*
 * Keeps the cards on the board in two lists: all of them, and those that can be played. A playable
 * card has to be in both, so adding and removing go through the methods here, which keep the lists
 * in step. Whoever uncovers a card has to report it, as nothing here works that out.
 */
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
public class PlayfieldCards : IEnumerablePlayfieldAllCards, IEnumeratorPlayfieldPlayableCards
{
    private readonly PlayfieldAllCards allCards = new();
    private readonly PlayfieldPlayableCards playableCards = new();

    public FastList<Card> GetPlayableCards() => playableCards.GetCards();

    public FastList<Card> GetAllCards() => allCards.GetCards();

    /// <summary>
    /// Both lists are offered under the same method name, so the interface that a caller holds
    /// decides which one it walks.
    /// </summary>
    IEnumerator<Card> IEnumerablePlayfieldAllCards.GetEnumerator() => allCards.GetEnumerator();

    IEnumerator<Card> IEnumeratorPlayfieldPlayableCards.GetEnumerator() => playableCards.GetEnumerator();

    public void AddCardToPlayField(Card card, bool isUncovered)
    {
        allCards.Add(card);
        if (isUncovered)
            playableCards.Add(card);
    }

    public void AddCardToPlayablePlayField(Card card)
    {
        // A card that was dealt covered is in allCards already and must not be counted twice. The
        // playable list isn't checked, so call this once per uncovering.
        if (!allCards.Contains(card))
            allCards.Add(card);
        playableCards.Add(card);
    }

    public void RemoveCardFromPlayFied(Card card)
    {
        // The last playable card takes the free place, so the order of this list changes.
        playableCards.RemoveFast(card);
        allCards.RemoveCard(card);
    }

    public void ClearDeck()
    {
        allCards.ClearDeck();
        playableCards.ClearDeck();
    }

    public bool NoPlayableCards() => playableCards.AreEmpty();

    public bool PlayableCardsStillExist() => playableCards.AreNotEmpty();

    public bool AreCardsCovered()
    {
        var cards = GetAllCards();
        for (var i = 0; i < cards.Count; i++)
            if (cards[i].cardsCoveringThisCard.Count > 0)
                return true;
        return false;
    }

    public int NumberOfCardsLeft() => allCards.NumberOfCardsLeft();

    public bool PlayfieldIsEmpty() => allCards.AreEmpty();

    public bool PlayfieldIsNotEmpty() => allCards.AreNotEmpty();

    public bool PlayfieldContains(Card card) => allCards.Contains(card);
}
