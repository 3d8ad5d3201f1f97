/// <summary>
/// Shows the whack-a-win card and passes its clicks on as events, with no decisions about the event
/// itself. The controller first picks a look through one of the Init methods or the transition from
/// the invitation, then calls SetupButtonsForActiveEvent with a StreakButtonState. That second call
/// has the last word on the buttons, and it is repeated when the card moves in or out of the
/// centre.
/// </summary>
public enum StreakButtonState
{
    /// <summary>
    /// Being zero, this is what the controller's state field starts with, so a card leads to a
    /// level until another state is set.
    /// </summary>
    NAVIGATE = 0,
    COLLECT_REWARD = 1,
    EXPIRED = 2,
    COMPLETE = 3,
}

public interface IDozodUVezCardView : IHubOptInCardView
{
    void TransitionFromOptinToHammerEventView(GameStateMachine.State state);

    void InitViewForActiveEvent(GameStateMachine.State state);

    void InitViewForExpiredEvent();

    void InitViewForEventWin();

    void SetCurrentStreakText(string text);

    void SetupButtonsForActiveEvent(StreakButtonState buttonState, GameStateMachine.State gameState);

    event Action? OnGotoLevelButtonClickEvent;

    event Action? OnCollectRewardsButtonClickEvent;

    DozodUVezProgressionView? ProgressionView { get; }

    Sprite? TempOptInImageSprite { get; }
}

/// <summary>Whack-a-win in the hub: an invitation first, then the way to its prizes.</summary>
public class DozodUVezCardView : HubOptInCardView, IDozodUVezCardView
{
    private const string LOCALIZED_TIMER_EXPIRED_KEY = "event_center_card_expired_timer";

    public DozodUVezProgressionView? progressionView;

    [OptionalReference]
    public Sprite? tempOptinImageSprite;
    public GameObject? streakTitleObj;
    public GameObject? streakDescObj;
    public GameObject? timerObj;
    public Label? currentStreakTitleText;
    public Label? currentCountText;
    public Label? eventDescription;

    public event Action? OnGotoLevelButtonClickEvent;

    public event Action? OnCollectRewardsButtonClickEvent;

    public DozodUVezProgressionView? ProgressionView => progressionView;

    public Sprite? TempOptInImageSprite => tempOptinImageSprite;

    public void OnGotoLevelClicked() => OnGotoLevelButtonClickEvent?.Invoke();

    public void OnCollectRewardsClicked() => OnCollectRewardsButtonClickEvent?.Invoke();

    /// <summary>
    /// A starting look only: collect stays hidden here even if prizes are owed, until
    /// SetupButtonsForActiveEvent shows it.
    /// </summary>
    public void InitViewForActiveEvent(GameStateMachine.State state)
    {
        SetEventInProgressImageObjectVisible(true);
        SetGoButtonVisibility(state == GameStateMachine.State.EventHubMain);
        SetDismissButtonVisibility(false);
        SetCollectButtonVisibility(false);
        SetWords("waw_main_streak", "waw_main_body");
    }

    public void TransitionFromOptinToHammerEventView(GameStateMachine.State state)
    {
        InitViewForActiveEvent(state);
        PlayTransitionAnimation();
    }

    /// <summary>
    /// Keeps the timer visible, as its label now carries the expired text, and hides the streak
    /// title and description instead.
    /// </summary>
    public void InitViewForExpiredEvent()
    {
        TurnOnEventInProgressFx();
        streakTitleObj.OrNull()?.SetActive(false);
        streakDescObj.OrNull()?.SetActive(false);
        SetTimerText(Text.Inst.TranslateIfContains(LOCALIZED_TIMER_EXPIRED_KEY));
    }

    /// <summary>
    /// The opposite of the expired look: the timer goes and the words stay, with new text.
    /// </summary>
    public void InitViewForEventWin()
    {
        timerObj.OrNull()?.SetActive(false);
        SetWords("waw_event_complete_streak", "waw_event_complete");
    }

    public void SetCurrentStreakText(string text) => currentCountText.OrNull()?.Text = text;

    public void SetupButtonsForActiveEvent(StreakButtonState buttonState, GameStateMachine.State gameState)
    {
        // The whole group follows centering, so a card off to the side shows no buttons whatever
        // its state.
        SetButtonGroupActive(IsCentered);
        // Needs the main hub as well as the state: on the progress screen NAVIGATE leaves the card
        // with none of the three buttons.
        SetGoButtonVisibility(buttonState == StreakButtonState.NAVIGATE && gameState == GameStateMachine.State.EventHubMain);
        SetDismissButtonVisibility(buttonState is StreakButtonState.EXPIRED or StreakButtonState.COMPLETE);
        SetCollectButtonVisibility(buttonState == StreakButtonState.COLLECT_REWARD);
    }

    private void SetWords(string title, string description)
    {
        TurnOnEventInProgressFx();
        currentStreakTitleText.OrNull()?.Text = Text.Inst.TranslateIfContains(title);
        eventDescription.OrNull()?.Text = Text.Inst.TranslateIfContains(description);
    }
}
