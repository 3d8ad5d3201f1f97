public enum MobileResolution
{
    Low = 0,
    Standard = 1,
    High = 2,
}

/// <summary>A device as lists of content tell devices apart: its longer side by classes, and its sides' ratio in hundredths.</summary>
public sealed class VexoDeviceInfo(IPlatformInfo device, int screenWidth, int screenHeight)
{
    private const int WidthOfStandard = 960;
    private const int WidthOfHigh = 1920;

    private static readonly int[] AspectRatios = [125, 133, 150, 166, 177];

    private readonly int longer = Math.Max(screenWidth, screenHeight);

    public MobilePlatform Platform => device.Platform;

    public string Model => device.Model;

    public string Device => device.Device;

    public Version? PlatformVersion => Version.TryParse(device.GetPlatformInfoAsString("system/version", ""), out var version) ? version : null;

    public MobileResolution Resolution => longer switch
    {
        >= WidthOfHigh => MobileResolution.High,
        >= WidthOfStandard => MobileResolution.Standard,
        _ => MobileResolution.Low,
    };

    /// <summary>The widest usual one that is no wider than the screen.</summary>
    public int AspectRatio => Array.FindLast(AspectRatios, ratio => ratio <= EffectiveAspectRatio) is > 0 and var found ? found : AspectRatios[0];

    public int EffectiveAspectRatio => (int)((float)longer / Math.Min(screenWidth, screenHeight) * 100);
}
