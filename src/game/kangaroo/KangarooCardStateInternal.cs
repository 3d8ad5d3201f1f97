using static KangarooCardState;

public interface IKangarooCardStateInternal
{
    int CurrentProgress { get; }

    KangarooCardState CurrentState { get; }

    bool IsStockChargeEnabled { get; }

    bool IsStreakChargeEnabled { get; }

    int RequiredProgress { get; }

    int UndoStepsCount { get; }

    bool Clear();

    void IncrementCurrentProgress();

    bool MultiCardClearFinish();

    bool MultiCardClearStart();

    IKangarooCardUndoStep PopUndoStep();

    void PushUndoStep();

    bool ReadyStateButtonClicked();

    void ResetCurrentProgress();

    void SetCurrentState(KangarooCardState state);

    bool TransitionToOrStayInIdleNoProgressState();

    bool TransitionToOrStayInReadyState();

    bool UndoKangarooCardStep();

    void UpdateConfigSettings(IKangarooCardCfg cardCfg);
}

/// <summary>The charge itself, with its way back. What changes the state answers whether it did.</summary>
public sealed class KangarooCardStateInternal : IKangarooCardStateInternal
{
    private static readonly KangarooCardState defaultState = IDLE_NO_PROGRESS;

    private readonly ILorvaneApp lorvaneApp;
    private readonly Stack<IKangarooCardUndoStep> undoSteps = [];
    private int currentProgress;
    private KangarooCardState currentState = defaultState;

    /// <summary>A moku or a volcano is clearing cards.</summary>
    private bool isDisabledForMultiCardClear;

    public KangarooCardStateInternal(IKangarooCardCfg cardCfg, ILorvaneApp lorvaneApp)
    {
        this.lorvaneApp = lorvaneApp;
        UpdateConfigSettings(cardCfg);
    }

    public int CurrentProgress => currentProgress;

    public KangarooCardState CurrentState => currentState;

    public bool IsStockChargeEnabled { get; private set; }

    public bool IsStreakChargeEnabled { get; private set; }

    public int RequiredProgress { get; private set; }

    public int UndoStepsCount => undoSteps.Count;

    public void UpdateConfigSettings(IKangarooCardCfg cardCfg)
    {
        (IsStockChargeEnabled, IsStreakChargeEnabled, RequiredProgress) = (cardCfg.IsStockChargeEnabled, cardCfg.IsStreakChargeEnabled, cardCfg.RequiredProgress);
        if (cardCfg.IsFeatureEnabled && !IsStockChargeEnabled && !IsStreakChargeEnabled)
            HOKU.Error("KangarooCardStateInternal does not have a charge method enabled!", HOKU.Topic.SOLITAIRE_GAME);
        if (RequiredProgress < 1)
            HOKU.Error("KangarooCardStateInternal does not support requiredProgress < 1. requiredProgress = {info1}", HOKU.Topic.SOLITAIRE_GAME, $"{RequiredProgress}");
    }

    public void PushUndoStep() => undoSteps.Push(new KangarooCardUndoStep(currentProgress, currentState));

    public IKangarooCardUndoStep PopUndoStep() => undoSteps.Pop();

    public bool UndoKangarooCardStep() => undoSteps.Count > 0 && ApplyUndoStep(PopUndoStep());

    public void IncrementCurrentProgress() => currentProgress++;

    public void ResetCurrentProgress()
    {
        PushUndoStep();
        currentProgress = 0;
    }

    public void SetCurrentState(KangarooCardState state) => currentState = state;

    public bool TransitionToOrStayInReadyState() =>
        Enter(isDisabledForMultiCardClear || !lorvaneApp.IsMatchableNumberedCardFaceUpOnWasteOrHold() ? READY_DISABLED : READY_ENABLED);

    public bool TransitionToOrStayInIdleNoProgressState() => Enter(IDLE_NO_PROGRESS);

    public bool ReadyStateButtonClicked() => Enter(READY_DISABLED);

    public bool MultiCardClearStart()
    {
        isDisabledForMultiCardClear = true;
        return currentState == READY_ENABLED && TransitionToOrStayInReadyState();
    }

    public bool MultiCardClearFinish()
    {
        isDisabledForMultiCardClear = false;
        return currentState == READY_DISABLED && TransitionToOrStayInReadyState();
    }

    public bool Clear()
    {
        isDisabledForMultiCardClear = false;
        undoSteps.Clear();
        return ApplyUndoStep(new KangarooCardUndoStep(0, defaultState));
    }

    private bool ApplyUndoStep(IKangarooCardUndoStep undoStep)
    {
        currentProgress = undoStep.Progress;
        return Enter(undoStep.State);
    }

    private bool Enter(KangarooCardState state)
    {
        var isChanged = currentState != state;
        currentState = state;
        return isChanged;
    }
}
