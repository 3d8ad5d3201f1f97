/// <summary>Switches whole layers of the main camera.</summary>
public static class CameraExtensionTool
{
    public static void HideOrShowMaps(bool show) => HideOrShow(GameLayers.Map, show);

    public static void HideOrShowHuds(bool show) => HideOrShow(GameLayers.Hud, show);

    private static void HideOrShow(string layer, bool show)
    {
        if (Camera.Main is not { } camera)
            return;
        var mask = Layers.MaskOf(layer);
        camera.CullingMask = show ? camera.CullingMask | mask : camera.CullingMask & ~mask;
    }
}
