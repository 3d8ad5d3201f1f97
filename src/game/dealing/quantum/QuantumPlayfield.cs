using static Card;

namespace SmartDealer.Quantum;

/// <summary>
/// A quick estimate of the chance to win the board as it lies, without playing a game: for each card left in the stock some probability
/// of being cleared spreads over the cards that may be face up. The chance is that of all bottom cards being cleared.
/// </summary>
public sealed class QuantumPlayfield
{
    private const float NeutralOdds = 5.5f;
    private const float Negligible = 0.005f;
    private const float QuarterOfCrystal = 0.25f;

    private readonly Qcard[] playfieldQuantumCards;
    private readonly Qcard[] topWasteQuantumCards;
    private int numStockCards;

    public QuantumPlayfield(IReadOnlyList<ICard> playfieldCards, IReadOnlyList<ICard?> faceUpWasteCards, int numStockCards, float weightMod)
    {
        this.numStockCards = numStockCards;
        playfieldQuantumCards = ExpandHazards(Copy(playfieldCards));
        topWasteQuantumCards = [.. faceUpWasteCards.Where(static card => card != null).Select(static card => new Qcard(card!))];
        SimulateToFinalState(weightMod);
        winChance = 1;
        foreach (var card in playfieldQuantumCards)
            if (card.cardsCoveredByThisCard.Count == 0)
                winChance *= card.cleared.Value;
    }

    public float winChance { get; }

    /// <param name="weightMod">How much the dealer favours values that fit; the chance never falls with it.</param>
    public static float PredictWinChance(ILorvaneGameState game, float weightMod) => PredictWinChance(game.GetCurrentLevelPlayFieldCards(),
        game.GetCurrentFaceUpWasteOrHoldCards(), game.GetStockCardsCount(), weightMod);

    public static float PredictWinChance(float weightMod) => PredictWinChance(Lorvane.Inst!, weightMod);

    public static float PredictWinChance(IReadOnlyList<ICard> playfieldCards, IReadOnlyList<ICard?> faceUpWasteCards, int numStockCards,
        float weightMod) => new QuantumPlayfield(playfieldCards, faceUpWasteCards, numStockCards, weightMod).winChance;

    /// <summary>The chance that at least one card of a kind lies face up.</summary>
    public float GetChanceOfUprightCardOfType(CardType type)
    {
        var none = 1f;
        foreach (var card in playfieldQuantumCards)
            if (card.cardType == type)
                none *= 1 - card.faceUp.PredictedValue * (1 - card.cleared.Value);
        return 1 - none;
    }

    public void GatherPrediction()
    {
        foreach (var card in topWasteQuantumCards)
            card.GatherPrediction();
        foreach (var card in playfieldQuantumCards)
            card.GatherPrediction();
    }

    public void MergePredictions()
    {
        foreach (var card in topWasteQuantumCards)
            card.MergePredictions();
        foreach (var card in playfieldQuantumCards)
            card.MergePredictions();
    }

    private static Qcard[] Copy(IReadOnlyList<ICard> board)
    {
        var copies = new Dictionary<ICard, Qcard>(board.Count, ReferenceEqualityComparer.Instance);
        for (var i = 0; i < board.Count; i++)
            copies.Add(board[i], new Qcard(board[i]));
        foreach (var (card, copy) in copies)
            foreach (var covered in card.CardsDirectlyBelow())
                if (copies.TryGetValue(covered, out var below))
                {
                    copy.cardsCoveredByThisCard.Add(below);
                    below.cardsCoveringThisCard.Add(copy);
                }
        return [.. copies.Values];
    }

    /// <summary>Totems never leave, so they only cover; a trap is two cards, one below the other; a crystal is a card for each suit.</summary>
    private static Qcard[] ExpandHazards(Qcard[] cards)
    {
        var expanded = new List<Qcard>(cards.Length + 4);
        foreach (var card in cards)
        {
            if (card.cardType == CardType.HazardMultiLock)
                continue;
            expanded.Add(card);
            if (card.cardType == CardType.HazardTrap)
                expanded.Add(LowerHalf(card));
            else if (card.cardType == CardType.HazardCrystal)
                expanded.AddRange(OtherQuarters(card));
        }
        return [.. expanded];
    }

    private static Qcard LowerHalf(Qcard trap)
    {
        var lower = trap.Clone();
        lower.cardType = CardType.Normal;
        lower.cardsCoveringThisCard.Clear();
        lower.cardsCoveringThisCard.Add(trap);
        trap.cardsCoveredByThisCard.Clear();
        trap.cardsCoveredByThisCard.Add(lower);
        return lower;
    }

    private static Qcard[] OtherQuarters(Qcard crystal)
    {
        Qcard[] quarters = [crystal.Clone(), crystal.Clone(), crystal.Clone()];
        crystal.cardValue = new CardValue(Suit.Spade, FaceValue.Joker);
        for (var i = 0; i < quarters.Length; i++)
            quarters[i].cardValue = new CardValue(Suit.Heart + i, FaceValue.Joker);
        foreach (var cover in crystal.cardsCoveringThisCard)
            cover.cardsCoveredByThisCard.AddRange(quarters);
        foreach (var covered in crystal.cardsCoveredByThisCard)
            covered.cardsCoveringThisCard.AddRange(quarters);
        return quarters;
    }

    private void SimulateToFinalState(float weightMod)
    {
        EliminateKnownCardCombos(weightMod);
        for (; numStockCards > 0; numStockCards--)
        {
            QuantumStepPlayfieldMatching(weightMod);
            GatherPrediction();
            MergePredictions();
        }
    }

    /// <summary>Plays that are certain now, up to four cards in a row from each start; the starts are averaged.</summary>
    private void EliminateKnownCardCombos(float weightMod)
    {
        foreach (var waste in topWasteQuantumCards)
            foreach (var first in playfieldQuantumCards)
            {
                if (!waste.CertainlyMatches(first))
                    continue;
                first.PredictClear();
                foreach (var second in CertainNext(first, null))
                    foreach (var third in CertainNext(second, first))
                        foreach (var _ in CertainNext(third, second))
                        {
                        }
                QuantumStepPlayfieldMatching(weightMod);
                GatherPrediction();
            }
        MergePredictions();
    }

    /// <summary>Clears each card that fits on this one, except itself and the one before it.</summary>
    private IEnumerable<Qcard> CertainNext(Qcard top, Qcard? before)
    {
        foreach (var card in playfieldQuantumCards)
            if (card != top && card != before && top.CertainlyMatches(card))
            {
                card.PredictClear();
                yield return card;
            }
    }

    /// <summary>One turn of the stock gives one play, and more while the plays so far have opened enough for a run.</summary>
    private void QuantumStepPlayfieldMatching(float weightMod)
    {
        var chanceToFit = weightMod / (weightMod + NeutralOdds);
        var budget = 1f;
        do
        {
            var cap = Math.Min(budget, 1);
            foreach (var card in playfieldQuantumCards)
            {
                var chance = card.faceUp.PredictedValue * (cap - (card.cleared.PredictedValue - card.cleared.Value));
                chance *= card.cardType switch
                {
                    CardType.HazardCrystal => QuarterOfCrystal,
                    CardType.HazardSharkBait => GetChanceOfUprightCardOfType(CardType.HazardShark),
                    CardType.HazardShark => GetChanceOfUprightCardOfType(CardType.HazardSharkBait),
                    _ => chanceToFit,
                };
                if (chance <= Negligible)
                    continue;
                card.PredictClearWithChance(ref chance);
                budget += chance;
            }
            budget--;
        }
        while (budget > 0);
    }
}
