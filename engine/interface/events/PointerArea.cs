namespace Engine;

/// <summary>
/// Lets an object of the world take touches, within a box or the opaque part of a picture. What stands before it there, interface or
/// world, takes them first. Other components of the object hear the usual pointer events.
/// </summary>
public class PointerArea : Component, IPointerDownHandler, IPointerUpHandler
{
    private static readonly List<PointerArea> Active = [];
    private PointerEvent? holding;

    /// <summary>In the object's own space; taken from the picture where it is empty.</summary>
    [Stored("box")]
    public Rect Box { get; set; }

    /// <summary>Only where this picture, drawn around the object's origin, is opaque.</summary>
    [Stored("picture")]
    public Sprite? Picture { get; set; }

    public event Action<PointerEvent>? Pressed;

    /// <summary>Each frame from the press to the release.</summary>
    public event Action<PointerEvent>? Held;

    /// <summary>Tells whether the pointer is still over the object.</summary>
    public event Action<PointerEvent, bool>? Released;

    public virtual bool Contains(Vector2 point)
    {
        if (Box.width > 0 && !Box.Contains(point))
            return false;
        return !Picture.Exists() || PictureHit.AlphaAt(Picture, point * Picture.PixelsPerUnit + Picture.Pivot * Picture.PixelSize) > 0.1f;
    }

    void IPointerDownHandler.OnPointerDown(PointerEvent data)
    {
        holding = data;
        Pressed?.Invoke(data);
    }

    void IPointerUpHandler.OnPointerUp(PointerEvent data) =>
        Release(data.Hit.GameObject.Exists() && data.Hit.GameObject.Transform.IsChildOf(Transform));

    protected internal override void OnEnabled() => Active.Add(this);

    protected internal override void OnDisabled()
    {
        Active.Remove(this);
        Release(false);
    }

    protected internal override void OnStep()
    {
        if (holding != null)
            Held?.Invoke(holding);
    }

    /// <summary>How far a camera sees under a pixel before an object of the world takes the touch.</summary>
    public static float NearestTo(Vector2 pixel, Camera camera)
    {
        var nearest = float.MaxValue;
        foreach (var area in Active)
            if (camera.Shows(area.GameObject.Layer)
                && SightLine.Through(pixel, camera).Meets(area.Transform.LocalToWorld, out var local, out var distance) && area.Contains(local))
                nearest = MathF.Min(nearest, distance);
        return nearest;
    }

    internal static void Reset() => Active.Clear();

    internal static void RaycastAll(Vector2 pixel, List<RaycastResult> results)
    {
        for (var i = 0; i < Active.Count; i++)
        {
            var area = Active[i];
            if (CameraFor(area.GameObject.Layer) is not { } camera
                || !SightLine.Through(pixel, camera).Meets(area.Transform.LocalToWorld, out var local, out var distance)
                || !area.Contains(local))
                continue;
            var renderer = area.GetComponentInChildren<Renderer>();
            results.Add(new RaycastResult
            {
                GameObject = area.GameObject,
                Camera = camera,
                Distance = distance,
                Index = results.Count,
                Depth = -1,
                Tier = new Tier(false, SortingLayers.ValueOf(renderer?.SortingLayer ?? "Default"), renderer?.SortingOrder ?? 0),
            });
        }
    }

    /// <summary>The last camera to draw a layer shows it on top.</summary>
    private static Camera? CameraFor(int layer)
    {
        var cameras = Camera.All;
        for (var i = cameras.Count - 1; i >= 0; i--)
            if (cameras[i].Shows(layer))
                return cameras[i];
        return null;
    }

    private void Release(bool over)
    {
        if (holding is not { } data)
            return;
        holding = null;
        Released?.Invoke(data, over);
    }
}
