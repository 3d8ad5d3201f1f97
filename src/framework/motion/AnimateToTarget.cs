/// <summary>An object that flies to a place.</summary>
public interface IAnimateToTarget
{
    void SetDestroyOnComplete();

    void SetDelaySeconds(float delay);

    void SetTarget(Vector3 target);

    void DoNotMoveLocal();

    void ChangeParent(Transform parent);

    void SetPosition(Vector3 position);

    void AnimateBezierPathFromEndpoints(Vector3 control1, Vector3 control2, float curveTime, Action? completed);

    void AnimateSimplePathFromEndpoints(float curveTime, Action? completed);

    void PauseAndDestroy();
}

[NotBuilt]
public partial class AnimateToTarget : Component, IAnimateToTarget
{
    public void SetDestroyOnComplete()
    {
    }

    public void SetDelaySeconds(float delay)
    {
    }

    public void SetTarget(Vector3 target)
    {
    }

    public void DoNotMoveLocal()
    {
    }

    public void ChangeParent(Transform parent)
    {
    }

    public void SetPosition(Vector3 position)
    {
    }

    public void AnimateBezierPathFromEndpoints(Vector3 control1, Vector3 control2, float curveTime, Action? completed) =>
        completed?.Invoke();
    public void AnimateSimplePathFromEndpoints(float curveTime, Action? completed) => completed?.Invoke();

    public void PauseAndDestroy()
    {
    }
}
