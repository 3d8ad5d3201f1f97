namespace Studio.Sounds;

/// <summary>How loud a note is as it begins, lasts and fades.</summary>
internal static class Envelope
{
    /// <summary>A decay ends at a thousandth: e to the power of -6.9.</summary>
    public const double Fall = 6.9;

    private const double LastPart = 0.1;
    private const double LastPartOfInstrument = 0.5;

    public static double At(Layer layer, double seconds)
    {
        if (seconds < layer.Attack)
            return seconds / layer.Attack;
        var fading = seconds - layer.Attack - layer.Hold;
        if (fading <= 0)
            return 1;
        var left = 1 - fading / layer.Decay;
        // A recorded instrument dies away by itself and is only brought to an end.
        return Instrument.Exists(layer.Shape)
            ? Math.Clamp(left / LastPartOfInstrument, 0, 1)
            : Math.Exp(-Fall * (1 - left)) * Math.Clamp(left / LastPart, 0, 1);
    }
}
