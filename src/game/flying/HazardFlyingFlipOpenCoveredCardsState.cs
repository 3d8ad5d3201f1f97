/// <summary>
/// Decides, when a card is cleared, whether the flying cards move or the default flip logic runs at
/// once, and keeps the lists of covering and covered cards in step with the moves. Run hands a move
/// to the manager and remembers the default logic; when the flights are over, the manager calls
/// AfterFlyingCardsMovedUpdateCoveredCardsAndFlipUncoveredCards, which passes the covered cards
/// along the chain and runs that logic for the last flyer. An undo goes through
/// RemoveCardFromCurrentCoveredCardsThenAddToNewCoveredCards, one card at a time.
/// </summary>
public interface IHazardFlyingFlipOpenCoveredCardsState : IFlipOpenCoveredCardsState
{
    void AfterFlyingCardsMovedUpdateCoveredCardsAndFlipUncoveredCards(IHazardFlyingCardView[] flyingCards, ICardSnapshot clearedCardSnapshot);

    void RemoveCardFromCurrentCoveredCardsThenAddToNewCoveredCards(Card flyingCard, Card[] cards);
}

/// <summary>While flying cards are in the game, they cover the place of a cleared card again; what turns up is what the last of them has left.</summary>
public sealed class HazardFlyingFlipOpenCoveredCardsState(IHazardFlyingManager hazardFlyingManager, IHazardFlyingService hazardFlyingService)
    : IHazardFlyingFlipOpenCoveredCardsState
{
    private IHazardFlyingManager? _hazardFlyingManager = hazardFlyingManager;
    private Action<Card, bool>? _defaultFlipOpenLogic;

    public void Run(Card card, Action<Card, bool> defaultFlipOpenLogic)
    {
        _defaultFlipOpenLogic = defaultFlipOpenLogic;
        // A cleared flying card leaves the active ones first, so it does not count as one that
        // could take its own place.
        _hazardFlyingManager!.CardWasMatched(card);
        // Has to be worked out before the snapshot is taken, because taking it also deletes the
        // denial that CanFlyingCardMoveToDestinationCard looks up.
        var theyMove = hazardFlyingService.CanMoveFlyingCards && _hazardFlyingManager.AreThereActiveFlyingCards
            && hazardFlyingService.CanFlyingCardMoveToDestinationCard(card);
        var snapshot = hazardFlyingService.TryGetAndRemoveClearedCardSnapshot(card);
        if (theyMove && snapshot != null)
        {
            _hazardFlyingManager.MoveFlyingCards(snapshot);
            return;
        }
        defaultFlipOpenLogic(card, true);
        if (theyMove)
            HOKU.Error($"IFlipOpenCoveredCardsState.Run TryGetCardSnapShot returned null for card = {card.DebugName}", HOKU.Topic.HAZARD_FLYING_CARD);
    }

    /// <summary>
    /// A later call of the update after a move then skips the default logic; Run must not be called
    /// any more.
    /// </summary>
    public void ClearedFromStateMachine() => (_hazardFlyingManager, _defaultFlipOpenLogic) = (null, null);

    public void AfterFlyingCardsMovedUpdateCoveredCardsAndFlipUncoveredCards(IHazardFlyingCardView[] flyingCards, ICardSnapshot clearedCardSnapshot)
    {
        if (flyingCards.Length == 0)
        {
            HOKU.Error("An empty array should not be passed to IHazardFlyingFlipOpenCoveredCardsState.MovedFlyingCards!", HOKU.Topic.HAZARD_FLYING_CARD);
            return;
        }
        TakeFromCovered(clearedCardSnapshot.Card, clearedCardSnapshot.CardsCoveredByThisCard);
        // Told here about the cleared card, since the default logic below is given the last flying
        // card instead.
        Services.Of<IHiddenRewardManager>().CardCleared(clearedCardSnapshot.Card);
        var newlyCovered = clearedCardSnapshot.CardsCoveredByThisCard;
        // If the cleared card covered x, flyer F1 covered a and F2 covered b, then F1 now covers x
        // and F2 covers a. The default logic gets F2 while F2's own list still names b, so
        // SetCovered must come after it.
        foreach (var flyingCard in flyingCards)
        {
            var card = flyingCard.Card!;
            // A copy, because SetCovered empties the card's list and the next flyer still needs
            // the old contents.
            var before = flyingCard.LastCardsCoveredByThisCard = card.cardsCoveredByThisCard.ToArray();
            foreach (var covered in newlyCovered)
                Cover(covered, card);
            // Nobody has taken the last one's place.
            if (flyingCard == flyingCards[^1])
                _defaultFlipOpenLogic?.Invoke(card, false);
            else
                TakeFromCovered(card, before);
            SetCovered(card, newlyCovered);
            newlyCovered = before;
        }
    }

    public void RemoveCardFromCurrentCoveredCardsThenAddToNewCoveredCards(Card flyingCard, Card[] cards)
    {
        // Turns no card over; the undo has turned down what would lie open before the first card
        // flies back.
        TakeFromCovered(flyingCard, flyingCard.cardsCoveredByThisCard.ToArray());
        SetCovered(flyingCard, cards);
        foreach (var covered in cards)
            covered.cardsCoveringThisCard.Add(flyingCard);
    }

    /// <summary>When two places get free at once, the first flight may have left open what the second one covers.</summary>
    private static void Cover(Card covered, Card card)
    {
        if (covered.faceUp && covered.cardsCoveringThisCard.Count == 0)
        {
            covered.FlipToFaceDown();
            Lorvane.Inst!.PlayfieldCards().GetPlayableCards().Remove(covered);
        }
        covered.cardsCoveringThisCard.Add(card);
    }

    private static void TakeFromCovered(Card card, Card[] coveredCards)
    {
        // Changes the lists of the covered cards; the card's own list stays until SetCovered
        // replaces it.
        foreach (var covered in coveredCards)
            covered.cardsCoveringThisCard.Remove(card);
    }

    private static void SetCovered(Card card, Card[] coveredCards)
    {
        card.cardsCoveredByThisCard.Clear();
        card.cardsCoveredByThisCard.AddRange(coveredCards);
    }
}
