/*
 * Holds the scroll and zoom state and moves the view step by step. AfterChildInitialized builds
 * two frames, scaler for the zoom and scroller within it for the position, and PlaceNotches works
 * out where columns and rows begin. Under fingers, Scroll and Zoom drive the state; without them
 * OnStep lets the speed fade, and SimulateScroll leads each axis back from beyond an end or on to
 * its snap target. SetPosition writes the result and GetPos reads it back, so the scroller itself
 * holds the position between steps.
 */
namespace Jorn.V1_0;

/// <summary>
/// Pages in rows that slide under one finger and grow between two. It comes to rest on a page. Positions are those of the pages' upper left
/// corner, in its own space, where it is 2 wide and 2 high; they grow to the right and down.
/// </summary>
public partial class euScrollView : euView
{
    private const float AlmostWhole = 0.999f;
    /// <summary>
    /// Below this zoom the view still snaps to pages and the no-zoom locks hold, so a slight pinch
    /// does not set it free.
    /// </summary>
    private const float UnzoomedUpTo = 1.1f;

    public euViewRow[] rows = [];
    public bool lockHorizontal;
    public bool lockVertical;
    public bool lockHorizontalWhenNoZoom;
    public bool lockVerticalWhenNoZoom;
    public bool stopAtEdges;

    /// <summary>So many pages beside the current one stay in sight.</summary>
    public int renderNeighbor;

    /// <summary>The part of its speed that it loses in a second.</summary>
    public float dumper = 0.98f;

    /// <summary>Comes to rest on pages only.</summary>
    public bool snap = true;
    public Vector3 speedForNextPreviousPageButton = new(4, 4);
    public bool enableZoom = true;
    public float minZoom = 1;
    public float maxZoom = 1.5f;

    /// <summary>So many columns can be reached; -1 for all.</summary>
    public int maxColumn = -1;

    /// <summary>How far it can be pulled beyond its ends.</summary>
    public float excessPlayAroundEdges = 0.5f;

    /// <summary>
    /// Index 0 is across, 1 is down. Set while a turn by button is under way; Scroll clears it, so
    /// a finger overrides the turn.
    /// </summary>
    private readonly bool[] previousPage = new bool[2];
    private readonly bool[] nextPage = new bool[2];
    private Transform? scroller;
    private Transform? scaler;
    private Vector3 speed;
    private Vector3 snapTarget;
    /// <summary>
    /// The position last written, from which a no-zoom lock eases to 0.
    /// </summary>
    private Vector2 locked;
    private float[] notches = [];
    private float[] rowNotches = [];
    private float currentZoom = 1;
    private float zoomBase = 100;
    private int scrollEaseFrames;
    private Vector3 scrollEaseLost;

    /// <summary>The last page that can be reached, as a position.</summary>
    public Vector3 maxScroll => notches.Length == 0 || rowNotches.Length == 0
        ? Vector3.zero
        : new Vector3(notches[maxColumn > 0 && maxColumn < notches.Length ? maxColumn - 1 : ^1], rowNotches[^1]);

    private bool IsZoomed => currentZoom >= UnzoomedUpTo;

    public Transform? GetScroller() => scroller;

    public float GetZoom() => currentZoom;

    /// <summary>
    /// The scroller goes left as the position grows, hence the turned sign of x; SetPosition does
    /// the reverse.
    /// </summary>
    public Vector3 GetPos()
    {
        if (scroller.Exists())
            return new Vector3(-scroller.LocalPosition.x, scroller.LocalPosition.y);
        Log.Error("scroller is null", this);
        return Vector3.zero;
    }

    public virtual int GetRowCount() => rows.Length;

    public virtual int GetColumnCount() => rows.Length > 0 ? rows[0].subViews.Length : 0;

    public virtual float GetNotch(int index) => NotchAt(notches, index, $"Notch array out of bound: {index}");

    public virtual float GetRowNotch(int index) => NotchAt(rowNotches, index, "RowNotch array out of bound");

    public float GetScaleAllowance() => MathUtil.Max(0, currentZoom - 1) * 0.5f;

    /// <summary>How far a page that was made larger may be moved beyond an end.</summary>
    public Vector3 GetEdgeAllowance(bool atEnd, float scaleAllowance)
    {
        // Needs a page in both the first and the last row; a page without a view gets no
        // allowance.
        if ((atEnd ? rows[^1].subViews[^1] : rows[0].subViews[0]).view is not { } page || !page.Exists())
            return Vector3.zero;
        // At zoom 1.5 the scale allowance is 0.25. A page as wide as the view keeps all of it; one
        // of half the width has 0.5 free, which takes away 0.5 * 0.5 and leaves 0.
        var free = Vector2.one - page.size.GetNormalized(this);
        var allowance = Vector2.one * scaleAllowance - free * (currentZoom - 1);
        return Vector2.Max(Vector2.zero, allowance);
    }

    public Vector3 CullPosition(Vector3 pos) => new(_CullPosition(pos.x, maxScroll.x), _CullPosition(pos.y, maxScroll.y));

    public float _CullPosition(float pos, float maxScroll)
    {
        // With the default play at zoom 1 and the last page at 4, positions from -0.5 to 4.5 are
        // let through.
        var play = stopAtEdges ? 0 : excessPlayAroundEdges * MathUtil.Max(1, currentZoom);
        return MathUtil.Clamp(pos, -play, maxScroll + play);
    }

    public void SetPosition(Vector3 pos)
    {
        locked = new Vector2(
            Lock(pos.x, locked.x, lockHorizontal, lockHorizontalWhenNoZoom), Lock(pos.y, locked.y, lockVertical, lockVerticalWhenNoZoom));
        scroller.OrNull()?.LocalPosition = new Vector3(-locked.x, locked.y);

        float Lock(float wanted, float last, bool always, bool whenNoZoom) =>
            whenNoZoom && !IsZoomed ? Ease.Towards(last, 0, 0.98f) : always ? 0 : wanted;
    }

    /// <summary>Follows a finger by so much, reluctantly beyond the ends.</summary>
    public void Scroll(Vector3 delta)
    {
        const float reluctance = 0.4f;
        if (currentZoom > 0)
            delta /= currentZoom;
        var (pos, max, allowance) = (GetPos(), maxScroll, GetScaleAllowance());
        var (start, end) = (GetEdgeAllowance(false, allowance), GetEdgeAllowance(true, allowance));
        for (var axis = 0; axis < 2; axis++)
        {
            if (pos[axis] < -start[axis] || pos[axis] > max[axis] + end[axis])
                delta[axis] *= reluctance;
            previousPage[axis] = nextPage[axis] = false;
        }
        var target = CullPosition(pos + delta + scrollEaseLost);
        scrollEaseLost = Vector3.zero;
        // Half of what is due is held back in each of these calls. Without zoom, a way of 0.8 with
        // the finger then at rest leads over four calls to 0.4, 0.6, 0.7 and 0.75, and the fifth
        // adds the last 0.05.
        if (scrollEaseFrames >= 1)
        {
            scrollEaseFrames--;
            scrollEaseLost = (target - pos) / 2;
            target -= scrollEaseLost;
        }
        SetPosition(target);
        // Averaged with the speed before, so that one uneven frame does not decide the throw: from
        // rest, a way of 0.1 at a Delta of 0.02 gives 2.5.
        speed = (speed + delta / Clock.Delta) / 2;
        SetNextSnapTarget(target);
    }

    public void Zoom(float diff)
    {
        // With zoomBase 800 and the default limits, fingers 80 further apart add 0.1 * 1.5 / 1, so
        // zoom 1 becomes 1.15.
        currentZoom = MathUtil.Clamp(currentZoom + diff / zoomBase * maxZoom / minZoom, minZoom, maxZoom);
        scaler.OrNull()?.LocalScale = Ease.Towards(scaler!.LocalScale, Vector3.one * currentZoom, AlmostWhole);
    }

    protected override void Layout(bool forEditor)
    {
        base.Layout(forEditor);
        zoomBase = MathUtil.Max(width, height);
    }

    protected override void AfterChildInitialized(bool forEditor)
    {
        // The frames are made once; a later initialisation only places the notches again and goes
        // back to the start.
        if (!forEditor && !scaler.Exists())
        {
            scaler = MakeFrame("scaler", Transform);
            scroller = MakeFrame("scroller", scaler);
            foreach (var page in Pages())
                page.view.OrNull()?.Transform.SetParent(scroller, false);
        }
        PlaceNotches();
        scroller.OrNull()?.LocalPosition = Vector3.zero;
    }

    protected override void OnStep()
    {
        if (GetColumnCount() == 0 || !isRenderingEnabled || focusing)
            return;
        var pos = GetPos();
        if (!IsManipulating())
        {
            speed = Ease.Towards(speed, Vector3.zero, dumper);
            var allowance = GetScaleAllowance();
            var (start, end, max) = (GetEdgeAllowance(false, allowance), GetEdgeAllowance(true, allowance), maxScroll);
            for (var axis = 0; axis < 2; axis++)
                (pos[axis], speed[axis]) = SimulateScroll(
                    axis, pos[axis] + speed[axis] * Clock.Delta, speed[axis], max[axis], allowance, start[axis], end[axis]);
            speed.z = 0;
        }
        // Runs under a finger too, so that locks go on easing and pages hear when they come and
        // go.
        pos = CullPosition(pos);
        SetPosition(pos);
        ShowWhatIsNear(FindCurrentViews(rowNotches, pos.y), FindCurrentViews(notches, pos.x));
    }

    /// <summary>Where an axis goes by itself: back from beyond an end, or on to the page that it is to rest on.</summary>
    private (float Pos, float Speed) SimulateScroll(int axis, float p, float v, float max, float allowance, float startEdge, float endEdge)
    {
        const float nearBy = 0.05f, arrived = 0.01f;
        if (p < -startEdge || p > max + endEdge)
        {
            var edge = p < -startEdge ? -startEdge : max + endEdge;
            var distance = MathF.Abs(p - edge);
            // Close to the edge the speed shrinks with the distance: at 0.02 it is multiplied by
            // 0.2. What is left is kept only if it leads back inside.
            if (distance < nearBy)
                v *= distance / nearBy * 0.5f;
            v = p < edge ? MathUtil.Max(v, 0) : MathUtil.Min(v, 0);
            return (Ease.Towards(p, edge, 0.99f), v);
        }
        if (!snap || IsZoomed)
            return (p, v);
        // A fast throw chooses its target anew as it passes pages. During a turn by button the
        // target is left alone, or the view could run on past the page asked for.
        if (MathF.Abs(v) > 3 && !previousPage[axis] && !nextPage[axis])
            FindNextSnapTarget(axis, p, v);
        var target = snapTarget[axis];
        if (MathF.Abs(p - target) is < nearBy and var rest)
            v *= rest / nearBy;
        if (nextPage[axis] && p > target - arrived)
            (nextPage[axis], v) = (false, 0);
        else if (previousPage[axis] && p < target + arrived)
            previousPage[axis] = false;
        // Slow and within the allowance it may stay where it is, at zoom 1.08 up to 0.04 beside
        // the page; at zoom 1 the allowance is 0.
        return (MathF.Abs(p - target) > allowance || MathF.Abs(v) > 1.5f ? Ease.Towards(p, target, 0.8f) : p, v);
    }

    /// <summary>The nearest notch in the direction of the speed, or -1.</summary>
    private static int _FindTarget(float pos, float speed, float[] notches)
    {
        const float margin = 0.01f;
        // With notches 0, 2 and 4 and position 2.3, speed 4 finds 4, speed -4 finds 2, and speed 0
        // finds the nearest, 2. At position 4 with speed 4 nothing is left and -1 stays. Of two
        // equally near, the first wins.
        var best = -1;
        for (var i = 0; i < notches.Length; i++)
            if (!(speed > 0.1f && notches[i] <= pos + margin) && !(speed < -margin && notches[i] >= pos - margin)
                && (best < 0 || MathF.Abs(notches[i] - pos) < MathF.Abs(notches[best] - pos)))
                best = i;
        return best;
    }

    private bool FindNextSnapTarget(int axis, float pos, float speed)
    {
        var along = axis == 0 ? notches : rowNotches;
        var found = _FindTarget(pos, speed, along);
        // If none is found, the former target stays in force.
        if (found >= 0)
            snapTarget[axis] = along[found];
        return found >= 0;
    }

    private void SetNextSnapTarget(Vector3 pos)
    {
        for (var axis = 0; axis < 2; axis++)
            FindNextSnapTarget(axis, pos[axis], speed[axis]);
    }

    private float NotchAt(float[] along, int index, string complaint)
    {
        if ((uint)index < (uint)along.Length)
            return along[index];
        Log.Error(complaint, this);
        return 0;
    }

    /// <summary>Each page begins where the one before it ends; the last ones end with the view.</summary>
    private void PlaceNotches()
    {
        (notches, rowNotches) = ([], []);
        if (GetColumnCount() == 0)
            return;
        var sum = 0f;
        // Columns follow the widths in the first row. The spread runs Next over them at once and
        // in order, so sum is the whole width afterwards.
        notches = [.. rows[0].subViews.Select(page => Next(SizeOf(page).x))];
        // Three full pages begin at 0, 2 and 4, and the sum 6 puts the last at 6 - 2 + 1 - 1 = 4.
        // Three of half width begin at 0, 1 and 2, and the sum 3 moves the last to 3 - 2 + 1 - 0.5
        // = 1.5. A lone page stays at 0.
        if (notches.Length > 1)
            notches[^1] = sum - 2 + 1 - rows[0].subViews[0].view!.size.width.GetNormalized(this);
        sum = 0;
        // Rows go by the height of their first page; an empty row takes no room.
        rowNotches = [.. rows.Select(row => Next(row.subViews.Length > 0 ? SizeOf(row.subViews[0]).y : 0))];
        if (rowNotches.Length > 1)
            rowNotches[^1] = sum - 2;

        float Next(float length) => (sum += 2 * length) - 2 * length;

        static Vector2 SizeOf(SubView page) =>
            page.view is { } view && view.Exists() && view.parentView is { } around ? view.size.GetNormalized(around) : Vector2.zero;
    }

    private static Transform MakeFrame(string name, Transform above)
    {
        var frame = new GameObject(name).Transform;
        frame.SetParent(above, false);
        return frame;
    }

    private IEnumerable<SubView> Pages() => rows.SelectMany(static row => row.subViews);

    [Serializable]
    public class SubView
    {
        public string name = "";
        public euView? view;

        [NotStored]
        public Action? onFocus;

        [NotStored]
        public Action? onUnfocus;
    }

    [Serializable]
    public class euViewRow
    {
        public SubView[] subViews = [];
    }
}
