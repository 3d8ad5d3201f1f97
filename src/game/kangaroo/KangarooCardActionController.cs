/*
 * Runs the changes of the kangaroo card's charge through the state controller and hands their
 * outcome to the view controller. The state steps go through Change, which gives the view both the
 * result and the state before. A punch spans several calls: a tap sets a waiting flag and turns
 * the input off, OnPunchHit changes the cards and clears the charge, and OnPunchAnimationFinished
 * turns the input on again and starts the wait for the kangaroo's leave.
 */
using System.Collections;
using static KangarooCharacterStateChange;

public interface IKangarooCardActionController
{
    void Clear();

    void DecreaseWasteCardsFaceValues();

    void IncreaseWasteCardsFaceValues();

    void IncrementCurrentProgress();

    void MultiCardClearFinish();

    void MultiCardClearStart();

    void OnPunchHit();

    void OnPunchAnimationFinished();

    void OnSpecialCardUsed();

    void ReadyStateAddCard();

    void TransitionToIdleStockProgress();

    void TransitionToIdleStreakProgress();

    void TransitionToOrStayInIdleNoProgressState();

    void UndoKangarooCardStep();

    void UpdateDividers();
}

/// <summary>Changes the charge and shows it, and leads the punch from the tap to the kangaroo's leave.</summary>
public sealed class KangarooCardActionController(IKangarooCardStateController stateController, IKangarooCardViewController viewController,
    IKangarooCardWasteCardsModifier wasteCardsModifier, ILorvaneApp lorvaneApp, IUndoFeatureView undoFeatureView) : IKangarooCardActionController
{
    /// <summary>
    /// CheckInputOff and CheckInputOn get the same key, so that the two calls of a punch match.
    /// </summary>
    private const string Punch = "KangarooCardPunch";

    /// <summary>
    /// Set by the tap and used up by OnPunchHit, which learns from these two flags which way the
    /// ranks go.
    /// </summary>
    private bool isWaitingForDecrease;
    private bool isWaitingForIncrease;
    /// <summary>
    /// Cleared when the wait after a punch begins, so only a special card used from then on ends
    /// it.
    /// </summary>
    private bool wasSpecialCardUsed;
    private CoroutineHandle? leave;

    public void Clear()
    {
        // The next game's kangaroo waits outside.
        if (leave is { IsDone: false })
        {
            // Stopping the sequence also drops the HIDE at its end, so that is sent here instead.
            leave.Stop();
            viewController.UpdateCharacterAnimationStateOnView(HIDE);
        }
        Change(stateController.Clear);
    }

    public void IncrementCurrentProgress() => Change(stateController.IncrementCurrentProgress);

    public void ReadyStateAddCard() => Change(stateController.ReadyStateAddCard);

    public void TransitionToIdleStockProgress() => Change(stateController.TransitionToIdleStockProgress);

    public void TransitionToIdleStreakProgress() => Change(stateController.TransitionToIdleStreakProgress);

    public void TransitionToOrStayInIdleNoProgressState() => Change(stateController.TransitionToOrStayInIdleNoProgressState);

    public void UndoKangarooCardStep() => Change(stateController.UndoKangarooCardStep);

    public void MultiCardClearFinish() => Change(stateController.MultiCardClearFinish);

    public void MultiCardClearStart()
    {
        // Ends the wait after a punch as well, so the kangaroo leaves when a clear of several
        // cards starts.
        OnSpecialCardUsed();
        Change(stateController.MultiCardClearStart);
    }

    public void OnSpecialCardUsed() => wasSpecialCardUsed = true;

    public void UpdateDividers() => viewController.UpdateDividersOnView();

    public void DecreaseWasteCardsFaceValues()
    {
        isWaitingForDecrease = true;
        StartPunch();
    }

    public void IncreaseWasteCardsFaceValues()
    {
        isWaitingForIncrease = true;
        StartPunch();
    }

    public void OnPunchHit()
    {
        viewController.PlayPunchHitSound();
        if (!isWaitingForDecrease && !isWaitingForIncrease)
            HOKU.Error("OnPunch called when not waiting for decrease or increase!", HOKU.Topic.SOLITAIRE_GAME);
        // The modifier is called only for a way that is waited for. If just a decrease is waiting
        // and it fails, no increase is tried and isDone is false.
        var isDone = isWaitingForDecrease && wasteCardsModifier.TryDecreaseTopWasteCardsFaceValues()
            || isWaitingForIncrease && wasteCardsModifier.TryIncreaseTopWasteCardsFaceValues();
        isWaitingForDecrease = isWaitingForIncrease = false;
        if (isDone)
        {
            // The hit spends the charge, but the kangaroo stays in view until the wait after its
            // animation is over.
            Change(stateController.Clear);
            return;
        }
        viewController.UpdateCharacterAnimationStateOnView(HIDE);
        HOKU.Error("Failed to modify top waste cards face values! isWaitingForDecrease = {info1}, isWaitingForIncrease = {info2}",
            HOKU.Topic.SOLITAIRE_GAME, $"{isWaitingForDecrease}", $"{isWaitingForIncrease}");
    }

    public void OnPunchAnimationFinished()
    {
        lorvaneApp.CheckInputOn(Punch, true);
        // Two waits would share wasSpecialCardUsed, and the older one could hide the kangaroo of
        // the newer punch.
        leave?.Stop();
        leave = UpdateMgr.Inst.StartSequence(WaitAndHideKangarooCharacter());
    }

    private void StartPunch()
    {
        // The input stays off until OnPunchAnimationFinished, which keeps other moves from coming
        // between the tap and the hit.
        lorvaneApp.CheckInputOff(Punch, true);
        Change(stateController.ReadyStateButtonClicked);
        viewController.UpdateCharacterAnimationStateOnView(PUNCH);
    }

    /// <summary>It stays until the player goes on.</summary>
    private IEnumerator WaitAndHideKangarooCharacter()
    {
        wasSpecialCardUsed = false;
        // Looks once per frame. If the undo button is already in view when the wait starts, HIDE
        // follows without delay.
        while (!wasSpecialCardUsed && !undoFeatureView.IsShowing)
            yield return null;
        viewController.UpdateCharacterAnimationStateOnView(HIDE);
    }

    private void Change(Func<bool> step)
    {
        // Has to be read before step runs, since the step may change CurrentState.
        var previous = stateController.CurrentState;
        viewController.UpdateStatesOnView(step(), previous);
    }
}
