/*
 * Changes the colour of an image over time, with one coroutine at a time. ShowFX and HideFX both
 * go through Begin, which stops the running effect first, so that two never write the colour in
 * turn. Pulse goes on until it is stopped or the image is gone; FadeOut ends by itself.
 */
using System.Collections;

/// <summary>Lets a picture pulse between two colours, or fades it out.</summary>
public class ImageColorOscFX : Component
{
    [OptionalReference]
    public Image? image;
    public Color color1 = Color.white;
    public Color color2 = Color.white.WithAlpha(0);

    /// <summary>From one colour to the other.</summary>
    public int oscPerSec = 1;

    private CoroutineHandle? fxCoro;

    public void ShowFX() => Begin(Pulse());

    public void HideFX() => Begin(FadeOut());

    protected override void OnCreated() => image = image.OrNull() ?? GetComponent<Image>();

    protected override void OnDisabled() => fxCoro = null;

    private void Begin(IEnumerator effect)
    {
        fxCoro?.StopIncludingAllWaitHandles();
        fxCoro = UpdateMgr.Inst.StartSequence(GameObject, effect);
    }

    private IEnumerator Pulse()
    {
        // The colours swap after each pass. With oscPerSec at 2 a pass takes half a second, there
        // and back a whole one; values below 1 count as 1.
        for (var (from, to) = (color1, color2); image.Exists(); (from, to) = (to, from))
            for (var t = 0f; t < 1 && image.Exists(); t += Clock.Delta * Math.Max(oscPerSec, 1))
            {
                image.Color = Color.Lerp(from, to, Interpolator.SlowToSlow(t));
                yield return null;
            }
    }

    private IEnumerator FadeOut()
    {
        if (!image.Exists())
            yield break;
        // Starts from the colour that a stopped pulse left, so nothing jumps.
        var from = image.Color;
        for (var t = 0f; t < 1 && image.Exists(); t += Clock.Delta)
        {
            image.Color = Color.Lerp(from, from.WithAlpha(0), Interpolator.SlowToLinear(t));
            yield return null;
        }
        // The loop ends without drawing t = 1, so the last colour is set here.
        image.OrNull()?.Color = from.WithAlpha(0);
        fxCoro = null;
    }
}
