/// <summary>Switches whole layers of a camera.</summary>
public static class CameraCullingMaskTool
{
    public static void LayerCullingShow(this Camera cam, int layerMask) => cam.CullingMask |= layerMask;

    public static void LayerCullingShow(this Camera cam, string layer) => cam.LayerCullingShow(Layers.MaskOf(layer));

    /// <summary>
    /// Clears only the given bits: a culling mask of 7 with layer mask 2 becomes 5.
    /// </summary>
    public static void LayerCullingHide(this Camera cam, int layerMask) => cam.CullingMask &= ~layerMask;

    public static void LayerCullingHide(this Camera cam, string layer) => cam.LayerCullingHide(Layers.MaskOf(layer));

    /// <summary>
    /// Flips each layer by itself, so a mixed group stays mixed: a culling mask of 2 with layer
    /// mask 6 becomes 4.
    /// </summary>
    public static void LayerCullingToggle(this Camera cam, int layerMask) => cam.CullingMask ^= layerMask;

    public static void LayerCullingToggle(this Camera cam, string layer) => cam.LayerCullingToggle(Layers.MaskOf(layer));

    /// <summary>
    /// One layer of several can be enough: layer mask 6 against a culling mask of 2 leaves 2, which
    /// counts as included.
    /// </summary>
    public static bool LayerCullingIncludes(this Camera cam, int layerMask) => (layerMask & cam.CullingMask) > 0;

    public static bool LayerCullingIncludes(this Camera cam, string layer) => cam.LayerCullingIncludes(Layers.MaskOf(layer));

    /// <summary>Shows the layers only if none of them is drawn, and hides them only if one is.</summary>
    public static void LayerCullingToggle(this Camera cam, int layerMask, bool isOn)
    {
        // A group drawn in part counts as drawn, so switching it on leaves its hidden layers
        // hidden.
        var isDrawn = cam.LayerCullingIncludes(layerMask);
        if (!isDrawn && isOn)
            cam.LayerCullingShow(layerMask);
        else if (isDrawn && !isOn)
            cam.LayerCullingHide(layerMask);
    }

    public static void LayerCullingToggle(this Camera cam, string layer, bool isOn) => cam.LayerCullingToggle(Layers.MaskOf(layer), isOn);
}

public static class CameraExtensionTool
{
    /// <summary>
    /// Without a main camera the comparison is null == false, so the maps do not count as hidden.
    /// </summary>
    public static bool AreMapsHidden => Camera.Main?.LayerCullingIncludes("Map") == false;

    /// <summary>
    /// Does nothing without a main camera. The name must be one that GameLayers.Name has given to a
    /// layer.
    /// </summary>
    public static void HideOrShowMaps(bool show) => Camera.Main?.LayerCullingToggle("Map", show);

    public static void HideOrShowHuds(bool show) => Camera.Main?.LayerCullingToggle("Hud", show);
}
