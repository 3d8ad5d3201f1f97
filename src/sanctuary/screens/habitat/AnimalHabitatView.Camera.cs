/*
 * Moves and zooms the habitat's ground inside the scroll rect, switches scrolling and slot
 * buttons, and puts the right tilemap in place. Focusing and zooming run as coroutines that change
 * the content's anchored position and its scale, so the two can overlap without writing the same
 * value. Both need the scroll rect and its content, while the plain switches do nothing when the
 * scroll rect is missing. CreateTilemap replaces the map that the rest of the view reaches through
 * MapView.
 */
using System.Collections;

/// <summary>What moves the view over the ground.</summary>
public partial class AnimalHabitatView
{
    private const float ZoomSeconds = 0.25f;

    private CoroutineHandle? _zoomCoro;

    public void FocusSlot(Transform targetSlot, Action? callback, float time, bool resetScrollRectOnFinish)
    {
        // Without this the scroll rect would pull the content back as soon as a slot near the edge
        // moves to the centre.
        scrollRect!.SetTemporaryMovementTypeAndResetAfterInput(ScrollMovement.Unrestricted);
        // This is the final anchored position, not a step from the present one. Both points shift
        // together when scrolled, so the difference depends only on the slot's place and the zoom:
        // a slot 100 units right of the content's origin at scale 0.8 gives (-80, 0).
        var way = Place(scrollRect.Content!) - Place(targetSlot);
        // A time of zero or less falls back to the curve's duration. Only that length is used; the
        // easing comes from MathUtil.
        UpdateMgr.Inst.StartSequence(
            GameObject, DoAnimateScrollMoving(way, callback, time > 0 ? time : focusAnimationCurve.Duration, resetScrollRectOnFinish));
    }

    public void ToggleScrollRectInteractable(bool isInteractable)
    {
        // Locks the two axes but leaves the component enabled, unlike DisableScrolling.
        if (scrollRect.Exists())
            (scrollRect.Horizontal, scrollRect.Vertical) = (isInteractable, isInteractable);
    }

    public void DisableScrolling() => scrollRect.OrNull()?.Enabled = false;

    public void EnableScrolling() => scrollRect.OrNull()?.Enabled = true;

    public void ResetScrollRectMovementType() => scrollRect.OrNull()?.Movement = ScrollMovement.Elastic;

    public void DisableAllSlotButtons()
    {
        MapView?.DisableClickableAnimals();
        MapView?.DisableClickableDecos();
    }

    public void EnableAllSlotButtons()
    {
        MapView?.EnableClickableAnimals();
        MapView?.EnableClickableDecos();
    }

    /// <summary>
    /// The scales are absolute, so zooming in twice stays at 0.8.
    /// </summary>
    public void ZoomIn(Action? done) => Zoom(0.8f, done);

    public void ZoomOut(Action? done) => Zoom(0.6f, done);

    private Vector2 Place(Transform what) => scrollRect!.Transform.InverseTransformPoint(what.Position);

    private void CentreScenery() => scrollRect.OrNull()?.Content.OrNull()?.AnchoredPosition = Vector2.zero;

    /// <summary>Who comes a second time while the first is still there gets one ground, not two.</summary>
    private void CreateTilemap(string habitatType)
    {
        if (_mapView.Exists())
            Destroy(_mapView.GameObject);
        // Cleared before the search, so that a missing tilemap leaves no reference to the
        // destroyed one.
        _mapView = null;
        // Catches both a type without an entry and an entry without a template.
        if (Array.Find(tilemaps, one => one.HabitatType == habitatType)?.Template is not { } template)
        {
            HOKU.Warn("AnimalHabitatView.CreateTilemap() - no tilemap for " + habitatType, HOKU.Topic.ANIMAL_SANCTUARY);
            return;
        }
        _mapView = Instantiate(template, habitatTilemapRoot);
        _mapView.Init(habitatType);
    }

    private IEnumerator DoAnimateScrollMoving(Vector2 final, Action? callback, float duration, bool reset)
    {
        // Registered before the first step, so that the callback and the reset follow once the
        // movement is over.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            callback?.Invoke();
            if (reset)
                ResetScrollRectMovementType();
        });
        var content = scrollRect!.Content!;
        var start = content.AnchoredPosition;
        for (var elapsed = 0f; elapsed < duration; elapsed += Clock.Delta)
        {
            content.AnchoredPosition = Vector2.Lerp(start, final, Math.Clamp(MathUtil.EaseInOut(elapsed / duration), 0, 1));
            yield return null;
        }
        // The loop ends before it reaches the full way. With 0.25 seconds and frames of 0.1 it
        // draws 0, 0.4 and 0.8 of the time, and this line lands exactly on the target. A duration
        // of zero jumps here directly.
        content.AnchoredPosition = final;
    }

    private void Zoom(float scale, Action? done)
    {
        // Two zooms at once would fight over the scale. The new one starts from whatever scale the
        // stopped one had reached, so nothing jumps.
        _zoomCoro?.Stop();
        _zoomCoro = UpdateMgr.Inst.StartSequence(DoZoom(scale, done));
    }

    private IEnumerator DoZoom(float scale, Action? done)
    {
        yield return new RunAfterCurrentCoroutine(_ => done?.Invoke());
        var content = scrollRect!.Content!;
        Vector3 start = content.LocalScale, target = Vector3.one * scale;
        // Zoom doesn't tie this sequence to a GameObject as FocusSlot does, so the content is
        // checked again on every frame and before the last write.
        for (var elapsed = 0f; elapsed < ZoomSeconds && content.Exists(); elapsed += Clock.Delta)
        {
            content.LocalScale = Vector3.Lerp(start, target, Math.Clamp(MathUtil.EaseOut(elapsed / ZoomSeconds), 0, 1));
            yield return null;
        }
        if (content.Exists())
            content.LocalScale = target;
    }
}
