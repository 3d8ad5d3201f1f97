/*
 * Turns table events and button taps into steps of the action controller, chosen by the current
 * state of the charge. Table events arrive only between RegisterForCardEvents and
 * UnregisterForCardEvents; their handlers call React with one action per state, except for clears
 * of several cards, which go straight to the action controller. Taps go through Punch, which acts
 * in READY_ENABLED alone. The only field kept here is the registration flag, as the state is read
 * from the state controller each time.
 */
using static KangarooCardState;

public interface IKangarooCardController
{
    void ClearStateInfo();

    void OnAddStockProgress();

    void OnAddStreakProgress();

    void OnIncreaseWasteCardFaceValueClicked();

    void OnDecreaseWasteCardFaceValueClicked();

    void OnPunchHit();

    void OnPunchAnimationFinished();

    void OnUndoClicked();

    void RegisterForCardEvents();

    void UnregisterForCardEvents();

    void UpdateConfigSettings(IKangarooCardCfg cardCfg);

    void UpdateDividers();
}

/// <summary>Hears what happens on the table and decides what it means for the charge: a row of one kind is broken by a move of the other.</summary>
public sealed class KangarooCardController(IKangarooCardActionController actionController, IKangarooCardStateController stateController,
    ILorvaneApp lorvaneApp, IUndoAction undoAction) : IKangarooCardController
{
    /// <summary>
    /// Keeps the handlers subscribed once at most; a second subscription would count one card
    /// twice.
    /// </summary>
    private bool isRegisteredForCardEvents;

    public void ClearStateInfo() => actionController.Clear();

    public void UpdateConfigSettings(IKangarooCardCfg cardCfg) => stateController.UpdateConfigSettings(cardCfg);

    public void UpdateDividers() => actionController.UpdateDividers();

    public void OnPunchHit() => actionController.OnPunchHit();

    public void OnPunchAnimationFinished() => actionController.OnPunchAnimationFinished();

    /// <summary>
    /// The actions stand for empty, stock row, streak row and ready, in this order. A stock card
    /// starts a row from empty, adds to a stock row and breaks a streak row. With stock charging
    /// off, an empty charge stays empty.
    /// </summary>
    public void OnAddStockProgress() => React("OnAddStockCard",
        stateController.IsStockChargeEnabled ? actionController.TransitionToIdleStockProgress : Reset, actionController.IncrementCurrentProgress, Reset,
        actionController.ReadyStateAddCard);

    /// <summary>
    /// Mirrors the stock case, with the two middle actions swapped. After three stock cards, a
    /// cleared card only resets the charge; it takes the next cleared card to start a streak row.
    /// </summary>
    public void OnAddStreakProgress() => React("OnAddPlayfieldCard",
        stateController.IsStreakChargeEnabled ? actionController.TransitionToIdleStreakProgress : Reset, Reset, actionController.IncrementCurrentProgress,
        actionController.ReadyStateAddCard);

    /// <summary>
    /// The step is the same in each supported state; going through React means that an unsupported
    /// one is reported and not stepped back.
    /// </summary>
    public void OnUndoClicked() => React("OnUndo", actionController.UndoKangarooCardStep, actionController.UndoKangarooCardStep,
        actionController.UndoKangarooCardStep, actionController.UndoKangarooCardStep);

    public void OnIncreaseWasteCardFaceValueClicked() => Punch(actionController.IncreaseWasteCardsFaceValues, "Increase");

    public void OnDecreaseWasteCardFaceValueClicked() => Punch(actionController.DecreaseWasteCardsFaceValues, "Decrease");

    public void RegisterForCardEvents()
    {
        if (isRegisteredForCardEvents)
            return;
        isRegisteredForCardEvents = true;
        // Each subscription here needs its counterpart in UnregisterForCardEvents, or the handler
        // would live on and be added again at the next registration.
        lorvaneApp.onAfterFlipNextStockCardOrCards += OnAddStockProgress;
        lorvaneApp.onClearedPlayfieldCard += OnClearedPlayfieldCard;
        lorvaneApp.onFlipWildCardToWastePile += OnFlipWildCardToWastePile;
        lorvaneApp.onFinishMokuFireShow += OnCardRemovedFromWaste;
        lorvaneApp.onFinishMokuFlowerBlossomShow += OnCardRemovedFromWaste;
        // Goes to the action controller in whatever state the charge is, without React.
        lorvaneApp.onFlipMokuBlackOrRedToWastePile += actionController.MultiCardClearStart;
        lorvaneApp.onFlipVolcanoCardToWastePile += actionController.MultiCardClearStart;
        lorvaneApp.onFinishMokuBlackOrRedShow += actionController.MultiCardClearFinish;
        lorvaneApp.onFinishVolcanoShow += actionController.MultiCardClearFinish;
        undoAction.onUndoFlicked += OnUndoFlicked;
    }

    public void UnregisterForCardEvents()
    {
        if (!isRegisteredForCardEvents)
            return;
        isRegisteredForCardEvents = false;
        // Delegates for the same method and target are equal, so these remove the ones added
        // before although none was stored.
        lorvaneApp.onAfterFlipNextStockCardOrCards -= OnAddStockProgress;
        lorvaneApp.onClearedPlayfieldCard -= OnClearedPlayfieldCard;
        lorvaneApp.onFlipWildCardToWastePile -= OnFlipWildCardToWastePile;
        lorvaneApp.onFinishMokuFireShow -= OnCardRemovedFromWaste;
        lorvaneApp.onFinishMokuFlowerBlossomShow -= OnCardRemovedFromWaste;
        lorvaneApp.onFlipMokuBlackOrRedToWastePile -= actionController.MultiCardClearStart;
        lorvaneApp.onFlipVolcanoCardToWastePile -= actionController.MultiCardClearStart;
        lorvaneApp.onFinishMokuBlackOrRedShow -= actionController.MultiCardClearFinish;
        lorvaneApp.onFinishVolcanoShow -= actionController.MultiCardClearFinish;
        undoAction.onUndoFlicked -= OnUndoFlicked;
    }

    private void OnClearedPlayfieldCard(Card card) => OnAddStreakProgress();

    private void OnFlipWildCardToWastePile()
    {
        // Stands outside React because it has to happen in each state: it lets a kangaroo that
        // waits after its punch leave.
        actionController.OnSpecialCardUsed();
        // A wild card breaks a stock row, but leaves a streak row and an empty charge as they are.
        React("OnFlipWildCardToWastePile", null, Reset, null, actionController.ReadyStateAddCard);
    }

    /// <summary>
    /// Rows and an empty charge aren't touched by this; only the ready states hear of it, in the
    /// same way as of an added card.
    /// </summary>
    private void OnCardRemovedFromWaste() => React("OnCardRemovedFromWaste", null, null, null, actionController.ReadyStateAddCard);

    private void OnUndoFlicked(UndoInfo undoInfo)
    {
        switch (undoInfo.undoType)
        {
            case UndoInfo.UndoType.PlayField or UndoInfo.UndoType.Stock:
                OnUndoClicked();
                break;
            // Swapping the waste piles isn't a step of the charge, so undoing it takes none back.
            case UndoInfo.UndoType.DoubleWasteSwap:
                break;
            default:
                HOKU.Error("OnUndoEvent does not support UndoType = {info1}", HOKU.Topic.SOLITAIRE_GAME, $"{undoInfo.undoType}");
                break;
        }
    }

    private void Reset() => actionController.TransitionToOrStayInIdleNoProgressState();

    /// <summary>
    /// A null action means that the move is ignored in that state. The ready action can't be null,
    /// and it serves both READY_DISABLED and READY_ENABLED.
    /// </summary>
    private void React(string move, Action? whenEmpty, Action? whenStock, Action? whenStreak, Action whenReady)
    {
        switch (stateController.CurrentState)
        {
            case IDLE_NO_PROGRESS:
                whenEmpty?.Invoke();
                break;
            case IDLE_STOCK_PROGRESS:
                whenStock?.Invoke();
                break;
            case IDLE_STREAK_PROGRESS:
                whenStreak?.Invoke();
                break;
            case READY_DISABLED or READY_ENABLED:
                whenReady();
                break;
            default:
                Complain($"{move} does not support");
                break;
        }
    }

    private void Punch(Action punch, string way)
    {
        // Another move, or the last punch, is still at work.
        if (!lorvaneApp.ShouldCheckInput())
            return;
        // Only READY_ENABLED starts a punch. The other named states report a tap that isn't valid
        // there, and the default reports a state that this switch doesn't know.
        switch (stateController.CurrentState)
        {
            case READY_ENABLED:
                punch();
                break;
            case IDLE_NO_PROGRESS or IDLE_STOCK_PROGRESS or IDLE_STREAK_PROGRESS or READY_DISABLED:
                Complain($"On{way}WasteCardFaceValueClicked is NOT valid in");
                break;
            default:
                Complain($"On{way}WasteCardFaceValue does not support");
                break;
        }
    }

    /// <summary>
    /// The doubled braces leave {info1} in the text as it stands, and the state is passed to the
    /// log as an argument of its own.
    /// </summary>
    private void Complain(string what) =>
        HOKU.Error($"KangarooCardController {what} currentState = {{info1}}", HOKU.Topic.SOLITAIRE_GAME, $"{stateController.CurrentState}");
}
