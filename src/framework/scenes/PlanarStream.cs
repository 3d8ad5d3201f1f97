/// <summary>What the main camera sees of a plane that faces it; the camera is asked once a frame.</summary>
public static class PlanarStream
{
    private static int lastUpdateCacheFrameCount = -1;
    private static Ray s_bottomLeftWorldRay;
    private static Ray s_bottomRightWorldRay;
    private static Ray s_topLeftWorldRay;
    private static Ray s_topRightWorldRay;

    public static Bounds GetWorldBoundsOfScreen(Vector3 pointInPlane)
    {
        CacheUpdateValues();
        // The plane is the one where z equals pointInPlane.z; the point's x and y have no
        // influence.
        return Bounds.Around(
        [
            Meet(s_bottomLeftWorldRay, pointInPlane), Meet(s_bottomRightWorldRay, pointInPlane),
            Meet(s_topLeftWorldRay, pointInPlane), Meet(s_topRightWorldRay, pointInPlane),
        ]);
    }

    public static void CacheUpdateValues()
    {
        if (lastUpdateCacheFrameCount == Clock.Frame)
            return;
        // Noted before the camera is looked for: if there is none, the rays of an earlier frame
        // stay in use and the search is not repeated until the next frame.
        lastUpdateCacheFrameCount = Clock.Frame;
        if (SceneHelper.GetMainCamera() is not { } camera)
            return;
        s_bottomLeftWorldRay = camera.ViewportRay(new Vector2(0, 0));
        s_bottomRightWorldRay = camera.ViewportRay(new Vector2(1, 0));
        s_topLeftWorldRay = camera.ViewportRay(new Vector2(0, 1));
        s_topRightWorldRay = camera.ViewportRay(new Vector2(1, 1));
    }

    /// <summary>
    /// From z = -10 with a direction of z = 0.5, the plane z = 0 is met at 10 / 0.5 = 20. A ray
    /// almost parallel to the plane would divide by nearly zero, so its start is taken instead.
    /// </summary>
    private static Vector3 Meet(Ray ray, Vector3 pointInPlane) =>
        ray.At(MathF.Abs(ray.Direction.z) < 1e-6f ? 0 : (pointInPlane.z - ray.Origin.z) / ray.Direction.z);
}
