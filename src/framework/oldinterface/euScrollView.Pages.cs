/*
 * Turns scroll positions into page events and moves the view to chosen pages. OnStep hands
 * ShowWhatIsNear the rows and columns that FindCurrentViews found; it switches rendering and
 * compares them with the pair kept from the step before, so TellLeft and TellArrived speak on
 * changes only. GoLeftPage and GoRightPage merely set a speed and a snap target, which later steps
 * carry out, while the focus methods move the scroller themselves. Swapping pages resets the
 * scroll first and initialises the view again last.
 */
using System.Collections;

namespace Jorn.V1_0;

/// <summary>Which pages can be seen, what they and the arrows beside them hear of it, and the ways to a certain page.</summary>
public partial class euScrollView
{
    /// <summary>
    /// -2 is neither a page nor the -1 of a resting position, so the next rest counts as an arrival
    /// and no page is told that it was left.
    /// </summary>
    private static readonly ScrollPagePosition Nowhere = new(-2, -2);

    private ScrollPagePosition previousRows = Nowhere;
    private ScrollPagePosition previousViews = Nowhere;
    /// <summary>
    /// Set while DoFocusTowards runs; OnStep then does nothing, so snapping does not pull against
    /// it.
    /// </summary>
    private bool focusing;

    public event Callback? onFirstPage;

    public event Callback? onLastPage;

    public event Callback? onLeaveFirstPage;

    public event Callback? onLeaveLastPage;

    public event Callback? onEnableLeft;

    public event Callback? onDisableLeft;

    public event Callback? onEnableRight;

    public event Callback? onDisableRight;

    private int ReachableColumns => maxColumn >= 1 ? maxColumn : GetColumnCount();

    public void ResetScroll(Dispatcher? sender = null)
    {
        scroller.OrNull()?.LocalPosition = Vector3.zero;
        speed = Vector3.zero;
        SetNextSnapTarget(Vector3.zero);
    }

    /// <summary>
    /// With snap the view stands on the page at once. Without it the scroller goes back to the
    /// start and later steps ease it to the target, as long as the view snaps to pages.
    /// </summary>
    public void ResetScrollToPage(int row = 0, int col = 0, bool snap = false)
    {
        // The casts turn negative numbers into huge ones, so one comparison refuses both ends; in
        // an empty view 0 is refused too.
        if ((uint)col >= (uint)GetColumnCount() || (uint)row >= (uint)GetRowCount())
        {
            Log.Error($"ResetScrollToPage: invalid row: {row} col: {col}", this);
            return;
        }
        var target = new Vector3(GetNotch(col), GetRowNotch(row));
        scroller.OrNull()?.LocalPosition = snap ? new Vector3(-target.x, target.y) : Vector3.zero;
        (speed, snapTarget) = (Vector3.zero, target);
    }

    public void SnapScrollToStartPosition() => scroller.OrNull()?.LocalPosition = Vector3.zero;

    /// <summary>To the page on the right, which comes to the left.</summary>
    public void GoLeftPage(Dispatcher sender)
    {
        if (GetPos().x <= maxScroll.x - 0.1f)
            Turn(1, nextPage, previousPage);
    }

    public void GoRightPage(Dispatcher sender)
    {
        if (GetPos().x >= 0.1f)
            Turn(-1, previousPage, nextPage);
    }

    /// <summary>
    /// Fires the arrow events from the present position without waiting for a change of page;
    /// between two pages the right one counts as current.
    /// </summary>
    public void RefreshNavigationButtons(Dispatcher sender)
    {
        var (page, last) = (FindCurrentViews(notches, GetPos().x).MainPage, ReachableColumns - 1);
        HOKU.Debug($"current page number is {page} {last}", HOKU.Topic.NONE);
        (page != 0 ? onEnableLeft : onDisableLeft)?.Invoke(this);
        (last < 1 || page == last ? onDisableRight : onEnableRight)?.Invoke(this);
    }

    /// <summary>Has the arrows told again when it rests next.</summary>
    public void SetLeftRightButtons(Dispatcher sender) => previousRows = previousViews = Nowhere;

    public void FocusOn(Transform target, float zoom)
    {
        HOKU.Debug("FocusOn", HOKU.Topic.NONE);
        currentZoom = zoom;
        scaler!.LocalScale = Vector3.one * zoom;
        // The point is taken in the scroller's own space, which the zoom of the scaler above does
        // not alter; its negative brings the target to the scaler's origin.
        scroller!.LocalPosition = -InScroller(target);
    }

    public CoroutineHandle FocusTowards(Transform target, float zoom, float duration) =>
        UpdateMgr.Inst.StartSequence(DoFocusTowards(target, zoom, duration));

    public void EaseTowards(Transform target, float duration)
    {
        const float halfHeight = 0.5f, closeEnough = 0.1f;
        if (easing is { IsRunning: true })
            return;
        var goal = InScroller(target);
        // Height is followed only as far as the zoom leaves room. A goal.y of 0.8 is cut to 0.5,
        // and at scale 1.5 halved to 0.25; at scale 1 it becomes 0 and the view moves sideways
        // only.
        var y = MathUtil.Clamp(goal.y, -halfHeight, halfHeight);
        if (scaler!.LocalScale.y < 2)
            y *= MathUtil.Max(0, scaler.LocalScale.y - 1);
        var to = new Vector3(-goal.x, -y);
        if (Vector3.Distance(scroller!.LocalPosition, to) < closeEnough)
            HOKU.Debug("Already close enough", HOKU.Topic.NONE);
        else
            easing = Tween.Move(scroller, to, duration, true).With("easeInOutQuad");
    }

    /// <summary>Takes these pages instead of its own, which are destroyed.</summary>
    public void AddSubViews(euViewRow[] rows)
    {
        ResetScroll();
        DestroyPages();
        ReplaceSubViews(rows);
    }

    /// <summary>
    /// Does not destroy the pages that it replaces; AddSubViews does that beforehand.
    /// </summary>
    public void ReplaceSubViews(euViewRow[] rows)
    {
        ResetScroll();
        this.rows = rows;
        foreach (var page in Pages())
        {
            if (!page.view.Exists())
                continue;
            var place = page.view.Transform;
            place.SetParent(scroller, false);
            (place.LocalPosition, place.LocalRotation, place.LocalScale) = (Vector3.zero, Quaternion.identity, Vector3.one);
            page.view.GameObject.Name = page.name;
        }
        InitializeRecursively(parentView, false, null);
    }

    public void DestroySubViews()
    {
        DestroyPages();
        InitializeRecursively(parent, false, null);
    }

    private Tween? easing;

    private Vector3 InScroller(Transform target) => scroller!.InverseTransformPoint(target.Position);

    private void Turn(int way, bool[] begins, bool[] ends)
    {
        // Searches from one unit further on, half the view's width, so that a page already close
        // is passed over: with pages at 0, 2 and 4, a turn right from 0 finds 2, and from 1.5 it
        // finds 4. The flag keeps SimulateScroll from searching again at high speed and sliding
        // past that page.
        speed.x = speedForNextPreviousPageButton.x * way;
        (begins[0], ends[0]) = (FindNextSnapTarget(0, GetPos().x + way, speed.x), false);
        // Without a page that way the speed has to go too, or the view would drift off.
        if (!begins[0])
            speed.x = 0;
    }

    private void DestroyPages()
    {
        foreach (var page in Pages())
        {
            if (!page.view.Exists())
                continue;
            page.view.Transform.SetParent(null);
            Destroy(page.view.GameObject);
        }
        rows = [];
    }

    private IEnumerator DoFocusTowards(Transform target, float zoom, float duration)
    {
        const float quick = 0.9999f, closeEnough = 0.1f;
        if (focusing)
            yield break;
        (focusing, currentZoom) = (true, zoom);
        // Lasts at least the duration, and longer until the scroller is within 0.1 of its goal; it
        // also ends when target or scroller is gone. The goal is worked out anew each time, so a
        // moving target is followed.
        for (var elapsed = 0f; target.Exists() && scroller.Exists(); elapsed += RealTime.DeltaTime)
        {
            var to = -InScroller(target);
            var isThere = Vector3.Distance(scroller.LocalPosition, to) <= closeEnough;
            if (isThere && elapsed >= duration)
                break;
            scaler!.LocalScale = Ease.Towards(scaler.LocalScale, Vector3.one * zoom, quick, RealTime.DeltaTime);
            if (!isThere)
                scroller.LocalPosition = Ease.Towards(scroller.LocalPosition, to, quick, RealTime.DeltaTime);
            yield return null;
        }
        focusing = false;
    }

    /// <summary>The page it rests on, or the two that it lies between.</summary>
    private static ScrollPagePosition FindCurrentViews(float[] points, float pos)
    {
        const float nearBy = 0.02f;
        // With points 0, 2 and 4, position 2.01 rests on page 1, and 2.5 lies between 2 and 1.
        // Before the first point the second number also comes out as -1, so a view pulled beyond
        // either end still counts as resting there.
        for (var i = 0; i < points.Length; i++)
        {
            if (MathF.Abs(points[i] - pos) <= nearBy)
                return new ScrollPagePosition(i, -1);
            if (pos < points[i])
                return new ScrollPagePosition(i, i - 1);
        }
        return new ScrollPagePosition(points.Length - 1, -1);
    }

    private void ShowWhatIsNear(ScrollPagePosition currentRows, ScrollPagePosition currentViews)
    {
        for (var row = 0; row < rows.Length; row++)
            for (var column = 0; column < rows[row].subViews.Length; column++)
                rows[row].subViews[column].view.OrNull()?.EnableRendering(
                    currentRows.Shows(row, renderNeighbor) && currentViews.Shows(column, renderNeighbor));
        // One axis setting off is enough to leave. This is told from the previous pair, because
        // the current one may already name the page ahead.
        if (previousRows.Rests && !currentRows.Rests || previousViews.Rests && !currentViews.Rests)
            TellLeft();
        // Arriving takes both axes: a view that rests across but still moves down has not arrived
        // yet.
        if (currentRows.Rests && currentViews.Rests && !(previousRows.Rests && previousViews.Rests))
            TellArrived(currentRows.MainPage, currentViews.MainPage);
        (previousRows, previousViews) = (currentRows, currentViews);
    }

    private void TellLeft()
    {
        if (PageAt(previousRows.MainPage, previousViews.MainPage) is not { } page)
            return;
        page.onUnfocus?.Invoke();
        var last = ReachableColumns - 1;
        if (previousRows.MainPage == 0 && previousViews.MainPage == 0)
        {
            onLeaveFirstPage?.Invoke(this);
            if (last != 0)
                onEnableLeft?.Invoke(this);
        }
        if (previousViews.MainPage != last)
            return;
        onLeaveLastPage?.Invoke(this);
        if (last != 0)
            onEnableRight?.Invoke(this);
    }

    private void TellArrived(int row, int column)
    {
        if (PageAt(row, column) is not { } page)
            return;
        page.onFocus?.Invoke();
        var last = ReachableColumns - 1;
        if (row == 0 && column == 0)
        {
            onFirstPage?.Invoke(this);
            onDisableLeft?.Invoke(this);
            if (last >= 1)
                onEnableRight?.Invoke(this);
        }
        if (row != 0 || column != last)
            return;
        onLastPage?.Invoke(this);
        onDisableRight?.Invoke(this);
        if (last >= 1)
            onEnableLeft?.Invoke(this);
    }

    /// <summary>
    /// Gives null instead of throwing for negative indices or those past the end.
    /// </summary>
    private SubView? PageAt(int row, int column) => rows.ElementAtOrDefault(row)?.subViews.ElementAtOrDefault(column);

    /// <param name="NextPage">-1 while it rests.</param>
    private readonly record struct ScrollPagePosition(int MainPage, int NextPage)
    {
        public bool Rests => NextPage == -1;

        /// <summary>
        /// Between pages 2 and 1 with one neighbour, pages 0 to 3 are shown; with none, just 1 and
        /// 2. At rest the -1 matches no page.
        /// </summary>
        public bool Shows(int page, int neighbors) =>
            Math.Abs(page - MainPage) <= neighbors || page == NextPage || !Rests && Math.Abs(page - NextPage) <= neighbors;
    }
}
