/*
 * Models one card of the board for QuantumPlayfield, with probabilities in place of facts.
 * Clearing a card raises its own cleared prediction and the face-up prediction of the cards
 * beneath it, which is how a play spreads down the board. Such changes stay predictions until they
 * are gathered and merged.
 */
using static Card;

namespace SmartDealer.Quantum;

/// <summary>A card on the table that is face up and cleared only with some probability.</summary>
public sealed class Qcard
{
    public readonly Qbool faceUp;
    public readonly Qbool cleared;
    /// <summary>
    /// These two lists mirror each other: a link added on one side needs its counterpart on the
    /// other card.
    /// </summary>
    public readonly List<Qcard> cardsCoveredByThisCard = [];
    public readonly List<Qcard> cardsCoveringThisCard = [];
    public CardType cardType;
    public CardValue cardValue;

    public Qcard() => (faceUp, cleared) = (new Qbool(), new Qbool());

    public Qcard(ICard card)
    {
        (cardType, cardValue) = (card.CardType, new CardValue(card));
        faceUp = new Qbool(card is ILogicalInGameCard inGame ? inGame.FaceUp : card.CardsCoveringThisCard.Count == 0);
        cleared = new Qbool();
    }

    /// <summary>
    /// The copy points to the same neighbours, but they don't point back to it; whoever clones has
    /// to add those links.
    /// </summary>
    private Qcard(Qcard copy)
    {
        (cardType, cardValue) = (copy.cardType, copy.cardValue);
        (faceUp, cleared) = (new Qbool(copy.faceUp), new Qbool(copy.cleared));
        cardsCoveredByThisCard.AddRange(copy.cardsCoveredByThisCard);
        cardsCoveringThisCard.AddRange(copy.cardsCoveringThisCard);
    }

    /// <summary>Only a plain card may still be without a value.</summary>
    public bool HasCertainValue => cardType != CardType.Normal || cardValue.Rank != FaceValue.Joker;

    public Qcard Clone() => new(this);

    public void PredictClear()
    {
        cleared.PredictValue(true);
        foreach (var covered in cardsCoveredByThisCard)
            covered.faceUp.PredictValue(true);
    }

    /// <summary>Clears the card so far as it isn't cleared already, and gives back how much that was.</summary>
    public void PredictClearWithChance(ref float chance)
    {
        // Read before the update, since both results need it. With 0.4 cleared and a chance of
        // 0.5, 0.6 is left, cleared becomes 0.7 and the chance handed back is 0.3.
        var left = 1 - cleared.PredictedValue;
        cleared.PredictValue(1 - left * (1 - chance));
        chance *= left;
        foreach (var covered in cardsCoveredByThisCard)
        {
            // A covered card opens only if its other covers are gone as well; without others this
            // stays 1.
            var othersCleared = 1f;
            foreach (var cover in covered.cardsCoveringThisCard)
                if (cover != this)
                    othersCleared *= cover.cleared.PredictedValue;
            // Joins the old and new chance as independent events: 0.2 face up, others at 0.5 and a
            // chance of 0.3 give 1 - 0.85 * 0.8 = 0.32.
            covered.faceUp.PredictValue(1 - (1 - othersCleared * chance) * (1 - covered.faceUp.PredictedValue));
        }
    }

    public void GatherPrediction()
    {
        faceUp.GatherPrediction();
        cleared.GatherPrediction();
    }

    public void MergePredictions()
    {
        faceUp.MergePredictions();
        cleared.MergePredictions();
    }

    /// <summary>Whether this card, on the waste, takes that one on the table for sure.</summary>
    public bool CertainlyMatches(Qcard? playfieldQcard)
    {
        // Reads the merged value, not the prediction, so a card just uncovered by PredictClear
        // doesn't count before the next merge.
        if (playfieldQcard == null || playfieldQcard.faceUp.Value < 1 || !HasCertainValue || !playfieldQcard.HasCertainValue)
            return false;
        var target = playfieldQcard.cardType;
        // Of these special targets only a crystal can be taken, by a card of its suit with a known
        // rank.
        if (!target.IsNumberedCard() && !target.IsDisallowedOnPlayfield())
            return target == CardType.HazardCrystal && playfieldQcard.cardValue.Suit == cardValue.Suit && cardValue.Rank != FaceValue.Joker;
        return !cardType.IsNumberedCard() && cardType.IsAllowedInInitialStock() && cardType.IsWildCard()
            || cardValue.CanMatch(playfieldQcard.cardValue);
    }

    public override string ToString() =>
        $"Qcard(faceUp={faceUp}, cleared={cleared}, covers.Count={cardsCoveredByThisCard.Count}, cardValue={cardValue}, cardType={cardType})";
}
