namespace LorvaneGame.FTUE;

/// <summary>Points at the card that the player should touch, until the player has.</summary>
public interface ICardHighlighter
{
    CoroutineHandle ShowCardHighlighter(TutorialArrowType type);
}

public enum TutorialArrowType
{
    PlayablePFCards,
    StockCards,
    WildCard,
    PlusSign,
    Deal,
    Undo,
    TopCards,
    PlayablePFCardsNoArrow,
}
