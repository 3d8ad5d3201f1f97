namespace Engine;

public enum FogMode
{
    /// <summary>From nothing at <see cref="DistanceFog.Start"/> to all at <see cref="DistanceFog.End"/>.</summary>
    Linear = 1,
    Exponential = 2,
    ExponentialSquared = 3,
}

/// <summary>Veils what renderers draw in the world, the more the farther it is from the camera. The interface stays clear.</summary>
public static class DistanceFog
{
    public static bool IsOn { get; set; }

    public static Color Color { get; set; }

    public static FogMode Mode { get; set; }

    /// <summary>For the two exponential modes.</summary>
    public static float Density { get; set; }

    public static float Start { get; set; }

    public static float End { get; set; }

    /// <summary>From 0, clear, to 1.</summary>
    public static float AmountAt(float distance) => Math.Clamp(
        Mode switch
        {
            FogMode.Linear => End == Start ? 0 : (distance - Start) / (End - Start),
            FogMode.Exponential => 1 - MathF.Exp(-Density * distance),
            _ => 1 - MathF.Exp(-(Density * distance) * (Density * distance)),
        }, 0, 1);

    internal static void Reset() =>
        (IsOn, Color, Mode, Density, Start, End) = (false, Color.white, FogMode.ExponentialSquared, 0.01f, 0, 300);
}
