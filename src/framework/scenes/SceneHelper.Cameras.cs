public static partial class SceneHelper
{
    /// <summary>Whether the camera leaves a layer out; one that is not there leaves out all.</summary>
    public static bool CameraCulls(Camera? cam, int layer) => !cam.Exists() || !cam.Shows(layer);

    public static Camera? GetMainCamera(int layerToRender = 0, bool allowWrongLayerFallback = true)
    {
        var main = Camera.Main;
        if (!CameraCulls(main, layerToRender))
            return main;
        foreach (var camera in Camera.All)
            if (!CameraCulls(camera, layerToRender))
                return camera;
        return main ?? (allowWrongLayerFallback ? Camera.All.FirstOrDefault() : null);
    }

    /// <summary>The camera that draws last; one that draws nothing only counts while there is no other.</summary>
    public static Camera? GetTopmostCamera()
    {
        Camera? topmost = null;
        foreach (var camera in Camera.All)
            if (camera.Exists() && (topmost == null || camera.CullingMask != 0 && camera.Depth > topmost.Depth))
                topmost = camera;
        return topmost;
    }
}
