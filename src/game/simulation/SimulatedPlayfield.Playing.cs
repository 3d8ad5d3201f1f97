using static Card;

namespace Simulation;

/// <summary>One game, from the deal to its end.</summary>
public sealed partial class SimulatedPlayfield
{
    private void CreateActiveStateFromInitialState()
    {
        ResetAll(initialStockCards);
        ResetAll(initialPfCards);
        ResetAll(initialWasteTop);
        foreach (var pile in initialWastePiles)
            ResetAll(pile);
        StartScoring();
        boomerang.Reset();
        simModifier?.OnBeforeRunEachSimulation(this);
        LayOutCards();

        dealer.CreateNewDeck();
        foreach (var card in uprightPfCards)
            if (card.NeedsFaceValueAssigned)
                AssignFaceValue(card);
        foreach (var card in activeWasteCards)
            if (card != null)
                SimulateFlippingStockOrWasteCardUpright(card);
    }

    private void LayOutCards()
    {
        remainingStockCards.Clear();
        for (var i = initialRemovedStockCount; i < initialStockCards.Length; i++)
            remainingStockCards.Add(initialStockCards[i]);
        remainingPfCardsInitialized = false;
        remainingPfCount = initialPfCards.Length;
        uprightPfCards.Clear();
        foreach (var card in initialPfCards)
            if (card.coveredBy.Count == 0)
                uprightPfCards.Add(card);
            else
                card.listIndex = -1;
        activeWasteCards.Clear();
        activeWasteCards.AddRange(initialWasteTop);
        for (var i = 0; i < coveredWastePiles.Length; i++)
        {
            coveredWastePiles[i].Clear();
            foreach (var card in initialWastePiles[i])
                if (!activeWasteCards.Contains(card))
                    coveredWastePiles[i].Add(card);
        }
    }

    private static void ResetAll(SimulatedCard?[] cards)
    {
        foreach (var card in cards)
            card?.ResetState();
    }

    private void SimulatePlayingUntilGameEnd()
    {
        for (var i = 0; i < InfiniteLoopDetectionThreshold; i++)
        {
            ProcessAnySpecialStockCardsThatCameUp();
            SimulatePlayingCardsUntilNeedToFlipStock();
            if (remainingPfCount == 0 || remainingStockCards.Count == 0)
                return;
            SimulateDrawingStockCard();
        }
        throw new InvalidOperationException("infinite loop in SimulatePlayingUntilGameEnd");
    }

    private void SimulatePlayingCardsUntilNeedToFlipStock()
    {
        for (var i = 0; i < InfiniteLoopDetectionThreshold; i++)
        {
            if (!player.TryPickNextCardToPlay(out var match))
                return;
            if (!TryThrowBoomerang(match))
                Play(match);
            PassTurn();
        }
        throw new InvalidOperationException("infinite loop in SimulatePlayingCardsUntilNeedToFlipStock");
    }

    private void SimulateDrawingStockCard()
    {
        if (remainingStockCards.Count == 0)
            throw new InvalidOperationException("stock already empty");
        for (var i = 0; i < cardsPerTurn && remainingStockCards.Count > 0; i++)
            DrawCard();
        boomerang.UpdateProgressFromStreakReset();
        if (levelHasAnyVoodooCards)
            ChangeVoodooCards();
        PassTurn();
        activeStreakCount = 0;
        activeStreakMeterCount = prevStreakMeterMilestone;
    }

    private void DrawCard()
    {
        for (var i = activeWasteCards.Count - 1; i >= 0; i--)
            if (activeWasteCards[i] == null)
                activeWasteCards.RemoveAt(i);
        if (activeWasteCards.Count > 0 && activeWasteCards.Count >= initialWastePiles.Length)
            coveredWastePiles[0].Add(TakeLast(activeWasteCards)!);
        var drawn = TakeLast(remainingStockCards);
        activeWasteCards.Insert(0, drawn);
        SimulateFlippingStockOrWasteCardUpright(drawn);
    }

    private void Play(CardMatch match) => SimulateClearingCardFromPlayfield(match.playfieldCard, match.wasteCard, match.wastepileIndex);

    private void PassTurn()
    {
        activeNumTurns++;
        if (levelHasAnyTimedCards)
            SimulateOneTurnOfTimePassingForCards();
    }

    private void SimulateClearingCardFromPlayfield(SimulatedCard card, SimulatedCard attacker, int pile = CardMatch.UnknownWastePile)
    {
        if (!SimulateTryRemoveCardFromPlayfield(card))
            return;
        CountForStreak(card);
        if (pile == CardMatch.UnknownWastePile)
            pile = activeWasteCards.IndexOf(attacker);
        if (pile != CardMatch.NoWastePile)
        {
            SimulateMovingFromPlayfieldToWastePile(card, pile);
            FlipUpAnyUncoveredCardsUnderneath(card);
            if (card.cardType != CardType.Normal)
                SimulateClearedSpecialCardAfterEffect(card, attacker);
            return;
        }
        FlipUpAnyUncoveredCardsUnderneath(card);
        // What acts from the stock, or has left already, lies on nothing.
        if (attacker.listIndex >= 0 && SimulateTryRemoveCardFromPlayfield(attacker))
            FlipUpAnyUncoveredCardsUnderneath(attacker);
    }

    private bool SimulateTryRemoveCardFromPlayfield(SimulatedCard card)
    {
        var actsAtOnce = ActsAtOnce(card);
        if (!actsAtOnce && !uprightPfCards.Remove(card))
            return false;
        if (!actsAtOnce)
            card.ClearCard();
        remainingPfCount--;
        if (remainingPfCardsInitialized)
            remainingPfCards.Remove(card);
        return !actsAtOnce;
    }

    /// <summary>These two act without ever lying face up.</summary>
    private static bool ActsAtOnce(SimulatedCard card) => card.cardType is CardType.MokuRed or CardType.MokuBlack;

    /// <summary>What cannot lie on the waste uses up the card that took it.</summary>
    private void SimulateMovingFromPlayfieldToWastePile(SimulatedCard card, int pile)
    {
        var covered = coveredWastePiles[pile];
        var before = activeWasteCards[pile];
        if (!card.IsAllowedInWastePile)
            activeWasteCards[pile] = covered.Count > 0 ? TakeLast(covered) : null;
        else
        {
            activeWasteCards[pile] = card;
            if (before != null)
                covered.Add(before);
        }
    }

    private void FlipUpAnyUncoveredCardsUnderneath(SimulatedCard card)
    {
        List<SimulatedCard>? acting = null;
        var uncovered = levelHasAnyFlyingCards ? CoverByFlyingCards(card) : card.covers;
        foreach (var covered in uncovered)
        {
            covered.numCoverersCleared++;
            if (!covered.IsFaceUpInActiveSimulation())
                continue;
            SimulateFlippingPlayfieldCardUpright(covered);
            if (covered.cardType != CardType.MokuWild && covered.cardType.IsMokuCard())
                (acting ??= []).Add(covered);
        }
        if (acting == null)
            return;
        foreach (var moku in acting)
        {
            SimulateMokuCard(moku, moku.cardType);
            SimulateClearingCardFromPlayfieldWithoutStreaks(moku, moku);
            if (ActsAtOnce(moku))
                FlipUpAnyUncoveredCardsUnderneath(moku);
        }
    }

    private void SimulateFlippingPlayfieldCardUpright(SimulatedCard card)
    {
        if (ActsAtOnce(card))
            return;
        uprightPfCards.Add(card);
        if (card.NeedsFaceValueAssigned)
            AssignFaceValue(card);
    }

    private void SimulateFlippingStockOrWasteCardUpright(SimulatedCard card)
    {
        if (!card.NeedsFaceValueAssigned)
            return;
        var value = dealer.DealStockCard();
        card.AssignFaceValueToUnassignedCard(value.Rank, value.Suit);
        DealSecondValue(card);
    }

    private void AssignFaceValue(SimulatedCard card)
    {
        var value = dealer.DealPlayfieldCard();
        card.AssignFaceValueToUnassignedCard(value.Rank, value.Suit);
        if (card.cardType == CardType.HazardTrap)
            card.covers[0].AssignFaceValueToUnassignedCard(value.Rank, value.Suit);
        DealSecondValue(card);
    }

    private void DealSecondValue(SimulatedCard card)
    {
        if (card.cardType == CardType.SplitCard)
            (card.altSuit, card.altRank) = dealer.DealPlayfieldCard();
    }

    private static T TakeLast<T>(List<T> cards)
    {
        var last = cards[^1];
        cards.RemoveAt(cards.Count - 1);
        return last;
    }
}
