/// <summary>Where a build would change the older application's configuration before it is used. This one takes it as it comes.</summary>
public static class VexoConfigurationPreProcessor
{
    public static void Process(IVexoConfiguration config)
    {
    }

    public static bool ShouldUseStreamingAssets() => false;

    public static void SetStreamingAssetsPathOnConfig(VexoConfiguration config) => config.CdnUrl = Resources.Folder;
}
