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

    /// <summary>Players keep it for when nothing fits.</summary>
    private bool TryThrowBoomerang()
    {
        if (!isBoomerangAvailable || !boomerang.IsActive())
            return false;
        var target = uprightPfCards.Find(static card => card.cardType is CardType.Normal or CardType.NormalBonus or CardType.SplitCard);
        if (target == null)
            return false;
        CountForStreak(target);
        boomerang.Reset();
        SimulateTryRemoveCardFromPlayfield(target);
        FlipUpAnyUncoveredCardsUnderneath(target);
        return true;
    }
}
