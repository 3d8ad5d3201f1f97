/*
 * Moves the shop's content sideways to a shelf, after a drag or when ScrollToTargetSection is
 * called. Both ways end in that method, which reports the change, moves the tab highlight if
 * asked, and starts a coroutine for the glide. The current shelf is kept in lastClickedTabIdx of
 * the section view, which must have been registered before this component is created. Drags count
 * only while navigation is enabled.
 */
using System.Collections;

/// <summary>Glides along the shelves, from one to the next.</summary>
public class ShopV3Scroller : Component, IEndDragHandler
{
    public ScrollView? ScrollArea;
    public float dragTreshold = 40;
    public float defaultDuration = 0.3f;
    public float defaultSpeed = 2;
    public int wideAspectRatioOffset = 170;
    public int regularAspectRatioOffset = 70;

    private ShopV3SectionView? sectionView;
    private CoroutineHandle? lerpHandle;
    private Vector2 _targetToScrollTo;
    private int targetTabId;
    private bool isAllowedToScroll;

    public static ShopV3Scroller? Inst => Sole<ShopV3Scroller>.Inst;

    public void OnEndDrag(PointerEvent data)
    {
        // Negative when the finger moved left, which leads to the next shelf: pressed at 500 and
        // released at 380 gives -120, so shelf 2 goes to 3.
        var way = data.Position.x - data.PressPosition.x;
        if (!isAllowedToScroll || !sectionView.Exists() || MathF.Abs(way) < dragTreshold)
            return;
        var (last, count) = (sectionView.lastClickedTabIdx, sectionView.itemIdToSectionInstanceMap.Count);
        var target = Math.Clamp(way > 0 ? last - 1 : last + 1, 1, count);
        // The first shelves share one tab, so moving among them leaves the highlight alone. If
        // they reach up to 3, going from 2 to 3 keeps it, and going from 3 to 4 moves it.
        var isInOffers = Math.Max(target, last) <= sectionView.lastJust4YouItemId;
        ScrollToTargetSection(target, target != last && !isInOffers, false);
    }

    public void ScrollToTargetSection(int itemId, bool changeHiglightedTab, bool isDipsCta)
    {
        // A call from a campaign passes even while navigation is off.
        if (!isDipsCta && !isAllowedToScroll || !sectionView.Exists())
            return;
        // Must run before lastClickedTabIdx changes, because the event reads the shelf being left
        // from there. The distance below depends on the old value too.
        sectionView.FireShopNavigationAnalytic(itemId);
        targetTabId = itemId;
        if (changeHiglightedTab)
        {
            sectionView.DisableAllTabHighlights();
            sectionView.ToggleTabHighlightForId(itemId, true);
            sectionView.CheckAndPlayStrikeOutAnimsOnPackagesForCurrentSection(itemId);
        }
        // Two glides at once would pull the content to different targets, so the earlier one ends
        // first.
        lerpHandle?.StopIncludingAllWaitHandles();
        lerpHandle = UpdateMgr.Inst.StartSequence(GameObject, DoSnapToTargetSection(Math.Abs(targetTabId - sectionView.lastClickedTabIdx)));
        sectionView.lastClickedTabIdx = itemId;
    }

    public void EnableNavigation() => isAllowedToScroll = true;

    public void DisableNavigation() => isAllowedToScroll = false;

    protected override void OnCreated()
    {
        if (!Sole<ShopV3Scroller>.Claim(this))
            return;
        sectionView = Locator.Inst.GetRequiredService<ShopV3SectionController>().view;
    }

    private IEnumerator DoSnapToTargetSection(int distance)
    {
        if (ScrollArea?.Content is not { } content || sectionView?.itemIdToSectionInstanceMap.TryGetValue(targetTabId, out var section) != true)
        {
            HOKU.Error(" DoSnapToTargetSection => Scroll error invalid id ", HOKU.Topic.SHOP_V3, targetTabId.ToString());
            yield break;
        }
        // The first shelf stands at the edge; of the others one sees where they come from.
        var left = section!.Transform.LocalPosition.x - ((RectTransform)section.Transform).Rect.width / 2;
        var most = MathF.Max(0, content.Rect.width - ScrollArea.Viewport.Rect.width);
        var offset = targetTabId == 1 ? 0 : Screen.Width / Screen.Height > 1 ? wideAspectRatioOffset : regularAspectRatioOffset;
        // Content moves left to show what lies further right, hence the minus. With left 900,
        // offset 70 and most 600, 830 is cut to 600 and x becomes -600, so no empty space shows
        // past the end.
        _targetToScrollTo = new Vector2(-Math.Clamp(left - offset, 0, most), content.AnchoredPosition.y);
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            if (content.Exists())
                content.AnchoredPosition = _targetToScrollTo;
        });
        // Progress grows by time / duration * speed up to duration, so a glide lasts duration² /
        // speed seconds. With the default values one shelf takes 0.5 seconds and three take about
        // 0.4. Distance 0 skips the loop.
        var duration = distance == 1 ? 1 : defaultDuration * distance;
        for (var progress = 0f; progress < duration; progress += Clock.Delta / duration * defaultSpeed)
        {
            // Starts from the present position in each frame, not from the first one, so the glide
            // is fast at first and slows down near the target.
            content.AnchoredPosition = Vector2.Lerp(content.AnchoredPosition, _targetToScrollTo, MathF.Min(1, progress));
            yield return null;
        }
    }
}
