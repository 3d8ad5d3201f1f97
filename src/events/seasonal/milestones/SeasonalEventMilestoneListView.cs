using System.Collections;

[Serializable]
public class SeasonalEventMilestonePrefabData
{
    public SeasonalEventMilestoneDifficulty difficulty;
    public GameObject? prefab;
}

public interface ISeasonalEventMilestoneListView : IMonobehaviorView
{
    void CreateMilestoneEntry(ISeasonalEventMilestoneConfig milestoneConfig, int milestoneIndex, int precedingFreeMilestoneCount);

    void CreateMilestoneLock();

    void SetMilestoneLockSiblingIndex(int index);

    void SetMilestoneLockVisibility(bool isVisible);

    void ScrollToMilestone(int milestoneIndex);

    void DestroyAllMilestoneObjects(Action destroyCompleteCallback);
}

/// <summary>The row of milestones, with a lock before the first that sleeps.</summary>
public class SeasonalEventMilestoneListView : MonobehaviorView, ISeasonalEventMilestoneListView
{
    private const float SecondsUntilLaidOut = 0.2f;

    /// <summary>The first one also serves where none fits.</summary>
    public List<SeasonalEventMilestonePrefabData> MilestoneEntryPrefabs = [];
    public GameObject? MilestoneLockPrefab;
    public RectTransform? Content;
    public ScrollView? ContentScrollRect;

    private List<RectTransform> _rts = [];
    private GameObject? _milestoneLockObject;

    public void CreateMilestoneEntry(ISeasonalEventMilestoneConfig milestoneConfig, int milestoneIndex, int precedingFreeMilestoneCount)
    {
        var entry = MilestoneEntryPrefabs.Find(one => one.difficulty == milestoneConfig.Difficulty);
        if (entry == null)
            HOKU.Error("Could not find milestone prefab for {info1}", HOKU.Topic.SEASONAL_EVENT, $"{milestoneConfig.Difficulty}");
        if (Make((entry ?? MilestoneEntryPrefabs[0]).prefab!).GetComponentInChildren<SeasonalEventMilestoneView>(true) is { } view)
            view.Init(milestoneConfig, milestoneIndex, precedingFreeMilestoneCount);
        else
            HOKU.Error("No SeasonalEventMilestoneView on milestone entry!", HOKU.Topic.SEASONAL_EVENT);
    }

    public void CreateMilestoneLock() => _milestoneLockObject = Make(MilestoneLockPrefab!);

    public void SetMilestoneLockSiblingIndex(int index)
    {
        if (_milestoneLockObject.Exists())
            _milestoneLockObject.Transform.SiblingIndex = index;
    }

    public void SetMilestoneLockVisibility(bool isVisible) => _milestoneLockObject.OrNull()?.SetActive(isVisible);

    public void ScrollToMilestone(int milestoneIndex)
    {
        ContentScrollRect!.Inertia = false;
        UpdateMgr.Inst.StartSequence(GameObject, DoScroll());

        IEnumerator DoScroll()
        {
            yield return SecondsUntilLaidOut;
            ContentScrollRect.Inertia = true;
            HorizontalScrollRectHelper.JumpToListItemIndex(milestoneIndex, Content!, ContentScrollRect, HorizontalScrollRectHelper.LEFT_EDGE_MAGIC);
        }
    }

    public void DestroyAllMilestoneObjects(Action destroyCompleteCallback)
    {
        UpdateMgr.Inst.StartSequence(GameObject, DoDestroy());

        IEnumerator DoDestroy()
        {
            Content.DestroyChildren();
            (_rts, _milestoneLockObject) = ([], null);
            yield return null;
            destroyCompleteCallback();
        }
    }

    protected override void OnCreated()
    {
        ContentScrollRect!.ValueChanged += OnScrollRectChanged;
        base.OnCreated();
    }

    protected override void RegisterController() => Services.Of<IViewManager>().RegisterView(this);

    /// <summary>Only what can be seen is drawn.</summary>
    private void OnScrollRectChanged(Vector2 position)
    {
        foreach (var entry in _rts)
            if (entry.Exists() && entry.ChildCount > 0)
                entry.GetChild(0).GameObject.SetActive(Jorn.V1_1.ScrollHelper.IsInside(entry, ContentScrollRect!.Viewport, false));
    }

    private GameObject Make(GameObject template)
    {
        var made = Instantiate(template, Content);
        _rts.Add(made.RectTransform);
        return made;
    }
}
