namespace Engine;

/// <summary>
/// A list of any length that keeps cells only for the rows in view. Cells that scroll out are kept for other rows and never destroyed. The
/// rows hang from the start of the content, which must lie directly in the viewport.
/// </summary>
public abstract partial class LoopScrollRect : ScrollView
{
    /// <summary>Measured rows push each other in and out of view; after so many rounds the next frame goes on.</summary>
    private const int MostRounds = 8;

    private readonly List<Cell> cells = [];
    private readonly List<RectTransform> pool = [];
    private readonly LoopRows rows = new();
    private ILoopScrollRectViewHelper? source;
    private int refills;

    private sealed class Cell(int row, RectTransform rect)
    {
        public int Row = row;
        public RectTransform Rect = rect;

        /// <summary>How far it still is from its place, after a row before it has gone.</summary>
        public float Lag;
        public bool IsLeaving;
    }

    [Stored("spacing")]
    public float Spacing { get => rows.Spacing; set => rows.Spacing = value; }

    /// <summary>Room before the first and after the last row.</summary>
    [Stored("edge")]
    public float Edge { get => rows.Edge; set => rows.Edge = value; }

    /// <summary>Rows are built when they come so near to the view.</summary>
    [Stored("reach")]
    public float Reach { get; set; } = 50;

    /// <summary>Where the rows come from. Set it, then fill the list.</summary>
    public ILoopScrollRectViewHelper? viewHelper { get => source; set => source = value; }

    public int Count => rows.Count;

    /// <summary>The first row of which something is in view, or -1.</summary>
    public int FirstVisibleRow => VisibleRow(rows.At(Scrolled));

    public int LastVisibleRow => VisibleRow(rows.At(Scrolled + ViewLength - 0.01f));

    /// <summary>0 for lists across, 1 for lists down.</summary>
    protected abstract int Axis { get; }

    private float ViewLength => Viewport.Size[Axis];

    /// <summary>How far the start of the content lies before the start of the view.</summary>
    private float Scrolled
    {
        get => Content!.AnchoredPosition[Axis] * (Axis == 0 ? -1 : 1);
        set
        {
            var position = Content!.AnchoredPosition;
            position[Axis] = Axis == 0 ? -value : value;
            Content.AnchoredPosition = position;
        }
    }

    /// <summary>The cell that shows a row, if it has one now.</summary>
    public RectTransform? CellOf(int row) => cells.Find(cell => cell.Row == row && !cell.IsLeaving)?.Rect;

    /// <summary>Builds the list anew, with a row at the start of the view.</summary>
    public void RefillCells(int offset = 0)
    {
        if (!Begin())
            return;
        PutAway();
        rows.Reset(source!.NumOfItems(), source as ILoopScrollRectSizes);
        Fill(() => offset <= 0 ? 0 : Reachable(StartOfNearest(offset)));
    }

    /// <summary>Asks for the rows in view again and stays where it is; each row is offered the cell that showed it.</summary>
    public void RefillCellsDueToDataChange()
    {
        if (!Begin())
            return;
        var first = rows.At(Scrolled);
        var inset = Scrolled - rows.StartOf(first);
        rows.Resize(source!.NumOfItems(), source as ILoopScrollRectSizes);
        foreach (var cell in cells)
            (cell.IsLeaving, cell.Lag) = (false, 0);
        for (var i = cells.Count - 1; i >= 0; i--)
            if (cells[i].Row < Count)
                Show(cells[i], cells[i].Rect);
            else
                PutAway(i);
        Fill(() => Reachable(StartOfNearest(first) + inset));
    }

    /// <summary>Empties the list. The cells are kept.</summary>
    public void ClearCells()
    {
        StopMovement();
        jump = null;
        refills++;
        PutAway();
        rows.Reset(0, null);
        if (!Content.Exists())
            return;
        SetLength();
        Scrolled = 0;
    }

    /// <summary>
    /// Takes a row out that the source no longer has. Rows out of view are ignored, and nobody is called back for them. If the list is
    /// filled anew while the cell leaves, that takes the row out as well.
    /// </summary>
    public void DeleteRow(int row, bool withAnimation = false, Action? handle = null)
    {
        if (cells.Find(cell => cell.Row == row && !cell.IsLeaving) is not { } leaving)
            return;
        if (!withAnimation || leaving.Rect.GetComponent<ILoopScrollRectListItem>() is not { } item)
        {
            Remove(leaving, withAnimation);
            handle?.Invoke();
            return;
        }
        leaving.IsLeaving = true;
        var started = refills;
        item.PlayRemoveAnimation(_ =>
        {
            if (IsDestroyed)
                return;
            if (started == refills && leaving.IsLeaving)
                Remove(leaving, true);
            handle?.Invoke();
        });
    }

    /// <summary>
    /// An unused cell made from a template, or a new one: for sources with several kinds of rows, instead of the offered cell.
    /// </summary>
    public RectTransform TakeCell(GameObject template)
    {
        var name = template.Name + "(Clone)";
        var index = pool.FindIndex(cell => cell.GameObject.Name == name);
        if (index < 0)
            return Instantiate(template, Content).RectTransform;
        var found = pool[index];
        pool.RemoveAt(index);
        found.GameObject.SetActive(true);
        return found;
    }

    protected internal override void OnLateStep()
    {
        if (!Content.Exists())
            return;
        StepJump();
        base.OnLateStep();
        if (source != null && Count > 0)
            UpdateCells();
    }

    private int VisibleRow(int row) => Content.Exists() && cells.Count > 0 ? row : -1;

    private bool Begin()
    {
        if (source == null || !Content.Exists())
            return false;
        StopMovement();
        jump = null;
        refills++;
        Vector2 min = Content.AnchorMin, max = Content.AnchorMax, pivot = Content.Pivot;
        min[Axis] = max[Axis] = pivot[Axis] = Axis;
        (Content.AnchorMin, Content.AnchorMax, Content.Pivot) = (min, max, pivot);
        return true;
    }

    /// <summary>The place depends on lengths that are known only once the rows there were built.</summary>
    private void Fill(Func<float> place)
    {
        for (var round = 0; round < MostRounds; round++)
        {
            SetLength();
            var wanted = place();
            if (round > 0 && MathF.Abs(Scrolled - wanted) < 0.01f)
                break;
            Scrolled = wanted;
            UpdateCells();
        }
    }

    private float StartOfNearest(int row) => rows.StartOf(Math.Clamp(row, 0, Math.Max(0, Count - 1)));

    private float Reachable(float place) => Math.Clamp(place, 0, MathF.Max(0, rows.Length - ViewLength));

    private void UpdateCells()
    {
        // Rows that turn out longer or shorter must not push away what the player is looking at.
        var anchor = FirstInView();
        var anchoredAt = anchor == null ? 0 : rows.StartOf(anchor.Row) - Scrolled;
        for (var round = 0; round < MostRounds; round++)
        {
            int first = rows.At(Scrolled - Reach), last = rows.At(Scrolled + ViewLength + Reach);
            for (var i = cells.Count - 1; i >= 0; i--)
                if ((cells[i].Row < first || cells[i].Row > last) && !cells[i].IsLeaving)
                    PutAway(i);
            var isSettled = true;
            for (var row = first; row <= last && row < Count; row++)
                if (!IsBuilt(row))
                    isSettled &= Build(row);
            if (anchor != null && rows.StartOf(anchor.Row) - Scrolled - anchoredAt is var pushed && MathF.Abs(pushed) > 0.001f)
                ShiftContent(Axis == 0 ? new Vector2(-pushed, 0) : new Vector2(0, pushed));
            if (isSettled)
                break;
        }
        SetLength();
        var delta = Clock.RealDelta;
        foreach (var cell in cells)
        {
            cell.Lag = Maths.MoveTowards(cell.Lag, 0, MathF.Max(cell.Lag * 12, 200) * delta);
            Place(cell);
        }
    }

    private Cell? FirstInView()
    {
        Cell? first = null;
        foreach (var cell in cells)
            if (!cell.IsLeaving && (first == null || cell.Row < first.Row) && rows.StartOf(cell.Row) + rows.SizeOf(cell.Row) > Scrolled)
                first = cell;
        return first;
    }

    private bool IsBuilt(int row)
    {
        foreach (var cell in cells)
            if (cell.Row == row)
                return true;
        return false;
    }

    /// <summary>False if the row is not as long as was thought, so that others may be in view.</summary>
    private bool Build(int row)
    {
        if (IndexOf(row) >= source!.NumOfItems())
            return true;
        RectTransform? reusable = null;
        if (pool.Count > 0)
        {
            reusable = pool[^1];
            pool.RemoveAt(pool.Count - 1);
            reusable.GameObject.SetActive(true);
        }
        var cell = new Cell(row, null!);
        cells.Add(cell);
        return Show(cell, reusable);
    }

    private bool Show(Cell cell, RectTransform? reusable)
    {
        cell.Rect = source!.GetCellForRow(IndexOf(cell.Row), reusable, Content!);
        if (reusable != null && reusable != cell.Rect)
            Keep(reusable);
        if (cell.Rect.Parent != Content)
            cell.Rect.SetParent(Content, false);
        return source is ILoopScrollRectSizes || rows.Measured(cell.Row, Measure(cell.Rect)) == 0;
    }

    /// <summary>While a row is leaving, the source has one less than the list.</summary>
    private int IndexOf(int row)
    {
        var index = row;
        foreach (var cell in cells)
            if (cell.IsLeaving && cell.Row < row)
                index--;
        return index;
    }

    private float Measure(RectTransform rect)
    {
        Layout.RebuildNow(rect);
        var wished = rect.GetComponent<LayoutElement>() == null ? 0 : Layout.PreferredSize(rect, Axis);
        return wished > 0 ? wished : rect.Size[Axis];
    }

    private void Remove(Cell leaving, bool slides)
    {
        var gone = rows.SizeOf(leaving.Row) + Spacing;
        rows.Remove(leaving.Row);
        PutAway(cells.IndexOf(leaving));
        foreach (var cell in cells)
            if (cell.Row > leaving.Row)
            {
                cell.Row--;
                cell.Lag += slides ? gone : 0;
            }
        UpdateCells();
    }

    private void Place(Cell cell)
    {
        var rect = cell.Rect;
        var (start, size) = (rows.StartOf(cell.Row) + cell.Lag, rows.SizeOf(cell.Row));
        Vector2 min = rect.AnchorMin, max = rect.AnchorMax, position = rect.AnchoredPosition, length = rect.SizeDelta;
        min[Axis] = max[Axis] = Axis;
        length[Axis] = size;
        position[Axis] = Axis == 0 ? start + size * rect.Pivot.x : -start - size * (1 - rect.Pivot.y);
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta, rect.AnchoredPosition) = (min, max, length, position);
    }

    private void SetLength()
    {
        var length = Content!.SizeDelta;
        length[Axis] = rows.Length;
        Content.SizeDelta = length;
    }

    private void PutAway()
    {
        for (var i = cells.Count - 1; i >= 0; i--)
            PutAway(i);
    }

    private void PutAway(int index)
    {
        Keep(cells[index].Rect);
        cells.RemoveAt(index);
    }

    private void Keep(RectTransform cell)
    {
        if (cell.IsDestroyed)
            return;
        cell.GameObject.SetActive(false);
        pool.Add(cell);
    }
}

/// <summary>A list whose rows stand one below the other.</summary>
public class LoopVerticalScrollRect : LoopScrollRect
{
    public LoopVerticalScrollRect() => (Horizontal, Vertical) = (false, true);

    protected override int Axis => 1;
}
