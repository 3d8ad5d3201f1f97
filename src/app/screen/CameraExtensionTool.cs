/// <summary>Switches whole layers of the main camera.</summary>
[NotBuilt]
public static partial class CameraExtensionTool
{
    public static void HideOrShowMaps(bool show)
    {
    }

    public static void HideOrShowHuds(bool show)
    {
    }
}
