/// <summary>
/// Keeps the place of every card that leaves the board, for the flying cards to take. Of several cards that go at once only the last leaves
/// its place to them.
/// </summary>
public sealed class HazardFlyingService : IHazardFlyingService
{
    private readonly Dictionary<Card, ICardSnapshot> clearedCards = new(64);
    private readonly HashSet<Card> clearedCardsDeniedFlyingCardMovement = new(64);

    /// <summary>How many board cards one action is still about to clear or hit.</summary>
    private int remainingPFCardsToBeHitOrClearedInARow;

    private event Action? OnGameEnded;

    private event Action<Card>? OnUndoPlayFieldCard;

    private event Action? OnClearedUndoCollection;

    public bool CanMoveFlyingCards => remainingPFCardsToBeHitOrClearedInARow < 2;

    public void CardClearedFromPF(Card card)
    {
        if (clearedCards.ContainsKey(card) || clearedCardsDeniedFlyingCardMovement.Contains(card))
            return;
        if (CanMoveFlyingCards && card.cardType.IsHazardFlyingCardDestination())
            clearedCards.Add(card, new CardSnapshot(card, card.root.LocalPosition, card.root.LocalRotation, card.cardsCoveredByThisCard.ToArray()));
        else
            clearedCardsDeniedFlyingCardMovement.Add(card);
        CountDown(1);
    }

    public bool CanFlyingCardMoveToDestinationCard(Card card) => !clearedCardsDeniedFlyingCardMovement.Contains(card);

    public ICardSnapshot? TryGetAndRemoveClearedCardSnapshot(Card card)
    {
        clearedCardsDeniedFlyingCardMovement.Remove(card);
        return clearedCards.Remove(card, out var snapshot) ? snapshot : null;
    }

    public void ClearedUndoCollection() => OnClearedUndoCollection?.Invoke();

    public void SubscribeToClearedUndoCollection(Action action) => OnClearedUndoCollection += action;

    public void UnsubscribeToClearedUndoCollection(Action action) => OnClearedUndoCollection -= action;

    public void UndoPlayFieldCard(Card card)
    {
        // It will leave the board anew, perhaps from below other cards.
        TryGetAndRemoveClearedCardSnapshot(card);
        OnUndoPlayFieldCard?.Invoke(card);
    }

    public void SubscribeToUndoPlayFieldCard(Action<Card> action) => OnUndoPlayFieldCard += action;

    public void UnsubscribeToUndoPlayFieldCard(Action<Card> action) => OnUndoPlayFieldCard -= action;

    public void GameEnded()
    {
        OnGameEnded?.Invoke();
        clearedCards.Clear();
        clearedCardsDeniedFlyingCardMovement.Clear();
        remainingPFCardsToBeHitOrClearedInARow = 0;
    }

    public void SubscribeToGameEnded(Action action) => OnGameEnded += action;

    public void UnsubscribeToGameEnded(Action action) => OnGameEnded -= action;

    /// <summary>A card that is freed from its trap stays.</summary>
    public void CheckIfBoosterWillClearMultipleCards(PowerUp.PowerUpType boosterType, IReadOnlyList<Card> cards)
    {
        var hazards = HazardCures.HazardsOf(boosterType);
        AboutToStartClearingMultiplePFCards(cards.Count(card => card.cardType != Card.CardType.HazardTrap && hazards.Contains(card.cardType)));
    }

    public void AboutToStartClearingMultiplePFCards(int count) => remainingPFCardsToBeHitOrClearedInARow += Math.Max(count, 0);

    public void OnPfCardHitButNotCleared(Card card) => CountDown(1);

    public void OnUnableToClearExpectedNumberOfPfCards(int count) => CountDown(Math.Max(count, 0));

    private void CountDown(int cards) =>
        remainingPFCardsToBeHitOrClearedInARow = Math.Max(remainingPFCardsToBeHitOrClearedInARow - cards, 0);
}
