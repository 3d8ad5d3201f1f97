/// <summary>Where things lie in a scrolling list, and how far it has to go to have one of them in the middle.</summary>
public static class ScrollRectUIExtensions
{
    /// <summary>The box around a rectangle in the space of another. One that is gone is a point.</summary>
    public static Bounds TransformBoundsTo(RectTransform? source, Transform target)
    {
        if (!source.Exists())
            return default;
        Span<Vector3> corners = stackalloc Vector3[4];
        source.GetWorldCorners(corners);
        var toTarget = target.WorldToLocal;
        for (var i = 0; i < corners.Length; i++)
            corners[i] = System.Numerics.Vector3.Transform(corners[i], toTarget);
        return Bounds.Around(corners);
    }

    /// <summary>A way in units as a part of the whole scroll way. Content that has no room to scroll doesn't move.</summary>
    public static float NormalizeScrollDistance(this ScrollView scrollRect, int axis, float distance)
    {
        var hidden = TransformBoundsTo(scrollRect.Content, scrollRect.Viewport).Size[axis] - scrollRect.Viewport.Rect.size[axis];
        return MathF.Abs(hidden) < 0.01f ? 0 : distance / hidden;
    }

    public static float HorizontalScrollToCeneterPos(this ScrollView scrollRect, RectTransform target) =>
        CenterPosition(scrollRect, 0, scrollRect.HorizontalNormalizedPosition, target);

    public static float VerticalScrollToCeneterPos(this ScrollView scrollRect, RectTransform target) =>
        CenterPosition(scrollRect, 1, scrollRect.VerticalNormalizedPosition, target);

    private static float CenterPosition(ScrollView scrollRect, int axis, float position, RectTransform target)
    {
        var view = scrollRect.Viewport;
        var distance = view.Rect.center[axis] - TransformBoundsTo(target, view).Center[axis];
        return MathUtil.Clamp01(position - scrollRect.NormalizeScrollDistance(axis, distance));
    }
}
