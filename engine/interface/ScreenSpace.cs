using System.Numerics;

namespace Engine;

/// <summary>
/// Leads from pixels of the window to points on rectangles and back. Without a camera, interface and window share their space.
/// </summary>
public static class ScreenSpace
{
    /// <summary>Where the rectangle's plane lies behind a pixel, in the rectangle's own space; false if it doesn't.</summary>
    public static bool TryGetLocalPoint(Transform target, Vector2 pixel, Camera? camera, out Vector2 local) =>
        SightLine.Through(pixel, camera).Meets(target.LocalToWorld, out local, out _);

    public static bool Contains(RectTransform target, Vector2 pixel, Camera? camera) =>
        TryGetLocalPoint(target, pixel, camera, out var local) && target.Rect.Contains(local);

    public static Vector2 FromWorld(Vector3 point, Camera? camera) => camera.Exists() ? (Vector2)camera.WorldToScreen(point) : point;

    /// <summary>The lower left and the upper right corner of something on a canvas, in pixels.</summary>
    public static (Vector2 Low, Vector2 High) CornersOf(RectTransform target)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        target.GetWorldCorners(corners);
        var camera = target.GameObject.GetComponentInParent<Canvas>(true)?.EventCamera;
        return (FromWorld(corners[0], camera), FromWorld(corners[2], camera));
    }
}

/// <summary>The line from the player's eye through a pixel.</summary>
internal readonly struct SightLine(Vector3 origin, Vector3 direction)
{
    private const float FarBefore = -1e5f;

    public static SightLine Through(Vector2 pixel, Camera? camera)
    {
        if (!camera.Exists())
            return new SightLine(new Vector3(pixel.x, pixel.y, FarBefore), Vector3.forward);
        var ray = camera.ScreenRay(pixel);
        return new SightLine(ray.Origin, ray.Direction);
    }

    /// <summary>Cuts the plane of a matrix' first two axes.</summary>
    public bool Meets(in Matrix4x4 plane, out Vector2 local, out float distance)
    {
        var across = new Vector3(plane.M11, plane.M12, plane.M13);
        var upward = new Vector3(plane.M21, plane.M22, plane.M23);
        var start = new Vector3(plane.M41, plane.M42, plane.M43);
        var normal = Vector3.Cross(across, upward);
        var approach = Vector3.Dot(normal, direction);
        (local, distance) = (default, 0);
        if (approach == 0)
            return false;
        distance = Vector3.Dot(normal, start - origin) / approach;
        if (distance < 0)
            return false;
        var way = origin + direction * distance - start;
        float aa = across.sqrMagnitude, bb = upward.sqrMagnitude, ab = Vector3.Dot(across, upward);
        float wa = Vector3.Dot(way, across), wb = Vector3.Dot(way, upward);
        var area = aa * bb - ab * ab;
        local = new Vector2((wa * bb - wb * ab) / area, (wb * aa - wa * ab) / area);
        return true;
    }
}
