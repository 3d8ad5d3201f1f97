/// <inheritdoc/>
public sealed class ScreenSafeAreaGetter(IScreenOrientationGetter orientationGetter) : IScreenSafeAreaGetter
{
    /// <summary>What a rounded corner takes, as a part of the longer side.</summary>
    private const float CornerShare = 0.0244f;

    public static void ScaleRect(ref Rect rect, float scale) => ScaleRect(ref rect, scale, scale);

    /// <summary>
    /// Scales the position along with the size, so the rectangle moves towards or away from the
    /// origin, as a change of resolution needs.
    /// </summary>
    public static void ScaleRect(ref Rect rect, float xScale, float yScale) =>
        rect = new Rect(rect.x * xScale, rect.y * yScale, rect.width * xScale, rect.height * yScale);

    /// <summary>
    /// Screen already answers for the present size and position of the device; the arguments don't
    /// change the result.
    /// </summary>
    public Rect GetScreenSafeArea(int screenWidth, int screenHeight, ScreenOrientation screenOrientation) => Screen.SafeArea;

    public Rect GetSafeArea(SafeAreaMode safeAreaMode)
    {
        float width = Screen.Width, height = Screen.Height;
        if (safeAreaMode == SafeAreaMode.Off)
            return new Rect(0, 0, width, height);
        var held = orientationGetter.Orientation;
        var safe = GetScreenSafeArea(Screen.Width, Screen.Height, held);
        // From here on the four values are widths of the margins, not coordinates.
        float left = safe.x, right = width - safe.xMax, bottom = safe.y, top = height - safe.yMax;
        // A screen without any margin gets no room for corners either.
        if (MathF.Max(MathF.Max(left, right), MathF.Max(bottom, top)) <= float.Epsilon)
            return safe;
        // Only the side of the camera needs room, unless both shall look alike.
        if (!safeAreaMode.HasFlag(SafeAreaMode.Buffer))
        {
            top = held == ScreenOrientation.PortraitUpsideDown ? 0 : top;
            right = held == ScreenOrientation.LandscapeLeft ? 0 : right;
            left = held == ScreenOrientation.LandscapeRight ? 0 : left;
        }
        // Upside down, the camera is at the bottom, so that margin stays even if the home button
        // doesn't count.
        if (held != ScreenOrientation.PortraitUpsideDown && !safeAreaMode.HasFlag(SafeAreaMode.HomeButton))
            bottom = 0;
        var corner = safeAreaMode.HasFlag(SafeAreaMode.Corners) ? MathF.Max(width, height) * CornerShare : 0;
        // The larger of margin and corner counts on each side, not their sum. Held LandscapeLeft
        // at 2000 x 1000 with margins of 80 left and right and 40 below, CornersAndEdges gives a
        // corner of 48.8 and a rectangle from 80 to 1951.2 across and 48.8 to 951.2 upwards.
        return Rect.MinMax(MathF.Max(left, corner), MathF.Max(bottom, corner), width - MathF.Max(right, corner), height - MathF.Max(top, corner));
    }
}
