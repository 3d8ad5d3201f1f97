/*
 * Deals card values by a weighted draw from the deck, so that values fitting the exposed cards
 * come up more or less often. Stock and playfield cards share one path: GetWeightCardValue renews
 * the deck if needed, asks the subclass for the modifier, weighs each value and removes the drawn
 * one. FixedWeightCardDealer gives a constant modifier. WeightedCardDealer searches for the one at
 * which QuantumPlayfield predicts the level's wanted chance to win. The list of weights is shared
 * by the draws of one dealer, so two draws must not overlap.
 */
using SmartDealer.Quantum;
using static Card;

namespace SmartDealer;

/// <summary>
/// Draws from the deck with weights: a value counts the modifier's times more for each exposed card that it fits. Above 1 that makes the
/// game easier, below 1 harder, and 1 is a plain deal.
/// </summary>
public abstract class WeightedCardDealerBase(ILorvaneGameState game) : CardDealer(game)
{
    /// <summary>
    /// Entry i belongs to the deck's card i, which holds only from Weigh until the drawn card is
    /// removed.
    /// </summary>
    private readonly List<float> weightsCache = new(64);

    public override CardValue DealStockCard() => GetWeightCardValue(Game.GetCurrentFaceUpPlayfieldCards(), false);

    public override CardValue DealPlayfieldCard() => GetWeightCardValue(Game.GetCurrentFaceUpWasteOrHoldCards(), true);

    /// <summary>
    /// A result of 1 or below 0 leads to a plain random draw; 0 takes all weight from values that
    /// fit.
    /// </summary>
    protected abstract float GetWeightMod(bool isPlayfieldCard);

    protected virtual bool NeedsNewDeck() => Deck is not { Count: > 0 };

    private CardValue GetWeightCardValue(IReadOnlyList<ICard?> cardsToMatch, bool isPlayfieldCard)
    {
        if (NeedsNewDeck())
            CreateNewDeck();
        // Without exposed cards the modifier isn't even asked for, which spares WeightedCardDealer
        // its search.
        if (cardsToMatch.Count == 0 || GetWeightMod(isPlayfieldCard) is var mod && mod is 1 or < 0)
            return GetRandomCard();
        var deck = Deck!;
        var total = Weigh(deck, cardsToMatch, isPlayfieldCard, Math.Min(mod, float.MaxValue / (deck.Count * cardsToMatch.Count)));
        var drawn = Chance.Range(0, total);
        var sum = 0f;
        // Walks along the weights until their sum reaches the drawn number. With weights 1, 3, 1
        // and a draw of 2.5 the sums are 1 and 4, so the second card is taken.
        for (var i = 0; i < deck.Count; i++)
        {
            sum += weightsCache[i];
            if (sum < drawn)
                continue;
            var value = deck[i];
            deck.RemoveAt(i);
            return value;
        }
        HOKU.Warn("should not be here");
        return GetRandomCard();
    }

    private float Weigh(List<CardValue> deck, IReadOnlyList<ICard?> cardsToMatch, bool isPlayfieldCard, float mod)
    {
        weightsCache.Clear();
        var total = 0f;
        foreach (var value in deck)
        {
            var weight = 1f;
            // Fits multiply: with a modifier of 3, a value that fits two exposed cards weighs 9,
            // and one that fits none weighs 1.
            for (var i = 0; i < cardsToMatch.Count; i++)
                if (DoCardsMatch(cardsToMatch[i], value, isPlayfieldCard))
                    weight *= mod;
            weightsCache.Add(weight);
            total += weight;
        }
        return total;
    }

    /// <summary>
    /// The rules differ by side, so the flag tells which of the two is the stock card. An empty
    /// slot fits nothing.
    /// </summary>
    private static bool DoCardsMatch(ICard? actualCard, CardValue hypotheticalCard, bool hypotheticalIsPlayfieldCard) =>
        actualCard != null
        && (hypotheticalIsPlayfieldCard ? DoCardsMatch(actualCard, hypotheticalCard) : DoCardsMatch(hypotheticalCard, actualCard));

    /// <summary>A stock card against a card on the table.</summary>
    private static bool DoCardsMatch(CardValue stockCardValue, ICard playfieldCard) => playfieldCard.CardType switch
    {
        CardType.HazardShark or CardType.HazardSharkBait or CardType.HazardMultiLock => false,
        CardType.HazardCrystal => playfieldCard is Card card
            ? card.hazardCrystal?.IsSuitLocked(stockCardValue.Suit) == true
            : stockCardValue.Suit == playfieldCard.Suit,
        _ => CardValue.CanMatch(stockCardValue.Rank, playfieldCard.FaceValue),
    };

    /// <summary>A card on the table against the top of the waste.</summary>
    private static bool DoCardsMatch(ICard stockCard, CardValue playfieldCardValue) => stockCard.CardType switch
    {
        CardType.Normal or CardType.HazardBigWave => CardValue.CanMatch(stockCard.FaceValue, playfieldCardValue.Rank),
        var type when type.IsWildCard() => true,
        _ => false,
    };
}

/// <summary>The dealer of the simulations.</summary>
public sealed class FixedWeightCardDealer(ILorvaneGameState game, float weightMod) : WeightedCardDealerBase(game)
{
    /// <summary>
    /// Used as given for stock and playfield cards alike, without the limits of a level setting.
    /// </summary>
    protected override float GetWeightMod(bool isPlayfieldCard) => weightMod;
}

/// <summary>The dealer of the game: it helps or hinders just so much that the level's wanted chance to win is kept.</summary>
public sealed class WeightedCardDealer : WeightedCardDealerBase
{
    /// <summary>
    /// The search stops once the prediction is this close: for a target of 0.5, between 0.475 and
    /// 0.525.
    /// </summary>
    private const float Precision = 0.025f;
    /// <summary>
    /// Each step simulates the whole board once, so this bounds the cost of dealing one card.
    /// </summary>
    private const int MaxSteps = 100;

    private readonly ILevelSetting settings;
    private readonly Func<float, float> modToWinRateFunc;

    public WeightedCardDealer(ILorvaneGameState game, ILevelSetting settings) : base(game)
    {
        this.settings = settings ?? throw new ArgumentNullException(nameof(settings));
        // The game is read anew at each call, so the prediction follows the board as it lies at
        // that moment.
        modToWinRateFunc = weightMod => QuantumPlayfield.PredictWinChance(game, weightMod);
    }

    /// <summary>
    /// With a minimum of 10, a deck of 9 is replaced before the draw and one of 10 is still used.
    /// </summary>
    protected override bool NeedsNewDeck() => base.NeedsNewDeck() || Deck!.Count < settings.MinDeckSize;

    protected override float GetWeightMod(bool isPlayfieldCard)
    {
        // Filtering the extreme floats yields the ends of the range that the search may use.
        var (lowest, highest) = (Filter(float.MinValue), Filter(float.MaxValue));
        // Without a choice there is nothing to estimate.
        return lowest == highest ? lowest
            : Filter(RootFinderUtils.ApproximateWinRateFunc(modToWinRateFunc, lowest, highest, settings.TargetWinRate, out _, Precision, MaxSteps));

        float Filter(float mod) => isPlayfieldCard ? settings.FilterPlayfieldWeightMod(mod) : settings.FilterStockWeightMod(mod);
    }
}
