/*
 * Draws progress by changing the size of a bar inside its parent rectangle. SetProgressDirect
 * draws at once, while SetProgressAnim starts Run, which calls SetProgress each frame until the
 * target is reached. Both first call EnsureReset, which finds the bar's transform; without it
 * SetProgress does nothing. Run keeps the target in curProgress and, when done, in oldProgress,
 * where the next run starts.
 */
using System.Collections;

/// <summary>A bar from 0 to 1 that lies in its parent rectangle. It jumps to a value, or runs there with a gleam.</summary>
public class GenericProgressMeterUIController : Component
{
    private const float Nothing = 0.0001f;
    private const float AlwaysEmpty = -1;

    public RectTransform? progressBarParentRectTran;
    public GameObject? progressBarGo;

    [OptionalReference]
    public GameObject? glowTipGo;

    [OptionalReference]
    public GameObject? glowBarFaintGo;
    public Color disabledMeterColor = Color.white;
    public Color activeMeterColor = Color.white;
    public bool needGlowTip;
    public float fullRight;
    public float left;

    /// <summary>A share that shows even at 0; −1 keeps the bar empty.</summary>
    public float progressMin;

    [NotStored]
    public float TargetProgress;

    [NotStored]
    public bool DebugInput;

    private float curProgress = -1;
    private float curAnimationCharge = -1;
    private float oldProgress;
    private RectTransform? progressBarTran;

    public void Reset()
    {
        // Also sets both margins to 0, so values given to fullRight and left before this do not
        // last.
        progressBarTran = progressBarGo.OrNull()?.RectTransform;
        progressBarGo.OrNull()?.SetActive(false);
        fullRight = left = curProgress = oldProgress = TargetProgress = 0;
    }

    public float GetCurProgress() => curProgress;

    public void SetProgress(float progress)
    {
        if (!progressBarParentRectTran.Exists() || !progressBarTran.Exists())
            return;
        var width = progressBarParentRectTran.Rect.width;
        // Squeezes progress into what progressMin leaves over. With progressMin 0.25, progress 0
        // gives 0.25 / 1.25 = 0.2, 0.5 gives 0.6 and 1 gives 1. The case of −1 also avoids a
        // division by zero.
        var part = progressMin == AlwaysEmpty ? 0 : Math.Clamp((progressMin + progress) / (progressMin + 1), 0, 1);
        // The size is negative because it tells how much narrower the bar is than a stretched
        // parent. With width 200, both margins 0 and part 0.25 it is −150, which leaves 50.
        progressBarTran.SizeDelta = new Vector2(-(width + (fullRight - width) * part) - left, progressBarTran.SizeDelta.y);
        progressBarTran.AnchoredPosition = new Vector2(left, progressBarTran.AnchoredPosition.y);
        progressBarGo!.SetActive(true);
    }

    public void SetProgressDirect(float progress)
    {
        EnsureReset();
        progressBarGo.OrNull()?.SetActive(progress > Nothing);
        if (progress != curProgress)
            SetProgress(progress);
    }

    public void SetProgressAnim(float progress, float delay)
    {
        EnsureReset();
        if (progress <= Nothing)
            progressBarGo.OrNull()?.SetActive(false);
        else if (progress != curProgress)
            UpdateMgr.Inst.StartSequence(GameObject, Run(progress, delay));
    }

    public void EnableMeterFX(bool isOn)
    {
        glowTipGo.OrNull()?.SetActive(isOn);
        glowBarFaintGo.OrNull()?.SetActive(isOn);
    }

    protected override void OnStep()
    {
        // A negative target counts as none.
        if (DebugInput && TargetProgress >= 0 && TargetProgress != curProgress)
            SetProgressAnim(TargetProgress, 0);
    }

    private void EnsureReset()
    {
        if (!progressBarTran.Exists())
            Reset();
    }

    /// <summary>Faster and faster, so that it arrives after a second.</summary>
    private IEnumerator Run(float progress, float delay)
    {
        if (delay > 0)
            yield return delay;
        yield return null;
        // The bar may have been destroyed during the waits above.
        if (!progressBarTran.Exists())
            yield break;
        progressBarGo!.SetActive(true);
        yield return null;
        curProgress = progress;
        if (needGlowTip)
            EnableMeterFX(true);
        curAnimationCharge = oldProgress;
        for (var time = 0f; curAnimationCharge != curProgress; time += Clock.Delta)
        {
            yield return null;
            // Each frame covers a share of the remaining way, and that share is the time run so
            // far. From 0 to 1 in steps of 0.1 seconds it gives 0, 0.1, 0.28. From one second on
            // it takes the target itself, which the exact comparison in the loop needs to end.
            curAnimationCharge = time >= 1 ? curProgress : curAnimationCharge + (curProgress - curAnimationCharge) * time;
            SetProgress(curAnimationCharge);
        }
        oldProgress = curProgress;
        EnableMeterFX(false);
    }
}
