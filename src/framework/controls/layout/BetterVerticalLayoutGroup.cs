/*
 * Lays out a column in two passes, widths before heights. CalculateLayoutInputHorizontal gathers
 * the children that take part into RectChildren, and SetWidths and Stack walk that list, so it has
 * to be filled before either runs. Both ask GetChildSizes for the wishes of each child, so a
 * change there alters widths and heights alike.
 */
namespace Jorn.V1_1;

/// <summary>A column that keeps the places of its inactive children, unless told otherwise. It always sets the sizes of its children.</summary>
public class BetterVerticalLayoutGroup : VerticalLayoutGroup
{
    /// <summary>Closes the gaps.</summary>
    public bool ignoreInactiveObjects;

    public override void CalculateLayoutInputHorizontal()
    {
        RectChildren.Clear();
        foreach (var child in Transform.Children)
            if (child is RectTransform rect && (!ignoreInactiveObjects || rect.GameObject.ActiveInHierarchy) && !IsIgnored(rect))
                RectChildren.Add(rect);
        CalcAlongAxis(0, true);
    }

    protected override LayoutSize GetChildSizes(RectTransform child, int axis)
    {
        // Inactive children can only be in the list while ignoreInactiveObjects is off, and just
        // then the sizes come from BetterLayoutUtility.
        var size = ignoreInactiveObjects
            ? new LayoutSize(Layout.MinSize(child, axis), Layout.PreferredSize(child, axis), Layout.FlexibleSize(child, axis))
            : new LayoutSize(BetterLayoutUtility.GetMinSize(child, axis), BetterLayoutUtility.GetPreferredSize(child, axis),
                BetterLayoutUtility.GetFlexibleSize(child, axis));
        // A weight of at least 1 lets a child without flexible size of its own take part in the
        // surplus.
        return Expands(axis) ? size with { Flexible = MathF.Max(1, size.Flexible) } : size;
    }

    protected override void SetChildrenAlongAxis(int axis, bool isVertical)
    {
        if (axis == 0)
            SetWidths();
        else
            Stack();
    }

    private bool Expands(int axis) => axis == 0 ? ExpandChildWidth : ExpandChildHeight;

    private void SetWidths()
    {
        var width = RectTransform.Size.x;
        foreach (var child in RectChildren)
        {
            var wish = GetChildSizes(child, 0);
            var most = wish.Flexible > 0 ? width : wish.Preferred;
            // The minimum wins over the room there is: with a width of 200, padding of 20 and a
            // preferred width of 300 the child gets 180, but 190 if that is its minimum.
            var size = MathF.Max(wish.Min, MathF.Min(width - Padding.Along(0), most));
            SetChildAlongAxis(child, 0, GetStartOffset(0, size), size);
        }
    }

    private void Stack()
    {
        var total = GetLayoutSize(1);
        var height = RectTransform.Size.y;
        var surplus = height - total.Preferred;
        // Alignment matters only if no flexible child takes up the surplus; otherwise the column
        // starts right after the padding.
        var position = surplus > 0 && total.Flexible == 0 ? GetStartOffset(1, total.Preferred - Padding.Along(1)) : Padding.Before(1);
        // How far all children grow from minimum to preferred: minimum 100, preferred 200 and
        // height 150 give 0.5. Equal totals would divide by zero.
        var growth = total.Min == total.Preferred ? 0 : Maths.Clamp01((height - total.Min) / (total.Preferred - total.Min));
        // Height for each unit of flexible size: a surplus of 100 over a total of 4 gives 25.
        var share = surplus > 0 && total.Flexible > 0 ? surplus / total.Flexible : 0;
        foreach (var child in RectChildren)
        {
            var wish = GetChildSizes(child, 1);
            var size = float.Lerp(wish.Min, wish.Preferred, growth) + wish.Flexible * share;
            if (ExpandChildHeight)
                size = MathF.Max(size, wish.Flexible);
            SetChildAlongAxis(child, 1, position, size);
            position += size + Spacing;
        }
    }
}
