/*
 * Shows the hub card of the power streak, while PowerStreakCardController decides what it shows
 * and when. The InitView methods each set up one phase: running, expired or finished. The
 * controller then calls SetupButtonsForActiveEvent, which settles the buttons by phase, centering
 * and game state. Clicks go back to the controller through two events. Parts reached through
 * OrNull may be missing from a layout, and the card then leaves out their step.
 */
using static GameStateMachine;

public interface IPowerStreakCardView : IHubOptInCardView
{
    void ToggleGameObjectsForOptIn(bool visibility);

    void TransitionFromOptInToPowerStreakEventView(State state);

    void InitViewForActiveEvent(State state);

    void InitViewForExpiredEvent();

    void InitViewForMaxStreak(string titleText, string streakCountText);

    void SetCurrentStreakText(string streakCountText, bool playAnim);

    void SetupButtonsForActiveEvent(PowerStreakButtonState buttonState, State state);

    void ShowTooltip(string infoText);

    void SetSandMokuVisibility(bool showMoku);

    event Action? OnGotoLevelButtonClickEvent;

    event Action? OnMoreInfoButtonClickedEvent;

    PowerStreakProgressionView? ProgressionView { get; }

    /// <summary>
    /// Lets the controller look up the title for a finished streak under the same key that
    /// InitViewForActiveEvent uses.
    /// </summary>
    string WinStreakTextKey { get; }
}

/// <summary>The power streak in the hub: an invitation first, then the cards that the streak has won and can win.</summary>
public class PowerStreakCardView : HubOptInCardView, IPowerStreakCardView
{
    private const string LOCALIZED_TIMER_EXPIRED_KEY = "event_center_card_expired_timer";
    private const string WIN_STREAK_TEXT_KEY = "powerStreak_win_streak";

    public PowerStreakProgressionView? progressionView;
    public Label? eventDescription;

    /// <summary>Stands where the cards are still to come.</summary>
    [OptionalReference]
    public GameObject? sandMokuObj;
    /// <summary>
    /// Hidden by the controller during the invitation; the InitView methods bring them back.
    /// </summary>
    public GameObject[] gameObjectsToHideForOptIn = [];
    public Animator? streakCounterAnimator;
    public string streakCounterPageFlipAnim = "powerstreak_counter_show";
    public GameObject? streakDescObj;
    public Label? currentStreakTitleText;
    public Label? currentCountText;
    public Transform? tooltipLocation;
    public Vector3 tooltipAnchorOffset;

    public event Action? OnGotoLevelButtonClickEvent;

    public event Action? OnMoreInfoButtonClickedEvent;

    public PowerStreakProgressionView? ProgressionView => progressionView;

    public string WinStreakTextKey => WIN_STREAK_TEXT_KEY;

    /// <summary>
    /// Without a subscriber the click does nothing, as before the controller has registered the
    /// view.
    /// </summary>
    public void OnGotoLevelClicked() => OnGotoLevelButtonClickEvent?.Invoke();

    public void OnMoreInfoClicked() => OnMoreInfoButtonClickedEvent?.Invoke();

    public void ToggleGameObjectsForOptIn(bool visibility) => Array.ForEach(gameObjectsToHideForOptIn, part => part.SetActive(visibility));

    public void TransitionFromOptInToPowerStreakEventView(State state)
    {
        // A new event starts without a streak, so the placeholder is there during the transition.
        // The controller sets it again afterwards from the actual count.
        SetSandMokuVisibility(true);
        InitViewForActiveEvent(state);
        PlayTransitionAnimation();
    }

    public void InitViewForActiveEvent(State state)
    {
        SetEventInProgressImageObjectVisible(true);
        ToggleGameObjectsForOptIn(true);
        // A first setting by game state alone; SetupButtonsForActiveEvent later also asks for the
        // card to be centered.
        SetGoButtonVisibility(state == State.EventHubMain);
        SetDismissButtonVisibility(false);
        currentStreakTitleText.OrNull()?.Text = Text.Inst.TranslateIfContains(WIN_STREAK_TEXT_KEY);
        eventDescription.OrNull()?.Text = Text.Inst.TranslateIfContains("powerStreak_main_body");
    }

    public void InitViewForExpiredEvent()
    {
        ToggleGameObjectsForOptIn(true);
        streakDescObj.OrNull()?.SetActive(false);
        SetTimerText(Text.Inst.TranslateIfContains(LOCALIZED_TIMER_EXPIRED_KEY));
        // Nothing more can be won, so the placeholder for coming cards goes, as it does for a
        // finished streak.
        SetSandMokuVisibility(false);
    }

    /// <summary>
    /// Takes finished texts, not keys. For an active event it runs after InitViewForActiveEvent and
    /// replaces the title set there.
    /// </summary>
    public void InitViewForMaxStreak(string titleText, string streakCountText)
    {
        ToggleGameObjectsForOptIn(true);
        currentStreakTitleText.OrNull()?.Text = titleText;
        currentCountText.OrNull()?.Text = streakCountText;
        SetSandMokuVisibility(false);
    }

    public void SetCurrentStreakText(string streakCountText, bool playAnim)
    {
        // The animation starts before the text changes, and the text is set even when nothing is
        // animated, so the number is right in both cases.
        if (playAnim)
            AnimatorHelper.PlayAnimation(streakCounterAnimator, streakCounterPageFlipAnim);
        currentCountText.OrNull()?.Text = streakCountText;
    }

    public void SetupButtonsForActiveEvent(PowerStreakButtonState buttonState, State state)
    {
        var isOver = buttonState == PowerStreakButtonState.EXPIRED;
        // At most one of the two buttons shows. A centered running event has the go button in
        // EventHubMain and none in other states; a centered expired one has the dismiss button in
        // whatever state; a card off center has neither.
        SetGoButtonVisibility(IsCentered && !isOver && state == State.EventHubMain);
        SetDismissButtonVisibility(IsCentered && isOver);
    }

    /// <summary>In the layer of the hub, which covers the map.</summary>
    public void ShowTooltip(string infoText) => InfoBubbleUIController.Inst.OrNull()?.DisplayInfoBubbleWithLayer(tooltipLocation!, infoText, tooltipAnchorOffset,
        InfoBubbleBase.anchorPoints.BottomCenter, null, GetComponentInParent<Canvas>()?.SortingLayer ?? "", null);

    public void SetSandMokuVisibility(bool showMoku) => sandMokuObj.OrNull()?.SetActive(showMoku);
}
