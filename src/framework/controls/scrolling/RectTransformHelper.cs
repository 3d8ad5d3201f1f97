/// <summary>Edges of rectangles in the world.</summary>
public static class RectTransformHelper
{
    public enum AnchorPoint
    {
        /// <summary>The left edge.</summary>
        NegativeEdge = 0,
        Center = 1,

        /// <summary>The right edge.</summary>
        PositiveEdge = 2,
    }

    public static Vector3 GetHorizontalNegativeEdgePostion(RectTransform rect) => AtLocalX(rect, rect.Rect.x);

    public static Vector3 GetHorizontalCenterPostion(RectTransform rect) => AtLocalX(rect, rect.Rect.center.x);

    public static Vector3 GetHorizontalPositiveEdgePostion(RectTransform rect) => AtLocalX(rect, rect.Rect.xMax);

    /// <summary>
    /// Any value other than the two named counts as the left edge.
    /// </summary>
    public static Vector3 GetHorizontalSnapPosition(RectTransform rect, AnchorPoint anchorPoint) => anchorPoint switch
    {
        AnchorPoint.Center => GetHorizontalCenterPostion(rect),
        AnchorPoint.PositiveEdge => GetHorizontalPositiveEdgePostion(rect),
        _ => GetHorizontalNegativeEdgePostion(rect),
    };

    /// <summary>Widens a rectangle up to a place of the world.</summary>
    public static void SetWidthWithCurrentAnchors(RectTransform rect, float maxWorldX, float additionalLocalPadding)
    {
        // The world x is taken at the rectangle's own height and depth and turned into its local
        // space, where its width is measured.
        var end = rect.InverseTransformPoint(rect.Position with { x = maxWorldX }).x;
        // Counted from the present left edge: with that at -50, the end at 150 and a padding of
        // 10, the width becomes 210.
        rect.SetSize(0, end - rect.Rect.x + additionalLocalPadding);
    }

    private static Vector3 AtLocalX(RectTransform rect, float x)
    {
        var local = rect.LocalPosition;
        // Only x belongs to the asked place; y and z are those of the rectangle's position, so the
        // result serves for horizontal distances.
        return rect.Position with { x = rect.TransformPoint(new Vector3(x, local.y, local.z)).x };
    }
}
