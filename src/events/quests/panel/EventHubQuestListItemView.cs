using System.Collections;

/// <summary>A quest on its note: what to do, how far it is, what it pays, and the button that takes it.</summary>
public partial class EventHubQuestListItemView : MonobehaviorView, IEventHubQuestListItemView, IRankedEventQuestDisplayView
{
    private const string ShowState = "events_quest_listItem_show";
    private const string CompletedState = "events_quest_listItem_completed";
    private const string ExpiredState = "events_quest_listItem_expired";
    private const string CompletedHideState = "events_quest_listItem_completed_hide";
    private const string ExpiredHideState = "events_quest_listItem_expired_hide";
    private const float ChangeTime = 0.25f;
    private const float GoneTime = 1;

    public Image? bgImg;
    public GameObject? defaultBackgroundObj;
    public Label? questTitle;
    public Label? questTypeText;
    public Image? rewardImg;
    public Label? rewardCounter;
    public GameObject? timerGrp;
    public Label? timeLeft;

    [OptionalReference]
    public Label? eventProgressText;
    public ProgressMeterController? questProgressCtrl;
    public BetterButton? confirmBtn;
    public Image? confirmBtnImage;
    public Sprite? collectBtnSprite;
    public Sprite? dismissBtnSprite;
    public Label? confirmBtnText;
    public Animator? animator;

    /// <summary>What flies when the reward is no coins; it takes the reward's picture.</summary>
    public GameObject? rewardFx;
    public TokenFlyOver? coinFx;
    public GameObject? BubbleButton;
    public EventHubQuestInfoBubbleView? ListItemBubbleView;

    /// <summary>Quests for the animals can't be boosted.</summary>
    [OptionalReference]
    public QuestBoostTotemUi? boostTotem;
    public GameObject? noMoreQuestsUI;
    public Label? noMoreQuestsRefreshTimeLeft;

    private Vector2 _activeQuestProgressCtrlOriginalPos;
    private ProgressMeterController? _activeCtrl;
    private EventHubQuestListItemState _curState;
    private CoroutineHandle? _changeStateCoro;
    private bool offline;

    public event Action<string, IInventoryBagView?, IEventHubQuestPanelView>? OnViewInit;

    public event Action? OnClickCTA;

    public event Action? OnClickConfirm;

    public ProgressMeterController? QuestProgressCtrl => questProgressCtrl;

    public EventHubQuestInfoBubbleView? EventHubQuestInfoBubbleView => ListItemBubbleView;

    /// <summary>The panel that made it says which quest it shows.</summary>
    public void Init(string slotId, IInventoryBagView? bag, IEventHubQuestPanelView panel) => OnViewInit?.Invoke(slotId, bag, panel);

    public void OnConfirmButtonClicked() => Press(confirmBtn, OnClickConfirm);

    public void ActivateProgressCtrl(ProgressMeterController? meter, int target) => Activate(meter, () => meter!.Activate(target, false));

    public void ActivateProgressCtrl(ProgressMeterController? meter, QuestDisplaySnapshot snapshot, bool isOffline)
    {
        offline = isOffline;
        Activate(meter, () => meter!.Activate(snapshot, false, isOffline));
    }

    public void Show() => Play(ShowState);

    public void ClaimThenShowAsNew(Action refresh) => ShowAsNew(CompletedHideState, refresh);

    public void DismissThenShowAsNew(Action refresh) => ShowAsNew(ExpiredHideState, refresh);

    public void HideAndDestroy()
    {
        Play(_curState == EventHubQuestListItemState.RewardReady ? CompletedHideState : ExpiredHideState);
        Destroy(GameObject, GoneTime);
    }

    public void ChangeToState(EventHubQuestListItemState state, QuestDisplaySnapshot? snapshot) =>
        UpdateMgr.Inst.StartSequence(ref _changeStateCoro, GameObject, DoChangeToState(state, snapshot));

    protected override void RegisterController() => MakeController().RegisterView(this);

    protected virtual EventHubQuestListItemController MakeController() => new(
        EventHubQuestCfgDb.Inst ?? new EventHubQuestCfgDb(), UpdateMgr.Inst, Services.Of<IGameStateMachine>(), CQV2Manager.Inst,
        Services.Of<IQuestDisplaySnapshotManager>(), new EventHubQuestListItemStateController(), new TextWrapper());

    /// <summary>A second press within a second counts for nothing.</summary>
    private void Press(BetterButton? button, Action? pressed)
    {
        pressed?.Invoke();
        if (button.Exists())
            UpdateMgr.Inst.StartSequence(button.GameObject, DoRest(button));
    }

    private static IEnumerator DoRest(BetterButton button)
    {
        button.Interactable = false;
        yield return 1f;
        button.Interactable = true;
    }

    private void Activate(ProgressMeterController? meter, Action activate)
    {
        _activeCtrl = meter;
        try
        {
            meter!.GameObject.SetActive(true);
            activate();
        }
        catch (Exception exception)
        {
            HOKU.Error($"ActivateProgressCtrl: {meter.Exists()} and {meter.OrNull()?.GameObject.Exists()}", HOKU.Topic.EVENT_HUB, exception);
        }
    }

    private void Play(string state) => AnimatorHelper.PlayAnimation(animator, state, 0);

    private void ShowAsNew(string hide, Action refresh)
    {
        Play(hide);
        UpdateMgr.Inst.StartSequence(GameObject, DoShowAsNew(refresh));
    }

    private IEnumerator DoShowAsNew(Action refresh)
    {
        yield return ChangeTime;
        if (!this.Exists())
            yield break;
        refresh();
        Play(ShowState);
    }

    private IEnumerator DoChangeToState(EventHubQuestListItemState state, QuestDisplaySnapshot? snapshot)
    {
        if (state != EventHubQuestListItemState.NoMoreQuests && snapshot != null)
            _activeCtrl.OrNull()?.Activate(snapshot, false, offline);
        if (state is EventHubQuestListItemState.RewardReady or EventHubQuestListItemState.Expired && _activeCtrl == questProgressCtrl)
            questProgressCtrl.OrNull()?.SetProgressAndText(state == EventHubQuestListItemState.Expired ? snapshot!.current : snapshot!.target, snapshot.target);
        if (state != _curState)
            Dress(_curState = state);
        yield return 1f;
        if (!this.Exists() || snapshot == null || state is EventHubQuestListItemState.Expired or EventHubQuestListItemState.RewardReady or EventHubQuestListItemState.NoMoreQuests)
            yield break;
        yield return _activeCtrl.OrNull()?.AnimateProgressBar(snapshot.current, snapshot.target, 0, true, true);
    }
}
