/*
 * Draws one cell of a bingo card from its stamp and animation states, or the face of a card in
 * flight. RefreshView chooses what is visible; if a stamp is still to come, it starts a sequence
 * that waits for the card view's flight, plays the stamp and refreshes the cell once more. The end
 * of that is reported to the card view through the callback given to InitializeCellListItem, which
 * has to be called before any stamp can play. A flying card uses only
 * SetCellViewForInGameFlyAnimation.
 */
using System.Collections;
using static BingoCellDaubStatus;
using static BingoDaubedAnimStatus;

/// <summary>A cell of a bingo card. The card that flies to it is one, too.</summary>
public class BingoCellListItemView : Component
{
    /// <summary>
    /// Longest wait for the flying card; after it the stamp comes even if the flight hasn't ended.
    /// </summary>
    private const float BINGO_ANIM_SKIP_TIME = 4;
    private const float BINGO_ANIM_PAUSE_TIME = 0.1f;
    private const float BINGO_ANIM_WAIT_TIME = 1;
    private const float BINGO_CELL_HIGHLIGHT_PAUSE = 0.5f;

    [OptionalReference]
    public Animator? animator;
    public Image? faceValueImg;

    [OptionalReference]
    public GameObject? stampGO;

    [OptionalReference]
    public GameObject? freeSpaceGO;

    [OptionalReference]
    public GameObject? slotHighlightGO;

    /// <summary>The pattern needs this cell.</summary>
    [OptionalReference]
    public GameObject? greyFillGO;

    /// <summary>Shark, crystal, egg, and one for all others.</summary>
    public Image[] specialCardTypeImages = [];

    private BingoCell bingoCell = new();
    private BaseBingoGridCardView? _cardView;
    private Action? OnDaubAnimationComplete;

    public void InitializeCellListItem(BingoCell cell, BaseBingoGridCardView cardView, Action daubAnimFinishCallback)
    {
        // A copy, because the card view marks its own cell as AlreadyDaubed right after this,
        // which would otherwise swallow the animation.
        bingoCell = new BingoCell(cell.bingoCellDaubStatus, cell.bingoCellColorType, cell.bingoCellFaceValue) { bingoDaubedAnimStatus = cell.bingoDaubedAnimStatus };
        (_cardView, OnDaubAnimationComplete) = (cardView, daubAnimFinishCallback);
        RefreshView();
    }

    /// <summary>As the card that flies: some special cards have a picture of their own.</summary>
    public void SetCellViewForInGameFlyAnimation(BaseBingoEventManager.LastCardFailedMatchData card)
    {
        // The face is set in any case, and hidden again below if the card is a special one.
        ShowFace(card.color, card.faceValue);
        if (card.specialType is not { } special)
            return;
        faceValueImg!.GameObject.SetActive(false);
        // The numbers are places in specialCardTypeImages, so their order has to match. Both shark
        // kinds share the first picture.
        var picture = special switch
        {
            Card.CardType.HazardShark or Card.CardType.HazardSharkBait => 0,
            Card.CardType.HazardCrystal => 1,
            Card.CardType.HazardDinoEgg => 2,
            _ => 3,
        };
        specialCardTypeImages.ElementAtOrDefault(picture).OrNull()?.GameObject.SetActive(true);
    }

    /// <summary>Some time after the line is complete, so that the eye can follow.</summary>
    public void HighlightSlot() => UpdateMgr.Inst.StartSequence(GameObject, DoHighlight());

    private void RefreshView()
    {
        // The cell counts as stamped, but the player hasn't seen it yet. Until the animation is
        // over it keeps its face and shows no stamp object.
        var comes = bingoCell is { bingoCellDaubStatus: Daubed, bingoDaubedAnimStatus: AnimateToDaubed };
        stampGO.OrNull()?.SetActive(bingoCell.IsDaubed() && !comes);
        freeSpaceGO.OrNull()?.SetActive(bingoCell.bingoCellDaubStatus == FreeSpace);
        slotHighlightGO.OrNull()?.SetActive(bingoCell.bingoDaubedAnimStatus == CellHighlight);
        // A wanted cell is grey only while it isn't stamped.
        greyFillGO.OrNull()?.SetActive(bingoCell is { bingoCellDaubStatus: NotDaubed, bingoDaubedAnimStatus: IndicateBingoSpace });
        if (!bingoCell.IsFilled || comes)
            ShowFace(bingoCell.bingoCellColorType, bingoCell.bingoCellFaceValue);
        else
            faceValueImg!.GameObject.SetActive(false);
        // The sequence sets AlreadyDaubed before it refreshes again, so the second pass takes the
        // other branch and doesn't start anew.
        if (comes)
            UpdateMgr.Inst.StartSequence(GameObject, DoAnimateBingoDaubState());
        else if (bingoCell.IsDaubed())
            AnimatorHelper.PlayAnimation(animator, "bingo_cell_stamp_idle");
    }

    private void ShowFace(Card.ColorType color, Card.FaceValue faceValue)
    {
        faceValueImg!.Sprite = LorvaneGlobals.Inst!.cardGlobals!.GetBingoCardData(color, faceValue).imgSprite;
        faceValueImg.GameObject.SetActive(true);
    }

    private IEnumerator DoAnimateBingoDaubState()
    {
        // Handed over before the first wait: the steps that end the animation, turning the cell to
        // its stamped look and telling the card view.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            // The card view destroys its cells when it is shown again. A destroyed cell must not
            // report, as it would clear the flags that now belong to its successors.
            if (!this.Exists())
                return;
            bingoCell.bingoDaubedAnimStatus = AlreadyDaubed;
            RefreshView();
            OnDaubAnimationComplete?.Invoke();
        });
        // The stamp must not fall before the flying card has reached the cell.
        for (var waited = 0f; _cardView!.FlyInAnimationInProgress && waited <= BINGO_ANIM_SKIP_TIME; waited += Clock.Delta)
            yield return null;
        yield return BINGO_ANIM_PAUSE_TIME;
        AnimatorHelper.PlayAnimation(animator, "bingo_cell_stamp");
        Jukebox.Inst.PlaySFX("SFX_jump_land", 1);
        yield return BINGO_ANIM_WAIT_TIME;
    }

    private IEnumerator DoHighlight()
    {
        // The card's own celebration starts at once, and the cells of the line follow half a unit
        // later.
        yield return BINGO_CELL_HIGHLIGHT_PAUSE;
        AnimatorHelper.PlayAnimation(animator, "bingo_cell_bingo");
    }
}
