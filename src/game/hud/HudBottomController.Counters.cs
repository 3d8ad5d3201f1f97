/// <summary>Counters and buttons of events.</summary>
public partial class HudBottomController
{
    private const string BubbleSource = "GameHud";

    public GameObject? eventCounter;
    public GameObject? friendChallengeCounter;

    [OptionalReference]
    public InGameProgressCounterView? genericProgressCounter;

    [OptionalReference]
    public GameObject? vidoruvurevLivesHudLoc;

    [OptionalReference]
    public BetterButton? eventInfoButton;

    [OptionalReference]
    public InfoBubbleUICaller? eventInfoBubbleCaller;

    [OptionalReference]
    public GameObject? mokuBarInventoryObj;

    [OptionalReference]
    public BetterButton? mokuBarInventoryBtn;

    [OptionalReference]
    public Animator? mokuBarInventoryBtnAnim;

    [OptionalReference]
    public InfoBubbleUICaller? mokuBarInfoBubble;

    [OptionalReference]
    public PrefabInstance? betupV2CounterPrefabInstance;

    [OptionalReference]
    public PrefabInstance? betupV2SanctuaryCounterPrefabInstance;

    /// <summary>
    /// Decides, together with the goal below, whether a click opens the info bubble. Hiding resets
    /// only this flag and leaves the goal as it was.
    /// </summary>
    private bool showGenericProgressCounter;
    private string eventProgressCounterGoalId = "";

    private static bool AreEventsOff => Services.Of<ISolitaireFeatureAvailability>().IsEventsProgressButtonDisabled();

    public void ShowGenericProgressCounter(InGameProgressCounterType progressCounterType, string goalId)
    {
        // If events are off or the counter is missing, the flag and the goal keep their values.
        if (AreEventsOff || !genericProgressCounter.Exists())
            return;
        // Needed after DisableGenericProgressCounter, which switches the whole object off.
        genericProgressCounter.GameObject.SetActive(true);
        genericProgressCounter.Init(progressCounterType);
        (showGenericProgressCounter, eventProgressCounterGoalId) = (true, goalId);
    }

    public void HideGenericProgressCounter()
    {
        if (genericProgressCounter.Exists())
        {
            // Leaves the hiding to the counter itself, while DisableGenericProgressCounter
            // switches its object off at once. Both stop the updates and close the way to the info
            // bubble.
            genericProgressCounter.Hide();
            genericProgressCounter.StopListeningForUpdates();
        }
        showGenericProgressCounter = false;
    }

    public void DisableGenericProgressCounter()
    {
        if (genericProgressCounter.Exists())
        {
            genericProgressCounter.GameObject.SetActive(false);
            genericProgressCounter.StopListeningForUpdates();
        }
        showGenericProgressCounter = false;
    }

    public void ShowDadideZevuzScoreCounterHud() => DadideZevuzInGameScoreHudView.LoadAndCall(static view =>
    {
        // Registers before the animation starts; HideDadideZevuzScoreCounterHud goes the other way
        // round and unregisters last.
        view?.RegisterView();
        view?.PlayShowAnim();
    }, false, false);

    public void HideDadideZevuzScoreCounterHud()
    {
        // Nothing to hide if the view was never loaded or is already gone.
        if (DadideZevuzInGameScoreHudView.Inst is not { } view || !view.Exists())
            return;
        view.PlayHideAnim();
        view.UnRegisterView();
    }

    public void ShowMokuBarInventoryHud() => SwitchInventory(true, "Show");

    public void HideMokuBarInventoryHud() => SwitchInventory(false, "Hide");

    public void ShowVidoruvurevLivesHud(Transform livesHudTransform)
    {
        if (!livesHudTransform.Exists() || !vidoruvurevLivesHudLoc.Exists())
            return;
        // The true keeps the place on screen while the parent changes. The lives stay a child of
        // this object, so HideVidoruvurevLivesHud hides them along with it.
        livesHudTransform.SetParent(vidoruvurevLivesHudLoc.Transform, true);
        vidoruvurevLivesHudLoc.SetActive(true);
    }

    public void HideVidoruvurevLivesHud() => vidoruvurevLivesHudLoc.OrNull()?.SetActive(false);

    public void ShowEventCounter()
    {
        // The theme is set first, so the counter doesn't appear in an old one.
        SetThemeFromList(eventCfg?.GetCurrentThemeIDs());
        eventCounter!.SetActive(true);
    }

    public void HideEventCounter() => eventCounter!.SetActive(false);

    /// <summary>
    /// Unlike the optional fields, this counter and eventCounter must be set; there is no null
    /// check.
    /// </summary>
    public void ShowFriendChallengeCounter() => friendChallengeCounter!.SetActive(true);

    public void HideFriendChallengeCounter() => friendChallengeCounter!.SetActive(false);

    public void ShowBetupV2Counter(bool isSanctuary, int basePoints, int betupV2Points, int betupV2Multiplier) =>
        BetupV2ResultCounterView.LoadAndCall(isSanctuary ? betupV2SanctuaryCounterPrefabInstance : betupV2CounterPrefabInstance, view =>
        {
            // The numbers are filled in before the view shows.
            view?.SetCounter(basePoints, betupV2Points, betupV2Multiplier);
            view?.Show();
        }, false, false);

    public void UnloadBetupV2Counter()
    {
        // Which of the two was loaded isn't recorded, so both are released.
        betupV2CounterPrefabInstance.OrNull()?.UnInstantiate();
        betupV2SanctuaryCounterPrefabInstance.OrNull()?.UnInstantiate();
    }

    public void OnClick_EventInfoBubble()
    {
        // Needs all three: the feature switched on, a counter on show and a goal to explain.
        if (!Services.Of<IEventHubFeatureConfig>().InGameEventInfoEnabled() || !showGenericProgressCounter || eventProgressCounterGoalId == "")
            return;
        // Copied because the field may hold another goal by the time the callback runs.
        var goal = eventProgressCounterGoalId;
        // Stays blocked until the callback, so a second click can't open another bubble.
        eventInfoButton!.Interactable = false;
        eventInfoBubbleCaller!.CheckAndShowEventInfoBubbleForInGameCounter(goal, BubbleSource, () =>
        {
            // The HUD may be gone when the callback comes, hence the check. The analytics event is
            // sent here too, not at the click.
            eventInfoButton.OrNull()?.Interactable = true;
            Services.Of<ILorvaneAnalyticsV2Service>().SendUIEvent("event_progress_in_game_click", "show_dialog", goal);
        });
    }

    public void OnClick_MokuBarInfoBubble()
    {
        // Blocked until the callback, as with the event bubble, but without a check of the feature
        // config.
        mokuBarInventoryBtn!.Interactable = false;
        mokuBarInfoBubble!.ShowMokuBarInventoryInfoBubble("InGameOrdersButton", () => mokuBarInventoryBtn.OrNull()?.Interactable = true, true, false);
    }

    private void SwitchInventory(bool isOn, string state)
    {
        // Both parts are optional: a HUD with only one of them still switches that one.
        mokuBarInventoryObj.OrNull()?.SetActive(isOn);
        mokuBarInventoryBtnAnim.OrNull()?.Play(state);
    }
}
