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
[NotBuilt]
public class WastePileCards(WastePileType type) : CardsBase(64), IEnumerableWastePileBottomToTop
{
    public const int TOP_CARD_INDEX = 0;

    public WastePileType Type() => type;

    IEnumerator<Card> IEnumerableWastePileBottomToTop.GetEnumerator() => cards.Reverse().GetEnumerator();

    public Card? TopWasteCard() => null;

    public Card? RemoveAndReturnTopWasteCard() => null;

    public Card? SecondWasteCard() => null;

    public bool IsThereATopWastePileCard() => false;

    public bool IsEmptyOrOnlyOneLeft() => false;
}
