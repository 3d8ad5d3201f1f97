namespace Engine;

public enum FitMode
{
    /// <summary>Keeps its size.</summary>
    Free,
    Min,
    Preferred,
}

/// <summary>Makes its own rectangle as large as its contents wish.</summary>
public class ContentFitter : Component, ILayoutSelfController
{
    [Stored("horizontal")]
    public FitMode Horizontal { get; set => Layout.Change(this, ref field, value); }

    [Stored("vertical")]
    public FitMode Vertical { get; set => Layout.Change(this, ref field, value); }

    public virtual void SetLayoutHorizontal() => Fit(0, Horizontal);

    public virtual void SetLayoutVertical() => Fit(1, Vertical);

    protected internal override void OnEnabled() => Layout.Join(this);

    protected internal override void OnDisabled() => Layout.Leave(this);

    private void Fit(int axis, FitMode mode)
    {
        var rect = GameObject.RectTransform;
        if (mode != FitMode.Free)
            rect.SetSize(axis, mode == FitMode.Min ? Layout.MinSize(rect, axis) : Layout.PreferredSize(rect, axis));
    }
}

public enum AspectMode
{
    None,
    WidthControlsHeight,
    HeightControlsWidth,

    /// <summary>As large as it can be within its parent.</summary>
    FitInParent,

    /// <summary>As small as it can be while it covers its parent.</summary>
    EnvelopeParent,
}

/// <summary>Keeps the proportions of its own rectangle.</summary>
public class AspectFitter : Component, ILayoutSelfController
{
    [Stored("mode")]
    public AspectMode Mode { get; set => Layout.Change(this, ref field, value); }

    /// <summary>Width by height.</summary>
    [Stored("ratio")]
    public float Ratio { get; set => Layout.Change(this, ref field, value); } = 1;

    public void SetLayoutHorizontal()
    {
        var rect = GameObject.RectTransform;
        switch (Mode)
        {
            case AspectMode.WidthControlsHeight:
                rect.SetSize(1, rect.Size.x / Ratio);
                break;
            case AspectMode.HeightControlsWidth:
                rect.SetSize(0, rect.Size.y * Ratio);
                break;
            case AspectMode.FitInParent or AspectMode.EnvelopeParent when rect.Parent is RectTransform parent:
                rect.AnchorMin = Vector2.zero;
                rect.AnchorMax = Vector2.one;
                rect.AnchoredPosition = Vector2.zero;
                var byWidth = parent.Size.y * Ratio > parent.Size.x == (Mode == AspectMode.FitInParent);
                var width = byWidth ? parent.Size.x : parent.Size.y * Ratio;
                rect.SetSize(new Vector2(width, width / Ratio));
                break;
        }
    }

    public void SetLayoutVertical()
    {
    }

    protected internal override void OnEnabled() => Layout.Join(this);

    protected internal override void OnDisabled() => Layout.Leave(this);
}
