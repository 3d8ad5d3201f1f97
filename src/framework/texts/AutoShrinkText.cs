/*
 * Finds the greatest scale between two limits at which a label's text still fits, by trying scales
 * and measuring the label after each. AutoFitText is the way in; it runs on enabling, whenever the
 * label's vertices are dirtied, and in each late step. It first compares text, scale, limits and
 * rectangle with those of the last fit and leaves if nothing changed, which keeps the frequent
 * calls cheap. While enabled it holds the label's own best fit off, and disabling puts that back.
 */
namespace Jorn.V1_1;

/// <summary>
/// Scales the label beside it down until its text fits. The size of the letters stays as it is, so outlines shrink with them.
/// </summary>
public class AutoShrinkText : RectContentsScaler
{
    private const int ExtraSteps = 3;

    /// <summary>
    /// Clamped to 0 to 100 on enabling. At 0 there is no search: text too large for maxScale gets
    /// minScale.
    /// </summary>
    public int refinement = 12;

    /// <summary>Takes the range from the label's own smallest and greatest size.</summary>
    public bool getValuesFromBestFit = true;
    /// <summary>
    /// Both limits are overwritten from the label's sizes while getValuesFromBestFit is on.
    /// </summary>
    public float maxScale = 1;
    public float minScale = 0.1f;

    /// <summary>Above 0, the scale stays; for those who change a text often in a row.</summary>
    [NotStored]
    public int disableAutoFitting;

    private Label? text;
    private bool isCurrentlyAutoFitting;
    private float fontSize;
    private float textMinSize;
    private float textMaxSize;
    private OriginalBestFitCache? originalBestFitCachedValue;
    /// <summary>
    /// Null means that the next call has to fit, whatever the values are.
    /// </summary>
    private LastBestFitCache? alreadyAutoFit;

    public static Rect GetWorldspaceRect(RectTransform rectangle) => IgnoreSafeZone.GetWorldspaceRect(rectangle);

    public static bool ApproximatelyEqual(Rect a, Rect b) =>
        Near(a.x, b.x) && Near(a.y, b.y) && Near(a.width, b.width) && Near(a.height, b.height);

    public bool IsNotActiveInHierarchy() => !GameObject.ActiveInHierarchy;

    /// <summary>
    /// Height always counts, width only for a label that doesn't wrap, since wrapping turns surplus
    /// width into height.
    /// </summary>
    public bool IsTextTooLarge() => text.Exists()
        && (text.Area.height < text.PreferredHeight || !text.Wraps && text.Area.width < text.PreferredWidth);

    /// <summary>The labels' own way to fit would work against this one.</summary>
    public void EnsureBestFitIsOffForNonDynamicFonts()
    {
        if (!text.Exists())
            return;
        // Only the first call records the setting. A second record would be taken after the line
        // below and restore false.
        originalBestFitCachedValue ??= new OriginalBestFitCache(text);
        text.BestFit = false;
    }

    public void AutoFitText()
    {
        if (!ProcessShouldRunAutoFitText() || maxScale <= 0.00001f)
            return;
        // Changing the scale can dirty the vertices, which calls AutoFitText again; the flag stops
        // that inner call. The finally clears it, or one exception would end fitting for good.
        isCurrentlyAutoFitting = true;
        try
        {
            SetApproximateBestScale();
        }
        finally
        {
            isCurrentlyAutoFitting = false;
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!text.Exists())
            text = GetComponent<Label>();
        refinement = Math.Clamp(refinement, 0, 100);
        EnsureBestFitIsOffForNonDynamicFonts();
        text?.VerticesDirtied += AutoFitText;
        AutoFitText();
    }

    /// <summary>A rectangle that was given another size is heard of here.</summary>
    protected override void OnLateStep() => AutoFitText();

    protected override void OnDisabled()
    {
        text?.VerticesDirtied -= AutoFitText;
        scale = maxScale;
        originalBestFitCachedValue?.RestoreBestFit();
        originalBestFitCachedValue = null;
        alreadyAutoFit = null;
        base.OnDisabled();
    }

    protected override void OnDestroyed()
    {
        scale = 1;
        base.OnDestroyed();
    }

    /// <summary>
    /// The tolerance grows with the numbers: near 1000 it is about 0.001. The tiny second term
    /// serves values around zero.
    /// </summary>
    private static bool Near(float a, float b) =>
        MathF.Abs(a - b) <= MathF.Max(0.000001f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), float.Epsilon * 8);

    private bool ProcessShouldRunAutoFitText()
    {
        if (isCurrentlyAutoFitting || disableAutoFitting > 0 || !this.Exists() || IsNotActiveInHierarchy())
            return false;
        // Has to come before the comparison, so that a changed font size shows up as changed
        // limits.
        UpdateMinAndMaxScaleFromFont();
        return alreadyAutoFit is not { } last || last.text != text.OrNull()?.Text || last.scale != scale || last.minScale != minScale
            || last.maxScale != maxScale || !ApproximatelyEqual(last.rect, GetWorldspaceRect(GameObject.RectTransform));
    }

    private void UpdateMinAndMaxScaleFromFont()
    {
        if (!getValuesFromBestFit || !text.Exists())
            return;
        // Without a greatest size the font size serves, which makes maxScale 1.
        var greatest = text.MaxSize > 0 ? text.MaxSize : text.FontSize;
        // Letters of 40 with sizes from 10 to 60 give scales from 0.25 to 1.5. Limits are derived
        // again only when one of the sizes changed.
        if (fontSize != text.FontSize || textMinSize != text.MinSize || textMaxSize != greatest)
        {
            (fontSize, textMinSize, textMaxSize) = (text.FontSize, text.MinSize, greatest);
            (minScale, maxScale) = (textMinSize / fontSize, textMaxSize / fontSize);
        }
        (minScale, maxScale) = (Math.Clamp(minScale, 0.01f, 1e9f), Math.Clamp(maxScale, 0.01f, 1e9f));
        if (maxScale < minScale)
            (minScale, maxScale) = (maxScale, minScale);
    }

    private void SetApproximateBestScale()
    {
        // The greatest scale is tried first, so text that fits there needs no search.
        scale = maxScale;
        if (IsActiveAndEnabled && GameObject.RectTransform.Size.y > 0 && IsTextTooLarge())
        {
            // If the text is too large even here, this scale stays and the text overflows.
            scale = minScale;
            if (refinement >= 1 && !IsTextTooLarge())
                Search();
        }
        // Stored last, with the scale that was reached, or the next call would see a difference
        // and fit again.
        alreadyAutoFit = new LastBestFitCache(GetWorldspaceRect(GameObject.RectTransform), text.OrNull()?.Text, scale, minScale, maxScale);
    }

    /// <summary>Goes up while the text fits and down while it doesn't, in ever smaller steps, and ends where it fits.</summary>
    private void Search()
    {
        float part = 0.5f, step = 0.5f;
        var wasTooLarge = false;
        for (var i = 0; i < refinement + ExtraSteps; i++)
        {
            scale = minScale + (maxScale - minScale) * part;
            var isTooLarge = IsTextTooLarge();
            // A changed answer turns the direction and halves the step.
            if (isTooLarge != wasTooLarge)
                step *= -0.5f;
            wasTooLarge = isTooLarge;
            // The step is a share of part, not an amount. If 0.5 fits, 0.75 is next; if that is
            // too large, the step becomes -0.25 and part 0.5625.
            part *= 1 + step;
            // With a refinement of 12, the twelfth try is the first that may end the search, and
            // up to three more follow while the text is too large.
            if (i >= refinement - 1 && !isTooLarge)
                return;
        }
    }

    public sealed class OriginalBestFitCache(Label textComponent)
    {
        /// <summary>
        /// Read when the object is made, so it must be made before best fit is turned off.
        /// </summary>
        public bool resizeTextForBestFit { get; } = textComponent.BestFit;

        public Label textComponent { get; } = textComponent;

        public void RestoreBestFit()
        {
            if (textComponent.Exists())
                textComponent.BestFit = resizeTextForBestFit;
        }
    }

    public readonly record struct LastBestFitCache(Rect rect, string? text, float scale, float minScale, float maxScale);
}
