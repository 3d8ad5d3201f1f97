namespace Jorn.V1_1;

/// <summary>What rectangles wish to measure, also those that are switched off.</summary>
public static class BetterLayoutUtility
{
    public static float GetMinSize(RectTransform rect, int axis) => GetLayoutProperty(rect, element => element.GetLayoutSize(axis).Min, 0);

    public static float GetPreferredSize(RectTransform rect, int axis) =>
        MathF.Max(GetMinSize(rect, axis), GetLayoutProperty(rect, element => element.GetLayoutSize(axis).Preferred, 0));

    public static float GetFlexibleSize(RectTransform rect, int axis) => GetLayoutProperty(rect, element => element.GetLayoutSize(axis).Flexible, 0);

    public static float GetMinWidth(RectTransform rect) => GetMinSize(rect, 0);

    public static float GetMinHeight(RectTransform rect) => GetMinSize(rect, 1);

    public static float GetPreferredWidth(RectTransform rect) => GetPreferredSize(rect, 0);

    public static float GetPreferredHeight(RectTransform rect) => GetPreferredSize(rect, 1);

    public static float GetFlexibleWidth(RectTransform rect) => GetFlexibleSize(rect, 0);

    public static float GetFlexibleHeight(RectTransform rect) => GetFlexibleSize(rect, 1);

    public static float GetLayoutProperty(RectTransform? rect, Func<ILayoutElement, float> property, float defaultValue) =>
        GetLayoutProperty(rect, property, defaultValue, out _);

    /// <summary>Of the elements with the highest priority that have a wish, the greatest wish counts.</summary>
    public static float GetLayoutProperty(RectTransform? rect, Func<ILayoutElement, float> property, float defaultValue, out ILayoutElement? source)
    {
        source = null;
        if (!rect.Exists())
            return 0;
        var (value, best) = (defaultValue, int.MinValue);
        foreach (var component in rect.GameObject.Components)
        {
            if (component is not ILayoutElement element || element.LayoutPriority < best)
                continue;
            var wish = property(element);
            if (wish < 0 || element.LayoutPriority == best && wish <= value)
                continue;
            (value, best, source) = (wish, element.LayoutPriority, element);
        }
        return value;
    }
}
