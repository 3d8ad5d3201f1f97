/*
 * Builds the cells of one bingo card and plays how the last cleared card reaches it.
 * InitializeBingoGridCard takes the pending result from the manager, creates the cell views,
 * starts the flight to a cell or to the meter, and saves the cells as if the animations were over.
 * The three progress flags tell the cell views and the progression view what still moves, and both
 * poll them. The caller hears through onReady, at once or after a flight into the meter, when it
 * may go on.
 */
using System.Collections;
using static BingoDaubedAnimStatus;

/// <summary>A bingo card with its cells. It shows what the last level did: the level's last card flies to its cell, or into the meter.</summary>
public abstract class BaseBingoGridCardView : Component
{
    private const float BINGO_ANIM_WAIT_TIME = 0.85f;
    private const float BINGO_METER_FULL_WAIT_TIME = 1.25f;
    private const float BINGO_METER_FULL_PAUSE = 0.75f;
    /// <summary>
    /// The flight counts from 0 to 1 at this speed, so it takes 1 / 1.1, about 0.91. With the waits
    /// of 0.85 before and 1.2 after it, a flight that doesn't start at the meter lasts about 2.96.
    /// </summary>
    private const float BINGO_DAUB_ANIM_SPEED = 1.1f;
    private const float BINGO_DAUB_ANIM_WAIT_TIME = 1.2f;

    public Animator? anim;
    public Transform? bingoCardGroup;
    public BingoCellListItemView? bingoCellListItemPrefab;
    public GameObject? bingoListItemPrefabForFlyIn;

    /// <summary>Where a flying card appears, unless it comes from the meter.</summary>
    public Transform? flyInLocator;

    /// <summary>Other free cells for single prizes.</summary>
    [OptionalReference]
    public BingoEventFreeSpaceOverrideConfig? bingoEventFreeSpaceOverrideConfig;

    /// <summary>
    /// One view for each cell, in the order of the cells, so that a place on the card serves as
    /// index for both.
    /// </summary>
    private readonly List<BingoCellListItemView> bingoCellListItemView = [];

    /// <summary>
    /// True from the start of a flight caused by a cell of this card until the flying card is
    /// destroyed. The cell's stamp waits for it. A card that matched no cell flies to the meter
    /// without setting it.
    /// </summary>
    public bool FlyInAnimationInProgress { get; private set; }

    /// <summary>
    /// Set when a stamp is on its way to a cell, and cleared by that cell's view when its animation
    /// ends.
    /// </summary>
    public bool DaubAnimationInProgess { get; private set; }

    /// <summary>
    /// The same for a stamp that a full meter has paid; the progression view reads it when the
    /// meter has finished.
    /// </summary>
    public bool DaubAnimationFromFreeMeterInProgess { get; private set; }

    protected abstract IBaseBingoEventManager Manager { get; }

    protected abstract IBaseBingoProgressionController Progression { get; }

    protected abstract IBaseBingoSyncDataService SyncData { get; }

    protected abstract IBaseBingoGridCardController Controller { get; }

    public void EnableBingoCelebration(bool enable) => AnimatorHelper.PlayAnimation(anim, enable ? "bingo_card_bingo" : "bingo_card_idle");

    public void PlayBingoCardSwapResetAnim() => AnimatorHelper.PlayAnimation(anim, "bingo_card_swap_reset_v2");

    /// <param name="onReady">Hears whether a card has flown into the meter; only then it comes later.</param>
    public void InitializeBingoGridCard(IBaseBingoEventHubConfig config, int bingoGridCardIndex, Transform meterStamp, bool isFromDaubMeterFull, Action<bool>? onReady)
    {
        // These are the card's own cells. Their objects are shared with the list that ShowCells
        // gets, so marks set there are still seen by RememberStamps.
        var cells = Controller.LoadBingoCellListFromSyncDataIfAvailable(bingoGridCardIndex);
        FreeSpaces(cells, config);
        var size = config.NumRows * config.NumColumns;
        var missed = Manager.GetfailedMatchCardData(bingoGridCardIndex);
        // The cleared index counts over all cards. With 16 cells each, 20 on card 1 is cell 4. The
        // resting value -1 gives a negative place and so null. A missed card goes first: then no
        // cell is looked up.
        var met = missed == null ? cells.ElementAtOrDefault(Manager.BingoCardClearedCellIndex[bingoGridCardIndex] - bingoGridCardIndex * size) : null;
        // Both results are used up here, after they were read, so that showing the card again
        // doesn't repeat the flight.
        Manager.ResetFailedMatchCardData(bingoGridCardIndex);
        Manager.BingoCardClearedCellIndex[bingoGridCardIndex] = -1;
        // The card flies into the meter if it matched nothing, or if its cell was stamped before
        // or is a free space. Only otherwise is there a stamp to wait for.
        var isForMeter = missed != null || met is { bingoDaubedAnimStatus: AlreadyDaubed or AnimateForFreeSpace };
        (FlyInAnimationInProgress, DaubAnimationInProgess, DaubAnimationFromFreeMeterInProgess) = (met != null, met != null && !isForMeter, isFromDaubMeterFull && !isForMeter);
        ShowCells(cells[..size]);
        // The flying card shows the face of its cell, so the cell is put into the same form as a
        // missed card.
        if (met != null)
            missed = new BaseBingoEventManager.LastCardFailedMatchData(met.bingoCellColorType, met.bingoCellFaceValue);
        if (missed != null)
            UpdateMgr.Inst.StartSequence(GameObject, DoAnimateFlyInToCellOrMeter(MakeFlyingCard(missed, isFromDaubMeterFull ? meterStamp : flyInLocator!),
                isForMeter ? meterStamp : bingoCellListItemView[cells.IndexOf(met!)].Transform, isFromDaubMeterFull, isForMeter ? onReady : null));
        // The views hold copies of the cells, so the saved ones can already be marked as finished
        // while the animation still runs. It has to happen before onReady, since the caller may
        // look for a bingo at once.
        RememberStamps(cells, bingoGridCardIndex);
        // The caller isn't kept waiting by a flight to a cell; it has to watch
        // FlyInAnimationInProgress itself.
        if (!isForMeter)
            onReady?.Invoke(false);
    }

    /// <summary>Lets the cells of a complete line dance.</summary>
    public void CheckAndSetCellHighlightStatus(int bingoGridCardIndex)
    {
        // The cells are loaded anew, because the views' copies don't know of a highlight that was
        // set after they were made.
        var cells = Controller.LoadBingoCellListFromSyncDataIfAvailable(bingoGridCardIndex);
        foreach (var (cell, view) in cells.Zip(bingoCellListItemView))
            if (cell.bingoDaubedAnimStatus == CellHighlight)
                view.HighlightSlot();
    }

    /// <summary>The places that the running pattern is made of; none where any line wins.</summary>
    protected virtual int[] FindWantedCells() => [];

    /// <summary>
    /// The list is saved as the whole board. Where a card holds only a part of it, this has to be
    /// overridden, or the other cards would be lost.
    /// </summary>
    protected virtual void Save(List<BingoCell> cells, int bingoGridCardIndex) => Progression.SaveBingoCellSyncData(cells);

    private void ShowCells(List<BingoCell> cells)
    {
        bingoCellListItemView.ForEach(static old => Destroy(old.GameObject));
        bingoCellListItemView.Clear();
        // Filled cells and places beyond the card are passed over. The marks must be set before
        // the views copy the cells below.
        foreach (var place in FindWantedCells().Where(place => place < cells.Count && !cells[place].IsFilled))
            cells[place].bingoDaubedAnimStatus = IndicateBingoSpace;
        foreach (var cell in cells)
        {
            var view = Instantiate(bingoCellListItemPrefab!, bingoCardGroup!, false);
            view.GameObject.SetActive(true);
            view.InitializeCellListItem(cell, this, () => DaubAnimationInProgess = DaubAnimationFromFreeMeterInProgess = false);
            bingoCellListItemView.Add(view);
        }
    }

    private GameObject MakeFlyingCard(BaseBingoEventManager.LastCardFailedMatchData shown, Transform start)
    {
        var card = Instantiate(bingoListItemPrefabForFlyIn!, start, false);
        card.GetComponentInChildren<BingoCellListItemView>(true)!.SetCellViewForInGameFlyAnimation(shown);
        // Hidden until the flight begins, so that it can't be seen during the pause after a full
        // meter.
        card.SetActive(false);
        return card;
    }

    private IEnumerator DoAnimateFlyInToCellOrMeter(GameObject card, Transform target, bool isFromDaubMeterFull, Action<bool>? onReady)
    {
        Jukebox.Inst.PlaySFX("SFX_collectibleReveal", 1);
        if (isFromDaubMeterFull)
            yield return BINGO_METER_FULL_PAUSE;
        card.SetActive(true);
        yield return isFromDaubMeterFull ? BINGO_METER_FULL_WAIT_TIME : BINGO_ANIM_WAIT_TIME;
        // Both ends are measured after the waits and in the space of the card's parent, since
        // LocalPosition is what moves.
        var (start, end) = (card.Transform.LocalPosition, card.Transform.Parent!.InverseTransformPoint(target.Position));
        for (var time = 0f; time < 1; time += Clock.Delta * BINGO_DAUB_ANIM_SPEED)
        {
            card.Transform.LocalPosition = Vector3.Lerp(start, end, Maths.SmoothStep(0, 1, time));
            yield return null;
        }
        // The loop stops when time reaches 1 without drawing that step, so the card is put exactly
        // on its target.
        card.Transform.LocalPosition = end;
        yield return BINGO_DAUB_ANIM_WAIT_TIME;
        Destroy(card);
        // Cleared before onReady, whose receiver would otherwise still see a flight.
        FlyInAnimationInProgress = false;
        onReady?.Invoke(true);
    }

    /// <summary>A stamp comes once, even if nobody stays to see it.</summary>
    private void RememberStamps(List<BingoCell> cells, int bingoGridCardIndex)
    {
        // A stamped cell becomes AlreadyDaubed and a merely wanted one None. Other states, such as
        // CellHighlight, stay as they are.
        foreach (var cell in cells.Where(static cell => cell.bingoDaubedAnimStatus is AnimateToDaubed or IndicateBingoSpace))
            cell.bingoDaubedAnimStatus = cell.IsDaubed() ? AlreadyDaubed : None;
        Save(cells, bingoGridCardIndex);
    }

    private void FreeSpaces(List<BingoCell> cells, IBaseBingoEventHubConfig config)
    {
        // Free cells set for the next prize replace those of the config; without any, the config's
        // are used.
        foreach (var place in bingoEventFreeSpaceOverrideConfig.OrNull()?.For(SyncData.NextRewardIndex) ?? config.FreeSlotCoordinates)
        {
            // Cells are counted row by row: with 4 columns, row 2 and column 1 give 9.
            var index = place.row * config.NumColumns + place.column;
            if (index < cells.Count)
                cells[index].bingoCellDaubStatus = BingoCellDaubStatus.FreeSpace;
            else
                HOKU.Warn($"bingoCellIndex exceeded bingoCells.Count bingoCellIndex: {index}", HOKU.Topic.BINGO);
        }
    }
}
