/// <summary>Facts about the device, as features ask for them.</summary>
[NotBuilt]
public static class DeviceInfo
{
    public static bool IsDecent => true;

    public static float DPI => Device.Dpi;
}
