/*
 * Runs the cards of a bingo event from being shown until all of them rest. InitializeBingoGridCard
 * creates missing boards, blocks touches and starts each card by itself. A card then goes through
 * its flight, its meter and a possible bingo in callbacks and sequences, and ends in Finish. The
 * set of busy cards joins these separate paths: touches come back when the last card leaves it, or
 * through Release when the view expires or is destroyed.
 */
using System.Collections;

public interface IBaseBingoProgressionView
{
    void InitializeBingoProgressionView();

    void InitializeExpiredView();

    void InitializeBingoGridCard();

    void RefreshBingoCellListItemViews(bool isFromDaubMeterFull);

    void RefreshBingoCellListItemViewByIndex(bool isFromDaubMeterFull, int bingoCardIndex);

    void PlayClaimRewardSequence(int bingoGridCardViewIndex);

    void PlayBingoCardSwapResetAnim();

    void SetAllBingoGridCardViewsActive(bool active);
}

/// <summary>The cards of a running bingo with their meters and prizes. Whenever it is shown it first plays what the last level did.</summary>
public abstract class BaseBingoProgressionView : Component, IBaseBingoProgressionView
{
    /// <summary>
    /// Longest wait for a flight. One that doesn't start at the meter takes about 2.96 and so ends
    /// just before it.
    /// </summary>
    private const float FLYIN_ANIM_SKIP_TIME = 3;
    /// <summary>
    /// Longest wait for a stamp once the flight is over. A cell needs 0.1 + 1 = 1.1 for it.
    /// </summary>
    private const float DAUB_ANIM_SKIP_TIME = 2;
    private const float BINGO_SEQ_WAIT_TIME = 1.65f;

    /// <summary>A card with its meter, copied for each card of the event.</summary>
    public GameObject? bingoGridCardViewPrefab;
    public BaseBingoProgressionRewardView? rewardView;
    public BetterButton? collectBtn;

    /// <summary>
    /// The place in this list is the card's index. Boards are added and never removed, so it stays
    /// valid.
    /// </summary>
    private readonly List<(BaseBingoGridCardView Card, BingoFreeDaubMeterView Meter)> boards = [];

    /// <summary>Cards that still move. Until they rest the hub takes no touches.</summary>
    private readonly HashSet<int> busy = [];

    protected abstract IBaseBingoProgressionController Progression { get; }

    protected abstract IBaseBingoEventManager Manager { get; }

    public virtual void InitializeBingoProgressionView()
    {
        // The controller has to know this view before the cards are built, as that already sends
        // calls through it.
        Progression.RegisterView(this);
        InitializeBingoGridCard();
        rewardView!.RefreshRewardView();
    }

    public virtual void InitializeExpiredView()
    {
        SetAllBingoGridCardViewsActive(false);
        // The hidden cards needn't come to rest any more, so their hold on the touches is given
        // up.
        Release();
        rewardView!.InitializeExpiredView();
    }

    public virtual void InitializeBingoGridCard()
    {
        if (Manager.CurrentConfig is not { } config || Progression.AreAllRewardsClaimed())
        {
            SetAllBingoGridCardViewsActive(false);
            return;
        }
        var count = Manager.GetNumBingoCards();
        // Boards that exist are used again. If an event goes from one card to two, only the second
        // is made.
        while (boards.Count < count)
        {
            var board = Instantiate(bingoGridCardViewPrefab!, bingoGridCardViewPrefab!.Transform.Parent!, false);
            board.SetActive(true);
            boards.Add((board.GetComponentInChildren<BaseBingoGridCardView>(true)!, board.GetComponentInChildren<BingoFreeDaubMeterView>(true)!));
        }
        SetAllBingoGridCardViewsActive(true);
        ToggleInputBlocker(true);
        // All cards are marked before the first is started. A card with nothing to play finishes
        // inside ShowBoard, and if the next one weren't marked yet, touches would come back too
        // early.
        busy.UnionWith(Enumerable.Range(0, count));
        for (var i = 0; i < count; i++)
            ShowBoard(config, i);
    }

    public void RefreshBingoCellListItemViews(bool isFromDaubMeterFull)
    {
        for (var i = 0; i < boards.Count; i++)
            RefreshBingoCellListItemViewByIndex(isFromDaubMeterFull, i);
    }

    /// <summary>
    /// Passes no callback, so this alone doesn't look for a bingo. After a full meter,
    /// OnMeterFillComplete sees the flag that the card sets here and goes on from there.
    /// </summary>
    public void RefreshBingoCellListItemViewByIndex(bool isFromDaubMeterFull, int bingoCardIndex)
    {
        if (bingoCardIndex < boards.Count && Manager.CurrentConfig is { } config)
            boards[bingoCardIndex].Card.InitializeBingoGridCard(config, bingoCardIndex, boards[bingoCardIndex].Meter.freeDaubMeterStampLocator!, isFromDaubMeterFull, null);
    }

    public void PlayClaimRewardSequence(int bingoGridCardViewIndex)
    {
        // The island's icon is updated through the callback, which ClaimNextReward is given along
        // with the claim.
        rewardView!.ClaimNextReward(UpdateBingoIconForIslandView);
        boards.ForEach(static board => board.Card.EnableBingoCelebration(false));
    }

    public void PlayBingoCardSwapResetAnim() => boards.ForEach(static board => board.Card.PlayBingoCardSwapResetAnim());

    public void SetAllBingoGridCardViewsActive(bool active) => boards.ForEach(board => board.Card.Transform.Parent!.GameObject.SetActive(active));

    public static void UpdateBingoIconForIslandView() => IslandController.Inst.OrNull()?.UpdateIndicators();

    /// <summary>
    /// Sequences may be cut off when the view goes, and the hub must not stay blocked by them.
    /// </summary>
    protected override void OnDestroyed() => Release();

    /// <summary>
    /// Called once for each card with a bingo, just after its sound; a derived view can add its own
    /// effects.
    /// </summary>
    protected virtual void CelebrateBingo()
    {
    }

    /// <summary>
    /// Both ways lead to Finish, with a bingo only after its celebration. Any path of a card has to
    /// end here, or it stays busy.
    /// </summary>
    protected void CheckAndPlayBingoSequence(int card)
    {
        if (Progression.CheckForBingoByCardIndex(card))
            UpdateMgr.Inst.StartSequence(GameObject, DoPlayBingoSequence(card));
        else
            Finish(card);
    }

    private void ShowBoard(IBaseBingoEventHubConfig config, int card)
    {
        var (view, meter) = boards[card];
        // The meter is set up first, because the card's callback can run before
        // InitializeBingoGridCard returns and then uses the meter.
        meter.InitializeBingoFreeDaubMeter(Progression, config.NumFreeStamps, card);
        view.InitializeBingoGridCard(config, card, meter.freeDaubMeterStampLocator!, false, isForMeter => OnInitBingoGridComplete(card, isForMeter));
    }

    /// <summary>
    /// Decides what follows once the card is set up. A flight into the meter fills it, and so does
    /// a meter with something left to show if nothing flies. A flight to a cell is waited for. With
    /// neither, the bingo is checked at once.
    /// </summary>
    private void OnInitBingoGridComplete(int card, bool isForMeter)
    {
        var (view, meter) = boards[card];
        // Who left before the meter was full sees it now.
        if (isForMeter || !view.FlyInAnimationInProgress && meter.HasMoreToShow(Progression, card))
            meter.PlayMeterFillAnim(Progression, OnMeterFillComplete, card);
        else if (view.FlyInAnimationInProgress)
            UpdateMgr.Inst.StartSequence(GameObject, DoWaitAndCheckBingoSequence(card, false));
        else
            CheckAndPlayBingoSequence(card);
    }

    private void OnMeterFillComplete(int card)
    {
        // If the full meter has paid a stamp, that must land before the bingo is checked, since it
        // may complete the line.
        if (boards[card].Card.DaubAnimationFromFreeMeterInProgess)
            UpdateMgr.Inst.StartSequence(GameObject, DoWaitAndCheckBingoSequence(card, true));
        else
            CheckAndPlayBingoSequence(card);
    }

    /// <param name="isFromMeter">Afterwards the meter shows that it is empty.</param>
    private IEnumerator DoWaitAndCheckBingoSequence(int card, bool isFromMeter)
    {
        var view = boards[card].Card;
        // The flight comes first and the stamp after it, each with its own limit, so a flag that
        // never falls can't block the hub for good.
        for (var waited = 0f; view.FlyInAnimationInProgress && waited <= FLYIN_ANIM_SKIP_TIME; waited += Clock.Delta)
            yield return null;
        for (var waited = 0f; view.DaubAnimationInProgess && waited <= DAUB_ANIM_SKIP_TIME; waited += Clock.Delta)
            yield return null;
        // No callback is given this time, so the meter's animation doesn't lead back into
        // OnMeterFillComplete.
        if (isFromMeter)
            boards[card].Meter.PlayMeterFillAnim(Progression, null, card);
        CheckAndPlayBingoSequence(card);
    }

    private IEnumerator DoPlayBingoSequence(int card)
    {
        boards[card].Card.CheckAndSetCellHighlightStatus(card);
        boards[card].Card.EnableBingoCelebration(true);
        Jukebox.Inst.PlaySFX("sfx_tShrine_win_big", 1);
        CelebrateBingo();
        yield return BINGO_SEQ_WAIT_TIME;
        Finish(card);
    }

    private void Finish(int card)
    {
        // Remove is false for a card that isn't busy, for instance after Release. So touches are
        // given back once, by the last card, and a late sequence does nothing.
        if (busy.Remove(card) && busy.Count == 0)
            ToggleInputBlocker(false);
    }

    private void Release()
    {
        // With no busy card this view holds no block, so it leaves the hub's touches as they are.
        if (busy.Count == 0)
            return;
        busy.Clear();
        ToggleInputBlocker(false);
    }

    private void ToggleInputBlocker(bool flag)
    {
        // The button may be missing, and the hub is told all the same.
        collectBtn.OrNull()?.Interactable = !flag;
        Progression.ToggleViewInputs(flag);
    }
}
