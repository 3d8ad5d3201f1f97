using System.Collections;

/// <summary>Moves an object along a curve.</summary>
[NotBuilt]
public partial class BezierPathController : Component
{
    public float speed1;
    public float factor1;

    public bool CanSkip { get; set; }

    public IEnumerator Move(Transform target, Vector3 startPos, Vector3 ctrlPoint1, Vector3 ctrlPoint2, Vector3 endPos, float speed,
        float factor, Action? completedCallback, Action? nearCompletion, float nearCompletionPerc)
    {
        completedCallback?.Invoke();
        return Array.Empty<object>().GetEnumerator();
    }
}
