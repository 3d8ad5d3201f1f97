using static KangarooCardState;

public interface IKangarooCardViewController
{
    void PlayPunchHitSound();

    void UpdateCharacterAnimationStateOnView(KangarooCharacterStateChange characterStateChange);

    void UpdateDividersOnView();

    void UpdateStatesOnView(bool isStateChanged, KangarooCardState previousState);
}

/// <summary>Decides what the view plays for each change of the charge.</summary>
public sealed class KangarooCardViewController(IKangarooCardStateController stateController, IKangarooCardView_ForController view, ILorvaneApp lorvaneApp)
    : IKangarooCardViewController
{
    private int dividerCount;

    public void PlayPunchHitSound() => view.PlayPunchHitSound();

    public void UpdateCharacterAnimationStateOnView(KangarooCharacterStateChange characterStateChange)
    {
        switch (characterStateChange)
        {
            case KangarooCharacterStateChange.NONE:
                break;
            case KangarooCharacterStateChange.PUNCH:
                lorvaneApp.HideUndoAndClearUndoCollection();
                view.SetKangarooPunch();
                break;
            case KangarooCharacterStateChange.HIDE:
                view.SetKangarooHide();
                break;
            default:
                HOKU.Error("KangarooCardViewController UpdateCharacterAnimationStateOnView does not support characterStateChange = {info1}",
                    HOKU.Topic.SOLITAIRE_GAME, $"{characterStateChange}");
                break;
        }
    }

    public void UpdateDividersOnView()
    {
        var steps = stateController.RequiredProgress;
        if (steps == dividerCount + 1)
            return;
        view.DestroyAnyDividers();
        dividerCount = steps - 1;
        var width = view.DividerParentWidth / steps;
        for (var i = 1; i <= dividerCount; i++)
            view.CreateDivider(i * width);
    }

    public void UpdateStatesOnView(bool isStateChanged, KangarooCardState previousState)
    {
        if (isStateChanged)
        {
            UpdateCardAnimationStateOnView(previousState);
            CheckTransition(previousState);
        }
        var (progress, steps) = (stateController.CurrentProgress, stateController.RequiredProgress);
        view.SetScaleOfBoxingGlove(steps - progress);
        view.SetColorValueOfBoxingGlove(steps - progress);
        view.SetProgressMeterFillPercent((float)progress / steps);
    }

    private void UpdateCardAnimationStateOnView(KangarooCardState previousState)
    {
        switch (stateController.CurrentState, previousState)
        {
            case (IDLE_NO_PROGRESS or IDLE_STOCK_PROGRESS or IDLE_STREAK_PROGRESS, _):
                view.SetCardIdle();
                break;
            case (READY_DISABLED, READY_ENABLED):
                view.SetCardReadyDisabledIdle();
                break;
            case (READY_DISABLED, _):
                view.SetCardReadyDisabled();
                break;
            case (READY_ENABLED, READY_DISABLED):
                view.SetCardReadyEnabledIdle();
                break;
            case (READY_ENABLED, _):
                view.SetCardReadyEnabled();
                break;
            default:
                HOKU.Error("KangarooCardViewController UpdateCardAnimationStateOnView does not support state = {info1}", HOKU.Topic.SOLITAIRE_GAME,
                    $"{stateController.CurrentState}");
                break;
        }
    }

    private void CheckTransition(KangarooCardState previousState)
    {
        var state = stateController.CurrentState;
        // A charge may begin in any state; the others follow one.
        var earliest = state is IDLE_STOCK_PROGRESS or IDLE_STREAK_PROGRESS ? IDLE_NO_PROGRESS : IDLE_STOCK_PROGRESS;
        if (!Enum.IsDefined(state) || previousState < earliest || previousState > READY_ENABLED)
            HOKU.Error("KangarooCardViewController UpdateCharacterAnimationStateFromCardStateChange does not support trasition to state = {info1} from previousState = {info2}",
                HOKU.Topic.SOLITAIRE_GAME, $"{state}", $"{previousState}");
    }
}
