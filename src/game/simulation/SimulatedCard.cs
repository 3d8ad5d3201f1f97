using static Card;

namespace Simulation;

/// <summary>A light copy of a card on the table, with what one simulated game does to it.</summary>
public sealed partial class SimulatedCard : ILogicalInGameCard
{
    private const FaceValue Undecided = FaceValue.Joker;

    public FaceValue rank;
    public Suit suit;

    /// <summary>The other half of a split card.</summary>
    public FaceValue altRank;
    public Suit altSuit;

    /// <summary>In a game, what a flying card covers changes with its place.</summary>
    public List<SimulatedCard> covers;
    public readonly List<SimulatedCard> coveredBy;

    /// <summary>How much a skilled player wants the card gone: the cards below it count.</summary>
    public int clearImportance;
    public Flags stateFlags;

    /// <summary>Turns until a dynamite or a wave acts; 0 while it hasn't begun.</summary>
    public int stateCountdown;
    public int numCoverersCleared;

    /// <summary>The place in the list of cards that lie face up, or -1.</summary>
    public int listIndex = -1;

    /// <summary>The place on the board of the card that this was made from. The parts of a hazard share it.</summary>
    public int origIndex;

    private readonly List<SimulatedCard> coversAtStart;
    private CardType _cardType;
    private CardType preOverriddenCardType;
    private FaceValue[]? cachedFaceValuesArray;
    private Suit[]? cachedSuitsArray;

    public SimulatedCard() => (cardType, covers, coveredBy) = (CardType.Normal, coversAtStart = [], []);

    public SimulatedCard(ICard card)
    {
        (cardType, rank, suit) = (card.CardType, card.FaceValue, card.Suit);
        if (cardType == CardType.SplitCard)
            (altRank, altSuit) = (card.FaceValues()[1], card.Suits()[1]);
        (covers, coveredBy) = (coversAtStart = new(card.CardsCoveredByThisCard.Count), new(card.CardsCoveringThisCard.Count));
    }

    public SimulatedCard(SimulatedCard copy)
    {
        (cardType, rank, suit, altRank, altSuit) = (copy.cardType, copy.rank, copy.suit, copy.altRank, copy.altSuit);
        (covers, coveredBy, clearImportance) = (coversAtStart = [.. copy.covers], [.. copy.coveredBy], copy.clearImportance);
    }

    [Flags]
    public enum Flags
    {
        None = 0,

        /// <summary>The value was dealt in this game and is forgotten with it.</summary>
        WasUnassigned = 1,
        Cleared = 2,
        Thawed = 4,
        TypeOverridden = 8,
    }

    public CardType cardType
    {
        get => _cardType;
        set
        {
            _cardType = value;
            isNumberedCard = value.IsNumberedCard();
        }
    }

    public bool isNumberedCard { get; private set; }

    public bool IsClearedInActiveSimulation => (stateFlags & Flags.Cleared) != 0;

    public bool IsAllowedInWastePile => cardType.IsAllowedInWaste();

    public bool NeedsFaceValueAssigned => rank == Undecided && suit == Suit.None && isNumberedCard;

    public int Depth => coveredBy.Count == 0 ? 0 : 1 + coveredBy.Max(static card => card.Depth);

    public FaceValue FaceValue => rank;

    public Suit Suit => suit;

    public CardType CardType => cardType;

    public bool FaceUp => IsFaceUpInActiveSimulation();

    public IReadOnlyList<ICard> CardsCoveredByThisCard => covers;

    public IReadOnlyList<ICard> CardsCoveringThisCard => coveredBy;

    private bool IsSplit => cardType == CardType.SplitCard;

    public bool IsFaceUpInActiveSimulation() => numCoverersCleared == coveredBy.Count;

    public void AssignFaceValueToUnassignedCard(FaceValue rank, Suit suit)
    {
        (this.rank, this.suit) = (rank, suit);
        stateFlags |= Flags.WasUnassigned;
    }

    public void SetCardValueToUndecided()
    {
        ForgetValue();
        ResetState();
    }

    /// <summary>The value stays for all games. Both halves of a trap are one card.</summary>
    public void PredetermineCard(ICardDealer cardDealer)
    {
        (suit, rank) = cardDealer.GetRandomCard();
        if (cardType == CardType.HazardTrap)
            (covers[0].suit, covers[0].rank) = (suit, rank);
        else if (IsSplit)
            (altSuit, altRank) = cardDealer.GetRandomCard();
    }

    /// <summary>Makes the card ready for the next game.</summary>
    public void ResetState()
    {
        if (stateFlags != Flags.None)
        {
            if ((stateFlags & Flags.WasUnassigned) != 0)
                ForgetValue();
            if ((stateFlags & Flags.Thawed) != 0)
                cardType = CardType.HazardIce;
            if ((stateFlags & Flags.TypeOverridden) != 0)
                cardType = preOverriddenCardType;
            stateFlags = Flags.None;
        }
        stateCountdown = numCoverersCleared = 0;
        covers = coversAtStart;
        if (cardType == CardType.HazardVoodoo)
            SetVoodooCard();
    }

    public void ClearCard() => stateFlags |= Flags.Cleared;

    public void SetVoodooCard() =>
        (rank, suit) = ((FaceValue)Chance.Range((int)FaceValue.Ace, (int)FaceValue.King), (Suit)Chance.Range((int)Suit.Spade, (int)Suit.Diamond + 1));

    public void OverrideCardType(CardType type, bool ignoreIfAlreadyOverridden)
    {
        var isOverridden = (stateFlags & Flags.TypeOverridden) != 0;
        if (isOverridden && ignoreIfAlreadyOverridden)
            return;
        if (!isOverridden)
            preOverriddenCardType = cardType;
        cardType = type;
        stateFlags |= Flags.TypeOverridden;
    }

    /// <summary>Whether this card, on the waste or acting by itself, takes that one on the table.</summary>
    public bool Matches(SimulatedCard playfieldCard)
    {
        if (playfieldCard.isNumberedCard)
            return playfieldCard.cardType == CardType.HazardIce || !isNumberedCard ? cardType.IsWildOrVolcanic()
                : IsSplit || playfieldCard.IsSplit ? SplitMatches(playfieldCard)
                : CardValue.CanMatch(rank, playfieldCard.rank);
        return playfieldCard.cardType switch
        {
            CardType.MokuGolden or CardType.MokuWild => true,
            CardType.HazardCrystal or CardType.HazardDinoEgg =>
                rank == Undecided || playfieldCard.suit == suit || IsSplit && playfieldCard.suit == altSuit,
            _ => false,
        };
    }

    public bool SplitMatches(SimulatedCard playfieldCard) =>
        CardValue.CanMatch(rank, playfieldCard.rank)
        || IsSplit && CardValue.CanMatch(altRank, playfieldCard.rank)
        || playfieldCard.IsSplit && CardValue.CanMatch(rank, playfieldCard.altRank)
        || IsSplit && playfieldCard.IsSplit && CardValue.CanMatch(altRank, playfieldCard.altRank);

    public override string ToString()
    {
        var state = IsClearedInActiveSimulation ? "Cleared "
            : (stateFlags & Flags.Thawed) != 0 ? "Thawed "
            : IsFaceUpInActiveSimulation() ? "" : "FaceDown ";
        var type = cardType == CardType.Normal ? "" : $"{cardType} ";
        var value = rank == Undecided && suit == Suit.None ? "Unassigned" : $"{rank} of {suit}s";
        return state + type + value + (Depth > 0 ? $" ({Depth} deep)" : "");
    }

    private void ForgetValue() => (rank, altRank, suit, altSuit) = (Undecided, Undecided, Suit.None, Suit.None);
}
