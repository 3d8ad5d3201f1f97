/*
 * Carries out what special cards and hazards do in a simulated game. Moku cards that come up on
 * the waste go through SimulateMokuCard, and hazards that have just been cleared through
 * SimulateClearedSpecialCardAfterEffect. Where an effect takes a card of its choice,
 * ClearByOwnChoice asks the chooser and plays the match it finds. Hazards that depend on time are
 * moved on a turn at a time, with their count kept in the card's stateCountdown. The effects
 * change the same stock, waste and upright cards that the player sees, so lists may shift while an
 * effect runs.
 */
using static Card;

namespace Simulation;

/// <summary>Special cards and hazards by simple rules that count turns instead of seconds.</summary>
public sealed partial class SimulatedPlayfield
{
    private const int DynamiteTurns = 25;
    private const int FirstWaveTurnsInTheOpen = 5;
    private const int FirstWaveTurnsUncovered = 3;
    private const int NextWaveTurns = 8;
    private const int VolcanoCards = 5;

    private void ProcessAnySpecialStockCardsThatCameUp()
    {
        for (var pile = 0; pile < activeWasteCards.Count; pile++)
        {
            if (activeWasteCards[pile] is not { } card || !card.cardType.IsMokuCard())
                continue;
            // The place is emptied before the effect runs, so that nothing the effect sets off
            // finds the moku card on the waste.
            activeWasteCards[pile] = null;
            SimulateMokuCard(card, card.cardType);
            // Fire gives the pile back the card it had covered; after other moku cards the place
            // is not refilled here.
            if (card.cardType == CardType.MokuFire && coveredWastePiles[pile].Count > 0)
                activeWasteCards[pile] = TakeLast(coveredWastePiles[pile]);
        }
    }

    private void SimulateMokuCard(SimulatedCard card, CardType type)
    {
        switch (type)
        {
            case CardType.MokuRed:
                ClearColor(card, ColorType.Red);
                break;
            case CardType.MokuBlack:
                ClearColor(card, ColorType.Black);
                break;
            case CardType.MokuBlossom or CardType.MokuPlus3:
                ReuseCards(3);
                break;
            case CardType.MokuPlus5:
                ReuseCards(5);
                break;
            // Takes up to five cards, but stops when only the volcano itself is left. On the table
            // with three others, remainingPfCount starts at 4 and own is 1, so three cards go.
            // Finding no card before that is an error, which SimulateSingle records as a broken
            // game.
            case CardType.MokuVolcano:
                // One that lies on the table leaves it last.
                var own = uprightPfCards.Contains(card) ? 1 : 0;
                for (var i = 0; i < VolcanoCards && remainingPfCount > own; i++)
                    if (!ClearByOwnChoice(card))
                        throw new InvalidOperationException($"{type} could cause freeze!");
                break;
            case CardType.MokuFire:
                Thaw();
                break;
            case CardType.MokuCoins:
                PayBonusCard();
                break;
        }
    }

    private void ClearColor(SimulatedCard moku, ColorType color)
    {
        // A copy, because clearing changes uprightPfCards. Cards that are uncovered on the way are
        // not in it and stay, even in the right colour.
        SimulatedCard[] cleared = [.. uprightPfCards.Where(card => card.GetCardColorType() == color)];
        for (var i = cleared.Length - 1; i >= 0; i--)
            SimulateClearingCardFromPlayfield(cleared[i], moku, 0);
    }

    private void Thaw()
    {
        // Ice that is still covered is not in this list and stays frozen.
        foreach (var card in uprightPfCards)
            if (card.cardType == CardType.HazardIce)
            {
                card.cardType = CardType.Normal;
                card.stateFlags |= SimulatedCard.Flags.Thawed;
            }
    }

    private bool ClearByOwnChoice(SimulatedCard actingCard)
    {
        // The chooser was built on this one-slot list, so the card put here is the one it finds a
        // partner for.
        activeSpecialCardForChooser[0] = actingCard;
        var found = chooser.TryPickNextCardToPlay(out var match);
        if (found)
            Play(match);
        return found;
    }

    /// <summary>Puts plain cards from below the waste under the stock, and new ones where there are too few.</summary>
    private void ReuseCards(int count)
    {
        if (doNotAddExtraStockCards)
            return;
        // Goes through each pile from its bottom. For a count of 5 with three plain cards in the
        // piles, those three move and two new ones are made.
        foreach (var pile in coveredWastePiles)
            for (var i = 0; i < pile.Count && count > 0; i++)
                if (pile[i].cardType == CardType.Normal)
                {
                    Reuse(pile[i]);
                    // Removing shifts the next card into this place, so the index steps back in
                    // order not to skip it.
                    pile.RemoveAt(i--);
                    count--;
                }
        for (; count > 0; count--)
            Reuse(new SimulatedCard());

        void Reuse(SimulatedCard card)
        {
            card.ResetState();
            // Index 0 is the bottom of the stock; TakeLast takes from the other end.
            remainingStockCards.Insert(0, card);
        }
    }

    private void SimulateClearedSpecialCardAfterEffect(SimulatedCard card, SimulatedCard attacker)
    {
        switch (card.cardType)
        {
            case CardType.HazardTrap when attacker.cardType == CardType.MokuGolden:
                SimulateClearingCardFromPlayfieldWithoutStreaks(card.covers[0], attacker);
                break;
            // The second half: what hatches takes a card with it.
            case CardType.HazardDinoEgg when card.rank == FaceValue.Two:
                ClearByOwnChoice(card);
                break;
            // The card that took the first part is used up, so the others don't follow by themselves.
            case CardType.HazardCrystal when attacker.rank == FaceValue.Joker:
                // Searches afresh after each part, because clearing one reorders the list. The
                // loop ends only if each clearing removes its part from the upright cards.
                while (uprightPfCards.Find(other => other.origIndex == card.origIndex) is { } part)
                    SimulateClearingCardFromPlayfieldWithoutStreaks(part, attacker);
                break;
        }
    }

    private void SimulateClearingCardFromPlayfieldWithoutStreaks(SimulatedCard card, SimulatedCard attacker)
    {
        // The earlier value is kept because these calls can nest: an inner one must not switch
        // streaks on again for the outer. The finally matters because SimulateSingle catches
        // errors and plays on, and StartScoring doesn't reset this flag.
        var before = temporarilyDisableStreaks;
        temporarilyDisableStreaks = true;
        try
        {
            SimulateClearingCardFromPlayfield(card, attacker);
        }
        finally
        {
            temporarilyDisableStreaks = before;
        }
    }

    private void ChangeVoodooCards()
    {
        // Red voodoo cards go up in value and black ones down; covered ones don't change.
        foreach (var card in uprightPfCards)
            if (card.cardType == CardType.HazardVoodoo)
                _ = IsSuitRed(card.suit) ? card.IncreaseFaceValues() : card.DecreaseFaceValues();
    }

    private void SimulateOneTurnOfTimePassingForCards()
    {
        // This walks the live list, so nothing in the loop may add or remove upright cards.
        foreach (var card in uprightPfCards)
            if (card.cardType == CardType.HazardDynamite && CountDown(card, DynamiteTurns))
            {
                // With stock and waste both gone there is nothing left to play on.
                remainingStockCards.Clear();
                activeWasteCards.Clear();
            }
            else if (card.cardType == CardType.HazardBigWave
                && CountDown(card, card.coveredBy.Count == 0 ? FirstWaveTurnsInTheOpen : FirstWaveTurnsUncovered))
            {
                // Set directly, so the count doesn't pass through zero and start again with the
                // first-wave turns. A wave in the open starts its count on turn 1, strikes on turn
                // 6, and then on turns 14 and 22, taking one stock card each time.
                card.stateCountdown = NextWaveTurns;
                if (remainingStockCards.Count > 0)
                    TakeLast(remainingStockCards);
            }
    }

    /// <summary>The first turn starts the count; true when it ends.</summary>
    private static bool CountDown(SimulatedCard card, int turns)
    {
        // Zero means that no count is running. With 3 turns the first call sets 3, the next two
        // leave 2 and 1, and the fourth answers true.
        if (card.stateCountdown != 0)
            return --card.stateCountdown == 0;
        card.stateCountdown = turns;
        return false;
    }
}
