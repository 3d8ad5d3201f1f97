using static Card;

namespace Simulation;

/// <summary>Flying cards, and the boomerang of some islands.</summary>
public sealed partial class SimulatedPlayfield
{
    private readonly List<SimulatedCard> flying = [];

    /// <summary>The flying cards take each other's places, the first that of the cleared card. Answers what the last one has left uncovered.</summary>
    private List<SimulatedCard> CoverByFlyingCards(SimulatedCard cleared)
    {
        var free = cleared.covers;
        // A hazard of several parts leaves with the last of them.
        if (!cleared.cardType.IsHazardFlyingCardDestination() || Array.Exists(initialPfCards, IsOtherPart))
            return free;
        flying.Clear();
        foreach (var card in uprightPfCards)
            if (card.cardType == CardType.HazardFlyingCard)
                flying.Add(card);
        flying.Sort(static (one, other) => one.CompareTo(other));
        foreach (var card in flying)
            (card.covers, free) = (free, card.covers);
        return free;

        bool IsOtherPart(SimulatedCard card) => card.origIndex == cleared.origIndex && card != cleared && !card.IsClearedInActiveSimulation;
    }

    /// <summary>The boomerang takes the card and leaves the waste card where it is, which helps if another card fits on that.</summary>
    private bool TryThrowBoomerang(CardMatch match)
    {
        var (waste, card) = (match.wasteCard, match.playfieldCard);
        if (!isBoomerangAvailable || !boomerang.IsActive() || match.wastepileIndex < 0
            || card.cardType is not (CardType.Normal or CardType.NormalBonus or CardType.SplitCard)
            || !uprightPfCards.Exists(other => other != card && waste.Matches(other) && !card.Matches(other)))
            return false;
        SimulateTryRemoveCardFromPlayfield(card);
        CountForStreak(card);
        boomerang.Reset();
        coveredWastePiles[match.wastepileIndex].Add(card);
        FlipUpAnyUncoveredCardsUnderneath(card);
        return true;
    }
}
