/// <summary>How the device is held.</summary>
[GameService]
public interface IScreenOrientationGetter
{
    ScreenOrientation Orientation { get; }
}
