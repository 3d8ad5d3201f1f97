/*
 * Flies a point along a curve to the event's counter, or to a target set beforehand. AnimateToHUD
 * settles the target, waits out the delay and asks PrepareFlight for the movement, which then runs
 * as a sequence of its own. Both callbacks are handed to the mover, but if the preparation fails,
 * completed is called at once, so that the caller doesn't wait for a flight that never starts.
 */
using System.Collections;

/// <summary>A point that flies from the star that gave it to the event's counter.</summary>
public class HideNSeekResultsUIAnim : Component
{
    private const float NearCompletion = 0.85f;

    /// <summary>How far the way bends, in units of the world.</summary>
    public float xCurve1 = -0.7f;
    public float yCurve1;
    public float xOffSet;
    public float yOffSet = 150;
    public float zOffSet;

    /// <summary>How far apart several begin.</summary>
    public float xyIncrement = 60;
    public float zIncrement = 80;
    public string[] sfx = [];

    private Transform? _animationTarget;
    /// <summary>
    /// Kept apart from the target itself: one that was set but has since gone makes the flight fail
    /// instead of falling back on the counter.
    /// </summary>
    private bool _hasTargetSet;

    /// <summary>Takes the place of the event's counter.</summary>
    public void SetTarget(Transform target) => (_animationTarget, _hasTargetSet) = (target, true);

    /// <param name="index">From 1.</param>
    public void SetPosition(int index)
    {
        // With the defaults, index 1 shifts by (0, 150, 0) and index 3 by (120, 270, 160). The
        // shift adds to the present position, so a second call moves the point further.
        var (step, deep) = (xyIncrement * (index - 1), zIncrement * (index - 1));
        Transform.LocalPosition += new Vector3(xOffSet + step, yOffSet + step, zOffSet + deep);
    }

    public void PlaySFX()
    {
        if (sfx.Length > 0)
            Services.Of<IJukeboxWrapper>().PlaySFX(sfx[Chance.Range(0, sfx.Length)], 1);
    }

    public void AnimateToHUD(float delay, Action completed, Action nearCompletion)
    {
        UpdateMgr.Inst.StartSequence(DoAnimateToHUD());

        IEnumerator DoAnimateToHUD()
        {
            if (!_hasTargetSet)
                _animationTarget = HudBottomController.Inst.OrNull()?.eventCounter.OrNull()?.Transform;
            yield return delay;
            if (PrepareFlight(completed, nearCompletion) is { } flight)
                yield return UpdateMgr.Inst.StartSequence(GetComponent<BezierPathController>()!.GameObject, flight);
        }
    }

    /// <summary>
    /// A method of its own because an iterator can't yield inside a try that has a catch. Null
    /// tells the caller that there is no flight.
    /// </summary>
    private IEnumerator? PrepareFlight(Action completed, Action nearCompletion)
    {
        try
        {
            var mover = GetComponent<BezierPathController>()!;
            var target = _animationTarget.OrNull() ?? throw new InvalidOperationException("Nothing to fly to");
            mover.CanSkip = false;
            var bend = Transform.Position + new Vector3(xCurve1, yCurve1, 0);
            return mover.Move(Transform, Transform, bend, bend, target, mover.speed1, mover.factor1, completed, nearCompletion, NearCompletion);
        }
        catch (Exception exception)
        {
            completed();
            HOKU.Error("Exception in DoAnimateToHUD", HOKU.Topic.SEASONAL_EVENT, exception);
            return null;
        }
    }
}
