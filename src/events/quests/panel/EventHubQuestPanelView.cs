using System.Collections;

public interface IEventHubQuestPanelView : IMonobehaviorView
{
    /// <param name="bag">Where rewards fly to; without one they rise from their quest.</param>
    void Init(IInventoryBagView? bag);

    void Show(Action? done);

    void ClearContent();

    bool HasContent();

    void SetScrollRectPos(float pos);

    bool IsQuestItemShowing { get; }
}

/// <summary>The player's quests side by side, each in its row.</summary>
public class EventHubQuestPanelView : MonobehaviorView, IEventHubQuestPanelView
{
    /// <summary>Seconds that the club's quest may keep the others waiting.</summary>
    private const float ClubPatience = 5;
    private const float TabletSize = 0.8f;

    /// <summary>Three notes, and enough of a fourth one to tell that there are more.</summary>
    private const float MostShown = 788;

    /// <summary>Two notes have their full size; a third one makes the board smaller.</summary>
    private const float Roomy = 530, CrowdedSize = 0.86f;

    public ScrollView? scroll;
    public Transform? content;
    public GameObject? rowTemplate;

    [OptionalReference]
    public GameObject? starBonusRowTemplate;

    [OptionalReference]
    public GameObject? sanctuaryRowTemplate;

    [OptionalReference]
    public GameObject? clubRowTemplate;

    /// <summary>Rewards fly here when the screen has no bag of its own.</summary>
    [OptionalReference]
    public InventoryBagView? bag;

    /// <summary>Exactly these; without any, all that hold a quest.</summary>
    public List<string> SlotsToDisplay = [];

    [NotStored]
    public bool isQuestItemShowing;

    private readonly List<string> _displaySlotIds = [];
    private IInventoryBagView? _bagView;
    private Vector3 usualSize;
    private CoroutineHandle? _questUpdateCoro;

    public bool IsQuestItemShowing => isQuestItemShowing;

    public void Init(IInventoryBagView? screenBag)
    {
        _bagView = screenBag ?? bag.OrNull();
        if (VexoApplication.IsTablet && content.Exists())
            content.LocalScale = new Vector3(TabletSize, TabletSize, 1);
    }

    public void Show(Action? done) => UpdateMgr.Inst.StartSequence(ref _questUpdateCoro, GameObject, DoUpdateQuestProgress(done));

    public void ClearContent()
    {
        _questUpdateCoro?.StopIncludingAllWaitHandles();
        foreach (var row in content.OrNull()?.Children.ToArray() ?? [])
            Destroy(row.GameObject);
    }

    public bool HasContent() => content.OrNull()?.ChildCount > 0;

    public void SetScrollRectPos(float pos) => scroll.OrNull()?.HorizontalNormalizedPosition = pos;

    /// <summary>Notes come and go by themselves.</summary>
    protected override void OnLateStep()
    {
        if (scroll.OrNull()?.GetComponent<LayoutElement>() is not { } frame || content is not RectTransform notes)
            return;
        frame.PreferredWidth = MathF.Min(notes.Rect.width, MostShown);
        Transform.LocalScale = notes.Rect.width > Roomy ? usualSize * CrowdedSize : usualSize;
    }

    protected override void OnCreated()
    {
        usualSize = Transform.LocalScale;
        base.OnCreated();
    }

    protected override void RegisterController() => new EventHubQuestPanelController().RegisterView(this);

    private IEnumerator DoUpdateQuestProgress(Action? done)
    {
        yield return new RunAfterCurrentCoroutine(_ => done?.Invoke());
        _displaySlotIds.Clear();
        yield return SyncClubQuest();
        GoalSyncNamespace.Inst.GoalChecks();
        _displaySlotIds.AddRange(ChooseSlots());
        QuestSyncController.ActivateTimers();
        if (SlotsToDisplay.Count == 0 && starBonusRowTemplate.Exists() && StarRewardsDBCfg.Inst is { } stars && stars.IsFeatureEnabledAndReadyToUse()
            && stars.GetCurrentStarReward(true) is { showOnProgress: true } reward)
            AddRow<EventHubStarBonusQuestListItemView>(starBonusRowTemplate)?.Init(reward);
        foreach (var slotId in _displaySlotIds)
            AddRow<EventHubQuestListItemView>(TemplateFor(slotId))?.Init(slotId, _bagView, this);
        isQuestItemShowing |= _displaySlotIds.Count > 0;
        yield return null;
        // Whoever has earned something sees it, also where the board is too small for all.
        var (notes, earned) = (content.OrNull()?.ChildCount ?? 0, _displaySlotIds.FindIndex(IsComplete));
        SetScrollRectPos(earned > 0 && notes > 1 ? (notes - _displaySlotIds.Count + earned) / (notes - 1f) : 0);
    }

    private static bool IsComplete(string slotId) => Services.Of<IQuestDisplaySnapshotManager>().GetSnapshot(slotId, false)?.isComplete == true;

    private static IEnumerator SyncClubQuest()
    {
        var isDone = false;
        var quests = CQV2Manager.Inst;
        quests.SyncClubQuest((isSynced, _) =>
        {
            isDone = true;
            // Without such a quest there is nothing that would be kept.
            if (!isSynced && quests.ShouldDisplayClubQuest() && !CQV2Network.IsInternetConnected())
                quests.ShowClubQuestOfflineAlert();
        });
        for (var waited = 0f; !isDone && waited < ClubPatience; waited += Clock.Delta)
            yield return null;
    }

    private List<string> ChooseSlots()
    {
        if (SlotsToDisplay.Count > 0)
            return SlotsToDisplay;
        var slots = GoalSyncNamespace.Inst.GetInUseSlotIds();
        if (Services.Of<IEventHubFeatureConfig>().IsEnabled())
            slots.Remove(GoalSlotKeys.SPECIAL_EVENT);
        // When the day's quests are done, their place says when the next ones come.
        if (!slots.Contains(GoalSlotKeys.DEFAULT))
            slots.Add(GoalSlotKeys.DEFAULT);
        var order = Services.Of<IAnimalSanctuaryManager>().AllowToSpawnSanctuaryQuest(false)
            ? EventHubQuestCfgDb.slotIdToPriorityMapForSanctuary
            : EventHubQuestCfgDb.slotIdToPriorityMap;
        return GoalDataDB.Inst?.sortQuestSlotsByPriority == true ? [.. slots.OrderBy(slot => order.GetValueOrDefault(slot))] : slots;
    }

    private GameObject? TemplateFor(string slotId) => slotId == GoalSlotKeys.CLUBS && clubRowTemplate.Exists() ? clubRowTemplate : sanctuaryRowTemplate.Exists()
        && Services.Of<IQuestDisplaySnapshotManager>().GetSnapshot(slotId, false)?.isAnimalSanctuary == true ? sanctuaryRowTemplate : rowTemplate;

    private T? AddRow<T>(GameObject? template) where T : Component =>
        template.Exists() && content.Exists() ? Instantiate(template, content, false).GetComponent<T>() : null;
}

public sealed class EventHubQuestPanelController : MonobehaviorViewController<IEventHubQuestPanelView>
{
    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }
}
