/// <summary>Fits the quality of drawing to the device.</summary>
public static class QualitySettingsConfigurator
{
    private const int SamplesOfDecentDevice = 2;

    /// <summary>Samples a pixel. The game's pictures bring soft edges of their own, so a window may leave it at one.</summary>
    public static int AntiAliasing { get; private set; } = SamplesOfDecentDevice;

    public static void OverrideEngineQualitySettings() => AntiAliasing = DeviceInfo.IsDecent ? SamplesOfDecentDevice : 0;
}
