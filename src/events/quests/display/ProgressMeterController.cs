using System.Collections;
using System.Globalization;

/// <summary>A bar with how much of a goal is reached, at once or while one looks.</summary>
public class ProgressMeterController : Component
{
    private const string DrumRoll = "SFX_bongo";

    public RectTransform? progressBarParentRectTran;
    public GameObject? progressBarGo;

    [OptionalReference]
    public GameObject? glowTipGo;

    [OptionalReference]
    public GameObject? glowBarFaintGo;

    [OptionalReference]
    public Label? status;
    public Label? statusTmpro;
    public bool showStatus = true;

    [OptionalReference]
    public GameObject? goToButton;

    /// <summary>How long an animation runs. The bar itself moves in its first second.</summary>
    public float progressBarTime = 1;

    [NotStored]
    public bool isAnimatingProgress;

    protected CoroutineHandle? _animationHandle;
    private RectTransform? progressBarTran;

    private Label? Words => statusTmpro.OrNull() ?? status.OrNull();

    public virtual void Activate(int target, bool shouldShowGoTo)
    {
        GameObject.SetActive(true);
        ResetMeter(target);
        GoToButtonActive(shouldShowGoTo);
    }

    public virtual void Activate(QuestDisplaySnapshot snapshot, bool shouldShowGoTo, bool offline) => Activate(snapshot.target, shouldShowGoTo);

    public virtual CoroutineHandle AnimateProgressBar(int toVal, int targetVal, int fromVal, bool playSFX, bool showText) =>
        _animationHandle = UpdateMgr.Inst.StartSequence(GameObject, DoAnimateProgressBar(toVal, targetVal, fromVal, playSFX, showText));

    public void StopAnimating() => _animationHandle?.Stop();

    public virtual void SetProgress(float progress)
    {
        LookUpBar();
        if (!progressBarTran.Exists() || !progressBarParentRectTran.Exists())
            return;
        progressBarTran.GameObject.SetActive(true);
        Fill(progressBarTran, progress);
    }

    public virtual void ResetMeter(int targetVal)
    {
        SetProgress(0);
        SetText(0, targetVal);
    }

    public virtual bool PlayerCompletedClubProgress() => false;

    public void SetText(int counterVal, int targetVal) => SetText(string.Format(CultureInfo.CurrentCulture, "{0:N0}/{1:N0}", counterVal, targetVal));

    public void SetText(string text)
    {
        if (Words is not { } words)
            return;
        words.GameObject.SetActive(showStatus);
        if (showStatus)
            words.Text = text;
    }

    public void SetProgressAndText(int current, int target, bool capCurrentToMax = true, string? overrideText = null)
    {
        if (target <= 0)
        {
            HOKU.Error("SetProgressAndText called with target <= 0! target = {info1}", HOKU.Topic.MISC, target.ToString(CultureInfo.InvariantCulture));
            ResetMeter(0);
            return;
        }
        SetProgress((float)Math.Clamp(current, 0, target) / target);
        if (string.IsNullOrEmpty(overrideText))
            SetText(capCurrentToMax ? Math.Min(current, target) : current, target);
        else
            SetText(overrideText);
    }

    public void DisableStatus()
    {
        showStatus = false;
        status.OrNull()?.GameObject.SetActive(false);
        statusTmpro.OrNull()?.GameObject.SetActive(false);
    }

    public void EnableMeterFX(bool enable)
    {
        if (!glowTipGo.Exists() || !glowBarFaintGo.Exists())
            return;
        glowTipGo.SetActive(enable);
        glowBarFaintGo.SetActive(enable);
    }

    public void GoToButtonActive(bool active) => goToButton.OrNull()?.SetActive(active);

    protected virtual IEnumerator DoAnimateProgressBar(int toVal, int targetVal, int fromVal, bool playSFX, bool showText)
    {
        if (targetVal == 0)
            yield break;
        isAnimatingProgress = true;
        toVal = Math.Min(toVal, targetVal);
        var (from, to) = ((float)fromVal / targetVal, (float)toVal / targetVal);
        EnableMeterFX(true);
        playSFX &= toVal != 0;
        if (playSFX)
            StartDrumRoll();
        for (var elapsed = 0f; toVal != 0 && elapsed < progressBarTime; elapsed += Clock.Delta)
        {
            var share = from + MathUtil.Clamp01(elapsed) * (to - from);
            SetProgress(share);
            if (showText)
                SetText((int)MathF.Round(share * targetVal), targetVal);
            yield return null;
        }
        SetProgress(to);
        if (showText)
            SetText(toVal, targetVal);
        yield return null;
        EnableMeterFX(false);
        if (playSFX)
            EndDrumRoll();
        isAnimatingProgress = false;
    }

    protected static void StartDrumRoll() => Jukebox.InstNoCreate?.PlaySFX(DrumRoll);

    protected static void EndDrumRoll()
    {
        Jukebox.InstNoCreate?.FadeOutSFX(DrumRoll, 0);
        Jukebox.InstNoCreate?.PlaySFX("SFX_bongo_end");
    }

    /// <summary>The fill lies over the whole bar and is shortened by what is missing, at its right end.</summary>
    protected void Fill(RectTransform fill, float progress)
    {
        var missing = (1 - MathUtil.Clamp01(progress)) * (progressBarParentRectTran.OrNull()?.Rect.width ?? 0);
        fill.SizeDelta = new Vector2(-missing, fill.SizeDelta.y);
        fill.AnchoredPosition = new Vector2(-fill.Pivot.x * missing, fill.AnchoredPosition.y);
    }

    protected override void OnFirstStep() => LookUpBar();

    /// <summary>A bar that nobody has set yet is empty.</summary>
    private void LookUpBar()
    {
        if (progressBarTran.Exists() || !progressBarGo.Exists())
            return;
        progressBarTran = progressBarGo.RectTransform;
        progressBarGo.SetActive(false);
    }
}
