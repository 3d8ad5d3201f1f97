/// <summary>Counts the cards cleared in the current game.</summary>
public interface ICardsCleared
{
    event Action<IInGameCard> OnCardCleared;

    void GameStarted();

    void Record(IInGameCard card);

    int GetNumClearedForProgressType(GoalSpecialEventData.ProgressType progressType);

    int GetNumClearedForSuit(Card.Suit suit);

    int GetNumClearedForFaceValue(Card.FaceValue faceValue);

    int GetNumClearedForCardType(Card.CardType cardType);

    int GetNumClearedFaceCards();
}
