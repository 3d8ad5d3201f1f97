/*
 * Compares two rectangles by their bounds in the world, which AreaOf takes from their corners. The
 * rectangle compared with goes through TargetOf, which keeps the last one in static fields shared
 * by all callers. The overloads for a ScrollView use the rectangle of its own object and answer
 * false if either side doesn't exist, so false there doesn't prove the opposite.
 */
namespace Jorn.V1_1;

/// <summary>Tells how a rectangle lies to another one, mostly to that of a scroll view.</summary>
public static class ScrollHelper
{
    private static Rect target;
    private static RectTransform? lastTarget;
    /// <summary>
    /// No frame has this number before the first measurement.
    /// </summary>
    private static int lastFrameCount = -1;

    /// <summary>Wholly inside, or at least partly; touching an edge is neither.</summary>
    public static bool IsInside(RectTransform testRect, RectTransform targetRect, bool checkAllInside)
    {
        Rect test = AreaOf(testRect), within = TargetOf(targetRect);
        return checkAllInside
            ? test.x > within.x && test.y > within.y && test.xMax < within.xMax && test.yMax < within.yMax
            : test.xMax > within.x && test.yMax > within.y && test.x < within.xMax && test.y < within.yMax;
    }

    public static bool IsInside(RectTransform? testRect, ScrollView? scrollRect, bool checkAllInside) =>
        testRect.Exists() && scrollRect.Exists() && IsInside(testRect, scrollRect.GameObject.RectTransform, checkAllInside);

    /// <summary>
    /// With a view from 100 to 300, an item from 90 to 110 sticks out to the left, which is enough
    /// unless checkAllLeft is set; then its right edge must be below 100 too.
    /// </summary>
    public static bool IsLeftOf(RectTransform testRect, RectTransform targetRect, bool checkAllLeft) =>
        (checkAllLeft ? AreaOf(testRect).xMax : AreaOf(testRect).x) < TargetOf(targetRect).x;

    public static bool IsLeftOf(RectTransform? testRect, ScrollView? scrollRect, bool checkAllLeft) =>
        testRect.Exists() && scrollRect.Exists() && IsLeftOf(testRect, scrollRect.GameObject.RectTransform, checkAllLeft);

    /// <summary>
    /// The mirror image: wholly to the right needs the left edge beyond the view, otherwise the
    /// right edge will do.
    /// </summary>
    public static bool IsRightOf(RectTransform testRect, RectTransform targetRect, bool checkAllRight) =>
        (checkAllRight ? AreaOf(testRect).x : AreaOf(testRect).xMax) > TargetOf(targetRect).xMax;

    public static bool IsRightOf(RectTransform? testRect, ScrollView? scrollRect, bool checkAllRight) =>
        testRect.Exists() && scrollRect.Exists() && IsRightOf(testRect, scrollRect.GameObject.RectTransform, checkAllRight);

    private static Rect AreaOf(RectTransform rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        // Opposite corners give the bounds, and Min and Max put them in order if a negative scale
        // has swapped them.
        Vector3 min = Vector3.Min(corners[0], corners[2]), max = Vector3.Max(corners[0], corners[2]);
        return Rect.MinMax(min.x, min.y, max.x, max.y);
    }

    /// <summary>Long lists ask about the same view many times in a frame.</summary>
    private static Rect TargetOf(RectTransform rect)
    {
        // Holds a single rectangle for a single frame. If it moves within the frame, the answers
        // still go by its earlier place, and callers that alternate between two views measure each
        // time.
        if (rect == lastTarget && Clock.Frame == lastFrameCount)
            return target;
        (lastTarget, lastFrameCount) = (rect, Clock.Frame);
        return target = AreaOf(rect);
    }
}
