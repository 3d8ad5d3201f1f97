/// <summary>Tells the flying cards what leaves the board, and what comes back.</summary>
public interface IHazardFlyingService
{
    /// <summary>
    /// True while fewer than two announced cards are outstanding.
    /// </summary>
    bool CanMoveFlyingCards { get; }

    void CardClearedFromPF(Card card);

    bool CanFlyingCardMoveToDestinationCard(Card card);

    /// <summary>
    /// Also forgets a denial, so ask CanFlyingCardMoveToDestinationCard before.
    /// </summary>
    ICardSnapshot? TryGetAndRemoveClearedCardSnapshot(Card card);

    void ClearedUndoCollection();

    void SubscribeToClearedUndoCollection(Action action);

    void UnsubscribeToClearedUndoCollection(Action action);

    void UndoPlayFieldCard(Card card);

    void SubscribeToUndoPlayFieldCard(Action<Card> action);

    void UnsubscribeToUndoPlayFieldCard(Action<Card> action);

    void GameEnded();

    void SubscribeToGameEnded(Action action);

    void UnsubscribeToGameEnded(Action action);

    void CheckIfBoosterWillClearMultipleCards(PowerUp.PowerUpType boosterType, IReadOnlyList<Card> cards);

    /// <summary>
    /// Adds to what is outstanding. After 3, the first two cleared cards are denied and the third,
    /// at a count of 1, may leave its place.
    /// </summary>
    void AboutToStartClearingMultiplePFCards(int count);

    void OnPfCardHitButNotCleared(Card card);

    void OnUnableToClearExpectedNumberOfPfCards(int count);
}
