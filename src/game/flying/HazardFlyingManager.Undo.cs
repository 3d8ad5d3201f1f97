using System.Collections;

/// <summary>The way back of the flying cards when the clear that moved them is undone.</summary>
public sealed partial class HazardFlyingManager
{
    /// <summary>For each move where the flying cards were, null for one that stayed, and last the cleared card.</summary>
    private readonly Stack<ICardSnapshot?[]> _allUndoSnapshots = [];

    private CoroutineHandle? _undoMove;

    private void OnUndoPlayFieldCard(Card card)
    {
        if (AreThereActiveFlyingCards)
            _updateMgr.StartSequence(ref _undoMove, DoUndoMove(card));
        if (card.cardType == Card.CardType.HazardFlyingCard && card.hazardFlyingCard is { } flyingCard)
            AddFlyingCard(flyingCard);
    }

    private IEnumerator DoUndoMove(Card undone)
    {
        if (!_allUndoSnapshots.TryPeek(out var record) || record[^1]!.Card != undone)
            yield break;
        // A card played now would leave from a place on the way.
        yield return WithInputOff();
        _allUndoSnapshots.Pop();
        ICardSnapshot[] flown = [.. record[..^1].OfType<ICardSnapshot>().Reverse()];
        if (flown.Length > 0)
            TurnDownUncovered(flown[0].CardsCoveredByThisCard);
        foreach (var before in flown)
        {
            var (card, place) = (before.Card, before.Card.root);
            yield return FlyCard(card.hazardFlyingCard!, place.LocalPosition, before.LocalPosition, place.LocalRotation, before.LocalRotation);
            _hazardFlyingFlipOpenCoveredCardsState.RemoveCardFromCurrentCoveredCardsThenAddToNewCoveredCards(card, before.CardsCoveredByThisCard);
        }
    }

    private static void TurnDownUncovered(Card[] cards)
    {
        var playable = Lorvane.Inst!.PlayfieldCards().GetPlayableCards();
        foreach (var card in cards)
            if (card.cardsCoveringThisCard.Count == 0)
            {
                card.FlipToFaceDown();
                playable.Remove(card);
            }
    }
}
