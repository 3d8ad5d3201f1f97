public interface IEventHubMainView : IEventHubBaseView, IFullScreenView
{
    void CreateEmptyHubCard();

    void MoveCharacterIn();

    void MoveCharacterOut();

    void ShowMoreInfo();

    void SetMoreInfoButtonVisible(bool isVis);

    void SetParticleFxVisible(bool isVis);

    void ShowQuestTutorialBlocker(bool isVis);

    void SetCloseButtonActive(bool isActive);

    void ToggleInputBlocker(bool flag);

    void ToggleBaileyCharObj(bool flag);

    EventHubQuestPanelView? QuestPanel { get; }

    event Action? ShowMoreInfoClicked;
}

/// <summary>The hub: all events side by side, and the quests of the day.</summary>
[CanUnloadPrefabInstance]
public class EventHubMainView : EventHubBaseView, IEventHubMainView
{
    public const string SCREEN_KEY = "EventHubMainView";

    /// <summary>What stands there when nothing runs.</summary>
    public GameObject? EmptyHubCardPrefab;

    [OptionalReference]
    public GameObject? QuestTutorialBlocker;
    public GameObject? CloseButton;

    [OptionalReference]
    public GameObject? MoreInfoButton;

    [OptionalReference]
    public GameObject? InputBlocker;

    /// <summary>Its second event brings the guide, the third sends him away.</summary>
    [OptionalReference]
    public GenericAnimatorTrigger? CharacterAnimatorTrigger;

    [OptionalReference]
    public GameObject? baileyCharObject;
    public GameObject[] ParticleFxGroups = [];

    [OptionalReference]
    public EventHubQuestPanelView? questPanel;

    [OptionalReference]
    public QuestBoostView? questBoost;

    private Action? _onFinishShowCallback;

    public event Action? ShowMoreInfoClicked;

    public static EventHubMainView? Inst => Sole<EventHubMainView>.Inst;

    public EventHubQuestPanelView? QuestPanel => questPanel;

    public static PrefabInstance? CurrentPrefabInstance { get; private set; }

    public override string ScreenKey => SCREEN_KEY;

    protected override GameStateMachine.State GameState => GameStateMachine.State.EventHubMain;

    protected override DIPSTriggerType OnShowDipsTrigger => DIPSTriggerType.EVENT_CENTER_MAIN_UI_OPEN;

    protected override DIPSTriggerType OnHideDipsTrigger => DIPSTriggerType.EVENT_CENTER_MAIN_UI_CLOSE;

    protected override bool IgnoreDipsCooldownOnShow => true;

    /// <summary>A screen that is only covered comes back as it is, whatever its theme.</summary>
    public static void LoadAndCall(PrefabInstance template, Action<EventHubMainView> action, bool callOnFailure, bool activityIndicator)
    {
        if (!CurrentPrefabInstance.Exists() || !Inst.Exists())
            CurrentPrefabInstance = template;
        PrefabInstance.InstantiatePrefabInstance(
            CurrentPrefabInstance, typeof(EventHubMainView), static () => Inst.Exists(), () => action(Inst!), callOnFailure, activityIndicator);
    }

    public void Show(Action? onFinishedShowCallback)
    {
        _onFinishShowCallback = onFinishedShowCallback;
        Show();
    }

    public virtual void CreateEmptyHubCard()
    {
        var card = Make(EmptyHubCardPrefab!);
        // Right behind the empty place at the edge.
        card.Transform.SiblingIndex = 1;
        NewEventCardCreated(card);
    }

    public virtual void MoveCharacterIn() => CharacterAnimatorTrigger.OrNull()?.AnimationEventTwo();

    public virtual void MoveCharacterOut() => CharacterAnimatorTrigger.OrNull()?.AnimationEventThree();

    public virtual void ShowMoreInfo() => BottomHudFtueUIController.LoadAndCall(
        static introduction => introduction.OrNull()?.InitializeFtueAndShow(FtueType.FTUE_EVENT_CENTER, false, null), true, true);

    public virtual void SetMoreInfoButtonVisible(bool isVis) => MoreInfoButton.OrNull()?.SetActive(isVis);

    public virtual void SetParticleFxVisible(bool isVis) => Array.ForEach(ParticleFxGroups, group => group.SetActive(isVis));

    public virtual void ShowQuestTutorialBlocker(bool isVis) => QuestTutorialBlocker.OrNull()?.SetActive(isVis);

    public virtual void SetCloseButtonActive(bool isActive) => CloseButton.OrNull()?.SetActive(isActive);

    public virtual void ToggleInputBlocker(bool flag) => InputBlocker.OrNull()?.SetActive(flag);

    public virtual void ToggleBaileyCharObj(bool flag) => baileyCharObject.OrNull()?.SetActive(flag);

    /// <summary>Wired to its button.</summary>
    public void OnMoreInfoClicked() => ShowMoreInfoClicked?.Invoke();

    protected override void RegisterController() => Locator.Inst.GetRequiredService<IEventHubMainController>().RegisterView(this);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<EventHubMainView>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        MainCanvas?.SortingLayer = "EventHubMain";
        RegisterController();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        questBoost.OrNull()?.OnceShowing();
        _onFinishShowCallback?.Invoke();
        _onFinishShowCallback = null;
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        if (Locator.Inst.GetRequiredService<IUiFullScreenManager>().IsScreenHidden(SCREEN_KEY))
            return;
        UnloadPrefabInstance();
        CurrentPrefabInstance = null;
    }
}

/// <summary>The two things that the guide may say.</summary>
public class EventCenterWelcomeTooltip : Component
{
    public GameObject? EventsAndQuestMessage;
    public GameObject? QuestMessage;
}
