/*
 * Runs a round wipe by changing the colour and edge of a material on the first Graphic found in
 * the object or its children. OnCreated swaps in a material of its own and starts DoWipe, which
 * goes through the waits, moves the radius between 0 and 1 through Show, sets done and, if wanted,
 * destroys the object. OnFirstStep supplies the corner scale and lets the wipe proceed, and
 * OnDestroyed puts the former material back.
 */
using System.Collections;

/// <summary>A round wipe over the whole screen that runs by itself from the moment it is created, in real time.</summary>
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
    private Material? origMat;
    private Material? mat;

    protected override void OnCreated()
    {
        graphic = GetComponentInChildren<Graphic>(true);
        if (graphic != null)
        {
            origMat = graphic.Material;
            // The wipe changes a copy, so others that use the same material keep their look.
            graphic.Material = mat = MaterialUtil.Clone(origMat) ?? new Material(Effect.Iris);
        }
        UpdateMgr.Inst.StartSequence(GameObject, DoWipe(), SequenceType.RealTime);
    }

    protected override void OnFirstStep()
    {
        // Relates the half diagonal to that of a square with the longer side: 1 for a square,
        // about 0.81 for 1600 by 900.
        if (Transform is RectTransform { Size: { x: > 0, y: > 0 } size })
            cornerScale = size.magnitude / (MathF.Max(size.x, size.y) * MathF.Sqrt(2));
        started = true;
    }

    protected override void OnDestroyed()
    {
        if (graphic.Exists())
            graphic.Material = origMat;
        if (mat.Exists())
            Destroy(mat);
    }

    private IEnumerator DoWipe()
    {
        // Leaves the creator a frame to set the public fields before they are read.
        yield return null;
        (done, radius) = (false, 1);
        yield return Seconds(waitBeforeVisible);
        var (from, to) = type == IrisType.TransitionIn ? (0f, 1f) : (1f, 0f);
        Show(from);
        graphic?.Enabled = true;
        while (!started || wait)
            yield return null;
        yield return Seconds(waitBefore);
        yield return Frames(waitBeforeFrames);
        for (var passed = 0f; passed < duration; passed += RealTime.DeltaTime)
        {
            Show(Maths.Lerp(from, to, passed / duration));
            yield return null;
        }
        // The loop ends before the full duration is drawn, so the end is set exactly; a duration
        // of 0 skips the loop and lands here.
        Show(to);
        // Set before the closing waits, so watchers can go on while the object still stands.
        done = true;
        yield return Seconds(waitAfter);
        yield return Frames(waitAfterFrames);
        if (destroyOnComplete)
            Destroy(GameObject);
    }

    private static IEnumerator Seconds(float seconds)
    {
        for (var passed = 0f; passed < seconds; passed += RealTime.DeltaTime)
            yield return null;
    }

    private static IEnumerator Frames(float frames)
    {
        // A fraction rounds up: 1.5 waits two frames.
        for (var passed = 0; passed < frames; passed++)
            yield return null;
    }

    /// <summary>The colour thins out while the hole grows, so that its last edge doesn't pop away.</summary>
    private void Show(float newRadius)
    {
        radius = newRadius;
        if (mat == null)
            return;
        // At radius 0.25 the power is 0.125, which leaves 0.875 of the alpha.
        mat.Color = color.WithAlpha(color.a * (1 - MathF.Pow(radius, 1.5f)));
        mat.SetVector("_Edge", new Vector4(1 - radius * cornerScale, softness, 0, 0));
    }
}
