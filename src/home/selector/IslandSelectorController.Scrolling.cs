using System.Collections;

/// <summary>The strip glides to what the player asks for, and only what is in sight is drawn.</summary>
public partial class IslandSelectorController
{
    private const float FocusMargin = 5;
    private const float Arrived = 0.5f;

    /// <summary>The last island of the prehistoric world stands close to its end.</summary>
    private const float PrehistoricBoundary = 0.05f;

    private CoroutineHandle? scrollCoro;

    private RectTransform? Content => islandContentLayoutGroup.OrNull()?.GetComponentInChildren<RectTransform>(true);

    public void StopAutoScrolling() => scrollCoro?.StopIncludingAllWaitHandles();

    public bool IsAutoScrolling() => scrollCoro is { IsDone: false };

    public void FocusOnIslandSelectorItem(IslandSelectorShortcutItemType shortcutItemType, int trackId, float smoothTime, int islandId)
    {
        StopAutoScrolling();
        if (ShouldShowIslandSelectorTrack(shortcutItemType, trackId))
            ScrollTo(shortcutItemType == IslandSelectorShortcutItemType.END_OF_WORLD
                ? worldItemEndOfWorldEventPrefab
                : FindPlace(trackId, islandId), smoothTime);
    }

    public void FocusOnIslandSelectorItem(IslandInfo islandInfo)
    {
        const float Calmly = 0.5f;
        StopAutoScrolling();
        ScrollTo(GetIslandSelectorItemByIslandInfo(islandInfo)?.GameObject, Calmly);
    }

    /// <summary>Objects stay active, so that the strip keeps its length.</summary>
    public void OnScrollPosChanged()
    {
        foreach (var item in islandSelectorItems)
            ShowIfInSight(item.GameObject);
        foreach (var divider in islandSelectorItemDividers)
            ShowIfInSight(divider.GameObject);
    }

    private void ShowIfInSight(GameObject item)
    {
        if (item.Exists() && item.Transform is RectTransform { ChildCount: > 0 } place)
            place.GetChild(0).GameObject.SetActive(Jorn.V1_1.ScrollHelper.IsInside(place, pullableScrollRect, false));
    }

    private void FocusOnCurrentWorld()
    {
        const float Quickly = 0.1f;
        if (Services.Of<IEndOfWorldManager>().IsShowingMainView())
            FocusOnIslandSelectorItem(IslandSelectorShortcutItemType.END_OF_WORLD, 0, Quickly, 0);
        else if (IslandController.CurrentController is { } island && island.Exists())
            FocusOnIslandSelectorItem(IslandSelectorShortcutItemType.WORLD_TRACK, island.trackID, Quickly, island.islandID);
    }

    /// <summary>The island, or else what stands for its world.</summary>
    private GameObject? FindPlace(int trackId, int islandId)
    {
        if (GetIslandSelectorItemByIslandInfo(IslandManager.Inst.OrNull()?.TryGetIslandInfo(trackId, islandId)) is { } island)
            return island.GameObject;
        var divider = islandSelectorItemDividers.FirstOrDefault(divider => divider.TrackId == trackId);
        return divider != null && PlayfieldDataDB.IsTrackUnlocked(trackId) ? divider.GameObject : GetIslandSelectorWorldItem(trackId);
    }

    private GameObject? GetIslandSelectorWorldItem(int trackId) =>
        FindWorldPanel(trackId) ?? (trackId == END_OF_WORLD_TRACK_ID ? worldItemEndOfWorldEventPrefab : null);

    private void ScrollTo(GameObject? target, float smoothTime) =>
        scrollCoro = target.Exists() ? UpdateMgr.Inst.StartSequence(GameObject, DoScrollTo(target, smoothTime)) : null;

    private IEnumerator DoScrollTo(GameObject target, float smoothTime)
    {
        // New entries have their places after a frame.
        yield return null;
        if (!target.Exists() || Content is not { } content || !pullableScrollRect.Exists())
            yield break;
        pullableScrollRect.StopMovement();
        var place = target.RectTransform;
        var room = MathF.Max(content.Rect.width - pullableScrollRect.Viewport.Rect.width, 0);
        var goal = -Math.Clamp(place.LocalPosition.x - place.Rect.width / 2 - FocusMargin, 0, room);
        for (var speed = 0f; content.Exists() && MathF.Abs(content.AnchoredPosition.x - goal) > Arrived;)
        {
            MoveTo(Maths.SmoothDamp(content.AnchoredPosition.x, goal, ref speed, smoothTime, float.PositiveInfinity, Clock.Delta));
            yield return null;
        }
        if (content.Exists())
            MoveTo(goal);
        // The strip tells of its last step when it is laid out, and the shortcut that was touched stays marked.
        yield return null;
        yield return null;

        void MoveTo(float x) => content.AnchoredPosition = new Vector2(x, content.AnchoredPosition.y);
    }

    /// <summary>Up to which part of the strip each shortcut's world reaches.</summary>
    private IEnumerator DoFindHighlightBoundaries()
    {
        yield return null;
        if (Content is not { Rect.width: > 0 and var width } || IslandSelectorShortcutController.Inst.OrNull() is not { } shortcuts)
            yield break;
        foreach (var track in PlayfieldDataDB.GetNormalMapTracksAscending(false))
            if (shortcuts.GetIslandSelectorShortcutItem(track, IslandSelectorShortcutItemType.WORLD_TRACK) is { } world
                && FindLastOf(track) is { } end)
                world.scrollRectRightBound =
                    end.Transform.LocalPosition.x / width - (track == PlayfieldDataDB.MOKUPREHISTORIC_TRACK_ID ? PrehistoricBoundary : 0);
        if (shortcuts.GetIslandSelectorShortcutItem(END_OF_WORLD_TRACK_ID, IslandSelectorShortcutItemType.END_OF_WORLD) is { } last
            && worldItemEndOfWorldEventPrefab.Exists())
            last.scrollRectRightBound = worldItemEndOfWorldEventPrefab.Transform.LocalPosition.x / width;
    }

    private GameObject? FindLastOf(int track) => PlayfieldDataDB.IsTrackUnlocked(track)
        ? GetIslandSelectorItemByIslandInfo(IslandManager.Inst.OrNull()?.GetFurthestReleasedIslandInfo(track))?.GameObject
        : FindWorldPanel(track);
}
