/*
 * Moves the content of a scroll view sideways by setting its anchored x. The jumps work out the
 * new x and set it at once; ScrollToTarget and Center work out a distance and leave it to
 * ScrollOverDistance, which spreads it over frames and so has to be run as a coroutine. Distances
 * are taken in the scroll view's own space through XIn, and each move ends in
 * UpdateScrollRectPosition, which keeps the content within its ends.
 */
using System.Collections;

/// <summary>Brings an item of a horizontal list to a place of the view, at once or gliding.</summary>
public static class HorizontalScrollRectHelper
{
    /// <summary>For jumps that leave a part of the item before it in view.</summary>
    public const float LEFT_EDGE_MAGIC = 1.55f;
    public const float EPSILON = 0.0001f;

    public static void JumpToListItemIndex(int index, RectTransform content, ScrollView scrollRect, float edgeMagic)
    {
        // Speed left from a swipe would carry the content away from the item.
        scrollRect.StopMovement();
        if (content.ChildCount == 0)
            return;
        if (index >= content.ChildCount)
            HOKU.Warn("JumpToListItemIndex out of bounds", HOKU.Topic.NONE);
        // An index past the end warns and takes the last item; a negative one takes the first
        // without a word.
        var item = content.GetChild(Math.Clamp(index, 0, content.ChildCount - 1));
        JumpToTarget((RectTransform)item, content, scrollRect, edgeMagic);
    }

    public static void JumpToTarget(RectTransform target, RectTransform content, ScrollView scrollRect, float edgeMagic)
    {
        var way = XIn(scrollRect, content.Position) - XIn(scrollRect, target.Position);
        // A value near zero means no shift, and would make the division blow up. With an item 400
        // to the right, 155 wide, and 1.55, the content goes to -400 + 100 = -300, so 100 units
        // before the item stay in view.
        if (MathF.Abs(edgeMagic) > EPSILON)
            way += target.Rect.width / edgeMagic;
        UpdateScrollRectPosition(content, scrollRect, way);
    }

    public static IEnumerator ScrollToTarget(RectTransform target, RectTransformHelper.AnchorPoint targetAnchorPoint, ScrollView scrollRect,
        RectTransformHelper.AnchorPoint scrollRectAnchorPoint, RectTransform content, float scrollTimeSeconds, float minScrollDistance)
    {
        // From the target to the place in the view: a target edge at 250 and a view centre at 0
        // give -250, so the content goes left.
        var distance = XIn(scrollRect, RectTransformHelper.GetHorizontalSnapPosition(scrollRect.Viewport, scrollRectAnchorPoint))
            - XIn(scrollRect, RectTransformHelper.GetHorizontalSnapPosition(target, targetAnchorPoint));
        // The sign of the minimum doesn't matter, and 0 switches the check off.
        if (minScrollDistance != 0 && MathF.Abs(distance) <= MathF.Abs(minScrollDistance))
            yield break;
        yield return ScrollOverDistance(content, scrollRect, content.AnchoredPosition.x, distance, scrollTimeSeconds);
    }

    /// <summary>Glides until the target's end is in the middle. What the player has set going stops.</summary>
    public static IEnumerator Center(RectTransform target, RectTransform content, ScrollView scrollRect, float scrollTimeSeconds)
    {
        var hadInertia = scrollRect.Inertia;
        scrollRect.Inertia = false;
        yield return ScrollToTarget(target, RectTransformHelper.AnchorPoint.PositiveEdge, scrollRect, RectTransformHelper.AnchorPoint.Center, content,
            scrollTimeSeconds, 0);
        // The routine has to run to its end for the inertia to come back.
        scrollRect.Inertia = hadInertia;
    }

    /// <summary>Only ever goes on in its direction, so that it doesn't undo what the player drags.</summary>
    public static IEnumerator ScrollOverDistance(RectTransform content, ScrollView scrollRect, float startingAnchoredPositionX,
        float scrollDistanceX, float scrollTimeSeconds)
    {
        // The x that this glide set last.
        var current = startingAnchoredPositionX;
        // A time of zero or less skips the loop, and the content jumps.
        for (var elapsed = 0f; elapsed < scrollTimeSeconds; elapsed += Clock.Delta)
        {
            MoveTo(startingAnchoredPositionX + scrollDistanceX * Maths.Clamp01(elapsed / scrollTimeSeconds));
            yield return null;
        }
        // The loop ends before the share reaches 1, so the last stretch is done here.
        MoveTo(startingAnchoredPositionX + scrollDistanceX);

        void MoveTo(float x)
        {
            // Either object may be destroyed between two frames. The product is positive only if x
            // lies further on in the direction of the distance: from -20 to -30 with a distance of
            // -100 passes, back to -10 doesn't.
            if (!content.Exists() || !scrollRect.Exists() || (x - current) * scrollDistanceX <= 0)
                return;
            current = x;
            UpdateScrollRectPosition(content, scrollRect, x);
        }
    }

    public static void UpdateScrollRectPosition(RectTransform content, ScrollView scrollRect, float anchoredPositionX)
    {
        content.AnchoredPosition = content.AnchoredPosition with { x = anchoredPositionX };
        // Needs the new x in place: if that went past an end, writing the limited value pulls the
        // content back to it.
        scrollRect.HorizontalNormalizedPosition = Maths.Clamp01(scrollRect.HorizontalNormalizedPosition);
    }

    private static float XIn(ScrollView scrollRect, Vector3 world) => scrollRect.Transform.InverseTransformPoint(world).x;
}
