namespace Engine;

/// <summary>The drawn area of the window, in pixels.</summary>
public static class Screen
{
    public static int Width => Host.Current?.Window.Width ?? 1280;

    public static int Height => Host.Current?.Window.Height ?? 720;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Pixels to the inch.</summary>
    public static float Density => Host.Current?.Window.Density ?? 160;

    /// <summary>What no notch, rounded corner or home bar covers.</summary>
    public static Rect SafeArea => Host.Current?.Window.SafeArea ?? new Rect(0, 0, Width, Height);
}
