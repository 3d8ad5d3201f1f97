using System.Numerics;
using static Card;

namespace SmartDealer;

/// <summary>
/// Hands out values for cards that are exposed without one, from a shuffled deck that leaves out what already lies face up. It can
/// remember what it dealt, to deal the same again.
/// </summary>
public abstract class CardDealer(ILorvaneGameState game) : ICardDealer
{
    private const int DeckSize = 52;

    private List<CardValue>? cards;
    private Queue<CardValue>? randomCardsDealt;

    protected ILorvaneGameState Game { get; } = game ?? throw new ArgumentNullException(nameof(game));

    protected List<CardValue>? Deck => cards;

    public abstract CardValue DealStockCard();

    public abstract CardValue DealPlayfieldCard();

    public virtual CardValue GetRandomCard()
    {
        if (cards is not { Count: > 0 })
            CreateNewDeck();
        var dealt = cards![^1];
        cards.RemoveAt(cards.Count - 1);
        randomCardsDealt?.Enqueue(dealt);
        return dealt;
    }

    public virtual CardValue GetNextRandomCardFromQueue() =>
        randomCardsDealt != null && randomCardsDealt.TryDequeue(out var known) ? known : GetRandomCard();

    /// <summary>From now on what is dealt at random is remembered.</summary>
    public virtual void ResetTrackingOfRandomCards() => randomCardsDealt = [];

    public virtual void ResetDeck() => cards = null;

    /// <summary>Shuffles a full deck without the values that lie face up.</summary>
    public void CreateNewDeck()
    {
        var taken = Taken(Game.GetCurrentFaceUpPlayfieldCards()) | Taken(Game.GetCurrentFaceUpWasteOrHoldCards());
        CreateNewFullDeck(ref cards, taken);
        MathUtil.Shuffle(cards);
    }

    public static List<CardValue> CreateNewFullDeck(IEnumerable<CardValue>? cardsToExclude)
    {
        List<CardValue>? deck = null;
        CreateNewFullDeck(ref deck, (cardsToExclude ?? []).Aggregate(0UL, static (taken, value) => taken | BitOf(value.Suit, value.Rank)));
        return deck!;
    }

    private static void CreateNewFullDeck([System.Diagnostics.CodeAnalysis.NotNull] ref List<CardValue>? deck, ulong taken)
    {
        deck ??= new List<CardValue>(DeckSize);
        deck.Clear();
        for (var left = ~taken & (1UL << DeckSize) - 1; left != 0; left &= left - 1)
        {
            var place = BitOperations.TrailingZeroCount(left);
            deck.Add(new CardValue((Suit)(place / 13 + 1), (FaceValue)(place % 13 + 1)));
        }
    }

    /// <summary>The values of some cards as a set: a bit for each card of the deck, in its order.</summary>
    private static ulong Taken(IReadOnlyList<ICard?> faceUp)
    {
        var taken = 0UL;
        for (var i = 0; i < faceUp.Count; i++)
            if (faceUp[i] is { } card)
            {
                taken |= BitOf(card.Suit, card.FaceValue);
                if (card.CardType == CardType.SplitCard)
                    taken |= SecondValue(card);
            }
        return taken;
    }

    private static ulong SecondValue(ICard split)
    {
        try
        {
            return BitOf(split.Suits()[1], split.FaceValues()[1]);
        }
        catch (Exception e)
        {
            HOKU.Error("Exception when trying to add split card to CardDealer", HOKU.Topic.SOLITAIRE_GAME, e);
            return 0;
        }
    }

    /// <summary>Hazards may have a suit without a rank; they take nothing out.</summary>
    private static ulong BitOf(Suit suit, FaceValue rank) =>
        suit == Suit.None || rank == FaceValue.Joker ? 0 : 1UL << ((int)suit - 1) * 13 + (int)rank - 1;
}

/// <summary>Deals from the shuffled deck as it comes.</summary>
public sealed class RandomCardDealer(ILorvaneGameState game) : CardDealer(game)
{
    public override CardValue DealStockCard() => GetRandomCard();

    public override CardValue DealPlayfieldCard() => GetRandomCard();
}
