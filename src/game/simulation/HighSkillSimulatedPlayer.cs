/*
 * Picks plays for a simulated player by scoring each valid move. The constructor rates every card
 * of the first layout once by how much lies beneath it. TryPickNextCardToPlay then has the base
 * class refill the matches and takes the one with the highest Score, which adds up those ratings,
 * the pressure of countdowns, the best follow-up play and the progress in uncovering cards.
 */
using static Card;

namespace Simulation;

/// <summary>Frees as many cards as it can, thinks one play ahead and minds what is about to go off.</summary>
public sealed class HighSkillSimulatedPlayer : SimulatedPlayerWhoChecksAllValidMoves
{
    /// <summary>
    /// Divided by the square of the countdown in whole numbers: 1 gives 225, 2 gives 56, 3 gives
    /// 25, and from 16 on it is 0.
    /// </summary>
    private const int Urgency = 225;
    private const int NextPlayBonus = 10;

    /// <summary>
    /// The last card of each pile is the one NextWasteCard expects to come up.
    /// </summary>
    private readonly List<SimulatedCard>[] coveredWastePiles;

    public HighSkillSimulatedPlayer(ISimulatedPlayerInput input) : base(input)
    {
        coveredWastePiles = input.CoveredWastePiles;
        foreach (var card in input.InitialPfCards)
            card.clearImportance = CalculateClearImportance(card, []);
    }

    public override bool TryPickNextCardToPlay(out CardMatch match)
    {
        GetAllValidMoves();
        match = matches.Count > 0 ? GetRandomMaximallyCoveringMatch() : default;
        return matches.Count > 0;
    }

    /// <summary>
    /// The set is shared by the whole descent, so a card reached by two ways counts once. A plain
    /// card over two plain cards that both lie on a fourth gets 4.
    /// </summary>
    private static int CalculateClearImportance(SimulatedCard card, HashSet<SimulatedCard> alreadyCalculated)
    {
        if (!alreadyCalculated.Add(card))
            return 0;
        var importance = card.cardType == CardType.HazardSharkBait ? 2 : 1;
        foreach (var covered in card.covers)
            importance += CalculateClearImportance(covered, alreadyCalculated);
        return importance;
    }

    /// <summary>The first of the best plays, seen from a random one on.</summary>
    private CardMatch GetRandomMaximallyCoveringMatch()
    {
        var start = Chance.Range(0, matches.Count);
        var (best, chosen) = (int.MinValue, matches[start]);
        for (var i = 0; i < matches.Count; i++)
        {
            // Wraps round at the end: with five matches and start 3 the order is 3, 4, 0, 1, 2.
            var match = matches[start + i < matches.Count ? start + i : start + i - matches.Count];
            var score = Score(match);
            if (score > best)
                (best, chosen) = (score, match);
        }
        return chosen;
    }

    private int Score(CardMatch match)
    {
        var card = match.playfieldCard;
        var score = card.clearImportance + match.wasteCard.clearImportance;
        if (card.stateCountdown > 0)
            score += Urgency / (card.stateCountdown * card.stateCountdown);
        // The bonus is given as soon as a next waste card is known, even if nothing matches it.
        if (NextWasteCard(match) is { } next)
            score += NextPlayBonus + BestNextPlay(next, card);
        // Cards nearer to being free weigh more: covered cards with 0 and 2 coverers cleared add 1
        // and 3.
        foreach (var covered in card.covers)
            score += covered.numCoverersCleared + 1;
        return score;
    }

    /// <summary>
    /// A playfield card that may not go to the waste leaves the pile's next card to match. Without
    /// a valid index or any cards left there is none.
    /// </summary>
    private SimulatedCard? NextWasteCard(CardMatch match) =>
        match.playfieldCard.IsAllowedInWastePile ? match.playfieldCard
        : match.wastepileIndex >= 0 && coveredWastePiles[match.wastepileIndex] is { Count: > 0 } pile ? pile[^1]
        : null;

    private int BestNextPlay(SimulatedCard next, SimulatedCard played)
    {
        var best = 0;
        // The card just played is left out as a follow-up to itself, except for a HazardTrap.
        foreach (var card in uprightPfCards)
            if (card.clearImportance > best && card.Matches(next) && (card != played || played.cardType == CardType.HazardTrap))
                best = card.clearImportance;
        return best;
    }
}
