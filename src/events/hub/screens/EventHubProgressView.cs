using System.Collections;

public interface IEventHubProgressView : IEventHubBaseView, IFullScreenView
{
    /// <summary>While the player is led somewhere, Continue doesn't answer.</summary>
    bool CtaInProgress { get; set; }

    bool IsShowing();

    HubIslandCardView? CreateIslandView(bool placeInMiddle);

    HubFindTributeCardView? CreateFindTributeView();

    void ShowInventoryFx(InventoryItemType itemType, GameObject rewardFx, Vector3 startPos);

    void ToggleInputBlocker(bool flag);

    void TriggerNewOnboardingQuestUnlockSequenceOnView();
}

/// <summary>What a level has brought for the events and quests, and where to go on.</summary>
[CanUnloadPrefabInstance]
public class EventHubProgressView : EventHubBaseView, IEventHubProgressView
{
    [Stored, OptionalReference]
    private InventoryBagView? _bagView;

    [Stored, OptionalReference]
    private EventHubQuestPanelView? _questPanel;

    /// <summary>Whoever left now would take the celebration's course along, and stand before its dark screen for ever.</summary>
    private bool isUnlocking;

    public GameObject? IslandCardPrefab;

    [OptionalReference]
    public GameObject? FindTributeCardPrefab;

    [OptionalReference]
    public GameObject? InputBlocker;

    public static EventHubProgressView? Inst => Sole<EventHubProgressView>.Inst;

    public bool CtaInProgress { get; set; }

    protected override GameStateMachine.State GameState => GameStateMachine.State.EventHubProgressScreen;

    /// <summary>One of another version makes room.</summary>
    public static void LoadAndCall(PrefabInstance loader, Action<EventHubProgressView?> action, bool callOnFailure, bool activityIndicator)
    {
        if (Inst.Exists() && !Inst.Transform.IsChildOf(loader.Transform))
            Destroy(Inst.GameObject);
        PrefabInstance.InstantiatePrefabInstance(loader, typeof(EventHubProgressView), static () => Inst.Exists(), () => action(Inst), callOnFailure, activityIndicator);
    }

    /// <summary>Wired to its button.</summary>
    public void Continue()
    {
        if (!CtaInProgress && !isUnlocking)
            TriggerExit();
    }

    protected override void LeaveWithoutButton() => Continue();

    public virtual HubIslandCardView? CreateIslandView(bool placeInMiddle)
    {
        if (CreateCard<HubIslandCardView>(IslandCardPrefab) is not { } card)
            return null;
        if (placeInMiddle)
            ListItem(card).SiblingIndex = 1;
        return card;
    }

    public virtual HubFindTributeCardView? CreateFindTributeView() => CreateCard<HubFindTributeCardView>(FindTributeCardPrefab);

    public virtual void ShowInventoryFx(InventoryItemType itemType, GameObject rewardFx, Vector3 startPos) =>
        _bagView.OrNull()?.PlayRewardFlyFx(itemType, rewardFx, startPos);

    public virtual void ToggleInputBlocker(bool flag) => InputBlocker.OrNull()?.SetActive(flag);

    public virtual void TriggerNewOnboardingQuestUnlockSequenceOnView() => UpdateMgr.Inst.StartSequence(GameObject, UnlockQuests());

    protected override void RegisterController() => Locator.Inst.GetRequiredService<IEventHubProgressController>().RegisterView(this);

    protected override string GetUIScreenCategoryForAnalytics() => "level";

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<EventHubProgressView>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        MainCanvas?.SortingLayer = "EventHubMain";
        RegisterController();
    }

    protected override void OnFirstStep()
    {
        base.OnFirstStep();
        _questPanel.OrNull()?.Init(_bagView);
        _questPanel.OrNull()?.Show(null);
    }

    protected override void OnDidStartShow()
    {
        CtaInProgress = true;
        base.OnDidStartShow();
    }

    protected override void OnDidFinishShow()
    {
        CtaInProgress = false;
        base.OnDidFinishShow();
    }

    private static Transform ListItem(Component card) => card.GetComponentInParent<EventHubListItemCtrl>()!.Transform;

    private T? CreateCard<T>(GameObject? template) where T : HubCardBaseView
    {
        if (!template.Exists())
            return null;
        var card = Make(template);
        NewEventCardCreated(card);
        return card.GetComponentInChildren<T>(true);
    }

    private IEnumerator UnlockQuests()
    {
        isUnlocking = true;
        yield return new RunAfterCurrentCoroutine(_ => isUnlocking = false);
        yield return 0.5f;
        FtueUnlockUIController? unlocking = null;
        yield return FtueUnlockUIController.DoLoadAndCall(loaded =>
        {
            unlocking = loaded;
            return loaded.OrNull()?.WaitShow();
        }, true, true);
        if (!unlocking.Exists())
            yield break;
        yield return unlocking.DoShowUnlockSequence(FtueType.FTUE_QUESTS);
        while (unlocking.Exists() && unlocking.IsShowing)
            yield return null;
        if (_questPanel.Exists() && _questPanel.IsQuestItemShowing)
            LorvaneFtueSequenceController.Inst.OrNull()?.TryTriggerOnboardingQuestFtue();
    }
}
