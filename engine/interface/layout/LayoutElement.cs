namespace Engine;

/// <summary>Tells its object's wishes to the layout around it; what is negative is left to others.</summary>
public class LayoutElement : Component, ILayoutElement, ILayoutIgnorer
{
    [Stored("minWidth")]
    public float MinWidth { get; set => Layout.Change(this, ref field, value); } = -1;

    [Stored("minHeight")]
    public float MinHeight { get; set => Layout.Change(this, ref field, value); } = -1;

    [Stored("preferredWidth")]
    public float PreferredWidth { get; set => Layout.Change(this, ref field, value); } = -1;

    [Stored("preferredHeight")]
    public float PreferredHeight { get; set => Layout.Change(this, ref field, value); } = -1;

    [Stored("flexibleWidth")]
    public float FlexibleWidth { get; set => Layout.Change(this, ref field, value); } = -1;

    [Stored("flexibleHeight")]
    public float FlexibleHeight { get; set => Layout.Change(this, ref field, value); } = -1;

    [Stored("priority")]
    public int LayoutPriority { get; set => Layout.Change(this, ref field, value); } = 1;

    [Stored("ignoreLayout")]
    public bool IgnoreLayout { get; set => Layout.Change(this, ref field, value); }

    public LayoutSize GetLayoutSize(int axis) => axis == 0
        ? new LayoutSize(MinWidth, PreferredWidth, FlexibleWidth)
        : new LayoutSize(MinHeight, PreferredHeight, FlexibleHeight);

    protected internal override void OnEnabled() => Layout.MarkForRebuild(this);

    protected internal override void OnDisabled() => Layout.MarkForRebuild(this);
}
