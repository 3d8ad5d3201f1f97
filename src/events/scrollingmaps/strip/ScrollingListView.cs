using System.Collections;

namespace GenericScrollableBackground;

/// <summary>
/// The strip of a map: items side by side, each with a path of nodes and its own scenery. All of it is built when the screen opens and shows
/// itself while it is in view.
/// </summary>
public class ScrollingListView : Component
{
    public RectTransform? scrollingContentLocator;
    public ScrollView? scrollRect;
    public ScrollingItemView? scrollingItemPrefab;

    [OptionalReference]
    public SceneryPrefabOverride? sceneryPrefabOverride;

    private List<ScrollingItemView> items = [];

    /// <summary>All items are built.</summary>
    public bool IsInitComplete { get; private set; }

    public IReadOnlyList<ScrollingItemView> Items => items;

    /// <summary>Builds the whole strip within the call.</summary>
    public void Init(IStripScreen screen, IStripSource source)
    {
        IsInitComplete = false;
        scrollRect!.Inertia = false;
        foreach (var old in items)
        {
            old.GameObject.SetActive(false);
            Destroy(old.GameObject);
        }
        items = new ScrollingListController(screen, source).BuildItems(this);
        scrollRect.Inertia = true;
        IsInitComplete = true;
    }

    public void CenterOnTarget(RectTransform target) => HorizontalScrollRectHelper.JumpToTarget(target, scrollingContentLocator!, scrollRect!, 0);

    public void JumpToListItemIndex(int index)
    {
        scrollRect!.Inertia = true;
        HorizontalScrollRectHelper.JumpToListItemIndex(index, scrollingContentLocator!, scrollRect, HorizontalScrollRectHelper.LEFT_EDGE_MAGIC);
    }

    /// <param name="posX">0 at the left end, 1 at the right one.</param>
    public void JumpToDistancePositionX(float posX) => scrollRect!.HorizontalNormalizedPosition = posX;

    /// <inheritdoc cref="JumpToDistancePositionX"/>
    public IEnumerator ScrollOverDistance(float distance, float scrollTimeSeconds)
    {
        var start = scrollRect!.HorizontalNormalizedPosition;
        for (var elapsed = 0f; elapsed < scrollTimeSeconds; elapsed += Clock.Delta)
        {
            yield return null;
            JumpToDistancePositionX(start + Maths.Clamp01(elapsed / scrollTimeSeconds) * (distance - start));
        }
        JumpToDistancePositionX(distance);
    }

    public IEnumerator ScrollToTarget(RectTransform target, float scrollTimeSeconds) =>
        HorizontalScrollRectHelper.Center(target, scrollingContentLocator!, scrollRect!, scrollTimeSeconds);

    public IEnumerator DoWaitForInitComplete()
    {
        while (!IsInitComplete)
            yield return null;
        yield return new WaitForEndOfFrame();
    }

    public void SetPathVisibility(bool isVis)
    {
        foreach (var item in items)
            item.SetPathVisibility(isVis);
    }

    public void SetScrollRectEnabled(bool enabled) => scrollRect!.Enabled = enabled;

    protected virtual void OnScrollRectChanged()
    {
    }

    protected override void OnCreated() => scrollRect!.ValueChanged += _ => OnScrollRectChanged();
}
