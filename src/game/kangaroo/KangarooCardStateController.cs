using static KangarooCardState;

public interface IKangarooCardStateController
{
    int CurrentProgress { get; }

    KangarooCardState CurrentState { get; }

    bool IsStockChargeEnabled { get; }

    bool IsStreakChargeEnabled { get; }

    int RequiredProgress { get; }

    bool Clear();

    bool IncrementCurrentProgress();

    bool MultiCardClearFinish();

    bool MultiCardClearStart();

    bool ReadyStateAddCard();

    bool ReadyStateButtonClicked();

    bool TransitionToIdleStockProgress();

    bool TransitionToIdleStreakProgress();

    bool TransitionToOrStayInIdleNoProgressState();

    bool UndoKangarooCardStep();

    void UpdateConfigSettings(IKangarooCardCfg cardCfg);
}

/// <summary>What a move does to the charge. Each move of the player can be taken back in one step.</summary>
public sealed class KangarooCardStateController(IKangarooCardStateInternal stateInternal) : IKangarooCardStateController
{
    public int CurrentProgress => stateInternal.CurrentProgress;

    public KangarooCardState CurrentState => stateInternal.CurrentState;

    public bool IsStockChargeEnabled => stateInternal.IsStockChargeEnabled;

    public bool IsStreakChargeEnabled => stateInternal.IsStreakChargeEnabled;

    public int RequiredProgress => stateInternal.RequiredProgress;

    public bool Clear() => stateInternal.Clear();

    public bool IncrementCurrentProgress()
    {
        stateInternal.PushUndoStep();
        stateInternal.IncrementCurrentProgress();
        return stateInternal.CurrentProgress >= RequiredProgress && stateInternal.TransitionToOrStayInReadyState();
    }

    public bool TransitionToIdleStockProgress() => Begin(IDLE_STOCK_PROGRESS);

    public bool TransitionToIdleStreakProgress() => Begin(IDLE_STREAK_PROGRESS);

    public bool ReadyStateAddCard()
    {
        stateInternal.PushUndoStep();
        return stateInternal.TransitionToOrStayInReadyState();
    }

    public bool TransitionToOrStayInIdleNoProgressState()
    {
        stateInternal.ResetCurrentProgress();
        return stateInternal.TransitionToOrStayInIdleNoProgressState();
    }

    public bool ReadyStateButtonClicked() => stateInternal.ReadyStateButtonClicked();

    public bool MultiCardClearStart() => stateInternal.MultiCardClearStart();

    public bool MultiCardClearFinish() => stateInternal.MultiCardClearFinish();

    public bool UndoKangarooCardStep() => stateInternal.UndoKangarooCardStep();

    public void UpdateConfigSettings(IKangarooCardCfg cardCfg) => stateInternal.UpdateConfigSettings(cardCfg);

    private bool Begin(KangarooCardState charge)
    {
        IncrementCurrentProgress();
        stateInternal.SetCurrentState(charge);
        return true;
    }
}
