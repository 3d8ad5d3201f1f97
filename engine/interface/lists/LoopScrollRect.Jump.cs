/*
 * Moves the list to a row by holding one pending jump, which StepJump advances each late step
 * until its time is up and EndJump settles the place and calls back.
 */
namespace Engine;

public abstract partial class LoopScrollRect
{
    private Jump? jump;

    private sealed record Jump(float From, int Row, float ViewPoint, float RowPoint, float Seconds, Action? Done)
    {
        public float Time { get; set; }
    }

    protected override bool IsGliding => jump != null;

    /// <summary>
    /// Brings a point of a row (0 its start, 1 its end) to a point of the view. With a time it glides there, easing in and out.
    /// </summary>
    public void JumpToRow(int row, float viewPoint = 0, float rowPoint = 0, float seconds = 0, Action? done = null)
    {
        if (Count == 0 || !Content.Exists())
            return;
        StopMovement();
        jump = new Jump(Scrolled, Math.Clamp(row, 0, Count - 1), viewPoint, rowPoint, seconds, done);
        if (seconds <= 0)
            StepJump();
    }

    public override void OnBeginDrag(PointerEvent data)
    {
        // A drag drops the jump without calling its Done.
        jump = null;
        base.OnBeginDrag(data);
    }

    private void StepJump()
    {
        if (jump is not { } now)
            return;
        now.Time += Clock.RealDelta;
        if (now.Time < now.Seconds)
        {
            Scrolled = float.Lerp(now.From, Target(now), (1 - MathF.Cos(now.Time / now.Seconds * MathF.PI)) / 2);
            return;
        }
        EndJump(now);
    }

    private void EndJump(Jump now)
    {
        // Cleared before Done runs, so that the callback can start another jump.
        jump = null;
        Fill(() => Target(now));
        now.Done?.Invoke();
    }

    /// <summary>
    /// Worked out anew on each step, since measured rows shift the starts. Start 500, size 100,
    /// view 300 and both points 0.5 give 500 + 50 - 150 = 400.
    /// </summary>
    private float Target(Jump to) => Reachable(rows.StartOf(to.Row) + rows.SizeOf(to.Row) * to.RowPoint - ViewLength * to.ViewPoint);
}
