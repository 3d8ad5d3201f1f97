using System.Collections;

/// <summary>A round wipe over the whole screen that runs by itself, in real time, from the moment it is created.</summary>
public class Iris : Component
{
    public enum IrisType
    {
        /// <summary>Opens the picture.</summary>
        TransitionIn,
        TransitionOut,
    }

    public IrisType type;
    public Color color = Color.black;
    public float softness = 1f / 512;
    public float duration = 1;
    public float waitBefore;
    public float waitAfter;
    public float waitBeforeVisible;
    public float waitBeforeFrames;
    public float waitAfterFrames;
    public bool destroyOnComplete = true;

    /// <summary>Holds the wipe back.</summary>
    public bool wait;

    [NotStored]
    public bool done;

    private float radius;
    private float cornerScale = 1;
    private bool started;
    private Graphic? graphic;
    private Material? mat;

    protected override void OnCreated()
    {
        graphic = GetComponentInChildren<Graphic>(true);
        if (graphic.Exists())
            mat = graphic.OwnMaterial();
        Locator.Inst.GetRequiredService<IUpdateMgrService>().StartSequence(GameObject, Wipe(), SequenceType.RealTime);
    }

    protected override void OnFirstStep()
    {
        if (Transform is RectTransform rectangle)
        {
            var (w, h) = (rectangle.Rect.width, rectangle.Rect.height);
            cornerScale = MathF.Sqrt(w * w + h * h) / MathF.Sqrt(2 * MathF.Max(w, h) * MathF.Max(w, h));
        }
        started = true;
    }

    private IEnumerator Wipe()
    {
        yield return null;
        done = false;
        yield return waitBeforeVisible;
        var (from, to) = type == IrisType.TransitionIn ? (0f, 1f) : (1f, 0f);
        Show(from);
        if (graphic.Exists())
            graphic.Enabled = true;
        while (!started || wait)
            yield return null;
        yield return waitBefore;
        for (var frames = 0; frames < waitBeforeFrames; frames++)
            yield return null;
        for (var elapsed = 0f; elapsed < duration; elapsed += RealTime.DeltaTime)
        {
            Show(MathUtil.Lerp(from, to, elapsed / duration));
            yield return null;
        }
        Show(to);
        done = true;
        yield return waitAfter;
        for (var frames = 0; frames < waitAfterFrames; frames++)
            yield return null;
        if (destroyOnComplete)
            Destroy(GameObject);
    }

    private void Show(float r)
    {
        radius = r;
        if (!mat.Exists())
            return;
        mat.Color = color.WithAlpha(color.a * (1 - MathF.Pow(radius, 1.5f)));
        mat.SetVector("_Edge", new Vector4(1 - radius * cornerScale, softness, 0, 0));
    }
}
