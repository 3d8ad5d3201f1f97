/*
 * Tallies the cards cleared in a game by suit, rank and card type, plus a total. All tallies share
 * one dictionary, kept apart by the prefix of their keys; Record writes and the getters read
 * through the same key methods, so both sides agree. GameStarted empties everything, and Record
 * must be called once for each cleared card.
 */
using static Card;

/// <summary>Counts from the start of one game to the start of the next, so that the counts can still be read when a game is over.</summary>
public class CardsCleared : ICardsCleared
{
    private Dictionary<string, int> _cardsCleared = [];
    private int _totalCardsCleared;

    public event Action<IInGameCard>? OnCardCleared;

    public void GameStarted() => ResetData();

    public void ResetData() => (_cardsCleared, _totalCardsCleared) = ([], 0);

    public void Record(IInGameCard card)
    {
        // Listeners are told before anything is counted, so one that reads the counts does not yet
        // find this card in them.
        SendCardClearedEvent(card);
        // A card with two suits or two ranks counts under each, while the total grows by one. The
        // suits can therefore add up to more than the total.
        foreach (var suit in card.Suits())
            AddToCardsCleared(GetKeyForSuit(suit));
        foreach (var faceValue in card.FaceValues())
            AddToCardsCleared(GetKeyForFaceValue(faceValue));
        AddToCardsCleared(GetKeyForCardType(card.CardType));
        _totalCardsCleared++;
    }

    /// <summary>
    /// Progress types that do not count cards here give 0 instead of throwing.
    /// </summary>
    public int GetNumClearedForProgressType(GoalSpecialEventData.ProgressType progressType) => progressType switch
    {
        GoalSpecialEventData.ProgressType.COLLECT_HEARTS => GetNumClearedForSuit(Suit.Heart),
        GoalSpecialEventData.ProgressType.COLLECT_CLUBS => GetNumClearedForSuit(Suit.Club),
        GoalSpecialEventData.ProgressType.COLLECT_DIAMONDS => GetNumClearedForSuit(Suit.Diamond),
        GoalSpecialEventData.ProgressType.COLLECT_SPADES => GetNumClearedForSuit(Suit.Spade),
        GoalSpecialEventData.ProgressType.CLEAR_CARD => _totalCardsCleared,
        GoalSpecialEventData.ProgressType.CLEAR_ACE => GetNumClearedForFaceValue(FaceValue.Ace),
        GoalSpecialEventData.ProgressType.CLEAR_KING => GetNumClearedForFaceValue(FaceValue.King),
        GoalSpecialEventData.ProgressType.CLEAR_QUEEN => GetNumClearedForFaceValue(FaceValue.Queen),
        GoalSpecialEventData.ProgressType.CLEAR_JACK => GetNumClearedForFaceValue(FaceValue.Jack),
        _ => 0,
    };

    public int GetNumClearedForSuit(Suit suit) => GetNumClearedForKey(GetKeyForSuit(suit));

    public int GetNumClearedForFaceValue(FaceValue faceValue) => GetNumClearedForKey(GetKeyForFaceValue(faceValue));

    public int GetNumClearedForCardType(CardType cardType) => GetNumClearedForKey(GetKeyForCardType(cardType));

    /// <summary>The ace counts as one of them.</summary>
    public int GetNumClearedFaceCards() =>
        GetNumClearedForFaceValue(FaceValue.Jack) + GetNumClearedForFaceValue(FaceValue.Queen)
        + GetNumClearedForFaceValue(FaceValue.King) + GetNumClearedForFaceValue(FaceValue.Ace);

    /// <summary>
    /// A key that was never counted gives 0, so nothing has to be filled in at the start of a game.
    /// </summary>
    public int GetNumClearedForKey(string key) => _cardsCleared.GetValueOrDefault(key);

    /// <summary>
    /// The prefix keeps equally named members of different enums from sharing a count; hearts, for
    /// example, are kept under suit_Heart.
    /// </summary>
    public string GetKeyForSuit(Suit suit) => $"suit_{suit}";

    public string GetKeyForFaceValue(FaceValue faceValue) => $"fv_{faceValue}";

    public string GetKeyForCardType(CardType cardType) => $"cardType_{cardType}";

    public void AddToCardsCleared(string key) => _cardsCleared[key] = GetNumClearedForKey(key) + 1;

    private void SendCardClearedEvent(IInGameCard card)
    {
        // A listener that throws must not cost the card its count, so the exception is logged and
        // Record goes on. Listeners after the failing one are not called for this card.
        try
        {
            OnCardCleared?.Invoke(card);
        }
        catch (Exception e)
        {
            HOKU.Error("Exception in CardsCleared.SendCardClearedEvent", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }
}
