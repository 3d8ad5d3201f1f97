/*
 * Blends the graphics that are showing from startColor to endColor or back, one step a frame. A
 * tween call stops the fade held in blendCoro, sets the direction and runs Fade as a coroutine,
 * while the SetColor methods jump to either end. Both ways share the position in blend, and
 * fadedOut remembers what Fade has disabled.
 */
using System.Collections;

namespace Jorn.V1_1;

/// <summary>Fades graphics between two colours, and switches them off while nothing of them can be seen.</summary>
public class TweenColor : Component
{
    private const float maxPracticallyInvisibleAlpha = 0.01f;

    public Color startColor = Color.white;
    public Color endColor = Color.white.WithAlpha(0);
    public Interpolator blend = new(1, Interpolator.SlopeType.Slow, Interpolator.SlopeType.Slow, 0);
    public Graphic[] graphics = [];
    public EventCallback onStart = new();

    /// <summary>Those that a fade has switched off come back with the next one.</summary>
    private readonly HashSet<Graphic> fadedOut = [];
    private CoroutineHandle? blendCoro;

    public void NormalTween() => blendCoro = Blend(false);

    public void ReverseTween() => blendCoro = Blend(true);

    public CoroutineHandle? WaitForNormalTween() => Blend(false);

    public CoroutineHandle? WaitForReverseTween() => Blend(true);

    public void SetColorToOrig() => Set(0);

    public void SetColorToTarget() => Set(1);

    protected override void OnFirstStep()
    {
        // Init comes first because a listener of onStart may begin a tween at once.
        blend.Init();
        onStart.Invoke();
    }

    private CoroutineHandle? Blend(bool reverse)
    {
        Stop();
        blend.SetReverse(reverse);
        // Chosen once for the whole fade, so a graphic activated later doesn't join it. With none
        // to fade, no coroutine starts and the caller gets null.
        var shown = Shown();
        return shown.Length == 0 ? null : UpdateMgr.Inst.StartSequence(GameObject, Fade(shown, reverse));
    }

    private IEnumerator Fade(Graphic[] shown, bool reverse)
    {
        while (!(reverse ? blend.AtStart : blend.AtEnd) && shown.Any(static graphic => graphic.Exists()))
        {
            // Advanced once per frame, outside the loop, so that the number of graphics doesn't
            // change the speed.
            var color = blend.Advance(Clock.Delta, startColor, endColor);
            foreach (var graphic in shown)
                if (graphic.Exists())
                {
                    (graphic.Color, graphic.Enabled) = (color, color.a > maxPracticallyInvisibleAlpha);
                    if (graphic.Enabled)
                        fadedOut.Remove(graphic);
                    else
                        fadedOut.Add(graphic);
                }
            yield return null;
        }
    }

    private void Set(float percent)
    {
        Stop();
        blend.t = percent;
        foreach (var graphic in Shown())
            graphic.Color = blend.Advance(0, startColor, endColor);
    }

    private void Stop()
    {
        blendCoro?.StopIncludingAllWaitHandles();
        blendCoro = null;
    }

    /// <summary>
    /// A graphic that Fade disabled no longer counts as active and enabled, so without fadedOut the
    /// next fade would miss it.
    /// </summary>
    private Graphic[] Shown() => [.. graphics.Where(graphic => graphic.Exists() && (graphic.IsActiveAndEnabled || fadedOut.Contains(graphic) && graphic.GameObject.ActiveInHierarchy))];
}
