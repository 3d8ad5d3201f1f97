/// <summary>Where objects of the world and of the interface lie on the window, so that things can fly from one to the other.</summary>
internal static class WindowPlace
{
    private static readonly Vector2 SmallestInterface = new(1280, 720);

    /// <summary>Pixels for one unit of the interface, as its screens measure.</summary>
    public static float UnitSize => MathUtil.Min(Screen.Width / SmallestInterface.x, Screen.Height / SmallestInterface.y);

    /// <summary>Whether the object lies on the window itself, before all cameras.</summary>
    public static bool IsFlat(Transform target) => CanvasOf(target) is { } canvas && canvas.Root.Mode != CanvasMode.World && canvas.EventCamera == null;

    /// <summary>In pixels. Objects outside of the interface are seen through the camera given.</summary>
    public static Vector3 Of(Transform target, Camera? camera)
    {
        if (IsFlat(target))
            return target.Position;
        camera = CanvasOf(target)?.EventCamera ?? camera;
        return camera.Exists() ? camera.WorldToScreen(target.Position) : target.Position;
    }

    /// <summary>Where a thing has to lie to be seen over another, whatever canvases they belong to.</summary>
    public static Vector3 Over(Transform thing, Transform target)
    {
        var pixel = Of(target, Camera.Main);
        return !IsFlat(thing) && (CanvasOf(thing)?.EventCamera ?? Camera.Main) is { } camera
            ? camera.ScreenToWorld(pixel with { z = camera.WorldToScreen(thing.Position).z })
            : pixel with { z = thing.Position.z };
    }

    private static Canvas? CanvasOf(Transform target) => target.GameObject.GetComponentInParent<Canvas>(true);
}
