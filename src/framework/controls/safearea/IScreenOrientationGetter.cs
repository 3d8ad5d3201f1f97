/// <summary>How the device is held.</summary>
public interface IScreenOrientationGetter
{
    ScreenOrientation Orientation { get; }
}
