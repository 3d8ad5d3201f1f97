namespace Engine;

/// <summary>Puts its children in a row, one after the other.</summary>
public abstract class StackLayoutGroup : LayoutGroup
{
    [Stored("spacing")]
    public float Spacing { get; set => Layout.Change(this, ref field, value); }

    /// <summary>Gives the children the width that they wish for, instead of leaving them theirs.</summary>
    [Stored("controlWidth")]
    public bool ControlChildWidth { get; set => Layout.Change(this, ref field, value); }

    [Stored("controlHeight")]
    public bool ControlChildHeight { get; set => Layout.Change(this, ref field, value); }

    /// <summary>Shares free width out among all children.</summary>
    [Stored("expandWidth")]
    public bool ExpandChildWidth { get; set => Layout.Change(this, ref field, value); }

    [Stored("expandHeight")]
    public bool ExpandChildHeight { get; set => Layout.Change(this, ref field, value); }

    [Stored("reverse")]
    public bool ReverseArrangement { get; set => Layout.Change(this, ref field, value); }

    protected abstract bool IsVertical { get; }

    public override void CalculateLayoutInputHorizontal()
    {
        base.CalculateLayoutInputHorizontal();
        CalcAlongAxis(0, IsVertical);
    }

    public override void CalculateLayoutInputVertical() => CalcAlongAxis(1, IsVertical);

    public override void SetLayoutHorizontal() => SetChildrenAlongAxis(0, IsVertical);

    public override void SetLayoutVertical() => SetChildrenAlongAxis(1, IsVertical);

    protected virtual void CalcAlongAxis(int axis, bool isVertical)
    {
        var padding = Padding.Along(axis);
        var total = new LayoutSize(padding, padding, 0);
        var isStacking = isVertical == (axis == 1);
        foreach (var child in RectChildren)
        {
            var size = GetChildSizes(child, axis);
            total = isStacking
                ? new LayoutSize(total.Min + size.Min + Spacing, total.Preferred + size.Preferred + Spacing, total.Flexible + size.Flexible)
                : new LayoutSize(
                    MathF.Max(total.Min, size.Min + padding),
                    MathF.Max(total.Preferred, size.Preferred + padding),
                    MathF.Max(total.Flexible, size.Flexible));
        }
        var last = isStacking && RectChildren.Count > 0 ? Spacing : 0;
        SetLayoutInputForAxis(total.Min - last, total.Preferred - last, total.Flexible, axis);
    }

    protected virtual void SetChildrenAlongAxis(int axis, bool isVertical)
    {
        if (isVertical == (axis == 1))
            Stack(axis);
        else
            foreach (var child in RectChildren)
            {
                var wish = GetChildSizes(child, axis);
                var most = wish.Flexible > 0 ? RectTransform.Size[axis] : wish.Preferred;
                var size = MathF.Max(wish.Min, MathF.Min(RectTransform.Size[axis] - Padding.Along(axis), most));
                Place(child, axis, GetStartOffset(axis, size), size);
            }
    }

    /// <summary>The child's wishes, or its own size where this group leaves it alone.</summary>
    protected virtual LayoutSize GetChildSizes(RectTransform child, int axis)
    {
        var expands = axis == 0 ? ExpandChildWidth : ExpandChildHeight;
        var size = Controls(axis)
            ? new LayoutSize(Layout.MinSize(child, axis), Layout.PreferredSize(child, axis), Layout.FlexibleSize(child, axis))
            : new LayoutSize(child.SizeDelta[axis], child.SizeDelta[axis], 0);
        return expands ? size with { Flexible = MathF.Max(1, size.Flexible) } : size;
    }

    private bool Controls(int axis) => axis == 0 ? ControlChildWidth : ControlChildHeight;

    private void Stack(int axis)
    {
        var total = GetLayoutSize(axis);
        var available = RectTransform.Size[axis];
        var surplus = available - total.Preferred;
        var position = Padding.Before(axis);
        if (surplus > 0 && total.Flexible == 0)
            position = GetStartOffset(axis, total.Preferred - Padding.Along(axis));
        var share = surplus > 0 && total.Flexible > 0 ? surplus / total.Flexible : 0;
        var growth = total.Min == total.Preferred ? 0 : Maths.Clamp01((available - total.Min) / (total.Preferred - total.Min));
        for (var i = 0; i < RectChildren.Count; i++)
        {
            var child = RectChildren[ReverseArrangement ? RectChildren.Count - 1 - i : i];
            var wish = GetChildSizes(child, axis);
            var size = float.Lerp(wish.Min, wish.Preferred, growth) + wish.Flexible * share;
            Place(child, axis, position, size);
            position += size + Spacing;
        }
    }

    private void Place(RectTransform child, int axis, float position, float size)
    {
        if (Controls(axis))
            SetChildAlongAxis(child, axis, position, size);
        else
            SetChildAlongAxis(child, axis, position + (size - child.SizeDelta[axis]) * AlignmentOnAxis(axis));
    }
}

public class HorizontalLayoutGroup : StackLayoutGroup
{
    protected override bool IsVertical => false;
}

public class VerticalLayoutGroup : StackLayoutGroup
{
    protected override bool IsVertical => true;
}
