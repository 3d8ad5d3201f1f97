/// <summary>An object that flies to a place.</summary>
public interface IAnimateToTarget
{
    void SetDestroyOnComplete();

    void SetDelaySeconds(float delay);

    /// <summary>
    /// Has to be called before either Animate method; without a target they log an error, do not
    /// move and never call completed.
    /// </summary>
    void SetTarget(Vector3 target);

    void DoNotMoveLocal();

    void ChangeParent(Transform parent);

    /// <summary>
    /// Takes a world position. Call it before animating, since the flight's start is read at that
    /// moment.
    /// </summary>
    void SetPosition(Vector3 position);

    /// <summary>The controls bend the arrival and the departure, as parts of the distance.</summary>
    void AnimateBezierPathFromEndpoints(Vector2 control1, Vector2 control2, float curveTime, Action? completed);

    void AnimateSimplePathFromEndpoints(float curveTime, Action? completed);

    void PauseAndDestroy();
}

/// <inheritdoc cref="IAnimateToTarget"/>
public class AnimateToTarget : Component, IAnimateToTarget
{
    private Vector3 _target;
    private bool _hasTargetSet;
    private bool _destroyOnComplete;
    /// <summary>
    /// Read when a flight starts, like the delay, so later changes do not affect one under way.
    /// </summary>
    private bool _setMoveLocal = true;
    /// <summary>
    /// A flight waits one second unless SetDelaySeconds says otherwise.
    /// </summary>
    private float _delaySeconds = 1;

    public void SetDestroyOnComplete() => _destroyOnComplete = true;

    public void SetDelaySeconds(float delay) => _delaySeconds = delay;

    public void SetTarget(Vector3 target) => (_target, _hasTargetSet) = (target, true);

    /// <summary>Flies through the world even if what it lies on moves.</summary>
    public void DoNotMoveLocal() => _setMoveLocal = false;

    public void ChangeParent(Transform parent) => Transform.SetParent(parent);

    public void SetPosition(Vector3 position) => Transform.Position = position;

    public void AnimateBezierPathFromEndpoints(Vector2 control1, Vector2 control2, float curveTime, Action? completed)
    {
        var start = Transform.Position;
        // Distances without sign: a positive control always bends towards lower x and y, wherever
        // the target lies. From (0, 0) to (10, 4), a control of (0.5, 0.5) gives (-5, -2).
        var (dx, dy) = (MathUtil.Dist(_target.x, start.x), MathUtil.Dist(_target.y, start.y));
        // The second control shapes the departure and the first the arrival, hence the swapped
        // order.
        Fly(curveTime, completed, start, Bend(control2), Bend(control1), _target);

        Vector3 Bend(Vector2 control) => new(start.x - control.x * dx, start.y - control.y * dy, start.z);
    }

    /// <summary>
    /// Doubled end points leave nothing to bend, so the path is a straight line.
    /// </summary>
    public void AnimateSimplePathFromEndpoints(float curveTime, Action? completed) =>
        Fly(curveTime, completed, Transform.Position, Transform.Position, _target, _target);

    public void PauseAndDestroy()
    {
        Tween.PauseAll(GameObject);
        Destroy(GameObject);
    }

    public void SendNoTargetSetError() => HOKU.Error("No target set for AnimateToTarget", HOKU.Topic.MISC);

    /// <summary>
    /// Undoes the registration in Fly; this is where an object leaves the set, not at the end of
    /// its flight.
    /// </summary>
    protected override void OnDestroyed() => LorvaneResults.ActiveAnimateToTargets.Remove(this);

    private void Fly(float curveTime, Action? completed, params Vector3[] points)
    {
        if (!_hasTargetSet)
        {
            SendNoTargetSetError();
            return;
        }
        if (LorvaneResults.Inst.Exists())
            LorvaneResults.ActiveAnimateToTargets.Add(this);
        // The points arrive in world space and are converted once, so the path then moves along
        // with the parent. Without a parent, both spaces are the same.
        if (_setMoveLocal && Transform.Parent is { } parent)
            points = [.. points.Select(parent.InverseTransformPoint)];
        Tween.Along(Transform, new BezierPath(points), curveTime, _setMoveLocal).After(_delaySeconds).Then(() =>
        {
            // Read on arrival, so the flag may still be set during the flight. The destruction is
            // requested before completed runs, so the callback should not count on this object.
            if (_destroyOnComplete)
                Destroy(GameObject);
            completed?.Invoke();
        });
    }
}
