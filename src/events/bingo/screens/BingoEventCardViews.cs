/// <summary>
/// Switches a bingo's card in the hub between its looks: in progress, expired, and the step from
/// invitation to progress. The card itself handles image, buttons and timer text, and leaves prizes
/// and cards to the progression view it holds. TransitionToProgressView ends in the same
/// InitProgressView that can be called directly, so both ways lead to the same picture. The two
/// concrete cards add nothing but their own interface, which lets each bingo be asked for by type.
/// </summary>
public interface IBaseBingoEventCardView : INonGoalCardView
{
    void ToggleTimerObj(bool flag);

    void TransitionToProgressView(GameStateMachine.State state, string progressImageUrl);

    void InitProgressView(string progressImageUrl);

    void InitExpiredView();
}

public interface IBingoEventCardView : IBaseBingoEventCardView;

public interface IBingoV2EventCardView : IBaseBingoEventCardView;

/// <summary>A bingo in the hub: an invitation first, then its cards. A copy of it opens in a running game.</summary>
public abstract class BaseBingoEventCardView : NonGoalCardView, IBaseBingoEventCardView
{
    private const string LOCALIZED_TIMER_EXPIRED_KEY = "event_center_card_expired_timer";

    public GameObject? timerObj;
    public BaseBingoProgressionView? progressionView;

    /// <summary>What has no place in a running game.</summary>
    public GameObject[] hiddenInGame = [];

    public void ToggleTimerObj(bool flag) => timerObj!.SetActive(flag);

    public void TransitionToProgressView(GameStateMachine.State state, string progressImageUrl)
    {
        SetButtonGroupActive(true);
        // In any state but the hub's main one the button group is on without its go button.
        SetGoButtonVisibility(state == GameStateMachine.State.EventHubMain);
        PlayTransitionAnimation();
        // Not held back until the animation ends: the progress view is filled in the same call
        // that starts it.
        InitProgressView(progressImageUrl);
        BaseBingoProgressionView.UpdateBingoIconForIslandView();
    }

    public void InitProgressView(string progressImageUrl)
    {
        SetEventInProgressImageObjectVisible(true);
        TurnOnEventInProgressFx();
        UpdateProgressImage(progressImageUrl);
        progressionView!.InitializeBingoProgressionView();
    }

    public void InitExpiredView()
    {
        SetTimerText(Text.Inst.TranslateIfContains(LOCALIZED_TIMER_EXPIRED_KEY));
        progressionView!.InitializeExpiredView();
    }

    protected override void OnFirstStep()
    {
        // Without a bubble controller the left side is null, the comparison gives false and the
        // parts stay visible.
        if (InfoBubbleUIController.Inst.OrNull()?.showingBingoBubble == true)
            Array.ForEach(hiddenInGame, static part => part.SetActive(false));
    }
}

public class BingoEventCardView : BaseBingoEventCardView, IBingoEventCardView;

public class BingoV2EventCardView : BaseBingoEventCardView, IBingoV2EventCardView;
