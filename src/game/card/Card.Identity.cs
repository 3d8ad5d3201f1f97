/// <summary>What the card is: its kind, ranks and suits.</summary>
public partial class Card
{
    /// <summary>
    /// Kept between calls so that asking for ranks or suits, as comparisons do often, needn't
    /// allocate a new array each time.
    /// </summary>
    private FaceValue[] cachedFaceValuesArray = [];
    private Suit[] cachedSuitsArray = [];

    FaceValue ICard.FaceValue => faceValue;

    Suit ICard.Suit => suit;

    CardType ICard.CardType => cardType;

    public Descriptor descriptor => this;

    public string DebugName => $"{cardType} {faceValue} of {suit}s";

    public int CompareTo(ICard? other) => this.CompareByRank(other);

    public int CompareTo(Card? other) => CompareTo((ICard?)other);

    /// <summary>
    /// Hands out the card's own array, which the next call may rewrite. Callers should neither
    /// change it nor hold on to it.
    /// </summary>
    public FaceValue[] FaceValues()
    {
        GetFaceValues(ref cachedFaceValuesArray);
        return cachedFaceValuesArray;
    }

    public Suit[] Suits()
    {
        GetSuits(ref cachedSuitsArray);
        return cachedSuitsArray;
    }

    /// <summary>
    /// Joker serves as the floor: an empty array, or one with nothing above Joker, gives Joker.
    /// </summary>
    public FaceValue GetMaxFaceValue()
    {
        var highest = FaceValue.Joker;
        foreach (var value in FaceValues())
            if (value > highest)
                highest = value;
        return highest;
    }

    /// <summary>
    /// Starts from 0, so the result is never negative and a card without suits gives 0.
    /// </summary>
    public int GetMaxColorOrderSuit()
    {
        var highest = 0;
        foreach (var one in Suits())
            highest = Math.Max(highest, SwapToColorOrder(one));
        return highest;
    }

    /// <summary>
    /// An array of length one is refilled in place and any other is replaced through the ref. The
    /// empty cache is thus replaced on the first call and reused from then on.
    /// </summary>
    public virtual void GetFaceValues(ref FaceValue[] values)
    {
        if (values.Length != 1)
            values = new FaceValue[1];
        values[0] = faceValue;
    }

    public virtual void GetSuits(ref Suit[] values)
    {
        if (values.Length != 1)
            values = new Suit[1];
        values[0] = suit;
    }

    /// <summary>Hazards with locks ask for the suits that they still need.</summary>
    public virtual bool SuitsMatch(Suit suit) => cardType switch
    {
        CardType.HazardMultiLock => SuitsMatch_MultiLock(suit),
        CardType.HazardCrystal => SuitsMatch_Crystal(suit),
        CardType.HazardDinoEgg => SuitsMatch_Dino(suit),
        _ => this.suit == suit,
    };

    /// <summary>
    /// The other card is asked only for its suits, not for its open locks, so a.SuitsMatch(b) and
    /// b.SuitsMatch(a) can differ when one of them is a locked hazard.
    /// </summary>
    public bool SuitsMatch(Card otherCard) => this.SuitsMatch(otherCard.Suits());

    public bool SuitsMatch_Crystal(Suit suit) => hazardCrystal is { } crystal && crystal.IsSuitLocked(suit);

    public bool SuitsMatch_Dino(Suit suit) => hazardDinoEgg is { } egg && egg.GetSuitNeeded() == suit;

    public virtual bool FaceValuesMatch(FaceValue faceValue) => this.faceValue == faceValue;

    public bool FaceValuesMatch(Card otherCard) => this.FaceValuesMatch(otherCard.FaceValues());

    /// <summary>
    /// Narrower than its name: trap, dynamite, ice, wave, voodoo and others give false, so it can't
    /// stand in for hazardCard.
    /// </summary>
    public bool IsCardTypeHazardOrOtherSpecialType() =>
        cardType is CardType.HazardShark or CardType.HazardSharkBait or CardType.HazardCrystal or CardType.HazardDinoEgg;

    /// <summary>
    /// BlankFace leaves the same rank and suit on a hazard, so the kind has to be asked as well.
    /// </summary>
    public bool IsUnassigned() => suit == Suit.None && faceValue == FaceValue.Joker && cardType.IsNumberedCard();

    /// <summary>The pictures stay as they are.</summary>
    public void SetCardType(CardType cardType) => this.cardType = cardType;

    public virtual void SetCardValueToUndecided() => (faceValue, suit) = (FaceValue.Joker, Suit.None);

    public virtual bool DecreaseFaceValues() => StepFaceValue(ref faceValue, DecreaseFaceValue, "DecreaseFaceValue");

    public virtual bool IncreaseFaceValues() => StepFaceValue(ref faceValue, IncreaseFaceValue, "IncreaseFaceValue");

    public void PredetermineCard(ICardDealer cardDealer) => UseNextCardFromPreterminedCards(cardDealer);

    public virtual void UseNextCardFromPreterminedCards(ICardDealer cardDealer) => TakeValue(cardDealer.GetNextRandomCardFromQueue());

    /// <summary>
    /// Sets the values without drawing them; unlike StepFaceValue it doesn't call Init.
    /// </summary>
    protected void TakeValue(CardValue value) => (suit, faceValue) = (value.Suit, value.Rank);

    /// <summary>Moves a rank by one and draws it; an undecided one stays.</summary>
    protected bool StepFaceValue(ref FaceValue value, Func<FaceValue, FaceValue> step, string name)
    {
        // Joker means undecided and has no neighbour to step to. Nothing is changed or drawn, and
        // false tells the caller so.
        if (value == FaceValue.Joker)
        {
            HOKU.Error($"{name} does not support FaceValue == [info1]", HOKU.Topic.SOLITAIRE_GAME, value.ToString());
            return false;
        }
        // The new rank is written through the ref before Init, which would otherwise draw the old
        // one. What happens past the highest or lowest rank is up to the step function.
        value = step(value);
        Init();
        return true;
    }

    /// <summary>
    /// Opened locks no longer count. With an opened lock of one suit and a closed lock of another,
    /// the first suit gives false and the second true. Without a list of locks nothing matches.
    /// </summary>
    private bool SuitsMatch_MultiLock(Suit suit)
    {
        if (hazardMultiLock?.multiLockList is not { } locks)
            return false;
        foreach (var one in locks)
            if (one.locked && one.suit == suit)
                return true;
        return false;
    }
}
