/*
 * Splits a signal into low, high or band output, one sample at a time; Tune must come before the
 * first Next, since a scale of zero gives silence.
 */
namespace Studio.Sounds;

internal enum FilterKind
{
    Low,
    High,
    Band,
}

/// <summary>A second-order filter whose cutoff may move while it runs.</summary>
internal sealed class Filter(FilterKind kind, double resonance)
{
    private double first, second, slope, damping, scale;

    public void Tune(double hertz)
    {
        // Held to 0.45 of the rate, 19845 Hz, because the tangent grows without bound towards half
        // the rate.
        slope = Math.Tan(Math.PI * Math.Min(hertz, Sound.Rate * 0.45) / Sound.Rate);
        damping = 1 / resonance;
        scale = 1 / (1 + slope * (slope + damping));
    }

    public double Next(double input)
    {
        var high = (input - first * (slope + damping) - second) * scale;
        var band = high * slope + first;
        var low = band * slope + second;
        first = high * slope + band;
        second = band * slope + low;
        return kind switch
        {
            FilterKind.Low => low,
            FilterKind.High => high,
            _ => band * damping,
        };
    }
}
