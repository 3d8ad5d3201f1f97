/// <summary>Value, location tags and callbacks of a card.</summary>
[NotBuilt("identity")]
public partial class Card
{
    public const int CardType_NumberOfBits = 6;
    public const int CardType_Mask = 63;
    public const int CardType_Shift = 0;
    public const int FaceValue_NumberOfBits = 4;
    public const int FaceValue_Mask = 15;
    public const int FaceValue_Shift = 6;
    public const int Suit_NumberOfBits = 3;
    public const int Suit_Mask = 7;
    public const int Suit_Shift = 10;

    FaceValue ICard.FaceValue => faceValue;

    Suit ICard.Suit => suit;

    CardType ICard.CardType => cardType;

    public bool FaceUp => faceUp;

    public IReadOnlyList<ICard> CardsCoveredByThisCard => cardsCoveredByThisCard;

    public IReadOnlyList<ICard> CardsCoveringThisCard => cardsCoveringThisCard;

    public static float TimeSinceLastUndo => 0;

    public static Suit[] BlackSuits() => [];

    public static Suit[] RedSuits() => [];

    public static bool IsSuitBlack(Suit suit) => false;

    public static bool IsSuitRed(Suit suit) => false;

    public static bool IsAnySuitBlack(Suit[] suits) => false;

    public static bool IsAnySuitRed(Suit[] suits) => false;

    public static int SwapToColorOrder(Suit suit) => 0;

    public static FaceValue IncreaseFaceValue(FaceValue faceValue) => default!;

    public static FaceValue DecreaseFaceValue(FaceValue faceValue) => default!;

    public string DebugName => "";

    public int CompareTo(ICard? other) => 0;

    public int CompareTo(Card? other) => 0;

    public FaceValue[] FaceValues() => [];

    public Suit[] Suits() => [];

    public FaceValue GetMaxFaceValue() => default!;

    public int GetMaxColorOrderSuit() => 0;

    public bool IsUnassigned() => false;

    public void PredetermineCard(ICardDealer cardDealer)
    {
    }

    public void SetCardType(CardType cardType)
    {
    }

    public bool SuitsMatch(Card otherCard) => false;

    public bool FaceValuesMatch(Card otherCard) => false;

    public bool SuitsMatch_Crystal(Suit suit) => false;

    public bool SuitsMatch_Dino(Suit suit) => false;

    public bool IsCardTypeHazardOrOtherSpecialType() => false;

    public virtual void Init()
    {
    }

    public virtual void SetMaterial()
    {
    }

    public virtual void ShowFace()
    {
    }

    public virtual bool SuitsMatch(Suit suit) => false;

    public virtual bool FaceValuesMatch(FaceValue faceValue) => false;

    public virtual void GetFaceValues(ref FaceValue[] values)
    {
    }

    public virtual void GetSuits(ref Suit[] values)
    {
    }

    public virtual bool DecreaseFaceValues() => false;

    public virtual bool IncreaseFaceValues() => false;

    public virtual void SetCardValueToUndecided()
    {
    }

    public virtual bool PickExposedStockCard() => false;

    public virtual bool PickExposedPlayfieldCard() => false;

    public virtual void UseNextCardFromPreterminedCards(ICardDealer cardDealer)
    {
    }

    public void TagAsPlayfield()
    {
    }

    public void TagAsStockOrWaste()
    {
    }

    public void TagAsUnknownLocation()
    {
    }

    public void EnsureCardIsAssignedAndInited()
    {
    }

    public void SetCallBack_FirstTimeFlippedOverFromStock(Action action)
    {
    }

    public void ClearCallBack_FirstTimeFlippedOverFromStock()
    {
    }

    public void SetCallBack_ClearedPlayFieldCard(Action action)
    {
    }

    public void ClearCallBack_ClearedPlayFieldCard()
    {
    }

    public void ClearAllCallBacks()
    {
    }

    public void ClearedPlayFieldCard()
    {
    }

    public bool IsBonusCard() => false;

    public bool IsAboutToBeCleared() => false;

    public void SetCardAboutToBeCleared(float clearTime)
    {
    }

    public void SetHazardClearedToTrue()
    {
    }

    public bool MiniMokuCardHasAlreadyBeenCleared() => false;

    public void SetMiniMokuCardCleared()
    {
    }

    public void SetVisible(bool show)
    {
    }

    public void Invis(Dispatcher sender)
    {
    }

    public void HideFace()
    {
    }

    public Vector3 GetPosition() => default;

    public bool DidTouchHitCard(TouchRef touch) => false;
}
