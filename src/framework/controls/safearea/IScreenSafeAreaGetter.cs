/// <summary>The part of the screen that no notch or rounded corner covers, in pixels.</summary>
public interface IScreenSafeAreaGetter
{
    Rect GetSafeArea(SafeAreaMode safeAreaMode);
}

[Flags]
public enum SafeAreaMode
{
    Off = 0,
    Notch = 1,
    Corners = 2,
    HomeButton = 4,
    Buffer = 8,
    CornersAndNotch = Corners | Notch,
    Edges = HomeButton | Notch,
    CornersAndEdges = Corners | Edges,
    Conservative = CornersAndEdges | Buffer,
}
