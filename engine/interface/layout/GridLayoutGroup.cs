namespace Engine;

public enum GridConstraint
{
    /// <summary>As many as fit.</summary>
    Flexible,
    FixedColumns,
    FixedRows,
}

/// <summary>Puts its children in cells of one size, in the order of the tree.</summary>
public class GridLayoutGroup : LayoutGroup
{
    [Stored("cellSize")]
    public Vector2 CellSize { get; set => Layout.Change(this, ref field, value); } = new(100, 100);

    [Stored("spacing")]
    public Vector2 Spacing { get; set => Layout.Change(this, ref field, value); }

    [Stored("constraint")]
    public GridConstraint Constraint { get; set => Layout.Change(this, ref field, value); }

    /// <summary>The number of columns or rows, where it is fixed.</summary>
    [Stored("count")]
    public int ConstraintCount { get; set => Layout.Change(this, ref field, Math.Max(1, value)); } = 2;

    /// <summary>Fills one column after the other instead of rows.</summary>
    [Stored("byColumns")]
    public bool ByColumns { get; set => Layout.Change(this, ref field, value); }

    /// <summary>Begins at the right instead of the left.</summary>
    [Stored("fromRight")]
    public bool FromRight { get; set => Layout.Change(this, ref field, value); }

    /// <summary>Begins at the bottom instead of the top.</summary>
    [Stored("fromBottom")]
    public bool FromBottom { get; set => Layout.Change(this, ref field, value); }

    private int Count => RectChildren.Count;

    public override void CalculateLayoutInputHorizontal()
    {
        base.CalculateLayoutInputHorizontal();
        var (least, usual) = Constraint switch
        {
            GridConstraint.FixedColumns => (ConstraintCount, ConstraintCount),
            GridConstraint.FixedRows => (Lines(ConstraintCount), Lines(ConstraintCount)),
            _ => (1, (int)MathF.Ceiling(MathF.Sqrt(Count))),
        };
        SetLayoutInputForAxis(Length(0, least), Length(0, usual), -1, 0);
    }

    public override void CalculateLayoutInputVertical()
    {
        var rows = Constraint switch
        {
            GridConstraint.FixedColumns => Lines(ConstraintCount),
            GridConstraint.FixedRows => ConstraintCount,
            _ => Lines(Fitting(0)),
        };
        SetLayoutInputForAxis(Length(1, rows), Length(1, rows), -1, 1);
    }

    public override void SetLayoutHorizontal()
    {
        foreach (var child in RectChildren)
        {
            child.AnchorMin = child.AnchorMax = Vector2.up;
            child.SizeDelta = CellSize;
        }
    }

    public override void SetLayoutVertical()
    {
        if (Count == 0)
            return;
        var columns = Constraint switch
        {
            GridConstraint.FixedColumns => ConstraintCount,
            GridConstraint.FixedRows => Lines(ConstraintCount),
            _ => ByColumns ? Lines(Fitting(1)) : Fitting(0),
        };
        columns = Math.Min(columns, Count);
        var rows = Lines(columns);
        var perLine = ByColumns ? rows : columns;
        float left = GetStartOffset(0, Length(0, columns) - Padding.Along(0)), top = GetStartOffset(1, Length(1, rows) - Padding.Along(1));
        for (var i = 0; i < Count; i++)
        {
            var (column, row) = ByColumns ? (i / perLine, i % perLine) : (i % perLine, i / perLine);
            if (FromRight)
                column = columns - 1 - column;
            if (FromBottom)
                row = rows - 1 - row;
            SetChildAlongAxis(RectChildren[i], 0, left + column * (CellSize.x + Spacing.x), CellSize.x);
            SetChildAlongAxis(RectChildren[i], 1, top + row * (CellSize.y + Spacing.y), CellSize.y);
        }
    }

    private int Lines(int perLine) => (Count + perLine - 1) / perLine;

    private int Fitting(int axis)
    {
        float step = CellSize[axis] + Spacing[axis], room = RectTransform.Size[axis] - Padding.Along(axis) + Spacing[axis];
        return step <= 0 ? int.MaxValue / 2 : Math.Max(1, (int)MathF.Floor((room + 0.001f) / step));
    }

    private float Length(int axis, int cells) =>
        Padding.Along(axis) + (cells == 0 ? 0 : (CellSize[axis] + Spacing[axis]) * cells - Spacing[axis]);
}
