namespace Engine;

/// <summary>How a device is held; its camera is at the top while it stands upright.</summary>
public enum ScreenOrientation
{
    Unknown = 0,
    Portrait = 1,
    PortraitUpsideDown = 2,
    LandscapeLeft = 3,
    LandscapeRight = 4,
}

/// <summary>The drawn area of the window, in pixels.</summary>
public static class Screen
{
    public static int Width => Host.Current?.Window.Width ?? 1280;

    public static int Height => Host.Current?.Window.Height ?? 720;

    /// <summary>Spares the graphics card what a dense display asks for; see <see cref="IWindow.MostLines"/>. It counts from the next frame on.</summary>
    public static void LimitLines(int most) => Host.Current?.Window.MostLines = most;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Pixels to the inch.</summary>
    public static float Density => Host.Current?.Window.Density ?? 160;

    /// <summary>A window lies on its side, or stands.</summary>
    public static ScreenOrientation Orientation => Width >= Height ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;

    /// <summary>What no notch, rounded corner or home bar covers.</summary>
    public static Rect SafeArea => Host.Current?.Window.SafeArea ?? new Rect(0, 0, Width, Height);
}
