/// <summary>From a card without a value to one that is seen: who decides its value, and its picture.</summary>
public partial class Card
{
    /// <summary>Game time since a move was last taken back; very long before the first time.</summary>
    public static float TimeSinceLastUndo => (float)Clock.Time - Services.Of<IUndoAction>().LastFlickTime;

    public bool FaceUp => faceUp;

    public IReadOnlyList<ICard> CardsCoveredByThisCard => cardsCoveredByThisCard;

    public IReadOnlyList<ICard> CardsCoveringThisCard => cardsCoveringThisCard;

    public void TagAsPlayfield() => PickCardValueOnExposed = PickExposedPlayfieldCard;

    public void TagAsStockOrWaste() => PickCardValueOnExposed = PickExposedStockCard;

    public void TagAsUnknownLocation() => PickCardValueOnExposed = null;

    /// <summary>Comes before everything that shows the face.</summary>
    public void EnsureCardIsAssignedAndInited()
    {
        if (IsUnassigned())
        {
            if (PickCardValueOnExposed is { } pick)
                pick();
            else
                HOKU.Error("someone forgot to call nameof(TagAsStockOrWaste) or nameof(TagAsPlayfield) before flipping the card face up",
                    HOKU.Topic.SOLITAIRE_GAME, $"nameof(TagAsStockOrWaste) = {nameof(TagAsStockOrWaste)}",
                    $"nameof(TagAsPlayfield) = {nameof(TagAsPlayfield)}");
        }
        if (IsUnassigned())
            return;
        // Init is for a new deal, too, and drops the callbacks; a card that is merely seen still needs them.
        var (flipped, hasFlipped, cleared) = (firstTimeFlippedOverFromStock_Callback, callBackFlippedOverFromStock_Fired, cleardCardFromPlayField);
        Init();
        (firstTimeFlippedOverFromStock_Callback, callBackFlippedOverFromStock_Fired, cleardCardFromPlayField) = (flipped, hasFlipped, cleared);
    }

    public virtual bool PickExposedStockCard() => PickExposed(static dealer => dealer.DealStockCard(), nameof(PickExposedStockCard));

    public virtual bool PickExposedPlayfieldCard() => PickExposed(static dealer => dealer.DealPlayfieldCard(), nameof(PickExposedPlayfieldCard));

    public virtual void Init()
    {
        numberMat ??= OwnMaterialBelow(numberRendererGO);
        suitMat ??= OwnMaterialBelow(suitRendererGO);
        SetMaterial();
        ClearAllCallBacks();
    }

    public virtual void SetMaterial() => Draw(numberMat, suitMat, suit, faceValue);

    public virtual void ShowFace() => SetFaceActive(true);

    public void HideFace() => SetFaceActive(false);

    /// <summary>Below others a card shows nothing, and its shadow would darken theirs.</summary>
    public void SetBuried(bool isBuried)
    {
        if (isBuried)
            HideFace();
        else
            ShowFace();
        // Switched off and on again, it would lie above the card.
        if (shadowGO.Exists())
            shadowGO.Transform.LocalScale = isBuried ? Vector3.zero : Vector3.one;
    }

    public void SetCallBack_FirstTimeFlippedOverFromStock(Action action) => firstTimeFlippedOverFromStock_Callback = action;

    public void ClearCallBack_FirstTimeFlippedOverFromStock() =>
        (firstTimeFlippedOverFromStock_Callback, callBackFlippedOverFromStock_Fired) = (null, false);

    public void SetCallBack_ClearedPlayFieldCard(Action action) => cleardCardFromPlayField = action;

    public void ClearCallBack_ClearedPlayFieldCard() => cleardCardFromPlayField = null;

    public void ClearAllCallBacks()
    {
        ClearCallBack_FirstTimeFlippedOverFromStock();
        ClearCallBack_ClearedPlayFieldCard();
    }

    public void ClearedPlayFieldCard() => cleardCardFromPlayField?.Invoke();

    protected static Material? OwnMaterialBelow(GameObject? picture) =>
        picture.Exists() ? picture.GetComponentInChildren<Renderer>(true)?.OwnMaterial : null;

    /// <summary>What has no picture keeps the old one.</summary>
    protected void Draw(Material? number, Material? suitPicture, Suit suit, FaceValue faceValue)
    {
        if (cardGlobals?.GetCardData(suit, faceValue) is not { } data)
            return;
        if (number is not null)
            number.Picture = data.faceValueData.texture;
        if (suitPicture is not null)
            suitPicture.Picture = faceValue >= FaceValue.Jack ? data.suitData.courtTexture.OrNull() ?? data.suitData.texture : data.suitData.texture;
    }

    private void SetFaceActive(bool active)
    {
        numberRendererGO.SetActiveIfThere(active);
        suitRendererGO.SetActiveIfThere(active);
    }

    private bool PickExposed(Func<ICardDealer, CardValue> deal, string name)
    {
        if (faceValue != FaceValue.Joker)
        {
            HOKU.Error($"Trying to {name} for a {GetType().Name} that already has a value assigned!", HOKU.Topic.SOLITAIRE_GAME);
            return false;
        }
        TakeValue(deal(Lorvane.Inst!.cardDealer!));
        return true;
    }
}
