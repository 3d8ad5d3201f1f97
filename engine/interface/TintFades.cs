/*
 * Moves the tint of graphics over time without making their shapes anew: FadeTint starts a fade or
 * sets the colour at once, and Run writes the mixed colours in the animation stage and drops what
 * is finished or destroyed.
 */
namespace Engine;

/// <summary>Tints on their way to another colour, in real time.</summary>
public static class TintFades
{
    private readonly record struct Fade(Graphic Graphic, Color From, Color To, double Start, float Seconds);

    private static readonly List<Fade> Running = [];

    public static void FadeTint(this Graphic graphic, Color to, float seconds)
    {
        // A graphic has one fade at most; the new one starts from the tint reached so far.
        Running.RemoveAll(fade => fade.Graphic == graphic);
        if (seconds > 0 && graphic.Tint != to && graphic.IsActiveAndEnabled)
            Running.Add(new Fade(graphic, graphic.Tint, to, Clock.RealTime, seconds));
        else
            graphic.Tint = to;
    }

    internal static void Run()
    {
        // Backwards, so that RemoveAt shifts only entries already visited.
        for (var i = Running.Count - 1; i >= 0; i--)
        {
            var fade = Running[i];
            var share = (float)((Clock.RealTime - fade.Start) / fade.Seconds);
            fade.Graphic.Tint = Color.Lerp(fade.From, fade.To, share);
            if (share >= 1 || fade.Graphic.IsDestroyed)
                Running.RemoveAt(i);
        }
    }

    internal static void Reset() => Running.Clear();
}
