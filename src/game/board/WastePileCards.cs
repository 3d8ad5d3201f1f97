/*
 * Keeps a waste pile with its top at index 0, the reverse of the stock, whose next card is the
 * last element. AddCardToTop therefore inserts at the front, while the inherited Add puts a card
 * beneath all others.
 */
namespace CoreGame;

public enum WastePileType
{
    PRIMARY = 0,
    SECONDARY = 1,
}

public interface IEnumerableWastePileBottomToTop
{
    IEnumerator<Card> GetEnumerator();
}

/// <summary>A waste pile. Its top is the element at index 0.</summary>
public class WastePileCards(WastePileType type) : CardsBase(64), IEnumerableWastePileBottomToTop
{
    public const int TOP_CARD_INDEX = 0;

    public WastePileType Type() => type;

    /// <summary>
    /// The inherited enumerator runs from the top down; only through this interface does a loop
    /// start at the bottom.
    /// </summary>
    IEnumerator<Card> IEnumerableWastePileBottomToTop.GetEnumerator()
    {
        for (var i = cards.Count - 1; i >= TOP_CARD_INDEX; i--)
            yield return cards[i];
    }

    public override void AddCardToTop(Card card) => cards.Insert(TOP_CARD_INDEX, card);

    /// <summary>
    /// An empty pile logs an error as well as giving null, so check AreNotEmpty first where that is
    /// a normal case.
    /// </summary>
    public Card? TopWasteCard()
    {
        if (AreNotEmpty() && cards[TOP_CARD_INDEX] is { } top && top.Exists())
            return top;
        HOKU.Error("WastePileCards - TopWasteCard returning a null Top Card - This is more than likely causing a soft lock",
            HOKU.Topic.SOLITAIRE_GAME);
        return null;
    }

    public Card? RemoveAndReturnTopWasteCard()
    {
        var top = TopWasteCard();
        if (top is not null)
            RemoveCard(top);
        return top;
    }

    /// <summary>
    /// Null for fewer than two cards, without an error.
    /// </summary>
    public Card? SecondWasteCard() => IsEmptyOrOnlyOneLeft() ? null : cards[TOP_CARD_INDEX + 1];

    public bool IsThereATopWastePileCard()
    {
        if (AreEmpty())
            return false;
        if (cards[TOP_CARD_INDEX].Exists())
            return true;
        HOKU.Error("WastePileCards has a null Top Card", HOKU.Topic.SOLITAIRE_GAME);
        return false;
    }

    public bool IsEmptyOrOnlyOneLeft() => cards.Count < 2;
}
