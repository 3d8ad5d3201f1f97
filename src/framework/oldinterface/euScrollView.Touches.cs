/*
 * Keeps the list of up to two fingers that the view has taken and turns their moves into Scroll
 * and Zoom. Take adds a finger when it goes down, or during a move once the view is first to
 * handle it; Drop removes it when it lifts or leaves the range. Both restart the countdown during
 * which Pinch only measures, since the last distance may belong to other fingers. In a move, only
 * the first finger in the list scrolls.
 */
namespace Jorn.V1_0;

/// <summary>One finger pulls, two fingers zoom. Buttons on its pages come first; when they let go, the view takes over.</summary>
public partial class euScrollView
{
    private const int FramesToSettle = 5;
    private const int FramesAfterPinch = 10;
    private const int FramesToCatchUp = 4;

    private readonly List<euTouchProcess> touches = [];
    private int pauseTouchTranslation;
    private int resetPreviousZoomDistance;
    private float previousZoomDistance;

    public bool IsManipulating() => touches.Count > 0;

    public bool IsZooming() => enableZoom && touches.Count > 1;

    public bool IsFirstTouch(euTouchProcess process) => touches.Count > 0 && touches[0] == process;

    public void PauseTouchTranslation(int frames) => (pauseTouchTranslation, speed) = (frames, Vector3.zero);

    public void ResetPreviousZoomDistance(int frames) => resetPreviousZoomDistance = frames;

    protected internal override bool HandleTouchStart(euTouchProcess process, Vector3 localTouch, bool isFirstToHandle)
    {
        if (!IsInClickRange(localTouch, true))
            return false;
        if (isFirstToHandle)
            Take(process);
        return true;
    }

    protected internal override bool HandleTouchMove(euTouchProcess process, Vector3 localTouch, bool isFirstToHandle)
    {
        var owns = process.IsHandling(this);
        if (!IsInClickRange(localTouch, false))
        {
            if (owns)
                Cancel();
            Drop(process);
            return false;
        }
        var from = process.lastPosition;
        if (!owns && isFirstToHandle)
        {
            // The finger moved before the view got it. That way is measured from its start, and
            // Scroll spreads it over several calls instead of jumping.
            Take(process);
            (from, scrollEaseFrames) = (process.startPosition, FramesToCatchUp);
        }
        if (!isFirstToHandle)
            return true;
        if (IsZooming())
            Pinch();
        if (IsFirstTouch(process) && !IsPaused())
            Follow(localTouch, from);
        return true;
    }

    protected internal override bool HandleTouchEnd(euTouchProcess process, Vector3 localTouch, bool cancel, bool isFirstToHandle)
    {
        var (owns, isInside) = (process.IsHandling(this), IsInClickRange(localTouch, false));
        if (owns && !isInside)
            Cancel();
        else if (owns && isFirstToHandle)
        {
            if (pauseTouchTranslation <= 0 && !IsZooming())
                Follow(localTouch, process.lastPosition);
            RaiseOnClicked();
            RaiseOnCanceledOrClicked();
        }
        // Comes after the last Follow, because IsZooming still has to count this finger there.
        Drop(process);
        return isInside;
    }

    private void Follow(Vector3 localTouch, Vector3 from)
    {
        var way = localTouch - GetLocalTouchPosition(from);
        Scroll(new Vector3(-way.x, way.y));
    }

    /// <summary>
    /// Counts down with each asking, and HandleTouchMove asks for the first finger only, so a pause
    /// lasts that many of its moves.
    /// </summary>
    private bool IsPaused() => pauseTouchTranslation > 0 && pauseTouchTranslation-- > 0;

    private void Pinch()
    {
        var distance = Vector3.Distance(touches[0].currentPostion, touches[1].currentPostion);
        // Fingers almost together do not change the zoom, as the distance is taken as unchanged:
        // with zoomBase 800, anything below 80.
        if (distance < zoomBase * 0.1f)
            distance = previousZoomDistance;
        if (resetPreviousZoomDistance > 0)
            resetPreviousZoomDistance--;
        else
            Zoom(distance - previousZoomDistance);
        previousZoomDistance = distance;
    }

    private void Take(euTouchProcess process)
    {
        RaiseOnClickStarted();
        if (touches.Contains(process))
            Log.Error($"duplicated add...: {process.fingerId}", this);
        else if (touches.Count == 2)
            Log.Error("Failed Add Touch", this);
        else
            touches.Add(process);
        ResetPreviousZoomDistance(FramesToSettle);
    }

    private void Drop(euTouchProcess process)
    {
        if (!touches.Remove(process))
            return;
        ResetPreviousZoomDistance(FramesToSettle);
        // The finger that stays would otherwise carry on pulling at once; the pause also stops the
        // view's speed.
        if (touches.Count > 0)
            PauseTouchTranslation(FramesAfterPinch);
    }
}
