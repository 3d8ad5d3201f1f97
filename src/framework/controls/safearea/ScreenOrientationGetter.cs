/// <summary>Remembers the last time that the device lay on its side.</summary>
public sealed class ScreenOrientationGetter : Component, IScreenOrientationGetter, IDisposable
{
    /// <summary>
    /// Lets Dispose be called after the object has already gone, and more than once.
    /// </summary>
    private bool alreadyDestroyed;
    /// <summary>
    /// Holds the enum's default until the device has been seen on its side.
    /// </summary>
    private ScreenOrientation screenOrientation;

    public ScreenOrientation Orientation => screenOrientation;

    public static ScreenOrientationGetter Create()
    {
        var holder = new GameObject(nameof(ScreenOrientationGetter));
        SceneHelper.Immortalize(holder);
        return holder.AddComponent<ScreenOrientationGetter>();
    }

    public static ScreenOrientation GetScreenOrientationConfiguration() => Screen.Orientation;

    public void Dispose()
    {
        if (!alreadyDestroyed)
            Destroy(GameObject);
    }

    protected override void OnCreated() => Look();

    protected override void OnStep() => Look();

    protected override void OnDestroyed() => alreadyDestroyed = true;

    private void Look()
    {
        // Upright positions are passed over, so turning the device upright keeps the last side. It
        // is looked at in every step, since nothing here is told of a turn.
        if (Screen.Orientation is ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight)
            screenOrientation = Screen.Orientation;
    }
}
