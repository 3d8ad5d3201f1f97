/*
 * Shows the outcome of a test in a panel, and lets the graphics of an object pulse between their
 * own colours and red. The runner's static events lead to ShowFeedback, which opens the panel and
 * closes it again at once if somebody listens to OnFeedbackShown. Hiding the panel sets the time
 * at which the highlight ends, and HighlightTestFailureObject checks that time while it runs. The
 * handlers are added in the first step and must be removed on destruction, or the runner would
 * keep calling a destroyed panel.
 */
using System.Collections;

namespace Brontal.Quorrel;

/// <summary>Tells how a test ended, and can let what it failed on glow red.</summary>
public class QuorrelUserFeedback : OverlayPanel
{
    private const float HighlightSeconds = 10;

    [Stored("_feedbackMessageText")]
    private Label? feedbackMessageText;

    [Stored("_errorColor")]
    private Color errorColor;

    [Stored("_defaultColor")]
    private Color defaultColor;

    /// <summary>
    /// Compared with Clock.RealTime. It starts at 0, which counts as over.
    /// </summary>
    private double endHighlightTime;

    /// <summary>The message, and whether it tells of a failure. Who listens shows it instead of the panel.</summary>
    public static event Action<string, bool>? OnFeedbackShown;

    /// <summary>
    /// A negative end time means that the highlight has no end.
    /// </summary>
    private bool IsHighlightActive => endHighlightTime < 0 || endHighlightTime > Clock.RealTime;

    public static string GetErrorMessage(QuorrelTest test, QuorrelCommand? failedCommand) => $"Test \"{test.Name}\" failed : \n";

    public void DoOnTestFailure(QuorrelTest test, QuorrelCommand? failedCommand) => ShowFeedback(GetErrorMessage(test, failedCommand), true);

    public void DoOnTestSuccess(QuorrelTest test) => ShowFeedback($"Quorrel test \"{test.Name}\" completed successfully.", false);

    public void ShowFeedback(string message, bool isError)
    {
        feedbackMessageText!.Text = message;
        feedbackMessageText.Color = isError ? errorColor : defaultColor;
        IsVisible = true;
        if (OnFeedbackShown == null)
            return;
        OnFeedbackShown(message, isError);
        // Also calls OnHidden, so the highlight's ten seconds start now rather than when the user
        // closes the panel.
        Dismiss();
    }

    /// <summary>
    /// Has to be stepped once a frame and run to its end: the colours are put back only after the
    /// loops.
    /// </summary>
    public IEnumerator HighlightTestFailureObject(GameObject? target)
    {
        if (!target.Exists())
            yield break;
        // The starting colours are kept because each step is worked out from them, not from the
        // last result.
        var colors = target.GetComponentsInChildren<Graphic>().ToDictionary(static graphic => graphic, static graphic => graphic.Color);
        while (target.Exists() && colors.Count > 0 && IsHighlightActive)
        {
            // The step is in seconds, so turning red takes about a second and turning back
            // another. Both loops check time and target again each frame, to stop midway if need
            // be.
            for (var t = 0f; t <= 1 && IsHighlightActive && target.Exists(); t += Clock.RealDelta)
            {
                SetHighlightColors(colors, t);
                yield return null;
            }
            for (var t = 1f; t >= 0 && IsHighlightActive && target.Exists(); t -= Clock.RealDelta)
            {
                SetHighlightColors(colors, t);
                yield return null;
            }
        }
        foreach (var (graphic, color) in colors)
            graphic.Color = color;
    }

    /// <summary>Moves each colour towards red, from 0 to 1.</summary>
    public static void SetHighlightColors(Dictionary<Graphic, Color> origColors, float t)
    {
        t = Math.Clamp(t, 0, 1);
        // Halfway, (0.2, 0.8, 0.4) becomes (0.6, 0.4, 0.2); at 1 it is pure red. Alpha comes from
        // the graphic as it is now, so a fade that is under way goes on.
        foreach (var (graphic, color) in origColors)
            graphic.Color = new Color(color.r + t * (1 - color.r), color.g - t * color.g, color.b - t * color.b, graphic.Color.a);
    }

    protected override void OnFirstStep()
    {
        base.OnFirstStep();
        QuorrelTestRunner.OnTestFailure += DoOnTestFailure;
        QuorrelTestRunner.OnTestSuccess += DoOnTestSuccess;
    }

    protected override void OnDestroyed()
    {
        QuorrelTestRunner.OnTestFailure -= DoOnTestFailure;
        QuorrelTestRunner.OnTestSuccess -= DoOnTestSuccess;
    }

    protected override void OnHidden() => endHighlightTime = Clock.RealTime + HighlightSeconds;
}
