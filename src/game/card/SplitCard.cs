/// <summary>A card with two values. It matches by either.</summary>
public class SplitCard : Card
{
    public FaceValue alternateFaceValue;
    public Suit alternateSuit;
    public GameObject? alternateNumberRendererGO;
    public GameObject? alternateSuitRendererGO;

    [NotStored]
    public Material? alternateNumberMat;

    [NotStored]
    public Material? alternateSuitMat;

    public override void Init()
    {
        alternateNumberMat ??= OwnMaterialBelow(alternateNumberRendererGO);
        alternateSuitMat ??= OwnMaterialBelow(alternateSuitRendererGO);
        base.Init();
    }

    public override void SetMaterial()
    {
        base.SetMaterial();
        Draw(alternateNumberMat, alternateSuitMat, alternateSuit, alternateFaceValue);
    }

    public override void ShowFace()
    {
        base.ShowFace();
        if (alternateNumberRendererGO.Exists())
            alternateNumberRendererGO.SetActive(true);
        if (alternateSuitRendererGO.Exists())
            alternateSuitRendererGO.SetActive(true);
    }

    public override bool SuitsMatch(Suit suit) => suit == this.suit || suit == alternateSuit;

    public override bool FaceValuesMatch(FaceValue faceValue) => faceValue == this.faceValue || faceValue == alternateFaceValue;

    public override void GetFaceValues(ref FaceValue[] values)
    {
        if (values.Length != 2)
            values = new FaceValue[2];
        (values[0], values[1]) = (faceValue, alternateFaceValue);
    }

    public override void GetSuits(ref Suit[] values)
    {
        if (values.Length != 2)
            values = new Suit[2];
        (values[0], values[1]) = (suit, alternateSuit);
    }

    public override bool DecreaseFaceValues() => base.DecreaseFaceValues()
        && StepFaceValue(ref alternateFaceValue, DecreaseFaceValue, "DecreaseAlternateFaceValue");

    public override bool IncreaseFaceValues() => base.IncreaseFaceValues()
        && StepFaceValue(ref alternateFaceValue, IncreaseFaceValue, "IncreaseAlternateFaceValue");

    public override void SetCardValueToUndecided()
    {
        base.SetCardValueToUndecided();
        TakeAlternate(default);
    }

    public override bool PickExposedStockCard()
    {
        if (!base.PickExposedStockCard())
            return false;
        TakeAlternate(Lorvane.Inst!.cardDealer!.DealStockCard());
        return true;
    }

    /// <summary>On the table its two ranks always differ.</summary>
    public override bool PickExposedPlayfieldCard()
    {
        if (!base.PickExposedPlayfieldCard())
            return false;
        do
            TakeAlternate(Lorvane.Inst!.cardDealer!.DealPlayfieldCard());
        while (alternateFaceValue == faceValue);
        return true;
    }

    public override void UseNextCardFromPreterminedCards(ICardDealer cardDealer)
    {
        base.UseNextCardFromPreterminedCards(cardDealer);
        TakeAlternate(cardDealer.GetNextRandomCardFromQueue());
    }

    private void TakeAlternate(CardValue value) => (alternateSuit, alternateFaceValue) = (value.Suit, value.Rank);
}
