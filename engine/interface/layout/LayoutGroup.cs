namespace Engine;

/// <summary>Nine places to hold on to; also how a block of text lies in its rectangle.</summary>
public enum Alignment
{
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight,
}

/// <summary>Arranges the children of its object, from the upper left corner on.</summary>
public abstract class LayoutGroup : Component, ILayoutElement, ILayoutGroup
{
    private readonly LayoutSize[] input = new LayoutSize[2];

    [Stored("padding")]
    public Padding Padding { get; set => Layout.Change(this, ref field, value); }

    [Stored("align")]
    public Alignment ChildAlignment { get; set => Layout.Change(this, ref field, value); }

    public RectTransform RectTransform => GameObject.RectTransform;

    /// <summary>The children that take part, gathered with the horizontal input.</summary>
    protected List<RectTransform> RectChildren { get; } = [];

    public virtual int LayoutPriority => 0;

    public LayoutSize GetLayoutSize(int axis) => input[axis];

    public virtual void CalculateLayoutInputHorizontal()
    {
        RectChildren.Clear();
        foreach (var child in Transform.Children)
            if (child is RectTransform { IsDestroyed: false } rect && rect.GameObject.ActiveInHierarchy && !IsIgnored(rect))
                RectChildren.Add(rect);
    }

    public abstract void CalculateLayoutInputVertical();

    public abstract void SetLayoutHorizontal();

    public abstract void SetLayoutVertical();

    /// <summary>Whether all of a child's components that have a say in it keep it out of the arrangement.</summary>
    protected static bool IsIgnored(RectTransform child)
    {
        var ignored = false;
        foreach (var component in child.GameObject.Components)
            if (component is ILayoutIgnorer ignorer)
            {
                if (!ignorer.IgnoreLayout)
                    return false;
                ignored = true;
            }
        return ignored;
    }

    protected void SetLayoutInputForAxis(float totalMin, float totalPreferred, float totalFlexible, int axis) =>
        input[axis] = new LayoutSize(totalMin, MathF.Max(totalMin, totalPreferred), totalFlexible);

    /// <summary>0 at the left or top, 1 at the right or bottom.</summary>
    protected float AlignmentOnAxis(int axis) => (axis == 0 ? (int)ChildAlignment % 3 : (int)ChildAlignment / 3) * 0.5f;

    /// <summary>Where the children begin, if they need so much space without padding.</summary>
    protected float GetStartOffset(int axis, float requiredSpace)
    {
        var surplus = RectTransform.Size[axis] - requiredSpace - Padding.Along(axis);
        return Padding.Before(axis) + surplus * AlignmentOnAxis(axis);
    }

    protected void SetChildAlongAxis(RectTransform child, int axis, float position) =>
        SetChildAlongAxis(child, axis, position, child.SizeDelta[axis]);

    /// <summary>Places a child at a distance from the left or top edge, with a size.</summary>
    protected void SetChildAlongAxis(RectTransform child, int axis, float position, float size)
    {
        child.AnchorMin = child.AnchorMax = Vector2.up;
        Vector2 sizeDelta = child.SizeDelta, anchored = child.AnchoredPosition;
        sizeDelta[axis] = size;
        anchored[axis] = axis == 0 ? position + size * child.Pivot.x : -position - size * (1 - child.Pivot.y);
        child.SizeDelta = sizeDelta;
        child.AnchoredPosition = anchored;
    }

    protected void SetDirty() => Layout.MarkForRebuild(this);

    protected internal override void OnEnabled() => Layout.Join(this);

    protected internal override void OnDisabled() => Layout.Leave(this);
}
