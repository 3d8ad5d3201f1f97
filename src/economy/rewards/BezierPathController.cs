using System.Collections;

/// <summary>Flies objects along curves, faster and faster.</summary>
public class BezierPathController : Component
{
    private const int SkipFactor = 100;

    public float speed1 = 2;
    public float factor1 = 0.1f;

    /// <summary>For the way out; callers choose the pair that they want.</summary>
    public float speed2 = 2;
    public float factor2 = 0.1f;

    private bool isSkipping;

    /// <summary>Any touch or key ends the flights.</summary>
    public bool CanSkip { get; set; }

    public static Vector3 Bezier2(Vector3 s, Vector3 p, Vector3 e, float t) => new QuadraticBezier(s, p, e).ValueAt(t);

    /// <summary>Leads from the first point to the last; those between bend the way.</summary>
    public static Vector3 Bezier3(Vector3 x, Vector3 y, Vector3 z, Vector3 w, float t) => new CubicBezier(x, y, z, w).ValueAt(t);

    /// <summary>Both ends may move meanwhile. When the flying object is gone, nobody is told of an arrival.</summary>
    public IEnumerator Move(Transform target, Transform startPos, Vector3 ctrlPoint1, Vector3 ctrlPoint2, Transform endPos, float speed,
        float factor, Action? completedCallback, Action? nearCompletion, float nearCompletionPerc)
    {
        var (progress, isNear) = (0f, false);
        for (var frame = 0; progress < 1; frame++)
        {
            if (!target.Exists())
                yield break;
            Place(progress);
            progress += Clock.Delta * (speed + Clock.Delta * frame * factor);
            if (isSkipping)
                progress *= SkipFactor;
            if (!isNear && progress > nearCompletionPerc)
            {
                isNear = true;
                nearCompletion?.Invoke();
            }
            yield return null;
        }
        if (target.Exists())
            Place(1);
        isSkipping = false;
        completedCallback?.Invoke();

        void Place(float t) => target.Position = Bezier3(startPos.Position, ctrlPoint1, ctrlPoint2, endPos.Position, t);
    }

    protected override void OnStep()
    {
        if (CanSkip && Input.AnyDown)
            isSkipping = true;
    }
}
